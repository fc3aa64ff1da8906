/*
 * Moves each ghost from waiting to supplied, or to returned when a call asked for it, and tells
 * subscribers of supplies and withdrawals. The provider owns waiting and supplied ghosts but holds
 * returned ones weakly, so their callers decide how long they live. Handlers run inside these
 * methods and may call back in, so the loops that run them walk copies.
 */
#include "remoting/objects/Provider.h"
#include <algorithm>
#include "engine/Script.h"

namespace Remoting {
namespace {

constexpr auto supplyHandler = "A handler of a supply";

Provider::GhostPtr FindIn(const std::vector<Provider::GhostPtr>& ghosts, const QUuid& id) {
  const auto found = std::ranges::find(ghosts, id, &Ghost::entityId);
  return found == ghosts.end() ? nullptr : *found;
}

}  // namespace

// Null if the id isn't waiting, so a second call for it supplies nothing.
Provider::GhostPtr Provider::Ready(const QUuid& id) {
  const GhostPtr ghost = FindIn(waits, id);
  if (!ghost) return nullptr;
  std::erase(waits, ghost);
  if (ghost->isReturnType) {
    returned.push_back(ghost);
  } else {
    supplied.push_back(ghost);
    supply.RaiseAs(supplyHandler, ghost);
  }
  return ghost;
}

void Provider::Remove(const QUuid& id) {
  const GhostPtr ghost = Find(id);
  // Expired entries are swept out too, even when no ghost has this id.
  std::erase_if(returned, [&](const auto& weak) { return weak.expired() || weak.lock() == ghost; });
  std::erase(waits, ghost);
  if (ghost) Withdraw(ghost);
}

void Provider::ClearGhosts() {
  waits.clear();
  for (const auto& weak : std::exchange(returned, {}))
    if (const GhostPtr ghost = weak.lock()) Withdraw(ghost);
  for (const GhostPtr& ghost : std::vector(supplied)) Withdraw(ghost);
}

Provider::GhostPtr Provider::Find(const QUuid& id) const {
  if (GhostPtr ghost = FindIn(supplied, id)) return ghost;
  if (GhostPtr ghost = FindIn(waits, id)) return ghost;
  for (const auto& weak : returned)
    if (GhostPtr ghost = weak.lock(); ghost && ghost->entityId == id) return ghost;
  return nullptr;
}

void Provider::OnSupply(const Owner& owner, Handler handler) {
  // An earlier handler may have had the ghost withdrawn: whoever got it after that would keep it for ever.
  const auto offer = [this, handler = std::move(handler)](const GhostPtr& ghost) {
    if (IsSupplied(ghost)) handler(ghost);
  };
  // Subscribed before the loop: a ghost that a handler causes to be supplied meanwhile comes
  // through the event, as the copy lacks it.
  supply.Add(owner, offer);
  for (const GhostPtr& ghost : std::vector(supplied))
    if (owner.IsAlive()) Guarded(supplyHandler, [&] { offer(ghost); });
}

void Provider::Unsubscribe(const Owner& owner) {
  supply.Remove(owner);
  unsupply.Remove(owner);
}

bool Provider::IsSupplied(const GhostPtr& ghost) const { return std::ranges::find(supplied, ghost) != supplied.end(); }

// Off the list first, so that offer skips the ghost while handlers run. They still find its core,
// which goes last. A second withdrawal raises nothing.
void Provider::Withdraw(GhostPtr ghost) {
  if (std::erase(supplied, ghost) > 0) unsupply.RaiseAs("A handler of a withdrawal", ghost);
  ghost->core.reset();
}

}  // namespace Remoting
