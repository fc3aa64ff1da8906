#pragma once
#include "game/framework/GameBase.h"
#include "game/party/over/OverManager.h"

// The party's Over. A player's score counts up from 20, and a dart that would take it past 100 adds nothing; beside that
// each turn plays against the target of OverManager. Both are worked out from the darts each time.
class GamePartyOver : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePartyOver, int, target);         // the thrower's; what his turn makes of it is the next one's
  STATE(GamePartyOver, QList<int>, totals);  // of each player in this round
  STATE(GamePartyOver, QList<int>, balls);
  STATE(GamePartyOver, QVariantList, rounds);  // the thrower's, as PracticeRounds.qml takes them
  STATE(GamePartyOver, bool, isLost);          // this turn has cost a ball
  STATE(GamePartyOver, bool, isPassOffered);
  STATE(GamePartyOver, int, passTotal);

public:
  GamePartyOver();
  Q_INVOKABLE void DoPass();

  QString GetGameTitleName() const override;
  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int index) const override;

protected:
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void TakeBack(const HitData& dart) override;

  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.Row().isSegment(); }
  QString DartWords(const HitData& dart) const override;
  std::optional<QString> LineUnderName(int side) const override;

private:
  static OverManager BoardWith(const RoundData& thisTurn);
  static const RoundData& LastTurn() { return CurrentRecord().roundDatas[Manager().curGameRoundIndex() - 1]; }
  Steps ThrowAgain(QStringList keyCodes);
};
