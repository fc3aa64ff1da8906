#include "party/views/online/PartyMemberQuitHandler.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/views/PartyGame.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double betweenChecks = 5;
constexpr double betweenChecksOfOrder = 1;  // that phase is over in less than five seconds

QString Text(int id) { return LocalizationHelper::Text(id); }

// A scene that is on its way is ended like one that stands.
Steps SceneHasStarted() {
  co_await Until([] { return SceneChanger::IsIdle(); });
  co_await NextFrame();
}

}  // namespace

PartyMemberQuitHandler::~PartyMemberQuitHandler() { MessageBox::Remove(leaverBox); }

void PartyMemberQuitHandler::Wake() {
  Client* client = Client::Instance();
  if (!client || client->Mode != CLIENT_MODE::REMOTING) return;
  client->User->PartyStatusProvider.OnSupply(this, [this, client](const auto& supplied) {
    client->Connection.StopConnecting();  // a new link would lead into the lobby, not back to this party
    status = supplied;
    CheckLater();
  });
  client->User->PartyStatusProvider.OnUnsupply(this, [this](const auto&) { OnWithdrawn(); });
}

void PartyMemberQuitHandler::CheckLater() {
  const bool isPlaying = status->Status() == Data::PARTY_STATUS::PLAY;
  CallLater("checkPartyAlive", isPlaying ? betweenChecks : betweenChecksOfOrder, [this] { checkPartyAlive(); });
}

// The engine answers only until the game is decided.
void PartyMemberQuitHandler::checkPartyAlive() {
  if (!status) return;
  status->GetLeavedPlayers().OnValue(this, [this](const QList<QUuid>& ids) {
    if (!status) return;
    if (ids.isEmpty()) return CheckLater();
    status.reset();
    StartSteps("Tell", TellWhoHasLeft(ids.first()));
  });
}

// After the placings the service lets everybody go.
void PartyMemberQuitHandler::OnWithdrawn() {
  if (std::exchange(status, nullptr) && AwardHandler::Inst()->Ranks().isEmpty()) StartSteps("Tell", TellOfLostLink());
}

Steps PartyMemberQuitHandler::TellWhoHasLeft(QUuid id) {
  co_await SceneHasStarted();
  const GamePlayerInfomation* leaver = AwardHandler::FindGamePlayerInfomation(id);
  const QString message =
      QString("%1[%2] %3")
          .arg(Text(Texts::playerBeforeName), leaver ? leaver->Profile().NickName : "?", Text(Texts::hasLeftParty));
  const auto box = MessageBox::ShowWarning(Text(Texts::onePlayerFewer), message);
  if (!PartyGame::Inst()) co_return SceneChanger::ToPartyChoice();  // there is nothing to rank yet
  leaverBox = box;
  leaverBox->OnResult(PartyGame::Inst(), [](MessageBoxResult) { PartyGame::Inst()->ToRanking(); });
}

Steps PartyMemberQuitHandler::TellOfLostLink() {
  co_await SceneHasStarted();
  MessageBox::ShowWarning(Text(Texts::connectionLost), Text(Texts::gameCannotGoOn));
  PartyGame::Inst() ? PartyGame::Inst()->LeaveGame() : SceneChanger::ToPartyChoice();
}
