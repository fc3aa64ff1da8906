/*
 * Counts up over eight rounds with its own values for bulls and inner singles, and shows an ox for
 * a turn with enough bulls. Hit_Calculate gives a dart its score and turns an inner single into a
 * single bull; WaitForShows then reads the turn's bulls through OxOf, picks the ox and plans its
 * roar. StopShows clears both again.
 */
#include "game/party/superbull/GamePartySuperBull.h"
#include "board/input/KeyMapMGR.h"
#include "game/party/PartyResults.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int rounds = 8;
constexpr int singleBull = 50;
constexpr int doubleBull = 70;
constexpr int wildestOx = 3;

// All in seconds.
constexpr double beforeRoar = 0.7;
constexpr double oxSeconds = 3;
constexpr double wildestOxSeconds = 3.5;

// What it counts says more than where it landed.
struct SuperBullDart : HitData {
  QString ToString() const override { return Row().isSegment() ? QString::number(score) : HitData::ToString(); }
};

bool IsInnerSingle(const KeyMap& key) { return key.isSingle() && !key.isBull() && key.ring == IArea::IN; }

int OxOf(const RoundData& turn) {
  int level = 0;
  // A double bull adds 10 and a single bull 1, so one number tells the mix of three darts. An
  // inner single counts here as a single bull.
  for (const HitPtr& dart : turn.VaildHitDatas) level += dart->Row().isDoubleBull() ? 10 : dart->Row().isSingleBull();
  // Three doubles make 30 and call ox 3. A double with another bull makes 11 to 21 and calls ox 2,
  // three singles make 3 and call ox 1. A lone double makes just 10 and calls none.
  return level == 30 ? wildestOx : level > 10 ? 2 : level == 3;
}

}  // namespace

GamePartySuperBull::GamePartySuperBull() {
  CustomMaxRounds = rounds;
  savesStatistics = false;
  backgroundVideo = "DynamicBG_Super Bull-background.mp4";
  customScores = {{"PPD"}, {"Score", Texts::pointsScored}};
  customAwards = {{{"MISS", Texts::misses}},
                  {{"OUTERBULL", Texts::innerSinglesHit}},
                  {{"INNERBULL", Texts::outerBull}},
                  {{"INNERBULL-70", Texts::innerBull}}};
  screen.litFields = QStringList{"25", "BULL"};
}

HitPtr GamePartySuperBull::MakeHitData() const { return std::make_shared<SuperBullDart>(); }

void GamePartySuperBull::SetUp() { OutSide25 = ChosenNumber(); }

// ---- The rules.

int GamePartySuperBull::GetScore(const KeyMap& key) const {
  if (key.isBull()) return key.isDouble() ? doubleBull : singleBull;
  return IsInnerSingle(key) ? OutSide25 : key.Points();
}

// An inner single is shown, heard and stored as a single bull; only `isBull` tells it from a true one.
void GamePartySuperBull::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  // The change below may be made only once: on a second pass an inner single would be read as a
  // true bull, get 50 and lose isBull.
  if (!hit.isBack) {
    hit.isMark = true;
    // Score and isBull are taken from the row before keyCode changes, for both need to know the
    // inner single.
    hit.score = GetScore(hit.Row());
    hit.isBull = IsInnerSingle(hit.Row());
    if (hit.isBull) hit.keyCode = KeyMapMGR::KeyCodeOfName("SB");
    hit.isGameFinish = IsLastDart();
  }
  // Added up anew outside the condition, so that the total also follows a dart that isn't
  // calculated again.
  CurrentRecord().CurScore = CurrentRecord().TotalScore();
}

void GamePartySuperBull::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("PPD", QString::number(record.PPD(), 'f', 2));
  record.setCustomScoreValue("Score", QString::number(record.CurScore));
  CountAward(record, "MISS", [](const HitData& dart) { return dart.Row().isMiss(); });
  // The keys don't match the fields by name: OUTERBULL counts inner singles, and INNERBULL counts
  // single bulls. The latter asks ThrownRow, as Row would include the inner singles.
  CountAward(record, "OUTERBULL", [](const HitData& dart) { return dart.isBull; });
  CountAward(record, "INNERBULL", [](const HitData& dart) { return dart.ThrownRow().isSingleBull(); });
  CountAward(record, "INNERBULL-70", [](const HitData& dart) { return dart.ThrownRow().isDoubleBull(); });
}

// ---- What is shown and heard.

QString GamePartySuperBull::DartWords(const HitData& dart) const {
  return dart.Row().isTriple() ? dart.LongText() : dart.LongText().remove(' ');
}

void GamePartySuperBull::Hit_PlayEffect(int hitIndex, HitData& hit) {
  if (IsTurnOver() && OxOf(CurrentRound())) return ShowTipsHandler::EndEffect();  // it would cover him
  GameBase::Hit_PlayEffect(hitIndex, hit);
}

Steps GamePartySuperBull::WaitForShows() {
  wildOx = IsPassing() ? 0 : OxOf(CurrentRound());
  if (wildOx > 0) {
    CallLater("DelayOxSound", beforeRoar, [this] { Roar(); });
    delaySecond_PlayAwardAnimation = wildOx == wildestOx ? wildestOxSeconds : oxSeconds;
    isDelayShowRemoveDart = isWillPlayAwardAnimation;
    // Without an award animation the time for the ox is spent here, before the base goes on; with
    // one, the delay set above makes room for him.
    if (!isWillPlayAwardAnimation) co_await Seconds{oxSeconds};
  }
  co_await GameBase::WaitForShows();
}

void GamePartySuperBull::Roar() {
  isRoaring = true;
  // Oxen 1 and 2 share a sound.
  GlobalPlaySoundsSystem::PublicPlayAudio(wildOx == wildestOx ? "Ox3Sound" : "Ox1Sound");
}

void GamePartySuperBull::StopShows() {
  GameBase::StopShows();
  // A roar still waiting would otherwise sound after the ox has gone and set isRoaring again.
  CancelCall("DelayOxSound");
  wildOx = 0;
  isRoaring = false;
}
