#pragma once
#include "party/engine/rules/TurnRule.h"

namespace Game {

class BullHunterPlayer : public Data::IBullHunterPlayer {
public:
  BullHunterPlayer(const IContestant& contestant, BULL bullRule)
      : id(contestant.Id()), inType(contestant.InType()), bull(bullRule) {}

  QUuid Id() const override { return id; }
  int Score() const override { return score; }
  bool FinishGame() const override { return knockouts > 0; }
  ROUND_IN_TYPE InType() const override { return inType; }
  BULL BullType() const override { return bull; }

  int BullHunterHit(LOCATION location);  // the points that it added
  void BullHunterBack(int points);

private:
  const QUuid id;
  const ROUND_IN_TYPE inType;
  const BULL bull;
  int score = 0;
  int knockouts = 0;  // darts off the bull
};

// A dart off the bull knocks its thrower out, and that round is the last, unless he plays alone. The highest total wins.
class BullHunterRule : public TurnRule, public Data::IBullHunter {
public:
  explicit BullHunterRule(const Contestants& party);

  const auto& GetPlayers() const { return players; }
  int ScoreOf(int seat) const override { return players[seat]->Score(); }
  QList<Data::Rank> GetWinner() const override { return HighestFirst(PartyOrder()); }
  void Bind(Remoting::ISoulBinder& binder) override { BindAs<Data::IBullHunter, Data::IBullHunterPlayer>(binder, players); }
  void Unbind(Remoting::ISoulBinder& binder) override { UnbindAs<Data::IBullHunter, Data::IBullHunterPlayer>(binder, players); }

private:
  void Throw(LOCATION location) override;
  void TakeBack(const Data::Record& dart) override;
  bool IsDecided() const override;
  bool HasFinished(int seat) const override { return players[seat]->FinishGame(); }

  std::vector<std::shared_ptr<BullHunterPlayer>> players;
};

}  // namespace Game
