/*
 * Turns the engine's events into one slot per player and tells its listeners through ChangedEvent.
 * Wake subscribes to the first client's providers; OnParty then starts afresh with each party and
 * fills the slots. Turns, darts, scores and placings arrive separately and meet in the slots,
 * found by player id. Handlers on what a party supplies are tied to thisParty, so the party has to
 * be supplied before its priority, games and players, or OnParty would end their handlers.
 */
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartySlots.h"
#include "shell/GameTypeList.h"

namespace {

constexpr int mostRounds = 999;  // whatever a game service says: the screens have a place for each

// The players on this phone first, in the order of their clients. No screen has more places than there are seats.
QList<QUuid> InOrderOfSlots(const QList<QUuid>& party) {
  QList<QUuid> ids;
  for (int index = 0; index < Client::PlayerCount(); ++index)
    if (const QUuid own = Client::Find(index)->PlayerId(); party.contains(own)) ids << own;
  for (const QUuid& id : party)
    if (!ids.contains(id) && ids.size() < PartySlots::seatCount) ids << id;
  return ids;
}

}  // namespace

QList<QUuid> AwardHandler::GetPlayers() {
  QList<QUuid> ids;
  if (Inst())
    for (const GamePlayerInfomation& slot : Inst()->players) ids << slot.PartyId;
  return ids;
}

int AwardHandler::GetRank(int index) {
  if (!Inst()) return 0;
  const QList<Data::Rank>& ranks = Inst()->ranks;
  // An index out of range gives a null id here instead of failing.
  const auto found = std::ranges::find(ranks, GetPlayers().value(index), &Data::Rank::Id);
  return found == ranks.end() ? 0 : found->Number;
}

QList<int> AwardHandler::FirstPlayers() {
  QList<int> first;
  for (int index = 0; index < GetPlayers().size(); ++index)
    if (GetRank(index) == 1) first << index;
  return first;
}

GamePlayerInfomation* AwardHandler::FindGamePlayerInfomation(const QUuid& id) { return Inst() ? Inst()->Find(id) : nullptr; }

GamePlayerInfomation* AwardHandler::FindCurrentPlayer() { return Inst() ? Inst()->Find(Inst()->currentPlayerPartyId) : nullptr; }

GAME_TYPE AwardHandler::GetGameType() { return Inst() && Inst()->view ? Inst()->view->GameType() : GAME_TYPE::UNKNOW; }

QList<QUuid> AwardHandler::ThrowOrder() const {
  QList<QUuid> order;
  const QList<QUuid> known = GetPlayers();
  // The toss decides once it is known, before that the party's own order. Adding the known players
  // puts those it leaves out at the end: a toss of C, A among A, B, C gives C, A, B. Ids without a
  // slot and repeated ones are dropped.
  for (const QUuid& id : (tossedOrder.isEmpty() && view ? view->PlayerIds() : tossedOrder) + known)
    if (known.contains(id) && !order.contains(id)) order << id;
  return order;
}

QList<Data::Record> AwardHandler::TurnDarts() const {
  const GamePlayerInfomation* thrower = FindCurrentPlayer();
  if (!thrower) return {};
  const QList<Data::Record>& all = *thrower->Game->Records;
  // Records has the newest dart first, so going backwards skips the oldest: with 8 darts, 6 of
  // them before this turn, it gives the 7th and then the 8th. The minimum keeps the start within
  // the list when darts of earlier turns have been taken back.
  return {all.rbegin() + std::min(dartsBeforeTurn, all.size()), all.rend()};
}

int AwardHandler::Round() const {
  const GamePlayerInfomation* thrower = FindCurrentPlayer();
  return thrower ? std::min(thrower->Turns, MaxRounds()) : 0;
}

int AwardHandler::MaxRounds() const { return view ? std::clamp(view->MaxRounds(), 0, mostRounds) : 0; }

void AwardHandler::Wake() {
  const Client* client = Client::Instance();
  if (!client) return;
  const GameUser& user = *client->User;
  user.PartyViewProvider.OnSupply(lifetime, [this](const auto& party) { OnParty(party); });
  user.PriorityProvider.OnSupply(lifetime, [this](const auto& priority) {
    priority->ChangedEvent.Add(thisParty, [this](const QList<QUuid>& ids) { SetOrder(ids); });
  });
  user.RankInfomationProvider.OnSupply(lifetime, [this](const auto& placings) {
    placings->GetRank().OnValue(thisParty, [this](const QList<Data::Rank>& answer) {
      ranks = answer;  // which numbers them through, whether they are level or not
      // Going from the best down lets a shared rank pass on: 1, 2, 3 becomes 1, 1, 3 if the first
      // two are level, and 1, 1, 1 if all three are.
      for (qsizetype place = 1; place < ranks.size(); ++place)
        if (AreLevel(ranks[place - 1].Id, ranks[place].Id)) ranks[place].Number = ranks[place - 1].Number;
      ChangedEvent.Raise();
    });
  });
  FollowDarts(user);
  FollowScores(user);
}

void AwardHandler::OnParty(const std::shared_ptr<Data::IPartyView>& party) {
  // Has to come before the slots are cleared: a profile answer still due for the old party holds a
  // reference to its slot.
  thisParty.EndHandlers();
  view = party;
  isResultKept = false;
  tossedOrder.clear();
  ranks.clear();
  players.clear();
  for (const QUuid& id : InOrderOfSlots(view->PlayerIds())) {
    // The profile handler below keeps a reference to this slot, which stays valid while more are
    // added, as a deque doesn't move its elements at emplace_back. A vector would.
    GamePlayerInfomation& slot = players.emplace_back(int(players.size()));
    slot.Begin(id, view->GameType());
    slot.ProfileChangedEvent.Add([this](int) { ChangedEvent.Raise(); });
    view->GetProfile(id).OnValue(thisParty, [&slot](const std::optional<Data::Profile>& profile) { slot.SetProfile(profile); });
  }
  view->ChangeEvent.Add(thisParty, [this](const QUuid& id, const Data::Profile&) { BeginTurn(id); });
  BeginTurn(view->Activists());
}

void AwardHandler::FollowDarts(const GameUser& user) {
  // The member pointers name the events for a dart added and removed, so one body serves each kind
  // of game that the user hands over.
  user.FollowDarts([this](const auto& provider, auto added, auto removed) {
    provider.OnSupply(lifetime, [=, this](const auto& game) {
      (*game.*added).Add(thisParty, [this](const Data::Record& record) { AddOneRecord(record); });
      (*game.*removed).Add(thisParty, [this] { RemoveOneRecord(); });
    });
  });
}

void AwardHandler::FollowScores(const GameUser& user) {
  const auto follow = [this](const auto& player) {
    player->ScoreEvent.Add(thisParty, [this, id = player->Id()](int score) { SetScore(id, score); });
    // In 01 the start score raises no ScoreEvent, so it is read as soon as the player is supplied.
    SetScore(player->Id(), player->Score());
  };
  user.ZeroOnePlayerProvider.OnSupply(lifetime, follow);
  user.BullHunterPlayerProvider.OnSupply(lifetime, follow);
  user.CountUpPlayerProvider.OnSupply(lifetime, follow);
}

// No ChangeEvent tells who begins.
void AwardHandler::SetOrder(const QList<QUuid>& ids) {
  tossedOrder = ids;
  TakeOverTurn(ids.value(0));
}

// Also for a first dart: a toss in the very update that began the game isn't announced.
void AwardHandler::TakeOverTurn(const QUuid& id) {
  // Takes back the turn that BeginTurn counted for the supposed thrower. If A was begun and B is
  // to throw, A goes from 1 to 0 and B from 0 to 1; if A is confirmed, he goes to 0 and back to 1.
  if (GamePlayerInfomation* supposed = Find(currentPlayerPartyId)) --supposed->Turns;
  BeginTurn(id);
}

// An id without a slot counts no turn but still replaces the current one, so FindCurrentPlayer
// then gives null.
void AwardHandler::BeginTurn(const QUuid& id) {
  currentPlayerPartyId = id;
  if (GamePlayerInfomation* thrower = Find(id)) {
    ++thrower->Turns;
    // Marks where the turn starts in the record, for TurnDarts.
    dartsBeforeTurn = thrower->Game->Records->size();
  }
  ChangedEvent.Raise();
}

// Cricket has no ScoreEvent: its points are those of the darts.
void AwardHandler::AddOneRecord(const Data::Record& record) {
  GamePlayerInfomation* thrower = Find(record.Id);
  if (!thrower) return;
  // The turn has to change before the dart is pushed, or the dart would count as one from before
  // the turn.
  if (record.Id != currentPlayerPartyId) TakeOverTurn(record.Id);
  thrower->PushOneRecord(record);
  if (GameTypeHelper::IsCricket(thrower->Game->Type)) thrower->Score += record.Score;
  ChangedEvent.Raise();
}

// The event names neither dart nor player, so this takes the newest dart of whoever has the turn.
void AwardHandler::RemoveOneRecord() {
  GamePlayerInfomation* thrower = Find(currentPlayerPartyId);
  if (!thrower) return;
  // The points are read before the dart goes, as afterwards value(0) would be the one before it.
  if (GameTypeHelper::IsCricket(thrower->Game->Type)) thrower->Score -= thrower->Game->Records->value(0).Score;
  thrower->BackOneRecord();
  ChangedEvent.Raise();
}

void AwardHandler::SetScore(const QUuid& id, int score) {
  if (GamePlayerInfomation* slot = Find(id)) slot->Score = score;
  ChangedEvent.Raise();
}

// Who checks out in 01 is before all who do so after him.
bool AwardHandler::AreLevel(const QUuid& better, const QUuid& next) {
  const GamePlayerInfomation *a = Find(better), *b = Find(next);
  return a && b && a->Score == b->Score && !(GameTypeHelper::IsZeroOne(a->Game->Type) && a->Score == 0);
}

GamePlayerInfomation* AwardHandler::Find(const QUuid& id) {
  const auto found = std::ranges::find(players, id, &GamePlayerInfomation::PartyId);
  return found == players.end() ? nullptr : &*found;
}
