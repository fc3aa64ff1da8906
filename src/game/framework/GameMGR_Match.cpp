/*
 * Files the legs of a match and settles what the next one begins with. KeepLeg adds a leg that has
 * a winner, and OpenNextLeg takes the number of kept legs as the next index, so a drawn leg comes
 * again under its old number. The settings of the first leg are held by seat in firstLegSettings,
 * from which TakeFirstLegsRules and PlayMatchAgain draw.
 */
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/records/MatchRating.h"
#include "players/AGSDHandler.h"
#include "players/UserFile.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"

namespace {

// Whoever wins the deciding leg has won the match.
void SaveMatch(const GameMGR& manager) {
  std::vector<ResultRow> ranking;
  for (const auto& record : GameRecordMGR::Inst()->rankingRecords) {
    const int index = manager.getPlayerIndexByUid(record->uid);
    ResultRow& row = ranking.emplace_back();
    row.uid = record->uid;
    row.isAI = manager.getOrderPlayer(index)->userInfo->isAI;
    if (manager.is2v2()) row.team = manager.SideOf(index);
  }
  AGSDHandler::SaveMatch(ranking);
}

}  // namespace

// One that nobody has won is played again.
void GameMGR::KeepLeg() {
  // Nothing is filed for a draw, so KeptLegs stays and leads OpenNextLeg back to this leg.
  if (GameRecordMGR::Inst()->IsDrawn()) return;
  GameRecordMGR::Inst()->AddMultiGamesRecords();
  if (GameRecordMGR::Inst()->isGameOverOfMatchGame()) SaveMatch(*this);
  // Taken in seat order, which a swap of the first throw leaves alone, and before LeaveForRanking
  // resets the settings.
  if (leg == 0) {
    firstLegSettings.clear();
    for (const auto& player : players) firstLegSettings.push_back(player->setting());
  }
  if (is2v2()) return;
  for (const auto& player : players) {
    const float rating = MatchRating::CaculateRate(player->uid());
    if (rating <= 0) continue;  // no leg of 01 or Cricket: his level stays
    player->userInfo->Rating = rating;
    UserFile::Inst()->SaveUserInfo(*player->userInfo);
  }
}

void GameMGR::OpenNextLeg() {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  if (records.isGameOverOfMatchGame()) return;
  const bool isAgain = IsLevelLeg();
  // After two kept legs this is 2, the third leg; if that one is drawn, it is 2 again.
  leg = records.KeptLegs();
  // A repeated leg gets back the settings that LeaveForRanking reset. As this is asked first, a
  // repeated last leg skips the option scene: of three legs, leg 2 goes there only the first time.
  if (isAgain || leg == 0)
    RestoreSettings();
  else if (leg == gameParam.GameNumber() - 1)
    return SceneChanger::ToMatchOption();
  if (!isQuickStart()) return SceneChanger::ToPriorityOffline2();

  const auto [first, second] = records.GetVSofMatchGame();
  // At 1 to 0 the sides swap, at 1 to 1 they stay.
  HandOverFirstThrow(first > second);
  DoStartGame();
}

bool GameMGR::IsLevelLeg() const {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  // A leg that was left has game_finished false and isn't level, even if the records are drawn.
  return gameParam.isMatchGame && records.game_finished && records.IsDrawn();
}

// In 01 its bull holds for the whole match; Count-Up has that of the app's options. Start scores and marks come back with its
// game. In and out rules are never reset.
void GameMGR::TakeFirstLegsRules() {
  if (!gameParam.isMatchGame || leg == 0 || IsLevelLeg()) return;
  const GAME_TYPE first = gameParam.GetGameType(0), next = gameParam.GetGameType(leg);
  // A seat for which no settings were kept is left as it is.
  for (size_t seat = 0; seat < std::min(players.size(), firstLegSettings.size()); ++seat) {
    const PlayerGameSetting& before = firstLegSettings[seat];
    PlayerGameSetting& rules = players[seat]->setting();
    rules.Reset();
    if (GameTypeExtends::isZeroOne(first) && GameTypeExtends::isZeroOne(next)) rules.bullscore_ingame = before.bullscore_ingame;
    if (next != first) continue;
    rules.points = before.points;
    rules.CricketMarkSetting = before.CricketMarkSetting;
  }
}

void GameMGR::HandOverFirstThrow(bool isDue) {
  // The exchange marks the leg as settled even when no swap is due, so asking again can't swap
  // back.
  if (leg == 0 || std::exchange(legOfFirstThrow, leg) == leg) return;
  // Index 1 of two players, index 2 of four, where SwitchGamePlayer brings the partners along.
  if (isDue) SwitchGamePlayer(0, GetGamePlayerCount() / 2);
}

void GameMGR::PlayMatchAgain() {
  leg = 0;
  GameRecordMGR::Inst()->ResetMultiGamesRecords();
  // The last leg's game is open again, to be chosen when OpenNextLeg comes to it. A match of one
  // leg keeps its game.
  if (gameParam.GameNumber() > 1) gameParam.gameTypes.last() = GAME_TYPE::MATCH_OPTION;
  for (size_t seat = 0; seat < std::min(players.size(), firstLegSettings.size()); ++seat)
    players[seat]->setting() = firstLegSettings[seat];
  OnStartGame();
}
