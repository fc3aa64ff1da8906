#include "engine/media/Camera.h"
#include <QPainter>

QImage Camera::MiddleSquare(const QImage& picture) {
  const int side = std::min(picture.width(), picture.height());
  return picture.copy((picture.width() - side) / 2, (picture.height() - side) / 2, side, side);
}

Camera::~Camera() {
  disconnect(this, nullptr, this, nullptr);
  source.disconnect(this);
}

void Camera::componentComplete() {
  QQuickPaintedItem::componentComplete();
  connect(&source, &WebCameraProvider::FrameChanged, this, &Camera::ShowNewest);
  connect(&source, &WebCameraProvider::Restarted, this, &Camera::restarted);
  connect(this, &Camera::chosen, this, &Camera::Restart);
  connect(this, &QQuickItem::visibleChanged, this, &Camera::Restart);
  Restart();
}

void Camera::Restart() {
  isVisible() ? source.Start({.FrontFacing = isFront, .takesSecond = true, .side = side, .device = device}) : source.Stop();
}

void Camera::ShowNewest() {
  picture = source.Newest() ? source.Newest()() : QImage();
  update();
  emit pictureChanged();
}

void Camera::paint(QPainter* painter) {
  painter->setRenderHint(QPainter::SmoothPixmapTransform);
  if (!picture.isNull()) painter->drawImage(boundingRect(), MiddleSquare(picture));
}
