/*
 * Derives the score by replaying the rounds from the starting score, so nothing is stored between
 * darts. Judge marks a dart against the round's target, ScoreAfter adds or halves round by round,
 * and RefreshScreen compares with the score before this turn to set `isHalved`. WaitForShows picks
 * the cut or a plain rest by that flag.
 */
#include "game/standard/halfit/Game_Halfit.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/presentation/screen/Aim.h"
#include "game/standard/halfit/HalfItCutShow.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

// A number in any ring, or a ring of any number.
struct Game_Halfit::Target {
  // Also what IsHitBy compares with the key's area, so for a target without a number it has to
  // match that text exactly.
  const char* head;
  const char* aim;
  int number = 0;

  bool IsHitBy(const KeyMap& key) const { return number ? key.number == number : key.area == head; }
};

namespace {

constexpr int initScore = 40;
constexpr int roundCount = 9;
constexpr double promptDelay = 0.5;
constexpr double restAfterThreeMisses = 3;

// Halves go to the even neighbour. Nothing is cut from 0, and no cut leads there.
int Halved(int score) { return std::abs(score) == 1 ? 1 : int(std::nearbyint(score / 2.0)); }

}  // namespace

Game_Halfit::Game_Halfit() {
  CustomMaxRounds = roundCount;
  savesStatistics = true;
  delaySecond_ShowRemoveDarts = promptDelay;
  customScores = {{"SCORE", Texts::pointsScored}};
  customAwards = {{{"MISS", Texts::misses}}, {{"HALF", Texts::halved}}};
}

void Game_Halfit::SetUp() {
  // Emptied first, or the loop would find nine entries from an earlier game and draw nothing. The
  // draws are independent, so a target can come up twice.
  drawn.clear();
  while (Manager().getGameParam().isDrinkGame && drawn.size() < roundCount) drawn << Random::Below(roundCount, "halfIt");
}

const Game_Halfit::Target& Game_Halfit::TargetOf(int round) const {
  static constexpr Target targets[roundCount] = {{"15", "15", 15}, {"16", "16", 16}, {"D", "DOUBLES"},
                                                 {"17", "17", 17}, {"18", "18", 18}, {"T", "TRIPLES"},
                                                 {"19", "19", 19}, {"20", "20", 20}, {"BULL", "BULL", bull}};
  // With nothing drawn, the round itself is the index, held at 8, so a round beyond the ninth
  // would stay on the bull.
  return targets[drawn.value(round, std::min(round, roundCount - 1))];
}

// A handicap of 10 starts the player at 30.
int Game_Halfit::StartScore(int handicap) const { return initScore - handicap; }

void Game_Halfit::Judge(HitData& dart) {
  dart.isMark = TargetOf(RoundIndex()).IsHitBy(dart.Row());
  dart.score = dart.isMark ? GetScore(dart.Row()) : 0;
}

int Game_Halfit::ScoreAfter(const GameRecord& record, int roundCount) {
  // From 40, three misses give 20, a turn of 32 gives 52, and three more misses give 26. A turn
  // with only two misses so far adds 0 and halves nothing.
  int score = record.InitScore;
  for (const RoundData& darts : record.roundDatas | std::views::take(roundCount))
    score = IsAllMissed(darts) ? Halved(score) : score + darts.GetRoundScore();
  return score;
}

void Game_Halfit::FillResults(GameRecord& record) const {
  SetResult(record, "SCORE", record.CurScore);
  SetResult(record, "MISS", MissesOf(record));
  SetResult(record, "HALF", int(std::ranges::count_if(record.roundDatas, IsAllMissed)));
}

// ---- What is shown and heard.

QString Game_Halfit::RoundHead(int round) const { return TargetOf(round).head; }
QString Game_Halfit::RoundWords(const RoundData& darts, int, int) const {
  return IsAllMissed(darts) ? LocalizationHelper::Text(Texts::halvedRound) : QString();
}

Steps Game_Halfit::WaitForShows() {
  // The cut plays out before the base wait begins.
  if (isHalved)
    co_await PlayHalfItCut([this](int stage) { cutStage = stage; });
  else if (IsAllMissed(CurrentRound()))
    co_await Seconds{restAfterThreeMisses};
  co_await PracticeGame::WaitForShows();
}

void Game_Halfit::StopShows() {
  PracticeGame::StopShows();
  // Steps that are stopped midway never reach their own closing 0.
  cutStage = 0;
}

void Game_Halfit::RefreshScreen() {
  PracticeGame::RefreshScreen();
  // RoundIndex() as the count leaves out the current round.
  scoreBefore = ScoreAfter(CurrentRecord(), RoundIndex());
  // A score of 0 has nothing to cut, so such a turn gets the plain rest instead.
  isHalved = IsAllMissed(CurrentRound()) && scoreBefore != 0;

  const Target& target = TargetOf(RoundIndex());
  QStringList fields;
  if (target.number)
    fields = Aim::FieldsOf(target.number);
  else
    for (const KeyMap& key : KeyMapMGR::Rows())
      if (target.IsHitBy(key)) fields << key.Field();
  screen.litFields = isHalved ? QStringList() : fields;
  AimAt(target.aim);
}
