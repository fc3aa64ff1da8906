#pragma once
#include <QString>
#include "remoting/Updater.h"
#include "remoting/objects/Notifier.h"
#include "remoting/objects/Value.h"

namespace Remoting {

struct InterfaceInfo;
struct Protocol;

// A client's end of a connection, to a server in the app or over the network. It lives in a std::shared_ptr, and whatever
// arrives is handed on in its Update, which its owner calls every frame.
class IAgent : public IUpdatable, public std::enable_shared_from_this<IAgent> {
public:
  virtual Value<bool> Connect(const QString& ipaddress, int port) = 0;
  virtual void Disconnect() = 0;  // the calls made so far are still delivered

  bool Connected() const;
  qint64 Ping() const;  // the last round trip, in ticks of 100 ns
  double PingSeconds() const;

  template <class T>
  Notifier<T> QueryNotifier() const {
    return Notifier<T>(QueryProvider(T::Info()));
  }

  Event<> BreakEvent;
  Event<QString, QString>& ErrorMethodEvent();  // the method's id, the server's message

protected:
  explicit IAgent(std::shared_ptr<const Protocol> spoken);

  const std::shared_ptr<const Protocol> protocol;
  const std::shared_ptr<AgentCore> core;

private:
  std::shared_ptr<Provider> QueryProvider(const InterfaceInfo& type) const;
};

}  // namespace Remoting
