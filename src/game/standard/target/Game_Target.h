#pragma once
#include "game/standard/practice/PracticeGame.h"
#include "game/standard/target/GamePanelController.h"
#include "game/standard/target/SelectController.h"

// The players choose areas, and how many hits on them win. Until they have, the board's darts go to that choice.
class Game_Target : public PracticeGame, private DartTaker {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(SelectController* choice READ Choice CONSTANT)
  Q_PROPERTY(GamePanelController* panel READ Panel CONSTANT)
  STATE(Game_Target, QString, hole);  // the area of the dart that has just landed; empty: none

public:
  Game_Target();
  SelectController* Choice() { return &choice; }
  GamePanelController* Panel() { return &panel; }

  bool AcceptsKey(Key key) const override { return choice.isConfirmed && PracticeGame::AcceptsKey(key); }
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override { return HitsOf(record); }
  bool EndsGame() const override { return CurrentRecord().CurScore >= choice.count; }
  void FillResults(GameRecord& record) const override;
  QStringList RoundEntries(const RoundData& darts, int round) const override;
  QString RoundWords(const RoundData& darts, int /*side*/, int /*round*/) const override { return HitsIn(darts); }
  void PlayHitSound(const HitData& dart) const override;
  void Hit_UpdateUI(int hitIndex, HitData& hit) override;
  void RefreshScreen() override;

private:
  bool IsGameRunning() const override { return Manager().isStartGame(); }
  bool DoHit(const QString& keyCode) override;
  void DrawChoice();
  void OnConfirmed();

  SelectController choice;
  GamePanelController panel;
};
