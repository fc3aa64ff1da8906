#pragma once
#include "game/setup/match/MatchRankingController.h"

// How a match on the party path stands. Its players' ids end with each leg, so it goes by the series and by seats alone.
class PartyMatchController : public MatchRankingController {
  Q_OBJECT
  QML_ELEMENT

public:
  // Takes all who came first. A leg in which that is more than one side is played again. False outside a match.
  static bool KeepLeg(const QList<int>& firstSeats);
  // Back from the next leg, or on the way to it: those that are won belong to those who sit there now. False while none is.
  static bool ReturnToRanking();

  void ToNextGame() override;
  void DoPlayAgain() override;

protected:
  void Wake() override;
  void HandOverLeg() override {}  // its own ranking has uploaded it

private:
  static void ToOptionQuickStart();
};
