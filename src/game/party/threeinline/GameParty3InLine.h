#pragma once
#include "game/party/threeinline/LineGrid.h"
#include "game/standard/cricket/GameWithMarks.h"

// Noughts and crosses on a grid of drawn numbers. A side's score is its marks; they are read from the darts each time.
// The screen's `targets` are the numbers, and a side's `marks` go with them.
class GameParty3InLine : public GameWithMarks {
  Q_OBJECT
  QML_ELEMENT
  STATE(GameParty3InLine, QList<int>, freshMarks);  // for each cell: what a dart has just added
  STATE(GameParty3InLine, QList<int>, lineEnds);    // the first and the last cell of each finished line
  STATE(GameParty3InLine, int, turnMarks);

public:
  GameParty3InLine();

  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int) const override { return std::make_shared<GameRecord>(GameType); }

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void OnRanking() override;

  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void TakeBack(const HitData& dart) override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.isMark; }
  int BigMarkOf(const HitData& dart) const override { return dart.MarkCount(); }
  std::optional<QString> LineUnderName(int side) const override;

private:
  LineGrid Grid() const;
  void Mark(HitData& dart) const;
  void ShowMark(int number, int marks);

  QList<int> numbers;
};
