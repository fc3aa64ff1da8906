/*
 * Holds the fixed tables of the sub-games and draws a match's list from them. SubGameTypes puts
 * together the types on offer, and Draw or DrawLine picks the match's games from that list, whose
 * order matters to both: the last entry is special to Draw, and DrawLine reads positions. The
 * lookups treat each kind of Half-it as PRACTICE_HALFIT where rounds and the main name are
 * concerned.
 */
#include "game/party/drink/DrinkRules.h"
#include "engine/Random.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace Drink {
namespace {

using enum GAME_TYPE;

constexpr int bull = 25;
constexpr int halfItKindsInDraw = 3;
constexpr int lastTypePercent = 49;

// clang-format off
constexpr HalfItKind halfItKinds[] = {
    {HALF_IT_20_AND_BULL,   {20, 25}},
    {HALF_IT_15_AND_16,     {15, 16}},
    {HALF_IT_18_AND_TREPLE, {18, anyTriple}},
    {HALF_IT_17_AND_DOUBLE, {17, anyDouble}},
    {HALF_IT_15_AND_BULL,   {15, 25}},
    {HALF_IT_16_AND_BULL,   {16, 25}},
    {HALF_IT_17_AND_BULL,   {17, 25}},
    {HALF_IT_18_AND_BULL,   {18, 25}},
    {HALF_IT_19_AND_BULL,   {19, 25}},
    {HALF_IT_17_AND_18,     {17, 18}},
    {HALF_IT_19_AND_20,     {19, 20}},
    {HALF_IT_15_AND_TREPLE, {15, anyTriple}},
    {HALF_IT_16_AND_TREPLE, {16, anyTriple}},
    {HALF_IT_17_AND_TREPLE, {17, anyTriple}},
    {HALF_IT_19_AND_TREPLE, {19, anyTriple}},
    {HALF_IT_20_AND_TREPLE, {20, anyTriple}},
    {HALF_IT_15_AND_DOUBLE, {15, anyDouble}},
    {HALF_IT_16_AND_DOUBLE, {16, anyDouble}},
    {HALF_IT_18_AND_DOUBLE, {18, anyDouble}},
    {HALF_IT_19_AND_DOUBLE, {19, anyDouble}},
    {HALF_IT_20_AND_DOUBLE, {20, anyDouble}},
};

struct Row {
  GAME_TYPE type;
  int rounds;
  int nameText;
};

constexpr Row rows[] = {
    {CRICKET_STCRICKET,        2, 676},
    {COUNTUP_STANDARD,         2, 82},
    {PRACTICE_HALFIT,          2, Texts::halfIt},
    {BULL_CHALLENGE,           1, 681},
    {DOUBLE_CHALLENGE,         1, 682},
    {TRIPLE_CHALLENGE,         1, 683},
    {ZERO_STOP,                1, 674},
    {FORTUNE_DIGITS,           1, 675},
    {COUNTUP_MULYIPLE,         1, 677},
    {NO_BULL_COUNTUP,          1, 678},
    {ONE_DART_COUNTUP,         1, 679},
    {FORTUNE_COUNTUP,          1, 680},
    {SLOT_DRINK,               1, 684},
};
// clang-format on

Row RowOf(GAME_TYPE type) {
  // An unknown type gets a row with 0 rounds and no name text, which the callers turn into 0 and
  // an empty string.
  const auto row = std::ranges::find(rows, type, &Row::type);
  return row == std::end(rows) ? Row{type, 0, 0} : *row;
}

QString NameOf(int target) {
  // The bull is a positive number too, so it has to be ruled out before the target is written as
  // digits.
  if (target > 0 && target != bull) return QString::number(target);
  return LocalizationHelper::Text(target == bull ? Texts::bull : target == anyDouble ? Texts::dbl : Texts::triple);
}

}  // namespace

const HalfItKind* HalfItKindOf(GAME_TYPE type) {
  // The pointer leads into the constant table, so it stays valid and must not be deleted.
  const auto kind = std::ranges::find(halfItKinds, type, &HalfItKind::type);
  return kind == std::end(halfItKinds) ? nullptr : kind;
}

// Two games share a stake: rounds 1 and 2 give 1 cup, 3 and 4 give 2, and 7 and 8 give 4. Any
// other round gives 0.
int GetCupNumByRound(int round) { return round >= 1 && round <= gameCount ? (round + 1) / 2 : 0; }

int GetGameRoundByGameType(GAME_TYPE type) { return RowOf(HalfItKindOf(type) ? PRACTICE_HALFIT : type).rounds; }

QString GetGameNameByGameType(GAME_TYPE type) {
  if (const HalfItKind* kind = HalfItKindOf(type))
    return QString("%1 (%2, %3)")
        .arg(LocalizationHelper::Text(Texts::halfIt), NameOf(kind->targets[0]), NameOf(kind->targets[1]));
  const Row row = RowOf(type);
  return row.nameText ? LocalizationHelper::Text(row.nameText) : QString();
}

Types SubGameTypes() {
  Types kinds;
  for (const HalfItKind& kind : halfItKinds) kinds << kind.type;
  // Shuffling first makes the three kinds taken below different from each other.
  Random::Shuffle(kinds);
  const Types always = {CRICKET_STCRICKET, COUNTUP_STANDARD, BULL_CHALLENGE,  DOUBLE_CHALLENGE, TRIPLE_CHALLENGE, ZERO_STOP,
                        FORTUNE_DIGITS,    COUNTUP_MULYIPLE, NO_BULL_COUNTUP, ONE_DART_COUNTUP, FORTUNE_COUNTUP};
  return always + kinds.first(halfItKindsInDraw) + Types{SLOT_DRINK};
}

Types Draw(const Types& types) {
  QList<int> pool;
  // The last type stays out of the pool, so it can come only from the special case below. The list
  // must not be empty, and the pool has to last for the whole draw; SubGameTypes gives 14 types
  // for it.
  for (const GAME_TYPE type : types.first(types.size() - 1)) pool << int(type);
  Types drawn;
  while (drawn.size() < gameCount) {
    // True only for the eighth game, and not when the games are given by name. A roll of 0 to 48
    // then takes the last type, and 49 to 99 takes another from the pool.
    const bool mayBeLastType = drawn.size() == gameCount - 1 && !Random::IsGiven(givenGames) && !drawn.contains(types.last());
    drawn << (mayBeLastType && Random::Below(100) < lastTypePercent ? types.last()
                                                                    : GAME_TYPE(Random::TakeFrom(pool, givenGames)));
  }
  return drawn;
}

Types DrawLine(const Types& types, const QString& lines) {
  QList<Types> whole;
  for (const QString& line : lines.split('\n', Qt::SkipEmptyParts)) {
    Types drawn;
    // Positions count from 0, and cells after the eighth are ignored. In the list from
    // SubGameTypes, 11 to 13 stand for whichever kinds of Half-it were drawn, so one line can lead
    // to different games.
    for (const QString& cell : line.split(',').mid(0, gameCount)) {
      bool isNumber = false;
      const int position = cell.trimmed().toInt(&isNumber);
      if (isNumber && position >= 0 && position < types.size()) drawn << types[position];
    }
    // A cell that is no number or is out of range was left out above, so the line comes out short
    // and is dropped whole.
    if (drawn.size() == gameCount)
      whole << drawn;
    else
      qWarning() << "Drink_Random has a damaged line:" << line;
  }
  // value() gives an empty list when there is no such line, and the caller can then draw in
  // another way.
  return whole.value(Random::Below(int(whole.size())));
}

QStringList RollingNames(GAME_TYPE drawn, Types all, QString (*nameOf)(GAME_TYPE)) {
  all.removeAll(drawn);
  Random::Shuffle(all);
  QStringList names = {nameOf(drawn)};
  for (const GAME_TYPE type : all) names << nameOf(type);
  return names;
}

}  // namespace Drink
