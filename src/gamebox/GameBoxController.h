#pragma once
#include <functional>
#include "engine/Script.h"
#include "game/framework/GameBoxLink.h"
#include "gamebox/GameBoxDartsStepCalculator.h"
#include "gamebox/ShownGame.h"

// Drives the Dadu Dod through a local game. 01, Cricket, Count-Up and Bull Hunter are shown in customized mode, each in a
// layout of its own; practice and party games share the general mode; other games are not shown.
class GameBoxController : public Script, public GameBoxLink {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameBoxController);

public:
  std::function<ShownGame()> readGame = ShownGame::Read;
  std::function<ShownGame::Averages()> readAverages = ShownGame::ReadThrowersAverages;

  void Lock() override { gameType = GAME_TYPE::UNKNOW; }
  void Re_GameBox_OnStartGame(GAME_TYPE type) override;
  void Re_GameBox_ChangePlayerGameBoxSignLight() override;
  void Re_GameBox_OnAllPlayerFinishedGame(const QList<qint64>& rankedUids) override;
  void ClearGameBox() override;

  void Re_GameBox_UpdatePlayerGameBoxScores(int score) override;
  void Re_GameBox_UpdatePlayerGameBoxScoresForIndex(int playerIndex, int score) override;
  void Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(int score) override;
  void Re_GameBox_UpdatePlayerGameBoxInOutType(RoundCondition inType, RoundCondition outType) override;

  void Re_GameBox_ShowGameAverage() override;
  void Re_GameBox_ShowNextPlayerAverage() override;
  void Re_GameBox_ShowGameBoxAverageForGeneralMode(int totalDarts, int rounds) override;
  void Re_GameBox_ShowSuggestOutOrAverage(const QList<GameBoxDart>& darts, int lastScore) override;
  void Re_GameBox_ShowNextPlayerSuggestOutOrAverage(const QList<GameBoxDart>& darts) override;

  // GameBoxController_Lamps.cpp
  void Re_GameBox_AddOneGameBoxDart() override;
  void Re_GameBox_RemoveOneGameBoxDart() override;
  int Re_GameBox_GetCurrentGameBoxDart() const override { return steps.GetCurrentStep(); }
  void Re_Gamebox_OnNextPlayerGameBoxDarts() override;

  void Re_Record_AddOneDartRecord() override;
  void Re_Record_RemoveOneDartRecord() override;
  void Re_GameBox_AddOneGameBoxHitMarkLight(bool isMiss) override;
  void Re_GameBox_RemoveOneGameBoxHitMarkLight() override;
  void Re_GameBox_ClearNextPlayerGameBoxHitMark() override;
  void Re_GameBox_InitialGameBoxHitStep() override;

  void Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(int recordsCount) override;
  void Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(int recordsCount) override;
  void Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(int recordsCount) override;
  void Re_GameBox_InitialGameBoxHitStepForGeneralMode() override;

  void Re_GameBox_CreateCricketTarget(const std::array<int, 7>& targets) override;
  void Re_GameBox_CreatePerCricketTarget(int targetIndex, int targetNum) override;
  void Re_GameBox_HitOneCricketMark(int playerIdx, int slotPosition, int lightNum) override;
  void Re_GameBox_CreateScramCricketMarks(int playerIdx) override;
  void Re_GameBox_ClearScramCricketMarks(int playerIdx) override;
  void Re_GameBox_CreateScramCricketHalfPartMarks() override { Re_GameBox_CreateScramCricketMarks(2); }

protected:
  void Wake() override { Service<GameBoxLink>::Provide(this, this); }

private:
  bool IsCustomizedMode() const;
  bool IsGeneralMode() const;
  bool IsEitherMode() const { return IsCustomizedMode() || IsGeneralMode(); }

  int ThrowersRecords() const;
  void AddHitMark(int dartsThrown);
  void RemoveHitMark(int dartsLeft);
  void ClearFullHitMarks(int dartsThrown);

  GAME_TYPE gameType = GAME_TYPE::UNKNOW;  // unknown while locked, which belongs to neither mode
  GameBoxDartsStepCalculator steps;
  QList<qint64> dartRecords;  // who threw each dart of the game, the newest last
};
