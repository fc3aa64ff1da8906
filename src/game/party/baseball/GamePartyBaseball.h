#pragma once
#include "game/framework/GameBase.h"

// Nine innings for two sides; BaseballRules has the rules. A dart scores 1 once its batter is home, and has `isMark` unless
// he is out. Runs are worked out from the turn's darts each time: the runners on the screen only follow them.
class GamePartyBaseball : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePartyBaseball, QList<int>, numbers);  // of this turn
  STATE(GamePartyBaseball, QList<int>, runners);  // the base that each of the three batters stands on or runs to, 0 to 4
  STATE(GamePartyBaseball, double, baseSeconds);  // that they take for it
  STATE(GamePartyBaseball, bool, isBallFlying);
  STATE(GamePartyBaseball, QString, call);  // what the newest dart was, while that is shown: "Home run"
  STATE(GamePartyBaseball, bool, isWalkOff);
  STATE(GamePartyBaseball, bool, isScoreShown);  // a run has come home

public:
  GamePartyBaseball();

  RecordPtr MakeGameRecord(int) const override { return std::make_shared<GameRecord>(GameType); }
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void OnRanking() override;
  void FillResults(GameRecord& record) const override;

  void Hit_UpdateUI(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void StopShows() override;
  bool Counts(const HitData& dart) const override { return dart.isMark; }
  QString DartWords(const HitData& dart) const override;
  std::optional<QString> LineUnderName(int side) const override;

private:
  QList<int> Places() const;
  static int Lead() { return RecordOfSide(1).CurScore - RecordOfSide(0).CurScore; }
  bool IsWalkOff() const { return IsLastTurn() && Lead() > 0; }

  double FlightOf(const HitData& dart) const;
  Steps ShowResult(double flight, int textId, QString clip);
  Steps Run(double delay);
};
