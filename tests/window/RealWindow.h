#pragma once
#include <gtest/gtest.h>
#include <QCoreApplication>
#include <QTimer>
#include "engine/App.h"
#include "engine/Scenes.h"

// No test here fails because the machine is slow: they wait long for what must come, and check that nothing comes early.
class RealWindow : public testing::Test {
protected:
  RealWindow() { Scenes::Get().LoadNow("Checks/Media"); }
  ~RealWindow() override { App::Get().Close(); }

  static bool RunUntil(const std::function<bool()>& test, int millis = 60'000) {
    QTimer limit;
    limit.setSingleShot(true);
    limit.start(millis);
    while (limit.isActive() && !test()) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    return test();
  }
  static void Rest(int millis) {
    RunUntil([] { return false; }, millis);
  }

  Script script;
};
