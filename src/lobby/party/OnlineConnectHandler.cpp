/*
 * Fills the time until the client has a party lobby, showing the game and the player, and moves on
 * once the lobby is supplied.
 */
#include "lobby/party/OnlineConnectHandler.h"
#include "board/input/GMToolController.h"
#include "party/protocol/Client.h"
#include "party/views/PartySeats.h"
#include "party/views/online/OnlineModeSetter.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

static constexpr double leastSeconds = 0.8;  // near the server the screen would only flash
static constexpr double overdueSeconds = 8;

void OnlineConnectHandler::Wake() {
  gameName = PartySeats::GameName();
  if (OnlineModeSetter::Inst()) players = QVariantList{PartySeats::Shown(OnlineModeSetter::Inst()->Player(), std::nullopt, 0)};
  if (GlobalData::Get().IsDeveloper())
    status.setBinding([] { return Client::Instance() ? Client::Instance()->Status() : QString(); });
}

void OnlineConnectHandler::Start() {
  GMToolController::RegUIEvent(this, [this] { Cancel(); });
  // This only sets a flag for the screen; the wait for the lobby goes on.
  CallLater("Overdue", overdueSeconds, [this] { isOverdue = true; });
  StartSteps("LeadOn", LeadOn());
}

Steps OnlineConnectHandler::LeadOn() {
  co_await Seconds{leastSeconds};
  // Looked up after the pause, since the client may have gone meanwhile. Without one nothing leads
  // on, and Cancel is the way out.
  if (!Client::Instance()) co_return;
  Client::Instance()->User->LobbyProvider.OnSupply(this, [](const auto&) {
    if (SceneChanger::IsIdle()) SceneChanger::ToPartyLobby();  // unless he has cancelled just now
  });
}

void OnlineConnectHandler::Cancel() { SceneChanger::ToPartyOnlineSelect(); }
