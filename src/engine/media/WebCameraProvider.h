#pragma once
#include <QImage>
#include <QObject>
#include <QTimer>
#include <functional>
#include <memory>
#include <optional>

// One of the phone's cameras, open from Start to Stop. Without a camera it does nothing.
class WebCameraProvider : public QObject {
  Q_OBJECT

public:
  struct Wish {
    bool FrontFacing = false;  // where no camera looks that way, the default one is taken
    bool takesSecond = false;  // as the front one: a desktop doesn't say where its cameras look
    int side = 0;              // the smallest pictures that are this wide; 0: as the camera likes
    int device = -1;           // this one of Names, whichever way it looks
  };
  enum class Side { Unknown, Back, Front };  // where a camera says that it looks
  using Frame = std::function<QImage()>;     // converts it, which takes a while, on any thread

  static int Choose(const QList<Side>& sides, int usual, const Wish& wish);  // which of these cameras; `usual` is the default one
  static QStringList Names();
  static int Count() { return int(Names().size()); }
  static int OpenCount();
  static void Simulate(const QImage& seen);  // for the pilot; null: the phone has no camera

  WebCameraProvider();
  ~WebCameraProvider() override;

  void Start(Wish wanted);
  void Stop();
  const Frame& Newest() const { return newest; }  // none while it sees nothing
  bool IsBlind() const { return isBlind; }        // it is open, but gives no pictures: another program may have it

signals:
  void FrameChanged();
  void Restarted();

private:
  struct Capture;

  void Restart();
  void Take(Frame frame);
  void GoBlind();
  void Open();
  void Close();

  static inline QImage simulated;
  static inline QList<WebCameraProvider*> all;
  std::optional<Wish> wish;
  std::unique_ptr<Capture> capture;
  Frame newest;
  QTimer patience;
  bool isBlind = false;
  int triesLeft = 0;
};
