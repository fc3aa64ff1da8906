/*
 * Leads one user through his party by pushing one stage after another onto an inner machine, while
 * status guards the order. Enter offers the party's objects to the client and listens for the end
 * of the throw order and of the game. The placings are served last, and the client's request for
 * them ends the whole stage.
 */
#include "party/engine/UserPartyStage.h"
#include "party/engine/ServingStage.h"
#include "party/engine/UserPlayStage.h"

namespace Game {
namespace {

struct RankInfomation : Data::IRankInfomation {
  Remoting::Value<QList<Data::Rank>> GetRank() override {
    AskedEvent.Raise();
    return ranks;
  }

  QList<Data::Rank> ranks;
  Remoting::Event<> AskedEvent;
};

}  // namespace

using enum Data::PARTY_STATUS;

void UserPartyStage::Enter() {
  binder->Bind<Data::IPartyStatus>(shared_from_this());
  binder->Bind<Data::IPartyView>(party->GetRule());
  party->GetRule()->Bind(*binder);
  for (const auto& player : party->Players()) binder->Bind<Data::IPlayer>(player);

  party->GetPriority()->DoneEvent.Add(entered, [this] { ToPlay(); });
  party->DoneEvent.Add(entered, [this](const QList<Data::Rank>& ranks) { ToRank(ranks); });
  machine.Push(ServingStage<Data::IPriority>(binder, party->GetPriority()));
}

// The handlers end first, so no event of the party can push a stage while the objects are being
// withdrawn. Players() must still give those that Enter bound.
void UserPartyStage::Leave() {
  entered.EndHandlers();
  for (const auto& player : party->Players()) binder->Unbind<Data::IPlayer>(player);
  party->GetRule()->Unbind(*binder);
  binder->Unbind<Data::IPartyView>(party->GetRule());
  binder->Unbind<Data::IPartyStatus>(shared_from_this());
  machine.Termination();
}

void UserPartyStage::ToPlay() {
  // A repeated or late event finds another status and is dropped, so play starts once.
  if (status != PRIORITY) return;
  status = PLAY;
  machine.Push(std::make_shared<UserPlayStage>(binder, id, party));
}

void UserPartyStage::ToRank(const QList<Data::Rank>& ranks) {
  if (status != PLAY) return;
  status = RANK;
  machine.Termination();  // at once: no late call may change a game whose placings stand

  const auto placings = std::make_shared<RankInfomation>();
  placings->ranks = ranks;
  // It captures only this; holding placings in its own event would keep the object alive through
  // itself.
  placings->AskedEvent.Add(entered, [this] {
    status = NONE;
    DoneEvent.Raise();
  });
  machine.Push(ServingStage<Data::IRankInfomation>(binder, placings));
}

Remoting::Value<QList<QUuid>> UserPartyStage::GetLeavedPlayers() {
  if (status == PRIORITY || status == PLAY) return party->GetLeavedPlayers();
  return {};  // never answered
}

}  // namespace Game
