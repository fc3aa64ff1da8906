#pragma once
#include <deque>
#include "remoting/objects/Adsorber.h"
#include "remoting/objects/Provider.h"

namespace Remoting {

// Pairs the ghosts of one notifier with receivers, one to one, the oldest first, and again whenever either side leaves.
class Assigner : public std::enable_shared_from_this<Assigner> {
public:
  explicit Assigner(Provider& provider);

  void Register(AdsorberBase* adsorber);
  void Unregister(AdsorberBase* adsorber);

private:
  friend class AdsorberBase;
  struct Pair {
    AdsorberBase* adsorber;
    Provider::GhostPtr ghost;
  };

  void Add(const Provider::GhostPtr& ghost);
  void Remove(const Provider::GhostPtr& ghost);
  Provider::GhostPtr Forget(AdsorberBase* adsorber);
  void PairUp();

  std::deque<Provider::GhostPtr> freeGhosts;
  std::deque<AdsorberBase*> freeAdsorbers;
  std::vector<Pair> pairs;
  Lifetime lifetime;
};

}  // namespace Remoting
