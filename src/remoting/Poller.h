#pragma once
#include <functional>
#include <vector>
#include "remoting/LockedQueue.h"

namespace Remoting {

// A set that any thread may change. The changes wait for UpdateSet, additions first.
template <class T>
class Poller {
public:
  using Condition = std::function<bool(const T&)>;

  void Add(T object) { adds.Enqueue(std::move(object)); }
  void Remove(Condition condition) { removes.Enqueue(std::move(condition)); }

  std::vector<T> UpdateSet() {
    while (auto object = adds.TryDequeue()) objects.push_back(std::move(*object));
    while (const auto condition = removes.TryDequeue()) std::erase_if(objects, *condition);
    return objects;
  }

private:
  std::vector<T> objects;
  LockedQueue<T> adds;
  LockedQueue<Condition> removes;
};

}  // namespace Remoting
