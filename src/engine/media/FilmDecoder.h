#pragma once
#include <QImage>
#include <deque>
#include <functional>
#include <memory>
#include <mutex>
#include "engine/media/FilmReader.h"

// One opened film, for VideoPlayer. A thread that all films share keeps a few pictures ready, and no call waits for it.
// On simulated time there is no thread, and a picture is decoded when it is asked for.
class FilmDecoder : public std::enable_shared_from_this<FilmDecoder> {
public:
  using Facts = std::shared_ptr<const FilmReader::Facts>;

  // The film fills the item, but its middle square, where all that matters is, never gets wider than the item.
  static QRectF PlaceOf(QSizeF film, QSizeF item);

  void Open(const QString& path, std::function<void(Facts)> opened);  // answers on the app's thread
  void Close();
  void Rewind();
  void SetShownSize(QSize pixels);
  QImage TakePicture(double seconds);  // the one that is due by then; none while it is still the last one taken
  bool HasBrokenOff(double seconds);   // no picture is left, and the last one was long before

private:
  struct Ready {
    double time;
    QImage image;
  };

  void Work(std::function<void()> job);
  FilmReader::Facts Read(const QString& path);
  void KeepAhead();
  void DecodeAhead();
  bool DecodeNext();
  QImage Draw();
  QImage DecodeUpTo(double seconds);

  // The thread's own.
  std::unique_ptr<FilmReader> reader;
  FilmReader::Picture decoded = {-1};
  int passedOver = 0;

  std::mutex lock;  // for all that follows
  std::deque<Ready> ready;
  QSize shownSize;
  double due = 0;
  std::optional<double> lastTime;  // once there are no more pictures
  bool mustRewind = false;
  bool isDecoding = false;
  bool isClosed = false;
};
