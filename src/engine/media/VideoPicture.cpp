#include "engine/media/VideoPicture.h"
#include <QGuiApplication>
#include <QQuickWindow>
#include "engine/media/FilmDecoder.h"
#include "engine/media/PictureView.h"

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
  return PictureView::Draw(old, *this, picture, picture.isNull() ? QRectF() : FilmDecoder::PlaceOf(picture.size(), size()));
}
