/*
 * Keeps marks and points of all players inside the rule, indexed by seat, and serves them to the
 * client as a single object. The turn itself is run by the base class, which calls back for each
 * dart thrown or taken back.
 */
#pragma once
#include "party/engine/rules/DartRules.h"
#include "party/engine/rules/TurnRule.h"

namespace Game {

// Standard Cricket. It ends when every number is sealed, or when one of two players has closed all and leads on points.
class CricketRule : public TurnRule, public Data::ICricket {
public:
  explicit CricketRule(const Contestants& party);

  QList<int> Groups() const override { return {cricketNumbers.begin(), cricketNumbers.end()}; }
  Remoting::Value<QList<int>> QueryLocations() override { return Groups(); }
  QList<QUuid> CurrentPlayersIds() const override { return {}; }

  int ScoreOf(int seat) const override { return players[seat].points; }
  // On equal points the one who threw earlier is placed higher.
  QList<Data::Rank> GetWinner() const override { return HighestFirst(ThrowOrder()); }
  void SetOrder(const QList<QUuid>& ids) override;
  void Bind(Remoting::ISoulBinder& binder) override { binder.Bind<Data::ICricket>(AsCricket()); }
  void Unbind(Remoting::ISoulBinder& binder) override { binder.Unbind<Data::ICricket>(AsCricket()); }

private:
  struct Player {
    // Indexed by the number itself, which is why it reaches 25. The counts may pass three.
    std::array<int, 26> marks = {};  // by number
    int points = 0;

    bool HasClosedAll() const;
  };

  void Throw(LOCATION location) override;
  void TakeBack(const Data::Record& dart) override;
  bool IsDecided() const override;
  // A misfit call fails here, where the base class would ignore it. It is made before anything has
  // changed.
  void Refuse(const char* why) const override { throw std::runtime_error(why); }
  void Mark(Data::Record& dart, int number);
  // The pointer shares ownership of the whole rule but points at its ICricket part, so a
  // shared_ptr must already own the rule.
  std::shared_ptr<Data::ICricket> AsCricket() { return {shared_from_this(), this}; }

  std::vector<Player> players;
};

}  // namespace Game
