#pragma once
#include "game/framework/robots/AIController.h"

// The robot of the Count-Up games: it aims at what counts.
class CountupAIController : public AIController {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, standardIn) = 20;   // for what meets the in rule, until it is met
  FIELD(int, cricketType) = 20;  // for the round's target in Cricket Count-Up
  FIELD(int, bullType) = 20;     // for the bull in Bull Count-Up

public:
  int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const override;
};
