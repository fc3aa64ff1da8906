/*
 * Decides after each dart whether the turn's marks are shown large, and keeps the result in
 * `UPfive` until the shows are stopped. WaitForShows then either waits for the marks alone or lets
 * an award film follow them.
 */
#include "game/standard/cricket/GameWithMarks.h"
#include "game/framework/records/MarksByDart.h"
#include "shell/GlobalGameSetting.h"

namespace {

constexpr int fewestBigMarks = 5;
constexpr Award biggerAwards[] = {Award::WhiteHorse, Award::Ton80, Award::ThreeInABed, Award::HatTrick};

constexpr double earliestFilm = 2.5;  // seconds; it would cover the last mark

}  // namespace

void GameWithMarks::OnNextPlayer(int newIndex) {
  // Cleared for each new turn; until then one fallen dart bars the celebration, even if its
  // replacement scores.
  hitbounce = false;
  GameBase::OnNextPlayer(newIndex);
}

void GameWithMarks::TakeBack(const HitData& dart) {
  GameBase::TakeBack(dart);
  if (CurrentRound().LastValidHit() == &dart) hitbounce = true;
}

bool GameWithMarks::EarnsBigMarks() const {
  const RoundData& round = CurrentRound();
  int marks = 0;
  for (const HitPtr& dart : round.VaildHitDatas) marks += BigMarkOf(*dart);
  // Marks of 3, 2 and 0 are enough, 3, 1 and 0 are not; a turn with one of the bigger awards
  // leaves the stage to that.
  return !hitbounce && !Manager().IsScoreBoardMode() && marks >= fewestBigMarks &&
         std::ranges::none_of(biggerAwards, [&](Award award) { return round.Earns(award); });
}

void GameWithMarks::Hit_PlayAnimation(int hitIndex, HitData& hit) {
  GameBase::Hit_PlayAnimation(hitIndex, hit);
  UPfive = DartsThrown() == MaxHit && EarnsBigMarks();
  if (!UPfive) return;
  QList<int> marks;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) marks << BigMarkOf(*dart);
  ShowBigMarks(marks);
}

Steps GameWithMarks::WaitForShows() {
  // Without an award film the base wait is skipped altogether.
  if (UPfive && !isWillPlayAwardAnimation) {
    co_await Seconds{bigMarksSeconds};
    isDelayShowRemoveDart = false;
    co_return;
  }
  // Only ever lengthens the delay, and does so before the base wait starts.
  if (UPfive) delaySecond_PlayAwardAnimation = std::max(delaySecond_PlayAwardAnimation, earliestFilm);
  co_await GameBase::WaitForShows();
}

void GameWithMarks::StopShows() {
  GameBase::StopShows();
  UPfive = false;
}

void GameWithMarks::RefreshScreen() {
  GameBase::RefreshScreen();
  screen.hasStrokeMarks = GlobalGameSetting::Get().cricketDisplay_III;
  screen.roundMarks = MarksByDart(CurrentRecord(), [this](const HitData& dart) { return MarksInHistory(dart); });
}
