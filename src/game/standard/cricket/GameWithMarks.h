#pragma once
#include "game/framework/GameBase.h"

// A game whose darts earn marks (their CricketMarkCount). A turn of five or more is celebrated: its three marks come up
// large, one after the other, and the turn's end waits for them.
class GameWithMarks : public GameBase {
  Q_OBJECT
  QML_ANONYMOUS

public:
  void OnNextPlayer(int newIndex) override;

protected:
  void Hit_PlayAnimation(int hitIndex, HitData& hit) override;
  void TakeBack(const HitData& dart) override;
  Steps WaitForShows() override;
  void StopShows() override;
  void RefreshScreen() override;
  virtual int BigMarkOf(const HitData& dart) const { return dart.CricketMarkCount; }
  virtual int MarksInHistory(const HitData& dart) const { return dart.CricketMarkCount; }

  double bigMarksSeconds = 2.5;  // from the third dart to the prompt
  bool UPfive = false;           // this turn's big marks are running

private:
  bool EarnsBigMarks() const;

  bool hitbounce = false;  // a dart of this turn fell out
};
