/*
 * Runs a match as a chain of sub-games, each drawn, played and settled in cups. DrawSubGame shows
 * the draw and calls StartSubGame, which makes the SubGameBase that scores the darts and sets how
 * many a turn has. After the last turn AfterShows starts ShowResult, which gives out the cups and
 * then draws the next game or ends the match. The scores of the running sub-game are in state,
 * which starts anew with each one, while cups last for the whole match.
 */
#include "game/party/drink/GameDrink.h"
#include "engine/Files.h"
#include "game/framework/records/MarksByDart.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GameTypeList.h"

namespace {

constexpr double drawSeconds = 5.5;
constexpr double resultSeconds = 6;

// The cast is unchecked: the dart must have been made as a DrinkDart.
const DrinkDart& AsDrinkDart(const HitData& dart) { return static_cast<const DrinkDart&>(dart); }

}  // namespace

GameDrink::GameDrink() {
  savesStatistics = false;
  rankingView = "Game/DrinkRanking";
  delaySecond_ShowRemoveDarts = 0;  // each sub-game has a pause of its own
}

// ---- From one sub-game to the next.

void GameDrink::SetUp() {
  phase = Intro;
  number = 1;
  view = QString();
  subGame.reset();
  state = {};
  cups = {};
  music.clear();
  roundsBefore = 0;
  countsTheMoment = false;
  // The draw picks from this list, so it has to be filled first.
  TotalGameType = Drink::SubGameTypes();
  RandomGameTypes = DrawGames();
  UpdateBottomUI();
}

Drink::Types GameDrink::DrawGames() const {
  Drink::Types drawn;
  // A missing file or one without a whole line leaves the list empty, and the draw falls through
  // to the next way.
  if (randomType == DATA) drawn = Drink::DrawLine(TotalGameType, Files::ReadPackaged("Drink_Random.csv").value_or(""));
  // The index counts from 1, and one outside the list means the first type. All eight games are
  // then the same.
  if (drawn.isEmpty() && isDebug) drawn.fill(TotalGameType.value(debugGameTypeIndex - 1, TotalGameType[0]), Drink::gameCount);
  if (drawn.isEmpty()) drawn = Drink::Draw(TotalGameType);
  return isDebug ? drawn.mid(0, std::max(1, debugMaxRounds)) : drawn;
}

void GameDrink::DoStatingAni() { StartSteps("BetweenGames", DrawSubGame()); }

Steps GameDrink::DrawSubGame() {
  const GAME_TYPE type = GetCurGameType();
  names = Drink::RollingNames(type, TotalGameType, Drink::GetGameNameByGameType);
  rounds = Drink::GetGameRoundByGameType(type);
  // -1 marks the slot machine, whose scores are themselves the cups. Elsewhere the stake grows
  // with the number of the game, up to 4 cups.
  stake = type == GAME_TYPE::SLOT_DRINK ? -1 : Drink::GetCupNumByRound(number);
  UpdateBottomUI();
  phase = Draw;
  HoldDarts(true);
  GlobalPlaySoundsSystem::PlayOneShot("DrinkRoll");
  co_await PlaySeconds(drawSeconds);
  StartSubGame();
}

void GameDrink::StartSubGame() {
  const GAME_TYPE type = GetCurGameType();
  // The view stays empty until the old sub-game is replaced and the new one has started and has
  // its records.
  view = QString();
  subGame = SubGameBase::Make(*this, type);
  subGameName = Drink::GetGameNameByGameType(Drink::HalfItKindOf(type) ? GAME_TYPE::PRACTICE_HALFIT : type);
  MaxHit = subGame->DartsPerTurn();
  countsTheMoment = subGame->IsTimed();
  CustomMaxRounds = rounds;
  state = {};
  PlayOtherAudioClip({});
  subGame->StartGame();
  phase = Play;
  // MakeGameRecord takes the starting scores from state, so anything StartGame puts there must be
  // in place before this.
  BeginNewRecords();
  view = subGame->View();
}

void GameDrink::PlayOtherAudioClip(const QString& clip) {
  // Asking for the clip that is already set does nothing, so the music isn't started over.
  if (std::exchange(music, clip) != clip) GlobalPlaySoundsSystem::StartGameMusic(clip);
}

Steps GameDrink::ShowResult() {
  StopSteps(turnSteps);
  SetResultData();
  phase = Result;
  HoldDarts(true);
  // Number counts from 1, so this is the last game of the list. The cups are already given out
  // when the result is kept.
  if (number == RandomGameTypes.size()) {
    turnPhase = TurnPhase::Decided;
    Manager().KeepResult();
  }
  if (HasWinner())
    GlobalPlaySoundsSystem::PlayWinnerAudio();
  else
    GlobalPlaySoundsSystem::PlayOneShot(rows.value()[0].toMap()["rank"] == "draw" ? "DrinkDrawClip" : "DrinkPassClip");
  co_await PlaySeconds(resultSeconds);
  if (HasWinner()) co_return Manager().DoFinishedGame();
  number = number + 1;
  // This must come before DrawSubGame, which overwrites rounds with those of the next game.
  roundsBefore += rounds;
  co_await DrawSubGame();
}

// Gives out the cups.
void GameDrink::SetResultData() {
  const auto results = std::span(state.scores).first(SideCount());
  // The sub-game decides what a good score is, as a higher one need not be better. Each side is
  // then measured against the best; if nobody has to drink, it is a draw.
  const auto best = std::ranges::max_element(results, {}, [this](int score) { return subGame->Merit(score); });
  auto drinks = [&](int score) { return subGame->Drinks(score, *best); };
  const bool isSlot = stake < 0;
  const bool isDraw = std::ranges::none_of(results, drinks);

  QVariantList all;
  for (int side = 0; side < SideCount(); ++side) {
    const int score = results[side];
    const int change = isSlot ? score : drinks(score) ? stake.value() : 0;
    QVariantMap row = sides.value()[side].toMap();
    row["score"] = subGame->GetScore(score);
    row["sign"] = subGame->Sign(side);
    row["change"] = change;
    row["rank"] = isSlot ? "" : isDraw ? "draw" : drinks(score) ? "drinks" : "spared";
    all << row;
    // A side can't go below zero: with 2 cups, a change of -3 leaves 0.
    cups[side] = std::max(0, cups[side] + change);
  }
  rows = all;
}

// ---- Turns and darts.

RecordPtr GameDrink::MakeGameRecord(int index) const {
  RecordPtr record = GameBase::MakeGameRecord(index);
  // Mates share the score of their side, so their records begin alike.
  record->InitScore = record->CurScore = state.scores[Manager().SideOf(index)];
  return record;
}

void GameDrink::OnNextPlayer(int newIndex) {
  StopSteps(turnSteps);
  isDoorShut = false;
  verdict = QString();
  ShowHold(false);
  if (subGame) subGame->OnNextPlayer();
  GameBase::OnNextPlayer(newIndex);
}

bool GameDrink::AcceptsKey(Key key) const {
  // Between the games only OK gets through, and only while the start is shown.
  if (phase != Play) return key == Key::OK && screen.isStartShown;
  if (key == Key::OK && IsTurnOver() && IsLastTurn()) return false;  // the result follows by itself
  if (key == Key::OK || key == Key::Dart) return GameBase::AcceptsKey(key);
  // A timed turn that is over can't be changed any more. Otherwise a bounce-out is let through
  // even before the first dart, while the remaining keys need a dart to work on.
  if (subGame->IsTimed() && IsTurnOver()) return false;
  return key == Key::BounceOut || DartsThrown() > 0;
}

// Here a turn's end may be final, though nobody has won.
GameBase::MenuEntries GameDrink::Check_OpenChangePlayerOrInOption_InGame() const {
  MenuEntries entries = GameBase::Check_OpenChangePlayerOrInOption_InGame();
  entries.backOneDart = entries.backOneDart && AcceptsKey(Key::Back);
  return entries;
}

bool GameDrink::IsTurnOver() const {
  const HitData* last = CurrentRound().LastValidHit();
  // A sub-game can close a turn early through the outcome of its last valid dart.
  return DartsThrown() >= MaxHit || (last && AsDrinkDart(*last).outcome.closesTurn);
}

QList<DrinkDart*> GameDrink::TurnDarts() const {
  QList<DrinkDart*> darts;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) darts << static_cast<DrinkDart*>(dart.get());
  return darts;
}

QList<int> GameDrink::ThrowersMarks() const {
  return MarksByDart(CurrentRecord(), [](const HitData& dart) { return AsDrinkDart(dart).outcome.marks; });
}

void GameDrink::NoteForUndo(HitData& hit) const {
  GameBase::NoteForUndo(hit);
  auto& dart = static_cast<DrinkDart&>(hit);
  // The whole state is copied before the dart is scored. RestoreFromUndo puts it back, and
  // ShownScore uses it to hide a result that isn't to be seen yet.
  dart.before = state;
  dart.isGivenUp = IsPassing() && dart.Row().isMiss();
}

void GameDrink::RestoreFromUndo(const HitData& dart) {
  GameBase::RestoreFromUndo(dart);
  state = AsDrinkDart(dart).before;
}

void GameDrink::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  auto& dart = static_cast<DrinkDart&>(hit);
  // An outcome from an earlier calculation must not linger, as the sub-game may fill in only a
  // part of it.
  dart.outcome = {};
  if (dart.isBack)
    subGame->OnBack();
  else
    subGame->Hit_Calculate(hitIndex, dart);
  // All records are brought up to date, not just the thrower's, because mates share a score and
  // state holds those of every side.
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
    Manager().RecordOf(index)->CurScore = state.scores[Manager().SideOf(index)];
}

void GameDrink::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameBase::Hit_PlayEffect(hitIndex, hit);
  subGame->PlayEffect(static_cast<DrinkDart&>(hit));
}

Steps GameDrink::WaitForShows() { return subGame->EndTurn(); }

void GameDrink::AfterShows() {
  // The last turn leads to the result instead of the next player. It runs under the same name as
  // the draw, since ShowResult goes straight on into the next one.
  if (IsLastTurn())
    StartSteps("BetweenGames", ShowResult());
  else
    GameBase::AfterShows();
}

void GameDrink::StopShows() {
  GameBase::StopShows();
  // Shows that are cut off can't clear what they had put up, so a hidden outcome would stay
  // hidden.
  isOutcomeHidden = false;
  cutStage = 0;
  screen.bigMarks = QList<int>();
}

// ---- The screen.

void GameDrink::ShowOutcome() {
  isOutcomeHidden = false;
  RefreshScreen();
}

// While the outcome is hidden, the scores from before the newest dart are shown: if 40 became 60,
// it reads 40 until ShowOutcome. There must be a dart in the turn by then.
int GameDrink::ShownScore(int side) const { return (isOutcomeHidden ? TurnDarts().last()->before : state).scores[side]; }

bool GameDrink::Counts(const HitData& dart) const { return AsDrinkDart(dart).outcome.isHit; }

QString GameDrink::RoundWords(const RoundData& darts, int, int) const {
  int points = 0;
  for (const HitPtr& dart : darts.VaildHitDatas) points += AsDrinkDart(*dart).outcome.points;
  // The sub-game also learns whether all darts of the round are thrown, so it can word an
  // unfinished round differently.
  return subGame ? subGame->RoundWords(points, darts.VaildHitCount() == MaxHit) : QString();
}

// What each round has brought, where there is more than one.
std::optional<QString> GameDrink::LineUnderName(int side) const {
  QStringList parts;
  for (const RoundData& round : RecordOfSide(side).roundDatas)
    parts << QStringLiteral("R%1  %2").arg(parts.size() + 1).arg(RoundWords(round, side, int(parts.size())));
  // With a single round the line is empty text rather than no value.
  return rounds > 1 ? parts.join("  ·  ") : QString();
}

void GameDrink::RefreshScreen() {
  GameBase::RefreshScreen();
  if (!subGame) return;
  QStringList shownScores, shownSigns, darts;
  for (int side = 0; side < SideCount(); ++side) {
    shownScores << subGame->GetScore(ShownScore(side));
    shownSigns << subGame->Sign(side);
  }
  // A figure set by the sub-game takes the place of the dart's usual name.
  for (const DrinkDart* dart : TurnDarts()) darts << (dart->outcome.figure.isEmpty() ? dart->ToString() : dart->outcome.figure);
  scores = shownScores;
  signs = shownSigns;
  screen.darts = darts;
  // Aims and lit fields are emptied on each refresh, so UpdateUI at the end has to set again
  // whatever should stay.
  screen.aims = QStringList();
  screen.litFields = QStringList();
  if (subGame->View() != "score") screen.background = QVariant();  // a lamp that is a window needs the plain arena round it
  turnFigure = RoundWords(CurrentRound(), Side(), Round());
  subGame->UpdateUI();
}
