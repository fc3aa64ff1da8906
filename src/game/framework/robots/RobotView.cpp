/*
 * Derives from the view's plain data what the robots' weights are built on: the state of a number,
 * the pull of its marks and whether a field meets the in rule.
 */
#include "game/framework/robots/RobotView.h"
#include <algorithm>
#include "board/input/KeyMap.h"

const RobotView::Number* RobotView::Find(int value) const {
  const auto found = std::ranges::find(numbers.rbegin(), numbers.rend(), value, &Number::value);
  return found == numbers.rend() ? nullptr : &*found;
}

// Own marks 2, another's 1: 2 * 4 + 1 = 9 at the first dart, 2 * 2 + 3 = 7 at the third.
int RobotView::Urgency(const Number& number) const {
  int sum = 0;
  for (int index = 0; index < number.marks.size(); ++index)
    sum += number.marks[index] * (index == thrower ? OwnUrgency() : hitIndex + 1);
  return sum;
}

bool RobotView::GetsIn(const KeyMap& field) const {
  const bool isMaster = roundIN == RoundCondition::MASTER;
  if (isIn) return false;
  if (field.ring == IArea::DOUBLE) return isMaster || roundIN == RoundCondition::DOUBLE;
  return field.ring == IArea::TRIPLE && (isMaster || roundIN == RoundCondition::TRIPLE);
}
