/*
 * Runs a basketball turn from the lead-in to the ranking. A dart is stamped with the clock when it
 * is made, priced by the rules when it is calculated, and summed up in the player's record, whose
 * CurScore and finishGamePassTime the ranking and the screen read later. A turn ends in
 * FinishTurn, after the last shows or on a timeout, and goes on from there to the next player, the
 * winner or, in parallel play, the wait for the other boards. The target game ranks by time and
 * the others by record, so IsForTime splits the path at many steps.
 */
#include "game/party/basketball/GameBasketball.h"
#include <numeric>
#include "engine/Preferences.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

// All in seconds.
constexpr double lastBallsFlight = 0.6;
constexpr double winnerSeconds = 8;
constexpr double onlineTargetWinnerSeconds = 5;
constexpr double instant = 0.001;

const QString scoreLine = QStringLiteral("SCORE");
const QString timeLine = QStringLiteral("TIME");

struct Ball : HitData {
  double passSeconds = 0;
};

// The cast holds because MakeHitData makes the darts of this game as Ball; a plain HitData here
// would be undefined behaviour.
double TimeOf(const HitData& dart) { return static_cast<const Ball&>(dart).passSeconds; }
bool HasTime(const GameRecord& record) { return record.finishGamePassTime < GameRecord::noPassTime; }

}  // namespace

GameBasketball::GameBasketball() {
  CustomMaxRounds = 1;
  for (const AwardKind& kind : awardKinds) activeAwards.Set(kind.award, false);
}

void GameBasketball::SetUp() {
  rules = BasketballRules::Of(GameType);
  MaxHit = rules.balls;
  TimeOutSecondsForNextPlayer = rules.seconds;
  winnerPanelSeconds = IsForTime() && Manager().IsParallel() ? onlineTargetWinnerSeconds : winnerSeconds;
  customScores = {IsForTime() ? CustomScore{timeLine, Texts::seconds} : CustomScore{scoreLine, Texts::pointsScored}};
  modeName = LocalizationHelper::Text(GameTable::Of(GameType).nameText);
  length = LocalizationHelper::Text(GameTable::Of(GameType).special.lengthText);
}

RecordPtr GameBasketball::MakeGameRecord(int) const { return std::make_shared<GameRecord>(GameType); }

HitPtr GameBasketball::MakeHitData() const {
  auto ball = std::make_shared<Ball>();
  ball->passSeconds = passSecondsForNextPlayer();
  return ball;
}

// ---- A turn.

void GameBasketball::OnNextPlayer(int newIndex) {
  Restart("LeadIn", LeadIn());
  SportGame::OnNextPlayer(newIndex);
}

Steps GameBasketball::LeadIn() {
  isLeadIn = true;
  count = 0;
  HoldDarts(true);
  ResetTimeOutForNextPlayer();
  co_await PlaySeconds(announcementSeconds);
  if (Manager().IsParallel()) co_await Until([] { return RoomLink::Get().AreAllReady(); });
  co_await CountIn();
  isLeadIn = false;
  // Reset a second time, so that the announcement, the wait for the other boards and the count-in
  // do not count as playing time.
  ResetTimeOutForNextPlayer();
  HoldDarts(false);
  GlobalPlaySoundsSystem::PlayOneShot("Whistle");
  RefreshScreen();
}

bool GameBasketball::AcceptsKey(Key key) const { return !IsTurnOver() && SportGame::AcceptsKey(key); }

void GameBasketball::Hit_Calculate(int hitIndex, HitData& hit) {
  SportGame::Hit_Calculate(hitIndex, hit);
  hit.score = hit.Row().isBull() ? rules.BasketValue(hitIndex, TimeOf(hit)) : 0;
  GameRecord& record = CurrentRecord();
  record.CurScore = record.TotalScore();
  const HitData* latest = CurrentRound().LastValidHit();
  // Overwritten with each dart, so after the last ball it holds the finishing time. Without a
  // valid dart it falls back to noPassTime, which HasTime reads as no time.
  record.finishGamePassTime = latest ? TimeOf(*latest) : GameRecord::noPassTime;
  NoteBall();
}

// His time counts only once he has said that he is done.
void GameBasketball::Hit_Calculate_ForParallel(qint64 uid, int, double passSeconds, HitData& hit) {
  GameRecord& record = *GameRecordMGR::Inst()->GetGameRecord(uid);
  // The time comes from another board: NaN and infinity become 0, and the rest is held between 0
  // and one day, so the pricing and the ranking get a finite number.
  const double passed = std::isfinite(passSeconds) ? std::clamp<double>(passSeconds, 0, BasketballRules::endlessSeconds) : 0;
  static_cast<Ball&>(hit).passSeconds = passed;
  // The record's count of valid darts less one serves as the index here; a count of 0 gives -1,
  // for which BasketValue returns 0.
  hit.score = hit.Row().isBull() ? rules.BasketValue(record.TotalVaildHits() - 1, passed) : 0;
  record.CurScore = record.TotalScore();
  NoteBall();
}

void GameBasketball::Hit_PlayEffect(int hitIndex, HitData& hit) {
  SportGame::Hit_PlayEffect(hitIndex, hit);
  // In ThreePoint the value depends on the index alone, so 0 will do as the time; a value of 2
  // marks the money ball.
  emit ballShot(hit.score, rules.mode == BasketballRules::ThreePoint && rules.BasketValue(hitIndex, 0) > 1);
}

Steps GameBasketball::WaitForShows() {
  // The clock stops before the wait, so the last ball's flight is not added to the time that is
  // reported afterwards.
  PauseTimeOutForNextPlayer();
  co_await PlaySeconds(lastBallsFlight);
}

// In the target game nobody has a clock. Once somebody is done, whoever rests too long throws no more.
void GameBasketball::OnOnlineParallelPlayerFinished() {
  if (IsForTime() && IsListening()) Restart("AwaitBall", AwaitBall());
}

Steps GameBasketball::AwaitBall() {
  co_await Seconds{RoomLink::longestWithoutBall};
  OnTimeoutForNextPlayer();
}

void GameBasketball::NoteBall() {
  // A ball only renews a wait that already runs. Before another player has finished there is none,
  // and a ball must not start one.
  if (IsRunning("AwaitBall")) Restart("AwaitBall", AwaitBall());
}

Steps GameBasketball::PassDartsLeft() {
  OnTimeoutForNextPlayer();
  co_return;
}

void GameBasketball::OnTimeoutForNextPlayer() {
  // The time of the latest ball is no finishing time here. With noPassTime the player ranks behind
  // those who threw all their balls.
  if (IsForTime()) CurrentRecord().finishGamePassTime = GameRecord::noPassTime;  // balls are left
  GlobalPlaySoundsSystem::PlayOneShot("Buzzer");
  FinishTurn();
}

void GameBasketball::FinishTurn() {
  // The wait must end with the turn, or it could run out later and call OnTimeoutForNextPlayer
  // once more.
  StopSteps("AwaitBall");
  PauseTimeOutForNextPlayer();
  if (HitData* last = CurrentRound().LastValidHit()) last->isGameFinish = true;
  RefreshScreen();
  if (Manager().IsParallel())
    DoWaitParallelPlayerFinished();
  else if (IsLastTurn())
    DoShowWiner();
  else
    Manager().DoNextPlayer(NextTurn().player);
}

void GameBasketball::DoWaitParallelPlayerFinished() {
  // When CloseTurn returns false, nothing is reported to the room.
  if (!CloseTurn()) return;
  RefreshScreen();
  const double passed = passSecondsForNextPlayer();
  // The target game reports the record's time, which is noPassTime if balls were left; the other
  // games report the seconds used and the seconds left, at least 0.
  if (IsForTime())
    RoomLink::Get().ParallelPlayerFinished(CurrentRecord().finishGamePassTime, {});
  else
    RoomLink::Get().ParallelPlayerFinished(passed, std::max(0.0, rules.seconds - passed));
}

// ---- The ranking.

QList<int> GameBasketball::Ranked() const {
  QList<int> order(Manager().GetGamePlayerCount());
  std::iota(order.begin(), order.end(), 0);
  // By time the best comes first at once, and equal times keep the throwing order. Otherwise the
  // worst comes first and the list is turned round: records that compare like 10, 12 and 10 are
  // sorted to 0, 2, 1 and end as 1, 2, 0.
  std::ranges::stable_sort(order, [this](int first, int second) {
    const GameRecord &a = *Manager().RecordOf(first), &b = *Manager().RecordOf(second);
    return IsForTime() ? IsBetter(a, b) : IsBetter(b, a);
  });
  if (!IsForTime()) std::ranges::reverse(order);  // so of equal records the later one leads
  return order;
}

bool GameBasketball::IsBetter(const GameRecord& a, const GameRecord& b) const {
  return IsForTime() ? a.finishGamePassTime < b.finishGamePassTime : a.CompareTo(b) > 0;
}

void GameBasketball::OnRanking() {
  // Ranked returns positions in the throwing order, so the records have to be fetched in that
  // order too for records[index] to match.
  const Records records = GameRecordMGR::Inst()->GetGameRecordsByIndex();
  Records ranked;
  for (const int index : Ranked()) {
    GameRecord& record = *ranked.emplace_back(records[index]);
    record.setCustomScoreValue(scoreLine, QString::number(record.CurScore));
    record.setCustomScoreValue(timeLine, HasTime(record) ? QString::number(record.finishGamePassTime, 'f', 1) : "-");
  }
  GameRecordMGR::Inst()->SetRanking(std::move(ranked),
                                    [this](const GameRecord& a, const GameRecord& b) { return IsBetter(a, b); });
}

// ---- What is shown.

void GameBasketball::RefreshScreen() {
  SportGame::RefreshScreen();
  screen.litFields = isLeadIn ? QStringList() : QStringList{"25", "BULL"};
  ballsLeft = IsForTime() ? BallsLeftOf(CurrentRound()) : QString();
  ShowClock();
  ShowRack();
  ShowStanding();
}

// It stands until the next full second, so it shows what holds from an instant on.
void GameBasketball::ShowClock() {
  // The instant carries a call that comes slightly early over the full second: in a 30 s game,
  // 0.9995 s passed become 1.0005, and the clock shows 29 instead of 30.
  const double passed = passSecondsForNextPlayer() + instant;
  seconds = IsForTime() ? int(passed) : std::max(0, rules.seconds - int(passed));
  // After 3 of 10 balls this is 0.7; with 15 of 60 seconds left it is 0.25.
  remaining = IsForTime() ? 1 - double(DartsThrown()) / MaxHit : double(seconds) / rules.seconds;
  // The number of darts thrown is also the index of the next ball. Once the balls are used up it
  // is out of range, and the value shown is 0.
  basketValue = rules.BasketValue(DartsThrown(), passed);
}

void GameBasketball::ShowRack() {
  if (rules.mode != BasketballRules::ThreePoint) return;
  constexpr int size = BasketballRules::ballsInARack;
  // After the 25th ball 25 / 5 would point at a sixth rack; the limit of 24 keeps the fifth on
  // screen.
  const int index = std::min(DartsThrown(), MaxHit - 1) / size;
  QList<int> balls;
  // With 7 darts thrown the second rack holds balls 5 to 9 and reads 0, 0, 1, 1, 2.
  for (int ball = index * size; ball < (index + 1) * size; ++ball)
    balls << (ball < DartsThrown() ? 0 : rules.BasketValue(ball, 0));
  rackNumber = index + 1;
  rack = balls;
}

void GameBasketball::ShowStanding() {
  const QString key = GameTypeExtends::Name(GameType);
  QString name = Preferences::GetString(key + "_NAME");
  int score = Preferences::GetInt(key);
  QList<int> order = Ranked();
  if (IsForTime() && !IsTurnOver() && !IsLastTurn()) {
    std::ranges::sort(order);  // there are no times to compare yet
  } else if (const int leader = Manager().RecordOf(order.first())->CurScore; !name.isEmpty() && leader > score) {
    // A leader who has passed the stored best score stands in for it on screen. Nothing is written
    // to Preferences here, and without a stored name the best stays empty.
    name = Manager().getOrderPlayer(order.first())->name();
    score = leader;
  }
  standing = order;
  bestName = name;
  bestScore = score;
}

// The target game's figure of points and time: 12 points in 25 seconds are 12975. Before it stand the balls that are left
// to a player at another board.
std::optional<QString> GameBasketball::LineUnderName(int side) const {
  const GameRecord& record = RecordOfSide(side);
  if (!IsForTime() || record.roundDatas.empty()) return QString();
  const bool isElsewhere = Manager().IsParallel() && side != Manager().curOrderPlayerIndex();
  QStringList parts;
  if (isElsewhere) parts << BallsLeftOf(record.roundDatas.back());
  // One point outweighs 999 whole seconds. For the player at this board the figure goes away when
  // the turn ends with balls left, as the record then has no time; for one elsewhere the latest
  // ball is enough.
  if (const HitData* latest = record.roundDatas.back().LastValidHit(); latest && (isElsewhere || HasTime(record)))
    parts << QString::number(1000 * (record.CurScore + 1) - int(TimeOf(*latest)));
  return parts.join("  ·  ");
}

QString GameBasketball::BallsLeftOf(const RoundData& turn) const {
  return QStringLiteral("%1/%2").arg(std::max(0, MaxHit - turn.VaildHitCount())).arg(MaxHit);
}
