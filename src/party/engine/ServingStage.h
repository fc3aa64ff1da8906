#pragma once
#include "remoting/StageMachine.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// A stage in which the client holds one more interface.
template <class Interface>
std::shared_ptr<IStage> ServingStage(const std::shared_ptr<Remoting::ISoulBinder>& binder,
                                     const std::type_identity_t<std::shared_ptr<Interface>>& soul,
                                     SimpleStage::Call update = {}) {
  return std::make_shared<SimpleStage>([=] { binder->Bind<Interface>(soul); }, [=] { binder->Unbind<Interface>(soul); },
                                       std::move(update));
}

}  // namespace Game
