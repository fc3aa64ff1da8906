#pragma once
#include "game/framework/GameBase.h"
#include "game/party/betting/BettingScreenState.h"
#include "game/party/betting/BettingTable.h"

class PartyDragonGateScore : public HitData {
public:
  BettingTable before;
  BetOutcome outcome;
};

// What Casino and Dragon Gate share: five rounds at a BettingTable, and its shows. A dart is worked out at once; the gate
// that comes up, the sounds and the gold only follow.
class GameBetting : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the betting games")
  Q_PROPERTY(BettingScreenState* bets READ Bets CONSTANT)

public:
  GameBetting();
  BettingScreenState* Bets() { return &bets; }
  const BettingTable& Table() const { return table; }
  Q_INVOKABLE void Cls_Info();

  HitPtr MakeHitData() const override { return std::make_shared<PartyDragonGateScore>(); }
  RecordPtr MakeGameRecord(int index) const override;
  bool AcceptsKey(Key key) const override;
  bool IsTurnOver() const override;
  void NoteForUndo(HitData& dart) const override;
  void RestoreFromUndo(const HitData& dart) override;
  void OnNextPlayer(int newIndex) override;

protected:
  static constexpr int wholeGate = -1;

  // ---- What the two games do in their own ways.

  virtual BetOutcome Score(int hitIndex, HitData& dart) = 0;
  virtual int Stake() const = 0;
  virtual bool AreMatesApart() const { return false; }                      // else they share what they stake and win
  virtual bool CountsPosts() const { return true; }                         // else they are misses in the ranking
  virtual QString OutcomeClip(int hitIndex, BetOutcome outcome) const = 0;  // empty: none

  void SetUp() override;
  void OnNextPlayerFinished() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_UpdateUI(int hitIndex, HitData& hit) override;
  void StopShows() override;
  void FillResults(GameRecord& record) const override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return !dart.isMiss; }
  QString DartWords(const HitData& dart) const override;
  std::optional<QString> LineUnderName(int side) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;

  static const BetOutcome& OutcomeOf(const HitData& dart) { return static_cast<const PartyDragonGateScore&>(dart).outcome; }
  bool EndsGame() const;  // with the newest dart
  void RecordGold();
  void ShowInfo(double seconds);
  void ShowGate(int numbersLit);
  Steps LightGate();  // number by number

  BettingTable table;
  BettingScreenState bets;
  bool hasRunningPost = false;  // the second post runs ahead of the numbers that light up
  bool bullsOpenTurn = false;   // they are worth aiming at with the first dart
  double goldDelay = 0;         // both in seconds; the rain lasts a second more for each ring
  double goldLasts = 0;

private:
  Steps ShowResult(QString words, int ring, int chips);
  Steps ShowLostStake(QString note);
  Steps Temp_Hit_PlaySound(QString clip);
  Steps GoldParticle(int ring);
  Steps HideInfoAfter(double seconds);
};
