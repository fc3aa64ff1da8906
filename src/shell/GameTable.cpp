#include "shell/GameTable.h"
#include "shell/SceneNames.h"

namespace {
using namespace SceneNames;
using enum GAME_TYPE;
using Robots = GameAllows::Robots;
using Average = GameAllows::Average;

// Players from and to, teams, robots, back into the previous turn, stored average.
constexpr GameAllows zeroOne = {1, 4, true, Robots::CanBeAdded, true, Average::PPD};
constexpr GameAllows countUp = {1, 4, true, Robots::KeepTheirSeats, true, Average::PPD};
constexpr GameAllows bullHunter = {1, 4, true, Robots::KeepTheirSeats, true, Average::None};
constexpr GameAllows basketball = {2, 2, false, Robots::None, false, Average::None};
constexpr GameAllows Cricket(int from, int to) { return {from, to, true, Robots::KeepTheirSeats, true, Average::MPR}; }
constexpr GameAllows Casual(int from, int to, bool back = true) { return {from, to, true, Robots::None, back, Average::None}; }
constexpr bool noBack = false;

constexpr GameRow Basketball(GAME_TYPE type, const char* scene, int nameText, int lengthText) {
  return {.type = type, .scene = scene, .nameText = nameText, .allows = basketball, .lengthText = lengthText};
}

// clang-format off
constexpr GameRow rows[] = {
//   type                            scene                   name  rules allows                short name
    {ZEROONE_301,                    Game01,                 0,    474,  zeroOne,              "301"},
    {ZEROONE_501,                    Game01,                 0,    475,  zeroOne,              "501"},
    {ZEROONE_701,                    Game01,                 0,    476,  zeroOne,              "701"},
    {ZEROONE_901,                    Game01,                 0,    477,  zeroOne,              "901"},
    {ZEROONE_1101,                   Game01,                 0,    478,  zeroOne,              "1101"},
    {ZEROONE_1301,                   Game01,                 0,    479,  zeroOne,              "1301"},
    {ZEROONE_1501,                   Game01,                 0,    480,  zeroOne,              "1501"},
    {CRICKET_STCRICKET,              GameCricket,            74,   481,  Cricket(1, 4),        "STCricket"},
    {CRICKET_CUTTHROAT,              GameCricket,            75,   482,  Cricket(2, 4),        "CutThroat"},
    {CRICKET_NOSCORE,                GameCricket,            78,   483,  Cricket(2, 2),        "NoScore"},
    {CRICKET_RANDOM,                 GameCricket,            76,   484,  Cricket(1, 4),        "Random"},
    {CRICKET_SCRAM,                  GameCricketScram,       77,   485,  Cricket(2, 2),        "Scram"},
    {CRICKET_HIDDEN,                 GameCricket,            81,   486,  Cricket(1, 4),        "Hidden"},
    {COUNTUP_STANDARD,               GameCountUp,            82,   487,  countUp,              "StCountup"},
    {COUNTUP_CRICKET,                GameCountUp,            83,   488,  countUp,              "CriCountup"},
    {COUNTUP_BULL,                   GameCountUp,            87,   489,  countUp},
    {BULLHUNTER_2550,                GameBullHunter,         262,  490,  bullHunter,           "Bull Hunter", nullptr, 0, " 25/50"},
    {BULLHUNTER_5050,                GameBullHunter,         262,  491,  bullHunter,           "Bull Hunter", nullptr, 0, " 50/50"},
    {MATCH_FRIENDLY,                 "",                     1023, 492,  Casual(2, 2, noBack)},
    {MATCH_OPTION,                   "",                     1565, 492,  Casual(2, 2, noBack), "Option"},
    {PRACTICE_HALFIT,                PracticeHalfIt,         63,   493,  Casual(1, 4),         "HalfIt"},
    {PRACTICE_TARGET,                PracticeTarget,         269,  494,  Casual(1, 4),         "Target"},
    {PRACTICE_SHANGHAI,              PracticeShanghai,       61,   495,  Casual(1, 4),         "Shanghai"},
    {PRACTICE_ROUNDACLOCK,           PracticeRoundAClock,    73,   496,  Casual(1, 4),         "RoundAClock"},
    {PRACTICE_SHOOTOUT,              PracticeShootOut,       71,   497,  Casual(1, 4),         "ShootOut", "PracticeShootOut"},
    {PRACTICE_OVER,                  PracticeOver,           72,   498,  Casual(2, 4),         "Over", "PracticeOver"},
    {PRACTICE_RANDOM_CHECKOUT,       PracticeRandomCheckout, 66,   499,  Casual(1, 4, noBack)},
    {PRACTICE_BOBS27,                PracticeBobs27,         296,  500,  Casual(1, 4)},
    {PARTY_LANDMINE,                 PartyLandmine,          65,   501,  Casual(1, 4),         "LandMine"},
    {PARTY_BASEBALL,                 PartyBaseball,          69,   502,  Casual(2, 2, noBack), "Baseball"},
    {PARTY_3_INLINE,                 PartyThreeInLine,       67,   503,  Casual(2, 2),         "3InLine"},
    {PARTY_DRINK,                    PartyDrink,             68,   504,  Casual(2, 4, noBack), "Drink"},
    {PARTY_CASINO,                   PartyCasino,            58,   505,  Casual(1, 4, noBack), "Casino", "PartyCasino"},
    {PARTY_SOCCER_PK,                PartySoccer,            59,   506,  Casual(2, 2, noBack)},
    {PARTY_SHOOTING_FRISBEE,         PartyShootingFrisbee,   56,   507,  Casual(1, 4)},
    {PARTY_SUPER_BULL,               PartySuperBull,         62,   508,  Casual(1, 4)},
    Basketball(APP_Basketball_ScoreByTime_30S, BasketballScoreByTime,  1776, 1780),
    Basketball(APP_Basketball_ScoreByTime_45S, BasketballScoreByTime,  1776, 1781),
    Basketball(APP_Basketball_ScoreByTime_60S, BasketballScoreByTime,  1776, 1782),
    Basketball(APP_Basketball_CountUp_30S,     BasketballCountUp,      137,  1780),
    Basketball(APP_Basketball_CountUp_45S,     BasketballCountUp,      137,  1781),
    Basketball(APP_Basketball_CountUp_60S,     BasketballCountUp,      137,  1782),
    Basketball(APP_Basketball_3Point_60S,      BasketballThreePoint,   1777, 1782),
    Basketball(APP_Basketball_Target_10Ball,   BasketballTarget,       1778, 1783),
    Basketball(APP_Basketball_Target_20Ball,   BasketballTarget,       1778, 1784),
    Basketball(APP_Basketball_Target_50Ball,   BasketballTarget,       1778, 1785),
    Basketball(APP_Basketball_Shootout_60S,    BasketballShootout,     1779, 1782),
};
// clang-format on

constexpr StandIn standIns[] = {
    {PRACTICE_SHOOTOUT, "Game/ShootOutA", "Shoot Out A", 1430},
    {PRACTICE_OVER, PartyOver, "Over, the party game", 1695},
    {PARTY_CASINO, "Game/PlainCasino", "Plain Casino", 505},
};

}  // namespace

std::span<const StandIn> GameTable::StandIns() { return standIns; }

const GameRow& GameTable::Of(GAME_TYPE type) {
  static constexpr GameRow none;
  const auto found = std::ranges::find(rows, type, &GameRow::type);
  return found == std::end(rows) ? none : *found;
}
