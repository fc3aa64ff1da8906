#pragma once
#include <vector>
#include "game/framework/records/Award.h"
#include "game/framework/records/HitData.h"

// One player's turn in one round. All lists hold the oldest first. Partners' rounds share their darts.
class RoundData {
public:
  void AddHit(HitPtr hit);  // a back key takes the newest valid dart away

  int VaildHitCount() const { return int(VaildHitDatas.size()); }
  HitData* LastValidHit() const { return VaildHitDatas.empty() ? nullptr : VaildHitDatas.back().get(); }
  HitData* GetLastInVaildHitData() const { return InVaildHitDatas.empty() ? nullptr : InVaildHitDatas.back().get(); }

  int GetRoundScore() const;
  int MarkCount() const;  // by ring
  int BullMarkCount() const;
  int CricketMarkCount() const;

  bool isOver() const;
  void KeepScore();              // the turn went bust: flags its darts, and notes their scores
  void RestoreScore(int start);  // undoes that; `start` darts were taken back since

  bool Earns(Award award) const;  // a bust earns nothing

  std::vector<HitPtr> hitDatas;  // every key, backs included
  std::vector<HitPtr> VaildHitDatas;
  std::vector<HitPtr> InVaildHitDatas;
  std::vector<int> lsScoreBeforeOver;  // newest dart first
  GamePlayer::STATE PlayerState = GamePlayer::STATE::NONE;

private:
  bool isLowTon() const;
  bool isTon80() const;
  bool isThreeInABed() const;
  bool isWhiteHorse() const;
};
