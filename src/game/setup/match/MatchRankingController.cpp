/*
 * Shows how a local match stands between its legs, and leads on to the next leg, to the same match
 * again or out of it. Wake reads the kept records once into `legs` and `sides`; Start then
 * registers the board's keys, hands the leg over and, if the match is won, runs the winner's
 * display. Coins awarded later rebuild the sides alone.
 */
#include "game/setup/match/MatchRankingController.h"
#include "board/input/GMToolController.h"
#include "game/framework/GameEvents.h"
#include "game/framework/GameMGR.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/records/MatchRating.h"
#include "game/presentation/ranking/MatchLegRow.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemSoundPlayer.h"
#include "game/setup/match/MatchSeries.h"
#include "players/Countries.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"

namespace {

constexpr double winnerSeconds = 2;

GameMGR& Manager() { return *GameMGR::Inst(); }

QVariantMap CardOf(int index) {
  const GamePlayer& player = *Manager().getOrderPlayer(index);
  const UserInfo& user = *player.userInfo;
  const GameRecord* record = Manager().RecordOf(index);
  return {{"name", player.name()},
          {"photo", player.photo()},
          {"uid", user.uid},
          {"country", Countries::Name(user.country)},
          {"rating", MatchRating::CaculateRate(user.uid)},
          {"ppd", MatchRating::PPDOf(user.uid)},
          {"mpr", MatchRating::MPROf(user.uid)},
          {"coins", record ? record->Award_Coin : 0}};
}

QVariantMap SideOf(int side) {
  QVariantList cards;
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
    if (Manager().SideOf(index) == side) cards << CardOf(index);
  return {{"color", Manager().ColorOf(Manager().ThrowerOf(side, 0))}, {"players", cards}};
}

// The sides stay where they are, whoever throws first: this is the one that stands above.
int UpperSide() { return Manager().ColorOf(0) > Manager().ColorOf(Manager().ThrowerOf(1, 0)); }

}  // namespace

void MatchRankingController::Wake() {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  QVariantList rows;
  const QList<GAME_TYPE>& games = Manager().getGameParam().gameTypes;
  for (const GAME_TYPE game : games) {
    const int winner = records.WinningSideOf(int(rows.size()));
    // `rows` holds the legs before this one, so its size is this leg's index: of three games, the
    // one at size 2 is the last. A match of a single game has no last leg in this sense.
    const bool isLast = !rows.isEmpty() && rows.size() == games.size() - 1;
    const bool isOpen = isLast && winner < 0 && !Manager().IsLevelLeg();  // one that was left is chosen anew
    // The row names the winner by place on the screen: with side 1 above, winner 1 becomes 0 and
    // winner 0 becomes 1. Negative values mean no winner and are passed on as they are, since the
    // XOR would turn -1 into -2.
    rows << MatchLegRow::Of(isOpen ? GAME_TYPE::MATCH_OPTION : game, winner < 0 ? winner : winner ^ UpperSide());
  }
  legs = rows;
  isWon = records.isGameOverOfMatchGame();
  ShowSides();
  connect(&GameEvents::Get(), &GameEvents::CoinsAwarded, this, &MatchRankingController::ShowSides);
}

// UpperSide is 0 or 1, so 1 minus it is the other side. The first entry is therefore the side that
// `legs` calls winner 0.
void MatchRankingController::ShowSides() { sides = QVariantList{SideOf(UpperSide()), SideOf(1 - UpperSide())}; }

void MatchRankingController::Start() {
  const auto back = [this] {
    DoBack();
    GlobalPlaySoundsSystem::PlayBackAudio();
  };
  const auto ok = [this] {
    // After a won match the key neither leads on nor makes a sound.
    if (isWon) return;
    ToNextGame();
    GlobalPlaySoundsSystem::PlaySubmitAudio();
  };
  GMToolController::RegUIEvent(this, back, ok);
  HandOverLeg();  // its coins come while the screen is open
  if (isWon) StartSteps("ShowWiner", ShowWiner());
}

Steps MatchRankingController::ShowWiner() {
  SystemSoundPlayer::PlayGlobalWinner();
  isWinnerShown = true;
  co_await Seconds{winnerSeconds};
  isWinnerShown = false;
}

void MatchRankingController::ToNextGame() {
  if (!SceneChanger::IsIdle()) return;
  const int before = Manager().curGameIndex();
  Manager().DoNextGame();
  // DoNextGame may leave the index where it is. The series gives up a game only when the index has
  // moved, which keeps its queue in step with GameMGR.
  if (Manager().curGameIndex() != before) MatchSeries::TakeNextGame();
}

void MatchRankingController::DoPlayAgain() {
  if (!SceneChanger::IsIdle() || !Manager().getGameParam().isMatchGame) return;
  Manager().PlayMatchAgain();
  // TakeNextGame takes games off the series' queue, so a further match needs it filled again, from
  // the games GameMGR holds once PlayMatchAgain has run.
  MatchSeries::SetLegs(Manager().getGameParam().gameTypes);
}

void MatchRankingController::HandOverLeg() { Manager().HandOverMatch(); }

void MatchRankingController::LeaveFor(void (*screen)()) {
  if (!SceneChanger::IsIdle()) return;
  // Cleared only after the idle check, so that a press during a scene change leaves the match's
  // data whole.
  MatchGameRankingBtnController::ClearMatchGameData();
  screen();
}

void MatchRankingController::DoBack() {
  if (isWon) return ToGameSelect();
  // An unfinished match is not left at once: the flag puts the question, and AnswerLeave takes the
  // reply.
  isAskingToLeave = true;
}

void MatchRankingController::AnswerLeave(bool leaves) {
  isAskingToLeave = false;
  if (leaves) ToGameSelect();
}

void MatchRankingController::ToGameSelect() { LeaveFor(SceneChanger::ToGameSelect); }

void MatchRankingController::ToMain() { LeaveFor(SceneChanger::ToMain); }
