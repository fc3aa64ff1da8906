/*
 * Favours open numbers, more so with marks on them: by default, weight 2 and urgency 4 give 2 + 40
 * + 20 = 62.
 */
#include "game/framework/robots/CricketScramAIController.h"
#include "board/input/KeyMap.h"
#include "game/framework/robots/RobotView.h"

int CricketScramAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  const RobotView::Number* number = view.Find(target.field->number);
  if (!number || number->isClosed) return target.weight;
  return target.weight + markWeight * target.weight + scoreWeight * view.Urgency(*number);
}
