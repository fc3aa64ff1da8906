/*
 * Runs the sub-games in which the moment of a dart counts: a running counter, three digits, a
 * countdown and a slot machine. TimedSubGame drives them: a new turn resets the game, holds the
 * darts for a lead-in, then starts the clock and refreshes the readings frame by frame until
 * EndTurn stops the steps. For a dart without a reading it asks the game's Stop, and Count turns
 * the reading into a score. Positions are worked out from Passed() and a few stored values, not
 * stepped, so they do not depend on the frame rate.
 */
#include "game/party/drink/GameDrink.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"
#include "ui/text/TextSource.h"

// The sub-games in which a dart stops something, wherever it lands. What moves is a function of the play time.
namespace {

class TimedSubGame : public SubGameBase {
public:
  using SubGameBase::SubGameBase;
  bool IsTimed() const final { return true; }

  // With startedAt cleared, Passed() is 0, so what Reset sets up stands still through the lead-in.
  void OnNextPlayer() final {
    startedAt.reset();
    Reset();
    MasterGame.StartSteps(GameDrink::turnSteps, Work());
  }

  // A dart that bounces out has stopped it all the same.
  void Hit_Calculate(int hitIndex, DrinkDart& dart) final {
    // Taken once and kept: counting the dart anew must use the moment at which it came, not the
    // present one.
    if (!dart.reading) dart.reading = Stop(hitIndex);
    dart.outcome.isHit = !dart.isGivenUp;
    Count(hitIndex, dart);
  }

  void UpdateUI() override { MasterGame.readings = Readings(); }

  // The steps run on through the closing seconds, so that readings can still settle on the screen,
  // and are stopped only then.
  Steps EndTurn() override {
    co_await MasterGame.PlaySeconds(EndSeconds());
    MasterGame.StopSteps(GameDrink::turnSteps);
  }

protected:
  virtual double LeadInSeconds() const = 0;
  virtual double EndSeconds() const = 0;
  virtual void Reset() {}
  virtual void Run() {}
  virtual void OnFrame() {}
  virtual QList<double> Readings() const = 0;
  virtual int Beat() const = 0;  // it ticks when this changes
  virtual int Stop(int hitIndex) = 0;
  virtual void Count(int hitIndex, DrinkDart& dart) = 0;

  double Passed() const { return startedAt ? MasterGame.PlayTime() - *startedAt : 0; }  // since the lead-in

private:
  Steps Work() {
    MasterGame.HoldDarts(true);
    co_await MasterGame.PlaySeconds(LeadInSeconds());
    // The clock starts before Run, which may read Passed(), and darts are let in after both.
    startedAt = MasterGame.PlayTime();
    Run();
    MasterGame.HoldDarts(false);
    for (int beat = Beat();;) {
      OnFrame();
      MasterGame.readings = Readings();
      // Compares the last frame's beat with this one's: one tick for a change, however many beats
      // a slow frame skips.
      if (std::exchange(beat, Beat()) != Beat() && !MasterGame.IsTurnOver()) GlobalPlaySoundsSystem::PlayOneShot("DrinkTick");
      co_await NextFrame();
      co_await MasterGame.PlaySeconds(0);  // it rests behind the menu
    }
  }

  std::optional<double> startedAt;
};

class SubFortuneCountUp : public TimedSubGame {
public:
  using TimedSubGame::TimedSubGame;
  QString View() const override { return "counter"; }

private:
  static constexpr double Speed = 70;
  static constexpr double wrap = 101;
  static constexpr double InitDur = 4, StartDur = 0.5, StopDur = 0.5;

  double LeadInSeconds() const override { return InitDur + StartDur; }
  double EndSeconds() const override { return 2 * StopDur; }
  QList<double> Readings() const override { return {Number()}; }
  int Beat() const override { return int(Number()) / 10; }
  // Runs at 70 a second from where it last stood and wraps at 101, so whole readings go from 0 to
  // 100. From 35.5, one second leads to 105.5, which reads 4.5.
  double Number() const { return std::fmod(stoppedAt + (runsSince ? Speed * (Passed() - *runsSince) : 0), wrap); }

  void Reset() override {
    stoppedAt = 0;
    runsSince.reset();
  }

  void Run() override { runsSince = Passed(); }

  int Stop(int) override {
    // Number() needs runsSince, so the place is fixed before that is cleared. A dart that comes
    // during the pause finds it already empty: it reads the same number and starts no second
    // pause.
    stoppedAt = Number();
    if (std::exchange(runsSince, {})) MasterGame.StartSteps(GameDrink::turnSteps, Pause());
    return int(stoppedAt);
  }

  // Darts may still come in the first half second; they are held for the second one, after which
  // the counter runs on from where it stopped. After the last dart it stays put.
  Steps Pause() {
    co_await MasterGame.PlaySeconds(StopDur);
    if (MasterGame.IsTurnOver()) co_return;
    MasterGame.HoldDarts(true);
    co_await MasterGame.PlaySeconds(StartDur);
    Run();
    MasterGame.HoldDarts(false);
  }

  void Count(int, DrinkDart& dart) override {
    Score(dart, dart.isGivenUp ? 0 : *dart.reading);
    dart.outcome.figure = QString::number(dart.outcome.points);
  }

  double stoppedAt = 0;
  std::optional<double> runsSince;
};

// The units first, then the tens and the hundreds.
class SubFortuneDigitsGame : public TimedSubGame {
public:
  using TimedSubGame::TimedSubGame;
  QString View() const override { return "digits"; }

private:
  static constexpr std::array<double, 3> speeds = {4, 6, 8};
  static constexpr std::array<int, 3> placeValues = {1, 10, 100};

  double LeadInSeconds() const override { return 4; }
  double EndSeconds() const override { return 2; }
  // Counts down from 9.999 and starts over, never reaching 10, so the whole part is a digit from 0
  // to 9. The units, at 4 a second, stand at 5.999 after one second and give 5.
  double Running(int column) const { return 9.999 - std::fmod(speeds[column] * Passed(), 9.999); }
  // After the third dart the index would be 3, past the last column, hence the cap.
  int Beat() const override { return int(Running(std::min(MasterGame.DartsThrown(), 2))); }
  int Stop(int hitIndex) override { return int(Running(hitIndex)); }

  QList<double> Readings() const override {
    QList<double> digits;
    // Gets the digit back from the points: 70 in the tens column shows 7. A dart given up shows 0,
    // and columns without a dart run on.
    for (const DrinkDart* dart : MasterGame.TurnDarts()) digits << dart->outcome.points / placeValues[digits.size()];
    while (digits.size() < 3) digits << Running(int(digits.size()));
    return digits;
  }

  void Count(int hitIndex, DrinkDart& dart) override {
    Score(dart, dart.isGivenUp ? 0 : *dart.reading * placeValues[hitIndex]);
    dart.outcome.figure = QString::number(dart.outcome.points);
  }
};

// Scores are thousandths of a second.
class SubZeroStopGame : public TimedSubGame {
public:
  using TimedSubGame::TimedSubGame;
  QString View() const override { return "clock"; }
  int DartsPerTurn() const override { return 1; }
  QString GetScore(int score) const override { return score == givenUp ? "-" : QString::number(score / 1000.0, 'f', 2); }
  // Stops before zero rank by closeness: 250 gives -250. One after zero ranks below them all, as
  // -1 gives -10001 while a stop right at the start, 9990, gives -9990. givenUp comes last and
  // still fits in an int.
  int Merit(int score) const override { return score >= 0 ? -score : score - 10000; }

private:
  static constexpr double firstTime = 9.99, hiddenFrom = 6.1;
  static constexpr double tickSeconds = 0.3;
  static constexpr int givenUp = -1'000'000'000;

  double LeadInSeconds() const override { return 6; }
  double EndSeconds() const override { return 2; }
  double ZeroStopTime() const { return stoppedAt.value_or(firstTime - Passed()); }
  QList<double> Readings() const override { return {ZeroStopTime()}; }
  int Beat() const override { return int(Passed() / tickSeconds); }

  void Reset() override {
    stoppedAt.reset();
    GlobalPlaySoundsSystem::PlayOneShot("DrinkClockStart");
  }

  void OnFrame() override {
    // Without the test of stoppedAt, a clock stopped below 6.1 would have its door shut again on
    // the next frame.
    if (stoppedAt || MasterGame.isDoorShut || ZeroStopTime() > hiddenFrom) return;
    MasterGame.isDoorShut = true;
    GlobalPlaySoundsSystem::PlayOneShot("DrinkDoor");
    GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  }

  int Stop(int) override {
    const int score = int(ZeroStopTime() * 1000);
    stoppedAt = score / 1000.0;  // or the clock would now and then read a hundredth more or less
    // The music is started again only if the door had silenced it.
    if (MasterGame.isDoorShut) GlobalPlaySoundsSystem::PlayInGameBackgroundAudio();
    MasterGame.isDoorShut = false;
    return score;
  }

  void Count(int, DrinkDart& dart) override {
    Score(dart, dart.isGivenUp ? givenUp : *dart.reading);
    dart.outcome.figure = GetScore(dart.outcome.points);
  }

  std::optional<double> stoppedAt;
};

// A reel of the slot machine. Its place counts pictures: at a whole number one stands under the pointer.
class WheelsController {
public:
  // Runs at an even speed until stopped, then slows: left falls from 1 to 0 and the distance to go
  // shrinks with its square. SlowingSeconds is twice what that distance takes at full speed, so
  // the slowing begins at exactly that speed, without a jerk.
  double Place(double now) const {
    if (!rest) return from + Speed * (now - since);
    const double left = std::max(0.0, 1 - (now - since) / SlowingSeconds());
    return *rest - (*rest - from) * left * left;
  }

  void PlayAni(double now) {
    // Read before since and rest change, so that the reel sets off from where it is seen, running
    // or resting.
    from = Place(now);
    since = now;
    rest.reset();
  }

  int StopAni(double now) {  // where it is going to rest
    PlayAni(now);
    // At least three pictures on, then up to a whole one: from 10.4 it aims at 14, which is 3.6
    // away and takes 2 × 3.6 / 9 = 0.8 seconds.
    rest = int(std::ceil(from + shortestSlowing));
    return *rest;
  }

  // This and SecondsToRest need rest to be set; Rests tests for it first.
  double SlowingSeconds() const { return 2 * (*rest - from) / Speed; }
  double SecondsToRest(double now) const { return std::max(0.0, since + SlowingSeconds() - now); }  // once it is stopped
  bool Rests(double now) const { return rest && SecondsToRest(now) == 0; }

private:
  static constexpr double Speed = 9;
  static constexpr double shortestSlowing = 3;

  double from = 0;
  double since = 0;
  std::optional<int> rest;
};

// Who, more or fewer, how many cups. Scores are the cups that each side gains or loses.
class SubSlotGame : public TimedSubGame {
public:
  using TimedSubGame::TimedSubGame;
  QString View() const override { return "slot"; }
  QString GetScore(int cups) const override { return QString::number(cups / 10.0, 'f', 1); }

  // DartsThrown() serves as the index of the dart taken back, so the count must already be without
  // it.
  void OnBack() override { wheels[MasterGame.DartsThrown()].PlayAni(Passed()); }

  void UpdateUI() override {
    TimedSubGame::UpdateUI();
    const auto darts = MasterGame.TurnDarts();
    MasterGame.turnFigure =
        HasOutcome() ? darts[0]->outcome.figure + ' ' + darts[1]->outcome.figure + darts[2]->outcome.figure : "-";
  }

  Steps EndTurn() override {
    // Each wait is measured anew after the one before, so together they last only until the
    // slowest reel rests. Verdict and scores follow, or they would give the result away.
    for (const WheelsController& wheel : wheels) co_await MasterGame.PlaySeconds(wheel.SecondsToRest(Passed()));
    if (HasOutcome()) MasterGame.verdict = Verdict();
    MasterGame.ShowOutcome();
    co_await TimedSubGame::EndTurn();
  }

private:
  enum Reel { Who, Direction, Cups };

  double LeadInSeconds() const override { return 2; }
  double EndSeconds() const override { return 1.5; }
  int Beat() const override { return int(wheels[Cups].Place(Passed())); }
  void Run() override { GlobalPlaySoundsSystem::PlayOneShot("DrinkLever"); }

  void Reset() override {
    // New reels run from moment 0, and Passed() stays 0 through the lead-in, so they need no start
    // in Run.
    wheels = {};
    resting = 0;
  }

  void OnFrame() override {
    const auto now = std::ranges::count_if(wheels, [this](const auto& wheel) { return wheel.Rests(Passed()); });
    if (std::exchange(resting, now) < now) GlobalPlaySoundsSystem::PlayOneShot("DrinkReelRests");
  }

  QList<double> Readings() const override {
    QList<double> places;
    for (const WheelsController& wheel : wheels) places << wheel.Place(Passed());
    return places;
  }

  // Players' pictures follow the side numbers and ALL comes right after them: with two players it
  // has index 2, the side count that IsForAll tests for.
  QStringList Pictures(int reel) const {
    if (reel == Direction) return {"+", "-"};
    if (reel == Cups) return {"0", "1", "2", "3"};
    if (MasterGame.Screen()->isTeams) return {"T1", "T2"};
    return QStringList{"P1", "P2", "P3", "P4"}.first(MasterGame.SideCount()) << "ALL";
  }

  // Places count on without end and the remainder picks the picture: at 14 the cups reel, which
  // has four, shows 2.
  int Stop(int reel) override { return wheels[reel].StopAni(Passed()) % int(Pictures(reel).size()); }
  int Picture(Reel reel) const { return *MasterGame.TurnDarts()[reel]->reading; }
  bool IsForAll() const { return Picture(Who) == MasterGame.SideCount(); }
  bool Adds() const { return Picture(Direction) == 0; }

  // One dart given up voids the whole spin, with no cups and no verdict. Picture() relies on this,
  // as it needs a dart for the reel it is asked about.
  bool HasOutcome() const {
    return MasterGame.IsTurnOver() && std::ranges::none_of(MasterGame.TurnDarts(), &DrinkDart::isGivenUp);
  }

  void Count(int reel, DrinkDart& dart) override {
    if (!dart.isGivenUp) dart.outcome.figure = Pictures(reel)[*dart.reading];
    if (!HasOutcome()) return;
    // Changed directly, because Score() reaches only the thrower: P2, - and 3 take 3 from the
    // second side, whoever threw.
    for (int side = 0; side < MasterGame.SideCount(); ++side)
      if (IsForAll() || side == Picture(Who)) MasterGame.state.scores[side] += Adds() ? Picture(Cups) : -Picture(Cups);
    MasterGame.isOutcomeHidden = true;
  }

  QString Verdict() const {
    if (Picture(Cups) == 0) return LocalizationHelper::Text(Texts::drinkSafe);
    if (IsForAll()) return LocalizationHelper::Text(Adds() ? Texts::moreCupsForAll : Texts::fewerCupsForAll);
    const QString name = MasterGame.Screen()->isTeams
                             ? LocalizationHelper::Text(Texts::team) + ' ' + QString::number(Picture(Who) + 1)
                             : GameMGR::Inst()->getOrderPlayer(Picture(Who))->name();
    return TextSource::Join(name, LocalizationHelper::Text(Adds() ? Texts::takesMoreCups : Texts::getsRidOfCups));
  }

  std::array<WheelsController, 3> wheels;
  std::ptrdiff_t resting = 0;
};

}  // namespace

std::unique_ptr<SubGameBase> MakeTimedSubGame(GameDrink& host, GAME_TYPE type) {
  switch (type) {
    case GAME_TYPE::FORTUNE_COUNTUP: return std::make_unique<SubFortuneCountUp>(host, type);
    case GAME_TYPE::FORTUNE_DIGITS: return std::make_unique<SubFortuneDigitsGame>(host, type);
    case GAME_TYPE::ZERO_STOP: return std::make_unique<SubZeroStopGame>(host, type);
    case GAME_TYPE::SLOT_DRINK: return std::make_unique<SubSlotGame>(host, type);
    default: return {};
  }
}
