#pragma once
#include "pilot/PilotLine.h"

namespace Rig {
class PartyPeer;
class PartyServices;
}  // namespace Rig

// The pilot's own game service and login service of the party path, and the other phones there. They share the accounts of
// PilotServer, and live as long as that. Before and after each frame they answer all that the app has sent.
class PilotParty {
public:
  static Rig::PartyServices& Services();  // closed until `server on party`
  static bool IsInUse();                  // the app has been given their addresses, whether they run now or not

  static void SwitchOn();  // the first time, an app that runs is started anew, to read the addresses
  static void SwitchOff();

  // The other phone of this name, in the lobby; made, and the services switched on, if need be. The `peer` lines that follow
  // mean this one.
  static Rig::PartyPeer& ChoosePeer(const QString& name);
  static void ChooseNoPeer();
  static bool TakePeerLine(const PilotWords& words);  // false if it is meant for a peer of the game server
};
