#pragma once
#include "remoting/console/GPIBinder.h"
#include "remoting/console/IViewer.h"

namespace Remoting {

// Binds the console commands of one user.
class ICommandParsable {
public:
  virtual ~ICommandParsable() = default;
  virtual void Setup(GPIBinderFactory& build) = 0;
  virtual void Clear() {}
};

// Makes a service's users, each the facade of one connection, together with their parsers.
class IUserFactoty {
public:
  struct Spawned {
    std::shared_ptr<IUpdatable> user;
    std::unique_ptr<ICommandParsable> parser;
  };

  virtual ~IUserFactoty() = default;
  virtual Spawned SpawnUser(Command& command, IViewer& view) = 0;
};

// Runs named users side by side. The console has the commands of the one that is selected.
class UserProvider : public IUpdatable {
public:
  UserProvider(std::shared_ptr<IUserFactoty> maker, IViewer& viewer, Command& table)
      : factory(std::move(maker)), view(viewer), command(table) {}

  template <class T = IUpdatable>
  std::shared_ptr<T> Spawn(const QString& name) {
    return std::dynamic_pointer_cast<T>(SpawnUser(name));
  }
  bool Select(const QString& name);
  void Unspawn(const QString& name);  // the user is shut down with the next updates

  void Launch() override {}
  bool Update() override;
  void Shutdown() override;

private:
  class Controller;

  std::shared_ptr<IUpdatable> SpawnUser(const QString& name);
  std::shared_ptr<Controller> Find(const QString& name) const;
  void Deselect();

  std::shared_ptr<IUserFactoty> factory;
  IViewer& view;
  Command& command;
  std::vector<std::shared_ptr<Controller>> controllers;
  std::shared_ptr<Controller> current;
  Updater updater;
};

}  // namespace Remoting
