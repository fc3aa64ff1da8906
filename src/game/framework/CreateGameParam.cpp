#include "game/framework/CreateGameParam.h"
#include "game/framework/records/GameRecordMGR.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"

CreateGameParam::CreateGameParam(GAME_MODE mode) : gameMode(mode) { SetPlayerCount(2); }

void CreateGameParam::SetPlayerCount(int count) {
  playerSettings.clear();
  for (int seat = 0; seat < count; ++seat) playerSettings.push_back(std::make_shared<PlayerGameSetting>());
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

QList<GAME_TYPE> CreateGameParam::getQuickStartMatchGameLegs() const {
  QList<GAME_TYPE> legs;
  if (iSelectedQuickStartLegs != 3 && iSelectedQuickStartLegs != 5 && iSelectedQuickStartLegs != 7) return legs;
  for (int type : UserFile::Inst()->lsMatchGame(iSelectedQuickStartLegs)) legs << GAME_TYPE(type);
  return legs;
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
