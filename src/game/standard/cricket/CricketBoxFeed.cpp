/*
 * Mirrors a CricketTally on the box by comparing it with backups of what was last sent. Start has
 * to come first, to set them.
 */
#include "game/standard/cricket/CricketBoxFeed.h"
#include "game/framework/GameBoxLink.h"
#include "game/framework/GameMGR.h"

constexpr int sealedLight = 4;

void CricketBoxFeed::Start(const CricketTally& tally) {
  const GameMGR& manager = *GameMGR::Inst();
  marksBackup = {};
  // The opening scores count as sent, the marks don't: a handicap of 2 marks goes out with the
  // first SendChanges. The backups have maxSides entries, so there can be at most four players.
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) scoresBackup[index] = tally.Score(manager.SideOf(index));
  SendTargets(tally);
}

void CricketBoxFeed::SendChanges(const CricketTally& tally) {
  const GameMGR& manager = *GameMGR::Inst();
  GameBoxLink& box = GameBoxLink::Get();
  auto isNew = [](int& backup, int value) { return std::exchange(backup, value) != value; };

  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    const int side = manager.SideOf(index);
    for (int slot = 0; slot < CricketTally::slotCount; ++slot) {
      // A sealed slot sends 4, one more than a closed one, whoever's display it is.
      const int light = tally.IsSealed(slot) ? sealedLight : tally.Marks(side, slot);
      if (isNew(marksBackup[index][slot], light)) box.Re_GameBox_HitOneCricketMark(index + 1, slot + 1, light);
    }
    if (isNew(scoresBackup[index], tally.Score(side))) box.Re_GameBox_UpdatePlayerGameBoxScoresForIndex(index, tally.Score(side));
  }
  const CricketTally::Targets shown = tally.ShownNumbers();
  for (int slot = 0; slot < CricketTally::slotCount; ++slot)
    if (isNew(targetNumbersBackup[slot], shown[slot])) box.Re_GameBox_CreatePerCricketTarget(slot, shown[slot]);
}

void CricketBoxFeed::SendTargets(const CricketTally& tally) {
  targetNumbersBackup = tally.ShownNumbers();
  GameBoxLink::Get().Re_GameBox_CreateCricketTarget(targetNumbersBackup);
}

void CricketBoxFeed::StartScramHalf(int scoringSide) {
  GameBoxLink& box = GameBoxLink::Get();
  if (scoringSide == 0) {
    box.Re_GameBox_CreateScramCricketMarks(1);
  } else {
    box.Re_GameBox_ClearScramCricketMarks(1);
    box.Re_GameBox_ClearScramCricketMarks(2);
    box.Re_GameBox_CreateScramCricketHalfPartMarks();
  }
  // Sets the backups without sending, so that SendChanges reports only what differs from 3 marks
  // here and 0 there. This works for sides 0 and 1 alone.
  marksBackup[scoringSide].fill(CricketTally::marksToClose);
  marksBackup[1 - scoringSide].fill(0);
}
