#include <gtest/gtest.h>
#include <QGuiApplication>
#include "engine/Scenes.h"
#include "pilot/Pilot.h"

Pilot* pilot;

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  qputenv("QT_QPA_PLATFORM", "offscreen");
  QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  QGuiApplication app(argc, argv);
  int result;
  {
    Pilot whole;
    pilot = &whole;
    result = RUN_ALL_TESTS();
  }
  delete &Scenes::Get();
  return result;
}
