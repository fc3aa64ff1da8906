/*
 * Runs changes of screen one after the other. Load filters a request and queues it, Next starts
 * the front one when nothing runs, and AsyncLoad swaps the scenes and calls Next again for what
 * waits. isIdle keeps two changes from overlapping, and busySince limits how long the old picture
 * is kept.
 */
#include "shell/SceneChangeCore.h"
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "engine/Window.h"
#include "shell/SceneNames.h"
#include "shell/ShellServices.h"
#include "ui/controls/FocusFence.h"

// In microseconds, so one second.
constexpr qint64 longestWithOldPicture = 1'000'000;

void SceneChangeCore::Wake() {
  Window::keepsPicture = [] { return Inst() && Inst()->KeepsOldPicture(); };
}

// Between two screens it would be dark. The old one stays in sight until the new one is there, unless that takes long, or a
// dialog comes up over both.
bool SceneChangeCore::KeepsOldPicture() const {
  return !isIdle && Clock::Micros() - busySince < longestWithOldPicture &&
         !FocusFence::IsShownIn(Scenes::Get().Find(SceneNames::System));
}

bool SceneChangeCore::IsIdle() { return !Inst() || Inst()->isIdle; }

void SceneChangeCore::ForgetCurrent() {
  // An empty status equals no request, since Load drops those without scenes. Requests still in
  // the queue go on blocking their like.
  if (Inst()) Inst()->currentStatus = {};
}

void SceneChangeCore::Load(const QStringList& sceneNames, const QStringList& reserveds, bool showLoadingScene) {
  SceneChangeCore* core = Inst();
  if (!core) return;
  qDebug("register load %s : %s,", qPrintable(sceneNames.join(',')), qPrintable(reserveds.join(',')));

  ScenesStatus status{{}, reserveds, showLoadingScene};
  for (const QString& scene : sceneNames) {
    if (Scenes::Exists(scene))
      status.loads << scene;
    else
      qWarning() << "There is no scene" << scene;
  }
  if (status.loads.isEmpty()) return;

  // The comparison leaves out showLoadingScene. currentStatus stays set after its change has
  // ended, so a request for the screen on display is dropped too.
  if (status == core->currentStatus || std::ranges::count(core->loadRequests, status)) {
    qDebug("repeat scene status.");
    return;
  }
  Service<ShellGame>::Get().ScreenChanges(status.loads.last());
  // A request that joins a running change doesn't move the start time, so a row of changes shares
  // one limit.
  if (core->isIdle) core->busySince = Clock::Micros();
  core->loadRequests.push_back(status);
  core->Next();
}

void SceneChangeCore::Next() {
  if (!isIdle || loadRequests.empty()) return;
  isIdle = false;
  currentStatus = loadRequests.front();
  loadRequests.pop_front();
  StartSteps("AsyncLoad", AsyncLoad(currentStatus));
}

QStringList SceneChangeCore::ScenesToUnload(const ScenesStatus& status) const {
  QStringList scenes = Scenes::Get().Loaded();
  // A loaded scene that is asked for again isn't spared unless it is reserved.
  scenes.removeIf([&](const QString& scene) { return scene == loadProcesser || status.reserveds.contains(scene); });
  return scenes;
}

Steps SceneChangeCore::AsyncLoad(ScenesStatus status) {
  Scenes& scenes = Scenes::Get();
  ProgressRate = 0;
  if (status.showLoadingScene) {
    // At once, so that it already takes the second half of a double tap.
    if (!scenes.Find(loadProcesser)) scenes.LoadNow(loadProcesser);
    co_await EndOfFrame();
  }

  const QStringList unloads = ScenesToUnload(status);
  // Not zero, since Load refuses a request without scenes. With two scenes to unload and one to
  // load, progress is 2/3 after the unloading and 1 at the end.
  const double count = double(unloads.size() + status.loads.size());
  qsizetype done = unloads.size();
  for (const QString& scene : unloads) scenes.Unload(scene);
  ProgressRate = done / count;
  co_await NextFrame();  // the old screen is freed before the new one wakes

  for (const QString& scene : status.loads) {
    if (!scenes.Find(scene)) co_await scenes.Load(scene);
    ProgressRate = ++done / count;
  }

  if (status.showLoadingScene) scenes.Unload(loadProcesser);
  // Must come before Next, which returns at once while a change runs.
  isIdle = true;
  Next();
}
