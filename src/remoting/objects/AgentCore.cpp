#include "remoting/objects/AgentCore.h"
#include <QDebug>

namespace Remoting {

constexpr double pingPauseSeconds = 1;

void AgentCore::Initial(Requester channel) {
  Finial();  // a handler of a withdrawal may connect again before the last connection's ghosts are all gone
  requester = std::move(channel);
  isEnabled = true;
  isPingOut = refusesPeer = false;
  pingCounter.Reset();
}

// The channel stays open meanwhile, for a last call from the handler of a withdrawal.
void AgentCore::Finial() {
  isEnabled = false;
  for (const auto& [type, provider] : std::vector(providers)) {
    provider->ClearGhosts();
    if (isEnabled) return;
  }
  requester = nullptr;
  returnedGhosts.clear();
  const auto unanswered = std::exchange(pendingValues, {});
}

void AgentCore::Update() {
  if (!isEnabled || isPingOut || pingCounter.Second() < pingPauseSeconds) return;
  isPingOut = true;
  pingCounter.Reset();
  Request(ClientToServerOpCode::Ping, "");
}

void AgentCore::OnResponse(const ResponsePackage& package) {
  if (!isEnabled || refusesPeer) return;
  const auto self = shared_from_this();  // a handler may drop the agent
  try {
    Dispatch(package);
  } catch (const ExcessException& failure) {
    qWarning("The server is refused: %s", failure.what());
    refusesPeer = true;
  } catch (const std::exception& failure) {
    qWarning("Dropped the server's package %d: %s", int(package.Code), failure.what());
  }
  ReleaseDropped();
}

std::shared_ptr<Provider> AgentCore::QueryProvider(const InterfaceInfo& type) {
  for (const auto& [known, provider] : providers)
    if (known == &type) return provider;
  return providers.emplace_back(&type, std::make_shared<Provider>()).second;
}

void AgentCore::CallMethod(const Ghost& ghost, const MemberInfo& method, Arguments arguments,
                           std::optional<PendingValue> result) {
  const PackageCallMethod call{ghost.entityId, protocol->members.IdOf(method), std::move(arguments), result ? NewId() : QUuid()};
  if (result) pendingValues.emplace(call.ReturnId, std::move(*result));
  Request(ClientToServerOpCode::CallMethod, GetSerializer().Serialize(call));
}

template <class Package>
void AgentCore::Unpack(const QByteArray& data) {
  Handle(GetSerializer().Deserialize<Package>(data));
}

void AgentCore::Dispatch(const ResponsePackage& package) {
  using enum ServerToClientOpCode;
  switch (package.Code) {
    case InvokeEvent: return Unpack<PackageInvokeEvent>(package.Data);
    case LoadSoul: return Unpack<PackageLoadSoul>(package.Data);
    case UnloadSoul: return Unpack<PackageUnloadSoul>(package.Data);
    case ReturnValue: return Unpack<PackageReturnValue>(package.Data);
    case UpdateProperty: return Unpack<PackageUpdateProperty>(package.Data);
    case LoadSoulCompile: return Unpack<PackageLoadSoulCompile>(package.Data);
    case ErrorMethod: return Unpack<PackageErrorMethod>(package.Data);
    case ProtocolSubmit: return Unpack<PackageProtocolSubmit>(package.Data);
    case ServerToClientOpCode::Ping: return OnPingAnswered();
  }
}

void AgentCore::Handle(const PackageLoadSoul& package) {
  const InterfaceInfo* type = protocol->members.GetInterface(package.TypeId);
  if (!type) return;
  const std::shared_ptr<Ghost> ghost = type->makeGhost();
  ghost->entityId = package.EntityId;
  ghost->isReturnType = package.ReturnType;
  ghost->core = weak_from_this();
  QueryProvider(*type)->Add(ghost);
  if (ghost->isReturnType) returnedGhosts.emplace_back(ghost->entityId, ghost);
}

void AgentCore::Handle(const PackageLoadSoulCompile& package) {
  const InterfaceInfo* type = protocol->members.GetInterface(package.TypeId);
  if (!type) return;
  const std::shared_ptr<Ghost> ghost = QueryProvider(*type)->Ready(package.EntityId);
  if (!pendingValues.contains(package.ReturnId)) return;
  const PendingValue value = pendingValues.take(package.ReturnId);
  if (value.ghostType != type) throw DeserializeException("A call was answered with an interface that it doesn't return.");
  value.setGhost(ghost);
}

void AgentCore::Handle(const PackageUnloadSoul& package) {
  if (const InterfaceInfo* type = protocol->members.GetInterface(package.TypeId)) QueryProvider(*type)->Remove(package.EntityId);
}

void AgentCore::Handle(const PackageUpdateProperty& package) {
  const MemberInfo* property = protocol->members.GetMember(MemberInfo::Kind::Property, package.Property);
  if (const auto ghost = FindGhost(property, package.EntityId)) property->write(*ghost, GetSerializer(), package.Args);
}

void AgentCore::Handle(const PackageInvokeEvent& package) {
  BodyReader::LimitArguments(package.EventParams.size());
  const MemberInfo* event = protocol->members.GetMember(MemberInfo::Kind::Event, package.Event);
  const auto ghost = FindGhost(event, package.EntityId);
  if (!ghost) return;
  const std::string what =
      "Call event error in " + std::string(event->declaredIn().name) + ":" + std::string(event->name) + ". A handler";
  event->raise(*ghost, GetSerializer(), package.EventParams, what.c_str());
}

void AgentCore::Handle(const PackageReturnValue& package) {
  const PendingValue value = pendingValues.take(package.ReturnTarget);
  if (value.setData) return value.setData(GetSerializer(), package.ReturnValue);
  if (!value.setGhost) return;
  if (!Serializer::IsNone(package.ReturnValue)) throw DeserializeException("A call for an interface was answered with data.");
  value.setGhost(nullptr);
}

void AgentCore::Handle(const PackageErrorMethod& package) {
  pendingValues.take(package.ReturnTarget);
  ErrorMethodEvent.Raise(package.Method, package.Message);
}

void AgentCore::Handle(const PackageProtocolSubmit& package) {
  if (package.VerificationCode == protocol->verificationCode) return;
  qWarning("The server's protocol has another verification code than ours.");
  ErrorVerifyEvent.Raise(protocol->verificationCode, package.VerificationCode);
}

void AgentCore::OnPingAnswered() {
  if (!std::exchange(isPingOut, false)) return;
  ping = pingCounter.Ticks();
  pingCounter.Reset();
}

// Only among the ghosts of the member's own interface: a peer can't have it applied to another class.
std::shared_ptr<Ghost> AgentCore::FindGhost(const MemberInfo* member, const QUuid& id) {
  return member ? QueryProvider(member->declaredIn())->Find(id) : nullptr;
}

void AgentCore::ReleaseDropped() {
  std::erase_if(returnedGhosts, [this](const auto& entry) {
    if (!entry.second.expired()) return false;
    Request(ClientToServerOpCode::Release, GetSerializer().Serialize(PackageRelease{entry.first}));
    return true;
  });
}

void AgentCore::Request(ClientToServerOpCode code, QByteArray data) {
  if (requester) requester({code, std::move(data)});
}

}  // namespace Remoting
