#pragma once
#include <QByteArray>
#include <QList>
#include <functional>
#include <memory>
#include <string_view>
#include <vector>

namespace Remoting {

class Ghost;
class Owner;
class Reply;
class Serializer;
struct InterfaceInfo;

using Arguments = QList<QByteArray>;  // each serialized by itself

// What the framework knows of a member of a remote interface. `soul` points to that interface of the served object.
struct MemberInfo {
  enum class Kind { Method, Event, Property };
  using Sink = std::function<void(const Arguments&)>;

  Kind kind;
  std::string_view name;
  const InterfaceInfo& (*declaredIn)();

  // A method.
  qsizetype parameterCount = 0;
  void (*invoke)(void* soul, const Serializer&, const Arguments&, const Reply&) = nullptr;
  // An event.
  void (*forward)(void* soul, const Serializer&, const Owner&, Sink) = nullptr;
  void (*raise)(Ghost&, const Serializer&, const Arguments&, const char* whatFailed) = nullptr;
  // A property.
  QByteArray (*read)(const void* soul, const Serializer&) = nullptr;
  void (*write)(Ghost&, const Serializer&, const QByteArray&) = nullptr;
};

struct InterfaceInfo {
  std::string_view name;
  std::vector<MemberInfo> members;  // in declared order
  std::shared_ptr<Ghost> (*makeGhost)();

  const MemberInfo* Find(MemberInfo::Kind kind, std::string_view memberName) const {
    for (const MemberInfo& member : members)
      if (member.kind == kind && member.name == memberName) return &member;
    return nullptr;
  }
};

}  // namespace Remoting
