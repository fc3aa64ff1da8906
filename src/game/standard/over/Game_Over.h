#pragma once
#include "game/standard/practice/PracticeGame.h"

// Each turn must beat the total of the one before, or it costs a life; a score is the lives left. Who beat his target last
// time, with a total that would do again, may pass: those darts count once more, have `isPass`, and leave the target alone.
class Game_Over : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(Game_Over, int, target);
  STATE(Game_Over, bool, isLost);      // this turn has cost a life
  STATE(Game_Over, int, passTotal);    // what a pass would count; 0: none is offered
  STATE(Game_Over, int, passSeconds);  // whole ones, of the offer's last five; else -1

public:
  Game_Over();
  Q_INVOKABLE void HitPass();

  bool AcceptsKey(Key key) const override;
  bool HasDartsInBoard() const override;
  void OnBack(int dartsBefore, HitData& back) override;

  // Nothing in the app calls this.
  void DelayChangePlayer();  // ends the turn as it stands: it costs nothing, and the target stays

protected:
  int StartScore(int /*handicap*/) const override { return lives; }
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override;
  bool EndsGame() const override { return CurrentRecord().CurScore == 0; }
  void FillResults(GameRecord& record) const override;
  bool CanReopen(Turn previous) const override;
  void OnNextPlayerFinished() override;

  QStringList RoundEntries(const RoundData& darts, int round) const override;
  bool Counts(const HitData& dart) const override { return dart.score > 0; }
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void StopShows() override;
  void RefreshScreen() override;

private:
  static const RoundData& TurnOf(int side, int round) { return RecordOfSide(side).roundDatas[round]; }
  static bool IsWhole(const RoundData& turn) { return turn.VaildHitCount() == dartsPerTurn; }
  static int TargetOf(int side, int round);
  static bool IsOver(int side, int round) { return TurnOf(side, round).GetRoundScore() > TargetOf(side, round); }
  static int CountTurns(const GameRecord& record, bool over);  // the whole ones that were over, or were not
  bool MayPass() const;
  Steps OfferPass();

  static constexpr int lives = 7;
  bool isPassing = false;
};
