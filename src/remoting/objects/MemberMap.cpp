#include "remoting/objects/MemberMap.h"
#include <stdexcept>
#include <string>

namespace Remoting {
namespace {

const MemberInfo& Named(MemberInfo::Kind kind, std::string_view name, const MemberMap::Lists& lists) {
  const size_t dot = name.find('.');
  for (const InterfaceInfo* type : lists.interfaces)
    if (type->name == name.substr(0, dot))
      if (const MemberInfo* member = type->Find(kind, name.substr(dot + 1))) return *member;
  throw std::invalid_argument("The protocol numbers " + std::string(name) + ", which none of its interfaces has.");
}

void RefuseTwice(int knownId, std::string_view name) {
  if (knownId != 0) throw std::invalid_argument("The protocol numbers " + std::string(name) + " twice.");
}

}  // namespace

MemberMap::MemberMap(const Lists& lists) {
  int id = 0;
  for (const InterfaceInfo* type : lists.interfaces) {
    RefuseTwice(IdOf(*type), type->name);
    interfaces.Add(++id, type);
  }
  Number(MemberInfo::Kind::Method, lists.methods, lists);
  Number(MemberInfo::Kind::Event, lists.events, lists);
  Number(MemberInfo::Kind::Property, lists.properties, lists);
}

void MemberMap::Number(MemberInfo::Kind kind, const Names& names, const Lists& lists) {
  int id = 0;
  for (const std::string_view name : names) {
    ++id;
    if (name == reserved) continue;
    const MemberInfo& member = Named(kind, name, lists);
    RefuseTwice(IdOf(member), name);
    members[int(kind)].Add(id, &member);
  }
}

}  // namespace Remoting
