#pragma once
#include <QPointer>
#include <functional>

// Sends an ICMP echo request to an IPv4 address, one at a time. A test provides its own through Service<Pinger>.
class Pinger {
public:
  virtual ~Pinger() { delete listener; }

  // False if it can't be sent. `answered` is called once or never, and not after the next request.
  virtual bool Ping(const QString& address, std::function<void(int milliseconds)> answered);

private:
  QPointer<QObject> listener;  // it owns the socket
  quint16 sequence = 0;
};
