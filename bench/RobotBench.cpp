#include <benchmark/benchmark.h>
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"
#include "game/framework/robots/ZeroAIController.h"

// The time of one turn, and what a level scores in it with more than 170 left.
static void RobotTurn(benchmark::State& state) {
  ZeroAIController robot;
  robot.special = 20;
  robot.out = 0;
  const RobotTable table = RobotTable::OfLevel(int(state.range(0)));
  RobotView view;
  view.players = {{501}};
  view.roundOUT = RoundCondition::DOUBLE;

  double points = 0;
  for (auto _ : state)
    for (view.hitIndex = 0; view.hitIndex < 3; ++view.hitIndex) points += robot.Aim(table, view)->Throw().Points();
  state.counters["points"] = benchmark::Counter(points, benchmark::Counter::kAvgIterations);
}
BENCHMARK(RobotTurn)->ArgName("level")->DenseRange(1, RobotTable::levels);
