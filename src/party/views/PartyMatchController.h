#pragma once
#include "game/setup/match/MatchRankingController.h"

// How a match on the party path stands. Its players' ids end with each leg, so it goes by the series and by seats alone.
class PartyMatchController : public MatchRankingController {
  Q_OBJECT
  QML_ELEMENT

public:
  static bool KeepLeg(int winnersSeat);  // false outside a match

  void ToNextGame() override;
  void DoPlayAgain() override;

protected:
  void Wake() override;
  void HandOverLeg() override {}  // its own ranking has uploaded it

private:
  static void ToOptionQuickStart();
};
