#pragma once
#include <QColor>
#include <QImage>

// How a picture lies in the square that becomes the photo. Lengths count in sides of that square.
struct Framing {
  static constexpr int photoSide = 512;
  static constexpr double leastZoom = 0.5, mostZoom = 10;

  QSizeF Extent(QSize picture) const;    // before it is turned
  Framing Limited(QSize picture) const;  // it leaves no more of the square bare than it must
  QImage Crop(const QImage& picture, QColor ground) const;

  QPointF shift = {};  // of its centre, from that of the square
  double zoom = 1;     // at 1 it just fills the square
  int quarters = 0;    // clockwise
};
