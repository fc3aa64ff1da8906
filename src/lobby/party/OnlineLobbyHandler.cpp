/*
 * Runs the party lobby: it keeps the list of other players fresh and leads one invitation at a
 * time through its states. Follow ties the screen to the client's providers, which set and reset
 * `lobby`, so methods test it before use. An invitation goes from None to Sent or Received, and
 * from Received to Accepted; Close brings it back to None and ends the steps, timer and handlers
 * that belong to it. Wake has to run before Start, which takes its period from isList.
 */
#include "lobby/party/OnlineLobbyHandler.h"
#include "board/input/GMToolController.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "party/views/online/OnlineModeSetter.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

// The reasons are compared letter by letter with what the service sends; one that isn't here is
// shown as it came. The last entry also serves to recognise a denial.
constexpr std::pair<const char*, int> refusals[] = {{"Invite failed, player does not exist.", Texts::inviteeUnknown},
                                                    {"Invite failed, player is busy.", Texts::inviteeInGame},
                                                    {"Failed to join party, player does not exist.", Texts::inviterUnknown},
                                                    {"Invite failed. Please try again later.", Texts::inviteRefused}};

// All in seconds.
constexpr double beforeFirstPing = 1;
constexpr double betweenNews = 5;
constexpr double betweenNewsOfList = 1;
constexpr double longestLoad = 1;  // nothing says when the last player has come
constexpr double longestWaitForParty = 10;

QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

OnlineLobbyHandler::~OnlineLobbyHandler() { MessageBox::Remove(failureBox); }

void OnlineLobbyHandler::Wake() {
  isList = list.hasHearts = Deployment::Flag("partyLobbyList");
  ownGame = OnlineLobbyItemList::GameWords(OnlineModeSetter::ChosenSetting());
  ownBull = OnlineLobbyItemList::BullWords(OnlineModeSetter::ChosenSetting());
}

void OnlineLobbyHandler::Start() {
  GMToolController::RegUIEvent(
      this, [this] { ExitOnlineLobby(); }, [this] { SendInviteToPlayer(); });
  if (!Client::Instance()) return;
  // Set before Follow: should a lobby be supplied during that call, onLobbyEnterEvent clears the
  // flag, and setting it afterwards would undo that.
  isCutOff = true;
  Follow(*Client::Instance()->User);
  // An invitation that came before this screen was there is taken up now.
  if (const QUuid early = OnlineModeSetter::Inst()->lastInviter; !early.isNull())
    StartSteps("Invited", onInviteReceivedEvent(early));

  const double period = isList ? betweenNewsOfList : betweenNews;
  CallLater("FirstPing", beforeFirstPing, [this, period] {
    updatePingInfo();
    CallEvery("Ping", period, [this] { updatePingInfo(); });
  });
  // Rows are read from the players only when drawn, so changed values show up only after such a
  // refresh. The chosen row is a copy and has to be renewed by itself.
  CallEvery("Refresh", period, [this] {
    list.Refresh();
    ShowChosen();
  });
}

void OnlineLobbyHandler::Follow(const GameUser& user) {
  user.LobbyProvider.OnSupply(this, [this](const auto& supplied) { onLobbyEnterEvent(supplied); });
  // Without the cancel, the timer of the lost lobby could end the loading display while there is
  // no lobby.
  user.LobbyProvider.OnUnsupply(this, [this](const auto&) {
    lobby.reset();
    CancelCall("Loaded");
    isLoading = true;
  });
  user.Remote.OnlineProvider.OnUnsupply(this, [this](const auto&) {
    isCutOff = true;
    Close();
  });
  user.PlayerProvider.OnSupply(this, [this](const auto& player) {
    if (lobby && player->Id() != lobby->Owner()) list.AddNewItem(player);
  });
  user.PlayerProvider.OnUnsupply(this, [this](const auto& player) { onPlayerLeaveLobbyEvent(player->Id()); });
  user.PriorityProvider.OnSupply(this, [](const auto&) {
    if (SceneChanger::IsIdle()) SceneChanger::ToPartyOrder();  // unless he has left just now
  });
  // Names arrive after the players do, so each tick looks for those who can be given a row.
  PartyHost::Inst()->TickEvent.Add(this, [this] { list.ListTheNamed(); });
}

void OnlineLobbyHandler::onLobbyEnterEvent(const std::shared_ptr<Data::ILobby>& supplied) {
  lobby = supplied;
  lobby->InviteEvent.Add(this, [this](const QUuid& id) {
    // A newer invitation takes the place of one whose inviter still has no row.
    StopSteps("Invited");
    StartSteps("Invited", onInviteReceivedEvent(id));
  });
  lobby->InviteFailedEventNeo.Add(this, [this](const QString& reason) { onInviteFailedEventNeo(reason); });
  // The players are asked for only after the lobby's events have their handlers.
  lobby->QueryPlayer();
  isCutOff = false;
  isLoading = true;
  CallLater("Loaded", longestLoad, [this] { isLoading = false; });
}

// After an acceptance the other one leaves for the party, too.
void OnlineLobbyHandler::onPlayerLeaveLobbyEvent(const QUuid& id) {
  list.DeleteItem(id);
  // An inviter who leaves before his row appears would otherwise be waited for in vain.
  if (id == inviter) StopSteps("Invited");
  if (id == selected) Select({});
  if (otherPlayer && otherPlayer->Id() == id && invitation != Accepted) Close();
}

void OnlineLobbyHandler::Select(const QString& id) {
  selected = QUuid(id);
  ShowChosen();
}

void OnlineLobbyHandler::ShowChosen() {
  const auto player = list.FindItem(selected);
  chosen = player ? list.RowOf(*player) : QVariant();
}

void OnlineLobbyHandler::updatePingInfo() {
  if (lobby) lobby->SetPing(float(Client::Instance()->Ping()));
}

void OnlineLobbyHandler::ExitOnlineLobby() {
  if (lobby) lobby->Left();
  SceneChanger::ToPartyOnlineSelect();
}

// ---- Invitations.

void OnlineLobbyHandler::SendInviteToPlayer() {
  const auto player = list.FindItem(selected);
  if (!lobby || !player || invitation != None) return;
  // The unseen invitation is denied before the new one goes out. If its steps ran on, they would
  // later display it over the one just sent.
  if (IsRunning("Invited")) {  // by somebody whom he can't see yet
    StopSteps("Invited");
    lobby->Deny();
  }
  lobby->Invite(selected);
  Display(Sent, player);
}

// An event is quicker than the player and his properties, on a slow link by many seconds. Whoever invites waits for an answer
// until he takes his invitation back, so this waits as long for his name.
Steps OnlineLobbyHandler::onInviteReceivedEvent(QUuid id) {
  inviter = id;
  // FindItem knows only listed players, so this continues once ListTheNamed has given the inviter
  // a row. `id` is taken by value because the steps outlive the call that started them.
  co_await Until([this, &id] { return bool(list.FindItem(id)); });
  Display(Received, list.FindItem(id));
}

// The service gives him only the inviter's game: rules and bull have to come from here.
void OnlineLobbyHandler::SendAgree() {
  if (!lobby || invitation != Received) return;
  lobby->SetSetting(otherSetting);
  lobby->Agree();
  // From here either PriorityProvider leads to the throwing order, or Fail ends the wait after ten
  // seconds.
  invitation = Accepted;
  CallLater("GiveUp", longestWaitForParty, [this] { Fail(Text(Texts::inviterUnknown)); });
}

void OnlineLobbyHandler::SendDeny() {
  if (invitation != Sent && invitation != Received) return;
  if (lobby) lobby->Deny();
  Close();
}

void OnlineLobbyHandler::onInviteFailedEventNeo(const QString& reason) {
  // The same denial means different things by state: after Accepted it is reported as an unknown
  // inviter, after Sent as a refused invitation, and otherwise it just closes. Other reasons are
  // reported unless an invitation is on show as Received.
  const auto known = std::ranges::find_if(refusals, [&](const auto& refusal) { return reason == refusal.first; });
  const bool isKnown = known != std::end(refusals);
  const bool isDenial = isKnown && known->second == Texts::inviteRefused;
  if (isDenial && invitation == Accepted) return Fail(Text(Texts::inviterUnknown));
  if (isDenial && invitation != Sent) return Close();  // the inviter has cancelled
  if (invitation == Received) return;                  // this phone's own invitation has crossed his, which stands
  Fail(isKnown ? Text(known->second) : reason);
}

void OnlineLobbyHandler::Display(Invitation kind, const OnlineLobbyItemList::Player& player) {
  MessageBox::Remove(failureBox);
  // Ends the picture handler of the previous invitation, whose late photo would otherwise appear
  // beside this player.
  thisInvitation.EndHandlers();
  otherPlayer = player;
  // The setting is copied now, so SendAgree accepts the game that was displayed even if the player
  // changes his.
  otherSetting = OnlineLobbyItemList::SettingOf(*player);
  other = list.RowOf(*player);
  otherPhoto = QUrl();
  invitation = kind;
  player->GetPicture().OnValue(thisInvitation, [this](const QByteArray& bytes) {
    photo = HeldPicture(bytes);
    otherPhoto = photo.Url();
  });
}

void OnlineLobbyHandler::Close() {
  // `other` and its photo keep their last values until the next Display; `invitation` tells
  // whether they count.
  StopSteps("Invited");
  CancelCall("GiveUp");
  thisInvitation.EndHandlers();
  otherPlayer.reset();
  invitation = None;
}

// Who has accepted in vain gets his own game back, and is no longer busy.
void OnlineLobbyHandler::Fail(const QString& message) {
  // Has to come before Close, which sets `invitation` to None and would make this test fail.
  if (lobby && invitation == Accepted) {
    lobby->SetSetting(OnlineModeSetter::ChosenSetting());
    lobby->Deny();
  }
  Close();
  MessageBox::Remove(failureBox);
  failureBox = MessageBox::ShowWarning(Text(Texts::partyError), message);
}
