/*
 * Plays rounds on a target that rises by one each time. Judge marks the darts that hit it, and
 * RingsMissing works out from those marks which of single, double and triple the turn still lacks.
 * The early win, the mark in the results, the paper and the aims all follow from that list, so no
 * separate Shanghai flag has to be kept or undone.
 */
#include "game/standard/shanghai/Game_Shanghai.h"
#include "board/input/KeyMap.h"
#include "game/presentation/screen/Aim.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int lastTarget = 20;

// All in seconds.
constexpr double paperSoundDelay = 0.4;
constexpr double showDelay = 0.2;
constexpr double fromShanghaiToWinner = 3;

int DartsInRing(const GameRecord& record, int multiplier) {
  return int(std::ranges::count_if(
      record.ValidDarts(), [&](const HitPtr& dart) { return dart->Row().multiplier == multiplier && !dart->Row().isBull(); }));
}

}  // namespace

Game_Shanghai::Game_Shanghai() {
  backgroundVideo = "DynamicBG_Shanghai.mp4";
  customScores = {{"SCORE", Texts::pointsScored}};
  customAwards = {{{"MISS", Texts::misses}}, {{"SINGEL", Texts::single}}, {{"DOUBLE", Texts::dbl}}, {{"TRIPLE", Texts::triple}}};
}

void Game_Shanghai::SetUp() {
  firstTarget = ChosenNumber();
  // A start at 15 gives six rounds, 15 to 20.
  CustomMaxRounds = lastTarget - firstTarget + 1;
}

void Game_Shanghai::Judge(HitData& dart) {
  dart.isMark = dart.Row().number == Target();
  dart.score = dart.isMark ? GetScore(dart.Row()) : 0;
}

QList<int> Game_Shanghai::RingsMissing() const {
  QList<int> rings = {1, 2, 3};
  // Removing a multiplier that is already gone does nothing, so two triples count as one and leave
  // the single and the double.
  for (const HitPtr& dart : CurrentRound().VaildHitDatas)
    if (dart->isMark) rings.removeOne(dart->Row().multiplier);
  return rings;
}

void Game_Shanghai::FillResults(GameRecord& record) const {
  SetResult(record, "SCORE", record.CurScore);
  SetResult(record, "MISS", MissesOf(record));
  SetResult(record, "SINGEL", DartsInRing(record, 1));
  SetResult(record, "DOUBLE", DartsInRing(record, 2));
  SetResult(record, "TRIPLE", DartsInRing(record, 3));
  // IsShanghai speaks of the current turn only, so the mark goes to the thrower's own record, told
  // by its address. A copy of that record would not get it.
  record.mark = IsShanghai() && &record == &CurrentRecord() ? GetGameName() : QString();
}

// Who threw a Shanghai, then his partner, then by points.
bool Game_Shanghai::IsBetter(const GameRecord& a, const GameRecord& b) const {
  auto keys = [this](const GameRecord& of) {
    // Compared from left to right, with true above false. Without a Shanghai the first two parts
    // are equal for both, and the points decide.
    return std::tuple(!of.mark.isEmpty(), IsShanghai() && SideOf(of) == Manager().curOrderTeamIndex(), of.TotalScore());
  };
  return keys(a) > keys(b);
}

// ---- What is shown and heard.

void Game_Shanghai::Hit_UpdateUI(int hitIndex, HitData& hit) {
  // Read before the base call so that a change made during it shows. The sound is for the paper's
  // first mark coming or going; a step from 1 to 2 is silent.
  const bool wasOpen = paperMarks > 0;
  PracticeGame::Hit_UpdateUI(hitIndex, hit);
  if (wasOpen == (paperMarks > 0)) return;
  // Two changes within the delay leave one sound and not two.
  CancelCall("PaperSound");
  CallLater("PaperSound", paperSoundDelay, [] { GlobalPlaySoundsSystem::PlayOneShot("PaperSound"); });
}

// From 17 on a Shanghai is a Low Ton too, but it has a show of its own.
void Game_Shanghai::Hit_PlayAnimation(int hitIndex, HitData& hit) {
  if (!IsShanghai()) PracticeGame::Hit_PlayAnimation(hitIndex, hit);
}

Steps Game_Shanghai::WaitForShows() {
  co_await PracticeGame::WaitForShows();
  if (!IsShanghai()) co_return;
  co_await Seconds{showDelay};
  GlobalPlaySoundsSystem::PublicPlayAudio("ShanghaiSound");
  // The pause already spent and the winner's delay come off the three seconds: with a winner's
  // delay of 1, this waits 1.8.
  co_await Seconds{fromShanghaiToWinner - showDelay - delaySecondsToShowWiner};
}

void Game_Shanghai::RefreshScreen() {
  PracticeGame::RefreshScreen();
  const QList<int> missing = RingsMissing();
  const QStringList fields = Aim::FieldsOf(Target());
  // The marks go up in order, so the lowest missing multiplier sets them: with 2 and 3 missing it
  // is 1, but with only the single missing it is 0. An empty list gives 3.
  paperMarks = missing.value(0, dartsPerTurn + 1) - 1;
  screen.litFields = fields;

  // As long as a Shanghai can be had, the slots show what it still takes.
  if (missing.size() > MaxHit - DartsThrown()) return AimAt(fields.first());
  // After a single with the first dart, two darts are left for two rings, and both are shown.
  // After a first dart that misses, three rings are too many for two darts, and the plain target
  // is shown instead.
  QStringList aims;
  for (int multiplier : missing) aims << fields[multiplier - 1];
  screen.aims = aims;
}
