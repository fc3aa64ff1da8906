#pragma once
#include <map>
#include "remoting/agents/IAgent.h"
#include "remoting/objects/Assigner.h"

namespace Remoting {

// Shares out the ghosts of one agent among the receivers of a scene, which only say what interface they want.
class Distributor {
public:
  explicit Distributor(std::shared_ptr<IAgent> of) : agent(std::move(of)) {}

  template <class T>
  Notifier<T> QueryNotifier() const {
    return agent->QueryNotifier<T>();
  }
  template <class T>
  void Attach(Adsorber<T>* adsorber) {
    AssignerOf(*QueryNotifier<T>().Source()).Register(adsorber);
  }
  template <class T>
  void Detach(Adsorber<T>* adsorber) {
    AssignerOf(*QueryNotifier<T>().Source()).Unregister(adsorber);
  }

private:
  Assigner& AssignerOf(Provider& provider) {
    std::shared_ptr<Assigner>& assigner = assigners[&provider];
    if (!assigner) assigner = std::make_shared<Assigner>(provider);
    return *assigner;
  }

  std::shared_ptr<IAgent> agent;
  std::map<const Provider*, std::shared_ptr<Assigner>> assigners;
};

}  // namespace Remoting
