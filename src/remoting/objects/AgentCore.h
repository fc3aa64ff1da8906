#pragma once
#include <QHash>
#include "remoting/TimeCounter.h"
#include "remoting/objects/Protocol.h"
#include "remoting/objects/Provider.h"
#include "remoting/wire/Packages.h"

namespace Remoting {

// A caller's Value that waits for its answer: for data, or for a ghost of ghostType.
struct PendingValue {
  std::function<void(const Serializer&, const QByteArray&)> setData;
  const InterfaceInfo* ghostType = nullptr;
  std::function<void(const std::shared_ptr<Ghost>&)> setGhost;
};

// The client's half of the protocol: makes ghosts of the server's packages, and requests of the ghosts' calls.
// An agent gives it one connection after the other.
class AgentCore : public std::enable_shared_from_this<AgentCore> {
public:
  using Requester = std::function<void(RequestPackage)>;

  explicit AgentCore(ProtocolPtr spoken) : protocol(std::move(spoken)) {}

  void Initial(Requester channel);
  void Finial();  // withdraws every ghost; calls that wait are never answered
  void Update();  // pings when it is time
  void OnResponse(const ResponsePackage& package);

  std::shared_ptr<Provider> QueryProvider(const InterfaceInfo& type);
  void CallMethod(const Ghost& ghost, const MemberInfo& method, Arguments arguments, std::optional<PendingValue> result = {});

  const Serializer& GetSerializer() const { return protocol->serializer; }
  bool Enable() const { return isEnabled; }
  bool RefusesPeer() const { return refusesPeer; }  // it has asked for too much: the agent ends the connection
  bool IsPingOut() const { return isPingOut; }
  qint64 Ping() const { return ping; }  // the last round trip, in ticks

  Event<QString, QString> ErrorMethodEvent;        // the method's id, the server's message
  Event<QByteArray, QByteArray> ErrorVerifyEvent;  // our code, the server's

private:
  void Dispatch(const ResponsePackage& package);
  template <class Package>
  void Unpack(const QByteArray& data);
  void Handle(const PackageLoadSoul& package);
  void Handle(const PackageLoadSoulCompile& package);
  void Handle(const PackageUnloadSoul& package);
  void Handle(const PackageUpdateProperty& package);
  void Handle(const PackageInvokeEvent& package);
  void Handle(const PackageReturnValue& package);
  void Handle(const PackageErrorMethod& package);
  void Handle(const PackageProtocolSubmit& package);
  void OnPingAnswered();

  std::shared_ptr<Ghost> FindGhost(const MemberInfo* member, const QUuid& id);
  void ReleaseDropped();
  void Request(ClientToServerOpCode code, QByteArray data);

  ProtocolPtr protocol;
  Requester requester;
  bool isEnabled = false;
  bool refusesPeer = false;
  std::vector<std::pair<const InterfaceInfo*, std::shared_ptr<Provider>>> providers;
  QHash<QUuid, PendingValue> pendingValues;
  std::vector<std::pair<QUuid, std::weak_ptr<Ghost>>> returnedGhosts;

  TimeCounter pingCounter;  // since the ping was sent, or since it was answered
  bool isPingOut = false;
  qint64 ping = 0;
};

}  // namespace Remoting
