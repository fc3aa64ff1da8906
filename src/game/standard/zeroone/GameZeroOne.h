/*
 * Declares how 01 fills in the steps of GameBase: scoring, sounds, effects, ranking and results
 * are overrides, while judging a dart, clearing busted turns and suggesting a checkout stay
 * private.
 */
#pragma once
#include "game/framework/GameBase.h"
#include "game/suggest/EndedSuggester.h"

// 301 to 1501. The score is never counted down in place: every key works it out anew from the darts that count.
class GameZeroOne : public GameBase {
  Q_OBJECT
  QML_ELEMENT

public:
  GameZeroOne();

  QString GetGameName() const override;
  RecordPtr MakeGameRecord(int index) const override;
  void OnNextPlayer(int newIndex) override;

protected:
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  int GetScore(const KeyMap& key) const override;
  void TakeBack(const HitData& dart) override;
  void OnRanking() override;
  void FillResults(GameRecord& record) const override;
  void ShowWinningFigure(const GameRecord& best) override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.score > 0; }
  RobotView LookAsRobot() const override;

private:
  void Score(HitData& dart) const;
  void ZeroBustedTurns() const;
  void Suggest();

  // Covers the current turn only; empty when there is no advice, as in scoreboard mode or once the
  // turn is over.
  EndedSuggester SuggesterHelper;
};
