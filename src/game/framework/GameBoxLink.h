#pragma once
#include <QList>
#include <array>
#include "engine/Service.h"
#include "shell/GameTypes.h"

enum class RoundCondition;

// One dart of a way to finish.
struct GameBoxDart {
  int group = 0;  // 1 to 20, or 25
  int muit = 0;   // 1 to 3
};

// How games feed the Dadu Dod, the scoreboard on the wall. A game just calls: whether an accessory is there, whether the
// game has started and whether the call is meant for this kind of game is tested behind this interface.
// "The thrower" is the game manager's current one, and his record is read at the moment of the call.
struct GameBoxLink {
  static GameBoxLink& Get() { return Service<GameBoxLink>::Get(); }
  virtual ~GameBoxLink() = default;

  // ---- The framework, for every game.

  // When the play state is reset: from here to the next start, games' calls are ignored.
  virtual void Lock() {}
  // Last in the start of play, once records and start scores exist: start layout, steps and dart records anew, unlocked.
  virtual void Re_GameBox_OnStartGame(GAME_TYPE) {}
  // First in the scoring of every dart that is no back.
  virtual void Re_GameBox_AddOneGameBoxDart() {}
  // First in every undo, and before a bounce-out is scored anew.
  virtual void Re_GameBox_RemoveOneGameBoxDart() {}
  // Darts of this turn, 0 to 3; counts without an accessory, too.
  virtual int Re_GameBox_GetCurrentGameBoxDart() const { return 0; }
  // At every turn start: no dart thrown yet.
  virtual void Re_Gamebox_OnNextPlayerGameBoxDarts() {}
  // At every turn start: the sign goes to the thrower.
  virtual void Re_GameBox_ChangePlayerGameBoxSignLight() {}
  // When the ranking is known: the players' uids, the winner first.
  virtual void Re_GameBox_OnAllPlayerFinishedGame(const QList<qint64>& /*rankedUids*/) {}
  // On leaving the ranking screen: everything dark, locked or not.
  virtual void ClearGameBox() {}

  // ---- The framework, for every game; only practice and party games show these. Counts are the thrower's valid darts.

  // In the screen step of every dart and undo, first.
  virtual void Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(int /*score*/) {}
  // In the screen step of every dart and undo, second.
  virtual void Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(int /*recordsCount*/) {}
  // In the screen step of a dart that is neither miss nor back, third.
  virtual void Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(int /*recordsCount*/) {}
  // Last in the screen step of every dart and undo, and at every turn start.
  virtual void Re_GameBox_ShowGameBoxAverageForGeneralMode(int /*totalDarts*/, int /*rounds*/) {}
  // After Re_GameBox_RemoveOneGameBoxDart, with the count that is left without that dart.
  virtual void Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(int /*recordsCount*/) {}
  // At every turn start.
  virtual void Re_GameBox_InitialGameBoxHitStepForGeneralMode() {}

  // ---- 01, Count-Up, Bull Hunter and Cricket.

  // After every dart, bust and undo: the thrower's score.
  virtual void Re_GameBox_UpdatePlayerGameBoxScores(int /*score*/) {}
  // Cricket, when the score of a side (from 0) changes.
  virtual void Re_GameBox_UpdatePlayerGameBoxScoresForIndex(int /*playerIndex*/, int /*score*/) {}
  // Count-Up and Bull Hunter, after every dart and undo, once the dart has its score.
  virtual void Re_GameBox_ShowGameAverage() {}
  // Count-Up, Bull Hunter and Scram at a turn start; Cricket after the third dart.
  virtual void Re_GameBox_ShowNextPlayerAverage() {}

  // ---- 01 and Count-Up.

  // After every dart and undo, and at every turn start: the thrower's rules.
  virtual void Re_GameBox_UpdatePlayerGameBoxInOutType(RoundCondition /*inType*/, RoundCondition /*outType*/) {}
  // After every dart, a bust too.
  virtual void Re_Record_AddOneDartRecord() {}
  // Right after Re_Record_AddOneDartRecord.
  virtual void Re_GameBox_AddOneGameBoxHitMarkLight(bool /*isMiss*/) {}
  // In an undo or bounce-out, after the framework's Re_GameBox_RemoveOneGameBoxDart.
  virtual void Re_Record_RemoveOneDartRecord() {}
  // Right after Re_Record_RemoveOneDartRecord.
  virtual void Re_GameBox_RemoveOneGameBoxHitMarkLight() {}
  // At every turn start.
  virtual void Re_GameBox_InitialGameBoxHitStep() {}

  // ---- 01.

  // After every dart and undo, once the dart step is counted: the way to finish (may be empty) and the score left.
  virtual void Re_GameBox_ShowSuggestOutOrAverage(const QList<GameBoxDart>& /*darts*/, int /*lastScore*/) {}
  // At every turn start, and after Re_GameBox_OnStartGame for a start score that can be finished.
  virtual void Re_GameBox_ShowNextPlayerSuggestOutOrAverage(const QList<GameBoxDart>& /*darts*/) {}
  // At every turn start: the thrower's marks go dark once he has filled all seven slots.
  virtual void Re_GameBox_ClearNextPlayerGameBoxHitMark() {}

  // ---- Cricket. A hidden target is -1.

  // After Re_GameBox_OnStartGame, at every turn start and after every undo; Scram after every dart.
  virtual void Re_GameBox_CreateCricketTarget(const std::array<int, 7>& /*targets*/) {}
  // When the target of a slot (from 0) changes.
  virtual void Re_GameBox_CreatePerCricketTarget(int /*targetIndex*/, int /*targetNum*/) {}
  // When the marks of a side (from 1) on a slot (from 1) change: 0 to 3, or 4 for a closed number.
  virtual void Re_GameBox_HitOneCricketMark(int /*playerIdx*/, int /*slotPosition*/, int /*lightNum*/) {}
  // Scram, at its start, for player 1: three marks on every target.
  virtual void Re_GameBox_CreateScramCricketMarks(int /*playerIdx*/) {}
  // Scram, when its second half begins, for players 1 and 2.
  virtual void Re_GameBox_ClearScramCricketMarks(int /*playerIdx*/) {}
  // Scram, after those two: three marks on every target for player 2.
  virtual void Re_GameBox_CreateScramCricketHalfPartMarks() {}
};
