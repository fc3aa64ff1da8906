/*
 * Measures a dart up to its drawn picture, on the full game screen and on a bare scene for
 * comparison. The difference between the two shows what the real screen adds. In both, a picture
 * is taken before the timing starts, so that the first drawing of the scene isn't counted.
 */
#include <benchmark/benchmark.h>
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Scenes.h"
#include "pilot/Pilot.h"

namespace {

// From a dart's key to its finished picture of 1920x1080, drawn by the processor. The argument is the number of players.
void DartOnTheGameScreen(benchmark::State& state, const char* path) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do(QString("game ZEROONE_501 players=%1 %2").arg(state.range(0)).arg(path));
  const QString dart = KeyMapMGR::KeyCodeOfName("T20");
  for (auto _ : state) {
    state.PauseTiming();
    // The previous dart is taken back and drawn outside the timing, so the timed picture differs
    // from the last one by a single dart. In the first iteration there is no dart of this loop to
    // undo.
    Service<DartTaker>::Get().DoHit(KeyCode::back);
    pilot.Wait(1);
    pilot.Shot();
    state.ResumeTiming();
    Service<DartTaker>::Get().DoHit(dart);
    pilot.Shot();
  }
  pilot.Close();
}
BENCHMARK_CAPTURE(DartOnTheGameScreen, local, "")->Arg(2)->Arg(4)->Iterations(200)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(DartOnTheGameScreen, party, "path=party")->Arg(2)->Arg(4)->Iterations(200)->Unit(benchmark::kMillisecond);

void DartOnABareScene(benchmark::State& state) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  QQuickItem* scene = Scenes::Get().LoadNow("Checks/BareScore");
  pilot.Shot();
  int darts = 0;
  for (auto _ : state) {
    // The value must change in every iteration, since a property set to its old value gives the
    // scene nothing new to draw.
    scene->setProperty("darts", ++darts);
    pilot.Shot();
  }
  pilot.Close();
}
BENCHMARK(DartOnABareScene)->Iterations(200)->Unit(benchmark::kMillisecond);

}  // namespace
