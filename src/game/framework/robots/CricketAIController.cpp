/*
 * Weighs a target by the state of its number: one that is not played, covered or closed keeps its
 * table weight or becomes useless, while an open one gets a multiple of it plus MarkBonus. That
 * bonus depends on the scores, the marks and the dart of the turn.
 */
#include "game/framework/robots/CricketAIController.h"
#include <algorithm>
#include "board/input/KeyMap.h"
#include "shell/GameTypeList.h"

constexpr int marksToClose = 3;
constexpr int useless = -100;

int CricketAIController::CalculateWeights(const RobotTable::Target& target, const RobotView& view) const {
  const bool isHidden = view.gameType == GAME_TYPE::CRICKET_HIDDEN;
  const RobotView::Number* number = view.Find(target.field->number);
  if (!number) return isHidden && view.thrownNumbers.contains(target.field->number) ? useless : target.weight;
  if (isHidden && number->isCovered) return target.weight;
  if (number->isClosed) return isHidden ? useless : target.weight;
  // With markWeight 20, a weight of 4 becomes 4 + 80 before the bonus.
  return target.weight + markWeight * target.weight + MarkBonus(*number, view);
}

int CricketAIController::MarkBonus(const RobotView::Number& number, const RobotView& view) const {
  const int marks = number.marks.value(view.thrower);
  const int square = scoreWeight * scoreWeight;
  // With scoreWeight 5 this is 125 until the thrower has his three marks, then -25.
  if (view.gameType == GAME_TYPE::CRICKET_NOSCORE) return marks < marksToClose ? square * scoreWeight : -square;

  const auto [last, first] = std::ranges::minmax(view.players, {}, &RobotView::Player::score);
  const int top = std::max(first.score, 0);
  // In Cut-Throat points are bad, so the lowest score leads.
  const bool isLeading =
      view.players.at(view.thrower).score == (view.gameType == GAME_TYPE::CRICKET_CUTTHROAT ? last.score : top);
  if (isLeading && top - last.score >= closeMark) return scoreWeight * view.OwnUrgency() * (marksToClose - marks);

  const auto open =
      std::ranges::count_if(view.numbers, [&](const auto& each) { return each.marks.value(view.thrower) < marksToClose; });
  // One number left: with two marks on it, the third dart gets 2 * 2 * 25 = 100, the first dart 0.
  if (isLeading && open == 1 && marks < marksToClose) return view.hitIndex * marks * square;
  return scoreWeight * view.Urgency(number);
}
