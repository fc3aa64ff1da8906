/*
 * Decides the fate of a dart from its multiple and the score it would leave. At 0 the out rule
 * must be met; otherwise a remainder below the rule's lowest finish, negative ones included,
 * busts.
 */
#include "game/suggest/ZeroOneJudge.h"

static int LowestFinish(RoundCondition outRule) {
  return outRule == RoundCondition::OPEN ? 1 : outRule == RoundCondition::TRIPLE ? 3 : 2;
}

bool ZeroOneJudge::Meets(RoundCondition rule, int multiple) {
  switch (rule) {
    case RoundCondition::DOUBLE: return multiple == 2;
    case RoundCondition::MASTER: return multiple >= 2;
    case RoundCondition::TRIPLE: return multiple == 3;
    default: return true;
  }
}

ZeroOneJudge::Verdict ZeroOneJudge::Judge(RoundCondition outRule, int multiple, int remainder) {
  if (remainder == 0) return Meets(outRule, multiple) ? Verdict::Finish : Verdict::Bust;
  return remainder < LowestFinish(outRule) ? Verdict::Bust : Verdict::PlayOn;
}
