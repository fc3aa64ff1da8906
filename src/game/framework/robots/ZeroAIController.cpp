/*
 * Starts from the table's weight and adds a bonus for each of three things that a field can do:
 * get the thrower in, suit his out rule, or be part of the suggested checkout.
 */
#include "game/framework/robots/ZeroAIController.h"
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"

static bool IsFavouredOut(const KeyMap& field, RoundCondition rule) {
  switch (rule) {
    case RoundCondition::DOUBLE: return field.ring == IArea::DOUBLE;
    case RoundCondition::TRIPLE: return field.ring == IArea::TRIPLE;
    case RoundCondition::MASTER: return field.isBull();
    default: return false;
  }
}

int ZeroAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  const KeyMap& field = *target.field;
  // With 32 left, a field worth 60 gets 0 whatever its bonuses; one worth exactly 32 stays in
  // play.
  if (field.Points() > view.players.at(view.thrower).score) return 0;

  int weight = target.weight;
  if (view.GetsIn(field)) weight += opening;
  if (IsFavouredOut(field, view.roundOUT)) weight += out;
  if (view.suggestion.contains(EndedSuggesterTable::Dart{field.number, field.multiplier})) weight += special;
  return weight;
}
