/*
 * Adds up the darts that count under the chosen variant and keeps the points in each record, from
 * where a dart can be taken back. The players are built in seat order, so Seat() finds the
 * thrower's total.
 */
#include "party/engine/rules/CountUpRule.h"
#include <algorithm>
#include "game/suggest/ZeroOneJudge.h"
#include "party/engine/rules/DartRules.h"
#include "party/protocol/BlockHelper.h"
#include "shell/GameTypeList.h"

namespace Game {

using Data::BlockHelper;

constexpr int roundLimit = 8;

// The total begins at the yielded points and not at zero. It is read from setting, which must
// therefore stay declared before score.
CountUpPlayer::CountUpPlayer(const IContestant& contestant, BULL bullRule)
    : id(contestant.Id()), setting(contestant.Setting()), bull(bullRule), score(setting.PlayerYieldScore) {}

int CountUpPlayer::CountUpHit(LOCATION location) {
  const bool isStandard = setting.GameType == GAME_TYPE::COUNTUP_STANDARD;
  // The in rule is asked for every dart, not just until one has met it.
  const bool counts = isStandard ? ZeroOneJudge::Meets(ConditionOf(setting.InType), BlockHelper::ToMultiple(location, bull))
                                 : std::ranges::count(cricketNumbers, BlockHelper::ToGroup(location)) > 0;
  const int points = counts ? BlockHelper::ToScore(location, bull) : 0;
  if (isStandard && counts) status = Data::COUNTUP_STATUS::OUT;
  ScoreEvent.Raise(score += points);
  if (isStandard) StatusEvent.Raise(status);
  return points;
}

CountUpRule::CountUpRule(const Contestants& party) : TurnRule(party, roundLimit, &Award::CountUpDetermine) {
  for (const auto& member : members) players.push_back(std::make_shared<CountUpPlayer>(*member, bull));
}

void CountUpRule::Throw(LOCATION location) {
  Data::Record dart = NewRecord(location);
  dart.Score = players[Seat()]->CountUpHit(location);
  AddCountUpRecordEvent.Raise(Keep(dart, dart.Score));
}

void CountUpRule::TakeBack(const Data::Record& dart) {
  players[Seat()]->Back(dart.Score);
  RemoveCountUpRecordEvent.Raise();
}

// It is that of the total with which the turn began, and stands for the whole turn.
void CountUpRule::Suggest() {
  int total = ScoreOf(Seat());
  // With a total of 140 after darts of 60 and 20, the turn began at 60, and that is what Checkout
  // gets. After a change the turn is empty and the total stands as it is.
  for (const Data::Record& dart : Turn()) total -= dart.Score;
  SuggesteDartEvent.Raise(Checkout(total, 0));
}

}  // namespace Game
