#include "shell/LocalizationHelper.h"

namespace {
using enum GAME_TYPE;

constexpr int rulesOf301 = 474;  // those of the other 01 games follow it

struct GameTextIds {
  GAME_TYPE type;
  int name;
  int rules;
};

constexpr GameTextIds gameTexts[] = {
    {CRICKET_STCRICKET, 74, 481},    {CRICKET_CUTTHROAT, 75, 482},
    {CRICKET_NOSCORE, 78, 483},      {CRICKET_RANDOM, 76, 484},
    {CRICKET_SCRAM, 77, 485},        {CRICKET_HIDDEN, 81, 486},
    {COUNTUP_STANDARD, 82, 487},     {COUNTUP_CRICKET, 83, 488},
    {COUNTUP_BULL, 87, 489},         {BULLHUNTER_2550, 262, 490},
    {BULLHUNTER_5050, 262, 491},     {MATCH_FRIENDLY, 1023, 492},
    {MATCH_OPTION, 1023, 492},       {PRACTICE_HALFIT, 63, 493},
    {PRACTICE_TARGET, 269, 494},     {PRACTICE_SHANGHAI, 61, 495},
    {PRACTICE_ROUNDACLOCK, 73, 496}, {PRACTICE_SHOOTOUT, 71, 497},
    {PRACTICE_OVER, 72, 498},        {PRACTICE_RANDOM_CHECKOUT, 66, 499},
    {PRACTICE_BOBS27, 296, 500},     {PARTY_LANDMINE, 65, 501},
    {PARTY_BASEBALL, 69, 502},       {PARTY_3_INLINE, 67, 503},
    {PARTY_DRINK, 68, 504},          {PARTY_CASINO, 58, 505},
    {PARTY_SOCCER_PK, 59, 506},      {PARTY_SHOOTING_FRISBEE, 56, 507},
    {PARTY_SUPER_BULL, 62, 508},
};

QString TextOf(GAME_TYPE type, int GameTextIds::*which) {
  const auto found = std::ranges::find(gameTexts, type, &GameTextIds::type);
  return found == std::end(gameTexts) ? QString() : LocalizationHelper::Text(found->*which);
}
}  // namespace

QString LocalizationHelper::GameName(GAME_TYPE type) {
  return GameTypeExtends::isZeroOne(type) ? GameTypeExtends::shortName(type) : TextOf(type, &GameTextIds::name);
}

QString LocalizationHelper::GameRules(GAME_TYPE type) {
  return GameTypeExtends::isZeroOne(type) ? Text(rulesOf301 + int(type)) : TextOf(type, &GameTextIds::rules);
}
