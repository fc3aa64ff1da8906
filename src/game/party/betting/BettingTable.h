#pragma once
#include "board/input/KeyMap.h"
#include "game/party/betting/Gate.h"

// What a dart of a betting game did.
struct BetOutcome {
  enum Landing { SetsPost, InGate, OnPost, Outside, Miss, OnBull };

  Landing landing = SetsPost;
  int chips = 0;  // won, or below 0 lost
  int ring = 0;   // 1 to 3; 0 where it plays no part
  bool endsTurn = false;
};

// The rules of the betting games, and all that a dart can change in them. A plain value: an undo puts a copy back.
struct BettingTable {
  static constexpr int rounds = 5;
  static constexpr int mostChips = 5;
  static constexpr int startGold = 50;
  static constexpr int bankForEachSide = 150;

  // A player's, or a team's.
  struct Purse {
    int VydGold = startGold;
    std::array<int, rounds> PlayersChipsRound = {};  // the stakes
    std::array<int, rounds> ScorePerGame = {};       // the results
    bool operator==(const Purse&) const = default;
  };

  explicit BettingTable(int sides = 1) : BookmakerChips(bankForEachSide * sides), purses(sides) {}
  bool operator==(const BettingTable&) const = default;

  void OpenTurn(int newSide, int newRound);
  const Purse& Thrower() const { return purses[side]; }
  bool IsBroke(int ofSide) const;
  bool AreTooManyBroke() const;

  // With a drawn gate. The stake leaves the gold, and what is left of it comes back after the third dart.
  bool PlaceChip();  // false at the limit, and without gold
  int UsualStake() const { return round == 0 ? mostChips : Thrower().PlayersChipsRound[round - 1]; }
  BetOutcome LoseStake();
  BetOutcome ThrowAtDrawnGate(const KeyMap& dart);
  void ReturnStake() { purses[side].VydGold += std::exchange(PlayersChips, 0); }

  // With thrown posts. The stake stays in the gold: it is only the measure of wins and losses.
  int ThrownStake() const;
  BetOutcome ThrowWithPosts(int hitIndex, const KeyMap& dart);

  int BookmakerChips;    // the bank
  int PlayersChips = 0;  // on the table
  int lostStake = 0;     // of this turn
  QList<Purse> purses;
  Gate gate;
  int side = 0;
  int round = 0;

private:
  BetOutcome JudgeWithPosts(int hitIndex, const KeyMap& dart);
  void Book(const BetOutcome& outcome);
};
