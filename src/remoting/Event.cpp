/*
 * Keeps an event's subscribers in a shared list that is never altered: adding or removing builds a
 * new list and swaps it in. Entries of dead owners are skipped by a raise and dropped at the next
 * add or remove.
 */
#include "remoting/Event.h"
#include <algorithm>
#include "engine/Script.h"

namespace Remoting {

void EventBase::Append(const Owner& owner, Handler handler) {
  auto list = LivingEntries();
  list.push_back({owner, std::make_shared<const Handler>(std::move(handler))});
  entries = std::make_shared<const std::vector<Entry>>(std::move(list));
}

void EventBase::Remove(const Owner& owner) {
  auto list = LivingEntries();
  // Ownerless entries all have a null key, so a default Owner removes every one of them.
  std::erase_if(list, [&](const Entry& entry) { return entry.owner == owner; });
  entries = std::make_shared<const std::vector<Entry>>(std::move(list));
}

bool EventBase::HasSubscribers() const {
  return entries && std::ranges::any_of(*entries, [](const Entry& entry) { return entry.owner.IsAlive(); });
}

void EventBase::CallAll(const char* what, const void* arguments) const {
  const auto list = entries;  // a handler may change this event, or destroy it
  if (!list) return;
  // A handler removed during this raise is still called if its owner lives.
  for (const Entry& entry : *list)
    if (entry.owner.IsAlive()) Guarded(what, [&] { (*entry.handler)(arguments); });
}

std::vector<EventBase::Entry> EventBase::LivingEntries() const {
  if (!entries) return {};
  auto list = *entries;
  std::erase_if(list, [](const Entry& entry) { return !entry.owner.IsAlive(); });
  return list;
}

}  // namespace Remoting
