/*
 * Builds the names and rules texts of games from the text ids in their table rows. A leg's name
 * and rules are put together from the plain name and rules. The party rules start from the same
 * rules text and extend or replace it for some types.
 */
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

QString LocalizationHelper::GameName(GAME_TYPE type) {
  if (GameTypeExtends::isZeroOne(type)) return QString::number(GameTypeExtends::ZeroOneScore(type));
  const GameRow& row = GameTable::Of(type);
  // A length text makes the name two texts with a space between them; 0 means that the row has
  // none.
  if (const int length = row.special.lengthText) return Text(row.nameText) + ' ' + Text(length);
  return row.nameText ? Text(row.nameText) : QString();
}

QString LocalizationHelper::LegName(GAME_TYPE type) { return GameName(type) + GameTable::Of(type).special.variant; }

QString LocalizationHelper::GameRules(GAME_TYPE type, const QString& otherScene) {
  const StandIn* standIn = GameTable::StandInAt(SceneChanger::SceneOf(type, otherScene));
  const int id = standIn ? standIn->rulesText : GameTable::Of(type).rulesText;
  return id ? Text(id) : QString();
}

QString LocalizationHelper::LegRules(GAME_TYPE type, const QString& rules) {
  return GameRules(GAME_TYPE::MATCH_FRIENDLY) + "\n\n" + LegName(type) + '\n' + rules;
}

QString GameTable::PartyRules(GAME_TYPE type) {
  if (GameTypeExtends::isZeroOne(type))
    return LocalizationHelper::GameRules(type) + '\n' + LocalizationHelper::Text(Texts::othersPlayForPlaces);
  const QString rules = LocalizationHelper::GameRules(type);
  switch (type) {
    case GAME_TYPE::CRICKET_STCRICKET:  // its last paragraph says when the game is won
      // Keeps the text up to and including its last line break and puts the new paragraph after
      // it. Without a line break lastIndexOf gives -1, so left(0) keeps nothing.
      return rules.left(rules.lastIndexOf('\n') + 1) + LocalizationHelper::Text(Texts::cricketIsWonBy);
    case GAME_TYPE::COUNTUP_STANDARD: return rules + '\n' + LocalizationHelper::Text(Texts::countUpInRuleInEveryRound);
    case GAME_TYPE::COUNTUP_CRICKET: return LocalizationHelper::Text(Texts::cricketCountUpRules);
    case GAME_TYPE::BULLHUNTER_2550: return LocalizationHelper::Text(Texts::bullHunterRules, {"25"});
    case GAME_TYPE::BULLHUNTER_5050: return LocalizationHelper::Text(Texts::bullHunterRules, {"50"});
    default: return rules;
  }
}
