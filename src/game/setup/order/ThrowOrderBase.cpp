/*
 * Times the toss of a coin and ties the board's keys to starting and going back. ShowToss tells
 * the view how long to play, and the new order is shown by UpdateDataToUI only when that time is
 * up.
 */
#include "game/setup/order/ThrowOrderBase.h"
#include "board/input/GMToolController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

static constexpr auto landingClip = "HitDoubleBullClip";  // two strokes on metal

void ThrowOrderBase::Start() {
  const auto ok = [this] {
    StartGame();
    GlobalPlaySoundsSystem::PlaySubmitAudio();
  };
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, ok);
}

void ThrowOrderBase::ShowToss(int firstSeat, bool isTail) {
  // Steps left from an earlier toss would otherwise end isTossing in the midst of this one.
  StopSteps("WaitAnimationEnd");
  StartSteps("WaitAnimationEnd", WaitAnimationEnd());
  emit tossed(firstSeat, isTail, int(1000 * tossSeconds));
}

Steps ThrowOrderBase::WaitAnimationEnd() {
  isTossing = true;
  GlobalPlaySoundsSystem::PlayIntoLobbyAudio();
  co_await Seconds{tossSeconds};
  GlobalPlaySoundsSystem::PlayOneShot(landingClip);
  UpdateDataToUI();
  isTossing = false;
}
