#pragma once
#include "game/party/betting/GameBetting.h"

// Casino: a bet opens the turn, the first dart sets a post, and chance decides how wide the gate is.
class GamePartyDragonGateA : public GameBetting {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, isPlainCasino) = false;  // posts are misses, and the bet closes without a sound

public:
  GamePartyDragonGateA();

  Q_INVOKABLE void PlaceChipsUpTo(int count);
  Q_INVOKABLE void OnVydGoldOk();  // closes the bet

  void OnNextPlayer(int newIndex) override;

protected:
  BetOutcome Score(int hitIndex, HitData& dart) override;
  int Stake() const override { return table.PlayersChips; }
  bool CountsPosts() const override { return !isPlainCasino; }
  QString OutcomeClip(int hitIndex, BetOutcome outcome) const override;

  void SetUp() override;
  void OnNextPlayerFinished() override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void StopShows() override;

private:
  BetOutcome ScoreFirstDart(const KeyMap& dart);
  Steps EliminateTheTargetBlock();

  bool OnSetUpChips();
  Steps PlaceChips();
  Steps CountdownTimer();
  Steps EndTimer();

  bool ForwardReverse = true;  // the next gate runs clockwise; an undo doesn't turn it back
  int chipsWanted = 0;
};
