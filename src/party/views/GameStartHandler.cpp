#include "party/views/GameStartHandler.h"
#include "board/input/GMToolController.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyMatchController.h"
#include "party/views/PartySeats.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

namespace {

constexpr double leastSeconds = 0.8;  // the engine in the app is ready in a few frames: the screen would only flash
constexpr double inviteSeconds = 1;
constexpr double overdueSeconds = 15;

}  // namespace

void GameStartHandler::Wake() {
  const bool isDeveloper = GlobalData::Get().IsDeveloper();
  QVariantList shown;
  for (int seat = 0; seat < Client::PlayerCount(); ++seat) {
    QVariantMap card = PartySeats::Shown(PartySlots::Inst()->PlayerOn(seat), seat, seat);
    if (isDeveloper) card["id"] = Remoting::NewId().toString(QUuid::WithoutBraces);
    shown << card;
  }
  players = shown;
  gameName = PartySeats::GameName();
  if (isDeveloper) status.setBinding([] { return Client::Instance() ? Client::Instance()->Status() : QString(); });
}

void GameStartHandler::Start() {
  GMToolController::RegUIEvent(this, [this] { Cancel(); });
  for (int index = 1; index < Client::PlayerCount(); ++index) others.emplace_back(index);
  invitee.emplace(0);
  PartyHost::Deliver();
  CallEvery("Invite", inviteSeconds, [this] {
    invitee->InviteAll();
    PartyHost::Deliver();
  });
  CallLater("Overdue", overdueSeconds, [this] { isOverdue = true; });
  StartSteps("LeadOn", LeadOn());
}

Steps GameStartHandler::LeadOn() {
  co_await Seconds{leastSeconds};
  co_await Until([this] { return invitee->Priority != nullptr; });
  if (Client::PlayerCount() == 2 && !GlobalData::Get().IsQuickStart) co_return SceneChanger::ToPartyOrder();
  invitee->Priority->PlayGame();
  PartyHost::Deliver();
  SceneChanger::ToPartyGame(GlobalData::Get().GameType);
}

void GameStartHandler::Cancel() {
  StopAllSteps();
  if (invitee) invitee->Cancel();
  if (PartyMatchController::ReturnToRanking()) return;
  GlobalData::Get().IsQuickStart ? SceneChanger::ToGameSelect() : SceneChanger::ToGameSetting();
}
