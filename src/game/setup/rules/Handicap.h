#pragma once
#include <QList>
#include <array>
#include <optional>

// What a weaker player is given. A difference is his level less the best one's: 0 or negative.
namespace Handicap {

struct Cricket {
  std::array<int, 6> marks;  // on 20 to 15
  int points;
};

// One for each side. Of two teams only the weaker has one, and of two equal teams the first.
QList<std::optional<int>> Differences(const QList<double>& levels, bool areTeams);

int ZeroOneStart(int fullScore, int difference);
Cricket CricketStart(int difference);

}  // namespace Handicap
