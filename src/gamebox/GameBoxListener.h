#pragma once
#include <QProperty>
#include <array>
#include "engine/Script.h"
#include "gamebox/GameBox.h"

class HitData;

// Follows a local game, and has GameBoxController show what its screen and records say. No game knows of it.
// Each player has a block on the Dadu Dod: partners both show their team's score, and its Cricket marks.
class GameBoxListener : public Script {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  using Slots = std::array<int, GameBox::slotCount>;

  // What has been sent, so that only changes follow.
  struct Sent {
    std::array<int, GameBox::playerCount> scores = {};
    std::array<Slots, GameBox::playerCount> marks = {};
    Slots targets = {};
    int scramHalf = -1;
    bool hasTurn = false;
    bool isLaidOut = false;  // on the accessory that is there now
  };

  void OnStarted();
  void CatchUp();
  void OnTurnStarted();
  void OnDartThrown(const HitData& dart);
  void OnDartTakenBack();
  void OnDartBouncedOut(const HitData& dart);
  void OnRanked();
  void OnLeft();

  void BeginPicture();
  void ShowDart(const HitData& dart);
  void ShowStandings();
  void ShowChangedScores();
  void ShowChangedMarks();
  void ShowScramHalf();
  void ShowTargets();
  void ShowChangedTargets();

  Sent sent;
  std::vector<QPropertyNotifier> scoreWatches;
  QPropertyNotifier plugWatch;
};
