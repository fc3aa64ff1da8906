#pragma once
#include <QObject>

class HitData;

// What happens in a local game, for whoever follows it from outside. Each comes once records and screen are up to date.
class GameEvents : public QObject {
  Q_OBJECT

public:
  static GameEvents& Get() {
    static GameEvents events;
    return events;
  }

signals:
  void Started();      // also anew; the records are made, and the first turn follows
  void TurnStarted();  // also one that an undo reopens: its darts are then all taken back, and all but the last thrown again
  void DartThrown(const HitData& dart);
  void DartTakenBack();
  void DartBouncedOut(const HitData& dart);  // it is a miss by now
  void Ranked();
  void CoinsAwarded();  // by the server, a while after the ranking
  void Left();          // the game, its ranking or its match, by whatever road
};
