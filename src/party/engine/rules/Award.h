#pragma once
#include <QUuid>
#include <span>
#include <vector>
#include "party/protocol/PartyEnums.h"

namespace Game {

// Recognises the named feats in the three newest darts, if one player threw them.
class Award {
public:
  void Push(const QUuid& id, LOCATION location, int score) { history.push_back({id, location, score}); }
  void Pop() { history.pop_back(); }

  // The one that a kind of game shows.
  Data::AWARD ZeroOneDetermine() const;
  Data::AWARD CountUpDetermine() const { return ZeroOneDetermine(); }
  Data::AWARD CricketDetermine() const;
  Data::AWARD BullHunterDetermine() const;

private:
  struct Record {
    QUuid Id;
    LOCATION Location;
    int Score;
  };
  static bool Meets(std::span<const Record> darts, Data::AWARD award);
  Data::AWARD FirstOf(std::initializer_list<Data::AWARD> awards) const;

  std::vector<Record> history;
};

}  // namespace Game
