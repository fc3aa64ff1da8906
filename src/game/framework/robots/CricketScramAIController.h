#pragma once
#include "game/framework/robots/AIController.h"

// The robot of Scram Cricket: it aims at the open numbers, first at those that have marks.
class CricketScramAIController : public AIController {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, markWeight) = 20;  // times the weight of an open number
  FIELD(int, scoreWeight) = 5;  // for its marks

public:
  int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const override;
};
