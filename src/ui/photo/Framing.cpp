/*
 * Works out how large a picture is against the square, how far it may be shifted, and what the
 * square then shows.
 */
#include "ui/photo/Framing.h"
#include <QPainter>

// The shorter side gets the length zoom: 800 by 400 at zoom 1 becomes 2 by 1.
QSizeF Framing::Extent(QSize picture) const { return QSizeF(picture).scaled(zoom, zoom, Qt::KeepAspectRatioByExpanding); }

Framing Framing::Limited(QSize picture) const {
  // The shift counts along the square's sides, and an odd number of quarters swaps the picture's
  // sides against them.
  const QSizeF extent = quarters % 2 ? Extent(picture).transposed() : Extent(picture);
  const auto within = [](double place, double length) {
    // A length of 2 may move 0.5 either way and still cover the square; one of 0.5 may move 0.25
    // and stays inside it.
    const double play = std::abs(length - 1) / 2;
    return std::clamp(place, -play, play);
  };
  return {{within(shift.x(), extent.width()), within(shift.y(), extent.height())}, zoom, quarters};
}

QImage Framing::Crop(const QImage& picture, QColor ground) const {
  QImage photo(photoSide, photoSide, QImage::Format_RGB32);
  photo.fill(ground);
  if (picture.isNull()) return photo;

  // A painter looks at four pixels for each that it paints: too few where it makes a picture smaller.
  const QSizeF size = photoSide * Extent(picture.size());
  const QImage source =
      size.width() < picture.width() ? picture.scaled(size.toSize(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation) : picture;
  QPainter painter(&photo);
  painter.setRenderHint(QPainter::SmoothPixmapTransform);
  // The painter applies the later call first: the picture turns about its own centre and is then
  // moved.
  painter.translate(photoSide * (QPointF(0.5, 0.5) + shift));
  painter.rotate(90 * (quarters % 4));
  painter.drawImage(QRectF({-size.width() / 2, -size.height() / 2}, size), source);
  return photo;
}
