/*
 * Plays a game in two stages. Until a choice is confirmed, SetUp offers this object as the taker
 * of the board's darts, and DoHit turns each dart into an area switched on or off. OnConfirmed
 * gives up that role, hands the areas to the panel and lets play begin; from then on Judge asks
 * the panel whether a dart counts. A drinking game draws its choice itself.
 */
#include "game/standard/target/Game_Target.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

constexpr double shotSeconds = 1;

Game_Target::Game_Target() {
  CustomMaxRounds = noRoundLimit;
  isShowMPR = savesStatistics = true;
  delaySecondsToShowWiner = shotSeconds;
  scoreText = Texts::hits;
  customScores = {{"MPR", Texts::marksPerRound}, {"HIT RATE", Texts::hitRate}};
  customAwards = {{{"O", Texts::hits}}, {{"X", Texts::misses}}};
  connect(&choice, &SelectController::confirmed, this, &Game_Target::OnConfirmed);
}

// ---- The choice. It outlasts a new start.

void Game_Target::SetUp() {
  // A confirmed choice is kept when the game starts again, so the players are not asked twice.
  if (choice.isConfirmed) return;
  Manager().getGameParam().isDrinkGame ? DrawChoice() : Service<DartTaker>::Provide(this, this);
}

// Five numbers and the bull, and a count that nobody reaches.
void Game_Target::DrawChoice() {
  QList<int> numbers(20);
  std::iota(numbers.begin(), numbers.end(), 1);
  Random::Shuffle(numbers);
  // The first five of a shuffled row are five different numbers, and each is lit in its four
  // rings.
  for (const int number : numbers.first(5))
    for (const char ring : {'I', 'O', 'D', 'T'}) choice.ChangeAreaColor(ring + QString::number(number), true);
  for (const char* bull : {"SB", "DB"}) choice.ChangeAreaColor(bull, true);
  choice.Select_Target_Hit(100);
  choice.OK();
}

bool Game_Target::DoHit(const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  // Unknown keys, keys that are no segment, and darts thrown while the choice is covered leave the
  // choice as it is.
  if (!key || !key->isSegment() || IsCovered()) return false;
  HideNotices();
  // The area is named by the same function that the panel uses to check darts, so the chosen names
  // match later.
  choice.Toggle(GamePanelController::AreaOf(*key));
  GlobalPlaySoundsSystem::PlayOptionAudio();
  return true;
}

void Game_Target::OnConfirmed() {
  Service<DartTaker>::Withdraw(this);
  // The panel must have its areas before the first dart is judged, or that dart could not count.
  panel.Light_GamePanel(choice.areas);
  if (!Manager().EnableDoHit()) return;
  HideNotices();
  OnNextPlayerFinished();
}

// ---- The game.

void Game_Target::Judge(HitData& dart) {
  // The ring matters: with only D7 chosen, a T7 is a miss.
  dart.isMark = panel.CheckArea_Active(dart.Row());
  dart.score = dart.isMark ? GetScore(dart.Row()) : 0;
  // A hit is one mark in any ring, so a triple counts no more than a single.
  dart.CricketMarkCount = dart.isMark;
}

void Game_Target::FillResults(GameRecord& record) const {
  record.setCustomScoreValue("MPR", QString::number(record.MPR(), 'f', 2));
  // A record without a rate shows 0.00%.
  record.setCustomScoreValue("HIT RATE", QString::number(HitRateOf(record).value_or(0), 'f', 2) + '%');
  SetResult(record, "O", HitsOf(record));
  SetResult(record, "X", MissesOf(record));
}

// ---- What is shown and heard.

void Game_Target::OnNextPlayer(int newIndex) {
  // The hole of the last player's dart must not stay for the next player.
  hole = QString();
  PracticeGame::OnNextPlayer(newIndex);
}

void Game_Target::Hit_UpdateUI(int hitIndex, HitData& hit) {
  PracticeGame::Hit_UpdateUI(hitIndex, hit);
  // For a dart that hit no segment the area is empty, and so no hole is shown.
  hole = GamePanelController::AreaOf(hit.Row());
}

void Game_Target::PlayHitSound(const HitData&) const { GlobalPlaySoundsSystem::PublicPlayAudio("TargetShot"); }

QStringList Game_Target::RoundEntries(const RoundData& darts, int) const {
  QStringList entries;
  for (const HitPtr& dart : darts.VaildHitDatas) entries << (dart->isMark ? "o" : "x");
  return entries;
}

void Game_Target::RefreshScreen() {
  PracticeGame::RefreshScreen();
  ShowCounters("-");
}
