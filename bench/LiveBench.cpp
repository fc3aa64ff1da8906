#include <benchmark/benchmark.h>
#include <QCoreApplication>
#include <QThread>
#include <ctime>
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameMGR.h"
#include "pilot/Pilot.h"
#include "pilot/lines/PeerLines.h"
#include "shell/Deployment.h"
#include "stream/LivePictures.h"
#include "stream/LiveStreamClient.h"

namespace {

double ProcessorSeconds() {
  timespec now;
  clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &now);
  return double(now.tv_sec) + double(now.tv_nsec) / 1e9;
}

// A 501 for four, with pictures as a common camera gives them, or without a relay.
void StartForFour(bool isLive) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  pilot.Do("server on");
  const QImage seen = QImage(":/assets/pictures/players/party1.jpg").scaled(640, 480);
  WebCameraProvider::Simulate(seen);
  for (const char* name : {"Bob", "Cy", "Di"})
    ChoosePeer(name).camera.picture = LivePictures::Encode(LivePictures::Reduce(seen), {});
  if (isLive) pilot.Do("relay on");
  Deployment::Override("VideoSwitch", isLive);
  pilot.Do("game ZEROONE_501 online=Bob,Cy,Di");
  if (isLive) pilot.Do("tap SUBMIT");
  pilot.Wait(3);
}

// Three pictures come, a tick runs, and one goes to three others; nothing is drawn. The targets are 1 ms of the main thread
// (the CPU column), and 10 % of a processor for all threads at 16 ticks a second. The other phones' work is counted too.
void LiveTick(benchmark::State& state) {
  StartForFour(true);
  LivePanel& panel = *LiveStreamClient::Inst();
  const double begin = ProcessorSeconds();
  for (auto _ : state) {
    const qint64 before = panel.Seat(3)->Picture().cacheKey();
    Clock::Advance(62'600);
    for (int turn = 0; turn < 2; ++turn) QCoreApplication::processEvents();  // they send, it reads
    panel.RunWork();
    while (panel.IsBusy()) {
      QThread::msleep(2);
      QCoreApplication::sendPostedEvents(&panel);
    }
    state.counters["picturesShown"] += panel.Seat(3)->Picture().cacheKey() != before;
  }
  state.counters["percentOfProcessor"] = 100 * 16 * (ProcessorSeconds() - begin) / double(state.iterations());
  Pilot::Get().Close();
}

// From a dart to the end of its frame, drawn, without (0) and with (1) live pictures.
void DartBesideLivePictures(benchmark::State& state) {
  StartForFour(state.range(0));
  Pilot& pilot = Pilot::Get();
  for (auto _ : state) {
    GameMGR::Inst()->OnHit(KeyMapMGR::KeyCodeOfName("S20"));
    pilot.Shot();
    state.PauseTiming();
    GameMGR::Inst()->OnHit(KeyMapMGR::KeyCodeOfName("BACK"));
    pilot.Shot();
    state.ResumeTiming();
  }
  pilot.Close();
}

BENCHMARK(LiveTick)->Unit(benchmark::kMicrosecond)->Iterations(200);
BENCHMARK(DartBesideLivePictures)->Unit(benchmark::kMillisecond)->Iterations(50)->Arg(0)->Arg(1);

}  // namespace
