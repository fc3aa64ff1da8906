#pragma once
#include "remoting/Event.h"

namespace Remoting {

struct InterfaceInfo;

// A server's hold on one client: it binds objects, each under one of their interfaces, and the client is supplied with them.
// A bound object is kept alive. Once the client is gone, all are let go and binding does nothing.
class ISoulBinder {
public:
  virtual ~ISoulBinder() = default;

  template <class T>
  void Bind(const std::type_identity_t<std::shared_ptr<T>>& soul) {
    BindSoul(soul, T::Info());
  }
  template <class T>
  void Unbind(const std::type_identity_t<std::shared_ptr<T>>& soul) {
    UnbindSoul(soul.get(), T::Info());
  }

  Event<> BreakEvent;

protected:
  virtual void BindSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type) = 0;
  virtual void UnbindSoul(const void* object, const InterfaceInfo& type) = 0;
};

}  // namespace Remoting
