#pragma once
#include <functional>
#include "engine/Script.h"
#include "gamebox/GameBoxDartsStepCalculator.h"
#include "gamebox/GameBoxDisplay.h"
#include "gamebox/ShownGame.h"
#include "shell/GameTypes.h"

// What the Dadu Dod can show of a local game; GameBoxListener says when. 01, Cricket, Count-Up and Bull Hunter are shown in
// customized mode, each in a layout of its own; practice and party games share the general mode; other games are not shown.
// An operation that isn't meant for the mode does nothing.
class GameBoxController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameBoxController);

public:
  std::function<ShownGame()> readGame = ShownGame::Read;
  std::function<ShownGame::Averages()> readAverages = ShownGame::ReadThrowersAverages;

  bool IsCustomizedMode() const;

  void Lock() { gameType = noGame; }
  void Re_GameBox_OnStartGame(GAME_TYPE type);
  void ShowStartLayout();
  void Re_GameBox_ChangePlayerGameBoxSignLight();
  // The places count from 0; without them none is shared.
  void Re_GameBox_OnAllPlayerFinishedGame(const QList<qint64>& rankedUids, const QList<int>& places = {});
  void ClearGameBox();

  void Re_GameBox_UpdatePlayerGameBoxScores(int score);
  void Re_GameBox_UpdatePlayerGameBoxScoresForIndex(int playerIndex, int score);
  void Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(int score);
  void Re_GameBox_UpdatePlayerGameBoxInOutType(RoundCondition inType, RoundCondition outType);

  void Re_GameBox_ShowGameAverage();
  void Re_GameBox_ShowNextPlayerAverage();
  void Re_GameBox_ShowGameBoxAverageForGeneralMode(int totalDarts, int rounds);
  void Re_GameBox_ShowSuggestOutOrAverage(const QList<GameBoxDart>& darts, int lastScore);
  void Re_GameBox_ShowNextPlayerSuggestOutOrAverage(const QList<GameBoxDart>& darts);

  // GameBoxController_Lamps.cpp
  void Re_GameBox_AddOneGameBoxDart();
  void Re_GameBox_RemoveOneGameBoxDart();
  int Re_GameBox_GetCurrentGameBoxDart() const { return steps.GetCurrentStep(); }
  void Re_Gamebox_OnNextPlayerGameBoxDarts();

  void Re_Record_AddOneDartRecord();
  void Re_Record_RemoveOneDartRecord();
  void Re_GameBox_AddOneGameBoxHitMarkLight(bool isMiss);
  void Re_GameBox_RemoveOneGameBoxHitMarkLight();
  void Re_GameBox_ClearNextPlayerGameBoxHitMark();
  void Re_GameBox_InitialGameBoxHitStep();

  void Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(int recordsCount);
  void Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(int recordsCount);
  void Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(int recordsCount);
  void Re_GameBox_InitialGameBoxHitStepForGeneralMode();

  void Re_GameBox_CreateCricketTarget(const std::array<int, 7>& targets);
  void Re_GameBox_CreateCricketTargetUpPart(const std::array<int, 7>& targets);
  void Re_GameBox_CreateCricketTargetDownPart(const std::array<int, 7>& targets);
  void Re_GameBox_CreatePerCricketTarget(int targetIndex, int targetNum);
  void Re_GameBox_HitOneCricketMark(int playerIdx, int slotPosition, int lightNum);
  void Re_GameBox_CreateScramCricketMarks(int playerIdx);
  void Re_GameBox_CreateScramCricketMarksUpPart(int playerIdx);
  void Re_GameBox_CreateScramCricketMarksDownPart(int playerIdx);
  void Re_GameBox_ClearScramCricketMarks(int playerIdx);
  void Re_GameBox_CreateScramCricketHalfPartMarks() { Re_GameBox_CreateScramCricketMarks(2); }

private:
  bool IsGeneralMode() const;
  bool IsEitherMode() const { return IsCustomizedMode() || IsGeneralMode(); }

  int ThrowersRecords() const;
  void AddHitMark(int dartsThrown);
  void RemoveHitMark(int dartsLeft);
  void ClearFullHitMarks(int dartsThrown);

  GAME_TYPE gameType = noGame;  // unknown while locked, which belongs to neither mode
  GameBoxDartsStepCalculator steps;
  QList<qint64> dartRecords;  // who threw each dart of the game, the newest last
};
