/*
 * Measures two party games, each on its real screen and in part on bare scenes that show what the
 * drawing alone costs. Phone starts the app, runs one pilot line and takes a first picture, then
 * closes the app when it goes out of scope. Undo steps bring the landmine game back to its start,
 * so that every iteration meets the same field.
 */
#include <benchmark/benchmark.h>
#include "board/input/KeyMapMGR.h"
#include "engine/Scenes.h"
#include "game/framework/GameBase.h"
#include "pilot/Pilot.h"

namespace {

// A dart in the 20 opens all numbers but the 7, whose two safe cells keep the game going.
const QString landmine = "game PARTY_LANDMINE mines=T7,O7";

struct Phone {
  explicit Phone(const QString& line) {
    pilot.Start(Pilot::residentScene);
    pilot.Do(line);
    pilot.Shot();
  }
  ~Phone() { pilot.Close(); }

  // Takes key names separated by single spaces, so "T1 T2 T3" is three hits in a row.
  void Throw(const QString& names) {
    for (const QString& name : names.split(' ')) GameMGR::Inst()->DoHit(KeyMapMGR::KeyCodeOfName(name));
  }
  // Draws 60 pictures, each after a sixtieth of a second of the app's time. The result is the
  // processing cost of one second of animation, not a second of waiting.
  void DrawASecond() {
    for (int frame = 0; frame < 60; ++frame) {
      pilot.Wait(1.0 / 60);
      pilot.Shot();
    }
  }

  Pilot& pilot = Pilot::Get();
};

void LandmineDartOpensTheRing(benchmark::State& state) {
  Phone phone(landmine + " scene=Checks/BareLandmine");
  const bool isUndo = state.range(0);
  for (auto _ : state) {
    // Both moves run in every iteration, whichever is measured, so the undo always has a dart to
    // take back and the next dart finds closed cells.
    for (const QString& keyCode : {KeyMapMGR::KeyCodeOfName("T20"), KeyCode::back}) {
      const auto start = std::chrono::steady_clock::now();
      GameMGR::Inst()->DoHit(keyCode);
      // True for exactly one of the two moves: with undo 0 for T20, with undo 1 for the back key.
      // Manual time needs this one report per iteration.
      if (isUndo == (keyCode == KeyCode::back))
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
    phone.pilot.Frame();
  }
}
BENCHMARK(LandmineDartOpensTheRing)
    ->ArgName("undo")
    ->Arg(0)
    ->Arg(1)
    ->UseManualTime()
    ->Iterations(2000)
    ->Unit(benchmark::kMicrosecond);

// From the dart's key to its finished picture of 1920x1080, drawn by the processor.
void LandmineFrame(benchmark::State& state) {
  Phone phone(landmine);
  for (auto _ : state) {
    phone.Throw("T20");
    phone.pilot.Shot();
    state.PauseTiming();
    phone.Throw("BACK");
    phone.pilot.Shot();
    state.ResumeTiming();
  }
}
BENCHMARK(LandmineFrame)->Iterations(100)->Unit(benchmark::kMillisecond);

void EightyCellsOnABareScene(benchmark::State& state) {
  // These scenes need no game, so the pilot gets a line that does nothing but wait for no time.
  Phone phone("wait 0");
  QQuickItem* scene = Scenes::Get().LoadNow("Checks/BareCells");
  for (bool isOpen = true; auto _ : state) {
    // The first iteration sets false, the second true, and so on, so there is a change to draw
    // each time.
    scene->setProperty("isOpen", isOpen = !isOpen);
    phone.pilot.Shot();
  }
}
BENCHMARK(EightyCellsOnABareScene)->Iterations(100)->Unit(benchmark::kMillisecond);

void ASecondOfNineLights(benchmark::State& state) {
  // The numbers are given in order, so that the nine darts below hit known ones.
  Phone phone("game PARTY_3_INLINE players=2v2 draw.numbers=1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16");
  for (const char* turn : {"T1 T2 T3", "T4 T5 T6", "T7 T8 T9"}) {
    phone.Throw(turn);
    GameMGR::Inst()->DoPassTurn();
    // Four seconds pass before the next turn throws, and after the last one before the timing
    // starts.
    phone.pilot.Wait(4);
  }
  for (auto _ : state) phone.DrawASecond();
}
BENCHMARK(ASecondOfNineLights)->Iterations(5)->Unit(benchmark::kMillisecond);

void NineLightsOnABareScene(benchmark::State& state) {
  Phone phone("wait 0");
  Scenes::Get().LoadNow("Checks/BareLights");
  for (auto _ : state) phone.DrawASecond();
}
BENCHMARK(NineLightsOnABareScene)->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
