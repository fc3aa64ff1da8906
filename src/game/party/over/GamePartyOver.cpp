/*
 * Plays a game in which the total of a turn is measured against a target left by the turns before,
 * while the score climbs from 20 to at most 100. No board is kept: BoardWith rebuilds it from the
 * records, and RefreshScreen does so without and with the current turn to see what that turn has
 * changed. The states it sets then steer the sounds and the pass, which throws the last turn's
 * darts once more.
 */
#include "game/party/over/GamePartyOver.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int initScore = 20;
constexpr int finishedScore = 100;

// All in seconds.
constexpr double betweenPassDarts = 2;
constexpr double verdictDelay = 0.35;

// It reads as what it adds to the turn.
struct OverDart : HitData {
  QString ToString() const override {
    return Row().isSegment() ? QString::number(OverManager::PointsOf(Row())) : HitData::ToString();
  }
};

}  // namespace

GamePartyOver::GamePartyOver() {
  CustomMaxRounds = OverManager::rounds;
  savesStatistics = false;
}

QString GamePartyOver::GetGameTitleName() const { return LocalizationHelper::Text(Texts::party); }
HitPtr GamePartyOver::MakeHitData() const { return std::make_shared<OverDart>(); }

RecordPtr GamePartyOver::MakeGameRecord(int) const {
  auto record = std::make_shared<GameRecord>(GameType);
  record->InitScore = record->CurScore = initScore;
  return record;
}

// ---- The rules.

void GamePartyOver::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  GameRecord& record = CurrentRecord();
  // A dart that would go past 100 scores nothing and counts as a miss: at 90, one worth 10 makes
  // exactly 100 and stands, one worth 15 doesn't.
  if (const int points = GetScore(hit.Row()); initScore + record.TotalScore() + points > finishedScore)
    hit.isMiss = hit.isPass = true;
  else
    hit.score = points;
  // Summed from the start each time and not added to, so it follows whatever darts the record
  // holds.
  record.CurScore = initScore + record.TotalScore();
}

OverManager GamePartyOver::BoardWith(const RoundData& thisTurn) {
  const GameMGR& manager = Manager();
  const int players = manager.GetGamePlayerCount();
  OverManager board(players);
  // Turns are numbered straight through: with 3 players, turn 7 belongs to player 1 in round 2.
  // The loop stops short of the current turn, which the caller supplies, empty or as thrown.
  for (int turn = 0; turn < manager.curGameRoundIndex() * players + manager.curOrderPlayerIndex(); ++turn)
    board.AddTurn(manager.RecordOf(turn % players)->roundDatas[turn / players], turn % players, turn / players);
  board.AddTurn(thisTurn, manager.curOrderPlayerIndex(), manager.curGameRoundIndex());
  return board;
}

// ---- The pass.

void GamePartyOver::DoPass() {
  if (!isPassOffered || !screen.canPassTurn) return;
  QStringList keyCodes;
  // The codes are copied out first, because the last turn changes as soon as the new darts go in.
  for (const HitPtr& dart : LastTurn().VaildHitDatas) keyCodes << dart->thrownKeyCode;
  StartSteps("Pass", ThrowAgain(keyCodes));
}

// No other dart gets in between.
Steps GamePartyOver::ThrowAgain(QStringList keyCodes) {
  // The list must hold at least one dart. A pause follows only if the dart was accepted and
  // another is left, so none comes after the last. The list is passed by value, since these steps
  // outlive the call that started them.
  while (Manager().DoHit(keyCodes.takeFirst()) && !keyCodes.isEmpty()) {
    HoldDarts(true);
    co_await PlaySeconds(betweenPassDarts);
    HoldDarts(false);
  }
}

void GamePartyOver::TakeBack(const HitData& dart) {
  GameBase::TakeBack(dart);
  StopSteps("Pass");
  // The pass may have been stopped in its pause, with the hold still on, and nothing else would
  // then lift it.
  HoldDarts(false);
}

// ---- What is shown and heard.

QString GamePartyOver::DartWords(const HitData& dart) const {
  return dart.Row().isBull() ? QStringLiteral("S-BULL") : dart.LongText();
}

std::optional<QString> GamePartyOver::LineUnderName(int side) const {
  return LocalizationHelper::Text(Texts::total) + ' ' + QString::number(RecordOfSide(side).CurScore);
}

void GamePartyOver::Hit_PlaySound(int hitIndex, HitData& hit) {
  GameBase::Hit_PlaySound(hitIndex, hit);
  const int total = OverManager::TotalOf(CurrentRound());
  // The cheer comes only with the dart that crosses the target: at 60, a turn going from 40 to 70
  // is cheered, and from 70 to 80 is not. Reaching exactly 60 isn't enough.
  if (isLost || (total > target && total - OverManager::PointsOf(hit.Row()) <= target))
    GlobalPlaySoundsSystem::PublicPlayAudio(isLost ? "OverTopple" : "OverCheer", verdictDelay);
}

void GamePartyOver::RefreshScreen() {
  GameBase::RefreshScreen();
  const int thrower = Manager().curOrderPlayerIndex();
  // The difference between the two boards is what this turn did. The target is taken from the
  // first, so the turn's own darts can't move it.
  const OverManager before = BoardWith({}), board = BoardWith(CurrentRound());
  QList<int> allTotals, allBalls;
  for (const OverManager::Player& player : board.players) {
    allTotals << player.total;
    allBalls << player.ballsLeft;
  }
  QVariantList marks;
  for (int round = 0; round <= Manager().curGameRoundIndex(); ++round)
    marks << QVariant(board.players[thrower].marks[round] ? QStringList("^") : QStringList());

  target = before.TargetScore;
  totals = allTotals;
  balls = allBalls;
  rounds = marks;
  // A ball fewer than before the turn means that this turn cost it.
  isLost = board.players[thrower].ballsLeft < before.players[thrower].ballsLeft;
  // The offer ends with the first dart of the turn, so DoPass can't start again while its own
  // darts are going in.
  isPassOffered = board.PassWiner == thrower && DartsThrown() == 0;
  passTotal = isPassOffered ? OverManager::TotalOf(LastTurn()) : 0;
}
