#pragma once
#include <memory>
#include "engine/Ref.h"

namespace Remoting {

// A member of a class that is no QObject: handlers that name it as their owner end with it.
class Lifetime {
public:
  Lifetime() = default;
  Lifetime(const Lifetime&) = delete;
  void EndHandlers() { token = std::make_shared<char>(); }

private:
  friend class Owner;
  std::shared_ptr<char> token = std::make_shared<char>();
};

// Whose a handler is: it is removed under this name, and never called once its owner is gone.
class Owner {
public:
  Owner() = default;  // nobody's: the handler stays as long as its event
  Owner(QObject* script) : key(script), isObject(true), object(script) {}
  Owner(const Lifetime& lifetime) : Owner(lifetime.token) {}
  template <class T>
  Owner(const std::shared_ptr<T>& shared) : key(shared.get()), token(shared) {}

  bool IsAlive() const { return !key || (isObject ? object.Get() != nullptr : !token.expired()); }
  bool operator==(const Owner& other) const { return key == other.key; }

private:
  const void* key = nullptr;
  bool isObject = false;
  Ref<QObject> object;
  std::weak_ptr<const void> token;
};

}  // namespace Remoting
