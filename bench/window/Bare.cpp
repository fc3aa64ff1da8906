#include <QGuiApplication>
#include <QQuickView>
#include "Measure.h"

int main(int argc, char** argv) {
  QGuiApplication app(argc, argv);
  QQuickView window;
  window.setResizeMode(QQuickView::SizeRootObjectToView);
  window.resize(1280, 720);
  window.setSource(QUrl::fromLocalFile(app.arguments().value(1)));
  Measure measure(window, window.rootObject());
  window.show();
  return measure.Run();
}
