/*
 * Holds a player's rules and the history of his score. Score, Status and FinishGame read the
 * newest state, so they agree with each other after a dart and after taking one back.
 */
#pragma once
#include "party/engine/IContestant.h"

namespace Game {

class ZeroOnePlayer : public Data::IZeroOnePlayer {
public:
  struct Result {
    int Score = 0;  // points taken off
    Data::HIT_RESULT Hit = Data::HIT_RESULT::OK;
  };
  ZeroOnePlayer(const IContestant& contestant, BULL bullRule, int startScore);

  QUuid Id() const override { return id; }
  int Score() const override { return states.back().score; }
  bool FinishGame() const override { return Score() == 0; }
  ROUND_IN_TYPE InType() const override { return inType; }
  ROUND_OUT_TYPE OutType() const override { return outType; }
  Data::ZEROONE_STATUS Status() const override { return states.back().status; }

  Result Hit(LOCATION location);
  void HitCrash() { Become(states.back()); }  // a dart of a bust turn
  // Needs a dart to take back: the first state is the start and has to stay, since Score and
  // Status read the last one without a check.
  void Back();

private:
  struct State {
    int score;
    Data::ZEROONE_STATUS status;
  };
  void Become(State state);

  const QUuid id;
  const BULL bull;
  const ROUND_IN_TYPE inType;
  const ROUND_OUT_TYPE outType;
  std::vector<State> states;  // at the start, and after each dart
};

}  // namespace Game
