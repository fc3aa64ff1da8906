#include "game/framework/CreateGameParam.h"
#include "game/framework/records/GameRecordMGR.h"
#include "players/UserFile.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"

CreateGameParam::CreateGameParam(GAME_MODE mode) : gameMode(mode) { SetPlayerCount(2); }

void CreateGameParam::SetPlayerCount(int count) {
  playerSettings.clear();
  for (int seat = 0; seat < count; ++seat) playerSettings.push_back(std::make_shared<PlayerGameSetting>());
}

void CreateGameParam::SetBullCondition(BULL bull) {
  for (const auto& setting : playerSettings) setting->bullscore_ingame = bull;
}

void CreateGameParam::AddGameType(GAME_TYPE type) {
  if (type == GAME_TYPE::MATCH_FRIENDLY) return BeginMatch();
  gameTypes << type;
}

bool CreateGameParam::SetGameType(int index, GAME_TYPE type) {
  if (GameTypeExtends::isMatch(type)) {
    FitLineUp(type);
    BeginMatch();
    return true;
  }
  if (gameTypes.size() <= 1) isMatchGame = false;
  isDrinkGame = false;
  if (gameTypes.isEmpty())
    gameTypes << type;
  else if (index >= 0 && index < gameTypes.size())
    gameTypes[index] = type;
  else
    return false;
  FitLineUp(type);
  return true;
}

bool CreateGameParam::IsLegGame(GAME_TYPE type) {
  return type >= GAME_TYPE::ZEROONE_301 && type <= GAME_TYPE::BULLHUNTER_5050;
}

QList<GAME_TYPE> CreateGameParam::SavedMatch(int legs) {
  QList<GAME_TYPE> games;
  for (int leg = 0; leg < legs; ++leg) {
    const auto saved = GAME_TYPE(UserFile::Inst()->lsMatchGame(legs).value(leg));
    games << (IsLegGame(saved) ? saved : GAME_TYPE::ZEROONE_301);
  }
  if (legs > 1) games.last() = GAME_TYPE::MATCH_OPTION;
  return games;
}

QList<GAME_TYPE> CreateGameParam::getQuickStartMatchGameLegs() const {
  const int legs = iSelectedQuickStartLegs;
  return legs == 3 || legs == 5 || legs == 7 ? SavedMatch(legs) : QList<GAME_TYPE>();
}

QString CreateGameParam::NameOf(GAME_TYPE type) const {
  return type == variant.type && variant.nameText ? LocalizationHelper::Text(variant.nameText)
                                                  : LocalizationHelper::GameName(type);
}

void CreateGameParam::BeginMatch() {
  isMatchGame = true;
  gameTypes.clear();
  GameRecordMGR::Inst()->ResetMultiGamesRecords();
}

void CreateGameParam::FitLineUp(GAME_TYPE type) {
  if (GameTypeExtends::Allows(type).LineUp(PlayerCount(), is_2vs2())) return;
  gameZizOravType = GAME_VYD_PLAY_TYPE::VYD_PLAY_SINGLE;
  SetPlayerCount(2);
}
