#pragma once
#include "party/views/PartyGame.h"

// Follows a party game, and has the Dadu Dod show it: of Cricket targets, points and dart lamps, of every game the placings.
// Its blocks are in throw order.
class PartyGameBox : public QObject {
public:
  explicit PartyGameBox(PartyGame* game);  // it lives as long as that

private:
  void ShowCricket(const GameScreenState& screen);

  // What has been sent, so that only changes follow.
  QList<int> scores;
  int thrower = 0;
  int darts = 0;
};
