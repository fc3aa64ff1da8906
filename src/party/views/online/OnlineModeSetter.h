#pragma once
#include "engine/Script.h"
#include "party/protocol/Slots.h"

namespace Data {
class ILobby;
}

// In the host scene of an online game: signs this phone's player in, and tells the lobby his game and profile each time that he
// enters it. The screens come and go meanwhile.
class OnlineModeSetter : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(OnlineModeSetter);

public:
  static Data::GameSetting ChosenSetting();
  static bool TakeRefusal() { return std::exchange(wasRefused, false); }  // of the sign-in; it has led back to the pick

  const PlayerInfomation& Player() const { return player; }  // slot 0's, or else a guest

  QUuid lastInviter;  // unless he has given up: the lobby's screen may still have been loading

protected:
  void Wake() override;

private:
  void _SupplyLobby(Data::ILobby& lobby);
  void OnDismissed();

  static inline bool wasRefused = false;
  PlayerInfomation player{0};
};
