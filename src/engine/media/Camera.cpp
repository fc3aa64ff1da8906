#include "engine/media/Camera.h"
#include <QCamera>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QPainter>
#include <QVideoFrame>
#include <QVideoSink>
#include "engine/Clock.h"

struct Camera::Capture {
  QCamera camera;
  QVideoSink sink;
  QMediaCaptureSession session;
};

// A desktop doesn't say where its cameras look: there the second one counts as the front.
static QCameraDevice DeviceFor(bool isFront) {
  const QList<QCameraDevice> devices = QMediaDevices::videoInputs();
  const auto facing =
      std::ranges::find(devices, isFront ? QCameraDevice::FrontFace : QCameraDevice::BackFace, &QCameraDevice::position);
  return facing != devices.end() ? *facing : devices.value(isFront && devices.size() > 1 ? 1 : 0);
}

int Camera::Count() { return Clock::IsSimulated() ? !simulated.isNull() : int(QMediaDevices::videoInputs().size()); }

void Camera::Simulate(const QImage& seen) {
  simulated = seen;
  for (Camera* camera : all) camera->Restart();
}

QImage Camera::MiddleSquare(const QImage& picture) {
  const int side = std::min(picture.width(), picture.height());
  return picture.copy((picture.width() - side) / 2, (picture.height() - side) / 2, side, side);
}

Camera::Camera() { all << this; }

Camera::~Camera() {
  disconnect(this, nullptr, this, nullptr);
  all.removeOne(this);
}

void Camera::componentComplete() {
  QQuickPaintedItem::componentComplete();
  connect(this, &Camera::chosen, this, &Camera::Restart);
  connect(this, &QQuickItem::visibleChanged, this, &Camera::Restart);
  Restart();
}

void Camera::Restart() {
  capture.reset();
  Show(isVisible() ? simulated : QImage());
  if (!isVisible() || Clock::IsSimulated() || Count() == 0) return;

  capture = std::make_unique<Capture>();
  capture->camera.setCameraDevice(DeviceFor(isFront));
  capture->session.setCamera(&capture->camera);
  capture->session.setVideoSink(&capture->sink);
  connect(&capture->sink, &QVideoSink::videoFrameChanged, &capture->camera,
          [this](const QVideoFrame& frame) { Show(frame.toImage()); });
  connect(&capture->camera, &QCamera::errorOccurred, this,
          [](QCamera::Error, const QString& reason) { qWarning() << "The camera fails:" << reason; });
  capture->camera.start();
}

void Camera::Show(const QImage& seen) {
  picture = seen;
  update();
  emit pictureChanged();
}

void Camera::paint(QPainter* painter) {
  painter->setRenderHint(QPainter::SmoothPixmapTransform);
  if (!picture.isNull()) painter->drawImage(boundingRect(), MiddleSquare(picture));
}
