/*
 * Moves the two steps of a turn: a dart adds an unlit entry to litMark, a hit lights the newest
 * one, and an undo takes it off.
 */
#include "gamebox/GameBoxDartsStepCalculator.h"
#include <algorithm>

int GameBoxDartsStepCalculator::MoveOneStep() {
  litMark.append(false);
  return currentStep = std::min(currentStep + 1, maxStep);
}

int GameBoxDartsStepCalculator::RemoveOneStep() { return currentStep = std::max(currentStep - 1, 0); }

void GameBoxDartsStepCalculator::InitializeCurrentStep() {
  currentStep = 0;
  litMark.clear();
}

int GameBoxDartsStepCalculator::MoveOneHitStep() {
  if (currentHitStep == maxStep) return currentHitStep;
  if (!litMark.isEmpty()) litMark.last() = true;
  return ++currentHitStep;
}

// Hit, miss, hit counts 1, 1, 2; undone it goes 1, 1, 0, as the entry of the miss is unlit.
int GameBoxDartsStepCalculator::RemoveOneHitStep() {
  const bool wasLit = !litMark.isEmpty() && litMark.takeLast();
  if (wasLit && currentHitStep > 0) --currentHitStep;
  return currentHitStep;
}
