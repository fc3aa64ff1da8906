#pragma once
#include <QImage>
#include <QUrl>
#include <memory>

class QIODevice;
class QQmlEngine;

enum class PictureFault { None, OtherFormat, Damaged, TooLarge };

struct PictureLimits {
  qsizetype bytes = 16 << 20;
  qint64 pixels = 25'000'000;
  int longerSide = 0;  // a larger picture is read scaled down to it; 0: none is
};

// PNG and JPEG pictures from and to bytes.
class Pictures {
public:
  // A null image and a log line when it is damaged or beyond a limit; the limits are checked before anything is decoded.
  static QImage Decode(const QByteArray& bytes, PictureLimits limits = {}, PictureFault* fault = nullptr);
  static QImage Decode(QIODevice& file, PictureLimits limits = {}, PictureFault* fault = nullptr);
  static bool IsWhole(const QByteArray& bytes);  // it can be read to its end; Decode fills what a JPEG lacks with grey
  static QByteArray EncodePng(const QImage& image);
  static QByteArray EncodeJpeg(const QImage& image, int quality = 75);
};

// A picture in memory that a QML Image shows by its url, for as long as a copy of this object lives.
class HeldPicture {
public:
  HeldPicture() = default;
  explicit HeldPicture(const QImage& image);
  explicit HeldPicture(const QByteArray& bytes);  // of a JPEG or PNG; none for no bytes, or damaged ones

  QUrl Url() const;  // empty without a picture
  QImage Image() const;

  static void ServeTo(QQmlEngine& engine);

private:
  std::shared_ptr<const int> id;
};
