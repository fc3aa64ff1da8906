// Draws a film without a window: darts-camera FILE.qml writes its frames to standard output, 1920x1080 BGRA, 30 a second.
// A frame is what a camera sees while its shutter is open: the mean of several moments, so that fast things leave a trace.
#include <QAnimationDriver>
#include <QGuiApplication>
#include <QImage>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickRenderControl>
#include <QQuickRenderTarget>
#include <QQuickWindow>
#include <cmath>
#include <cstdio>
#include "engine/App.h"
#include "engine/Scenes.h"

constexpr QSize size(1920, 1080);
constexpr int framesPerSecond = 30;
constexpr double shutter = 0.5;  // of a frame's time

// For the animations inside the templates; the films themselves are functions of their time.
class SimulatedTime : public QAnimationDriver {
public:
  void Go(double seconds) {
    now = std::llround(1000 * seconds);
    if (isRunning()) advanceAnimation();
  }
  qint64 elapsed() const override { return now - startedAt; }
  void start() override {
    startedAt = now;
    QAnimationDriver::start();
  }

private:
  qint64 now = 0, startedAt = 0;
};

int main(int argc, char** argv) {
  qputenv("QT_QPA_PLATFORM", "offscreen");
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  QGuiApplication app(argc, argv);
  App::AddFonts();
  SimulatedTime time;
  time.install();

  QQuickRenderControl control;
  QQuickWindow window(&control);
  QImage picture(size, QImage::Format_RGB32);
  window.setGeometry({{}, size});
  window.contentItem()->setSize(size);
  window.setRenderTarget(QQuickRenderTarget::fromPaintDevice(&picture));

  App::Get().SetUp(window.contentItem());
  const std::unique_ptr<Scenes> scenes(&Scenes::Get());  // its thread must end before the application object
  QQmlComponent component(&scenes->engine, QUrl::fromLocalFile(app.arguments().value(1)));
  std::unique_ptr<QObject> made(component.create());
  auto* film = qobject_cast<QQuickItem*>(made.get());
  if (!film) {
    qCritical() << component.errors();
    return 1;
  }
  film->setSize(size);
  film->setParentItem(window.contentItem());

  QObject::connect(&scenes->engine, &QQmlEngine::warnings, [] { std::_Exit(1); });

  std::vector<uint32_t> light(picture.sizeInBytes());
  std::vector<uchar> frame(light.size());
  const int moments = film->property("moments").toInt();
  const int frames = std::lround(film->property("length").toDouble() * framesPerSecond);
  for (int number = 0; number < frames; ++number) {
    std::fill(light.begin(), light.end(), 0);
    for (int moment = 0; moment < moments; ++moment) {
      const double now = (number + shutter * moment / moments) / framesPerSecond;
      time.Go(now);
      film->setProperty("time", now);
      QCoreApplication::processEvents();
      control.polishItems();
      control.beginFrame();
      control.sync();
      control.render();
      control.endFrame();
      const uchar* seen = picture.constBits();
      for (size_t i = 0; i < light.size(); ++i) light[i] += seen[i] * seen[i];  // light adds up, not its code
    }
    for (size_t i = 0; i < light.size(); ++i) frame[i] = std::lround(std::sqrt(float(light[i]) / moments));
    if (fwrite(frame.data(), 1, frame.size(), stdout) != frame.size()) return 1;
  }
}
