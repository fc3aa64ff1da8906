#pragma once
#include "party/engine/rules/TurnRule.h"

namespace Game {

class CountUpPlayer : public Data::ICountUpPlayer {
public:
  CountUpPlayer(const IContestant& contestant, BULL bullRule);

  QUuid Id() const override { return id; }
  int Score() const override { return score; }
  bool FinishGame() const override { return false; }
  ROUND_IN_TYPE InType() const override { return setting.InType; }
  ROUND_OUT_TYPE OutType() const override { return setting.OutType; }
  Data::COUNTUP_STATUS Status() const override { return status; }

  int CountUpHit(LOCATION location);  // the points that it added
  void Back(int points) { ScoreEvent.Raise(score -= points); }

private:
  const QUuid id;
  const Data::GameSetting setting;
  const BULL bull;
  int score;
  Data::COUNTUP_STATUS status = Data::COUNTUP_STATUS::IN;
};

// Eight rounds, and the highest total wins. In the standard game only darts that meet the player's in rule count, in the
// other one only the Cricket numbers.
class CountUpRule : public TurnRule, public Data::ICountUp {
public:
  explicit CountUpRule(const Contestants& party);

  const auto& GetPlayers() const { return players; }
  int ScoreOf(int seat) const override { return players[seat]->Score(); }
  QList<Data::Rank> GetWinner() const override { return HighestFirst(PartyOrder()); }
  void Bind(Remoting::ISoulBinder& binder) override { BindAs<Data::ICountUp, Data::ICountUpPlayer>(binder, players); }
  void Unbind(Remoting::ISoulBinder& binder) override { UnbindAs<Data::ICountUp, Data::ICountUpPlayer>(binder, players); }

private:
  void Throw(LOCATION location) override;
  void TakeBack(const Data::Record& dart) override;
  void Suggest() override;

  std::vector<std::shared_ptr<CountUpPlayer>> players;
};

}  // namespace Game
