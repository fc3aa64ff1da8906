#pragma once
#include "game/framework/GameBase.h"

// A count-up in which the bull counts most, and every inner single as a bull. A turn's bulls call up a wild ox.
class GamePartySuperBull : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePartySuperBull, int, wildOx);  // 1 to 3 after the third dart; 0: none
  STATE(GamePartySuperBull, bool, isRoaring);

public:
  GamePartySuperBull();

  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int) const override { return std::make_shared<GameRecord>(GameType); }

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  int GetScore(const KeyMap& key) const override;
  void FillResults(GameRecord& record) const override;

  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void StopShows() override;
  QString DartWords(const HitData& dart) const override;

private:
  void Roar();

  int OutSide25 = 0;  // what an inner single counts
};
