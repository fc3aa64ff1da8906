/*
 * Keeps the standing of a match over several legs and starts the next one. The state lies in
 * GlobalData: the list of games, the queue of those not yet begun, and the winning side of each
 * decided leg. KeepLeg adds a winner, Wake shows the standing, and ToNextGame compares the lists
 * to replay a leg, take the next or have the last game chosen.
 */
#include "party/views/PartyMatchController.h"
#include "game/presentation/ranking/MatchLegRow.h"
#include "game/setup/match/MatchOptionController.h"
#include "game/setup/match/MatchSeries.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartySeats.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

namespace {

QVariantMap ShownSide(int side) {
  QVariantList cards;
  for (int seat = 0; seat < GlobalData::Get().PlayerCount(); ++seat) {
    const PlayerInfomation& player = PartySlots::Inst()->PlayerOn(seat);
    // Who has no ranking is shown with default figures.
    const Data::GameRankingScores figures = player.Profile().GlobalRanking.value_or(Data::GameRankingScores());
    if (PartySeats::SideOf(seat) == side)
      cards << QVariantMap{{"name", player.Profile().NickName},
                           {"photo", player.Picture()},
                           {"ppd", figures.ZeroOnePPD},
                           {"mpr", figures.CricketMPR}};
  }
  return {{"color", PartySeats::MatchColorOf(side)}, {"players", cards}};
}

}  // namespace

bool PartyMatchController::KeepLeg(const QList<int>& firstSeats) {
  GlobalValues& series = GlobalData::Get();
  // Also ends the call outside a match, where both lists are empty and 0 >= 0 holds.
  if (series.IMatchGameScoresWinnerList.size() >= series.IMatchGameTypeList.size()) return false;
  // A draw adds no winner but still returns true; ToNextGame sees the gap and starts the leg
  // again. Without a draw firstSeats must not be empty, as its first entry is read.
  if (!PartySeats::IsDraw(firstSeats)) series.IMatchGameScoresWinnerList << PartySeats::SideOf(firstSeats.first());
  return true;
}

bool PartyMatchController::ReturnToRanking() {
  GlobalValues& series = GlobalData::Get();
  if (series.IMatchGameScoresWinnerList.isEmpty()) return false;
  // The game is set back in the list and put into the queue, so the leg counts as not begun and
  // ToNextGame takes it from there again.
  if (series.IMatchGameTypeQueue.isEmpty())  // the last leg's game is chosen anew
    series.IMatchGameTypeQueue << (series.IMatchGameTypeList.last() = GAME_TYPE::MATCH_OPTION);
  SceneChanger::ToPartyMatchRanking();
  return true;
}

void PartyMatchController::Wake() {
  const GlobalValues& series = GlobalData::Get();
  const QList<int>& winners = series.IMatchGameScoresWinnerList;
  QVariantList rows;
  // rows.size() is the index of the leg being added; legs without an entry yet get noWinner.
  for (const GAME_TYPE game : series.IMatchGameTypeList)
    rows << MatchLegRow::Of(game, winners.value(rows.size(), MatchLegRow::noWinner));
  sides = QVariantList{ShownSide(0), ShownSide(1)};
  legs = rows;
  // More than half of all planned legs are needed: of three, two wins give 4 > 3, while one gives
  // 2 > 3 and is not enough.
  isWon = 2 * std::max(winners.count(0), winners.count(1)) > rows.size();
}

void PartyMatchController::ToNextGame() {
  if (!SceneChanger::IsIdle()) return;
  const GlobalValues& series = GlobalData::Get();
  const auto begun = series.IMatchGameTypeList.size() - series.IMatchGameTypeQueue.size();
  // With three legs and one in the queue, two have begun. A single winner then means that the
  // second was not decided, so it is started again instead of taking the third.
  if (series.IMatchGameScoresWinnerList.size() < begun) return MatchSeries::StartOnPartyPath(true);
  MatchSeries::TakeNextGame();
  if (GlobalData::Get().GameType != GAME_TYPE::MATCH_OPTION) return MatchSeries::StartOnPartyPath();
  GlobalData::Get().IsQuickStart ? ToOptionQuickStart() : SceneChanger::ToMatchOption();
}

void PartyMatchController::ToOptionQuickStart() { MatchSeries::StartPartyFinal(MatchOptionController::DrawFinalGame()); }

void PartyMatchController::DoPlayAgain() {
  if (!SceneChanger::IsIdle()) return;
  MatchSeries::Legs games = GlobalData::Get().IMatchGameTypeList;
  // The last game of a longer match is chosen anew; a single leg keeps its game.
  if (games.size() > 1) games.last() = GAME_TYPE::MATCH_OPTION;
  MatchSeries::SetLegs(games);
  ToNextGame();
}
