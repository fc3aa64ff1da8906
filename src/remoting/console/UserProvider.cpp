#include "remoting/console/UserProvider.h"

namespace Remoting {

// Stands in the updater for its user. The updater would shut down a user that is removed before its launch, and then launch it.
class UserProvider::Controller : public IUpdatable {
public:
  Controller(QString called, IUserFactoty::Spawned spawned, Command& command)
      : name(std::move(called)), user(std::move(spawned.user)), parser(std::move(spawned.parser)), builder(command) {}

  void Launch() override {
    isLaunched = !isRemoved;
    if (isLaunched) user->Launch();
  }
  bool Update() override { return !isRemoved && user->Update(); }
  void Shutdown() override {
    if (isLaunched) user->Shutdown();
  }

  const QString name;
  const std::shared_ptr<IUpdatable> user;
  const std::unique_ptr<ICommandParsable> parser;
  GPIBinderFactory builder;
  bool isRemoved = false;

private:
  bool isLaunched = false;
};

std::shared_ptr<IUpdatable> UserProvider::SpawnUser(const QString& name) {
  const auto controller = std::make_shared<Controller>(name, factory->SpawnUser(command, view), command);
  controllers.push_back(controller);
  updater.Add(controller);
  view.WriteLine(name + " user created.");
  return controller->user;
}

bool UserProvider::Select(const QString& name) {
  const auto controller = Find(name);
  if (!controller) return false;
  Deselect();
  controller->parser->Setup(controller->builder);
  controller->builder.Setup();
  current = controller;
  view.WriteLine(name + " selected.");
  return true;
}

void UserProvider::Unspawn(const QString& name) {
  const auto controller = Find(name);
  if (!controller) return view.WriteLine("not found " + name + ".");
  if (controller == current)
    Deselect();
  else
    controller->parser->Clear();
  controller->isRemoved = true;
  std::erase(controllers, controller);
  view.WriteLine(name + " user removed.");
}

bool UserProvider::Update() {
  updater.Working();
  return true;
}

void UserProvider::Shutdown() {
  updater.Shutdown();
  Deselect();
}

std::shared_ptr<UserProvider::Controller> UserProvider::Find(const QString& name) const {
  if (std::ranges::count(controllers, name, &Controller::name) > 1) throw std::logic_error("controller名稱應該只有一個");
  const auto found = std::ranges::find(controllers, name, &Controller::name);
  return found == controllers.end() ? nullptr : *found;
}

void UserProvider::Deselect() {
  const auto controller = std::exchange(current, nullptr);
  if (!controller) return;
  controller->builder.Remove();
  controller->parser->Clear();
}

}  // namespace Remoting
