#pragma once
#include <QList>
#include <QString>
#include <memory>
#include "players/GameSettings.h"
#include "shell/GameTypes.h"

// What the screens before a game fill in: the game, or the series of games, that is about to be played.
class CreateGameParam {
public:
  // A game that shares its type with another, and is told from it by its scene.
  struct Variant {
    GAME_TYPE type = noGame;
    QString scene;
    int nameText = 0;  // 0: the type's name
  };

  explicit CreateGameParam(GAME_MODE mode = GAME_MODE::VYD_PLAY);

  int PlayerCount() const { return int(playerSettings.size()); }
  void SetPlayerCount(int count);                                                  // every seat gets fresh settings
  BULL bullCondition() const { return playerSettings.front()->bullscore_ingame; }  // online it is that of all seats
  void SetBullCondition(BULL bull);
  bool is_2vs2() const { return gameZizOravType == GAME_VYD_PLAY_TYPE::VYD_PLAY_2V2; }

  int GameNumber() const { return int(gameTypes.size()); }
  GAME_TYPE GetGameType(int index) const { return gameTypes.value(index, noGame); }
  void AddGameType(GAME_TYPE type);
  // A line-up that the type doesn't allow becomes two players. A match type only marks a match, and empties the list.
  bool SetGameType(int index, GAME_TYPE type);
  static bool IsLegGame(GAME_TYPE type);
  // The saved match of that many legs. What it lacks, or is no game for a leg, is a 301; the last of several legs is open.
  static QList<GAME_TYPE> SavedMatch(int legs);
  QList<GAME_TYPE> getQuickStartMatchGameLegs() const;
  QString OtherSceneOf(GAME_TYPE type) const { return type == variant.type ? variant.scene : QString(); }
  QString NameOf(GAME_TYPE type) const;

  GAME_MODE gameMode;
  GAME_VYD_PLAY_TYPE gameZizOravType = GAME_VYD_PLAY_TYPE::VYD_PLAY_SINGLE;
  QList<GAME_TYPE> gameTypes;                                      // one for each leg
  std::vector<std::shared_ptr<PlayerGameSetting>> playerSettings;  // in seat order
  Variant variant;
  Difficulty gameDifficulty = Difficulty::NONE;
  bool isMatchGame = false;
  int iSelectedQuickStartLegs = 0;
  bool b2EditMatchGameSetting = false;  // the match screen opens with the saved match of those legs
  bool isDrinkGame = false;
  bool isExitDrinkGame = false;

  QString gameRoomID;

private:
  void BeginMatch();
  void FitLineUp(GAME_TYPE type);
};
