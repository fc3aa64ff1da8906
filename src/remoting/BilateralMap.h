#pragma once
#include <QHash>

namespace Remoting {

// Pairs that are looked up from either side. An unknown key gives the other side's zero.
template <class First, class Second>
class BilateralMap {
public:
  void Add(const First& first, const Second& second) {
    seconds.insert(first, second);
    firsts.insert(second, first);
  }
  First FirstOf(const Second& second) const { return firsts.value(second); }
  Second SecondOf(const First& first) const { return seconds.value(first); }

private:
  QHash<First, Second> seconds;
  QHash<Second, First> firsts;
};

}  // namespace Remoting
