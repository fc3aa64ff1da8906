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

  bool Earns(Award award) const;  // a bust earns nothing

  std::vector<HitPtr> hitDatas;  // every key, backs included
  std::vector<HitPtr> VaildHitDatas;
  std::vector<HitPtr> InVaildHitDatas;
  GamePlayer::STATE PlayerState = GamePlayer::STATE::NONE;

private:
  bool isLowTon() const;
  bool isTon80() const;
  bool isThreeInABed() const;
  bool isWhiteHorse() const;
};
