#pragma once
#include "gamebox/GameBox.h"

// Other names for darkening a part of the Dadu Dod. Nothing in the app calls these.
namespace GameBox {
inline QString SetPlayerSignAndNumberOff(Send send, int index) { return SetPlayer(send, index, false, false); }
inline QString SetPlayerScoreOff(Send send, int index) { return SetPlayerContext(send, index, {}); }
inline QString SetPlayerShootOff(Send send, int playerIndex, int scoreTypeIndex) {
  return SetPlayerShoot(send, playerIndex, scoreTypeIndex, 0);
}
}  // namespace GameBox
