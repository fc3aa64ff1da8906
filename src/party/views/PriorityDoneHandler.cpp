/*
 * Has the throw order drawn through the party's priority object, shows it with the coin and leads
 * into the game. OrderGamePlayer merely asks for an order; the coin is started by OnOrderChanged,
 * when the order has been announced. EnterGame can be reached by the button, the timer after the
 * toss or FollowIntoGame, and isLeft lets just the first of these, or DoBack, change the scene.
 */
#include "party/views/PriorityDoneHandler.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "party/views/PartyMatchController.h"
#include "party/views/PartySeats.h"
#include "remoting/Linq.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

static constexpr double secondsToAutoStart = 1;
static constexpr double secondsToOnlineToss = 1;  // for the other phone's screen to open

void PriorityDoneHandler::Start() {
  ThrowOrderBase::Start();
  const Client* client = Client::Instance();
  if (!client) return;
  isOnline = GlobalData::Get().IsOnlineParty();
  const GameUser& user = *client->User;
  for (GamePlayerInfomation& slot : AwardHandler::Inst()->Slots())
    slot.ProfileChangedEvent.Add(this, [this](int) {
      if (!isTossing) UpdateDataToUI();
    });
  user.PlayerProvider.OnSupply(this, [](const std::shared_ptr<Data::IPlayer>& player) {
    GamePlayerInfomation* slot = AwardHandler::FindGamePlayerInfomation(player->Id());
    if (slot && slot->Profile().NickName != player->Name()) slot->OnPriorityDataChanged(*player);  // his profile is still to come
  });
  UpdateDataToUI();
  user.PartyStatusProvider.OnSupply(this, [this](const auto& supplied) { status = supplied; });
  // FollowIntoGame waits for this reset: while a priority is held, it does not move on.
  user.PriorityProvider.OnUnsupply(this, [this](const auto&) { priority.reset(); });
  user.PriorityProvider.OnSupply(this, [this](const auto& supplied) { OnPriority(supplied); });
  StartSteps("FollowIntoGame", FollowIntoGame());
}

void PriorityDoneHandler::OnPriority(const std::shared_ptr<Data::IPriority>& supplied) {
  priority = supplied;
  isTossAsked = false;
  priority->ChangedEvent.Add(this, [this](const QList<QUuid>& order) { OnOrderChanged(order); });
  // Each phone compares its own player with the first of the default order, so one phone tosses
  // and not both. Offline the value set from outside stands.
  if (isOnline) autoStartGame = priority->DefaultOrder().value(0) == Client::Instance()->PlayerId();
  if (autoStartGame) isOnline ? CallLater("Toss", secondsToOnlineToss, [this] { OrderGamePlayer(); }) : OrderGamePlayer();
}

void PriorityDoneHandler::UpdateDataToUI() {
  AwardHandler* records = AwardHandler::Inst();
  if (!records) return;
  const QList<QUuid> order = records->ThrowOrder();
  QVariantList shown;
  for (const GamePlayerInfomation& slot : records->Slots()) {
    const int place = int(order.indexOf(slot.PartyId));
    // Online no seat is passed, so the card comes without rules and the line is free for the "You"
    // below.
    QVariantMap seat = PartySeats::Shown(slot, isOnline ? std::nullopt : std::optional(slot.Index), place);
    if (PartySeats::IsMatch()) seat["color"] = PartySeats::ColorOf(slot, place);
    shown << seat;
  }
  if (isOnline && !shown.isEmpty()) {  // two guests have the same name and picture
    // The list holds copies of the maps, so the first one is taken out, changed and put back.
    QVariantMap own = shown.first().toMap();
    own["rules"] = LocalizationHelper::Text(Texts::you);
    shown.first() = own;
  }
  players = shown;
}

void PriorityDoneHandler::OrderGamePlayer() {
  // The exchange stands last, so the flag is set only if a request really goes out. From then
  // until the announcement, further calls do nothing.
  if (!priority || isTossing || std::exchange(isTossAsked, true)) return;
  priority->ChangeOrder(Remoting::Linq::Shuffle(priority->DefaultOrder()));
  PartyHost::Deliver();
}

void PriorityDoneHandler::OnOrderChanged(const QList<QUuid>& order) {
  isTossAsked = false;
  // An empty order gives a null id here. If its first player is not among the players, the index
  // is -1 and no coin is shown, but a new toss may be asked for.
  const qsizetype firstSeat = AwardHandler::GetPlayers().indexOf(order.value(0));
  if (!priority || firstSeat < 0) return;
  ShowToss(int(firstSeat), order != priority->DefaultOrder());
  if (autoStartGame) CallLater("AutoStart", tossSeconds + secondsToAutoStart, [this] { EnterGame(); });
}

Steps PriorityDoneHandler::FollowIntoGame() {
  // A missing priority is not enough, since it is also missing before the first supply. The status
  // must be there too, and be past the drawing of the order.
  co_await Until([this] { return !priority && status && status->Status() != Data::PARTY_STATUS::PRIORITY; });
  EnterGame();
}

void PriorityDoneHandler::StartGame() {
  if (!isOnline) EnterGame();
}

void PriorityDoneHandler::EnterGame() {
  // The game type is checked first: while it is unknown, isLeft stays false and a later call can
  // still enter.
  if (AwardHandler::GetGameType() == GAME_TYPE::UNKNOW || std::exchange(isLeft, true)) return;
  if (priority) priority->PlayGame();
  PartyHost::Deliver();
  SceneChanger::ToPartyGame(AwardHandler::GetGameType());
}

void PriorityDoneHandler::DoBack() {
  // Shares the flag with EnterGame, so a timer that is still running after this no longer starts
  // the game.
  if (std::exchange(isLeft, true)) return;
  if (isOnline) return SceneChanger::ToPartyOnlineSelect();
  if (!PartyMatchController::ReturnToRanking()) SceneChanger::ToGameSetting();
}
