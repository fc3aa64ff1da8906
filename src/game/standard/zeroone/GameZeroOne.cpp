/*
 * Plays 01 on top of GameBase. Hit_Calculate judges a dart, writes its score, then derives the
 * remaining score from the starting score and the darts that count, and last updates the checkout
 * suggestion, which the screen and the robot read. A bust only flags the dart; the earlier points
 * of the turn stay until ZeroBustedTurns clears them, on the change of player and before ranking.
 * The suggestion is followed dart by dart and looked up again when a throw departs from it.
 */
#include "game/standard/zeroone/GameZeroOne.h"
#include "game/framework/robots/RobotView.h"
#include "game/framework/robots/ZeroAIController.h"
#include "game/presentation/screen/ShowCheckout.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/suggest/ZeroOneJudge.h"
#include "ui/Texts.h"

namespace {

constexpr int shortestCombo = 9;

int Remainder(const GameRecord& record) { return record.InitScore - record.TotalScore(); }

int LongestRun(const GameRecord& record) {
  int longest = 0, run = 0;
  for (const HitPtr& dart : record.ValidDarts()) {
    // A dart without points ends the run: scores of 20, 5, 0, 19 give runs of 1, 2, 0, 1 and a
    // longest of 2.
    run = dart->score > 0 ? run + 1 : 0;
    longest = std::max(longest, run);
  }
  return longest;
}

}  // namespace

void GameZeroOne::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("PPD", QString::number(record.PPD(), 'f', 2));
  // By its place: its name becomes the number of darts that the winner needed.
  CustomScore& checkout = record.customScores[1];
  checkout.value = QString::number(record.CurScore);
  checkout.name = record.CurScore == 0 ? CustomScore::InDarts(record.TotalVaildHits()) : QString();

  auto isScoring20 = [](const HitPtr& dart) { return dart->score != 0 && dart->Row().number == 20; };
  auto isThreeMisses = [](const RoundData& round) { return round.VaildHitCount() == 3 && round.GetRoundScore() == 0; };
  record.setCustomAwardValue("BEST FINISH", QString::number(record.BestFinishScore()));
  record.setCustomAwardValue("Hit20", QString::number(std::ranges::count_if(record.ValidDarts(), isScoring20)));
  record.setCustomAwardValue("3Miss", QString::number(std::ranges::count_if(record.roundDatas, isThreeMisses)));
  const int run = LongestRun(record);
  // A run of 8 is reported as 0, one of 9 as 9.
  record.setCustomAwardValue("Combot", QString::number(run >= shortestCombo ? run : 0));
}

GameZeroOne::GameZeroOne() {
  delaySecondsToShowWiner = 0;
  customScores = {{"PPD"}, {"Checkout"}};
  customAwards = {{{"BEST FINISH", Texts::bestFinish}},
                  {{"Hit20", Texts::twentiesHit}},
                  {{"3Miss", Texts::emptyRounds}},
                  {{"Combot", Texts::longestRun}}};

  // With other weights a robot throws the last dart of a checkout first, and busts.
  auto* robot = new ZeroAIController;
  robot->special = 20;
  robot->out = 0;
  UseRobot(robot);
}

QString GameZeroOne::GetGameName() const { return QString::number(GameTypeExtends::ZeroOneScore(GameType)); }

RecordPtr GameZeroOne::MakeGameRecord(int index) const {
  RecordPtr record = GameBase::MakeGameRecord(index);
  // A starting score that the base record already has is kept.
  if (record->InitScore == 0) record->InitScore = record->CurScore = GameTypeExtends::ZeroOneScore(GameType);
  record->isSave2DB = Manager().getOrderPlayer(index)->setting().roundIN != RoundCondition::DOUBLE;
  return record;
}

void GameZeroOne::OnNextPlayer(int newIndex) {
  ZeroBustedTurns();
  Suggest();
  GameBase::OnNextPlayer(newIndex);
}

void GameZeroOne::ZeroBustedTurns() const {
  // Looks at the last two rounds of every player. Clearing a turn twice changes nothing, so both
  // callers may run it.
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
    for (const RoundData& round : Manager().RecordOf(index)->roundDatas | std::views::reverse | std::views::take(2))
      if (round.isOver())
        for (const HitPtr& dart : round.VaildHitDatas) dart->score = 0;
}

int GameZeroOne::GetScore(const KeyMap& key) const {
  if (!key.isSingleBull()) return key.Points();
  return CurrentPlayer().setting().bullscore_ingame == BULL::TYPE2550 ? 25 : 50;
}

void GameZeroOne::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  if (!hit.isBack) Score(hit);
  CurrentRecord().CurScore = Remainder(CurrentRecord());
  // With T20 D20 suggested for 100, a dart worth 60 leaves D20 and needs no lookup. A dart of
  // another value, a bust, a dart taken back or the last dart of the suggestion does.
  if (hit.isBack || !SuggesterHelper.Follow(hit.score) || hit.isOver) Suggest();
}

void GameZeroOne::Score(HitData& dart) const {
  const GameRecord& record = CurrentRecord();
  const PlayerGameSetting& rules = CurrentPlayer().setting();
  dart.isMark = true;
  dart.isBeforeIn = !record.HasInHit(rules.roundIN, rules.bullscore_ingame);
  const int points = dart.isBeforeIn ? 0 : GetScore(dart.Row());
  if (points == 0) return;

  const int multiple = GameRecord::MultipleOf(dart.Row(), rules.bullscore_ingame);
  // The dart's own score is not written yet, so its points come off here. Under double out with 40
  // left, D20 finishes, a single 20 plays on, and T13 busts because the 1 it leaves is below the
  // lowest double.
  const ZeroOneJudge::Verdict verdict = ZeroOneJudge::Judge(rules.roundOUT, multiple, Remainder(record) - points);
  if (verdict == ZeroOneJudge::Verdict::Bust) {
    dart.isMiss = dart.isOver = true;
    return;
  }
  dart.score = points;
  dart.isGameFinish = verdict == ZeroOneJudge::Verdict::Finish;
}

void GameZeroOne::Suggest() {
  const PlayerGameSetting& rules = CurrentPlayer().setting();
  // Reads CurScore, so Hit_Calculate has to bring that up to date first.
  const bool hasAdvice = !Manager().IsScoreBoardMode() && !IsTurnOver();
  SuggesterHelper = hasAdvice
                        ? EndedSuggester::Create(CurrentRecord().CurScore, rules.roundOUT, DartsThrown(), rules.bullscore_ingame)
                        : EndedSuggester();
}

void GameZeroOne::TakeBack(const HitData& dart) {
  GameBase::TakeBack(dart);
  // An empty suggestion cannot be followed, so the next calculation looks it up afresh.
  SuggesterHelper = {};
}

void GameZeroOne::Hit_PlaySound(int hitIndex, HitData& hit) {
  // A bust is heard alone: the base sounds are skipped.
  if (hit.isOver) return GlobalPlaySoundsSystem::PlayBust();
  GameBase::Hit_PlaySound(hitIndex, hit);
  if (DartsThrown() == MaxHit && !hit.isGameFinish) PlayFenwickVoiceInGame();
}

void GameZeroOne::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameBase::Hit_PlayEffect(hitIndex, hit);
  if (hit.isOver) ShowBust();
}

void GameZeroOne::RefreshScreen() {
  GameBase::RefreshScreen();
  ShowCheckout(screen, SuggesterHelper.Darts());
  ShowRules(CurrentPlayer().setting());
  screen.showsRuleSigns = !Manager().IsScoreBoardMode() && CurrentRecord().CurScore == CurrentRecord().InitScore;
}

RobotView GameZeroOne::LookAsRobot() const {
  RobotView view = GameBase::LookAsRobot();
  view.suggestion = {SuggesterHelper.Darts().begin(), SuggesterHelper.Darts().end()};
  return view;
}

// The dart that has checked out.
void GameZeroOne::ShowWinningFigure(const GameRecord& best) {
  GameBase::ShowWinningFigure(best);
  // A game won without reaching 0 keeps the figure of the base class.
  if (best.CurScore == 0) screen.winnerFigure = CurrentRound().LastValidHit()->ToString();
}

void GameZeroOne::OnRanking() {
  ZeroBustedTurns();
  // The lower remaining score ranks first. At equal scores the negated PPD puts the higher one in
  // front: 20 against 15 compares as -20 < -15.
  Rank(
      [](const GameRecord& a, const GameRecord& b) { return std::pair(a.CurScore, -a.PPD()) < std::pair(b.CurScore, -b.PPD()); });
}
