#pragma once
#include <sys/resource.h>
#include <QCoreApplication>
#include <QEventLoop>
#include <QFile>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTimer>
#include <cstdio>
#include <ctime>

// Measures a window that is about to show ScoreBlocks. bench/window/compare reads the lines that this prints.
class Measure : public QObject {
public:
  Measure(QQuickWindow& window, QQuickItem* blocks) : scene(blocks) {
    connect(&window, &QQuickWindow::frameSwapped, this, [this] { ++frames; });
  }

  int Run() {
    AwaitFrame();
    Print("first picture", 0);
    Rest(1000);
    Print("memory", Megabytes());
    ChangingText();
    Rest(1000);
    StillScreen();
    return 0;
  }

private:
  static void Print(const char* what, double value) {
    std::printf("%s=%f\n", what, value);
    std::fflush(stdout);
  }

  static double ProcessorMillis() { return 1000.0 * std::clock() / CLOCKS_PER_SEC; }

  static long WakeUps() {
    rusage usage;
    getrusage(RUSAGE_SELF, &usage);
    return usage.ru_nvcsw;
  }

  static double Megabytes() {
    QFile status("/proc/self/status");
    status.open(QFile::ReadOnly);
    return QString(status.readAll()).section("VmRSS:", 1).section("kB", 0, 0).toDouble() / 1024;
  }

  void Rest(int millis) {
    QEventLoop loop;
    QTimer::singleShot(millis, Qt::PreciseTimer, &loop, &QEventLoop::quit);
    loop.exec();
  }

  void AwaitFrame() {
    for (const int before = frames; frames == before;) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
  }

  void ChangingText() {
    constexpr int changes = 200;
    const double before = ProcessorMillis();
    for (int score = 100; score < 100 + changes; ++score) {
      scene->setProperty("score", score);
      AwaitFrame();
    }
    Print("frame", (ProcessorMillis() - before) / changes);
  }

  void StillScreen() {
    const double millis = ProcessorMillis();
    const long wakeUps = WakeUps();
    frames = 0;
    Rest(2000);
    const long woken = WakeUps() - wakeUps - 1;  // one ends the rest
    Print("still processor", ProcessorMillis() - millis);
    Print("still wake-ups", woken);
    Print("still frames", frames);
  }

  QQuickItem* scene;
  int frames = 0;
};
