/*
 * Paints a lettering into an image in device pixels and shows it as one textured child. Show
 * replaces the child when text, size, pixel ratio or colour differ from the last call. MoveTo
 * changes the transform alone, so moving costs no painting.
 */
#include "ui/text/LetteringNode.h"
#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>
#include "ui/text/Lettering.h"

constexpr qreal longestSide = 4096;  // the texture that every GPU takes

static QImage Paint(const QPainterPath& outline, const QRect& bounds, QColor color) {
  QImage picture(bounds.size(), QImage::Format_ARGB32_Premultiplied);
  picture.fill(Qt::transparent);
  QPainter painter(&picture);
  painter.setRenderHint(QPainter::Antialiasing);
  // The bounds may begin left of 0 or above it, but the image can't.
  painter.translate(-bounds.topLeft());
  painter.fillPath(outline, color);
  return picture;
}

void LetteringNode::Show(QQuickWindow* window, const Lettering& lettering, qreal size, QColor color) {
  const Look look{lettering.Text(), size, window->effectiveDevicePixelRatio(), color};
  if (std::exchange(shown, look) == look) return;
  // Deleting a node also takes it out of its parent; its texture goes with it.
  delete firstChild();
  if (lettering.Width() <= 0 || size <= 0) return;

  // Size 1000 and width 6 allow at most 4096 / 8000 = 0.512. The 2 leaves room for the margin and
  // bounds the height as well.
  const qreal ratio = std::min(look.pixelRatio, longestSide / (size * (lettering.Width() + 2)));
  const QPainterPath outline = QTransform::fromScale(size * ratio, size * ratio).map(lettering.Outline());
  // One more pixel on each side keeps the smoothed edges whole.
  const QRect bounds = outline.controlPointRect().toAlignedRect().adjusted(-1, -1, 1, 1);
  QSGImageNode* image = window->createImageNode();
  image->setTexture(window->createTextureFromImage(Paint(outline, bounds, color), QQuickWindow::TextureCanUseAtlas));
  image->setOwnsTexture(true);
  image->setFiltering(QSGTexture::Linear);
  image->setSourceRect(QRectF({}, bounds.size()));
  // Back from pixels to the item's units.
  image->setRect(QRectF(QPointF(bounds.topLeft()) / ratio, QSizeF(bounds.size()) / ratio));
  appendChildNode(image);
}

void LetteringNode::MoveTo(QPointF topLeft) {
  QMatrix4x4 place;
  place.translate(topLeft.x(), topLeft.y());
  if (place != matrix()) setMatrix(place);
}
