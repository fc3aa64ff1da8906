#pragma once
#include "remoting/console/UserProvider.h"

namespace Remoting {

// Knows user factories by name, and makes the one user provider from one of them.
class GameModeSelector {
public:
  using Handler = std::function<void(const std::shared_ptr<UserProvider>&)>;

  GameModeSelector(Command& table, IViewer& viewer) : command(table), view(viewer) {}

  void AddFactoty(const QString& name, std::shared_ptr<IUserFactoty> factory);
  std::shared_ptr<UserProvider> CreateUserProvider(const QString& name);  // none for an unknown name
  void OnGameConsole(const Owner& owner, const Handler& handler);         // when the provider is made, or at once if it is

private:
  struct Mode {
    QString name;
    std::shared_ptr<IUserFactoty> factory;
  };

  Command& command;
  IViewer& view;
  std::vector<Mode> modes;
  std::shared_ptr<UserProvider> provider;
  Event<std::shared_ptr<UserProvider>> created;
};

}  // namespace Remoting
