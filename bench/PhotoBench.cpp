/*
 * Measures two heavy uses of pictures: opening a huge photo in the editor and showing a store with
 * a hundred covers. The first drives the app's frames by hand while the photo is read, and adds
 * the slowest frame and the extra peak of memory to the result. The second loads and unloads the
 * store's scene over and over, with the unloading left out of the time.
 */
#include <benchmark/benchmark.h>
#include <QElapsedTimer>
#include <thread>
#include "diagnostics/uncalled/AppOperations.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Platform.h"
#include "engine/Scenes.h"
#include "pilot/Pilot.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/SceneNames.h"
#include "shell/photo/PlayerPhotoChooser.h"
#include "support/Photos.h"

namespace {

// Cuts the number out between the field's name and the next "kB". A line "VmHWM: 204800 kB" gives
// 204800 / 1024 = 200.
double Megabytes(const char* field) {
  QFile status("/proc/self/status");
  status.open(QFile::ReadOnly);
  return QString(status.readAll()).section(field, 1).section("kB", 0, 0).toDouble() / 1024;
}

// Writing 5 to clear_refs makes Linux set the peak back to the memory now in use. Freed memory is
// returned first, so that it doesn't raise this new starting point.
void ForgetPeak() {
  Platform::ReturnFreedMemory();
  QFile refs("/proc/self/clear_refs");
  if (refs.open(QFile::WriteOnly)) refs.write("5");
}

// From the pick to the editor, with the app's own work in its slowest frame and the most memory that it took.
void HundredMillionPixelsIntoTheEditor(benchmark::State& state) {
  const QImage pattern = Pictures::Decode(Portraits::Jpeg("cowboy"));
  // At 4 bytes a pixel this takes about 403 MB, a peak that would hide the app's own if it weren't
  // reset below.
  QImage huge(12'000, 8'400, QImage::Format_RGB32);
  QPainter(&huge).fillRect(huge.rect(), pattern);
  // The exchange hands the pixels over and leaves an empty picture behind, so they aren't held
  // until the end of the benchmark.
  const QString file = Photos::Saved(Photos::Oriented(Pictures::EncodeJpeg(std::exchange(huge, {}), 92), 6));

  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  PlayerPhotoChooser& chooser = *Scenes::FindScript<PlayerPhotoChooser>();
  ForgetPeak();
  const double before = Megabytes("VmHWM:");
  qint64 slowest = 0;
  for (auto _ : state) {
    QElapsedTimer frame;
    // Started before the load, so that the work done in the call itself counts towards the first
    // frame.
    frame.start();
    Uncalled::_LoadImage(chooser, file);
    while (chooser.album->isReading) {
      Clock::Advance(1000);
      App::Get().BeforeDrawing();
      App::Get().AfterDrawing();
      slowest = std::max(slowest, frame.nsecsElapsed());
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      // Restarted after the sleep, which gives the reading thread time but is no work of the
      // frame.
      frame.start();
    }
    if (chooser.editor->source.value().isEmpty()) state.SkipWithError("it wasn't read");
    chooser.ClickBack();
  }
  state.counters["slowest_ms"] = slowest / 1e6;
  // The peak covers all iterations together, less what was in use before the first.
  state.counters["peak_MB"] = Megabytes("VmHWM:") - before;
  pilot.Close();
}
BENCHMARK(HundredMillionPixelsIntoTheEditor)->Iterations(3)->UseRealTime()->Unit(benchmark::kMillisecond);

// Until the first frame has its tiles; their covers are read on another thread.
void StoreWithAHundredStyles(benchmark::State& state) {
  Pilot& pilot = Pilot::Get();
  pilot.Start(Pilot::residentScene);
  for (int number = 0; number < 100; ++number) {
    const QString cover = QString("Cover/%1.png").arg(number);
    Files::Write(cover, Pictures::EncodePng(Photos::Quartered({512, 512})));
    UserMGR::Inst()->mainUser()->storeItems_Theme.push_back({.Index = number, .name = cover, .conver_fileName = cover});
  }
  for (auto _ : state) {
    GlobalData::Get().ToggleIndex = 4;
    Scenes::Get().LoadNow(SceneNames::playerCustomization);
    pilot.Frame();
    state.PauseTiming();
    // Without the unloading, the next iteration wouldn't start from an absent scene.
    Scenes::Get().Unload(SceneNames::playerCustomization);
    pilot.Wait(0.1);
    state.ResumeTiming();
  }
  pilot.Close();
}
BENCHMARK(StoreWithAHundredStyles)->Iterations(10)->Unit(benchmark::kMillisecond);

}  // namespace
