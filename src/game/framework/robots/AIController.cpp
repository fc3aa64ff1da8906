/*
 * Lets a robot wait, choose a target by weight and throw at it. FollowSwitch runs the waiting: it
 * starts or stops the timer when the switch has changed and keeps the time already thought, so a
 * robot switched off and on again waits only for the rest. ThinkAnew drops that time for a full
 * wait.
 */
#include "game/framework/robots/AIController.h"
#include <utility>
#include "board/input/KeyMap.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "game/framework/robots/RobotView.h"

static const QString thinking = QStringLiteral("Think");

void AIController::SwitchOn(int level) {
  if (!tables.contains(level)) tables[level] = RobotTable::OfLevel(level);
  table = &tables[level];
  isUseAI = true;
  FollowSwitch();
}

void AIController::SwitchOff() {
  isUseAI = false;
  FollowSwitch();
}

void AIController::ThinkAnew() {
  CancelCall(thinking);
  thought = 0;
  thinksSince.reset();
  FollowSwitch();
}

void AIController::FollowSwitch() {
  if (isUseAI == thinksSince.has_value()) return;
  if (isUseAI) {
    thinksSince = Clock::Now();
    CallLater(thinking, thinkTime - thought, [this] { Throw(); });
  } else {
    // With a thinkTime of 2 and 0.5 thought so far, the next wait is 1.5.
    thought += Clock::Now() - *std::exchange(thinksSince, {});
    CancelCall(thinking);
  }
}

void AIController::Throw() {
  // The next wait begins first: the dart may end the turn, and the game then switches this robot off or the next one on.
  ThinkAnew();
  if (const RobotTable::Target* target = Aim(*table, look())) doHit(target->Throw().key);
}

const RobotTable::Target* AIController::Aim(const RobotTable& choices, const RobotView& view) const {
  QVarLengthArray<const RobotTable::Target*, 64> best;
  int highest = 0;
  for (const RobotTable::Target& target : choices.targets) {
    const int weight = CalculateWeights(target, view);
    if (weight < highest) continue;
    // Weights 3, 8, 8 leave the two eights: the first 8 clears the list, the second joins it.
    if (weight > std::exchange(highest, weight)) best.clear();
    best.append(&target);
  }
  // Equal targets are drawn by lot. An empty list gives null, and Throw then sends nothing.
  return best.value(Random::Below(int(best.size())));
}

int AIController::CalculateWeights(const RobotTable::Target& target, const RobotView&) const { return target.weight; }
