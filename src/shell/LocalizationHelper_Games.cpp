#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"

QString LocalizationHelper::GameName(GAME_TYPE type) {
  if (GameTypeExtends::isZeroOne(type)) return GameTypeExtends::shortName(type);
  const int id = GameTable::Of(type).nameText;
  return id ? Text(id) : QString();
}

QString LocalizationHelper::GameRules(GAME_TYPE type) {
  const int id = GameTable::Of(type).rulesText;
  return id ? Text(id) : QString();
}
