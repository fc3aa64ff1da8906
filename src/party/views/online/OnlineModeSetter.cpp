/*
 * Gets this phone's player ready for an online party: his profile, the login data for the client
 * and the answer to its result. Each lobby that is supplied receives the chosen setting and the
 * profile. When a lobby is withdrawn, a timer of five seconds starts; a new lobby, a party or the
 * loss of the link cancels it, and otherwise OnDismissed leads back with a warning.
 */
#include "party/views/online/OnlineModeSetter.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartySlots.h"
#include "party/protocol/login/ProfileClient.h"
#include "party/protocol/login/SignInRun.h"
#include "players/Portraits.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr auto guestName = "Player";
constexpr double secondsUntilDismissed = 5;  // a party or a lost link shows long before

QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

Data::GameSetting OnlineModeSetter::ChosenSetting() {
  const GlobalValues& chosen = GlobalData::Get();
  return {2, chosen.GameType, chosen.Bull(), chosen.RoundIn, chosen.RoundOut};
}

void OnlineModeSetter::Wake() {
  Client* client = Client::Instance();
  if (!client || !GlobalData::Get().IsOnlineParty()) return;
  const LocalPlayerInfomation& account = *PartySlots::FindLocalPlayerInfomation(0);
  Data::Profile profile = PlayerInfomation::CreateDummyProfile(guestName, Portraits::guest);
  if (account.IsValid()) profile = account.Profile();
  if (profile.NickName.isEmpty()) profile.NickName = guestName;  // the lobby lists nobody without a name
  player.SetProfile(profile);
  // Login data is handed over only from a run that has been accepted; for a guest, or without such
  // a run, Verification keeps what it has.
  if (const SignInRun* run = account.IsValid() ? ProfileClient::FindRun(0) : nullptr; run && run->Accepted()) {
    client->Verification.Account = run->Accepted()->account;
    client->Verification.Password = run->Accepted()->password;
  }
  client->Verification.DoneEvent.Add(this, [](bool isSignedIn) {
    // Static, so it outlives this object when the scene changes, until TakeRefusal reads and
    // clears it. A later success clears it as well.
    wasRefused = !isSignedIn;
    if (wasRefused) SceneChanger::ToPartyOnlineSelect();
  });

  const GameUser& user = *client->User;
  user.LobbyProvider.OnSupply(this, [this](const auto& lobby) { _SupplyLobby(*lobby); });
  user.LobbyProvider.OnUnsupply(this, [this](const auto&) {
    lastInviter = {};
    CallLater("Dismissed", secondsUntilDismissed, [this] { OnDismissed(); });
  });
  // Either event tells why the lobby went, so the warning must not follow.
  const auto isExplained = [this](const auto&) { CancelCall("Dismissed"); };
  user.PartyStatusProvider.OnSupply(this, isExplained);
  user.Remote.OnlineProvider.OnUnsupply(this, isExplained);
}

void OnlineModeSetter::_SupplyLobby(Data::ILobby& lobby) {
  // A lobby that comes back in time shows that the phone was not dismissed.
  CancelCall("Dismissed");
  lobby.SetSetting(ChosenSetting());
  lobby.SetProfile(player.Profile());
  lobby.InviteEvent.Add(this, [this](const QUuid& id) { lastInviter = id; });
  lobby.InviteFailedEventNeo.Add(this, [this](const QString&) { lastInviter = {}; });
}

// The service keeps the link, but serves nothing on it: the account has signed in elsewhere.
void OnlineModeSetter::OnDismissed() {
  SceneChanger::ToPartyOnlineSelect();
  MessageBox::ShowWarning(Text(Texts::connectionLost), Text(Texts::dismissed));
}
