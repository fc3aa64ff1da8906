/*
 * Walks through the hints by number, and remembers in the preferences that the tour was ended.
 * Next sets isStart, and from then on each ShowHint books the following Next.
 */
#include "lobby/home/tour/TutorialController.h"
#include "engine/Preferences.h"
#include "game/framework/GameMGR.h"
#include "players/UserMGR.h"

void TutorialController::Wake() {
  if (Preferences::GetInt(toturialKey) != 1) Show();
}

void TutorialController::Start() {
  QVariantList players;
  for (int seat = 0; seat < GameMGR::Inst()->getGameParam().PlayerCount(); ++seat)
    if (const UserPtr user = UserMGR::Inst()->GetPlayUser(seat))
      players << QVariantMap{{"name", user->ShownName()}, {"photo", user->ShownPhoto()}};
  faces = players;
}

void TutorialController::Show() {
  isOn = true;
  ShowHint(0);
}

void TutorialController::Next() {
  isStart = true;
  // With three hints, Next goes from 0 to 1 to 2 and then ends the tour.
  showIndex + 1 < hintCount ? ShowHint(showIndex + 1) : ClickSkip();
}

void TutorialController::Re(int index) {
  if (index != showIndex) ShowHint(index);
}

void TutorialController::ClickSkip() {
  isOn = false;
  Preferences::SetInt(toturialKey, 1);
  CancelCall("Next");
}

void TutorialController::ShowHint(int index) {
  showIndex = index;
  // Without this, a jump by Re would leave the earlier timer running and cut the new hint short.
  CancelCall("Next");
  if (isStart) CallLater("Next", SwitchTime, [this] { Next(); });
}
