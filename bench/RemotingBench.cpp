#include <benchmark/benchmark.h>
#include "remoting/rig/Stand.h"

namespace {

constexpr int callsPerUpdate = 100;

// Calls with their answers. In the app one may take 5 µs, which is 200,000 a second; over a local socket, 50,000 a second.
void RemoteCalls(benchmark::State& state, Rig::Way way) {
  Rig::Stand stand(way);
  if (!stand.ConnectAndWait()) return state.SkipWithError("no connection");
  for (auto _ : state) {
    int answers = 0;
    for (int i = 0; i < callsPerUpdate; ++i) stand.ghost->Add(i, 1).OnValue([&](int) { ++answers; });
    if (!stand.FramesUntil([&] { return answers == callsPerUpdate; })) return state.SkipWithError("no answer");
  }
  state.SetItemsProcessed(state.iterations() * callsPerUpdate);
}

BENCHMARK_CAPTURE(RemoteCalls, InProcess, Rig::Way::InProcess)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(RemoteCalls, Tcp, Rig::Way::Tcp)->Unit(benchmark::kMicrosecond)->UseRealTime();

}  // namespace
