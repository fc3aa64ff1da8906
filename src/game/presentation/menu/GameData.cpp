/*
 * Copies the thrower's name, score, colour and darts out of the running game when asked, so the
 * open panel doesn't follow later darts. Closing drops the rows again.
 */
#include "game/presentation/menu/GameData.h"

static QString Either(const QString& words, const QString& usual) { return words.isEmpty() ? usual : words; }

// A row has room for three darts. A longer turn goes on in the next one, and its total stands in the last.
static QVariantList RowsOf(const GameScreenState& screen, int round, const QStringList& darts) {
  constexpr int dartsInRow = 3;
  const SideState& thrower = screen.Side(screen.throwingSide);
  // Round 0 is headed "R1" unless the game has its own word for it.
  const QString head = Either(screen.roundHeads.value().value(round), "R" + QString::number(round + 1));
  const QString total =
      Either(thrower.roundWords.value().value(round), QString::number(thrower.roundScores.value().value(round)));
  QVariantList rows;
  // Four darts give two rows: the head, three darts and no total; then no head, the fourth dart,
  // two blanks and the total. A round without darts still gets one row.
  for (int dart = 0; dart == 0 || dart < darts.size(); dart += dartsInRow) {
    QStringList row(dart == 0 ? head : QString());
    for (int place = 0; place < dartsInRow; ++place) row << darts.value(dart + place);
    const bool isLast = dart + dartsInRow >= darts.size();
    rows << QVariant(row << (isLast ? total : QString()));
  }
  return rows;
}

void GameData::DoOpenGameData() {
  const GameScreenState& screen = *game->Screen();
  const SideState& thrower = screen.Side(screen.throwingSide);
  name = thrower.name.value();
  score = thrower.score.value();
  color = thrower.color.value();

  QVariantList all;
  for (int round = 0; const QStringList& darts : game->DartsByRound()) all << RowsOf(screen, round++, darts);
  rows = all;
  // Last, so that the panel opens on finished rows.
  isOpen = true;
}

void GameData::DoCloseGameData() {
  isOpen = false;
  rows = QVariantList();
}
