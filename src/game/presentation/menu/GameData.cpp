#include "game/presentation/menu/GameData.h"

static QString Either(const QString& words, const QString& usual) { return words.isEmpty() ? usual : words; }

static QStringList RowOf(const GameScreenState& screen, int index, const QStringList& darts) {
  const SideState& thrower = screen.Side(screen.throwingSide);
  QStringList row = {Either(screen.roundHeads.value().value(index), "R" + QString::number(index + 1))};
  for (int dart = 0; dart < 3; ++dart) row << darts.value(dart);
  return row << Either(thrower.roundWords.value().value(index), QString::number(thrower.roundScores.value().value(index)));
}

void GameData::DoOpenGameData() {
  const GameScreenState& screen = *game->Screen();
  const SideState& thrower = screen.Side(screen.throwingSide);
  name = thrower.name.value();
  score = thrower.score.value();
  color = thrower.color.value();

  QVariantList all;
  for (const QStringList& darts : game->DartsByRound()) all << QVariant(RowOf(screen, int(all.size()), darts));
  rows = all;
  isOpen = true;
}

void GameData::DoCloseGameData() {
  isOpen = false;
  rows = QVariantList();
}
