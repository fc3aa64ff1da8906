#pragma once
#include "game/party/betting/GameBetting.h"

// Dragon Gate: two darts set the posts, and the third has to go between them. Bulls win at once; every loss ends the turn.
class GamePartyDragonGate : public GameBetting {
  Q_OBJECT
  QML_ELEMENT

public:
  GamePartyDragonGate();
  QString GetGameName() const override;

protected:
  BetOutcome Score(int hitIndex, HitData& dart) override;
  bool AreMatesApart() const override { return true; }
  int Stake() const override { return table.ThrownStake(); }
  QString OutcomeClip(int hitIndex, BetOutcome outcome) const override;

  void DoStatingAni() override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
};
