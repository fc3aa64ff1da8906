#pragma once
#include <QPainter>
#include "engine/Files.h"
#include "engine/media/Pictures.h"

// Pictures in which every turn and mirroring shows, for tests and benchmarks.
namespace Photos {

// Red and green above, blue and white below.
inline QImage Quartered(QSize size, QImage::Format format = QImage::Format_RGB32) {
  QImage picture(size, format);
  picture.fill(Qt::white);
  QPainter painter(&picture);
  const QSize half = size / 2;
  painter.fillRect(QRect({0, 0}, half), Qt::red);
  painter.fillRect(QRect({half.width(), 0}, half), Qt::green);
  painter.fillRect(QRect({0, half.height()}, half), Qt::blue);
  return picture;
}

// The colours near the corners, in the order of reading: "rgbw" for the picture above, "." for a dark one.
inline QString Corners(const QImage& photo) {
  QString letters;
  for (const double y : {0.05, 0.95})
    for (const double x : {0.05, 0.95}) {
      const QColor color = photo.pixelColor(int(x * photo.width()), int(y * photo.height()));
      letters += ".bg?r??w"[(color.red() > 200) * 4 + (color.green() > 200) * 2 + (color.blue() > 200)];
    }
  return letters;
}

// A JPEG as a phone saves it, with the way that it was held: 1 to 8.
inline QByteArray Oriented(QByteArray jpeg, char orientation) {
  QByteArray exif = QByteArray::fromHex("FFE1 0022 457869660000 4D4D002A00000008 0001 0112 0003 00000001 0000 0000 00000000");
  exif[29] = orientation;
  return jpeg.insert(2, exif);
}

inline QString Saved(const QByteArray& bytes) {
  Files::Write("picked", bytes);
  return Files::Path("picked");
}

}  // namespace Photos
