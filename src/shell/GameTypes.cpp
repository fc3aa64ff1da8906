/*
 * Answers what a game type is and allows from its row in GameTable, so that a type without a row
 * fails each family test, and turns types into enumerator names and back.
 */
#include "shell/GameTypes.h"
#include <QMetaEnum>
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"

using namespace GameFamilies;

static Family FamilyOf(GAME_TYPE t) { return GameTable::Of(t).family; }

bool GameTypeExtends::isZeroOne(GAME_TYPE t) { return FamilyOf(t) == ZeroOne; }
bool GameTypeExtends::isCricket(GAME_TYPE t) { return FamilyOf(t) == Cricket; }
bool GameTypeExtends::isCountUp(GAME_TYPE t) { return FamilyOf(t) == CountUp; }
bool GameTypeExtends::isBullHunter(GAME_TYPE t) { return FamilyOf(t) == BullHunter; }
bool GameTypeExtends::isMatch(GAME_TYPE t) { return FamilyOf(t) == Match; }
bool GameTypeExtends::isPractice(GAME_TYPE t) { return FamilyOf(t) == Practice; }
bool GameTypeExtends::isParty(GAME_TYPE t) { return FamilyOf(t) == Party; }

// The 01 types must stay numbered from 0 in steps of 200 points: type 6 gives 301 + 1200 = 1501.
int GameTypeExtends::ZeroOneScore(GAME_TYPE t) { return isZeroOne(t) ? 301 + 200 * int(t) : 0; }

// The basketball families come after Party and give 0, too.
int GameTypeExtends::TitleIndex(GAME_TYPE t) { return FamilyOf(t) > NoFamily && FamilyOf(t) <= Party ? FamilyOf(t) : 0; }

QString GameTypeExtends::Name(GAME_TYPE t) { return QMetaEnum::fromType<GAME_TYPE>().valueToKey(int(t)); }

std::optional<GAME_TYPE> GameTypeExtends::FromName(const QString& name) {
  // The flag is needed because keyToValue answers -1 for an unknown name, which is also the value
  // of UNKNOW.
  bool isKnown = false;
  const int value = QMetaEnum::fromType<GAME_TYPE>().keyToValue(qPrintable(name), &isKnown);
  return isKnown ? std::optional(GAME_TYPE(value)) : std::nullopt;
}

GameAllows GameTypeExtends::Allows(GAME_TYPE t) { return GameTable::Of(t).allows; }
