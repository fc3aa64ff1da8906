/*
 * Plays a race through 21 fixed targets. SetUp settles the direction, and from then on the number
 * of hits in the record is the progress. TargetAfter turns that number into the next target, both
 * for judging a dart and for lighting the board.
 */
#include "game/standard/roundtheclock/GameRound_a_Clock.h"
#include "game/presentation/screen/Aim.h"
#include "ui/Texts.h"

namespace {

constexpr int roundLimit = 40;
constexpr double ringingSeconds = 1;
constexpr int targetCount = 21;
constexpr int targets[targetCount] = {1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5, 20, 25};

}  // namespace

GameRound_a_Clock::GameRound_a_Clock() {
  CustomMaxRounds = roundLimit;
  delaySecondsToShowWiner = ringingSeconds;
  backgroundVideo = "DynamicBG_Round_a_clock.mp4";
  scoreText = Texts::hits;
  customScores = {{"HIT RATE", Texts::hitRate}};
  customAwards = {{{"HITS", Texts::hits}}, {{"MISS", Texts::misses}}, {{"DARTS", Texts::dartsThrown}}};
}

// A negative choice means backwards.
void GameRound_a_Clock::SetUp() { isReverse = ChosenNumber() < 0; }

int GameRound_a_Clock::TargetAfter(int hits) const {
  // After the 21st hit there is no next target, so the place stays on the last one instead of
  // running off the table. Backwards, place 0 reads index 20, the bull, and place 20 reads the 1.
  const int place = std::min(hits, targetCount - 1);
  return targets[isReverse ? targetCount - 1 - place : place];
}

void GameRound_a_Clock::Judge(HitData& dart) {
  dart.score = dart.Row().number;
  // The score is the number hit and not its points, so any ring of the target will do. After two
  // hits forwards the target is 4.
  dart.isMark = dart.score == TargetAfter(HitsOf(CurrentRecord()));
}

bool GameRound_a_Clock::EndsGame() const { return CurrentRecord().CurScore == targetCount; }

void GameRound_a_Clock::FillResults(GameRecord& record) const {
  // A record that has no rate yet shows 100%, as the counters on the screen do.
  record.setCustomScoreValue("HIT RATE", QString::number(std::lround(HitRateOf(record).value_or(100))) + '%');
  SetResult(record, "HITS", HitsOf(record));
  SetResult(record, "MISS", MissesOf(record));
  SetResult(record, "DARTS", record.TotalVaildHits());
}

QStringList GameRound_a_Clock::RoundEntries(const RoundData& darts, int) const {
  QStringList entries;
  for (const HitPtr& dart : darts.VaildHitDatas) entries << Greyed(QString::number(dart->score), !dart->isMark);
  return entries;
}

void GameRound_a_Clock::RefreshScreen() {
  PracticeGame::RefreshScreen();
  const int hits = HitsOf(CurrentRecord());
  const int number = TargetAfter(hits);
  QStringList done;
  for (int place = 0; place < hits; ++place) done << Aim::FieldsOf(TargetAfter(place));
  doneFields = done;
  target = Aim::NameOf(number);
  screen.aims = IsTurnOver() ? QStringList() : QStringList(target.value());
  // TargetAfter still names the last target when the race is done, so the count is checked to put
  // the lights out.
  screen.litFields = hits < targetCount ? Aim::FieldsOf(number) : QStringList();
  ShowCounters("100%");
}
