#pragma once
#include "game/framework/GameBase.h"

// What the practice games share. Each judges a dart as it comes, and works its score out from the darts that stand: so an
// undo or a bounce-out has nothing to put right. A dart that does what the game asks for has `isMark`.
class PracticeGame : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the practice games")
  STATE(PracticeGame, QVariantList, rounds);    // the thrower's, as PracticeRounds.qml takes them
  STATE(PracticeGame, QVariantList, counters);  // of each side: hits, misses, hit rate

public:
  PracticeGame() { savesStatistics = false; }
  RecordPtr MakeGameRecord(int index) const override;

signals:
  void dartLanded(bool counts);

protected:
  virtual int StartScore(int /*handicap*/) const { return 0; }
  virtual void Judge(HitData& dart) = 0;  // gives it score and isMark; it is the newest of the turn, and scores 0 so far
  virtual int ScoreOf(const GameRecord& record) const { return record.InitScore + record.TotalScore(); }
  virtual bool EndsGame() const { return IsLastDart(); }  // the dart that has just been scored
  virtual bool IsBetter(const GameRecord& a, const GameRecord& b) const { return a.CompareTo(b) > 0; }
  virtual QStringList RoundEntries(const RoundData& darts, int round) const;
  virtual void PlayHitSound(const HitData& dart) const;  // of one that has isMark

  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void OnRanking() override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.isMark; }

  static int RoundIndex() { return Manager().curGameRoundIndex(); }
  static int SideOf(const GameRecord& record) { return Manager().SideOf(Manager().getPlayerIndexByUid(record.uid)); }
  static int HitsOf(const GameRecord& record) { return int(std::ranges::count_if(record.ValidDarts(), &HitData::isMark)); }
  static QString HitsIn(const RoundData& darts);  // in place of points that don't count
  static int MissesOf(const GameRecord& record) { return record.TotalVaildHits() - HitsOf(record); }
  static std::optional<double> HitRateOf(const GameRecord& record);           // per cent, to two decimals; none without a dart
  static bool IsAllMissed(const RoundData& darts);                            // all three
  static void SetResult(GameRecord& record, const QString& name, int value);  // a score or an award
  static QString Greyed(const QString& entry, bool isGrey = true) { return isGrey ? '.' + entry : entry; }
  static QString WithBullPoints(const HitData& dart, int points);  // "S-BULL 25", else as usual

  void ShowCounters(const QString& rateWithoutDarts);
  void AimAt(const QString& target);  // with all darts left

  static constexpr int bull = 25;
  static constexpr int dartsPerTurn = 3;
};
