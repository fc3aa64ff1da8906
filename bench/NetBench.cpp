#include <benchmark/benchmark.h>
#include "net/QvNetworkController.h"
#include "pilot/Pilot.h"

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

BENCHMARK(FrameToHandler)->Unit(benchmark::kMicrosecond);

}  // namespace
