#pragma once
#include "remoting/objects/Provider.h"

namespace Remoting {

// The app's window on one interface: handlers get a std::shared_ptr<T> as it is supplied and as it is withdrawn.
// Copies are the same notifier. It serves one connection after the other, and may outlive its agent.
template <class T>
class Notifier {
public:
  explicit Notifier(std::shared_ptr<Provider> source = std::make_shared<Provider>()) : provider(std::move(source)) {}

  // What is supplied already is handed over before this returns.
  template <class Code>
  void OnSupply(const Owner& owner, Code code) const {
    Source()->OnSupply(owner, Typed(std::move(code)));
  }
  template <class Code>
  void OnUnsupply(const Owner& owner, Code code) const {
    provider->OnUnsupply(owner, Typed(std::move(code)));
  }
  void Unsubscribe(const Owner& owner) const { provider->Unsubscribe(owner); }

  std::shared_ptr<Provider> Source() const { return provider; }

private:
  template <class Code>
  static Provider::Handler Typed(Code code) {
    return [code](const Provider::GhostPtr& ghost) { code(InterfaceOf<T>(ghost)); };
  }

  std::shared_ptr<Provider> provider;
};

}  // namespace Remoting
