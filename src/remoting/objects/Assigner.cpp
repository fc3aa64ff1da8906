#include "remoting/objects/Assigner.h"
#include "engine/Script.h"

namespace Remoting {

constexpr auto receiver = "A receiver of a ghost";

AdsorberBase::~AdsorberBase() {
  const auto paired = assigner.lock();
  if (paired && paired->Forget(this)) paired->PairUp();
}

Assigner::Assigner(Provider& provider) {
  provider.OnSupply(lifetime, [this](const Provider::GhostPtr& ghost) { Add(ghost); });
  provider.OnUnsupply(lifetime, [this](const Provider::GhostPtr& ghost) { Remove(ghost); });
}

void Assigner::Register(AdsorberBase* adsorber) {
  if (const auto earlier = adsorber->assigner.lock()) earlier->Unregister(adsorber);
  adsorber->assigner = weak_from_this();
  freeAdsorbers.push_back(adsorber);
  PairUp();
}

// Here and in Remove the lists are put right first: a receiver may attach, detach or die while it is told.
void Assigner::Unregister(AdsorberBase* adsorber) {
  const auto self = shared_from_this();
  if (const Provider::GhostPtr ghost = Forget(adsorber)) Guarded(receiver, [&] { adsorber->Lose(ghost); });
  PairUp();
}

void Assigner::Add(const Provider::GhostPtr& ghost) {
  freeGhosts.push_back(ghost);
  PairUp();
}

void Assigner::Remove(const Provider::GhostPtr& ghost) {
  const auto self = shared_from_this();
  std::erase(freeGhosts, ghost);
  const auto pair = std::ranges::find(pairs, ghost, &Pair::ghost);
  if (pair == pairs.end()) return;
  AdsorberBase* adsorber = pair->adsorber;
  pairs.erase(pair);
  freeAdsorbers.push_back(adsorber);
  Guarded(receiver, [&] { adsorber->Lose(ghost); });
  PairUp();
}

// The ghost that it had, if any.
Provider::GhostPtr Assigner::Forget(AdsorberBase* adsorber) {
  std::erase(freeAdsorbers, adsorber);
  const auto pair = std::ranges::find(pairs, adsorber, &Pair::adsorber);
  if (pair == pairs.end()) return nullptr;
  freeGhosts.push_back(pair->ghost);
  pairs.erase(pair);
  return freeGhosts.back();
}

void Assigner::PairUp() {
  const auto self = weak_from_this().lock();
  while (!freeGhosts.empty() && !freeAdsorbers.empty()) {
    const Pair pair = pairs.emplace_back(Pair{freeAdsorbers.front(), freeGhosts.front()});
    freeAdsorbers.pop_front();
    freeGhosts.pop_front();
    Guarded(receiver, [&] { pair.adsorber->Take(pair.ghost); });
  }
}

}  // namespace Remoting
