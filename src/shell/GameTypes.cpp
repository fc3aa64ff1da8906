#include "shell/GameTypes.h"
#include <QMetaEnum>

namespace {
using enum GAME_TYPE;
using Robots = GameAllows::Robots;
using Average = GameAllows::Average;

constexpr const char* shortNames[] = {"301",       "501",     "701",    "901",   "1101",   "1301",      "1501",       "STCricket",
                                      "CutThroat", "NoScore", "Random", "Scram", "Hidden", "STCountup", "CriCountup", "Bull"};

struct Family {
  bool (*has)(GAME_TYPE);
  const char* title;
};

constexpr Family families[] = {
    {GameTypeExtends::isZeroOne, "Zero One"}, {GameTypeExtends::isCricket, "Cricket"},
    {GameTypeExtends::isCountUp, "Count Up"}, {GameTypeExtends::isBullHunter, "Bull Hunter"},
    {GameTypeExtends::isMatch, "Match"},      {GameTypeExtends::isPractice, "Practice"},
    {GameTypeExtends::isParty, "Party"},
};

const Family* FamilyOf(GAME_TYPE type) {
  const auto found = std::ranges::find_if(families, [&](const Family& family) { return family.has(type); });
  return found == std::end(families) ? nullptr : found;
}

struct AllowsRow {
  GAME_TYPE first;
  GAME_TYPE last;
  GameAllows allows;
};

// Players from and to, teams, robots, back into the previous turn, stored average. A type without a row has the defaults.
// clang-format off
constexpr AllowsRow allowed[] = {
    {ZEROONE_301,            ZEROONE_1501,        {1, 4, true, Robots::CanBeAdded,     true,  Average::PPD}},
    {CRICKET_STCRICKET,      CRICKET_STCRICKET,   {1, 4, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {CRICKET_CUTTHROAT,      CRICKET_CUTTHROAT,   {2, 4, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {CRICKET_NOSCORE,        CRICKET_NOSCORE,     {2, 2, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {CRICKET_RANDOM,         CRICKET_RANDOM,      {1, 4, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {CRICKET_SCRAM,          CRICKET_SCRAM,       {2, 2, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {CRICKET_HIDDEN,         CRICKET_HIDDEN,      {1, 4, true, Robots::KeepTheirSeats, true,  Average::PPDAndMPR}},
    {COUNTUP_STANDARD,       BULLHUNTER_5050,     {1, 4, true, Robots::KeepTheirSeats, true,  Average::PPD}},
    {COUNTUP_BULL,           COUNTUP_BULL,        {1, 4, true, Robots::KeepTheirSeats, true,  Average::PPD}},
    {MATCH_FRIENDLY,         MATCH_OPTION,        {2, 2, true, Robots::None,           false, Average::None}},
    {PRACTICE_HALFIT,        PRACTICE_ROUNDACLOCK,{1, 4, true, Robots::None,           true,  Average::PPD}},
    {PRACTICE_OVER,          PRACTICE_OVER,       {2, 4, true, Robots::None,           false, Average::PPD}},
    {PRACTICE_BOBS27,        PRACTICE_BOBS27,     {1, 4, true, Robots::None,           true,  Average::PPD}},
    {PARTY_LANDMINE,         PARTY_LANDMINE,      {1, 4, true, Robots::None,           true,  Average::PPD}},
    {PARTY_BASEBALL,         PARTY_BASEBALL,      {2, 2, true, Robots::None,           false, Average::PPD}},
    {PARTY_3_INLINE,         PARTY_3_INLINE,      {2, 2, true, Robots::None,           true,  Average::PPD}},
    {PARTY_DRINK,            PARTY_DRINK,         {2, 4, true, Robots::None,           false, Average::PPD}},
    {PARTY_SOCCER_PK,        PARTY_SOCCER_PK,     {2, 2, true, Robots::None,           false, Average::PPD}},
    {PARTY_SHOOTING_FRISBEE, PARTY_SUPER_BULL,    {1, 4, true, Robots::None,           true,  Average::PPD}},
    {APP_Basketball_ScoreByTime_30S, APP_Basketball_Shootout_60S, {2, 2, false, Robots::None, false, Average::PPD}},
};
// clang-format on
}  // namespace

QString GameTypeExtends::shortName(GAME_TYPE t) { return t >= ZEROONE_301 && t <= BULLHUNTER_2550 ? shortNames[int(t)] : ""; }

QString GameTypeExtends::TitleName(GAME_TYPE t) {
  const Family* family = FamilyOf(t);
  return family ? family->title : "unknow";
}

int GameTypeExtends::TitleIndex(GAME_TYPE t) {
  const Family* family = FamilyOf(t);
  return family ? int(family - families) : 0;
}

QString GameTypeExtends::Name(GAME_TYPE t) { return QMetaEnum::fromType<GAME_TYPE>().valueToKey(int(t)); }

std::optional<GAME_TYPE> GameTypeExtends::FromName(const QString& name) {
  bool isKnown = false;
  const int value = QMetaEnum::fromType<GAME_TYPE>().keyToValue(qPrintable(name), &isKnown);
  return isKnown ? std::optional(GAME_TYPE(value)) : std::nullopt;
}

GameAllows GameTypeExtends::Allows(GAME_TYPE t) {
  for (const AllowsRow& row : allowed)
    if (t >= row.first && t <= row.last) return row.allows;
  return {};
}
