#pragma once
#include "remoting/BilateralMap.h"
#include "remoting/objects/InterfaceInfo.h"

namespace Remoting {

// The numbers that stand for interfaces and members on the wire. Each list counts from 1; what is unknown is 0, or none.
class MemberMap {
public:
  using Names = std::vector<std::string_view>;       // as "IPlayer.Score"
  static constexpr std::string_view reserved = "-";  // takes a number that the peer has and no member here answers to

  struct Lists {
    std::vector<const InterfaceInfo*> interfaces;
    Names methods;
    Names events;
    Names properties;
  };
  explicit MemberMap(const Lists& lists);

  const InterfaceInfo* GetInterface(int id) const { return interfaces.SecondOf(id); }
  const MemberInfo* GetMember(MemberInfo::Kind kind, int id) const { return members[int(kind)].SecondOf(id); }
  int IdOf(const InterfaceInfo& type) const { return interfaces.FirstOf(&type); }
  int IdOf(const MemberInfo& member) const { return members[int(member.kind)].FirstOf(&member); }

private:
  void Number(MemberInfo::Kind kind, const Names& names, const Lists& lists);

  BilateralMap<int, const InterfaceInfo*> interfaces;
  BilateralMap<int, const MemberInfo*> members[3];  // by kind
};

}  // namespace Remoting
