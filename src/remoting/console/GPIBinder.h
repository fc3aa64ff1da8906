#pragma once
#include "remoting/Updater.h"
#include "remoting/console/Command.h"
#include "remoting/objects/Interface.h"
#include "remoting/objects/Notifier.h"

namespace Remoting {

// Makes members of an interface console commands, for as long as a ghost of it is supplied.
template <class T>
class GPIBinder : public IBootable {
public:
  using Pointer = std::shared_ptr<T>;

  GPIBinder(Notifier<T> notice, Command& table) : notifier(std::move(notice)), command(table) {}

  // Before Launch: Bind(IPlayer::Commands::Hit), or Bind(IPlayer::Commands::Score, [](int score) { ... }).
  template <class Member, class... OnResult>
  void Bind(MemberCommand<Member> bound, OnResult... onResult) {
    bindings.push_back({Command::Analysis(bound.text).Command, [=, this](const Pointer& ghost) {
                          command.Register(bound.text, Caller(ghost, bound.member), onResult...);
                        }});
  }

  void Launch() override {
    notifier.OnUnsupply(lifetime, [this](const Pointer& ghost) { OnUnsupply(ghost); });
    notifier.OnSupply(lifetime, [this](const Pointer& ghost) { OnSupply(ghost); });
  }

  void Shutdown() override {
    lifetime.EndHandlers();
    for (const Pointer& ghost : std::vector(ghosts)) OnUnsupply(ghost);
  }

  Event<Pointer> SupplyEvent;    // after its commands have come
  Event<Pointer> UnsupplyEvent;  // before they go

private:
  struct Binding {
    QString name;
    std::function<void(const Pointer&)> registerFor;
  };

  template <class Result, class... Parameters>
  static auto Caller(const Pointer& ghost, Result (T::*method)(Parameters...)) {
    return [ghost, method](Parameters... values) { return (*ghost.*method)(values...); };
  }
  template <class Result>
  static auto Caller(const Pointer& ghost, Result (T::*property)() const) {
    return [ghost, property] { return (*ghost.*property)(); };
  }

  void OnSupply(const Pointer& ghost) {
    ghosts.push_back(ghost);
    for (const Binding& binding : bindings) binding.registerFor(ghost);
    SupplyEvent.Raise(ghost);
  }

  // The table removes by name, so the commands of another ghost of T go, too.
  void OnUnsupply(const Pointer& ghost) {
    std::erase(ghosts, ghost);
    UnsupplyEvent.Raise(ghost);
    for (const Binding& binding : bindings) command.Unregister(binding.name);
  }

  Notifier<T> notifier;
  Command& command;
  std::vector<Binding> bindings;
  std::vector<Pointer> ghosts;
  Lifetime lifetime;
};

// The binders of one user, to be switched on and off together.
class GPIBinderFactory {
public:
  explicit GPIBinderFactory(Command& table) : command(table) {}

  template <class T>
  GPIBinder<T>& Create(const Notifier<T>& notice) {
    const auto binder = std::make_shared<GPIBinder<T>>(notice, command);
    binders.push_back(binder);
    return *binder;
  }

  void Setup() {
    for (const auto& binder : std::vector(binders)) binder->Launch();
  }
  void Remove() {
    for (const auto& binder : std::exchange(binders, {})) binder->Shutdown();
  }

private:
  Command& command;
  std::vector<std::shared_ptr<IBootable>> binders;
};

}  // namespace Remoting
