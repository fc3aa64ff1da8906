#pragma once
#include <vector>
#include "engine/Ref.h"

// How a folder reaches one below it. The folder declares an Interface whose functions do what is right while nobody is
// behind them, and calls Service<Interface>::Get(). The newest provider whose owner still lives answers.
template <class Interface>
class Service {
public:
  static Interface& Get() {
    while (!providers.empty() && !providers.back().owner) providers.pop_back();
    static Interface nobody;
    return providers.empty() ? nobody : *providers.back().answers;
  }

  static void Provide(QObject* owner, Interface* answers) {
    std::erase_if(providers, [&](const Provider& known) { return !known.owner || known.answers == answers; });
    providers.push_back({owner, answers});
  }

  static void Withdraw(Interface* answers) {
    std::erase_if(providers, [&](const Provider& known) { return known.answers == answers; });
  }

private:
  struct Provider {
    Ref<QObject> owner;
    Interface* answers;
  };
  static inline std::vector<Provider> providers;
};
