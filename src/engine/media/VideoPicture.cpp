#include "engine/media/VideoPicture.h"
#include <QGuiApplication>
#include <QQuickWindow>
#include <QSGImageNode>
#include "engine/media/FilmDecoder.h"

void VideoPicture::SetPlayer(VideoPlayer* shown) {
  if (player) player->disconnect(this);
  player = shown;
  if (shown) connect(shown, &VideoPlayer::PictureChanged, this, &QQuickItem::update);
  TellSize();
  emit playerChanged();
}

void VideoPicture::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  TellSize();
}

void VideoPicture::TellSize() {
  if (player) player->SetShownSize((size() * (window() ? window()->devicePixelRatio() : qApp->devicePixelRatio())).toSize());
  update();
}

QSGNode* VideoPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const QImage picture = player ? player->Picture() : QImage();
  if (Clock::IsSimulated() && player && player->IsPlaying()) update();  // there no signal tells of the next picture
  if (picture.isNull() || size().isEmpty()) {
    delete old;
    return nullptr;
  }
  auto* node = old ? static_cast<QSGImageNode*>(old) : window()->createImageNode();
  node->setOwnsTexture(true);
  node->setTexture(window()->createTextureFromImage(picture, QQuickWindow::TextureIsOpaque));
  node->setFiltering(QSGTexture::Linear);
  const QRectF place = FilmDecoder::PlaceOf(picture.size(), size());
  const QRectF seen = place & boundingRect();
  const double scale = picture.width() / place.width();
  node->setRect(seen);
  node->setSourceRect({(seen.topLeft() - place.topLeft()) * scale, seen.size() * scale});
  return node;
}
