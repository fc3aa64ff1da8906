#include "remoting/console/Client.h"

namespace Remoting::Framework {

void Client::Launch() {
  isRunning = true;
  command.Register("Quit", [this] { Quit(); });
  ToSelectMode();
}

bool Client::Update() {
  machine.Update();
  return isRunning;
}

void Client::ToSelectMode() {
  const auto enter = [this] {
    Selector.OnGameConsole(selecting, [this](const auto& provider) { ToOnBoard(provider); });
    command.Register("CreateMode", [this](const QString& name) { Selector.CreateUserProvider(name); });
    ModeSelectorEvent.Raise(&Selector);
  };
  const auto leave = [this] {
    command.Unregister("CreateMode");
    selecting.EndHandlers();
  };
  machine.Push(std::make_shared<SimpleStage>(enter, leave));
}

void Client::ToOnBoard(const std::shared_ptr<UserProvider>& provider) {
  const auto enter = [this, provider] {
    command.Register("SpawnUser[UserName]", [provider](const QString& name) { provider->Spawn(name); });
    command.Register("UnpawnUser[UserName]", [provider](const QString& name) { provider->Unspawn(name); });
    command.Register("SelectUser[UserName]", [provider](const QString& name) { provider->Select(name); });
    provider->Launch();
  };
  const auto leave = [this, provider] {
    for (const char* name : {"SelectUser", "SpawnUser", "UnpawnUser"}) command.Unregister(name);
    provider->Shutdown();
  };
  view.WriteLine("Onboard ready.");
  machine.Push(std::make_shared<SimpleStage>(enter, leave, [provider] { provider->Update(); }));
}

// Only once: the table removes by name, and by now "Quit" may be another frame's.
void Client::Quit() {
  if (!std::exchange(isRunning, false)) return;
  machine.Termination();
  command.Unregister("Quit");
}

}  // namespace Remoting::Framework
