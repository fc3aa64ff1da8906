#pragma once
#include <QUuid>
#include <memory>

namespace Remoting {

class AgentCore;

QUuid NewId();

// What a notifier hands out: the likeness of a served object, or an object of the client's own.
// It can be kept after its withdrawal: its properties keep their last values, and its calls do nothing.
class Ghost {
public:
  virtual ~Ghost() = default;
  virtual void* Instance() = 0;  // its interface

  QUuid entityId;
  bool isReturnType = false;  // it belongs to the caller whose call it answered
  std::weak_ptr<AgentCore> core;
};

template <class Interface>
class GhostOf : public Interface, public Ghost {
public:
  void* Instance() final { return static_cast<Interface*>(this); }
};

template <class Interface>
std::shared_ptr<Interface> InterfaceOf(const std::shared_ptr<Ghost>& ghost) {
  return ghost ? std::shared_ptr<Interface>(ghost, static_cast<Interface*>(ghost->Instance())) : nullptr;
}

}  // namespace Remoting
