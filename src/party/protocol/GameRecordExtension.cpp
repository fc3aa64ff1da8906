/*
 * Works out a player's figures from the darts in his records. The totals go through Sum, which
 * adds up what each dart is worth, and the averages divide them by darts or by turns. Checkout
 * relies on BestFinish, which finds the last turn by counting, whichever way the list runs.
 */
#include "party/protocol/GameRecordExtension.h"
#include <algorithm>

namespace Data {
namespace {

constexpr int dartsInTurn = GameSetting::GetRound();
constexpr int mostDartsIn01 = 20 * dartsInTurn;

int Sum(GameRecordExtension::Games games, int (*worth)(const Record&)) {
  qint64 sum = 0;
  for (const GameRecord& game : games)
    for (const Record& dart : game.Records.value()) sum += worth(dart);
  return int(sum);
}

// Without darts or games the average is 0 instead of a division by zero.
float Quotient(int total, int count) { return count == 0 ? 0 : float(total) / float(count); }

}  // namespace

int GameRecordExtension::TotalScore(Games games) {
  return Sum(games, [](const Record& dart) { return dart.Score; });
}

int GameRecordExtension::TotalMark(Games games) {
  return Sum(games, [](const Record& dart) { return dart.HitMark; });
}

int GameRecordExtension::TotalBull(Games games) {
  // Goes by the points scored, so a bull that brought none isn't counted.
  return Sum(games, [](const Record& dart) { return dart.Score == 50 ? 2 : dart.Score == 25 ? 1 : 0; });
}

int GameRecordExtension::TotalWin(Games games) { return int(std::ranges::count_if(games, &GameRecord::IsWinner)); }

int GameRecordExtension::GetRound(Games games) {
  int rounds = 0;
  // Seven darts give 6 / 3 + 1 = 3 turns. For an empty list -1 / 3 is cut to 0, so it counts as
  // one.
  for (const GameRecord& game : games) rounds += int(game.Records.value().size() - 1) / dartsInTurn + 1;
  return rounds;
}

float GameRecordExtension::PPD(Games games) {
  return Quotient(TotalScore(games), Sum(games, [](const Record&) { return 1; }));
}

float GameRecordExtension::MPR(Games games) { return Quotient(TotalMark(games), GetRound(games)); }

float GameRecordExtension::BPR(Games games) { return Quotient(TotalBull(games), GetRound(games)); }

bool GameRecordExtension::IsUndecided(const GameRecord& game) { return game.Rank == 1 && !game.IsWinner; }

// A record has no handicap. But who wins before the last round has checked out.
int GameRecordExtension::Checkout(const GameRecord& game) {
  if (!GameTypeHelper::IsZeroOne(game.Type)) return 0;
  const bool hasWonEarly = game.IsWinner && game.Records->size() < mostDartsIn01;
  // Sixty darts can also mean a win on points, so then the total has to equal the start score.
  return hasWonEarly || TotalScore(game) == GameTypeExtends::ZeroOneScore(game.Type) ? BestFinish(game) : 0;
}

// The darts are counted off in threes, as Round moves on within the last thrower's turn. It only tells the list's direction.
int GameRecordExtension::BestFinish(const GameRecord& game) {
  const QList<Record>& darts = game.Records.value();
  if (darts.isEmpty()) return 0;
  // Eight darts leave 7 % 3 + 1 = 2 for the last turn, nine leave 3, where a plain remainder would
  // give 0.
  const qsizetype count = (darts.size() - 1) % dartsInTurn + 1;
  const bool isNewestFirst = darts.first().Round > darts.last().Round;
  // With a single turn the rounds may be equal, but then count covers the whole list and either
  // end will do.
  return TotalScore(GameRecord{.Records = isNewestFirst ? darts.first(count) : darts.last(count)});
}

}  // namespace Data
