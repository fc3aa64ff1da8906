#pragma once
#include "engine/Script.h"

// The choice of a game and of the number of players. It writes straight into GameMGR's parameters, and shows what stands there.
class CreateGameParamController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(CreateGameParamController, QStringList, tabNames);      // of those on offer
  STATE(CreateGameParamController, QVariantList, tabs);         // their indices
  STATE(CreateGameParamController, QVariantList, accountTabs);  // the places among them of those that a guest can't open
  STATE(CreateGameParamController, int, tab);
  STATE(CreateGameParamController, QVariantList, games);  // on offer in the tab: index, name, objectName
  STATE(CreateGameParamController, int, game);            // the index of the chosen one
  STATE(CreateGameParamController, QString, gameName);
  STATE(CreateGameParamController, QString, rules);
  STATE(CreateGameParamController, QStringList, aims);
  STATE(CreateGameParamController, bool, isMatch);
  STATE(CreateGameParamController, bool, hasSavedMatches);    // not by hand: their Cricket is locked there
  STATE(CreateGameParamController, QVariantList, matchLegs);  // as MatchSeries::Shown gives them
  STATE(CreateGameParamController, int, lineUp);
  STATE(CreateGameParamController, QVariantList, refusedLineUps);
  STATE(CreateGameParamController, int, players);
  STATE(CreateGameParamController, bool, isTeams);
  STATE(CreateGameParamController, bool, hasHardMode);
  STATE(CreateGameParamController, bool, isHard);
  STATE(CreateGameParamController, bool, hasRules);
  STATE(CreateGameParamController, bool, isCutOff);          // from the server: the game gets no room there
  STATE(CreateGameParamController, QUrl, standaloneSwitch);  // where a server is set
  STATE(CreateGameParamController, bool, offersPartyPath);
  STATE(CreateGameParamController, bool, offersPartyOnline);
  STATE(CreateGameParamController, bool, isPartyPath);  // the game is to run on the party engine, and goes into GlobalData

public:
  CreateGameParamController();

  Q_INVOKABLE void setGameSelected_Title_index(int index);
  Q_INVOKABLE void setGameSelected_index(int index);
  Q_INVOKABLE void setPlayerCount_index(int index);
  Q_INVOKABLE void FollowServer();  // anew, when offline play is switched
  Q_INVOKABLE void SetHard(bool is);
  Q_INVOKABLE void SetPartyPath(bool is);
  Q_INVOKABLE void ShowHowToPlay();
  Q_INVOKABLE void DoNext(bool b2EditMatchGameSetting = false);
  Q_INVOKABLE void DoQuickStart();
  Q_INVOKABLE void DoPartyOnline();
  Q_INVOKABLE void DoBack();

protected:
  void Start() override;

private:
  void ShowTabs();
  void ShowGames();
  void ChooseMatch(int index);
  void SetMatchGameLeg(int legs);
  void ShowLineUp();
  void StartOnPartyPath(bool isQuickStart) const;
};
