#pragma once
#include <QUuid>
#include "engine/Script.h"

class MessageRequest;
namespace Data {
class IPartyStatus;
}

// In the host scene: ends a party on a server that can't go on, because a player has left or this phone has lost its link.
// The engine would wait for ever.
class PartyMemberQuitHandler : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  ~PartyMemberQuitHandler() override;

protected:
  void Wake() override;

private:
  void CheckLater();
  void checkPartyAlive();
  void OnWithdrawn();
  Steps TellWhoHasLeft(QUuid id);
  Steps TellOfLostLink();

  std::shared_ptr<Data::IPartyStatus> status;  // while the party is watched
  std::shared_ptr<MessageRequest> leaverBox;
};
