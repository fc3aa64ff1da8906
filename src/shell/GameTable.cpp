#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"

namespace {
using namespace GameFamilies;
using enum GAME_TYPE;
using Robots = GameAllows::Robots;
using Average = GameAllows::Average;

constexpr int familyNames[FamilyCount] = {111, 277, 137, 142, 1023, 310, 311, 1776, 137, 1777, 1778, 1779};

constexpr auto cricketAims = "20 19 18 17 16 15 BULL";

// Players from and to, teams, robots, back into the previous turn, stored average.
constexpr GameAllows zeroOne = {1, 4, true, Robots::CanBeAdded, true, Average::PPD};
constexpr GameAllows countUp = {1, 4, true, Robots::KeepTheirSeats, true, Average::PPD};
constexpr GameAllows bullHunter = {1, 4, true, Robots::KeepTheirSeats, true, Average::None};
constexpr GameAllows basketball = {2, 2, false, Robots::None, false, Average::None};
constexpr GameAllows Cricketers(int from, int to) { return {from, to, true, Robots::KeepTheirSeats, true, Average::MPR}; }
constexpr GameAllows Casual(int from, int to, bool back = true) { return {from, to, true, Robots::None, back, Average::None}; }
constexpr bool noBack = false;

constexpr GameRow Basketball(GAME_TYPE type, Family family, const char* scene, int nameText, int lengthText) {
  return {type, family, scene, nameText, 0, basketball, {.aims = "BULL", .lengthText = lengthText}};
}

// The games of a family stand as the choice shows them, which remembers them by their place.
// clang-format off
constexpr GameRow rows[] = {
//   type                      family      scene                   name  rules  allows                what is special
    {ZEROONE_301,              ZeroOne,    "Game/ZeroOne",         0,    474,  zeroOne},
    {ZEROONE_501,              ZeroOne,    "Game/ZeroOne",         0,    475,  zeroOne},
    {ZEROONE_701,              ZeroOne,    "Game/ZeroOne",         0,    476,  zeroOne},
    {ZEROONE_901,              ZeroOne,    "Game/ZeroOne",         0,    477,  zeroOne},
    {ZEROONE_1101,             ZeroOne,    "Game/ZeroOne",         0,    478,  zeroOne},
    {ZEROONE_1301,             ZeroOne,    "Game/ZeroOne",         0,    479,  zeroOne},
    {ZEROONE_1501,             ZeroOne,    "Game/ZeroOne",         0,    480,  zeroOne},
    {CRICKET_STCRICKET,        Cricket,    "Game/Cricket",         74,   481,  Cricketers(1, 4),     {.aims = cricketAims, .series = {7, 2, 1979}}},
    {CRICKET_CUTTHROAT,        Cricket,    "Game/Cricket",         75,   482,  Cricketers(2, 4),     {.aims = cricketAims}},
    {CRICKET_NOSCORE,          Cricket,    "Game/Cricket",         78,   483,  Cricketers(2, 2),     {.aims = cricketAims}},
    {CRICKET_RANDOM,           Cricket,    "Game/Cricket",         76,   484,  Cricketers(1, 4)},
    {CRICKET_SCRAM,            Cricket,    "Game/Scram",           77,   485,  Cricketers(2, 2),     {.aims = cricketAims}},
    {CRICKET_HIDDEN,           Cricket,    "Game/Cricket",         81,   486,  Cricketers(1, 4),     {.needsBoard = true}},
    {COUNTUP_STANDARD,         CountUp,    "Game/CountUp",         82,   487,  countUp,              {.series = {1, 1, 1973}}},
    {COUNTUP_CRICKET,          CountUp,    "Game/CountUp",         83,   488,  countUp,              {.aims = cricketAims, .series = {2, 1, 1974}}},
    {COUNTUP_BULL,             CountUp,    "Game/CountUp",         87,   489,  countUp,              {.aims = "BULL", .series = {3, 1, 1975}}},
    {BULLHUNTER_2550,          BullHunter, "Game/BullHunter",      262,  490,  bullHunter,           {.aims = "BULL", .hasHardMode = true, .variant = " 25/50", .series = {4, 2, 1976}}},
    {BULLHUNTER_5050,          BullHunter, "Game/BullHunter",      262,  491,  bullHunter,           {.aims = "BULL", .hasHardMode = true, .variant = " 50/50"}},
    {MATCH_FRIENDLY,           Match,      "",                     1023, 492,  Casual(2, 2, noBack)},
    {MATCH_OPTION,             Match,      "",                     1565, 492,  Casual(2, 2, noBack)},
    {PRACTICE_HALFIT,          Practice,   "Game/HalfIt",          63,   493,  Casual(1, 4),         {.series = {5, 2, 1977}}},
    {PRACTICE_TARGET,          Practice,   "Game/Target",          269,  494,  Casual(1, 4),         {.hasOwnHitSounds = true, .series = {6, 2, 1978}}},
    {PRACTICE_SHANGHAI,        Practice,   "Game/Shanghai",        61,   495,  Casual(1, 4)},
    {PRACTICE_ROUNDACLOCK,     Practice,   "Game/RoundAClock",     73,   496,  Casual(1, 4),         {.series = {8, 2, 1980}}},
    {PRACTICE_SHOOTOUT,        Practice,   "Game/ShootOut",        71,   497,  Casual(1, 4),         {.hasOwnHitSounds = true}},
    {PRACTICE_OVER,            Practice,   "Game/Over",            72,   498,  Casual(2, 4)},
    {PRACTICE_RANDOM_CHECKOUT, Practice,   "Game/RandomCheckout",  66,   499,  Casual(1, 4, noBack), {.series = {9, 2, 1981}}},
    {PRACTICE_BOBS27,          Practice,   "Game/Bobs27",          296,  500,  Casual(1, 4),         {.hasOwnHitSounds = true, .series = {10, 2, 1982}}},
    {PARTY_LANDMINE,           Party,      "Game/Landmine",        65,   501,  Casual(1, 4),         {.series = {11, 2, 1983}}},
    {PARTY_BASEBALL,           Party,      "Game/Baseball",        69,   502,  Casual(2, 2, noBack), {.hasOwnHitSounds = true}},
    {PARTY_DRINK,              Party,      "Game/Drink",           68,   504,  Casual(2, 4, noBack)},
    {PARTY_DRINK,              Party,      "Game/DrinkSeries",     1175, 1972, Casual(2, 4, noBack), {.otherName = "drinkSeries"}},
    {PARTY_CASINO,             Party,      "Game/Casino",          58,   505,  Casual(1, 4, noBack)},
    {PARTY_CASINO,             Party,      "Game/DragonGate",      1004, 1626, Casual(1, 4, noBack), {.otherName = "dragonGate"}},
    {PARTY_SHOOTING_FRISBEE,   Party,      "Game/ShootingFrisbee", 56,   507,  Casual(1, 4),         {.hasOwnHitSounds = true, .series = {12, 1, 1984}}},
    {PARTY_SOCCER_PK,          Party,      "Game/Soccer",          59,   506,  Casual(2, 2, noBack), {.hasOwnHitSounds = true}},
    {PARTY_3_INLINE,           Party,      "Game/ThreeInLine",     67,   503,  Casual(2, 2)},
    {PARTY_SUPER_BULL,         Party,      "Game/SuperBull",       62,   508,  Casual(1, 4),         {.aims = "BULL", .series = {13, 2, 1985}}},
    Basketball(APP_Basketball_ScoreByTime_30S, ByTime,     "Game/BasketballScoreByTime",  1776, 1780),
    Basketball(APP_Basketball_ScoreByTime_45S, ByTime,     "Game/BasketballScoreByTime",  1776, 1781),
    Basketball(APP_Basketball_ScoreByTime_60S, ByTime,     "Game/BasketballScoreByTime",  1776, 1782),
    Basketball(APP_Basketball_CountUp_30S,     Baskets,    "Game/BasketballCountUp",      137,  1780),
    Basketball(APP_Basketball_CountUp_45S,     Baskets,    "Game/BasketballCountUp",      137,  1781),
    Basketball(APP_Basketball_CountUp_60S,     Baskets,    "Game/BasketballCountUp",      137,  1782),
    Basketball(APP_Basketball_3Point_60S,      ThreePoint, "Game/BasketballThreePoint",   1777, 1782),
    Basketball(APP_Basketball_Target_10Ball,   Balls,      "Game/BasketballTarget",       1778, 1783),
    Basketball(APP_Basketball_Target_20Ball,   Balls,      "Game/BasketballTarget",       1778, 1784),
    Basketball(APP_Basketball_Target_50Ball,   Balls,      "Game/BasketballTarget",       1778, 1785),
    Basketball(APP_Basketball_Shootout_60S,    Shootout,   "Game/BasketballShootout",     1779, 1782),
};
// clang-format on

constexpr StandIn standIns[] = {
    {PRACTICE_SHOOTOUT, "PracticeShootOut", "Game/ShootOutA", "Shoot Out A", 1430},
    {PRACTICE_OVER, "PracticeOver", "Game/PartyOver", "Over, the party game", 1695, false},
    {PARTY_CASINO, "PartyCasino", "Game/PlainCasino", "Plain Casino", 505},
};

}  // namespace

std::span<const GameRow> GameTable::Rows() { return rows; }
std::span<const StandIn> GameTable::StandIns() { return standIns; }

const GameRow& GameTable::Of(GAME_TYPE type) {
  static constexpr GameRow none;
  const auto found = std::ranges::find(rows, type, &GameRow::type);
  return found == std::end(rows) ? none : *found;
}

const StandIn* GameTable::StandInAt(const QString& scene) {
  const auto found = std::ranges::find(standIns, scene, &StandIn::scene);
  return found == std::end(standIns) ? nullptr : found;
}

QString GameTable::FamilyName(int family) {
  return family == NoFamily ? QString() : LocalizationHelper::Text(familyNames[family]);
}

QString GameRow::ObjectName() const { return SharesType() ? special.otherName : GameTypeExtends::Name(type); }
QString GameRow::Name() const { return SharesType() ? LocalizationHelper::Text(nameText) : LocalizationHelper::LegName(type); }
