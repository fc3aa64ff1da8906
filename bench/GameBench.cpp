/*
 * Measures a dart and its undo inside the game logic. Game plays a match up to a given round, and
 * Measure times a single call and reports it as the iteration's manual time. Whatever else an
 * iteration does, such as frames, waits and the opposite move, therefore stays out of the result.
 */
#include <benchmark/benchmark.h>
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameBase.h"
#include "pilot/Pilot.h"

namespace {

// A four-player 01 without its screen, played up to the start of the given round.
class Game {
public:
  explicit Game(int round) {
    pilot.Start(Pilot::residentScene);
    pilot.Do("game ZEROONE_1501 players=4 out=double rounds=0 scene=Checks/BareZeroOne");
    // Round 1 needs no turns. Round 20 needs 4 * 19 = 76, in which each player scores 19 * 15 =
    // 285 with fives, far from finishing 1501.
    for (int turn = 0; turn < 4 * (round - 1); ++turn) PlayTurn();
  }
  ~Game() { pilot.Close(); }

  void Throw() { manager().DoHit(dart); }
  void Back() { manager().DoHit(KeyCode::back); }
  // DoHit returning false ends the loop, so a turn that already holds darts is just filled up.
  void PlayTurn() {
    while (manager().DoHit(dart)) continue;
    manager().GetCurGame()->DoNextPlayer();
    pilot.Wait(3.4);
  }

  Pilot& pilot = Pilot::Get();

private:
  static GameMGR& manager() { return *GameMGR::Inst(); }
  const QString dart = KeyMapMGR::KeyCodeOfName("S5");
};

template <class Code>
void Measure(benchmark::State& state, Code code) {
  const auto start = std::chrono::steady_clock::now();
  code();
  state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
}

void DartThroughDoHit(benchmark::State& state) {
  Game game(state.range(0));
  for (auto _ : state) {
    Measure(state, [&] { game.Throw(); });
    // Undoing the dart keeps the score where it was; 2000 darts of 5 points would otherwise use up
    // the 1501.
    game.Back();
    game.pilot.Frame();
  }
}
BENCHMARK(DartThroughDoHit)->ArgName("round")->Arg(1)->Arg(20)->UseManualTime()->Iterations(2000)->Unit(benchmark::kMicrosecond);

void BackIntoThePreviousTurn(benchmark::State& state) {
  Game game(20);
  for (auto _ : state) {
    game.PlayTurn();
    Measure(state, [&] { game.Back(); });
  }
}
BENCHMARK(BackIntoThePreviousTurn)->UseManualTime()->Iterations(300)->Unit(benchmark::kMicrosecond);

}  // namespace
