/*
 * Serves one client: requests come in through OnRequest, and everything that goes out passes
 * through Push, which falls silent once muted. Load announces a soul and sends its properties
 * before declaring it complete; from then on Update sends changed properties and the queued
 * events, until Unload ends it. Method calls get their answer through a Reply, at once or later.
 * Break is final: it mutes the channel, raises BreakEvent and unloads the souls.
 */
#include "remoting/objects/SoulProvider.h"
#include "engine/Script.h"
#include "remoting/Log.h"
#include "remoting/objects/Ghost.h"
#include "remoting/objects/Reply.h"

namespace Remoting {

constexpr double propertyPassSeconds = 0.5;

// In the app a push runs the client's handlers at once, and they may end the connection: hence `self`, here and below.
void SoulProvider::OnRequest(const RequestPackage& package) {
  if (isBroken) return;
  const auto self = shared_from_this();
  try {
    switch (package.Code) {
      case ClientToServerOpCode::CallMethod:
        return InvokeMethod(protocol->serializer.Deserialize<PackageCallMethod>(package.Data));
      case ClientToServerOpCode::Ping: return Push(ServerToClientOpCode::Ping, "");
      case ClientToServerOpCode::Release:
        // An id that is no longer served is ignored.
        if (const SoulPtr soul = Find(protocol->serializer.Deserialize<PackageRelease>(package.Data).EntityId)) Unload(soul);
    }
  } catch (const ExcessException& failure) {
    // Caught ahead of its base class, DeserializeException, which costs the client only the one
    // package.
    qWarning("The client is refused: %s", failure.what());
    Break();
  } catch (const DeserializeException& failure) {
    qWarning("Dropped the client's package %d: %s", int(package.Code), failure.what());
  }
}

void SoulProvider::Update() {
  const auto self = shared_from_this();
  // A copy, which also keeps each soul alive if a handler run by a push unloads it.
  const std::vector<SoulPtr> served = souls.UpdateSet();
  // With no counter yet, the first update makes a pass at once.
  if (!sincePropertyPass || sincePropertyPass->Second() > propertyPassSeconds) {
    sincePropertyPass.emplace();
    for (const SoulPtr& soul : served) SendChangedProperties(*soul);
  }
  // The queue is emptied first: events raised during a push wait for the next update and don't
  // disturb this loop.
  for (const QByteArray& event : std::exchange(events, {})) Push(ServerToClientOpCode::InvokeEvent, event);
}

void SoulProvider::Break() {
  // Set before any handler runs, so that a nested Break returns here and Load takes no more souls.
  if (std::exchange(isBroken, true)) return;
  const auto self = shared_from_this();
  Mute();
  std::exchange(BreakEvent, {}).Raise();
  // Souls often hold their binder: letting go of them opens that circle.
  const std::vector<SoulPtr> served = souls.UpdateSet();
  for (const SoulPtr& soul : served) Unload(soul);
  souls.UpdateSet();
}

void SoulProvider::BindSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type) {
  if (!object) throw std::invalid_argument("soul");
  // The same object under another interface, or a soul made for a return, doesn't count as bound
  // already.
  const auto isThatOne = [&](const SoulPtr& soul) { return soul->object == object && soul->type == &type && !soul->isReturned; };
  if (std::ranges::none_of(souls.UpdateSet(), isThatOne)) Load(object, type, std::nullopt);
}

void SoulProvider::UnbindSoul(const void* object, const InterfaceInfo& type) {
  if (!object) throw std::invalid_argument("soul");
  const auto self = shared_from_this();
  // There is no test of isReturned here, so souls made for returns go as well.
  for (const SoulPtr& soul : souls.UpdateSet())
    if (soul->object.get() == object && soul->type == &type) Unload(soul);
}

SoulProvider::SoulPtr SoulProvider::NewSoul(const std::shared_ptr<void>& object, const InterfaceInfo& type, bool isReturned) {
  const SoulPtr soul(new Soul{NewId(), object, &type, isReturned});
  for (const MemberInfo& member : type.members) {
    // None is taken as already sent: a property that reads as None isn't sent until it changes.
    if (member.kind == MemberInfo::Kind::Property) soul->properties.push_back({&member, Serializer::None()});
    if (member.kind != MemberInfo::Kind::Event) continue;
    member.forward(object.get(), protocol->serializer, soul->forwarding,
                   [this, id = soul->id, event = protocol->members.IdOf(member)](const Arguments& arguments) {
                     // Serialized when raised, so the client gets the arguments as they were then,
                     // though they leave only with the next Update.
                     events.push_back(protocol->serializer.Serialize(PackageInvokeEvent{id, event, arguments}));
                   });
  }
  return soul;
}

// Each call that returns an object gets a soul of its own, so that each caller's ghost is released by itself.
void SoulProvider::Load(const std::shared_ptr<void>& object, const InterfaceInfo& type, const std::optional<QUuid>& returnId) {
  if (isBroken) return;
  const auto self = shared_from_this();
  const SoulPtr soul = NewSoul(object, type, returnId.has_value());
  const int typeId = protocol->members.IdOf(type);
  // Added before the first send, because handlers run by that send may already call or release the
  // soul.
  souls.Add(soul);
  // The properties go between the two packages, so that the values are there before
  // LoadSoulCompile. A bound soul carries a null return id.
  Send(ServerToClientOpCode::LoadSoul, PackageLoadSoul{soul->id, soul->isReturned, typeId});
  SendChangedProperties(*soul);
  Send(ServerToClientOpCode::LoadSoulCompile, PackageLoadSoulCompile{soul->id, returnId.value_or(QUuid()), typeId});
}

void SoulProvider::Unload(const SoulPtr& soul) {
  // Ended first, so that no further event is queued under this id.
  soul->forwarding.EndHandlers();
  souls.Remove([soul](const SoulPtr& other) { return other == soul; });
  Send(ServerToClientOpCode::UnloadSoul, PackageUnloadSoul{soul->id, protocol->members.IdOf(*soul->type)});
}

SoulProvider::SoulPtr SoulProvider::Find(const QUuid& id) {
  for (const SoulPtr& soul : souls.UpdateSet())
    if (soul->id == id) return soul;
  return nullptr;
}

void SoulProvider::InvokeMethod(const PackageCallMethod& call) {
  BodyReader::LimitArguments(call.MethodParams.size());
  const SoulPtr soul = Find(call.EntityId);
  const MemberInfo* method = protocol->members.GetMember(MemberInfo::Kind::Method, call.MethodId);
  // Method numbers span all interfaces, so the method must be declared in the soul's own type:
  // invoke gets only a bare pointer to the object. A mismatch is dropped without an answer.
  if (!soul || !method || &method->declaredIn() != soul->type || method->parameterCount != call.MethodParams.size()) return;
  const Reply reply(weak_from_this(), call.MethodId, call.ReturnId);
  try {
    method->invoke(soul->object.get(), protocol->serializer, call.MethodParams, reply);
  } catch (const ExcessException&) {
    // Passed on to OnRequest, which breaks the link, instead of being answered like a failed call.
    throw;
  } catch (const DeserializeException& failure) {
    reply.WithError(failure.what());
  } catch (const std::exception& failure) {
    Log::WriteDebug(failure.what());
    reply.WithError(failure.what());
  }
}

void SoulProvider::SendChangedProperties(Soul& soul) {
  for (Soul::Property& property : soul.properties) {
    Guarded("A property of a served object", [&] {
      const QByteArray value = property.info->read(soul.object.get(), protocol->serializer);
      // Stores the new value and compares the old one: with 5 sent before, a 6 goes out once, and
      // the next pass finds 6 equal to 6.
      if (std::exchange(property.sent, value) == value) return;
      Send(ServerToClientOpCode::UpdateProperty, PackageUpdateProperty{value, soul.id, protocol->members.IdOf(*property.info)});
    });
  }
}

void SoulProvider::Push(ServerToClientOpCode code, QByteArray data) {
  if (!isMuted) responder({code, std::move(data)});
}

}  // namespace Remoting
