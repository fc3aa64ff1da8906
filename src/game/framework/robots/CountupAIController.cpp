/*
 * Adds one flat bonus to the table's weight of a target that counts in the Count-Up game being
 * played.
 */
#include "game/framework/robots/CountupAIController.h"
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"
#include "shell/GameTypeList.h"

int CountupAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  const KeyMap& field = *target.field;
  switch (view.gameType) {
    // GetsIn turns false once the thrower is in; from then on the table's weights alone decide.
    case GAME_TYPE::COUNTUP_STANDARD: return target.weight + (view.GetsIn(field) ? standardIn : 0);
    case GAME_TYPE::COUNTUP_CRICKET: return target.weight + (view.targets.contains(field.number) ? cricketType : 0);
    case GAME_TYPE::COUNTUP_BULL: return target.weight + (field.isBull() ? bullType : 0);
    default: return target.weight;
  }
}
