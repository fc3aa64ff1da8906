/*
 * Declares the 01 rule, whose state is indexed by seat: the players, the seats that have finished
 * and the darts of the latest bust. TurnRule is answered from the players' scores, so taking a
 * dart back can also reopen a finished seat.
 */
#pragma once
#include "party/engine/rules/TurnRule.h"
#include "party/engine/rules/ZeroOnePlayer.h"

namespace Game {

// 301 to 1501. The game goes on until all but one have finished.
class ZeroOneRule : public TurnRule, public Data::IZeroOne {
public:
  explicit ZeroOneRule(const Contestants& party);

  const auto& GetPlayers() const { return players; }
  int ScoreOf(int seat) const override { return players[seat]->Score(); }
  QList<Data::Rank> GetWinner() const override;
  void Bind(Remoting::ISoulBinder& binder) override { BindAs<Data::IZeroOne, Data::IZeroOnePlayer>(binder, players); }
  void Unbind(Remoting::ISoulBinder& binder) override { UnbindAs<Data::IZeroOne, Data::IZeroOnePlayer>(binder, players); }

private:
  void Throw(LOCATION location) override;
  void TakeBack(const Data::Record& dart) override;
  void TakeBackThrown() override;
  // Four seats need three finishers. For a lone player Seats() - 1 is 0, and the lower limit of 1
  // keeps his game open until he finishes.
  bool IsDecided() const override { return std::ssize(finishers) >= std::max(Seats() - 1, 1); }
  bool HasFinished(int seat) const override { return players[seat]->FinishGame(); }
  bool ThrowsNoMore(int seat) const override { return HasFinished(seat); }
  void Suggest() override;
  void OnHit() override;
  void Bust();

  std::vector<std::shared_ptr<ZeroOnePlayer>> players;
  std::vector<int> finishers;       // their seats, the first one first
  std::vector<LOCATION> bustDarts;  // as they were thrown
};

}  // namespace Game
