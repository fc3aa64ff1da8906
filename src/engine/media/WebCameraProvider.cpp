#include "engine/media/WebCameraProvider.h"
#include <QCamera>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QVideoFrame>
#include <QVideoSink>
#include "engine/Clock.h"

struct WebCameraProvider::Capture {
  QCamera camera;
  QVideoSink sink;
  QMediaCaptureSession session;
};

static QCameraDevice DeviceFor(const WebCameraProvider::Wish& wish) {
  const QList<QCameraDevice> devices = QMediaDevices::videoInputs();
  if (wish.device >= 0) return devices.value(wish.device);
  const auto side = wish.FrontFacing ? QCameraDevice::FrontFace : QCameraDevice::BackFace;
  if (const auto facing = std::ranges::find(devices, side, &QCameraDevice::position); facing != devices.end()) return *facing;
  if (wish.takesSecond) return devices.value(wish.FrontFacing && devices.size() > 1 ? 1 : 0);
  return QMediaDevices::defaultVideoInput();
}

// Null, which leaves the choice to the camera, if none is wide and quick enough.
static QCameraFormat SmallestFormat(const QCameraDevice& device, int side) {
  constexpr float leastRate = 15;
  QList<QCameraFormat> formats = device.videoFormats();
  formats.removeIf(
      [&](const QCameraFormat& format) { return format.resolution().width() < side || format.maxFrameRate() < leastRate; });
  const auto pixels = [](const QCameraFormat& format) { return format.resolution().width() * format.resolution().height(); };
  return formats.isEmpty() ? QCameraFormat() : std::ranges::min(formats, {}, pixels);
}

QStringList WebCameraProvider::Names() {
  if (Clock::IsSimulated()) return QStringList(!simulated.isNull(), "Simulated camera");
  QStringList names;
  for (const QCameraDevice& device : QMediaDevices::videoInputs()) names << device.description();
  return names;
}

int WebCameraProvider::OpenCount() {
  return int(std::ranges::count_if(all, [](const WebCameraProvider* camera) { return camera->capture || camera->newest; }));
}

void WebCameraProvider::Simulate(const QImage& seen) {
  simulated = seen;
  for (WebCameraProvider* camera : all) camera->Restart();
}

WebCameraProvider::WebCameraProvider() { all << this; }

WebCameraProvider::~WebCameraProvider() { all.removeOne(this); }

void WebCameraProvider::Start(Wish wanted) {
  wish = wanted;
  Restart();
}

void WebCameraProvider::Stop() {
  wish.reset();
  Restart();
}

void WebCameraProvider::Restart() {
  capture.reset();
  Take(wish && !simulated.isNull() ? Frame([seen = simulated] { return seen; }) : Frame());
  if (!wish || Clock::IsSimulated() || Count() == 0) return;

  capture = std::make_unique<Capture>();
  QCamera& camera = capture->camera;
  camera.setCameraDevice(DeviceFor(*wish));
  if (wish->side > 0) camera.setCameraFormat(SmallestFormat(camera.cameraDevice(), wish->side));
  capture->session.setCamera(&camera);
  capture->session.setVideoSink(&capture->sink);
  connect(&capture->sink, &QVideoSink::videoFrameChanged, &camera,
          [this](const QVideoFrame& frame) { Take(frame.isValid() ? Frame([frame] { return frame.toImage(); }) : Frame()); });
  connect(&camera, &QCamera::errorOccurred, this, [this](QCamera::Error, const QString& reason) {
    qWarning() << "The camera fails:" << reason;
    Take({});
  });
  camera.start();
}

void WebCameraProvider::Take(Frame frame) {
  newest = std::move(frame);
  emit FrameChanged();
}
