#pragma once
#include <QList>

// Counts the darts of a turn, and the hit marks that they have lit. Both steps stay between 0 and 3.
class GameBoxDartsStepCalculator {
public:
  static constexpr int maxStep = 3;

  int GetCurrentStep() const { return currentStep; }
  int MoveOneStep();
  int RemoveOneStep();
  void InitializeCurrentStep();

  int MoveOneHitStep();    // the newest dart lights a mark
  int RemoveOneHitStep();  // the newest dart is taken back, and with it its mark if it has lit one
  void InitializeCurrentHitStep() { currentHitStep = 0; }

private:
  int currentStep = 0;
  int currentHitStep = 0;
  QList<bool> litMark;  // for each dart of the turn
};
