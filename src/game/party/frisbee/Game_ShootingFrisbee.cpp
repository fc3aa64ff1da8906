/*
 * Runs a shooting game in which each dart of a turn gets a frisbee of its own. Three named step
 * sequences carry it: "Launch" waits, sends the frisbee off and lights the targets, "Flight" moves
 * or bursts it, and "Verdict" shows the word for the dart. Hit_Calculate judges a dart by the
 * targets lit at that moment and then sets up the next launch, which replaces the pending one.
 * Scores are counted anew from the marks on the darts, so an undo needs no bookkeeping of its own.
 */
#include "game/party/frisbee/Game_ShootingFrisbee.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/framework/records/MarksByDart.h"
#include "game/presentation/screen/Aim.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

using Aim::bull;

// CheckEndGame raises the limit when the leaders are level, so SetUp has to set it anew.
constexpr int usualRounds = 7;

// All in seconds.
constexpr double launchAfterDart = 3;
constexpr double launchAfterUndo = 1;
constexpr double flightSeconds = 2.95;
constexpr double targetsDelay = 0.1;
constexpr double autoMissDelay = 0.1;
constexpr double burstSeconds = 0.5;
constexpr double verdictSoundDelay = 1;
constexpr double verdictSeconds = 2;

const QString hitsLine = QStringLiteral("HITS");
const QString hitRateLine = QStringLiteral("HIT RATE");

// One of the arcs into which the board is divided, clockwise from 12, and the bull.
QList<int> DrawTargets(int size) {
  static const QList<int> numbers = {12, 5, 20, 1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9};
  // The size must lie between 1 and 20. With 5 there are four groups, and a draw of 2 gives 2, 17,
  // 3, 19, 7 and the bull. If the size doesn't divide 20, the numbers left at the end of the list
  // are never drawn.
  return numbers.mid(size * Random::Below(int(numbers.size()) / size, "group"), size) << bull;
}

QString VerdictOf(const HitData& dart) {
  if (!dart.isMark) return LocalizationHelper::Text(Texts::missWord);
  // The bull is asked about first, so any part of it reads as a single.
  const bool isSingle = dart.Row().isBull() || dart.Row().isSingle();
  return LocalizationHelper::Text(isSingle ? Texts::single : dart.Row().isDouble() ? Texts::dbl : Texts::triple).toUpper();
}

}  // namespace

Game_ShootingFrisbee::Game_ShootingFrisbee() {
  delaySecondsToShowWiner = verdictSeconds;
  customScores = {{hitsLine, Texts::hits}};
  customAwards = {{{hitRateLine, Texts::frisbeeHitRate}}};
  flight = -1;
}

void Game_ShootingFrisbee::SetUp() { CustomMaxRounds = usualRounds; }

RecordPtr Game_ShootingFrisbee::MakeGameRecord(int index) const {
  RecordPtr record = SportGame::MakeGameRecord(index);
  // The score counts up from a negative start: with a handicap of 3, five hits make 2.
  record->InitScore = record->CurScore = -record->InitScore;  // a handicap is taken off
  return record;
}

// ---- The rules.

void Game_ShootingFrisbee::OnNextPlayer(int newIndex) {
  SportGame::OnNextPlayer(newIndex);
  ClearSky();
  replayedHits.clear();
  // After a step back the round still holds its darts, and they are calculated again. The targets
  // they were thrown at are gone by then, so their marks are noted here first.
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) replayedHits << dart->isMark;
  LaunchAfter(announcementSeconds, true);
}

void Game_ShootingFrisbee::OnBackToPrePlayer() {
  SportGame::OnBackToPrePlayer();
  LaunchAfter(launchAfterDart);
}

void Game_ShootingFrisbee::Hit_Calculate(int hitIndex, HitData& hit) {
  SportGame::Hit_Calculate(hitIndex, hit);
  // A replayed dart takes its old mark, and value() gives false past the end of the list. While
  // nothing is lit the targets are empty, so no dart can hit.
  if (!hit.isBack) hit.isMark = isOnBackToPrePlayer ? replayedHits.value(hitIndex) : targets.value().contains(hit.Row().number);
  GameRecord& record = CurrentRecord();
  // Counted from all valid darts and not added up. It must be done before CheckEndGame, which
  // compares these scores.
  record.CurScore = record.InitScore + int(std::ranges::count_if(record.ValidDarts(), &HitData::isMark));
  if (EndsLastRound()) CheckEndGame(hit);
  LaunchAfter(hit.isBack ? launchAfterUndo : launchAfterDart);
}

void Game_ShootingFrisbee::TakeBack(const HitData& dart) {
  SportGame::TakeBack(dart);
  ClearSky();
}

// One frisbee only.
Steps Game_ShootingFrisbee::PassDartsLeft() {
  Manager().DoHit(KeyCode::miss);
  co_return;
}

bool Game_ShootingFrisbee::EndsLastRound() const {
  const GameMGR& manager = Manager();
  // The round index starts at 0, so with a limit of 7 the last round is index 6.
  if (DartsThrown() < MaxHit || manager.curGameRoundIndex() + 1 < CustomMaxRounds) return false;
  // A side still to come in this round keeps the game open, unless it is already out. In extra
  // rounds the last leader to throw may thus not be the last side in the order.
  for (int side = manager.curOrderTeamIndex() + 1; side < manager.SideCount(); ++side)
    if (!manager.getOrderPlayer(manager.ThrowerOf(side, manager.curGameRoundIndex()))->IsOut()) return false;
  return true;
}

// The dart has noted the round limit and who was out, so an undo or a bounce-out gives both back.
void Game_ShootingFrisbee::CheckEndGame(HitData& hit) {
  const GameMGR& manager = Manager();
  QList<int> scores;
  for (int side = 0; side < manager.SideCount(); ++side) scores << RecordOfSide(side).CurScore;
  const int top = std::ranges::max(scores);
  hit.isGameFinish = scores.count(top) == 1;
  if (hit.isGameFinish) return;
  // Scores of 9, 9 and 7 after round 7 raise the limit to 8 and put the third side out; 9, 8 and 7
  // would have ended the game. The same check runs again at the end of each extra round.
  ++CustomMaxRounds;
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
    if (scores[manager.SideOf(index)] < top) manager.getOrderPlayer(index)->State = GamePlayer::STATE::OUT;
}

void Game_ShootingFrisbee::FillResults(GameRecord& record) const {
  // The rate is counted from the darts, so a handicap lowers the hits shown but not the rate. The
  // max() avoids a division by zero when there are no darts.
  const auto hits = std::ranges::count_if(record.ValidDarts(), &HitData::isMark);
  record.setCustomScoreValue(hitsLine, QString::number(record.CurScore));
  record.setCustomAwardValue(hitRateLine, QString::number(qRound(100.0 * hits / std::max(1, record.TotalVaildHits()))) + '%');
}

void Game_ShootingFrisbee::OnRanking() {
  Rank([](const GameRecord& a, const GameRecord& b) { return a.CurScore > b.CurScore; });
}

// ---- The frisbee.

void Game_ShootingFrisbee::LaunchAfter(double seconds, bool countsIn) {
  StopSteps("Launch");
  count = 0;
  // Until the targets are lit no dart is accepted. When the turn is over no launch follows that
  // could lift the hold, so it is lifted here.
  HoldDarts(!IsTurnOver());
  if (!IsTurnOver()) StartSteps("Launch", Launch(seconds, countsIn));
}

// Any dart ends it, so only a frisbee that nobody shoots at becomes a miss.
Steps Game_ShootingFrisbee::Launch(double seconds, bool countsIn) {
  co_await PlaySeconds(seconds);
  if (countsIn) co_await CountIn();
  // The last dart's verdict, or a frisbee it missed, may still be there.
  ClearSky();
  // The flight has its own name, so a hit can replace it without touching the launch.
  StartSteps("Flight", Fly());
  GlobalPlaySoundsSystem::PublicPlayAudio("FrisbeeShootSound");
  co_await PlaySeconds(targetsDelay);
  Light(DrawTargets(ChosenNumber()));
  HoldDarts(false);
  // The miss comes 0.1 + 2.95 - 0.1 + 0.1 = 3.05 seconds after the start, a tenth of a second
  // after the landing.
  co_await PlaySeconds(flightSeconds - targetsDelay + autoMissDelay);
  // This must stay the last step: the miss leads to Hit_Calculate, whose LaunchAfter stops this
  // very sequence.
  Manager().DoHit(KeyCode::miss);
}

Steps Game_ShootingFrisbee::Fly() {
  co_await Drive(flightSeconds, [this](double share) { flight = share; });
  Land();
}

Steps Game_ShootingFrisbee::Burst() {
  // Flight keeps its last value until Land, so the frisbee bursts where it was hit.
  isShotDown = true;
  co_await PlaySeconds(burstSeconds);
  Land();
}

void Game_ShootingFrisbee::Land() {
  flight = -1;
  Light({});
}

void Game_ShootingFrisbee::ClearSky() {
  // The steps are stopped first, or one still running could set the flight again after Land.
  // "Launch" is not stopped here, because it calls this method itself.
  StopSteps("Flight");
  StopSteps("Verdict");
  Land();
  isShotDown = false;
  verdict = QString();
}

// ---- What is shown and heard.

void Game_ShootingFrisbee::Light(const QList<int>& numbers) {
  QStringList fields;
  for (const int number : numbers) fields << Aim::FieldsOf(number);
  targets = numbers;
  screen.litFields = fields;
}

void Game_ShootingFrisbee::Hit_PlaySound(int hitIndex, HitData& hit) {
  if (hit.isMiss)
    SportGame::Hit_PlaySound(hitIndex, hit);
  else
    GlobalPlaySoundsSystem::PublicPlayAudio("FrisbeeGun");
}

void Game_ShootingFrisbee::Hit_PlayEffect(int hitIndex, HitData& hit) {
  if (isOnBackToPrePlayer) return;
  SportGame::Hit_PlayEffect(hitIndex, hit);
  // A dart on an unlit number is no miss to the board, so the gun fires although the shot doesn't
  // count.
  if (!hit.isMiss) emit gunFired();
  if (hit.isMark) Restart("Flight", Burst());
  Restart("Verdict", ShowVerdict(hit.isMark, VerdictOf(hit)));
}

Steps Game_ShootingFrisbee::ShowVerdict(bool isHit, QString word) {
  // The word stands for 2 seconds with its sound halfway, and so is gone before the next launch, 3
  // seconds after the dart.
  verdict = word;
  co_await PlaySeconds(verdictSoundDelay);
  GlobalPlaySoundsSystem::PublicPlayAudio(isHit ? "FrisbeeHit" : "FrisbeeMiss");
  co_await PlaySeconds(verdictSeconds - verdictSoundDelay);
  verdict = QString();
}

QString Game_ShootingFrisbee::RoundWords(const RoundData& darts, int, int) const {
  return QString::number(std::ranges::count_if(darts.VaildHitDatas, &HitData::isMark));
}

void Game_ShootingFrisbee::RefreshScreen() {
  SportGame::RefreshScreen();
  screen.roundMarks = MarksByDart(CurrentRecord(), [](const HitData& dart) { return int(dart.isMark); });
}
