#include <benchmark/benchmark.h>
#include <QTemporaryDir>
#include "engine/Files.h"
#include "pilot/Pilot.h"

int main(int argc, char** argv) {
  benchmark::Initialize(&argc, argv);
  const QTemporaryDir data;
  Files::SetDataFolder(data.path());
  const Pilot pilot(argc, argv);
  benchmark::RunSpecifiedBenchmarks();
}
