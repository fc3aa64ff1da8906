#include "game/framework/menu/GameData.h"
#include "game/framework/GameBase.h"

static QStringList RowOf(int number, const RoundData& round, int score) {
  QStringList row = {"R" + QString::number(number)};
  for (int dart = 0; dart < 3; ++dart) row << (dart < round.VaildHitCount() ? round.VaildHitDatas[dart]->ToString() : QString());
  return row << QString::number(score);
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
  for (const RoundData& round : manager.curGameRecord()->roundDatas)
    all << QVariant(RowOf(all.size() + 1, round, thrower.roundScores.value().value(all.size())));
  rows = all;
  isOpen = true;
}

void GameData::DoCloseGameData() {
  isOpen = false;
  rows = QVariantList();
}
