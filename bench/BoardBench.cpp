/*
 * Measures how long a dart takes from the text of a board's notification to DoHit. A taker that
 * just counts is provided as the DartTaker service, so no game's work is in the figure. The count
 * of darts does three jobs: it picks the next text, says when a frame is due and shows at the end
 * whether a dart was lost.
 */
#include <benchmark/benchmark.h>
#include "board/input/DartTaker.h"
#include "engine/Clock.h"
#include "pilot/Pilot.h"
#include "pilot/SimulatedBoard.h"

namespace {

constexpr int dartsBetweenFrames = 256;

struct CountingTaker : QObject, DartTaker {
  bool IsGameRunning() const override { return true; }
  // The new count is 1 or more, which converts to true, so the sender hears that the dart was
  // taken.
  bool DoHit(const QString&) override { return ++darts; }
  qint64 darts = 0;
};

// From the text of a notification to DoHit, with its log lines and its acknowledgement. The target is 20 µs.
void NotificationToDoHit(benchmark::State& state, const QString& boardName, const QStringList& notifications) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do("board " + boardName);
  CountingTaker taker;
  Service<DartTaker>::Provide(&taker, &taker);
  SimulatedBoard& board = SimulatedBoard::Get();
  for (auto _ : state) {
    Clock::Advance(1'000'000);
    // With two texts, counts 0, 1 and 2 pick the first, the second and the first again.
    emit board.DidReceiveData(notifications[taker.darts % notifications.size()]);
    if (taker.darts % dartsBetweenFrames != 0) continue;
    state.PauseTiming();
    pilot.Frame();
    board.TakeWritten();
    state.ResumeTiming();
  }
  if (taker.darts != state.iterations()) state.SkipWithError("darts were lost");
  pilot.Close();
}

BENCHMARK_CAPTURE(NotificationToDoHit, KeyCodes, "Tern", {"54 FF"})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(NotificationToDoHit, Packets, "Kite", {"05 00 00 00 05 00 0B 00 02 0D", "06 00 00 00 05 00 0D 06 01 14"})
    ->Unit(benchmark::kMicrosecond);

}  // namespace
