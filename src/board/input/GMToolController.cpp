#include "board/input/GMToolController.h"
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Clock.h"

namespace {

const QString heldMissCall = QStringLiteral("HeldMiss");

const KeyMap* KeyOfValue(const QString& value, IArea ring) {
  if (const int number = value.toInt()) return KeyMapMGR::Find(number, ring);
  const QString word = value == "pass" ? "ok" : value.isEmpty() || value == "0" ? "miss" : value.toLower();
  return KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::GetKeyCode(word, word));
}

}  // namespace

void GMToolController::RegUIEvent(Script* screen, Action back, Action ok) {
  GMToolController* router = Inst();
  if (!router) return;
  std::erase_if(router->screens, [&](const ScreenActions& known) { return !known.screen || known.screen == screen; });
  router->screens.push_back({screen, std::move(back), std::move(ok)});
}

void GMToolController::Do_Hit(const QString& value) {
  if (const KeyMap* key = KeyOfValue(value, _IArea)) Route(*key);
}

void GMToolController::RunBackAction() { RunScreenAction(&ScreenActions::back); }

void GMToolController::DropHeldMiss() {
  if (filter.ReleaseMiss()) CancelCall(heldMissCall);
}

void GMToolController::Route(const KeyMap& key) {
  if (CheckUIBackAndOK(key) && CheckTimeCanDoHit(key.key == KeyCode::miss)) Service<DartTaker>::Get().DoHit(key.key);
}

void GMToolController::RunScreenAction(Action ScreenActions::*which) {
  const auto newest = std::find_if(screens.rbegin(), screens.rend(),
                                   [](const ScreenActions& known) { return known.screen && known.screen->IsShown(); });
  if (newest == screens.rend()) return;
  // A copy: the action may open a screen that registers its own.
  if (const Action action = (*newest).*which) action();
}

bool GMToolController::CheckUIBackAndOK(const KeyMap& key) {
  if (Service<DartTaker>::Get().IsGameRunning()) return true;
  if (key.isBack()) RunScreenAction(&ScreenActions::back);
  if (key.isOK()) RunScreenAction(&ScreenActions::ok);
  return false;
}

bool GMToolController::CheckTimeCanDoHit(bool isMissKey) {
  const auto verdict = filter.Judge(isMissKey, Clock::Micros());
  CancelCall(heldMissCall);
  if (verdict == KeyTimeFilter::Verdict::HoldBack)
    CallLater(heldMissCall, filter.timeout_ms_miss_ok / 1000.0, [this] { PlayHeldMiss(); });
  if (verdict == KeyTimeFilter::Verdict::Drop) qDebug("A key followed the last one too closely and was dropped");
  return verdict == KeyTimeFilter::Verdict::Pass;
}

void GMToolController::PlayHeldMiss() {
  DartTaker& taker = Service<DartTaker>::Get();
  if (filter.ReleaseMiss() && taker.IsGameRunning()) taker.DoHit(KeyCode::miss);
}
