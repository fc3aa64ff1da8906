#pragma once
#include "remoting/Event.h"
#include "remoting/objects/Ghost.h"

namespace Remoting {

// The ghosts of one interface. Each waits until it is complete; then it is supplied, or goes to the caller that asked for it.
class Provider {
public:
  using GhostPtr = std::shared_ptr<Ghost>;
  using Handler = std::function<void(const GhostPtr&)>;

  void Add(GhostPtr ghost) { waits.push_back(std::move(ghost)); }
  GhostPtr Ready(const QUuid& id);
  void Remove(const QUuid& id);
  void ClearGhosts();
  GhostPtr Find(const QUuid& id) const;

  void OnSupply(const Owner& owner, Handler handler);
  void OnUnsupply(const Owner& owner, Handler handler) { unsupply.Add(owner, std::move(handler)); }
  void Unsubscribe(const Owner& owner);

private:
  bool IsSupplied(const GhostPtr& ghost) const;
  void Withdraw(GhostPtr ghost);

  std::vector<GhostPtr> waits;
  std::vector<GhostPtr> supplied;
  std::vector<std::weak_ptr<Ghost>> returned;
  Event<GhostPtr> supply;
  Event<GhostPtr> unsupply;
};

}  // namespace Remoting
