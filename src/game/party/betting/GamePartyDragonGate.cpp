/*
 * The table scores each dart against the posts, and Score copies the chips and the end of the game
 * into the dart. The sound and effect methods read the outcome back from the dart and decide
 * nothing about the score. The constructor sets the pauses and the gold's timing once.
 */
#include "game/party/betting/GamePartyDragonGate.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

constexpr double infoSeconds = 5;

GamePartyDragonGate::GamePartyDragonGate() {
  rulesText = Texts::dragonGateRules;
  delaySecond_ShowRemoveDarts = 0.5;
  bullsOpenTurn = true;
  goldLasts = 0.5;
}

QString GamePartyDragonGate::GetGameName() const { return LocalizationHelper::Text(Texts::dragonGate); }

void GamePartyDragonGate::DoStatingAni() { ShowInfo(infoSeconds); }

BetOutcome GamePartyDragonGate::Score(int hitIndex, HitData& dart) {
  const BetOutcome outcome = table.ThrowWithPosts(hitIndex, dart.Row());
  dart.score = outcome.chips;
  dart.isGameFinish = EndsGame();
  return outcome;
}

// All other darts are heard by their outcome.
void GamePartyDragonGate::Hit_PlaySound(int hitIndex, HitData& hit) {
  const BetOutcome::Landing landing = OutcomeOf(hit).landing;
  if (landing == BetOutcome::SetsPost) GlobalPlaySoundsSystem::PublicPlayAudio("DragonColumnAppears");
  if (landing == BetOutcome::OnBull && hitIndex < 2)
    GlobalPlaySoundsSystem::PublicPlayAudio(hitIndex == 0 ? "BigGhost" : "GantryFullyOpen");
}

QString GamePartyDragonGate::OutcomeClip(int hitIndex, BetOutcome outcome) const {
  if (outcome.chips < 0) return "LoseChips";
  // A bull with the first or second dart is already heard in Hit_PlaySound, so only a third dart
  // gets a winning clip here. A loss is caught above for any dart.
  if (hitIndex < 2) return {};
  return outcome.landing == BetOutcome::OnBull ? "GantryFullyOpen" : "WinChip";
}

void GamePartyDragonGate::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameBetting::Hit_PlayEffect(hitIndex, hit);
  if (OutcomeOf(hit).landing == BetOutcome::SetsPost) StartSteps("ShowGate", LightGate());
}
