/*
 * Drives the light ring with named steps that set a state, wait and take it back. The calls made
 * during a turn go through InUse, which yields no ring on a wide screen. NextPlayer clears what
 * the last turn left, shows the thrower and then starts the count to isTimeOut, which
 * ResetHitTimeOut begins anew. Hit runs the effect and the flash of the field as separate steps,
 * so neither waits for the other.
 */
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "board/input/KeyMap.h"
#include "engine/Device.h"

namespace {

constexpr double startAppSeconds = 4;
constexpr double nextPlayerSeconds = 3;
constexpr double timeOutSeconds = 10;
constexpr double flashDelay = 0.1;
constexpr double flashSeconds = 1;
constexpr double bullSeconds = 2;
constexpr double segmentDelay = 0.6;
constexpr double segmentSeconds = 1;

const QString nextPlayerStep = QStringLiteral("ShowNextPlayer");
const QString timeOutStep = QStringLiteral("CheckPlayerTimeOut");
const QString effectStep = QStringLiteral("ShowEffect");
const QString flashStep = QStringLiteral("ShowHideNumberArea");

DemoDeviceMGR::Effect EffectOf(const KeyMap& dart) {
  if (dart.isBull()) return dart.isSingleBull() ? DemoDeviceMGR::OutBull : DemoDeviceMGR::InBull;
  // Whatever is neither a bull nor a single counts as Extra, so doubles and triples look alike.
  return dart.isSingle() ? DemoDeviceMGR::Single : DemoDeviceMGR::Extra;
}

}  // namespace

void DemoDeviceMGR::Wake() {
  isChasing = true;
  Service<ShellLightRing>::Provide(this, this);
}

bool DemoDeviceMGR::isVydX() { return Device::IsPortrait(); }

DemoDeviceMGR* DemoDeviceMGR::InUse() { return isVydX() ? Inst() : nullptr; }

void DemoDeviceMGR::PlayStartAPPEffect() { StartSteps("ShowStartAppEffect", ShowStartAppEffect()); }

// A game's start and end count on a wide screen too: the phone may be turned in between.
void DemoDeviceMGR::StartGame() {
  if (!Inst()) return;
  Inst()->Rest();
  Inst()->isChasing = false;
}

void DemoDeviceMGR::Rank() {
  if (!Inst()) return;
  Inst()->Rest();
  Inst()->isChasing = true;
}

void DemoDeviceMGR::NextPlayer(int throwerSlot) {
  DemoDeviceMGR* ring = InUse();
  if (!ring) return;
  ring->Rest();
  ring->slot = throwerSlot;
  ring->StartSteps(nextPlayerStep, ring->ShowNextPlayer());
}

void DemoDeviceMGR::ResetHitTimeOut(int throwerSlot) {
  DemoDeviceMGR* ring = InUse();
  if (!ring) return;
  ring->slot = throwerSlot;
  ring->RestartTimeOut();
}

void DemoDeviceMGR::Hit(const KeyMap& dart) { Hit(dart, &dart); }

void DemoDeviceMGR::Hit(const KeyMap& key, const KeyMap* newestDart) {
  DemoDeviceMGR* ring = InUse();
  if (!ring) return;
  // A key that is no field leaves a running effect alone, but the flash below is still renewed.
  if (key.isSegment()) {
    ring->StopSteps(effectStep);
    ring->StartSteps(effectStep, ring->ShowEffect(EffectOf(key)));
  }
  ring->StopSteps(flashStep);
  ring->StartSteps(flashStep, ring->ShowHideNumberArea(newestDart));
}

void DemoDeviceMGR::Rest() {
  // Stopped steps no longer take back their own states, so these are reset after them. The slot
  // and isChasing stay for the caller to set.
  for (const QString& step : {nextPlayerStep, timeOutStep, effectStep, flashStep}) StopSteps(step);
  hit = QString();
  effect = NoEffect;
  isNextPlayer = false;
  isTimeOut = false;
}

void DemoDeviceMGR::RestartTimeOut() {
  isTimeOut = false;
  StopSteps(timeOutStep);
  StartSteps(timeOutStep, CheckPlayerTimeOut());
}

Steps DemoDeviceMGR::ShowStartAppEffect() {
  isStartingApp = true;
  co_await Seconds{startAppSeconds};
  isStartingApp = false;
}

Steps DemoDeviceMGR::ShowNextPlayer() {
  isNextPlayer = true;
  co_await Seconds{nextPlayerSeconds};
  isNextPlayer = false;
  // The count begins after the show: without a dart isTimeOut comes 3 + 10 = 13 s after
  // NextPlayer. A count begun by a dart during the show starts over here.
  RestartTimeOut();
}

Steps DemoDeviceMGR::CheckPlayerTimeOut() {
  co_await Seconds{timeOutSeconds};
  isTimeOut = true;
}

Steps DemoDeviceMGR::ShowEffect(Effect shown) {
  const bool isBull = shown == InBull || shown == OutBull;
  // Clears what a stopped effect has left, and makes a second equal effect a change of value
  // again. A bull then lights at once for 2 s, another field after 0.6 s for 1 s.
  effect = NoEffect;
  if (!isBull) co_await Seconds{segmentDelay};
  effect = shown;
  co_await Seconds{isBull ? bullSeconds : segmentSeconds};
  effect = NoEffect;
}

// The short dark before the flash tells a second dart in the same field from the first.
Steps DemoDeviceMGR::ShowHideNumberArea(const KeyMap* dart) {
  hit = QString();
  // A bull has its effect but no flash, and after an undo there may be no dart at all; either way
  // the old flash is already gone.
  if (!dart || !dart->isSegment() || dart->isBull()) co_return;
  co_await Seconds{flashDelay};
  hit = dart->Field();
  co_await Seconds{flashSeconds};
  hit = QString();
}
