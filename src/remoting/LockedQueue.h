/*
 * Guards a deque with one mutex, which each method holds until it returns.
 */
#pragma once
#include <deque>
#include <mutex>
#include <optional>
#include <utility>

namespace Remoting {

// First in, first out, from any thread.
template <class T>
class LockedQueue {
public:
  void Enqueue(T item) {
    const std::lock_guard guard(lock);
    items.push_back(std::move(item));
  }

  std::optional<T> TryDequeue() {
    const std::lock_guard guard(lock);
    if (items.empty()) return std::nullopt;
    std::optional<T> oldest(std::move(items.front()));
    items.pop_front();
    return oldest;
  }

  std::deque<T> DequeueAll() {
    const std::lock_guard guard(lock);
    return std::exchange(items, {});
  }

  // May be out of date once it returns: to learn whether there is an item, call TryDequeue and
  // test its result.
  size_t Count() const {
    const std::lock_guard guard(lock);
    return items.size();
  }

private:
  mutable std::mutex lock;
  std::deque<T> items;
};

}  // namespace Remoting
