#include "engine/media/PictureView.h"
#include <QQuickWindow>
#include <QSGImageNode>

void PictureFeed::Show(const QImage& newest) {
  if (newest.cacheKey() == picture.cacheKey()) return;
  picture = newest;
  emit PictureChanged();
}

PictureView::PictureView() {
  setFlag(ItemHasContents);
  for (const auto changed : {&QQuickItem::widthChanged, &QQuickItem::heightChanged, &QQuickItem::visibleChanged})
    connect(this, changed, this, &QQuickItem::update);
}

void PictureView::SetFeed(PictureFeed* shown) {
  if (feed) feed->disconnect(this);
  feed = shown;
  if (shown)
    connect(shown, &PictureFeed::PictureChanged, this, [this] {
      if (isVisible()) update();
    });
  update();
  emit feedChanged();
}

QSGNode* PictureView::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const QImage picture = feed ? feed->Picture() : QImage();
  QRectF place({}, QSizeF(picture.size()).scaled(size(), Qt::KeepAspectRatioByExpanding));
  place.moveCenter(boundingRect().center());
  return Draw(old, *this, picture, place);
}

QSGNode* PictureView::Draw(QSGNode* old, const QQuickItem& item, const QImage& picture, const QRectF& place) {
  if (picture.isNull() || item.size().isEmpty()) {
    delete old;
    return nullptr;
  }
  auto* node = old ? static_cast<QSGImageNode*>(old) : item.window()->createImageNode();
  node->setOwnsTexture(true);
  node->setTexture(item.window()->createTextureFromImage(picture, QQuickWindow::TextureIsOpaque));
  node->setFiltering(QSGTexture::Linear);
  const QRectF seen = place & item.boundingRect();
  const double scale = picture.width() / place.width();
  node->setRect(seen);
  node->setSourceRect({(seen.topLeft() - place.topLeft()) * scale, seen.size() * scale});
  return node;
}
