#pragma once
#include "game/framework/robots/AIController.h"
#include "game/framework/robots/RobotView.h"

// The robot of the Cricket games: it goes for the open numbers, scores while it is behind and closes when it is well ahead.
class CricketAIController : public AIController {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, markWeight) = 20;  // times the weight of an open number
  FIELD(int, scoreWeight) = 5;  // for its marks
  FIELD(int, closeMark) = 50;   // the lead from which it only closes

public:
  int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const override;

private:
  int MarkBonus(const RobotView::Number& number, const RobotView& view) const;
};
