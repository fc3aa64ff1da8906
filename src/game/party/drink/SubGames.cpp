/*
 * Judges the darts of the sub-games in which the place of a dart counts: single targets,
 * count-ups, a one-hit cricket and the halving game. For each dart Hit_Calculate fills the dart's
 * outcome and changes the scores and marks in GameDrink's state; UpdateUI puts that state on the
 * screen, and EndTurn runs the closing show as steps. The state belongs to the host, so these
 * classes hold no progress of their own. Make picks the class for a drawn type and hands the rest
 * to MakeTimedSubGame.
 */
#include "game/party/drink/GameDrink.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/standard/halfit/HalfItCutShow.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

// The sub-games in which it counts where a dart lands.
namespace {

using enum GAME_TYPE;

constexpr int bull = 25;

// A number (25 is the bull), Drink::anyDouble or Drink::anyTriple.
bool IsIn(const KeyMap& key, int target) { return target > 0 ? key.number == target : key.multiplier == -target; }

QString NameOf(int target) {
  if (target < 0) return target == Drink::anyDouble ? "DOUBLE" : "TRIPLE";
  return target == bull ? "BULL" : QString::number(target);
}

QString HitWord(bool isHit) { return LocalizationHelper::Text(isHit ? Texts::hitWord : Texts::missWord); }

// Lights the target's fields and lists one aim for each dart left; both are empty once the turn is
// over. A number gives one field, such as 20 or BULL, while any triple gives T1 to T20 and the aim
// T. The -1 passed to left() keeps the whole name.
void AimAt(GameDrink& host, int target) {
  QStringList fields;
  if (target > 0) fields << NameOf(target);
  for (int number = 1; target < 0 && number <= 20; ++number) fields << NameOf(target).left(1) + QString::number(number);
  const bool isOpen = !host.IsTurnOver();
  host.Screen()->litFields = isOpen ? fields : QStringList();
  host.Screen()->aims = QStringList(isOpen ? host.MaxHit - host.DartsThrown() : 0, NameOf(target).left(target < 0 ? 1 : -1));
  host.target = NameOf(target);
}

class SubChallengeGame : public SubGameBase {
public:
  using SubGameBase::SubGameBase;
  QString View() const override { return "challenge"; }

  void Hit_Calculate(int, DrinkDart& dart) override {
    // The bull has to fit the game as well as the target: without the second test a double bull
    // would pass as a double in DOUBLE_CHALLENGE.
    const bool isHit = IsIn(dart.Row(), Target()) && dart.Row().isBull() == (type == BULL_CHALLENGE);
    dart.outcome.isHit = dart.outcome.closesTurn = isHit;
    Score(dart, isHit);
  }

  void PlayEffect(const DrinkDart& dart) override {
    // What remains is a failed dart with more to follow; the last one is left to EndTurn, which
    // plays DrinkOut.
    if (dart.isMiss || MasterGame.IsTurnOver()) return;
    GlobalPlaySoundsSystem::PlayOneShot("DrinkCluck");
    emit MasterGame.challengeMissed();
  }

  Steps EndTurn() override {
    GlobalPlaySoundsSystem::PlayOneShot(MasterGame.ThrowersScore() > 0 ? "DrinkSafe" : "DrinkOut");
    co_await MasterGame.PlaySeconds(signSeconds + DelayTime);
  }

  void UpdateUI() override {
    AimAt(MasterGame, Target());
    const auto darts = MasterGame.TurnDarts();
    MasterGame.turnFigure = darts.isEmpty() ? QString() : HitWord(darts.last()->outcome.isHit);
  }

  QString GetScore(int) const override { return {}; }
  QString RoundWords(int points, bool isWhole) const override { return points > 0 || isWhole ? HitWord(points > 0) : QString(); }
  // Judged without regard to the best side, so all sides may drink, or none.
  bool Drinks(int score, int) const override { return score <= 0; }

  // A side that has scored is safe. Without a score, sides earlier in the order are out, later
  // ones stay blank, and the thrower is open from the first dart until the turn ends.
  QString Sign(int side) const override {
    if (MasterGame.state.scores[side] > 0) return "safe";
    if (side != MasterGame.Side()) return side < MasterGame.Side() ? "out" : "";
    return MasterGame.IsTurnOver() ? "out" : MasterGame.DartsThrown() > 0 ? "open" : "";
  }

private:
  static constexpr double signSeconds = 0.9;
  static constexpr double DelayTime = 1.5;

  int Target() const { return type == BULL_CHALLENGE ? bull : type == DOUBLE_CHALLENGE ? Drink::anyDouble : Drink::anyTriple; }
};

class SubCountUpGame : public SubGameBase {
public:
  using SubGameBase::SubGameBase;
  QString View() const override { return "score"; }

  void Hit_Calculate(int hitIndex, DrinkDart& dart) override {
    const KeyMap& key = dart.Row();
    dart.outcome.isHit = key.isSegment() && !(type == NO_BULL_COUNTUP && key.isBull());
    // A miss does not close the turn, so ONE_DART_COUNTUP goes on until a dart scores or the darts
    // run out.
    dart.outcome.closesTurn = dart.outcome.isHit && type == ONE_DART_COUNTUP;
    // hitIndex starts at 0, so with COUNTUP_MULYIPLE a dart worth 20 scores 20, 40 or 60 as the
    // first, second or third.
    if (dart.outcome.isHit) Score(dart, key.Points() * (type == COUNTUP_MULYIPLE ? hitIndex + 1 : 1));
    if (dart.outcome.isHit && type == COUNTUP_MULYIPLE) dart.outcome.figure = QString::number(dart.outcome.points);
  }

  Steps EndTurn() override { return MasterGame.PlaySeconds(DurTime); }

  void UpdateUI() override {
    if (type == COUNTUP_MULYIPLE) MasterGame.Screen()->aims = QStringList{"×1", "×2", "×3"}.mid(MasterGame.DartsThrown());
  }

private:
  static constexpr double DurTime = 1;
};

// One hit closes a number, whatever its ring.
class SubCricketGame : public SubGameBase {
public:
  using SubGameBase::SubGameBase;
  QString View() const override { return "cricket"; }

  void StartGame() override {
    for (auto& marks : MasterGame.state.marks) marks.fill(open);
  }

  // Takes a number from open to closed to locked. With two sides, the first to hit 20 closes it
  // without points and its next triple 20 scores 60; when the other side hits 20, no side is open
  // any more, so the number is locked for both and that dart scores nothing either.
  void Hit_Calculate(int, DrinkDart& dart) override {
    const qsizetype slot = CrickerNums.indexOf(dart.Row().number);
    if (slot < 0) return;
    const auto sides = std::span(MasterGame.state.marks).first(MasterGame.SideCount());
    int& own = sides[MasterGame.Side()][slot];
    // Marks are noted even on a locked number, which gives no hit and no points, so EndTurn counts
    // them too.
    dart.outcome.marks = dart.Row().multiplier;
    dart.outcome.isHit = own != locked;
    if (own == locked) return;

    // The own mark has to change before the others are searched, or the last side to close would
    // still find itself open and never lock the number.
    const bool closes = std::exchange(own, closed) == open;
    if (std::ranges::any_of(sides, [&](const auto& marks) { return marks[slot] == open; })) {
      if (!closes) Score(dart, dart.Row().Points());
      return;
    }
    for (auto& marks : sides) marks[slot] = locked;
    GlobalPlaySoundsSystem::PlayOneShot("CloseLineSound");
  }

  Steps EndTurn() override {
    QList<int> marks;
    for (const DrinkDart* dart : MasterGame.TurnDarts()) marks << dart->outcome.marks;
    if (std::reduce(marks.begin(), marks.end()) < manyMarks) {
      co_await MasterGame.PlaySeconds(WaitDur);
      co_return;
    }
    for (qsizetype count = 1; count <= marks.size(); ++count) {
      co_await MasterGame.PlaySeconds(betweenMarks);
      MasterGame.Screen()->bigMarks = marks.first(count);
      GlobalPlaySoundsSystem::PlayOneShot("Mark5Sound");
    }
    // Three darts have used 3 × 0.6 = 1.8 seconds by now, so 1.2 remain and the turn lasts the
    // same 3 seconds as one without the show.
    co_await MasterGame.PlaySeconds(WaitDur - marks.size() * betweenMarks);
  }

  void UpdateUI() override {
    GameScreenState& screen = *MasterGame.Screen();
    for (int side = 0; side < MasterGame.SideCount(); ++side) {
      QList<int> shown;
      for (const int marks : MasterGame.state.marks[side]) shown << std::min(marks, closed);
      screen.Side(side).marks = shown;
    }
    QList<bool> sealed;
    // Side 0 speaks for all, because locking writes the number for every side at once.
    for (const int marks : MasterGame.state.marks[0]) sealed << (marks == locked);
    screen.roundMarks = MasterGame.ThrowersMarks();
    screen.targets = CrickerNums;
    screen.sealedTargets = sealed;
    screen.hasStrokeMarks = GlobalGameSetting::Get().cricketDisplay_III;
  }

private:
  static inline const QList<int> CrickerNums = {20, 19, 18, 17, 16, 15, bull};
  // Values of the marks table that are also drawn: an open number shows two marks and one hit
  // brings the third. UpdateUI cuts locked back to three.
  static constexpr int open = 2, closed = 3, locked = 4;
  static constexpr int manyMarks = 5;
  static constexpr double WaitDur = 3;
  static constexpr double betweenMarks = 0.6;
};

class SubHalfITGame : public SubGameBase {
public:
  using SubGameBase::SubGameBase;
  QString View() const override { return "score"; }

  void StartGame() override {
    MasterGame.state.scores.fill(InitScore);
    MasterGame.PlayOtherAudioClip("HalfItMusic");
  }

  // isHit is set before IsHalved is asked, since that reads it from the turn's darts. Halving
  // drops the remainder, so 45 becomes 22, and the screen keeps the old score until EndTurn has
  // played the cut.
  void Hit_Calculate(int, DrinkDart& dart) override {
    dart.outcome.isHit = IsIn(dart.Row(), Target());
    if (dart.outcome.isHit) Score(dart, dart.Row().Points());
    if (!IsHalved()) return;
    MasterGame.ThrowersScore() /= 2;
    MasterGame.isOutcomeHidden = true;
  }

  Steps EndTurn() override {
    if (IsHalved()) {
      co_await PlayHalfItCut([this](int stage) { MasterGame.cutStage = stage; });
      MasterGame.ShowOutcome();
    }
    co_await MasterGame.PlaySeconds(IsHalved() ? afterCut : DurTime);
  }

  void UpdateUI() override { AimAt(MasterGame, Target()); }
  QString RoundWords(int points, bool isWhole) const override {
    return points == 0 && isWhole ? LocalizationHelper::Text(Texts::halvedRound) : GetScore(points);
  }

private:
  static constexpr int InitScore = 40;
  static constexpr double DurTime = 1.5;
  static constexpr double afterCut = 0.5;

  // The round index picks the target, so the list needs one for each round. The pointer can be
  // followed because Make builds this class only for types that HalfItKindOf knows.
  int Target() const { return Drink::HalfItKindOf(type)->targets.at(MasterGame.Round()); }

  bool IsHalved() const {
    return MasterGame.IsTurnOver() &&
           std::ranges::none_of(MasterGame.TurnDarts(), [](const DrinkDart* dart) { return dart->outcome.isHit; });
  }
};

}  // namespace

// The half-it types are found by lookup, ahead of the switch. A type unknown here goes to
// MakeTimedSubGame, whose null is passed on.
std::unique_ptr<SubGameBase> SubGameBase::Make(GameDrink& host, GAME_TYPE type) {
  if (Drink::HalfItKindOf(type)) return std::make_unique<SubHalfITGame>(host, type);
  switch (type) {
    case BULL_CHALLENGE:
    case DOUBLE_CHALLENGE:
    case TRIPLE_CHALLENGE: return std::make_unique<SubChallengeGame>(host, type);
    case COUNTUP_STANDARD:
    case COUNTUP_MULYIPLE:
    case NO_BULL_COUNTUP:
    case ONE_DART_COUNTUP: return std::make_unique<SubCountUpGame>(host, type);
    case CRICKET_STCRICKET: return std::make_unique<SubCricketGame>(host, type);
    default: return MakeTimedSubGame(host, type);
  }
}

// Sets the dart's points but adds to the thrower's score, so a second call for the same dart would
// count twice.
void SubGameBase::Score(DrinkDart& dart, int points) {
  dart.outcome.points = points;
  MasterGame.ThrowersScore() += points;
}
