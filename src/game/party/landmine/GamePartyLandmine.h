#pragma once
#include "game/framework/GameBase.h"
#include "game/party/landmine/Minefield.h"

// Each dart opens a cell of a minefield. A side's score is its lives, and a dart's score what it does to them.
// Every dart keeps field and lives as they were before it, and an undo puts them back.
class GamePartyLandmine : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  // A letter for each cell, in Minefield's order.
  STATE(GamePartyLandmine, QString, owners);       // the digit of a player's colour; "-" is covered, "x" a mine that went off
  STATE(GamePartyLandmine, QString, counts);       // what is written on it
  STATE(GamePartyLandmine, int, BombCount);        // those that haven't gone off
  STATE(GamePartyLandmine, int, explosion);        // the cell, or -1
  STATE(GamePartyLandmine, QVariantList, rounds);  // the thrower's, each a list of "+1", "-2" and "-1"

public:
  GamePartyLandmine();

  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int index) const override;
  bool IsTurnOver() const override;
  void NoteForUndo(HitData& dart) const override;
  void RestoreFromUndo(const HitData& dart) override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void OnRanking() override;
  void FillResults(GameRecord& record) const override;

  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void StopShows() override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.score > 0; }
  std::optional<QString> LineUnderName(int side) const override;

private:
  void Open(HitData& dart);
  bool IsFieldDecided() const;
  void ShowField();

  Minefield field;
};
