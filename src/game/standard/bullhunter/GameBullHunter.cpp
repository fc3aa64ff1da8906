/*
 * Applies the Bull Hunter rules on top of GameWithMarks. Each dart goes through Hit_Calculate,
 * which turns it into a hit or a miss, renews the score and, once the turn's misses are used up,
 * changes the players' states. RefreshScreen works out the display from the same darts, and
 * WaitForShows goes by what it left in hunt. SetUp has to run before a dart is judged, since it
 * sets ModeMiss.
 */
#include "game/standard/bullhunter/GameBullHunter.h"
#include "game/framework/robots/BullHunterAIController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/standard/BullAwards.h"
#include "game/standard/bullhunter/BullHunterScore.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int hitsForSmallFlames = 6;
constexpr int hitsForBigFlames = 11;

// All in seconds.
constexpr double failSoundDelay = 0.3;
constexpr double challengerDelay = 4;
constexpr double challengerShow = 3;

const QString hitsLine = QStringLiteral("BEST HITS");
const QString scoreLine = QStringLiteral("SCORE");

// A single bull is 25 in the 50/50 game, too.
int Score2550(const GameRecord& record) {
  // One single and one double bull make 25 + 50 = 75; other darts add nothing.
  int score = 0;
  for (const HitPtr& dart : record.ValidDarts())
    if (dart->isBull) score += dart->Row().Points();
  return score;
}

}  // namespace

GameBullHunter::GameBullHunter() {
  CustomMaxRounds = noRoundLimit;
  customScores = {{hitsLine, Texts::hits}};
  customAwards = {
      {{scoreLine, Texts::pointsScored}}, {{BullAwards::inner, Texts::innerBull}}, {{BullAwards::outer, Texts::outerBull}}};
  screen.isShowBPR = true;
  screen.litFields = QStringList{"25", "BULL"};
  UseRobot(new BullHunterAIController);
}

QString GameBullHunter::GetGameTitleName() const { return LocalizationHelper::Text(Texts::bullHunter); }
QString GameBullHunter::GetGameName() const { return GameType == GAME_TYPE::BULLHUNTER_2550 ? "25/50 " : "50/50 "; }
HitPtr GameBullHunter::MakeHitData() const { return std::make_shared<BullHunterScore>(); }
RecordPtr GameBullHunter::MakeGameRecord(int) const { return std::make_shared<GameRecord>(GameType); }

void GameBullHunter::SetUp() {
  ModeMiss = ChosenNumber();
  showChallenger = true;
}

void GameBullHunter::OnNextPlayer(int newIndex) {
  GameWithMarks::OnNextPlayer(newIndex);

  // A wait from the turn before must not run on into this one. Steps that are stopped don't reach
  // their last line, so the sign is taken down here.
  StopSteps("ShowChallenger");
  hunt.isChallengerShown = false;
  if (showChallenger && Manager().SideCount() > 1 && !Manager().IsScoreBoardMode())
    StartSteps("ShowChallenger", ShowChallenger());
}

// ---- The rules.

bool GameBullHunter::HasFailed() const {
  // With ModeMiss at 3, the third dart of the round that is no bull fails the turn, wherever the
  // hits fall between. At 0, its value before SetUp, even an empty round would count as failed.
  return std::ranges::count(CurrentRound().VaildHitDatas, false, &HitData::isBull) >= ModeMiss;
}

bool GameBullHunter::IsTurnOver() const { return GameWithMarks::IsTurnOver() || HasFailed(); }

int GameBullHunter::PlayersLeft() { return int(std::ranges::count(Manager().OrderPlayers(), false, &GamePlayer::IsOut)); }

void GameBullHunter::Hit_Calculate(int hitIndex, HitData& hit) {
  GameWithMarks::Hit_Calculate(hitIndex, hit);
  // These come before the sums below: TotalScore() needs the new score, and HasFailed() the new
  // isBull.
  hit.isBull = hit.isMark = hit.Row().isBull();
  hit.score = hit.isBull ? 1 : 0;
  CurrentRecord().CurScore = CurrentRecord().TotalScore();
  if (HasFailed()) {
    // The order matters: a revival has to undo the thrower's going out before the players left are
    // counted, or a game without hits would end here.
    PutThrowerOut();
    SaveAllPlayer();
    hit.isGameFinish = PlayersLeft() == 0;
  }
}

// His partner goes with him.
void GameBullHunter::PutThrowerOut() {
  const GameMGR& manager = Manager();
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
    if (manager.SideOf(index) == manager.curOrderTeamIndex()) manager.getOrderPlayer(index)->State = GamePlayer::STATE::OUT;
}

// No game ends without a single hit: when the last side goes out then, everybody is back in.
void GameBullHunter::SaveAllPlayer() {
  const GameMGR& manager = Manager();
  // Last means last in throwing order. Without a hit on any side, those who failed earlier stay
  // out until this side fails too; a single hit anywhere, and nobody comes back.
  if (manager.curOrderTeamIndex() != manager.SideCount() - 1) return;
  for (int side = 0; side < manager.SideCount(); ++side)
    if (RecordOfSide(side).CurScore > 0) return;
  for (const auto& player : manager.OrderPlayers()) player->State = GamePlayer::STATE::ALIVE;
}

void GameBullHunter::FillResults(GameRecord& record) const {
  record.setCustomScoreValue(hitsLine, QString::number(record.CurScore));
  record.setCustomAwardValue(scoreLine, QString::number(Score2550(record)));
  BullAwards::Count(record);
}

// ---- What is shown and heard.

Steps GameBullHunter::WaitForShows() {
  if (HasFailed()) isDelayShowRemoveDart = false;
  if (hunt.isFailed) CallLater("HitFail", failSoundDelay, [] { GlobalPlaySoundsSystem::PlayOneShot("HitFail"); });
  co_await GameWithMarks::WaitForShows();
}

void GameBullHunter::StopShows() {
  GameWithMarks::StopShows();
  CancelCall("HitFail");
}

void GameBullHunter::RefreshScreen() {
  GameWithMarks::RefreshScreen();
  screen.aims = HasFailed() ? QStringList() : QStringList("BULL");
  ShowBullsPerRound();
  ShowHunt();
}

// In whole hits. Rounds that a waiting side has not thrown in yet, or sits out, don't lower its figure.
void GameBullHunter::ShowBullsPerRound() {
  for (int side = 0; side < Manager().SideCount(); ++side) {
    const GameRecord& record = RecordOfSide(side);
    // A side that has yet to throw has no valid round, and the 1 avoids a division by zero. The
    // division below is one of integers: 7 hits in 3 rounds show as 2.
    const int rounds = side == Manager().curOrderTeamIndex() ? record.GetRoundCount() : std::max(1, record.TotalVaildRounds());
    screen.Side(side).average = record.CurScore / rounds;
  }
}

void GameBullHunter::ShowHunt() {
  const int hits = CurrentRecord().CurScore;
  hunt.bullScore = Score2550(CurrentRecord());
  if (Manager().IsScoreBoardMode()) return;
  hunt.flames = hits >= hitsForBigFlames ? 2 : hits >= hitsForSmallFlames ? 1 : 0;
  hunt.isFailed = HasFailed();
  // Hit_Calculate puts out a thrower who fails, so one who has failed and isn't out has been
  // brought back by SaveAllPlayer().
  hunt.isRevived = HasFailed() && !CurrentPlayer().IsOut();
}

// Who is left is asked only after the wait: a step back starts its turn before it has brought anybody back in.
Steps GameBullHunter::ShowChallenger() {
  co_await Seconds{challengerDelay};
  // showChallenger is cleared only past this check, so a turn that ends within the first 4 seconds
  // leaves the sign for a later one.
  if (PlayersLeft() != 1 || CurrentPlayer().IsOut()) co_return;
  showChallenger = false;
  hunt.isChallengerShown = true;
  GlobalPlaySoundsSystem::PlayOneShot("Challenger");
  co_await Seconds{challengerShow};
  hunt.isChallengerShown = false;
}
