#include "engine/media/WebCameraProvider.h"
#include <QCamera>
#include <QMediaCaptureSession>
#include <QMediaDevices>
#include <QVideoFrame>
#include <QVideoSink>
#include "engine/Clock.h"

// Not every failure is reported, and a camera that was unplugged may come back.
constexpr auto beforeBlind = std::chrono::seconds(5);
constexpr int mostRetries = 3;

struct WebCameraProvider::Capture {
  QCamera camera;
  QVideoSink sink;
  QMediaCaptureSession session;
};

// GStreamer announces those that it has found once more, under new ids.
static QList<QCameraDevice> Devices() {
  QList<QCameraDevice> devices;
  for (const QCameraDevice& found : QMediaDevices::videoInputs())
    if (std::ranges::count(devices, found.description(), &QCameraDevice::description) == 0) devices << found;
  return devices;
}

int WebCameraProvider::Choose(const QList<Side>& sides, int usual, const Wish& wish) {
  if (wish.device >= 0) return wish.device;
  const auto front = sides.indexOf(Side::Front), back = sides.indexOf(Side::Back);
  if (const auto wanted = wish.FrontFacing ? front : back; wanted >= 0) return int(wanted);
  if (!wish.takesSecond) return usual;

  QList<int> others;
  for (int index = 0; index < sides.size(); ++index)
    if (index != (wish.FrontFacing ? back : front)) others << index;
  return others.value(wish.FrontFacing ? 1 : 0, others.value(0));
}

static QCameraDevice DeviceFor(const WebCameraProvider::Wish& wish) {
  using enum WebCameraProvider::Side;
  const QList<QCameraDevice> devices = Devices();
  QList<WebCameraProvider::Side> sides;
  for (const QCameraDevice& device : devices)
    sides << (device.position() == QCameraDevice::FrontFace  ? Front
              : device.position() == QCameraDevice::BackFace ? Back
                                                             : Unknown);
  return devices.value(WebCameraProvider::Choose(sides, int(devices.indexOf(QMediaDevices::defaultVideoInput())), wish));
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
  for (const QCameraDevice& device : Devices()) names << device.description();
  return names;
}

int WebCameraProvider::OpenCount() {
  return int(std::ranges::count_if(all, [](const WebCameraProvider* camera) { return camera->capture || camera->newest; }));
}

void WebCameraProvider::Simulate(const QImage& seen) {
  simulated = seen;
  for (WebCameraProvider* camera : all) camera->Restart();
}

WebCameraProvider::WebCameraProvider() {
  all << this;
  patience.setSingleShot(true);
  connect(&patience, &QTimer::timeout, this, [this] {
    GoBlind();
    if (triesLeft-- > 0 && Count() > 0) Open();
  });
}

WebCameraProvider::~WebCameraProvider() {
  all.removeOne(this);
  Close();
}

// A sink that stops still sends an empty frame.
void WebCameraProvider::Close() {
  patience.stop();
  newest = {};
  if (!capture) return;
  capture->sink.disconnect(this);
  capture.reset();
}

void WebCameraProvider::Start(Wish wanted) {
  wish = wanted;
  Restart();
}

void WebCameraProvider::Stop() {
  wish.reset();
  Restart();
}

void WebCameraProvider::Restart() {
  Close();
  isBlind = false;
  triesLeft = mostRetries;
  emit Restarted();
  Take(wish && !simulated.isNull() ? Frame([seen = simulated] { return seen; }) : Frame());
  if (!wish || Clock::IsSimulated() || Count() == 0) return;
  Open();
}

void WebCameraProvider::Open() {
  Close();
  capture = std::make_unique<Capture>();
  QCamera& camera = capture->camera;
  camera.setCameraDevice(DeviceFor(*wish));
  qInfo().noquote() << "Web Cam Connected :" << camera.cameraDevice().description();
  if (wish->side > 0) camera.setCameraFormat(SmallestFormat(camera.cameraDevice(), wish->side));
  capture->session.setVideoSink(&capture->sink);  // first: else GStreamer sometimes stays at one picture, and never closes
  capture->session.setCamera(&camera);
  connect(&capture->sink, &QVideoSink::videoFrameChanged, this,
          [this](const QVideoFrame& frame) { Take(frame.isValid() ? Frame([frame] { return frame.toImage(); }) : Frame()); });
  connect(&camera, &QCamera::errorOccurred, this, [this](QCamera::Error, const QString& reason) {
    qWarning() << "The camera fails:" << reason;
    GoBlind();
  });
  camera.start();
  patience.start(beforeBlind);
}

void WebCameraProvider::Take(Frame frame) {
  newest = std::move(frame);
  if (newest) isBlind = false;
  if (newest && capture) {  // unplugged, a camera often just falls silent
    triesLeft = mostRetries;
    patience.start(beforeBlind);
  }
  emit FrameChanged();
}

void WebCameraProvider::GoBlind() {
  isBlind = true;
  Take({});
}
