#pragma once
#include "server/Peer.h"

// The other phone of this name, signed in and waiting in the lobby; made, and the server switched on, if need be. The `peer`
// lines that follow mean this one.
Rig::Peer& ChoosePeer(const QString& name);
