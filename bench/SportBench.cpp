#include <benchmark/benchmark.h>
#include "engine/Scenes.h"
#include "game/framework/GameBase.h"
#include "pilot/HeldDarts.h"

namespace {

constexpr int frames = 120;  // fewer than a frisbee flies

// One frame of 1920x1080, drawn by the processor, while darts count.
void SportFrame(benchmark::State& state, const char* game) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do(QString("game ") + game);
  WaitWhileDartsAreHeld(pilot);
  pilot.Shot();
  for (auto _ : state) {
    pilot.Frame();
    pilot.Shot();
  }
  pilot.Close();
}
BENCHMARK_CAPTURE(SportFrame, Wheel, "PARTY_SOCCER_PK")->Iterations(frames)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(SportFrame, Frisbee, "PARTY_SHOOTING_FRISBEE")->Iterations(frames)->Unit(benchmark::kMillisecond);

void BareMotionFrame(benchmark::State& state, bool flies) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  QQuickItem* scene = Scenes::Get().LoadNow("Checks/BareMotion");
  scene->setProperty("flies", flies);
  pilot.Shot();
  int frame = 0;
  for (auto _ : state) {
    scene->setProperty("frame", ++frame);
    pilot.Frame();
    pilot.Shot();
  }
  pilot.Close();
}
BENCHMARK_CAPTURE(BareMotionFrame, Wheel, false)->Iterations(frames)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(BareMotionFrame, Frisbee, true)->Iterations(frames)->Unit(benchmark::kMillisecond);

}  // namespace
