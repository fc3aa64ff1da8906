/*
 * Plays a game of knocking down blocks for a growing multiplier. BlocksOf replays a side's darts
 * from the first one and gives the blocks that stand and the multiplier. Judge replays up to the
 * dart in hand, and RefreshScreen replays the whole record for the display. Since the darts are
 * the only source, taking one back needs no repair of the blocks.
 */
#include "game/standard/shootout/GamePracticeShootOutB.h"
#include "board/input/KeyMapMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/standard/shootout/PracticeShootOutScoreB.h"
#include "ui/Texts.h"

namespace {

constexpr int roundCount = 8;
constexpr int blockCount = 21;
constexpr double CheckoutBustedTime = 3;
constexpr double awardSeconds = 2;
constexpr double fallSeconds = 1;
constexpr const char* hitClips[] = {"ShootOutSingle", "ShootOutDouble", "ShootOutTriple"};

}  // namespace

struct GamePracticeShootOutB::Blocks {
  QList<int> standing = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, bull};
  int multiplier = 1;

  void ReturnBull() {
    // The multiplier starts at 1 and grows with each fall, so 21 means that at least twenty blocks
    // are down.
    if (multiplier == blockCount && !standing.contains(bull)) standing << bull;
  }
};

GamePracticeShootOutB::GamePracticeShootOutB() {
  CustomMaxRounds = roundCount;
  delaySecond_ShowRemoveDarts = CheckoutBustedTime;
  delaySecondsToShowWiner = fallSeconds;
  for (const Award ton : {Award::LowTon, Award::HighTon}) activeAwards.Set(ton, false);  // multiplied points make none
  backgroundVideo = "DynamicBG_Shoot_Out.mp4";
  customScores = {{"SCORE", Texts::pointsScored}};
  customAwards = {{{"HIT AREA", Texts::segmentsHit}}, {{"MISS", Texts::misses}}};
}

// DartWords casts its dart to this type, so the game's darts have to be made here.
HitPtr GamePracticeShootOutB::MakeHitData() const { return std::make_shared<PracticeShootOutScoreB>(); }

// ---- The rules.

// In the last round the bull comes back at the highest multiplier: for the turn, and after each dart thrown with it.
GamePracticeShootOutB::Blocks GamePracticeShootOutB::BlocksOf(const GameRecord& record, const HitData* before) {
  Blocks blocks;
  for (int round = 0; round < record.GetRoundCount(); ++round) {
    const bool isLastRound = round == roundCount - 1;
    if (isLastRound) blocks.ReturnBull();
    for (int thrown = 0; const HitPtr& dart : record.roundDatas[round].VaildHitDatas) {
      // Stops short of this dart, so that Judge sees the blocks as the dart met them. Without a
      // dart to stop at, the whole record is replayed.
      if (dart.get() == before) return blocks;
      // Judge stores a dart that fells nothing as a miss, so the replay goes by the key that was
      // thrown. The result tells whether the block was still standing.
      const bool falls = blocks.standing.removeOne(dart->ThrownRow().number);
      // Comes before the multiplier grows: the dart that raises it from 20 to 21 does not bring
      // the bull back, but the next one does. The turn's last dart brings nothing back.
      if (isLastRound && ++thrown < dartsPerTurn) blocks.ReturnBull();
      if (falls) blocks.multiplier = std::min(blocks.multiplier + 1, blockCount);
    }
  }
  return blocks;
}

void GamePracticeShootOutB::Judge(HitData& dart) {
  const Blocks blocks = BlocksOf(CurrentRecord(), &dart);
  // Must be read before the key is turned into a miss below. A T20 on a standing block at
  // multiplier 3 scores 180.
  dart.isMark = blocks.standing.contains(dart.Row().number);
  if (dart.isMark)
    dart.score = blocks.multiplier * GetScore(dart.Row());
  else
    dart.keyCode = KeyCode::miss;
}

void GamePracticeShootOutB::FillResults(GameRecord& record) const {
  SetResult(record, "SCORE", record.CurScore);
  SetResult(record, "HIT AREA", HitsOf(record));
  SetResult(record, "MISS", MissesOf(record));
}

// ---- What is shown and heard.

QString GamePracticeShootOutB::DartWords(const HitData& dart) const {
  // The words give the points of the throw itself, without the multiplier.
  return WithBullPoints(static_cast<const PracticeShootOutScoreB&>(dart).AsThrown(), dart.ThrownRow().Points());
}

void GamePracticeShootOutB::PlayHitSound(const HitData& dart) const {
  // The clips are in the order of the multipliers 1 to 3, so a triple plays the third.
  GlobalPlaySoundsSystem::PublicPlayAudio(hitClips[dart.Row().multiplier - 1]);
}

void GamePracticeShootOutB::Hit_PlayEffect(int hitIndex, HitData& hit) {
  felled = hit.Row().number;
  award = '+' + QString::number(hit.score);
  CallLater("HideAward", awardSeconds, [this] { HideAward(); });
  PracticeGame::Hit_PlayEffect(hitIndex, hit);
}

void GamePracticeShootOutB::HideAward() {
  // When the award is hidden early, a call still waiting would wipe out the award of a later dart.
  CancelCall("HideAward");
  award = QString();
  felled = 0;
}

// The game's last block falls while the winner is awaited.
void GamePracticeShootOutB::StopShows() {
  PracticeGame::StopShows();
  if (!HasWinner()) HideAward();
}

void GamePracticeShootOutB::RefreshScreen() {
  PracticeGame::RefreshScreen();
  const Blocks blocks = BlocksOf(CurrentRecord());
  standing = blocks.standing;
  multiplier = blocks.multiplier;
  // Each fall moves the two in opposite directions: multiplier 1 means 21 blocks left, and 5 means
  // 17.
  blocksLeft = blockCount + 1 - blocks.multiplier;
  dartsLeft = roundCount * dartsPerTurn - CurrentRecord().TotalVaildHits();
  QList<int> factors;
  // The multiplier of a dart is not stored, so it is won back by division: 180 for a T20 gives 3.
  // Darts that felled nothing get 0 without dividing.
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) factors << (dart->isMark ? dart->score / GetScore(dart->Row()) : 0);
  balls = factors;
}
