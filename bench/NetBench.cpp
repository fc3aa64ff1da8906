#include <benchmark/benchmark.h>
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameMGR.h"
#include "net/QvNetworkController.h"
#include "pilot/Pilot.h"
#include "shell/GameTypeList.h"

namespace {

constexpr int messagesBetweenFrames = 256;

// From a small frame's bytes to its handler, with its log lines. The target is 50 µs.
void FrameToHandler(benchmark::State& state) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  QObject owner;
  qint64 handled = 0;
  NetEventBase::Of({"shoot"}).Listen(&owner, [&](const QJsonObject&) { ++handled; });
  const QByteArray bytes = Packet("shoot_S2C", {{"rs", 0}, {"uid", 100'042}, {"hitIndex", 1}, {"keyCode", "2a01"}}).Len4BData();
  FrameReader& reader = QvNetworkController::Inst()->gameServer.reader;
  for (auto _ : state) {
    reader.Add(bytes);
    reader.HandOver();
    if (handled % messagesBetweenFrames == 0) pilot.Frame();  // the log takes its lines in
  }
  if (handled != state.iterations()) state.SkipWithError("a frame was lost");
  pilot.Close();
}

// From the bytes of another phone's dart to the end of OnHit, without drawing. The target is 100 µs; on the real screen its
// bindings and the layout of its texts come on top.
void RelayedDart(benchmark::State& state, bool isBare) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do("server coin 1");
  pilot.Do("game ZEROONE_501 online=Bob");
  GameMGR& manager = *GameMGR::Inst();
  if (isBare) {
    manager.getGameParam().variant = {GAME_TYPE::ZEROONE_501, "Checks/BareZeroOne"};
    manager.OnStartGame();
    pilot.Wait(10);
  }
  const auto frameOf = [&](const char* name) {
    return Packet("shoot_S2C", {{"uid", manager.curGameUID()}, {"hitIndex", 0}, {"keyCode", KeyMapMGR::KeyCodeOfName(name)}})
        .Len4BData();
  };
  const QByteArray dart = frameOf("T20"), back = frameOf("BACK");
  FrameReader& reader = QvNetworkController::Inst()->gameServer.reader;
  for (auto _ : state) {
    reader.Add(dart);
    reader.HandOver();
    state.PauseTiming();
    if (manager.curGameHitIndex() != 1) state.SkipWithError("the dart was lost");
    reader.Add(back);
    reader.HandOver();
    pilot.Frame();
    state.ResumeTiming();
  }
  pilot.Close();
}

BENCHMARK(FrameToHandler)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(RelayedDart, Bare, true)->Unit(benchmark::kMicrosecond)->Iterations(200);
BENCHMARK_CAPTURE(RelayedDart, OnItsScreen, false)->Unit(benchmark::kMicrosecond)->Iterations(200);

}  // namespace
