#pragma once
#include "remoting/objects/AgentCore.h"
#include "remoting/objects/Interface.h"
#include "remoting/objects/Reply.h"

// Makes the ghost class and the member table of a REMOTE_INTERFACE. Once, in a .cpp file, in the interface's namespace.
#define REMOTE_INTERFACE_CODE(Name, MEMBERS)                                                     \
  class Name::Ghost : public ::Remoting::GhostOf<Name> {                                         \
  public:                                                                                        \
    MEMBERS(REMOTE_GHOST_PROPERTY, REMOTE_NOTHING, REMOTE_GHOST_METHOD)                          \
  };                                                                                             \
  const ::Remoting::InterfaceInfo& Name::Info() {                                                \
    static const ::Remoting::InterfaceInfo info{                                                 \
        #Name,                                                                                   \
        {MEMBERS(REMOTE_PROPERTY_INFO, REMOTE_EVENT_INFO, REMOTE_METHOD_INFO)},                  \
        []() -> std::shared_ptr<::Remoting::Ghost> { return std::make_shared<Name::Ghost>(); }}; \
    return info;                                                                                 \
  }

#define REMOTE_GHOST_PROPERTY(Type, Name) \
  Type last##Name = {};                   \
  Type Name() const override { return last##Name; }
#define REMOTE_GHOST_METHOD(Result, Name, parameters, ...)                                            \
  Result Name parameters override {                                                                   \
    static const auto* const calledMethod = Info().Find(::Remoting::MemberInfo::Kind::Method, #Name); \
    return ::Remoting::Members::Call<Result>(*this, *calledMethod __VA_OPT__(, ) __VA_ARGS__);        \
  }
#define REMOTE_PROPERTY_INFO(Type, Name) ::Remoting::Members::Property<Self, &Self::Name, &Self::Ghost::last##Name>(#Name),
#define REMOTE_EVENT_INFO(Name, ...) ::Remoting::Members::EventOf<Self, &Self::Name __VA_OPT__(, ) __VA_ARGS__>(#Name),
#define REMOTE_METHOD_INFO(Result, Name, parameters, ...) ::Remoting::Members::Method<Self, &Self::Name>(#Name, &Self::Name),

namespace Remoting::Members {

template <class T>
concept InterfacePointer = requires {
  T::element_type::Info();
};

template <class... Types>
std::tuple<Types...> Decode([[maybe_unused]] const Serializer& serializer, const Arguments& arguments) {
  if (arguments.size() != sizeof...(Types)) throw DeserializeException("The number of arguments is wrong.");
  return [&]<size_t... index>(std::index_sequence<index...>) {
    return std::tuple<Types...>{serializer.Deserialize<Types>(arguments[index])...};
  }
  (std::index_sequence_for<Types...>());
}

template <class T>
PendingValue Pending(const Value<T>& result) {
  if constexpr (InterfacePointer<T>) {
    using Interface = typename T::element_type;
    return {.ghostType = &Interface::Info(),
            .setGhost = [result](const std::shared_ptr<Ghost>& ghost) { result.SetValue(InterfaceOf<Interface>(ghost)); }};
  } else {
    return {.setData = [result](const Serializer& serializer, const QByteArray& bytes) {
      result.SetValue(serializer.Deserialize<T>(bytes));
    }};
  }
}

template <class Result, class... Values>
Result Call(const Ghost& ghost, const MemberInfo& method, const Values&... values) {
  const auto core = ghost.core.lock();
  if (!core) return Result();
  Arguments arguments{core->GetSerializer().Serialize(values)...};
  if constexpr (std::is_void_v<Result>) {
    core->CallMethod(ghost, method, std::move(arguments));
  } else {
    Result result;
    core->CallMethod(ghost, method, std::move(arguments), Pending(result));
    return result;
  }
}

template <class T>
void Answer(const Value<T>& result, const Reply& reply) {
  if (!reply.Await()) return;
  result.OnValue([reply](const T& value) {
    if constexpr (InterfacePointer<T>)
      reply.WithSoul(value, T::element_type::Info());
    else
      reply.WithData([&value](const Serializer& serializer) { return serializer.Serialize(value); });
  });
}

template <class Interface, auto method, class Result, class... Parameters>
MemberInfo Method(const char* name, Result (Interface::*)(Parameters...)) {
  const auto invoke = [](void* soul, const Serializer& serializer, const Arguments& arguments,
                         [[maybe_unused]] const Reply& reply) {
    const auto call = [soul](auto&&... values) { return (static_cast<Interface*>(soul)->*method)(std::move(values)...); };
    auto values = Decode<std::remove_cvref_t<Parameters>...>(serializer, arguments);
    if constexpr (std::is_void_v<Result>)
      std::apply(call, values);
    else
      Answer(std::apply(call, values), reply);
  };
  return {MemberInfo::Kind::Method, name, &Interface::Info, sizeof...(Parameters), invoke};
}

template <class Interface, auto event, class... Types>
MemberInfo EventOf(const char* name) {
  MemberInfo info{MemberInfo::Kind::Event, name, &Interface::Info};
  info.forward = [](void* soul, const Serializer& serializer, const Owner& owner, MemberInfo::Sink sink) {
    (static_cast<Interface*>(soul)->*event).Add(owner, [&, sink](const Types&... values) {
      sink(Arguments{serializer.Serialize(values)...});
    });
  };
  info.raise = [](Ghost& ghost, const Serializer& serializer, const Arguments& arguments, const char* what) {
    const auto& handlers = static_cast<Interface*>(ghost.Instance())->*event;
    if (!handlers.HasSubscribers()) return;
    std::apply([&](const Types&... values) { handlers.RaiseAs(what, values...); }, Decode<Types...>(serializer, arguments));
  };
  return info;
}

template <class Interface, auto getter, auto last>
MemberInfo Property(const char* name) {
  MemberInfo info{MemberInfo::Kind::Property, name, &Interface::Info};
  info.read = [](const void* soul, const Serializer& serializer) {
    return serializer.Serialize((static_cast<const Interface*>(soul)->*getter)());
  };
  info.write = [](Ghost& ghost, const Serializer& serializer, const QByteArray& bytes) {
    auto& value = static_cast<typename Interface::Ghost&>(ghost).*last;
    value = serializer.Deserialize<std::remove_reference_t<decltype(value)>>(bytes);
  };
  return info;
}

}  // namespace Remoting::Members
