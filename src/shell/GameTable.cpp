#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {
using namespace GameFamilies;
using namespace Texts;
using enum GAME_TYPE;
using enum Difficulty;
using Robots = GameAllows::Robots;
using Average = GameAllows::Average;

// FamilyName uses the family's value as the index, so the order here must follow that of the
// Family values. A family added without a name at the end would still compile and get text 0.
// Count-up appears twice, once for darts and once for Baskets.
constexpr int familyNames[FamilyCount] = {Texts::familyZeroOne, Texts::cricket,    Texts::countUp,    Texts::familyBull,
                                          Texts::match,         Texts::practice,   Texts::party,      Texts::scoreByTime,
                                          Texts::countUp,       Texts::threePoint, Texts::fixedBalls, Texts::basketShootOut};

// Shared by standard, cut-throat, no-score and scram cricket and by the count-up on cricket.
// Random and hidden cricket leave their aims unset.
constexpr auto cricketAims = "20 19 18 17 16 15 BULL";

// Players from and to, teams, robots, back into the previous turn, stored average.
constexpr GameAllows zeroOne = {1, 4, true, Robots::CanBeAdded, true, Average::PPD};
// Differs from zeroOne only in the robots, which keep their seats. Within this namespace the name
// hides the text of the same name, so the rows must write Texts::countUp for the text.
constexpr GameAllows countUp = {1, 4, true, Robots::KeepTheirSeats, true, Average::PPD};
// Like countUp, but no average is stored. It hides a text too, hence Texts::bullHunter in the
// rows.
constexpr GameAllows bullHunter = {1, 4, true, Robots::KeepTheirSeats, true, Average::None};
// Exactly two players, with no teams, no robots and no way back into the previous turn.
constexpr GameAllows basketball = {2, 2, false, Robots::None, false, Average::None};
// A function, because the number of players differs between the cricket games: Cricketers(2, 4)
// for cut-throat, but Cricketers(2, 2) for no-score. All of them store MPR.
constexpr GameAllows Cricketers(int from, int to) { return {from, to, true, Robots::KeepTheirSeats, true, Average::MPR}; }
// For games with neither robots nor a stored average. Going back is allowed unless the row says
// otherwise: Casual(1, 4) permits it, Casual(2, 2, noBack) doesn't.
constexpr GameAllows Casual(int from, int to, bool back = true) { return {from, to, true, Robots::None, back, Average::None}; }
// Gives the bare false in the rows a readable name.
constexpr bool noBack = false;

// Fills in what the basketball rows have in common, so that they differ only in type, family,
// scene and two texts. The rules text is 0, and the length stands in the special part instead:
// APP_Basketball_Target_10Ball has the name fixedBalls and the length balls10. Special members not
// named here keep their defaults.
constexpr GameRow Basketball(GAME_TYPE type, Family family, const char* scene, int nameText, int lengthText) {
  return {type, family, scene, nameText, 0, basketball, {.aims = "BULL", .lengthText = lengthText}};
}

// The games of a family stand as the choice shows them, which remembers them by their place.
// clang-format off
constexpr GameRow rows[] = {
//   type                      family      scene                   name               rules                   allows; below it what is special
    {ZEROONE_301,              ZeroOne,    "Game/ZeroOne",         0,                 rules301,               zeroOne},
    {ZEROONE_501,              ZeroOne,    "Game/ZeroOne",         0,                 rules501,               zeroOne},
    {ZEROONE_701,              ZeroOne,    "Game/ZeroOne",         0,                 rules701,               zeroOne},
    {ZEROONE_901,              ZeroOne,    "Game/ZeroOne",         0,                 rules901,               zeroOne},
    {ZEROONE_1101,             ZeroOne,    "Game/ZeroOne",         0,                 rules1101,              zeroOne},
    {ZEROONE_1301,             ZeroOne,    "Game/ZeroOne",         0,                 rules1301,              zeroOne},
    {ZEROONE_1501,             ZeroOne,    "Game/ZeroOne",         0,                 rules1501,              zeroOne},
    {CRICKET_STCRICKET,        Cricket,    "Game/Cricket",         standardCricket,   standardCricketRules,   Cricketers(1, 4),
     {.aims = cricketAims, .series = {7, 2, standardCricketSeries}}},
    {CRICKET_CUTTHROAT,        Cricket,    "Game/Cricket",         cutThroatCricket,  cutThroatCricketRules,  Cricketers(2, 4),
     {.aims = cricketAims}},
    {CRICKET_NOSCORE,          Cricket,    "Game/Cricket",         noScoreCricket,    noScoreCricketRules,    Cricketers(2, 2),
     {.aims = cricketAims}},
    {CRICKET_RANDOM,           Cricket,    "Game/Cricket",         randomCricket,     randomCricketRules,     Cricketers(1, 4)},
    {CRICKET_SCRAM,            Cricket,    "Game/Scram",           scramCricket,      scramCricketRules,      Cricketers(2, 2),
     {.aims = cricketAims}},
    {CRICKET_HIDDEN,           Cricket,    "Game/Cricket",         hiddenCricket,     hiddenCricketRules,     Cricketers(1, 4),
     {.needsBoard = true}},
    {COUNTUP_STANDARD,         CountUp,    "Game/CountUp",         standardCountUp,   standardCountUpRules,   countUp,
     {.hasBullRule = true, .series = {1, 1, standardCountUpSeries}}},
    {COUNTUP_CRICKET,          CountUp,    "Game/CountUp",         countUpOnCricket,  countUpOnCricketRules,  countUp,
     {.aims = cricketAims, .hasBullRule = true, .series = {2, 1, countUpOnCricketSeries}}},
    {COUNTUP_BULL,             CountUp,    "Game/CountUp",         countUpOnBull,     countUpOnBullRules,     countUp,
     {.aims = "BULL", .hasBullRule = true, .series = {3, 1, countUpOnBullSeries}}},
    {BULLHUNTER_2550,          BullHunter, "Game/BullHunter",      Texts::bullHunter, bullHunter2550Rules,    bullHunter,
     {.aims = "BULL", .choices = {{NONE, normalDifficulty, 3}, {HARD, hardDifficulty, 2}}, .hasHardMode = true,
      .variant = " 25/50", .series = {4, 2, bullHunterSeries}}},
    {BULLHUNTER_5050,          BullHunter, "Game/BullHunter",      Texts::bullHunter, bullHunter5050Rules,    bullHunter,
     {.aims = "BULL", .choices = {{NONE, normalDifficulty, 3}, {HARD, hardDifficulty, 2}}, .hasHardMode = true,
      .variant = " 50/50"}},
    {MATCH_FRIENDLY,           Match,      "",                     match,             matchRules,             Casual(2, 2, noBack)},
    {MATCH_OPTION,             Match,      "",                     finalLeg,          matchRules,             Casual(2, 2, noBack)},
    {PRACTICE_HALFIT,          Practice,   "Game/HalfIt",          halfIt,            halfItRules,            Casual(1, 4),
     {.series = {5, 2, halfItSeries}}},
    {PRACTICE_TARGET,          Practice,   "Game/Target",          targets,           targetsRules,           Casual(1, 4),
     {.hasOwnHitSounds = true, .series = {6, 2, targetsSeries}}},
    {PRACTICE_SHANGHAI,        Practice,   "Game/Shanghai",        shanghai,          shanghaiRules,          Casual(1, 4),
     {.choices = {{NONE, fromNumber, 1}, {EASY, fromNumber, 5}, {MIDDLE, fromNumber, 10}, {HARD, fromNumber, 15}}}},
    {PRACTICE_ROUNDACLOCK,     Practice,   "Game/RoundAClock",     roundTheClock,     roundTheClockRules,     Casual(1, 4),
     {.choices = {{NONE, clockwise, 1}, {MIDDLE, backwards, -1}}, .series = {8, 2, roundTheClockSeries}}},
    {PRACTICE_SHOOTOUT,        Practice,   "Game/ShootOut",        shootOut,          shootOutRules,          Casual(1, 4),
     {.hasOwnHitSounds = true}},
    {PRACTICE_OVER,            Practice,   "Game/Over",            over,              overRules,              Casual(2, 4)},
    {PRACTICE_RANDOM_CHECKOUT, Practice,   "Game/RandomCheckout",  randomCheckout,    randomCheckoutRules,    Casual(1, 4, noBack),
     {.choices = {{EASY, oneDart, 1}, {MIDDLE, twoDarts, 2}, {HARD, threeDarts, 3}}, .hasBullRule = true,
      .series = {9, 2, randomCheckoutSeries}}},
    {PRACTICE_BOBS27,          Practice,   "Game/Bobs27",          bobs27,            bobs27Rules,            Casual(1, 4),
     {.hasOwnHitSounds = true, .series = {10, 2, bobs27Series}}},
    {PARTY_LANDMINE,           Party,      "Game/Landmine",        minefield,         minefieldRules,         Casual(1, 4),
     {.choices = {{EASY, minesOf, 10}, {MIDDLE, minesOf, 20}, {HARD, minesOf, 30}}, .series = {11, 2, minefieldSeries}}},
    {PARTY_BASEBALL,           Party,      "Game/Baseball",        baseball,          baseballRules,          Casual(2, 2, noBack),
     {.hasOwnHitSounds = true}},
    {PARTY_DRINK,              Party,      "Game/Drink",           drinkingGame,      drinkingGameRules,      Casual(2, 4, noBack)},
    {PARTY_DRINK,              Party,      "Game/DrinkSeries",     drinkingSeries,    drinkingSeriesRules,    Casual(2, 4, noBack),
     {.otherName = "drinkSeries"}},
    {PARTY_CASINO,             Party,      "Game/Casino",          casino,            casinoRules,            Casual(1, 4, noBack)},
    {PARTY_CASINO,             Party,      "Game/DragonGate",      dragonGate,        dragonGateRules,        Casual(1, 4, noBack),
     {.otherName = "dragonGate"}},
    {PARTY_SHOOTING_FRISBEE,   Party,      "Game/ShootingFrisbee", frisbeeShoot,      frisbeeShootRules,      Casual(1, 4),
     {.choices = {{NONE, normalDifficulty, 5}, {HARD, hardDifficulty, 2}}, .hasOwnHitSounds = true,
      .series = {12, 1, frisbeeShootSeries}}},
    {PARTY_SOCCER_PK,          Party,      "Game/Soccer",          penaltyShootOut,   penaltyShootOutRules,   Casual(2, 2, noBack),
     {.hasOwnHitSounds = true}},
    {PARTY_3_INLINE,           Party,      "Game/ThreeInLine",     threeInARow,       threeInARowRules,       Casual(2, 2)},
    {PARTY_SUPER_BULL,         Party,      "Game/SuperBull",       superBull,         superBullRules,         Casual(1, 4),
     {.aims = "BULL", .choices = {{NONE, innerSingleOf, 50}, {EASY, innerSingleOf, 25}}, .series = {13, 2, superBullSeries}}},
    Basketball(APP_Basketball_ScoreByTime_30S, ByTime,     "Game/BasketballScoreByTime",  scoreByTime,     seconds30),
    Basketball(APP_Basketball_ScoreByTime_45S, ByTime,     "Game/BasketballScoreByTime",  scoreByTime,     seconds45),
    Basketball(APP_Basketball_ScoreByTime_60S, ByTime,     "Game/BasketballScoreByTime",  scoreByTime,     seconds60),
    Basketball(APP_Basketball_CountUp_30S,     Baskets,    "Game/BasketballCountUp",      Texts::countUp,  seconds30),
    Basketball(APP_Basketball_CountUp_45S,     Baskets,    "Game/BasketballCountUp",      Texts::countUp,  seconds45),
    Basketball(APP_Basketball_CountUp_60S,     Baskets,    "Game/BasketballCountUp",      Texts::countUp,  seconds60),
    Basketball(APP_Basketball_3Point_60S,      ThreePoint, "Game/BasketballThreePoint",   threePoint,      seconds60),
    Basketball(APP_Basketball_Target_10Ball,   Balls,      "Game/BasketballTarget",       fixedBalls,      balls10),
    Basketball(APP_Basketball_Target_20Ball,   Balls,      "Game/BasketballTarget",       fixedBalls,      balls20),
    Basketball(APP_Basketball_Target_50Ball,   Balls,      "Game/BasketballTarget",       fixedBalls,      balls50),
    Basketball(APP_Basketball_Shootout_60S,    Shootout,   "Game/BasketballShootout",     basketShootOut,  seconds60),
};
// clang-format on

constexpr StandIn standIns[] = {
    {PRACTICE_SHOOTOUT, "PracticeShootOut", "Game/ShootOutA", "Shoot Out A", shootOutDownRules},
    {PRACTICE_OVER, "PracticeOver", "Game/PartyOver", "Over, the party game", partyOverRules, false},
    {PARTY_CASINO, "PartyCasino", "Game/PlainCasino", "Plain Casino", casinoRules},
};

}  // namespace

// In table order. A walk over it meets PARTY_DRINK and PARTY_CASINO twice each, while Of gives
// only the first row of either.
std::span<const GameRow> GameTable::Rows() { return rows; }
// Each entry pairs the type of a game in the rows with a different scene: PRACTICE_OVER has
// "Game/Over" there and "Game/PartyOver" here.
std::span<const StandIn> GameTable::StandIns() { return standIns; }

// Where two rows share a type, the earlier one wins: PARTY_CASINO gives the row of "Game/Casino",
// not that of "Game/DragonGate". Moving such rows would change the answer.
const GameRow& GameTable::Of(GAME_TYPE type) {
  // The answer for a type without a row. It is static because a reference to it leaves the
  // function, and callers get default members rather than a null to check for.
  static constexpr GameRow none;
  const auto found = std::ranges::find(rows, type, &GameRow::type);
  return found == std::end(rows) ? none : *found;
}

// The choices stand in an array of fixed size, and the first entry whose text is 0 ends them. Bull
// hunter fills two entries and gets a span of two; a row that fills none gets an empty span. The
// difficulty can't mark the end, since NONE is a real choice in several rows. The span points into
// the row and must not outlive it.
std::span<const GameRow::Choice> GameRow::Choices() const {
  return {special.choices, std::ranges::find(special.choices, 0, &Choice::text)};
}

// What the number means depends on the game. For PRACTICE_SHANGHAI, MIDDLE gives 10 and HARD gives
// 15; for PRACTICE_ROUNDACLOCK, MIDDLE gives -1, which is a setting and no sign of failure.
int GameRow::NumberOf(Difficulty difficulty) const {
  for (const Choice& choice : Choices())
    if (choice.difficulty == difficulty) return choice.number;
  // A difficulty that the game doesn't offer falls back to the first choice: EASY in bull hunter
  // gives 3, and NONE in random checkout gives 1. Without choices this reads the unfilled first
  // entry, so the order of the choices in a row matters.
  return special.choices[0].number;
}

const StandIn* GameTable::StandInAt(const QString& scene) {
  const auto found = std::ranges::find(standIns, scene, &StandIn::scene);
  return found == std::end(standIns) ? nullptr : found;
}

// NoFamily gives an empty name and never reaches the array. Other values must lie from 0 to
// FamilyCount - 1, since they are used as the index. Two families are both called count-up, so the
// name can't serve to tell families apart.
QString GameTable::FamilyName(int family) {
  return family == NoFamily ? QString() : LocalizationHelper::Text(familyNames[family]);
}

// The type alone would give both rows of PARTY_DRINK the same name, and both of PARTY_CASINO. The
// later row of each pair therefore carries its own: "drinkSeries" and "dragonGate".
QString GameRow::ObjectName() const { return SharesType() ? special.otherName : GameTypeExtends::Name(type); }
// The zero-one rows have 0 as their nameText, so their name has to come from the type. A row that
// shares its type needs nameText, because the type can't tell it from the other.
QString GameRow::Name() const { return SharesType() ? LocalizationHelper::Text(nameText) : LocalizationHelper::LegName(type); }
