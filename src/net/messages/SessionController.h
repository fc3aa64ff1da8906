#pragma once
#include "engine/Script.h"
#include "players/PlayerServices.h"

// Keeps the link alive and notices its loss; signs out, and is told when the account has signed in elsewhere.
class SessionController : public Script, private PlayersServer {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  bool IsConnected() const override;
  void RequestSignOut() override;

  void DoKeepAlive();
  void CheckLink();
  void OnLogout();
  Steps FinishLogoutAfterGame();

  bool hasWarnedOfLoss = false;
};
