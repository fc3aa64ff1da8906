#pragma once
#include "remoting/StageMachine.h"
#include "remoting/console/GameModeSelector.h"

namespace Remoting::Framework {

// The frame around a service's users: it waits for its selector to make the user provider, then runs that, and offers the
// console commands to spawn, select and remove users. Viewer and table must outlive it.
class Client : public IUpdatable {
public:
  Client(IViewer& viewer, Command& table) : Selector(table, viewer), view(viewer), command(table) {}
  ~Client() override { Quit(); }

  void Launch() override;
  bool Update() override;
  void Shutdown() override { Quit(); }

  GameModeSelector Selector;
  Event<GameModeSelector*> ModeSelectorEvent;

private:
  void ToSelectMode();
  void ToOnBoard(const std::shared_ptr<UserProvider>& provider);
  void Quit();

  IViewer& view;
  Command& command;
  StageMachine machine;
  Lifetime selecting;
  bool isRunning = false;
};

}  // namespace Remoting::Framework
