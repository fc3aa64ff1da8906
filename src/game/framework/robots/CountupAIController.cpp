#include "game/framework/robots/CountupAIController.h"
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"

constexpr int lowestCricketNumber = 15;

static bool GetsIn(const KeyMap& field, RoundCondition rule) {
  if (field.ring == IArea::DOUBLE) return rule == RoundCondition::DOUBLE || rule == RoundCondition::MASTER;
  return field.ring == IArea::TRIPLE && rule == RoundCondition::MASTER;
}

int CountupAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  const KeyMap& field = *target.field;
  switch (view.gameType) {
    case GAME_TYPE::COUNTUP_STANDARD: return target.weight + (!view.isIn && GetsIn(field, view.roundIN) ? standardIn : 0);
    case GAME_TYPE::COUNTUP_CRICKET: return target.weight + (field.number >= lowestCricketNumber ? cricketType : 0);
    case GAME_TYPE::COUNTUP_BULL: return target.weight + (field.isBull() ? bullType : 0);
    default: return target.weight;
  }
}
