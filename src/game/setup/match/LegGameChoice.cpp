/*
 * Lists the games a leg can have, family by family, and keeps the one that is marked. A choice
 * goes through SetGameType to Mark, which also turns to the game's tab, and then to the derived
 * class's Fill.
 */
#include "game/setup/match/LegGameChoice.h"
#include "game/framework/CreateGameParam.h"
#include "game/setup/choice/GameChoices.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"

static bool IsOffered(GAME_TYPE game) {
  return GlobalData::Get().IsPartyPath() ? GameTypeHelper::HasPartyRule(game) : CreateGameParam::IsLegGame(game);
}

void LegGameChoice::Start() {
  QStringList names;
  for (int index = 0; index < GameFamilies::Match; ++index) names << GameTable::FamilyName(index);
  tabNames = names;
  isByHand = GlobalData::Get().IsScoreBoardMode();
  if (isByHand) lockedTabs = QVariantList{int(GameFamilies::Cricket)};
  // Marks without filling, so a derived Start can set up its legs afterwards.
  Mark(GAME_TYPE::ZEROONE_301);
}

void LegGameChoice::ShowTab(int index) {
  QVariantList shown;
  for (const GameRow& game : GameTable::Rows())
    if (game.family == index && IsOffered(game.type)) shown << GameChoices::Shown(game, int(game.type));
  tab = index;
  games = shown;
}

void LegGameChoice::Mark(GAME_TYPE game) {
  GlobalData::Get().SelectedIMatchGameType = game;
  marked = int(game);
  ShowTab(GameTypeExtends::TitleIndex(game));
}

void LegGameChoice::SetGameType(int type) {
  // A type that isn't offered leaves the mark alone, and the leg below is filled with the game
  // marked before.
  if (IsOffered(GAME_TYPE(type))) Mark(GAME_TYPE(type));
  Fill(GAME_TYPE(marked.value()));
}
