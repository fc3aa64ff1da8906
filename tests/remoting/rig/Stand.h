#pragma once
#include "remoting/agents/IAgent.h"
#include "remoting/rig/TestProtocol.h"
#include "remoting/rig/TestServer.h"

namespace Rig {

enum class Way { InProcess, Tcp };

// A Table, served to one agent that isn't connected yet. Frames let no time pass: that is for the caller to do.
class Stand {
public:
  explicit Stand(Way way);

  void Frame();
  bool FramesUntil(const std::function<bool()>& isDone);  // false after some seconds of real time
  Value<bool> Connect();
  bool ConnectAndWait();  // until the table's ghost is there

  const Remoting::ProtocolPtr protocol = TestProtocol();
  const std::shared_ptr<Table> table = std::make_shared<Table>();
  std::shared_ptr<Remoting::ISoulBinder> binder;  // of the newest connection
  std::shared_ptr<ITable> ghost;                  // while it is supplied
  int serverBreaks = 0;
  std::unique_ptr<TestServer> server;
  std::shared_ptr<Remoting::IAgent> agent;
  std::shared_ptr<Remoting::IUpdatable> client;  // what a frame updates: the agent, or what is put around it

private:
  void Serve(const std::shared_ptr<Remoting::ISoulBinder>& connected);

  Remoting::Lifetime lifetime;
};

}  // namespace Rig
