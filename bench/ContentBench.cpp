#include <benchmark/benchmark.h>
#include <QElapsedTimer>
#include <QTemporaryDir>
#include <thread>
#include "engine/App.h"
#include "engine/Clock.h"
#include "pilot/Pilot.h"
#include "support/Bundles.h"

namespace {

// A data folder of its own, for as long as it lives.
struct NewPhone {
  NewPhone() { Files::SetDataFolder(folder.path()); }
  ~NewPhone() { Files::SetDataFolder(outer); }
  const QString outer = Files::DataFolder();
  const QTemporaryDir folder;
};

// As many layers as the default effect has, and a file that makes it 10 MB.
QByteArray LargeStyle() {
  const QByteArray layer = R"({"picture": "a.png", "size": [[0, 1], [0.15, 1.16], [0.5, 1.27]], "opacity": [[0, 0], [0.5, 1]]})";
  const QByteArray layers = '[' + (layer + ',').repeated(4) + layer + ']';
  QByteArrayList lists;
  for (const QByteArray kind : {"single", "double", "triple", "triple20", "singleBull", "doubleBull", "miss"})
    lists << '"' + kind + "\": " + layers;
  return Bundles::Pack('{' + lists.join(',') + '}', {{"a.png", Bundles::Png(Qt::red)}, {"a.mp4", QByteArray(10 << 20, 'x')}});
}

// Until the resident scene runs. The argument is the number of styles on the phone.
void StartWithStyles(benchmark::State& state) {
  const NewPhone phone;
  Pilot& pilot = Pilot::Get();
  const QByteArray style = LargeStyle();
  for (int number = 0; number < state.range(0); ++number)
    Bundles::Install(QString("effect/effect_%1.assetbundle").arg(number), style);
  for (auto _ : state) {
    pilot.Start(Pilot::residentScene);
    state.PauseTiming();
    pilot.Wait(1);
    pilot.Close();
    state.ResumeTiming();
  }
}
BENCHMARK(StartWithStyles)->Arg(0)->Arg(50)->Iterations(20)->Unit(benchmark::kMillisecond);

// The app's own work in the slowest frame of a game, while twenty such styles come in.
void FramesDuringADownload(benchmark::State& state) {
  const NewPhone phone;
  const QTemporaryDir server;
  const QByteArray style = LargeStyle();
  UpdateList list;
  for (int number = 0; number < 20; ++number) {
    list.Note({.name = "Large", .fileName = QString("effect/effect_%1.assetbundle").arg(number)});
    Files::Write(server.filePath(list.back().ServerPath()), style);
  }
  Files::Write(server.filePath(UpdateList::remoteName), '\n' + list.ToLocal());

  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do("game ZEROONE_501");
  pilot.Wait(5);
  qint64 slowest = 0;
  for (auto _ : state) {
    pilot.Do("content " + server.path());
    while (!AssetBundleMGR::Inst()->isUpdateFinished) {
      QCoreApplication::processEvents();  // the server's share
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Clock::Advance(1000);
      QElapsedTimer frame;
      frame.start();
      App::Get().BeforeDrawing();
      App::Get().AfterDrawing();
      slowest = std::max(slowest, frame.nsecsElapsed());
    }
  }
  state.counters["slowest_ms"] = slowest / 1e6;
  state.counters["files"] = Files::List("effect").size();
  pilot.Close();
}
BENCHMARK(FramesDuringADownload)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
