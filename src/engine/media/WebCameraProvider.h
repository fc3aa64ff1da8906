#pragma once
#include <QImage>
#include <QObject>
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
  using Frame = std::function<QImage()>;  // converts it, which takes a while, on any thread

  static QStringList Names();
  static int Count() { return int(Names().size()); }
  static int OpenCount();
  static void Simulate(const QImage& seen);  // for the pilot; null: the phone has no camera

  WebCameraProvider();
  ~WebCameraProvider() override;

  void Start(Wish wanted);
  void Stop();
  const Frame& Newest() const { return newest; }  // none while it sees nothing

signals:
  void FrameChanged();

private:
  struct Capture;

  void Restart();
  void Take(Frame frame);

  static inline QImage simulated;
  static inline QList<WebCameraProvider*> all;
  std::optional<Wish> wish;
  std::unique_ptr<Capture> capture;
  Frame newest;
};
