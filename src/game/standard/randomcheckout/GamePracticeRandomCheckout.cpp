/*
 * Runs a practice game in which each round draws a target that must be brought to exactly zero.
 * SetUp clears the list of targets and picks how many darts they take, then OnNextRound adds one
 * target for each round. Rest works out what is left from that target and the turn's darts, and
 * the judging, the sounds, the verdict and the advice follow from it. Whether an earlier round was
 * a checkout is worked out again from its darts and its target, so the two lists must stay in
 * step.
 */
#include "game/standard/randomcheckout/GamePracticeRandomCheckout.h"
#include "engine/Random.h"
#include "game/presentation/screen/ShowCheckout.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/standard/randomcheckout/CheckoutAdvice.h"
#include "shell/GameTable.h"
#include "shell/GlobalGameSetting.h"
#include "ui/Texts.h"

namespace {

constexpr int roundCount = 8;

// All in seconds.
constexpr double CheckoutBustedTime = 6;
constexpr double betweenVerdictSounds = 0.5;
// The whole time of a bust, with the two pauses between its sounds included.
constexpr double bustSeconds = 3;
constexpr double verdictBeforeWinner = 2;

// All that one dart can finish, or else two, or else three; the two-dart finish of 101 is not the advised one.
QList<int> TargetsOf(int darts) {
  QList<int> scores;
  // Each count of darts has its own band below its highest score: two darts look at 120 down to
  // 61, and leave out those for which the advice takes three.
  for (int score = 60 * darts; score > 60 * (darts - 1); --score)
    if (CheckoutAdvice().BestThreeDarts(score).size() == darts) scores << score;
  return scores;
}

bool IsSingleBull50() { return GlobalGameSetting::Get().singleBullScore_50(); }

EndedSuggesterTable::Dart DartOf(const QString& name) {
  const int multiplier = name.startsWith('T') ? 3 : name.startsWith('D') ? 2 : 1;
  // The comparison gives 1 or 0, the number of letters to skip: "T20" becomes 20 with 3, and "25"
  // stays 25 with 1.
  return {name.mid(multiplier > 1).toInt(), multiplier};
}

}  // namespace

GamePracticeRandomCheckout::GamePracticeRandomCheckout() {
  CustomMaxRounds = roundCount;
  delaySecond_ShowRemoveDarts = CheckoutBustedTime;
  customScores = {{"CHECKOUT", Texts::checkouts}};
  customAwards = {{{"BUSTED", Texts::busts}}, {{"USED DARTS", Texts::dartsThrown}}, {{"BEST FINISH", Texts::bestFinish}}};
}

// ---- The rules.

void GamePracticeRandomCheckout::SetUp() {
  dartsOfTarget = ChosenNumber();
  if (Manager().getGameParam().isDrinkGame) IndexRandomDifficulty = Random::Below(3, "difficulty");
  // A target's place in the list is its round's index, so a new game must begin with an empty
  // list.
  targets.clear();
}

void GamePracticeRandomCheckout::OnNextRound(int newIndex) {
  PracticeGame::OnNextRound(newIndex);
  constexpr Difficulty RandomDifficultyForDrink[] = {Difficulty::EASY, Difficulty::MIDDLE, Difficulty::HARD};
  // A drinking game goes round the three difficulties from the one drawn in SetUp: a start of 2
  // gives hard, easy, middle, hard and so on.
  QList<int> pool =
      TargetsOf(Manager().getGameParam().isDrinkGame
                    ? GameTable::Of(GameType).NumberOf(RandomDifficultyForDrink[(IndexRandomDifficulty + newIndex) % 3])
                    : dartsOfTarget);
  targets << Random::TakeFrom(pool, "target");
  if (newIndex > 0) emit targetDrawn();  // the first is drawn behind the start show
}

// The prompt is long in coming: an undo need not wait for it.
bool GamePracticeRandomCheckout::AcceptsKey(Key key) const {
  return (key == Key::Back && DartsThrown() > 0) || PracticeGame::AcceptsKey(key);
}

int GamePracticeRandomCheckout::GetScore(const KeyMap& key) const {
  return key.isSingleBull() && IsSingleBull50() ? 2 * bull : key.Points();
}

// Counts the darts by where they landed and not by their stored score, so a dart that went over
// still counts here. With a target of 40, a 20 and then a T20 leave -40. Without a target for the
// round the count starts at 0.
int GamePracticeRandomCheckout::Rest() const {
  int left = targets.value(RoundIndex());
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) left -= GetScore(dart->Row());
  return left;
}

void GamePracticeRandomCheckout::Judge(HitData& dart) {
  dart.isMark = true;
  // Rest has already taken this dart off, so below zero means that the turn is bust. The dart then
  // gets no points.
  if (Rest() < 0)
    dart.isMiss = dart.isPass = dart.isOver = true;
  else
    dart.score = GetScore(dart.Row());
}

QList<int> GamePracticeRandomCheckout::CheckoutsOf(const GameRecord& record) const {
  // A record's own rounds are matched by position to the game's round indexes, which are what
  // finds the target.
  const QList<int> rounds = RoundsIn(record);
  QList<int> finished;
  for (int index = 0; index < rounds.size(); ++index)
    if (IsCheckout(record.roundDatas[index], rounds[index])) finished << targets[rounds[index]];
  return finished;
}

void GamePracticeRandomCheckout::FillResults(GameRecord& record) const {
  SetResult(record, "CHECKOUT", record.CurScore);
  SetResult(record, "BUSTED", int(std::ranges::count_if(record.roundDatas, &RoundData::isOver)));
  SetResult(record, "USED DARTS", record.TotalVaildHits());
  // The added 0 keeps the list from being empty, which max does not allow, and is the best finish
  // of a player without a checkout.
  SetResult(record, "BEST FINISH", std::ranges::max(CheckoutsOf(record) << 0));
}

// ---- What is shown and heard.

QStringList GamePracticeRandomCheckout::RoundEntries(const RoundData& darts, int round) const {
  const QString score = QString::number(darts.GetRoundScore());
  if (IsCheckout(darts, round)) return {"v", score};
  if (darts.isOver()) return {"x", Greyed(score)};
  // A sum turns grey only when the turn's darts are used up without a checkout; before that it can
  // still become one.
  return {Greyed(score, darts.VaildHitCount() == MaxHit)};
}

void GamePracticeRandomCheckout::Hit_PlaySound(int hitIndex, HitData& hit) {
  // A dart that busts skips the usual hit sound, as the verdict brings its own.
  if (!hit.isOver) PracticeGame::Hit_PlaySound(hitIndex, hit);
  if (Rest() <= 0) StartSteps("ShowVerdict", ShowVerdict());
}

Steps GamePracticeRandomCheckout::ShowVerdict() {
  // Settled before the first pause, so that the sounds keep to one verdict whatever Rest says
  // later.
  isBustShown = Rest() < 0;
  co_await Seconds{betweenVerdictSounds};
  GlobalPlaySoundsSystem::PublicPlayAudio(isBustShown ? "SealingSound" : "CheckoutSound");
  if (!isBustShown) co_return;
  co_await Seconds{betweenVerdictSounds};
  GlobalPlaySoundsSystem::PlayHitDartOver();
  // The two pauses have used one of the three seconds, so the notice stays for two more.
  co_await Seconds{bustSeconds - 2 * betweenVerdictSounds};
  isBustShown = false;
}

Steps GamePracticeRandomCheckout::WaitForShows() {
  if (IsWon() && Rest() <= 0 && !isWillPlayAwardAnimation) co_await Seconds{verdictBeforeWinner};
  co_await PracticeGame::WaitForShows();
}

void GamePracticeRandomCheckout::StopShows() {
  PracticeGame::StopShows();
  StopSteps("ShowVerdict");
  // A verdict stopped halfway never reaches its own last line, so the notice is taken down here.
  isBustShown = false;
}

void GamePracticeRandomCheckout::RefreshScreen() {
  PracticeGame::RefreshScreen();
  // Must come before ShowAdvice, which reads this value.
  rest = Rest();
  ShowAdvice();
}

void GamePracticeRandomCheckout::ShowAdvice() {
  // Uses the same bull setting as GetScore, so that no 25 is advised where the single bull makes
  // 50.
  const CheckoutAdvice advice{IsSingleBull50()};
  QStringList darts;
  // The darts still in hand choose the lookup: after one dart with 57 left, two darts are asked
  // for. After the third the list stays empty.
  if (DartsThrown() == 0) darts = advice.BestThreeDarts(rest);
  if (DartsThrown() == 1) darts = advice.BestTwoDarts(rest);
  if (DartsThrown() == 2) darts = advice.BestDartboard(rest);
  std::vector<EndedSuggesterTable::Dart> finish;
  std::ranges::transform(darts, std::back_inserter(finish), DartOf);
  ShowCheckout(screen, finish);
}
