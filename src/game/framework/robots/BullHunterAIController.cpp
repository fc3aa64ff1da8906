#include "game/framework/robots/BullHunterAIController.h"
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"

constexpr int bullBonus = 10;  // the level tables are made for 01, where the bull comes last
constexpr int besideBonus = 20;

int BullHunterAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  if (target.field->isBull()) return target.weight + bullBonus;

  // It counts for every place from a person who is out up to the next one who still plays.
  int weight = target.weight;
  bool isPersonOut = false;
  for (int index = 0; index < view.players.size(); ++index) {
    if (index != view.thrower && !view.players[index].isRobot) isPersonOut = view.players[index].isOut;
    if (isPersonOut) weight += besideBonus;
  }
  return weight;
}
