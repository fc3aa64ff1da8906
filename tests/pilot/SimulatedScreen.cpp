#include "pilot/SimulatedScreen.h"
#include <private/qabstractanimation_p.h>
#include <QCoreApplication>
#include <QQuickRenderTarget>
#include "engine/App.h"
#include "engine/Scenes.h"

SimulatedScreen::SimulatedScreen() : window(&control) {
  animations.install();
  endless.start();
  window.setColor(Qt::black);
  App::Get().SetUp(window.contentItem());
  control.host.show();
  control.host.requestActivate();
  QFocusEvent focus(QEvent::FocusIn);  // without it no item gets the keys
  QCoreApplication::sendEvent(&window, &focus);
}

SimulatedScreen::~SimulatedScreen() {
  delete &Scenes::Get();  // its thread must end before the application object
}

void SimulatedScreen::Resize(QSize size) {
  window.setGeometry({{}, size});
  window.contentItem()->setSize(size);
}

void SimulatedScreen::Animate() {
  if (animations.isRunning()) animations.advance();
  control.polishItems();
}

bool SimulatedScreen::IsAnimating() const { return QUnifiedTimer::instance()->runningAnimationCount() > 1; }

QImage SimulatedScreen::Draw() {
  if (picture.size() != window.size()) {
    picture = QImage(window.size(), QImage::Format_RGB32);
    window.setRenderTarget(QQuickRenderTarget::fromPaintDevice(&picture));
  }
  control.beginFrame();
  control.sync();
  control.render();
  control.endFrame();
  return picture;
}
