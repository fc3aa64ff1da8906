#pragma once
#include "game/standard/cricket/GameCricketBase.h"

// Two sides, two halves. One side begins a half with every number closed, and scores until the other has sealed them all.
class GameScramCricket : public GameCricketBase {
  Q_OBJECT
  QML_ELEMENT

public:
  GameScramCricket();

  bool AcceptsKey(Key key) const override;
  bool IsTurnOver() const override;
  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override;

protected:
  Steps WaitForShows() override;
  Turn NextTurn() const override;
  bool CanReopen(Turn previous) const override { return previous.round >= halfStartRound; }
  void RefreshScreen() override;

  CricketTally Opening() const override { return OpeningFor(0); }
  void BeforeCounting(int round) override;
  void Judge(HitData& dart) override;

private:
  CricketTally OpeningFor(int scorer) const;
  int ScoringSide() const { return halfStartRound > 0 ? 1 : 0; }
  bool IsFirstTurnOfHalf() const;

  int halfStartRound = 0;  // of the half that is being played
};
