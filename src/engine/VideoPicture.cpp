#include "engine/VideoPicture.h"
#include <QQuickWindow>
#include <QSGImageNode>

QRectF VideoPicture::PlaceOf(QSizeF film, QSizeF item) {
  const double filling = std::max(item.width() / film.width(), item.height() / film.height());
  QRectF place({}, film * std::min(filling, item.width() / film.height()));
  place.moveCenter(QRectF({}, item).center());
  return place;
}

void VideoPicture::SetPlayer(VideoPlayer* shown) {
  if (player) player->disconnect(this);
  player = shown;
  if (shown) connect(shown, &VideoPlayer::PictureChanged, this, &QQuickItem::polish);
  polish();
  emit playerChanged();
}

// Here and not for each decoded picture: on a slow phone those that are never drawn cost nothing.
void VideoPicture::updatePolish() {
  picture = player ? player->Picture() : QImage();
  update();
}

void VideoPicture::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  update();
}

QSGNode* VideoPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  if (picture.isNull() || size().isEmpty()) {
    delete old;
    return nullptr;
  }
  auto* node = old ? static_cast<QSGImageNode*>(old) : window()->createImageNode();
  node->setOwnsTexture(true);
  node->setTexture(window()->createTextureFromImage(picture, QQuickWindow::TextureIsOpaque));
  node->setFiltering(QSGTexture::Linear);
  const QRectF place = PlaceOf(picture.size(), size());
  const QRectF seen = place & boundingRect();
  const double scale = picture.width() / place.width();
  node->setRect(seen);
  node->setSourceRect({(seen.topLeft() - place.topLeft()) * scale, seen.size() * scale});
  return node;
}
