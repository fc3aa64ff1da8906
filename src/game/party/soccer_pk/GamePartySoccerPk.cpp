/*
 * Runs the turns of a shoot-out on two sets of steps. Under the name Wheel, KickOff, Swing and
 * ComeToRest move the arrow, and the first dart fixes the penalty from where it will rest. Under
 * the name Shoot, the ball is shown after the turn's shows. Goals are worked out from the darts by
 * Penalty, so CurScore has them at once, while the list on the screen waits until Shoot has set
 * isShot on the last dart.
 */
#include "game/party/soccer_pk/GamePartySoccerPk.h"
#include "engine/Random.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int usualRounds = 5;
constexpr int penaltiesInResult = 5;
constexpr double degreesPerSecond = 120;

// All in seconds.
constexpr double kickOffSeconds = 1.2;
constexpr double swingSeconds = 180 / degreesPerSecond;
constexpr double stopSeconds = 1;
constexpr double beforeRunUp = 0.6;  // the sum can be read
constexpr double runUpSeconds = 0.8;
constexpr double flightSeconds = 0.8;
constexpr double settleSeconds = 0.4;
constexpr double saveSeconds = 2;
constexpr double verdictSeconds = 2;
constexpr double resultSeconds = 5;

const QString scoreLine = QStringLiteral("SCORE");
const QString goalLine = QStringLiteral("GOAL");
const QString failLine = QStringLiteral("FAIL");

// Where the arrow stands after it has gone so many degrees to and fro.
double AngleAfter(double way) { return 180 - std::abs(180 - std::fmod(way, 360)); }

QVariantList ToVariants(const QList<bool>& goals) { return {goals.begin(), goals.end()}; }

}  // namespace

GamePartySoccerPk::GamePartySoccerPk() {
  repeatsShowsAfterBounce = true;
  takesOkWhileHeld = true;
  winnerPanelSeconds = resultSeconds;
  rankingView = "Game/SoccerRanking";
  customScores = {{scoreLine, Texts::pointsScored}};
  customAwards = {{{goalLine, Texts::goal}}, {{failLine, Texts::noGoal}}};
}

void GamePartySoccerPk::SetUp() { CustomMaxRounds = usualRounds; }
// Penalty casts the darts of a round to PenaltyDart unchecked, so no other kind may be made here.
HitPtr GamePartySoccerPk::MakeHitData() const { return std::make_shared<PenaltyDart>(); }
RecordPtr GamePartySoccerPk::MakeGameRecord(int) const { return std::make_shared<GameRecord>(GameType); }

// ---- The darts.

void GamePartySoccerPk::OnNextPlayer(int newIndex) {
  SportGame::OnNextPlayer(newIndex);
  Restart("Wheel", KickOff());
}

// From the last dart to the prompt nothing counts, but a film can be skipped.
bool GamePartySoccerPk::AcceptsKey(Key key) const {
  if (IsTurnOver()) {
    if (!IsPrompted() && !(key == Key::OK && screen.isAwardFilmShown)) return false;
    // A last dart that is a miss already can't bounce out. A decided turn has at least one dart,
    // so there is a last one.
    if (key == Key::BounceOut && CurrentRound().LastValidHit()->isMiss) return false;
  }
  return SportGame::AcceptsKey(key);
}

void GamePartySoccerPk::DoNextPlayer() {
  if (screen.isAwardFilmShown)
    SkipFilm();  // the shot is still to come
  else
    SportGame::DoNextPlayer();
}

void GamePartySoccerPk::Hit_Calculate(int hitIndex, HitData& hit) {
  SportGame::Hit_Calculate(hitIndex, hit);
  // Set before the goals are counted, because the sums are made from the scores.
  hit.score = GetScore(hit.Row());
  CurrentRecord().CurScore = int(Penalty::AllOf(CurrentRecord()).count(true));
  // With no dart left in the turn the wheel swings again. A first dart has no penalty yet and
  // stops it; later darts find that penalty and leave the wheel alone.
  if (DartsThrown() == 0)
    Restart("Wheel", Swing());
  else if (!Penalty::Of(CurrentRound()))
    StopWheel(hit);
}

// ---- The wheel.

Steps GamePartySoccerPk::KickOff() {
  angle = 0;
  range = QList<int>();
  isKickOff = false;
  HoldDarts(true);
  co_await PlaySeconds(announcementSeconds);
  isKickOff = true;
  GlobalPlaySoundsSystem::PlayOneShot("Whistle");
  co_await PlaySeconds(kickOffSeconds);
  isKickOff = false;
  co_await Swing();
}

// Not folded back: after 2 s it is 240, which AngleAfter turns into 120 on the way back.
double GamePartySoccerPk::WayOfWheel() const { return degreesPerSecond * (PlayTime() - swingStart); }

Steps GamePartySoccerPk::Swing() {
  // The start is dated back so that the arrow goes on from where it stands: at 60 degrees it lies
  // 0.5 s in the past. From there it moves towards 180.
  swingStart = PlayTime() - angle / degreesPerSecond;
  range = QList<int>();
  HoldDarts(false);
  while (true) {
    GlobalPlaySoundsSystem::PublicPlayAudio("SoccerWheel");
    // The angle comes from the time since swingStart, not from the share of this sweep, so the
    // sweeps join without a jump.
    co_await Drive(swingSeconds, [this](double) { angle = AngleAfter(WayOfWheel()); });
  }
}

// The dart's moment decides: the arrow slows down evenly from there.
void GamePartySoccerPk::StopWheel(HitData& hit) {
  const bool isGiven = Random::IsGiven("angle");
  // A given angle is approached from the folded one, as the way itself may be many sweeps long.
  const double from = isGiven ? angle.value() : WayOfWheel();
  // Slowing evenly from 120 degrees a second to 0 within 1 s takes 60 degrees. From 150 the way
  // ends at 210, which is 150 again after the turn at 180.
  const double to = isGiven ? Random::Between(0, 180, "angle") : from + degreesPerSecond * stopSeconds / 2;
  static_cast<PenaltyDart&>(hit).penalty = Penalty::At(AngleAfter(to));
  Restart("Wheel", ComeToRest(from, to));
}

Steps GamePartySoccerPk::ComeToRest(double from, double to) {
  HoldDarts(true);
  // Over 60 degrees this curve starts at the wheel's own 120 a second and ends at none; half the
  // time covers 45 of them.
  co_await Drive(stopSeconds, [=, this](double share) { angle = AngleAfter(std::lerp(from, to, share * (2 - share))); });
  // The first dart must still be in the round, with the penalty StopWheel gave it.
  const Penalty& penalty = *Penalty::Of(CurrentRound());
  path = penalty.path;
  range = QList{penalty.least, penalty.most};
  HoldDarts(false);
}

// ---- The shot.

Steps GamePartySoccerPk::Shoot() {
  constexpr double whole = runUpSeconds + flightSeconds + settleSeconds;
  // Moves shot through one stretch of the 2 s: the run-up ends at 0.4, the flight at 0.8. The
  // inner function copies start and seconds, as it runs after this one has returned.
  auto part = [this](double start, double seconds) {
    return Drive(seconds, [=, this](double share) { shot = (start + share * seconds) / whole; });
  };
  co_await PlaySeconds(beforeRunUp);
  ShowTipsHandler::EndEffect();  // it lies over the kicker's feet
  co_await part(0, runUpSeconds);
  GlobalPlaySoundsSystem::PublicPlayAudio("SoccerKick");
  co_await part(runUpSeconds, flightSeconds);
  GlobalPlaySoundsSystem::PublicPlayAudio(scores ? "SoccerGoal" : "SoccerSave");
  co_await part(runUpSeconds + flightSeconds, settleSeconds);
  // A save lasts 2 s from the end of the flight, and 0.4 of them have passed.
  if (!scores) co_await PlaySeconds(saveSeconds - settleSeconds);

  // The dart has noted the round limit, so an extra round goes when it is taken back. With the dart itself it would come too
  // early: the screen would tell how the shot ends.
  static_cast<PenaltyDart&>(*CurrentRound().LastValidHit()).isShot = true;
  CheckIsDraw();
  RefreshScreen();

  co_await PlaySeconds(verdictSeconds);
  isDelayShowRemoveDart = false;
  // The override of AfterShows only starts these steps, so the base's part has to follow here.
  SportGame::AfterShows();
}

void GamePartySoccerPk::StopShows() {
  SportGame::StopShows();
  StopSteps("Shoot");
  if (!HasWinner()) shot = 0;
}

// ---- The end. A shot counts as soon as its darts are in, also for who leaves before it is shown.

bool GamePartySoccerPk::IsEndEarly() const {
  if (!Penalty::IsDecided(CurrentRound())) return false;
  // From the fifth round on, this needs the round's last turn and sides that aren't level; before
  // that, a lead out of reach is enough.
  return Manager().curGameRoundIndex() + 1 >= usualRounds ? IsLastTurn() && !IsLevel() : CheckIsOver();
}

// One side can't catch up any more.
bool GamePartySoccerPk::CheckIsOver() const {
  const auto isBeaten = [](int side) {
    const GameRecord& record = RecordOfSide(side);
    // Goals plus penalties still to come: 1 goal after 4 penalties can become 1 + 5 - 4 = 2 at
    // most, which is beaten by 3.
    return record.CurScore + usualRounds - Penalty::AllOf(record).size() < RecordOfSide(1 - side).CurScore;
  };
  return isBeaten(0) || isBeaten(1);
}

// After a level last round there is another, which isn't added before the shot has been shown.
bool GamePartySoccerPk::IsDecided() const { return SportGame::IsDecided() && (HasWinner() || IsWon()); }

// ---- What is shown.

QList<bool> GamePartySoccerPk::ShownGoals(int side) const {
  const GameRecord& record = RecordOfSide(side);
  QList<bool> goals = Penalty::AllOf(record);
  // A decided last round is also the last entry of the list, so removeLast hides just the shot
  // that hasn't been shown.
  if (const RoundData& last = record.roundDatas.back(); Penalty::IsDecided(last) && !Penalty::IsTaken(last)) goals.removeLast();
  return goals;
}

QString GamePartySoccerPk::RoundWords(const RoundData& darts, int, int) const { return QString::number(Penalty::Sum(darts)); }

void GamePartySoccerPk::RefreshScreen() {
  SportGame::RefreshScreen();
  sum = Penalty::Sum(CurrentRound());
  // This can be true before the turn is decided and turn false again: in a range of 10 to 30, a
  // second dart of 20 scores, and a third of 15 makes it 35.
  scores = Penalty::IsInRange(CurrentRound());
  isTaken = Penalty::IsTaken(CurrentRound());
  goals = QVariantList{ToVariants(ShownGoals(0)), ToVariants(ShownGoals(1))};
}

void GamePartySoccerPk::FillResults(GameRecord& record) const {
  const int goals = int(Penalty::AllOf(record).count(true));
  record.setCustomScoreValue(scoreLine, QString::number(record.CurScore, 'f', 2));
  record.setCustomAwardValue(goalLine, QString::number(goals));
  record.setCustomAwardValue(failLine, QString::number(record.TotalVaildRounds() - goals));
}

void GamePartySoccerPk::OnRanking() {
  Rank([](const GameRecord& a, const GameRecord& b) { return a.CurScore > b.CurScore; });
  // Comes after Rank, because ResultOf takes the winner from the front of the ranking.
  result = QVariantList{ResultOf(0), ResultOf(1)};
  for (const RecordPtr& record : GameRecordMGR::Inst()->rankingRecords) record->details = {{"sides", result.value()}};
}

QVariantMap GamePartySoccerPk::ResultOf(int side) const {
  const GameMGR& manager = Manager();
  QStringList names;
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
    if (manager.SideOf(index) == side) names << manager.getOrderPlayer(index)->name();

  const QList<bool> taken = Penalty::AllOf(RecordOfSide(side));
  QVariantList lastGoals;
  // The newest comes first: after seven penalties these are rounds 7, 6, 5, 4 and 3.
  for (int round = int(taken.size()); round > 0 && lastGoals.size() < penaltiesInResult; --round) lastGoals << taken[round - 1];
  const int winner = manager.getPlayerIndexByUid(GameRecordMGR::Inst()->rankingRecords.front()->uid);
  return {{"names", names},
          {"color", screen.Side(side).color.value()},
          {"score", RecordOfSide(side).CurScore},
          {"goals", lastGoals},
          {"wins", manager.SideOf(winner) == side}};
}
