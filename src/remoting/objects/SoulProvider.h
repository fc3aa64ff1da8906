#pragma once
#include <QSet>
#include "remoting/Poller.h"
#include "remoting/TimeCounter.h"
#include "remoting/objects/ISoulBinder.h"
#include "remoting/objects/Protocol.h"
#include "remoting/wire/Packages.h"

namespace Remoting {

// The server's half of the protocol, for one connection: announces souls, runs the client's calls on them, and sends their
// events with every update and their changed properties twice a second. It lives in a std::shared_ptr.
class SoulProvider : public ISoulBinder, public std::enable_shared_from_this<SoulProvider> {
public:
  using Responder = std::function<void(ResponsePackage)>;

  SoulProvider(ProtocolPtr spoken, Responder channel) : protocol(std::move(spoken)), responder(std::move(channel)) {}

  void OnRequest(const RequestPackage& package);
  void Update();
  void Mute() { isMuted = true; }             // the client no longer listens: the channel is never used again
  void Break();                               // the client is gone
  bool IsBroken() const { return isBroken; }  // also when the client has asked for too much: its link is to be closed

private:
  friend class Reply;

  struct Soul {
    struct Property {
      const MemberInfo* info;
      QByteArray sent;  // being serialized, it is a deep copy, and compares deeply
    };
    QUuid id;
    std::shared_ptr<void> object;
    const InterfaceInfo* type;
    bool isReturned;
    std::vector<Property> properties;
    Lifetime forwarding;
  };
  using SoulPtr = std::shared_ptr<Soul>;

  void BindSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type) override;
  void UnbindSoul(const void* object, const InterfaceInfo& type) override;
  SoulPtr NewSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type, bool isReturned);
  void Load(const std::shared_ptr<void>& object, const InterfaceInfo& type, const std::optional<QUuid>& returnId);
  void Unload(const SoulPtr& soul);
  SoulPtr Find(const QUuid& id);

  void InvokeMethod(const PackageCallMethod& call);
  void SendChangedProperties(Soul& soul);
  void Push(ServerToClientOpCode code, QByteArray data);
  template <class Package>
  void Send(ServerToClientOpCode code, const Package& package) {
    Push(code, protocol->serializer.Serialize(package));
  }

  ProtocolPtr protocol;
  Responder responder;
  bool isMuted = false;
  bool isBroken = false;
  Poller<SoulPtr> souls;
  std::vector<QByteArray> events;
  QSet<QUuid> awaited;
  std::optional<TimeCounter> sincePropertyPass;
};

}  // namespace Remoting
