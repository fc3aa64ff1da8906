#include <benchmark/benchmark.h>
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Files.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/PartyHost.h"
#include "party/views/PartyInput.h"
#include "pilot/Pilot.h"

namespace {

// Four clients at the first dart of the last one, whose events have the longest way to the first.
struct RunningParty {
  RunningParty() {
    Files::Remove("servers.info");  // of an earlier benchmark: a first sign-in would lead home
    pilot.Start(Pilot::residentScene);
    pilot.Do("game ZEROONE_501 path=party players=4");
    for (int turn = 0; turn < 3; ++turn)
      for (const char* line : {"dart OK", "until prompt", "dart OK", "until turnNotice"}) pilot.Do(line);
  }
  ~RunningParty() { pilot.Close(); }

  Pilot& pilot = Pilot::Get();
};

double ProcessorSeconds() {
  timespec now;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
  return double(now.tv_sec) + 1e-9 * double(now.tv_nsec);
}

// From the board's bytes to the first client's record: below 200 µs of processor time. The dart is on its way a little longer:
// the other clients get it too, and then the screen is read anew, whose bindings and layout of texts cost the most.
void PartyDartFromTheBoard(benchmark::State& state, bool isToRecord) {
  const RunningParty game;
  const QByteArray dart = QByteArray::fromHex(KeyMapMGR::KeyCodeOfName("T20").toLatin1());
  const Remoting::Lifetime following;
  double atRecord = 0;
  AwardHandler::Inst()->ChangedEvent.Add(following, [&] {
    if (atRecord == 0 && AwardHandler::Inst()->TurnDarts().size() == 1) atRecord = ProcessorSeconds();
  });
  for (auto _ : state) {
    atRecord = 0;
    const double begin = ProcessorSeconds();
    GMToolController::Inst()->OnRecvBleData(dart);
    const double end = ProcessorSeconds();
    if (atRecord == 0) return state.SkipWithError("the dart isn't in the record");
    state.SetIterationTime((isToRecord ? atRecord : end) - begin);
    PartyInput::Inst()->BackDarts();
    game.pilot.Wait(0.4);
  }
}
BENCHMARK_CAPTURE(PartyDartFromTheBoard, ToTheRecord, true)->Iterations(200)->UseManualTime()->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(PartyDartFromTheBoard, OnItsScreen, false)->Iterations(200)->UseManualTime()->Unit(benchmark::kMicrosecond);

// With a server it comes 60 times a second, so that 83 µs would be 0.5 % of a processor; in the app 5 times.
void PartyIdleTick(benchmark::State& state) {
  const RunningParty game;
  for (auto _ : state) PartyHost::Inst()->Tick();
}
BENCHMARK(PartyIdleTick)->Unit(benchmark::kMicrosecond);

}  // namespace
