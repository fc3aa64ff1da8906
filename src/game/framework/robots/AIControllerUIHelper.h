#pragma once
#include <QUrl>
#include "engine/Script.h"
#include "shell/GameTypes.h"

// Puts computer players on the guest seats of the game that is being set up. RobotPanel.qml is its face.
class AIControllerUIHelper : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, debug) = false;  // every seat may become a robot
  STATE(AIControllerUIHelper, int, curAILevel);
  STATE(AIControllerUIHelper, QUrl, photo);       // of that level
  STATE(AIControllerUIHelper, int, average);      // with three darts
  STATE(AIControllerUIHelper, bool, isCanAddAI);  // the game offers robots
  STATE(AIControllerUIHelper, bool, isPanelOpen);
  STATE(AIControllerUIHelper, int, selectedSeat);
  STATE(AIControllerUIHelper, bool, canSeatRobot);  // on that seat, now

public:
  void SetGame(GAME_TYPE gameType, int players, bool isMatchGame);  // when the screen starts
  void Select(int seat);                                            // whenever its selection or its seats have changed

  Q_INVOKABLE void OpenAIPanel();
  Q_INVOKABLE void CloseAIPanel() { isPanelOpen = false; }
  Q_INVOKABLE void Left();
  Q_INVOKABLE void Right();
  Q_INVOKABLE void DoSetAI();

  bool IsFillUpAI() const;                     // only one seat is left for a person
  int LastFreeSeat() const;                    // where nobody has a name yet; else the last guest's
  void UnDoAI(int seat);                       // when a finger selects the seat, not when the screen does
  static void ReLocalUserAI();                 // all guests are people again
  static void SeatRobot(int seat, int level);  // on any guest seat, whatever the game

signals:
  void robotSeated(int seat);  // the screen shows its seats anew and selects the next one
  void robotLeft(int seat);    // the screen shows its seats anew

protected:
  void Wake() override;

private:
  void Choose(int level);

  int playerCount = 0;
};
