/*
 * Measures the cost of restarting named steps and a named delayed call, and of a simulated minute
 * on the first scene.
 */
#include <benchmark/benchmark.h>
#include "engine/App.h"
#include "engine/Script.h"
#include "pilot/Pilot.h"

namespace {

Steps WaitASecond() { co_await Seconds{1}; }

void RestartSteps(benchmark::State& state) {
  Script script;
  for (auto _ : state) {
    // Nothing lets time pass in this loop, so from the second iteration on the previous steps are
    // still waiting and have to be stopped.
    script.StopSteps("Countdown");
    script.StartSteps("Countdown", WaitASecond());
  }
}
BENCHMARK(RestartSteps);

void RestartDelayedCall(benchmark::State& state) {
  Script script;
  for (auto _ : state) {
    script.CancelCall("Timeout");
    script.CallLater("Timeout", 1, [] {});
  }
}
BENCHMARK(RestartDelayedCall);

void SimulatedMinuteAtHome(benchmark::State& state) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(App::firstScene);
  // The scene's first twenty seconds stay out of the measured minutes.
  pilot.Wait(20);
  for (auto _ : state) pilot.Wait(60);
  pilot.Close();
}
BENCHMARK(SimulatedMinuteAtHome)->Unit(benchmark::kMillisecond);

}  // namespace
