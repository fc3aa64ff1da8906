#pragma once
#include <QHash>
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

  // Draws with a name, whose first results can be given beforehand. A given one holds even where chance never leads.
  static int Between(int first, int last, const QString& name) {
    return IsGiven(name) ? given[name].takeFirst() : Between(first, last);
  }
  static int Below(int end, const QString& name) { return Between(0, end - 1, name); }
  static int TakeFrom(QList<int>& pool, const QString& name) {  // one of the pool, which it leaves
    const int drawn = IsGiven(name) ? given[name].takeFirst() : pool.value(Below(int(pool.size())));
    pool.removeOne(drawn);
    return drawn;
  }
  static bool IsGiven(const QString& name) { return !given.value(name).isEmpty(); }
  static void Give(const QString& name, const QList<int>& results) { given[name] = results; }
  static void ForgetGiven() { given.clear(); }

private:
  static inline QHash<QString, QList<int>> given;
  static inline QRandomGenerator generator = QRandomGenerator::securelySeeded();
};
