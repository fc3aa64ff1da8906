/*
 * Plays a turn as up to three batters whose places are worked out anew from the turn's valid
 * darts, so a dart taken back needs no undoing of its own. Hit_Calculate turns places into runs
 * and decides whether the game is over. The other Hit methods then start the named steps Run and
 * ShowResult and the delayed BaseCall, which only show and sound what the rules have settled.
 * WaitForShows holds the game until the first two are through, and StopShows ends all three and
 * clears what they had on the screen.
 */
#include "game/party/baseball/GamePartyBaseball.h"
#include <numeric>
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/party/PartyResults.h"
#include "game/party/baseball/BaseballRules.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

using namespace BaseballRules;

namespace {

constexpr int innings = 9;

// All in seconds.
constexpr double flightSeconds = 0.5;
constexpr double beforeBaseCall = 1;
constexpr double callSeconds = 1.5;
constexpr double fireworkSeconds = 4;
constexpr double scoreSeconds = 1.5;
constexpr double forwardSeconds = 0.5;
constexpr double backwardSeconds = forwardSeconds / 3;

// What a batter can come to. No dart makes him walk.
enum Result { Out, Walk, Single, Double, Triple, HomeRun };

// In the order of Result, which indexes this list and also the record's customAwards; a new result
// has to go into both at the same place.
constexpr struct {
  const char* name;
  int text;
  const char* call = "";    // a second after the dart
  const char* effect = "";  // with the result on the screen
} results[] = {
    {"OUT", Texts::out, "", "BaseballOut"},
    {"WALK", Texts::walk},
    {"SINGLE", Texts::singleHit, "OneBaseAudioClip"},
    {"DOUBLE", Texts::doubleHit, "TwoBaseAudioClip"},
    {"TRIPLE", Texts::tripleHit, "ThreeBaseAudioClip"},
    {"HOME RUN", Texts::homeRun, "", "BaseballHomeRun"},
};

// Relies on isMark, so Hit_Calculate must have run for the dart. The ring alone names the hit: a
// single on the first pair of numbers moves three bases but is still a SINGLE.
Result ResultOf(const HitData& dart) {
  if (!dart.isMark) return Out;
  return dart.Row().isBull() ? HomeRun : Result(Single + dart.Row().multiplier - 1);
}

// For BaseballResult.qml.
QVariantMap DetailsOf(const GameRecord& record, int order, int side) {
  QVariantList runs, awards;
  for (const RoundData& inning : record.roundDatas)
    if (inning.VaildHitCount() > 0) runs << inning.GetRoundScore();
  for (Result result : {Walk, Double, Triple, HomeRun}) {
    // Works by index because the constructor adds the awards in the order of results.
    const CustomAward& award = record.customAwards[result];
    awards << QVariantMap{{"text", award.infoID}, {"count", award.value}};
  }
  return {{"order", order}, {"side", side}, {"innings", runs}, {"awards", awards}};
}

}  // namespace

GamePartyBaseball::GamePartyBaseball() {
  savesStatistics = false;
  rankingView = "Game/BaseballResult";
  customScores = {{"MPR", Texts::marksPerRound}, {"BEST FINISH", Texts::runs}};
  for (const auto& result : results) customAwards.push_back({{result.name, result.text}});
}

void GamePartyBaseball::SetUp() { CustomMaxRounds = innings; }

// No turn is started twice: a step back into an earlier one is refused, as its numbers are gone.
void GamePartyBaseball::OnNextPlayer(int newIndex) {
  QList<int> pool(20), drawn(numbersPerTurn);
  // The pool is 1 to 20, without the bull, which BasesOf takes as a home run in every turn.
  std::iota(pool.begin(), pool.end(), 1);
  for (int& number : drawn) number = Random::TakeFrom(pool, "numbers");
  numbers = drawn;
  // Set before the runners, so that they go back to the start at once and not at the pace of the
  // last run.
  baseSeconds = 0;
  runners = QList<int>(MaxHit, 0);
  GameBase::OnNextPlayer(newIndex);
}

// ---- The rules.

QList<int> GamePartyBaseball::Places() const {
  QList<int> bases;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) bases << BasesOf(dart->Row(), numbers);
  return PlacesAfter(bases);
}

void GamePartyBaseball::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  const QList<int> places = Places();
  // All darts are scored again, as a later one can bring an earlier batter home: a single worth
  // three bases, then one worth one, gives places 4 and 1, and the run belongs to the first dart.
  for (int batter = 0; batter < places.size(); ++batter) CurrentRound().VaildHitDatas[batter]->score = places[batter] == home;
  // Has to be up to date before IsWalkOff and Lead, which read CurScore.
  CurrentRecord().CurScore = CurrentRecord().TotalScore();
  // After a dart is taken back the list of places may be empty, and last() below needs an entry.
  if (hit.isBack) return;

  hit.isMark = places.last() > 0;
  hit.CricketMarkCount = hit.MarkCount();
  const bool isWhole = DartsThrown() == MaxHit;
  // A walk-off ends the game at any dart, the other early ends only with the side's last dart of
  // the turn. CheckIsOver counts innings from 1, hence the + 1.
  hit.isGameFinish =
      IsWalkOff() || (isWhole && CheckIsOver(Manager().curGameRoundIndex() + 1, Manager().curOrderTeamIndex(), Lead()));
  CheckIsDraw(&hit);
}

void GamePartyBaseball::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("MPR", QString::number(record.MPR(), 'f', 2));
  record.setCustomScoreValue("BEST FINISH", QString::number(record.CurScore));
  for (int result = Out; result <= HomeRun; ++result)
    CountAward(record, results[result].name, [=](const HitData& dart) { return ResultOf(dart) == result; });
}

void GamePartyBaseball::OnRanking() {
  Records ranked = FilledRecords();
  // The details take the index as order and side, so they are filled in before the list may be
  // reversed.
  for (int index = 0; const RecordPtr& record : ranked) {
    record->details = DetailsOf(*record, index, Manager().SideOf(index));
    ++index;
  }
  // Lead is the second side's, so a positive one puts that side first. At a tie the order stays
  // and the function passed on gives false.
  if (Lead() > 0) std::ranges::reverse(ranked);
  GameRecordMGR::Inst()->SetRanking(std::move(ranked), [](const GameRecord&, const GameRecord&) { return Lead() != 0; });
}

// ---- What is shown and heard.

std::optional<QString> GamePartyBaseball::LineUnderName(int) const { return LocalizationHelper::Text(Texts::runs); }

QString GamePartyBaseball::DartWords(const HitData& dart) const {
  if (!dart.isMark) return LocalizationHelper::Text(Texts::out).toUpper();
  if (dart.Row().isBull()) return LocalizationHelper::Text(Texts::homeRunShort);
  const int bases = BasesOf(dart.Row(), numbers);
  const QString way = LocalizationHelper::Text(bases == 1 ? Texts::oneBase : Texts::bases, {QString::number(bases)});
  return LocalizationHelper::Text(Texts::hitWord) + " · " + way;
}

// A ball on the third pair of numbers doesn't fly: its batter runs at once.
double GamePartyBaseball::FlightOf(const HitData& dart) const {
  // Places 4 and 5 are the third pair. The bull is not among the numbers, so indexOf gives -1 and
  // its ball flies.
  return numbers.value().indexOf(dart.Row().number) >= numbersPerTurn - 2 ? 0 : flightSeconds;
}

void GamePartyBaseball::Hit_UpdateUI(int hitIndex, HitData& hit) {
  GameBase::Hit_UpdateUI(hitIndex, hit);
  StartSteps("Run", Run(hit.isMark ? FlightOf(hit) : 0));
}

void GamePartyBaseball::Hit_PlaySound(int, HitData& hit) {
  if (!hit.isMark) return GlobalPlaySoundsSystem::PlayHitDartAudio(KeyCode::missGB);
  GlobalPlaySoundsSystem::PublicPlayAudio("BaseballBat");
  // The name is captured by value because the call is made a second later, when this method has
  // long returned.
  if (const QString clip = results[ResultOf(hit)].call; !clip.isEmpty())
    CallLater("BaseCall", beforeBaseCall, [clip] { GlobalPlaySoundsSystem::PublicPlayAudio(clip); });
}

void GamePartyBaseball::Hit_PlayEffect(int, HitData& hit) {
  const auto& result = results[ResultOf(hit)];
  StartSteps("ShowResult", ShowResult(FlightOf(hit), result.text, result.effect));
}

// The clip is taken by value: the steps go on after the caller has returned, when a reference
// could be dead.
Steps GamePartyBaseball::ShowResult(double flight, int textId, QString clip) {
  isBallFlying = flight > 0;
  if (isBallFlying) co_await Seconds{flight};
  isBallFlying = false;
  isWalkOff = IsWalkOff();
  call = LocalizationHelper::Text(textId);
  if (!clip.isEmpty()) GlobalPlaySoundsSystem::PublicPlayAudio(clip);
  co_await Seconds{isWalkOff ? fireworkSeconds : callSeconds};
  call = QString();
  isWalkOff = false;
}

// From wherever the runners are to where the darts have put them, a base at a time.
Steps GamePartyBaseball::Run(double delay) {
  // There is one goal for each dart thrown; the resize fills up with 0 for batters still to come,
  // so that the lists can be compared.
  QList<int> goals = Places();
  goals.resize(MaxHit);
  if (delay > 0) co_await Seconds{delay};
  bool hasScored = false;
  // Each pass moves every batter by at most one base: from 0, 0, 0 to 3, 0, 0 takes three passes
  // of half a second. It starts from the runners as they stand, so a run that was cut short is
  // carried on.
  for (QList<int> next = runners; next != goals;) {
    bool isBackwards = false, comesHome = false;
    for (int batter = 0; batter < MaxHit; ++batter) {
      const int step = std::clamp(goals[batter] - next[batter], -1, 1);
      next[batter] += step;
      isBackwards |= step < 0;
      comesHome |= step > 0 && next[batter] == home;
    }
    // Set before the runners, since it is the time that their next move takes.
    baseSeconds = isBackwards ? backwardSeconds : forwardSeconds;
    runners = next;
    co_await Seconds{baseSeconds};
    // Only after the wait, when the batter has reached home.
    if (comesHome) isScoreShown = hasScored = true;
  }
  if (hasScored) co_await Seconds{scoreSeconds};
  isScoreShown = false;
}

Steps GamePartyBaseball::WaitForShows() {
  if (!IsPassing()) co_await Until([this] { return !IsRunning("Run") && !IsRunning("ShowResult"); });
  isDelayShowRemoveDart = isWillPlayAwardAnimation;
  co_await GameBase::WaitForShows();
}

void GamePartyBaseball::StopShows() {
  GameBase::StopShows();
  // Steps that are stopped don't get to their own last lines, so the states that they would have
  // cleared are cleared below.
  for (const char* show : {"Run", "ShowResult", "BaseCall"}) StopSteps(show);
  isBallFlying = false;
  call = QString();
  isWalkOff = false;
  isScoreShown = false;
}
