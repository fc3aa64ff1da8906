/*
 * Fills a table with the rounds of the current player from the game's records and screen state. It
 * is a snapshot, made on opening and emptied on closing.
 */
#include "game/framework/menu/GameData.h"
#include "game/framework/GameBase.h"

static QString Either(const QString& words, const QString& usual) { return words.isEmpty() ? usual : words; }

static QStringList RowOf(const GameScreenState& screen, int index, const RoundData& round) {
  const SideState& thrower = screen.Side(screen.throwingSide);
  QStringList row = {Either(screen.roundHeads.value().value(index), "R" + QString::number(index + 1))};
  // Always three cells, so that the columns stay in line: a dart not yet thrown gives an empty
  // one.
  for (int dart = 0; dart < 3; ++dart) row << (dart < round.VaildHitCount() ? round.VaildHitDatas[dart]->ToString() : QString());
  return row << Either(thrower.roundWords.value().value(index), QString::number(thrower.roundScores.value().value(index)));
}

void GameData::DoOpenGameData() {
  const GameMGR& manager = *GameMGR::Inst();
  if (!manager.GetCurGame()) return;
  const GameScreenState& screen = *manager.GetCurGame()->Screen();
  const SideState& thrower = screen.Side(screen.throwingSide);
  name = thrower.name.value();
  score = thrower.score.value();
  color = thrower.color.value();

  QVariantList all;
  // The rows so far give the index of the next: the first round gets 0, and "R1" if the screen has
  // no head for it.
  for (const RoundData& round : manager.curGameRecord()->roundDatas) all << QVariant(RowOf(screen, int(all.size()), round));
  rows = all;
  isOpen = true;
}

void GameData::DoCloseGameData() {
  isOpen = false;
  rows = QVariantList();
}
