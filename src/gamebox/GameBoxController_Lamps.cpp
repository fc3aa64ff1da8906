/*
 * Turns the darts, hit marks and Cricket targets of a game into calls of GameBoxDisplay, once the
 * mode is found to be the one meant. The steps begin again with a turn, while dartRecords runs
 * through the game and tells the customized mode which slot a dart belongs to; the general mode
 * gets that count from its caller. A dart's step and record have to be added before its hit mark.
 */
#include "gamebox/GameBox.h"
#include "gamebox/GameBoxController.h"
#include "gamebox/GameBoxDisplay.h"

using namespace GameBoxDisplay;

namespace {

// Darts 1 to 3 give slot 1, dart 4 gives (4 - 1) / 3 % 7 + 1 = 2, and dart 22 is back at slot 1.
constexpr int dartsInSlot = 3;
constexpr int allMarks = 3;

// A player's darts fill the slots three by three, and then begin again. Dart 0 has slot 0, which is none.
int SlotOfDart(int dart) { return dart < 1 ? 0 : (dart - 1) / dartsInSlot % GameBox::slotCount + 1; }

}  // namespace

void GameBoxController::Re_GameBox_AddOneGameBoxDart() {
  if (IsEitherMode()) ShowDartStep(steps.MoveOneStep());
}

void GameBoxController::Re_GameBox_RemoveOneGameBoxDart() {
  if (IsEitherMode()) ShowDartStep(steps.RemoveOneStep());
}

// This also empties the list of lit darts, but the hit step keeps its value until it is reset by
// its own call.
void GameBoxController::Re_Gamebox_OnNextPlayerGameBoxDarts() {
  if (!IsEitherMode()) return;
  steps.InitializeCurrentStep();
  ShowDartStep(0);
}

// dartsThrown counts the new dart already. The hit step is the number of marks to show: a miss on
// dart 4 and a hit on dart 5 of the same turn show one mark in slot 2.
void GameBoxController::AddHitMark(int dartsThrown) {
  ShowMarks(readGame().ThrowerNumber(), SlotOfDart(dartsThrown), steps.MoveOneHitStep());
}

// The dart taken back is no longer counted, hence the + 1: with 3 left it was dart 4, whose mark
// is in slot 2, not in slot 1.
void GameBoxController::RemoveHitMark(int dartsLeft) {
  ShowMarks(readGame().ThrowerNumber(), SlotOfDart(dartsLeft + 1), steps.RemoveOneHitStep());
}

// After 21 darts, or 42, the seven slots are used up and the next dart begins at slot 1 again.
// Zero is left out because 0 % 21 is 0 too.
void GameBoxController::ClearFullHitMarks(int dartsThrown) {
  if (dartsThrown > 0 && dartsThrown % (dartsInSlot * GameBox::slotCount) == 0) ShowMarksInSlots(readGame().ThrowerNumber(), 0);
}

int GameBoxController::ThrowersRecords() const { return dartRecords.count(readGame().Thrower().uid); }

void GameBoxController::Re_Record_AddOneDartRecord() { dartRecords.append(readGame().Thrower().uid); }

// Takes the newest entry whoever threw it, so darts have to be undone in reverse order. removeLast
// needs a list that isn't empty.
void GameBoxController::Re_Record_RemoveOneDartRecord() {
  if (!dartRecords.isEmpty()) dartRecords.removeLast();
}

void GameBoxController::Re_GameBox_AddOneGameBoxHitMarkLight(bool isMiss) {
  if (IsCustomizedMode() && !isMiss) AddHitMark(ThrowersRecords());
}

void GameBoxController::Re_GameBox_RemoveOneGameBoxHitMarkLight() {
  if (IsCustomizedMode()) RemoveHitMark(ThrowersRecords());
}

void GameBoxController::Re_GameBox_ClearNextPlayerGameBoxHitMark() {
  if (IsCustomizedMode()) ClearFullHitMarks(ThrowersRecords());
}

void GameBoxController::Re_GameBox_InitialGameBoxHitStep() {
  if (IsCustomizedMode()) steps.InitializeCurrentHitStep();
}

void GameBoxController::Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(int recordsCount) {
  if (IsGeneralMode()) AddHitMark(recordsCount);
}

void GameBoxController::Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(int recordsCount) {
  if (IsGeneralMode()) RemoveHitMark(recordsCount);
}

void GameBoxController::Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(int recordsCount) {
  if (IsGeneralMode()) ClearFullHitMarks(recordsCount);
}

void GameBoxController::Re_GameBox_InitialGameBoxHitStepForGeneralMode() {
  if (IsGeneralMode()) steps.InitializeCurrentHitStep();
}

void GameBoxController::Re_GameBox_CreateCricketTarget(const std::array<int, 7>& targets) {
  if (IsCustomizedMode()) ShowTargets(targets);
}

void GameBoxController::Re_GameBox_CreateCricketTargetUpPart(const std::array<int, 7>& targets) {
  if (IsCustomizedMode()) ShowTargets(targets, upPart);
}

void GameBoxController::Re_GameBox_CreateCricketTargetDownPart(const std::array<int, 7>& targets) {
  if (IsCustomizedMode()) ShowTargets(targets, downPart);
}

void GameBoxController::Re_GameBox_CreatePerCricketTarget(int targetIndex, int targetNum) {
  if (IsCustomizedMode()) ShowTarget(targetIndex + 1, targetNum);
}

void GameBoxController::Re_GameBox_HitOneCricketMark(int playerIdx, int slotPosition, int lightNum) {
  if (IsCustomizedMode()) ShowMarks(playerIdx, slotPosition, lightNum);
}

void GameBoxController::Re_GameBox_CreateScramCricketMarks(int playerIdx) {
  if (IsCustomizedMode()) ShowMarksInSlots(playerIdx, allMarks);
}

void GameBoxController::Re_GameBox_CreateScramCricketMarksUpPart(int playerIdx) {
  if (IsCustomizedMode()) ShowMarksInSlots(playerIdx, allMarks, upPart);
}

void GameBoxController::Re_GameBox_CreateScramCricketMarksDownPart(int playerIdx) {
  if (IsCustomizedMode()) ShowMarksInSlots(playerIdx, allMarks, downPart);
}

// Just the first two blocks can be cleared here; a call for player 3 does nothing.
void GameBoxController::Re_GameBox_ClearScramCricketMarks(int playerIdx) {
  if (IsCustomizedMode() && (playerIdx == 1 || playerIdx == 2)) ShowMarksInSlots(playerIdx, 0);
}
