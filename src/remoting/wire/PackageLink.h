#pragma once
#include <QObject>
#include <atomic>
#include <memory>
#include "remoting/LockedQueue.h"
#include "remoting/TimeCounter.h"
#include "remoting/wire/PackageReader.h"
#include "remoting/wire/PackageWriter.h"
#include "remoting/wire/Packages.h"

class QTcpSocket;

namespace Remoting {

// One end of a TCP connection. What arrives waits for Take, what is sent waits for Flush.
template <class In, class Out>
class PackageLink {
public:
  static constexpr double maxSilenceSeconds = 10;

  PackageLink(std::unique_ptr<QTcpSocket> connected, const Serializer& serializer, int maxBodyBytes);
  ~PackageLink();  // writes what waits, then closes

  void Send(Out package);  // from any thread
  void Flush();
  std::deque<In> Take();
  bool IsBroken() const;  // closed, failed, or silent for too long; what came before is still to be taken

  // Over all links of this kind.
  static int WaitingIn() { return waitingIn; }
  static int WaitingOut() { return waitingOut; }

private:
  void Receive();

  static inline int waitingIn = 0;
  static inline std::atomic<int> waitingOut = 0;

  std::unique_ptr<QTcpSocket> socket;
  PackageReader<In> reader;
  PackageWriter<Out> writer;
  std::deque<In> receives;
  LockedQueue<Out> sends;
  TimeCounter silence;  // bytes end it: a long package may take more than that to come
  QMetaObject::Connection reading;
};

using ClientLink = PackageLink<ResponsePackage, RequestPackage>;
using ServerLink = PackageLink<RequestPackage, ResponsePackage>;

}  // namespace Remoting
