#include "account/LoginController.h"
#include "engine/Service.h"
#include "game/framework/GameMGR.h"
#include "net/NetworkState.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/SceneChanger.h"

constexpr qint64 localGuestUid = -1;

void LoginController::Wake() { Service<ShellSignIn>::Provide(this, this); }

bool LoginController::CheckGameServer() { return NetworkState::Inst() && NetworkState::Inst()->isGameServerConnected; }

void LoginController::DoLogin_Guest() {
  GameMGR::Inst()->SetStandalone(true);

  auto guest = std::make_shared<UserInfo>();
  guest->uid = localGuestUid;  // which names him "Player 1", in any language
  guest->SetPhoto(Portraits::Jpeg(Portraits::localGuestMain));
  UserFile::Inst()->LoadUserInfo(*guest);

  UserMGR& users = *UserMGR::Inst();
  users.isGuest = true;
  users.SetMainUser(guest);
  users.SetPartyUser(0, guest);
  SceneChanger::ToMain();
}
