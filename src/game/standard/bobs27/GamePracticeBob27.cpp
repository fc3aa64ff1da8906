/*
 * Plays and draws a practice game on doubles that starts at 27 points. Judge scores each dart
 * against the target of its round, and the other rules work from the record that results.
 * RefreshScreen derives the holes, the lit fields and the aim anew from the current round, and
 * SlidePaper moves the paper in and out between turns.
 */
#include "game/standard/bobs27/GamePracticeBob27.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/presentation/screen/Aim.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int initScore = 27;
// Twenty doubles and the bull.
constexpr int roundCount = 21;
constexpr double slideSeconds = 1.5;

}  // namespace

GamePracticeBob27::GamePracticeBob27() {
  CustomMaxRounds = roundCount;
  delaySecondsToShowWiner = slideSeconds;
  customScores = {{"SCORE", Texts::pointsScored}};
  customAwards = {{{"DOUBLE", Texts::doubles}}, {{"MISS", Texts::misses}}};
}

void GamePracticeBob27::SetUp() {
  // A drinking series draws 21 numbers from 1 to 20, so the bull is not among them and a number
  // can come twice. Otherwise the list stays empty, and Target falls back to the fixed order.
  drawn.clear();
  while (Manager().getGameParam().isDrinkGame && drawn.size() < roundCount) drawn << Random::Between(1, 20, "bob");
}

int GamePracticeBob27::StartScore(int) const { return initScore; }

// A dart beside the target is shown, heard and stored as a miss. The third carries the turn's loss.
void GamePracticeBob27::Judge(HitData& dart) {
  dart.isMark = dart.Row().isDouble() && dart.Row().number == Target();
  // At double 5 a hit gives 10. Three misses give 0, 0 and -10; after one hit in the turn, misses
  // cost nothing.
  dart.score = dart.isMark ? 2 * Target() : IsAllMissed(CurrentRound()) ? -2 * Target() : 0;
  // Replaced last, after the field that was hit has been compared with the target.
  if (!dart.isMark) dart.keyCode = KeyCode::missGB;
}

void GamePracticeBob27::FillResults(GameRecord& record) const {
  SetResult(record, "SCORE", record.CurScore);
  SetResult(record, "DOUBLE", HitsOf(record));
  SetResult(record, "MISS", MissesOf(record));
}

bool GamePracticeBob27::IsBetter(const GameRecord& a, const GameRecord& b) const {
  // The points per dart only decide between equal scores.
  return std::tuple(a.CurScore, a.PPD()) > std::tuple(b.CurScore, b.PPD());
}

// ---- What is shown and heard.

void GamePracticeBob27::PlayHitSound(const HitData& dart) const {
  if (dart.Row().isBull()) return PracticeGame::PlayHitSound(dart);
  GlobalPlaySoundsSystem::PublicPlayAudio("BobHit");
}

void GamePracticeBob27::OnNextPlayer(int newIndex) {
  // Shuffled once a turn and not at each refresh, so that holes already shown keep their places.
  Random::Shuffle(holeOrder);
  PracticeGame::OnNextPlayer(newIndex);
}

void GamePracticeBob27::OnNextPlayerFinished() {
  PracticeGame::OnNextPlayerFinished();
  // Whether the next player is ready may have changed by now, and this brings the paper back in.
  SlidePaper();
}

void GamePracticeBob27::SlidePaper() {
  const bool isOut = IsTurnOver() || !isReadyNextPlayer();
  // Called at each refresh, this goes on only when the state changes, so one slide makes one
  // sound.
  if (isOut == isPaperOut) return;
  isPaperOut = isOut;
  // Going back to the previous player moves the paper silently.
  if (!isOnBackToPrePlayer) GlobalPlaySoundsSystem::PlayOneShot("BobSlide");
}

void GamePracticeBob27::RefreshScreen() {
  PracticeGame::RefreshScreen();
  const int hits = int(std::ranges::count_if(CurrentRound().VaildHitDatas, &HitData::isMark));
  hitHoles = holeOrder.first(hits);
  missHoles = holeOrder.first(DartsThrown() - hits);
  number = Aim::NameOf(Target());
  // Target 7 shows as "7" on the paper and as "D7" in the aim; only the bull is written out.
  const QString aim = Target() == bull ? QStringLiteral("DOUBLE BULL") : 'D' + number.value();
  screen.litFields = IsTurnOver() ? QStringList() : Aim::FieldsOf(*KeyMapMGR::FindMultiple(Target(), 2));
  AimAt(aim);
  SlidePaper();
}
