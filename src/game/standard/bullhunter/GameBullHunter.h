#pragma once
#include "game/standard/bullhunter/BullHunterScreenState.h"
#include "game/standard/cricket/GameWithMarks.h"

// Only bulls count, one hit each. Who misses too often in one turn is out; when all are, the most hits win.
// It keeps no counters: hits and misses are read from the darts, and an undo gives back who was out.
class GameBullHunter : public GameWithMarks {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(BullHunterScreenState* hunt READ Hunt CONSTANT)

public:
  GameBullHunter();
  BullHunterScreenState* Hunt() { return &hunt; }

  QString GetGameTitleName() const override;
  QString GetGameName() const override;
  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int index) const override;
  bool IsTurnOver() const override;
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void StopShows() override;
  void FillResults(GameRecord& record) const override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.isBull; }
  int MarksInHistory(const HitData& dart) const override { return dart.BullMarkCount(); }

private:
  bool HasFailed() const;  // the thrower has used up the misses of this turn
  static int PlayersLeft();
  static void PutThrowerOut();
  static void SaveAllPlayer();

  void ShowBullsPerRound();
  void ShowHunt();
  Steps ShowChallenger();

  BullHunterScreenState hunt;
  int ModeMiss = 0;
  bool showChallenger = true;  // it is still to come
};
