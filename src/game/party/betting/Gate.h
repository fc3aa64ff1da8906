#pragma once
#include <QList>
#include <array>

// Two posts on the board's ring of numbers, and what lies between them.
struct Gate {
  enum Kind { Ordinary, SingleBull, Bull, OpenRing };

  // The bulls' numbers in a gate that is drawn, and as posts that are thrown.
  static constexpr int drawnDoubleBull = 21, drawnSingleBull = 22;
  static constexpr int thrownDoubleBull = 50, thrownSingleBull = 25;
  static bool IsBull(int number) { return number > 20; }

  static constexpr int lots = 21;
  static Gate Drawn(int firstPost, int lot, bool clockwise);
  static Gate Thrown(int firstPost, int secondPost);  // the shorter way round; between neighbours the longer one

  bool IsOnBull() const { return kind == Bull || kind == SingleBull; }
  bool HasPost(int number) const { return posts[0] == number || posts[1] == number; }
  bool operator==(const Gate&) const = default;

  Kind kind = Ordinary;
  std::array<int, 2> posts = {};  // 0: not set
  QList<int> numbers = {};        // from the first post on
};
