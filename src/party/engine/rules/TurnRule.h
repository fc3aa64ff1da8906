#pragma once
#include "party/engine/IRule.h"
#include "party/engine/rules/Award.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// What all rules share: the throw order, the rounds, and a turn of three darts with back, bounce-out and change.
// A seat is a member's place in the party, whatever the throw order.
class TurnRule : public IRule, public std::enable_shared_from_this<TurnRule> {
public:
  QUuid Id() const override { return id; }
  GAME_TYPE GameType() const override { return gameType; }
  int Round() const override { return dartsStep / DartsInRound(); }
  int MaxRounds() const override { return maxRounds; }
  QUuid Activists() const override { return members[Seat()]->Id(); }
  QList<QUuid> PlayerIds() const override;
  QList<QUuid> CurrentPlayersIds() const override;
  Data::ACTIVER_STATUS ActiverStatus() const override;
  Remoting::Value<std::optional<Data::Profile>> GetProfile(const QUuid& player) override;

  void Hit(LOCATION location) override;
  void GiveUp() override;
  void Change() override;
  void Back() override;
  void BounceOut() override;

  bool IsDone() const override { return Round() >= maxRounds || IsDecided(); }
  void SetOrder(const QList<QUuid>& ids) override;

  virtual int ScoreOf(int seat) const = 0;

protected:
  static constexpr int dartsInTurn = Data::GameSetting::GetRound();
  using Determine = Data::AWARD (Award::*)() const;
  TurnRule(Contestants party, int rounds, Determine pick);

  virtual void Throw(LOCATION location) = 0;            // scores what NewRecord gives, and announces what Keep gives
  virtual void TakeBack(const Data::Record& dart) = 0;  // undoes that
  virtual void TakeBackThrown() { TakeBackNewest(); }   // the last dart that was thrown, for a back and a bounce-out
  virtual bool IsDecided() const { return false; }      // before the round limit
  virtual bool HasFinished(int /*seat*/) const { return false; }
  virtual bool ThrowsNoMore(int /*seat*/) const { return false; }
  virtual void Suggest() {}  // after a change, a dart taken back and a bounce-out
  virtual void OnHit() {}
  virtual void Refuse(const char* /*why*/) const {}  // a call that doesn't fit the state of the turn

  Data::Record NewRecord(LOCATION location);  // counts the dart
  Data::Record Keep(Data::Record dart, int worthForAwards);
  void TakeBackNewest();

  int Seat() const { return order[position]; }  // the thrower's
  int Seats() const { return int(members.size()); }
  const std::vector<int>& ThrowOrder() const { return order; }
  std::vector<int> PartyOrder() const;
  const std::vector<Data::Record>& Turn() const { return turn; }
  bool IsBetweenRounds() const { return dartsStep % DartsInRound() == 0; }

  QList<Data::Rank> Placings(const std::vector<int>& seats) const;
  QList<Data::Rank> HighestFirst(std::vector<int> seats) const;  // ties keep their order
  QList<Data::Dart> Checkout(int score, int thrown) const;       // by the thrower's out rule

  template <class Served, class ServedPlayer, class Player>
  void BindAs(Remoting::ISoulBinder& binder, const std::vector<std::shared_ptr<Player>>& players) {
    binder.Bind<Served>(std::dynamic_pointer_cast<Served>(shared_from_this()));
    for (const auto& player : players) binder.Bind<ServedPlayer>(player);
  }
  template <class Served, class ServedPlayer, class Player>
  void UnbindAs(Remoting::ISoulBinder& binder, const std::vector<std::shared_ptr<Player>>& players) {
    binder.Unbind<Served>(std::dynamic_pointer_cast<Served>(shared_from_this()));
    for (const auto& player : players) binder.Unbind<ServedPlayer>(player);
  }

  const Contestants members;
  const GAME_TYPE gameType;
  const BULL bull;

private:
  int DartsInRound() const { return dartsInTurn * Seats(); }
  bool IsShotting() const { return ActiverStatus() == Data::ACTIVER_STATUS::SHOTTING; }
  void PassOn();

  const QUuid id;
  const int maxRounds;
  const Determine determine;
  Award award;
  std::vector<int> order;
  int position = 0;
  int dartsStep = 0;  // of the whole game, with those that a finish has left unthrown
  std::vector<Data::Record> turn;
  bool isHaveScore = false;  // the newest dart is one that the board has reported
  bool bounceOutLocker = false;
};

}  // namespace Game
