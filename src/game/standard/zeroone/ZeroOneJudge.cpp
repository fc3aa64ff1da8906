/*
 * Decides whether a dart finishes, busts or plays on: at 0 GameRecord::Meets checks the out rule,
 * otherwise the remainder must reach that rule's lowest finish.
 */
#include "game/standard/zeroone/ZeroOneJudge.h"
#include "game/framework/records/GameRecord.h"

static int LowestFinish(RoundCondition outRule) {
  return outRule == RoundCondition::OPEN ? 1 : outRule == RoundCondition::TRIPLE ? 3 : 2;
}

ZeroOneJudge::Verdict ZeroOneJudge::Judge(const KeyMap& dart, int remainder, const PlayerGameSetting& rules) {
  if (remainder == 0) return GameRecord::Meets(dart, rules.roundOUT, rules.bullscore_ingame) ? Verdict::Finish : Verdict::Bust;
  return remainder < LowestFinish(rules.roundOUT) ? Verdict::Bust : Verdict::PlayOn;
}
