/*
 * Listens to the events of the running game and has GameBoxController show the outcome. Handlers
 * read the game's screen and records afresh, compare them with sent and pass on the differences,
 * except where a whole row has to be restored. Calls for the general and the customized mode are
 * often made side by side, since the controller drops the one that doesn't fit. For a dart, the
 * step comes first, then the standings and last the hit mark, because later calls use what earlier
 * ones counted.
 */
#include "gamebox/GameBoxListener.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/records/GameRecordMGR.h"
#include "gamebox/GameBoxController.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"

namespace {

constexpr int closedLight = 3;
constexpr int sealedLight = 4;
constexpr int bull = 25;

GameBoxController& Box() { return *GameBoxController::Inst(); }
GameMGR& Manager() { return *GameMGR::Inst(); }
const GameScreenState& Screen() { return *Manager().GetCurGame()->Screen(); }
const SideState& SideOfPlayer(int index) { return Screen().Side(Manager().SideOf(index)); }
int ScoreOf(int index) { return std::max(0, SideOfPlayer(index).score.value()); }  // it has no minus sign
int ThrowersDarts() { return Manager().curGameRecord()->TotalVaildHits(); }
int ThrowersDartsInTurn() { return Manager().GetCurGame()->DartsThrown(); }

bool IsZeroOne() { return GameTypeExtends::isZeroOne(Manager().curGameType()); }
bool IsCricket() { return GameTypeExtends::isCricket(Manager().curGameType()); }
bool IsScram() { return Manager().curGameType() == GAME_TYPE::CRICKET_SCRAM; }
bool HasRulesAndHitMarks() { return IsZeroOne() || GameTypeExtends::isCountUp(Manager().curGameType()); }
// Remembers the value as sent even as it asks, so a caller that gets true has to send it.
bool IsNew(int& sent, int value) { return std::exchange(sent, value) != value; }

// "T20", "19", "DOUBLE BULL"
GameBoxDart DartOf(const QString& aim) {
  // T20 gives 20 and 3, 19 gives 19 and 1, DOUBLE BULL gives 25 and 2. mid() skips one character
  // if the first is a letter.
  const int multiplier = aim.startsWith('T') ? 3 : aim.startsWith('D') ? 2 : 1;
  return {aim.endsWith("BULL") ? bull : aim.mid(aim[0].isLetter()).toInt(), multiplier};
}

QList<GameBoxDart> Finish() {
  QList<GameBoxDart> darts;
  for (const QString& aim : Screen().aims.value()) darts << DartOf(aim);
  return darts;
}

void ShowRules() {
  const PlayerGameSetting& rules = Manager().curOrderPlayer()->setting();
  if (HasRulesAndHitMarks()) Box().Re_GameBox_UpdatePlayerGameBoxInOutType(rules.roundIN, rules.roundOUT);
}

void ShowDartsAndRounds() {
  Box().Re_GameBox_ShowGameBoxAverageForGeneralMode(ThrowersDarts(), Manager().curGameRecord()->GetRoundCount());
}

// dartsLeft leaves out the dart that goes. Its record is removed before its hit mark, since the
// customized mode counts the records to find the slot. A miss runs through here too and leaves the
// marks as they are.
void UncountDart(int dartsLeft) {
  Box().Re_GameBox_RemoveOneGameBoxDart();
  Box().Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(dartsLeft);
  if (!HasRulesAndHitMarks()) return;
  Box().Re_Record_RemoveOneDartRecord();
  Box().Re_GameBox_RemoveOneGameBoxHitMarkLight();
}

}  // namespace

void GameBoxListener::Wake() {
  const GameEvents* events = &GameEvents::Get();
  connect(events, &GameEvents::Started, this, &GameBoxListener::OnStarted);
  // Before the others: these show what changes on a layout that is there.
  connect(events, &GameEvents::TurnStarted, this, &GameBoxListener::CatchUp);
  connect(events, &GameEvents::DartThrown, this, &GameBoxListener::CatchUp);
  connect(events, &GameEvents::DartTakenBack, this, &GameBoxListener::CatchUp);
  connect(events, &GameEvents::DartBouncedOut, this, &GameBoxListener::CatchUp);
  connect(events, &GameEvents::TurnStarted, this, &GameBoxListener::OnTurnStarted);
  connect(events, &GameEvents::DartThrown, this, &GameBoxListener::OnDartThrown);
  connect(events, &GameEvents::DartTakenBack, this, &GameBoxListener::OnDartTakenBack);
  connect(events, &GameEvents::DartBouncedOut, this, &GameBoxListener::OnDartBouncedOut);
  connect(events, &GameEvents::Ranked, this, &GameBoxListener::OnRanked);
  connect(events, &GameEvents::Left, this, &GameBoxListener::OnLeft);
  // A change of the status, in either direction, just marks the layout as gone; CatchUp draws it
  // at the next event. plugWatch has to be kept, as a notifier stops when it is destroyed.
  plugWatch = GlobalData::Get().BluetoothGameBoxStatus.addNotifier([this] { sent.isLaidOut = false; });
}

// The controller learns the type first, because BeginPicture asks it for the mode.
void GameBoxListener::OnStarted() {
  Box().Re_GameBox_OnStartGame(Manager().curGameType());
  sent = {};
  BeginPicture();

  // A score may change between two darts, at the end of a show.
  scoreWatches.clear();
  for (int side = 0; side < Manager().SideCount(); ++side)
    scoreWatches.push_back(Screen().Side(side).score.addNotifier([this] {
      if (sent.hasTurn && sent.isLaidOut) ShowChangedScores();
    }));
}

// What the start layout shows.
void GameBoxListener::BeginPicture() {
  // In customized mode a score of 501 that is still the start score isn't sent again, but one of
  // 441 is.
  sent.isLaidOut = GameBoxDisplay::IsConnected();
  sent.marks = {};
  sent.targets = {};
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
    sent.scores[index] = Box().IsCustomizedMode() ? Manager().RecordOf(index)->InitScore : 0;
}

// One that is plugged in during a game is laid out with the next step of it.
void GameBoxListener::CatchUp() {
  if (sent.isLaidOut || !GameBoxDisplay::IsConnected()) return;
  Box().ShowStartLayout();
  Box().Re_GameBox_ChangePlayerGameBoxSignLight();
  // Comes last and resets the comparison, so the handler that follows sends the scores and marks
  // that have moved on from the start.
  BeginPicture();
}

void GameBoxListener::OnTurnStarted() {
  const bool isFirst = !std::exchange(sent.hasTurn, true);
  Box().Re_Gamebox_OnNextPlayerGameBoxDarts();
  Box().Re_GameBox_ChangePlayerGameBoxSignLight();
  Box().Re_GameBox_InitialGameBoxHitStep();
  Box().Re_GameBox_InitialGameBoxHitStepForGeneralMode();
  // A turn can come back with darts in it; clearing at 21 darts would then put out marks that
  // still belong to it.
  const bool isReopened = ThrowersDartsInTurn() > 0;
  if (IsZeroOne() && !isReopened) Box().Re_GameBox_ClearNextPlayerGameBoxHitMark();
  if (IsScram()) ShowScramHalf();
  ShowRules();
  ShowChangedScores();
  ShowChangedMarks();

  // Scram Cricket shows its targets at the first turn and the average at later ones. In the
  // general mode the first turn leaves the row alone.
  if (IsZeroOne())
    Box().Re_GameBox_ShowNextPlayerSuggestOutOrAverage(Finish());
  else if (IsCricket() && (isFirst || !IsScram()))
    ShowTargets();
  else if (Box().IsCustomizedMode())
    Box().Re_GameBox_ShowNextPlayerAverage();
  else if (!isFirst)
    ShowDartsAndRounds();
}

void GameBoxListener::OnDartThrown(const HitData& dart) {
  // Clears before ShowDart, or the new mark would go out with the old.
  Box().Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(ThrowersDarts());
  ShowDart(dart);
}

// The dart step has to move first: ShowStandings reads it to choose between targets and average,
// and the hit mark lights the entry it adds. The record goes in before the mark, and for a miss
// too, or later darts would land in the wrong slot.
void GameBoxListener::ShowDart(const HitData& dart) {
  Box().Re_GameBox_AddOneGameBoxDart();
  ShowStandings();
  if (HasRulesAndHitMarks()) {
    Box().Re_Record_AddOneDartRecord();
    Box().Re_GameBox_AddOneGameBoxHitMarkLight(dart.isMiss);
  } else if (!dart.isMiss) {
    Box().Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(ThrowersDarts());
  }
}

void GameBoxListener::OnDartTakenBack() {
  UncountDart(ThrowersDarts());
  ShowStandings();
  // After a third dart the average fills the row, and ShowStandings would send changed targets
  // alone, so the row is restored as a whole.
  if (IsCricket() && !IsScram()) ShowTargets();
}

void GameBoxListener::OnDartBouncedOut(const HitData& dart) {
  // The dart is still counted: with 5 darts, 4 are left and dart 5 loses its mark, then ShowDart
  // adds it again as it is now.
  UncountDart(ThrowersDarts() - 1);
  ShowDart(dart);
}

void GameBoxListener::OnRanked() {
  // From here on a score change must not write over the places.
  scoreWatches.clear();
  if (!Manager().GetCurGame()->IsDecided()) return;  // a leg that was left has no winner
  QList<qint64> uids;
  QList<int> places;
  for (const RecordPtr& record : GameRecordMGR::Inst()->rankingRecords) {
    uids << record->uid;
    places << record->place;
  }
  Box().Re_GameBox_OnAllPlayerFinishedGame(uids, places);
}

void GameBoxListener::OnLeft() {
  scoreWatches.clear();
  Box().Lock();
  Box().ClearGameBox();
}

// After a dart or an undo.
void GameBoxListener::ShowStandings() {
  ShowChangedScores();
  ShowChangedMarks();
  ShowRules();

  // Outside Scram, darts 1 and 2 of a Cricket turn update the targets, and dart 3 puts the average
  // in their row until the next turn.
  if (IsZeroOne())
    Box().Re_GameBox_ShowSuggestOutOrAverage(Finish(), ScoreOf(Manager().curOrderPlayerIndex()));
  else if (IsScram())
    ShowTargets();
  else if (IsCricket() && Box().Re_GameBox_GetCurrentGameBoxDart() < GameBoxDartsStepCalculator::maxStep)
    ShowChangedTargets();
  else if (IsCricket())
    Box().Re_GameBox_ShowNextPlayerAverage();
  else if (Box().IsCustomizedMode())
    Box().Re_GameBox_ShowGameAverage();
  else
    ShowDartsAndRounds();
}

void GameBoxListener::ShowChangedScores() {
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index) {
    const int score = ScoreOf(index);
    if (!IsNew(sent.scores[index], score)) continue;
    if (index != Manager().curOrderPlayerIndex())
      Box().Re_GameBox_UpdatePlayerGameBoxScoresForIndex(index, score);
    else if (Box().IsCustomizedMode())
      Box().Re_GameBox_UpdatePlayerGameBoxScores(score);
    else
      Box().Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(score);
  }
}

// ---- Cricket.

void GameBoxListener::ShowChangedMarks() {
  if (!IsCricket()) return;
  const QList<bool> sealed = Screen().sealedTargets;
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index) {
    const QList<int> marks = SideOfPlayer(index).marks;
    for (int slot = 0; slot < GameBox::slotCount; ++slot) {
      // A sealed number shows 4 whatever its marks; value() gives false or 0 where a list is
      // shorter than the row.
      const int light = sealed.value(slot) ? sealedLight : marks.value(slot);
      if (IsNew(sent.marks[index][slot], light)) Box().Re_GameBox_HitOneCricketMark(index + 1, slot + 1, light);
    }
  }
}

// These operations know the first two blocks only: in teams the changes that follow put it right.
void GameBoxListener::ShowScramHalf() {
  const int half = Screen().scoringSide;
  if (!IsNew(sent.scramHalf, half)) return;
  if (half == 0) {
    Box().Re_GameBox_CreateScramCricketMarks(1);
  } else {
    Box().Re_GameBox_ClearScramCricketMarks(1);
    Box().Re_GameBox_ClearScramCricketMarks(2);
    Box().Re_GameBox_CreateScramCricketHalfPartMarks();
  }
  // Notes what those calls have lit, so that ShowChangedMarks sends just the difference. The half
  // has to be 0 or 1, or 1 - half would leave the array.
  sent.marks[half].fill(closedLight);
  sent.marks[1 - half].fill(0);
}

// All seven: the average takes their row at times.
void GameBoxListener::ShowTargets() {
  // Noting them in sent lets ShowChangedTargets go on from here.
  for (int slot = 0; slot < GameBox::slotCount; ++slot) sent.targets[slot] = Screen().targets.value().value(slot);
  Box().Re_GameBox_CreateCricketTarget(sent.targets);
}

void GameBoxListener::ShowChangedTargets() {
  for (int slot = 0; slot < GameBox::slotCount; ++slot)
    if (const int target = Screen().targets.value().value(slot); IsNew(sent.targets[slot], target))
      Box().Re_GameBox_CreatePerCricketTarget(slot, target);
}
