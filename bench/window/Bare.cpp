#include <QGuiApplication>
#include <QQuickView>

int main(int argc, char** argv) {
  QGuiApplication app(argc, argv);
  QQuickView window;
  window.setResizeMode(QQuickView::SizeRootObjectToView);
  window.resize(1280, 720);
  window.setSource(QUrl::fromLocalFile(app.arguments().value(1)));
  window.show();
  return app.exec();
}
