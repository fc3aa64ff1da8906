/*
 * Settles which game the last leg of a match takes, by hand or by lot, and starts that leg. A
 * choice arrives through Fill, which shows the game's name and aims; ToFinalGame does nothing
 * while that name is empty. On the party path the game goes to MatchSeries, otherwise into
 * GlobalData and GameMGR's parameters.
 */
#include "game/setup/match/MatchOptionController.h"
#include "board/input/GMToolController.h"
#include "engine/Random.h"
#include "game/framework/GameMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/setup/choice/GameChoices.h"
#include "game/setup/match/MatchSeries.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

void MatchOptionController::Start() {
  const auto ok = [this] {
    ToFinalGame();
    GlobalPlaySoundsSystem::PlaySubmitAudio();
  };
  GMToolController::RegUIEvent(
      this, [] {}, ok);
  LegGameChoice::Start();
}

GAME_TYPE MatchOptionController::DrawFinalGame() {
  using enum GAME_TYPE;
  constexpr GAME_TYPE finals[] = {ZEROONE_301,  ZEROONE_501,  ZEROONE_701,       ZEROONE_901,      ZEROONE_1101,
                                  ZEROONE_1301, ZEROONE_1501, CRICKET_STCRICKET, COUNTUP_STANDARD, BULLHUNTER_2550};
  return finals[Random::Below(std::size(finals), "finalGame")];
}

void MatchOptionController::ToOptionQuickSelect() { SetGameType(int(DrawFinalGame())); }

void MatchOptionController::Fill(GAME_TYPE game) {
  const GameRow& row = GameTable::Of(game);
  gameName = row.Name();
  aims = QString(row.special.aims).split(' ', Qt::SkipEmptyParts);
}

void MatchOptionController::ToFinalGame() {
  if (gameName.value().isEmpty() || !SceneChanger::IsIdle()) return;
  const auto game = GAME_TYPE(marked.value());
  if (GlobalData::Get().IsPartyPath()) return MatchSeries::StartPartyFinal(game);
  GlobalData::Get().GameType = game;
  GlobalData::Get().IMatchGameMode = GlobalData::I_Match_Game_Mode::MatchGameModeFinalGame;

  GameMGR& manager = *GameMGR::Inst();
  // With a GameNumber() of 3 the game is written at index 2, in place of the entry that stood
  // there.
  manager.getGameParam().SetGameType(manager.getGameParam().GameNumber() - 1, game);
  if (!GameMGR::isQuickStart()) return SceneChanger::ToPriorityOffline2();
  // The throwing-order screen hands over the first throw itself; a quick start passes it by, so it
  // has to happen here, before DoStartGame.
  manager.HandOverFirstThrow(true);
  manager.DoStartGame();
}
