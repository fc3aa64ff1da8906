#pragma once
#include <QVariantMap>
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"

// All that the choice of games can offer. An entry is shown once the app has a scene for it.
namespace GameChoices {

// The positions of tabs and line-ups, and of a game within its tab, are what GameMGR remembers.
enum Tab {
  ZeroOne,
  Cricket,
  CountUp,
  BullHunter,
  Match,
  Practice,
  Party,
  ByTime,
  Baskets,
  ThreePoint,
  Balls,
  Shootout,
  TabCount
};

struct TabEntry {
  int nameText;
  AppGameName edition = AppGameName::VYD;
};
constexpr auto basketball = AppGameName::Basketball;
constexpr TabEntry tabs[TabCount] = {{111},
                                     {277},
                                     {137},
                                     {142},
                                     {1023},
                                     {310},
                                     {311},
                                     {1776, basketball},
                                     {137, basketball},
                                     {1777, basketball},
                                     {1778, basketball},
                                     {1779, basketball}};

struct Game {
  Tab tab;
  GAME_TYPE type;
  const char* aims = "";  // the fields that light up on the rim
  bool hasHardMode = false;
  bool needsBoard = false;  // it can't be scored by hand

  // Of a game that shares its type with another row.
  const char* scene = "";
  const char* objectName = "";
  int nameText = 0;
  int rulesText = 0;

  QString ObjectName() const { return *objectName ? objectName : GameTypeExtends::Name(type); }
  QString Name() const { return nameText ? LocalizationHelper::Text(nameText) : LocalizationHelper::LegName(type); }
  // Where the games of a tab differ only in their length, that is all that their chips say.
  QVariantMap Shown(int index) const {
    const int lengthText = GameTable::Of(type).lengthText;
    return {{"index", index}, {"name", lengthText ? LocalizationHelper::Text(lengthText) : Name()}, {"objectName", ObjectName()}};
  }
};

constexpr auto cricketAims = "20 19 18 17 16 15 BULL";

constexpr Game games[] = {
    {ZeroOne, GAME_TYPE::ZEROONE_301},
    {ZeroOne, GAME_TYPE::ZEROONE_501},
    {ZeroOne, GAME_TYPE::ZEROONE_701},
    {ZeroOne, GAME_TYPE::ZEROONE_901},
    {ZeroOne, GAME_TYPE::ZEROONE_1101},
    {ZeroOne, GAME_TYPE::ZEROONE_1301},
    {ZeroOne, GAME_TYPE::ZEROONE_1501},
    {Cricket, GAME_TYPE::CRICKET_STCRICKET, cricketAims},
    {Cricket, GAME_TYPE::CRICKET_CUTTHROAT, cricketAims},
    {Cricket, GAME_TYPE::CRICKET_NOSCORE, cricketAims},
    {Cricket, GAME_TYPE::CRICKET_RANDOM},
    {Cricket, GAME_TYPE::CRICKET_SCRAM, cricketAims},
    {.tab = Cricket, .type = GAME_TYPE::CRICKET_HIDDEN, .needsBoard = true},
    {CountUp, GAME_TYPE::COUNTUP_STANDARD},
    {CountUp, GAME_TYPE::COUNTUP_CRICKET, cricketAims},
    {CountUp, GAME_TYPE::COUNTUP_BULL, "BULL"},
    {.tab = BullHunter, .type = GAME_TYPE::BULLHUNTER_2550, .aims = "BULL", .hasHardMode = true},
    {.tab = BullHunter, .type = GAME_TYPE::BULLHUNTER_5050, .aims = "BULL", .hasHardMode = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_HALFIT, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_TARGET, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_SHANGHAI, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_ROUNDACLOCK, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_SHOOTOUT, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_OVER, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_RANDOM_CHECKOUT, .needsBoard = true},
    {.tab = Practice, .type = GAME_TYPE::PRACTICE_BOBS27, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_LANDMINE, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_BASEBALL, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_DRINK, .needsBoard = true},
    {.tab = Party,
     .type = GAME_TYPE::PARTY_DRINK,
     .needsBoard = true,
     .scene = "Game/DrinkSeries",
     .objectName = "drinkSeries",
     .nameText = 1175,
     .rulesText = 1972},
    {.tab = Party, .type = GAME_TYPE::PARTY_CASINO, .needsBoard = true},
    {.tab = Party,
     .type = GAME_TYPE::PARTY_CASINO,
     .needsBoard = true,
     .scene = "Game/DragonGate",
     .objectName = "dragonGate",
     .nameText = 1004,
     .rulesText = 1626},
    {.tab = Party, .type = GAME_TYPE::PARTY_SHOOTING_FRISBEE, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_SOCCER_PK, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_3_INLINE, .needsBoard = true},
    {.tab = Party, .type = GAME_TYPE::PARTY_SUPER_BULL, .aims = "BULL", .needsBoard = true},
    {ByTime, GAME_TYPE::APP_Basketball_ScoreByTime_30S, "BULL"},
    {ByTime, GAME_TYPE::APP_Basketball_ScoreByTime_45S, "BULL"},
    {ByTime, GAME_TYPE::APP_Basketball_ScoreByTime_60S, "BULL"},
    {Baskets, GAME_TYPE::APP_Basketball_CountUp_30S, "BULL"},
    {Baskets, GAME_TYPE::APP_Basketball_CountUp_45S, "BULL"},
    {Baskets, GAME_TYPE::APP_Basketball_CountUp_60S, "BULL"},
    {ThreePoint, GAME_TYPE::APP_Basketball_3Point_60S, "BULL"},
    {Balls, GAME_TYPE::APP_Basketball_Target_10Ball, "BULL"},
    {Balls, GAME_TYPE::APP_Basketball_Target_20Ball, "BULL"},
    {Balls, GAME_TYPE::APP_Basketball_Target_50Ball, "BULL"},
    {Shootout, GAME_TYPE::APP_Basketball_Shootout_60S, "BULL"},
};

// The Match tab has these in place of games: the saved matches by their legs, and one to put together.
constexpr int matchLegs[] = {3, 5, 7, 0};

struct LineUp {
  int players;
  bool isTeams = false;
};
constexpr LineUp lineUps[] = {{1}, {2}, {3}, {4}, {4, true}};

}  // namespace GameChoices
