#include "party/views/PartyGameBox.h"
#include "game/standard/cricket/CricketTally.h"
#include "gamebox/GameBoxDisplay.h"
#include "shell/GlobalData.h"

PartyGameBox::PartyGameBox(PartyGame* game) : QObject(game) {
  connect(game, &PartyGame::refreshed, this, [this, game] {
    if (GameTypeHelper::IsCricket(game->GameType())) ShowCricket(*game->Screen());
  });
  connect(game, &PartyGame::ranked, this, [](const QList<int>& places) {
    for (int side = 0; side < places.size(); ++side)
      if (places[side] > 0) GameBoxDisplay::ShowPlacing(side + 1, places[side]);
  });
}

void PartyGameBox::ShowCricket(const GameScreenState& screen) {
  if (!GameBoxDisplay::IsConnected()) return scores.clear();  // one that is plugged in later is laid out then
  if (scores.size() != screen.sideCount) {
    scores = QList<int>(screen.sideCount);
    thrower = darts = 0;
    GameBoxDisplay::ShowStart({.bull5050 = GlobalData::Get().Bull() == BULL::TYPE5050, .scores = scores});
    GameBoxDisplay::ShowTargets(CricketTally::usualTargets);
  }
  const auto isNew = [](int& sent, int value) { return std::exchange(sent, value) != value; };
  for (int side = 0; side < scores.size(); ++side)
    if (isNew(scores[side], screen.Side(side).score)) GameBoxDisplay::ShowScore(side + 1, scores[side]);
  if (isNew(thrower, screen.throwingSide)) GameBoxDisplay::ShowThrower(thrower + 1, screen.sideCount);
  if (isNew(darts, int(screen.darts.value().size()))) GameBoxDisplay::ShowDartStep(darts);
}
