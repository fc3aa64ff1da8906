#include "party/engine/rules/ZeroOnePlayer.h"
#include "party/engine/rules/DartRules.h"

namespace Game {

using enum Data::ZEROONE_STATUS;

constexpr int lowestFinish = 2;  // that every out rule allows

ZeroOnePlayer::ZeroOnePlayer(const IContestant& contestant, BULL bullRule, int startScore)
    : id(contestant.Id()),
      bull(bullRule),
      inType(contestant.InType()),
      outType(contestant.OutType()),
      states{{std::max(startScore - contestant.Setting().PlayerYieldScore, lowestFinish), IN}} {}

ZeroOnePlayer::Result ZeroOnePlayer::Hit(LOCATION location) {
  const int points = Data::BlockHelper::ToScore(location, bull);
  const bool counts = Status() == OUT || Meets(inType, location, bull);
  if (counts && !Busts(location, Score() - points)) {
    Become({Score() - points, OUT});
    return {points};
  }
  Become(states.back());
  return {0, counts ? Data::HIT_RESULT::CRASH : Data::HIT_RESULT::OK};
}

bool ZeroOnePlayer::Busts(LOCATION location, int rest) const {
  if (rest == 0) return !Meets(outType, location, bull);
  return rest < (outType == ROUND_OUT_TYPE::OPEN ? 0 : lowestFinish);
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
