#pragma once
#include "game/framework/robots/AIController.h"

// The robot of Bull Hunter: it aims at the bull, and beside it once a person is out, so that nobody has to watch for long.
class BullHunterAIController : public AIController {
  Q_OBJECT
  QML_ELEMENT

public:
  int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const override;
};
