/*
 * Builds the description of the wire format that both ends must share: the types, the numbers of
 * interfaces and members, a code and the largest frame. Numbers follow from position in the lists
 * of Interfaces.h, so moving an entry there changes what is spoken.
 */
#include "party/protocol/PartyProtocol.h"
#include <list>
#include "party/protocol/Interfaces.h"
#include "remoting/objects/Protocol.h"
#include "shell/Deployment.h"

namespace Data {
namespace {

using namespace Remoting;

// The services have members that the app lacks. Each takes the number after one of these.
constexpr std::string_view beforeReserved[]{"IResourceEditor.SetBackground", "IResourceEditor.SetRecordsSorting",
                                            "IBullHunterPlayer.InType"};

TypeList Types() {
  return TypesOf<Account, ACCOUNT_CREATE_INFO, ACTIVER_STATUS, AWARD, Background, BULL, COUNTUP_STATUS, CRICKET_SLOT_STATUS,
                 CricketMark15, CricketMark16, CricketMark17, CricketMark18, CricketMark19, CricketMark20, CricketMarkBull, Dart,
                 QList<Dart>, GAME_RECORD_TYPE, GAME_TYPE, GameRankingScores, QList<GameRankingScores>, GameRecord,
                 QList<GameRecord>, GameSetting, GENDER, HIT_RESULT, LOCATION, MatchCondition, NATIONALITY,
                 NationDescriptionAttribute, PARTY_STATUS, PLAYER_TYPE, Profile, Property, Rank, QList<Rank>, Record,
                 QList<Record>, RegisterRequest, ROUND_IN_TYPE, ROUND_OUT_TYPE, ZEROONE_STATUS>();
}

MemberMap Numbering() {
#define INFO_OF(Name, MEMBERS) &Name::Info(),
  MemberMap::Lists lists{.interfaces = {PARTY_INTERFACES(INFO_OF)}};
#undef INFO_OF
  // A std::list doesn't move its strings when it grows, so pointers to earlier names stay good; a
  // vector would break them.
  std::list<std::string> names;  // the lists only point at them
  for (const InterfaceInfo* type : lists.interfaces) {
    for (const MemberInfo& member : type->members) {
      using enum MemberInfo::Kind;
      // Methods, events and properties are counted apart, each through all interfaces: a new event
      // shifts later events but no method.
      MemberMap::Names& list = member.kind == Method ? lists.methods : member.kind == Event ? lists.events : lists.properties;
      list.push_back(names.emplace_back(std::string(type->name) + "." + std::string(member.name)));
      // The gap uses up a number in the same list: if SetBackground is method n, the reserved one
      // is n + 1 and SetPhoto n + 2.
      if (std::ranges::count(beforeReserved, list.back())) list.push_back(MemberMap::reserved);
    }
  }
  return MemberMap(lists);
}

}  // namespace

ProtocolPtr PartyProtocol() {
  const QByteArray code = QByteArray::fromHex(Deployment::Text("VerificationCode").toLatin1());
  // The upper bound keeps the shift within an int: 1024 << 20 is 2^30, while 2048 would overflow.
  // The default gives 16777216 bytes.
  const int megabytes = std::clamp(Deployment::Number("serviceFrameMegabytes", 16), 1, 1024);
  return std::make_shared<Protocol>(Protocol{Serializer(Types()), Numbering(), code, megabytes << 20});
}

}  // namespace Data
