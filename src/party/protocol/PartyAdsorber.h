#pragma once
#include "remoting/agents/Distributor.h"

// Holds one ghost of T for itself, whenever its agent has one to spare: right for archer, changer and controller. What several
// views share comes by its notifier.
template <class T>
class PartyAdsorber : public Remoting::Adsorber<T> {
public:
  void Attach(Remoting::Distributor& distributor) { distributor.Attach<T>(this); }  // a free ghost is supplied at once

  Remoting::Owner WhileHeld() const { return holding; }  // for handlers of the ghost's events

  // Without a ghost the call is dropped: false, or an answer that never comes.
  template <class Result, class... Parameters, class... Values>
  auto Call(Result (T::*method)(Parameters...), const Values&... values) const {
    if constexpr (std::is_void_v<Result>) {
      if (held) (*held.*method)(values...);
      return held != nullptr;
    } else {
      return held ? (*held.*method)(values...) : Result();
    }
  }

  Remoting::Event<bool> EnableEvent;  // at a withdrawal GetGPI still has the ghost
  Remoting::Event<std::shared_ptr<T>> SupplyEvent;

  // Nothing in the app calls this.
  T* GetGPI() const { return held.get(); }

private:
  void Supply(const std::shared_ptr<T>& gpi) override {
    held = gpi;
    EnableEvent.Raise(true);
    SupplyEvent.Raise(gpi);
  }
  void Unsupply(const std::shared_ptr<T>&) override {
    EnableEvent.Raise(false);
    holding.EndHandlers();
    held.reset();
  }

  std::shared_ptr<T> held;
  Remoting::Lifetime holding;
};
