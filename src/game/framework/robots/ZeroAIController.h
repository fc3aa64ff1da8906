#pragma once
#include "game/framework/robots/AIController.h"

// The robot of 01: it gets in, follows the checkout on the screen and never aims at more than it has left.
class ZeroAIController : public AIController {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, opening) = 20;  // for what meets the in rule, until it is met
  FIELD(int, out) = 5;       // for what meets the out rule, at every dart
  FIELD(int, special) = 5;   // for a dart of the checkout

public:
  int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const override;
};
