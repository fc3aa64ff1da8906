/*
 * Lists the members that the test protocol maps, and makes the seats that a table hands out.
 */
#include "remoting/rig/TestProtocol.h"
#include "remoting/objects/InterfaceCode.h"

namespace Rig {

using namespace Remoting;

REMOTE_INTERFACE_CODE(ISeat, SEAT_MEMBERS)
REMOTE_INTERFACE_CODE(ITable, TABLE_MEMBERS)

ProtocolPtr TestProtocol(const QByteArray& verificationCode) {
  // A reserved entry holds the second place among the methods, between Add and Hit.
  const MemberMap members({
      .interfaces = {&ITable::Info(), &ISeat::Info()},
      .methods = {"ITable.Add", MemberMap::reserved, "ITable.Hit", "ITable.Echo", "ITable.Login", "ITable.Later", "ITable.Fail",
                  "ITable.TakeSeat", "ISeat.Twice"},
      .events = {"ITable.ScoreEvent", "ITable.BustEvent", "ITable.TurnEvent"},
      .properties = {"ITable.Score", "ITable.Title", "ITable.LastTurn", "ISeat.Number"},
  });
  return std::make_shared<Protocol>(Protocol{Serializer(TypesOf<Ring, Dart, QList<Dart>, Turn>()), members, verificationCode});
}

Value<std::shared_ptr<ISeat>> Table::TakeSeat(int number) {
  const std::shared_ptr<ISeat> seat = number == 0 ? nullptr : std::make_shared<Seat>(number);
  // lastSeat is weak, so it doesn't keep the seat alive: once the other holders let go, it
  // expires.
  lastSeat = seat;
  return seat;
}

}  // namespace Rig
