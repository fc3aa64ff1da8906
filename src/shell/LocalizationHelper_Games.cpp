#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"

QString LocalizationHelper::GameName(GAME_TYPE type) {
  if (GameTypeExtends::isZeroOne(type)) return GameTypeExtends::shortName(type);
  const GameRow& row = GameTable::Of(type);
  if (row.lengthText) return Text(row.nameText) + ' ' + Text(row.lengthText);
  return row.nameText ? Text(row.nameText) : QString();
}

QString LocalizationHelper::GameRules(GAME_TYPE type) {
  const int id = GameTable::Of(type).rulesText;
  return id ? Text(id) : QString();
}
