#include <benchmark/benchmark.h>
#include <QTemporaryDir>
#include "engine/Files.h"
#include "engine/Random.h"
#include "pilot/Pilot.h"

// A benchmark that needs the app calls Pilot::Get().Start(Pilot::residentScene), and Close() when it is done.
int main(int argc, char** argv) {
  benchmark::Initialize(&argc, argv);
  const QTemporaryDir data;
  Files::SetDataFolder(data.path());
  Random::Seed(1);
  const Pilot pilot(argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
