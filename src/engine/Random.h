#pragma once
#include <QRandomGenerator>
#include <algorithm>

// The one source of chance in the app, so that the same seed gives the same run.
class Random {
public:
  static void Seed(quint32 seed) { generator.seed(seed); }
  static int Below(int end) { return end > 0 ? generator.bounded(end) : 0; }
  static int Between(int first, int last) { return first + Below(last - first + 1); }
  static double Share() { return generator.generateDouble(); }  // from 0 to just below 1

  template <class List>
  static void Shuffle(List& list) {
    for (int i = int(std::size(list)) - 1; i > 0; --i) std::swap(list[i], list[Below(i + 1)]);
  }

private:
  static inline QRandomGenerator generator = QRandomGenerator::securelySeeded();
};
