/*
 * Counts one player's score down, keeping a state for each dart. Hit asks the judge and pushes the
 * outcome, HitCrash repeats the newest state, and Back pops one, so a dart that opened the scoring
 * is undone as exactly as one that took points off.
 */
#include "party/engine/rules/ZeroOnePlayer.h"
#include "game/suggest/ZeroOneJudge.h"
#include "party/engine/rules/DartRules.h"
#include "party/protocol/BlockHelper.h"

namespace Game {

using enum Data::ZEROONE_STATUS;

constexpr int lowestFinish = 2;  // that every out rule allows

// The lower limit keeps a high yield from leaving an unplayable start: 301 - 300 would be 1 and
// becomes 2.
ZeroOnePlayer::ZeroOnePlayer(const IContestant& contestant, BULL bullRule, int startScore)
    : id(contestant.Id()),
      bull(bullRule),
      inType(contestant.InType()),
      outType(contestant.OutType()),
      states{{std::max(startScore - contestant.Setting().PlayerYieldScore, lowestFinish), IN}} {}

ZeroOnePlayer::Result ZeroOnePlayer::Hit(LOCATION location) {
  const int points = Data::BlockHelper::ToScore(location, bull);
  const int multiple = Data::BlockHelper::ToMultiple(location, bull);
  const bool counts = Status() == OUT || ZeroOneJudge::Meets(ConditionOf(inType), multiple);
  if (counts && ZeroOneJudge::Judge(ConditionOf(outType), multiple, Score() - points) != ZeroOneJudge::Verdict::Bust) {
    Become({Score() - points, OUT});
    return {points};
  }
  // A dart that takes nothing off needs its own state too, or Back would undo an earlier dart.
  Become(states.back());
  return {0, counts ? Data::HIT_RESULT::CRASH : Data::HIT_RESULT::OK};
}

void ZeroOnePlayer::Become(State state) {
  states.push_back(state);
  ScoreEvent.Raise(state.score);
  StatusEvent.Raise(state.status);
}

void ZeroOnePlayer::Back() {
  const Data::ZEROONE_STATUS before = Status();
  states.pop_back();
  ScoreEvent.Raise(Score());
  if (Status() != before) StatusEvent.Raise(Status());
}

}  // namespace Game
