/*
 * Carries hits, passes, undo and bounce-outs to the engine for the players on this phone. Wake
 * gives each client a Hands, whose three adsorbers are attached to that client's Distributor;
 * their events set canThrow and canChange. Call offers a request to one Hands after another until
 * one takes it. Before Wake there are no hands, so each request returns false.
 */
#include "party/views/PartyInput.h"
#include "board/input/GMToolController.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyAdsorber.h"
#include "party/protocol/PartyHost.h"
#include "remoting/console/CommandHandler.h"

namespace {

using enum LOCATION;

constexpr std::pair<const char*, LOCATION> hitCommands[] = {
    {"HitT19", NUMBER_19_TRIPLE},          {"HitDouble25", NUMBER_25_DOUBLE},     {"HitSingle25", NUMBER_25_ONE},
    {"HitT20", NUMBER_20_TRIPLE},          {"HitSingle15", NUMBER_15_ONE_INSIDE}, {"HitSingle16", NUMBER_16_ONE_INSIDE},
    {"HitSingle17", NUMBER_17_ONE_INSIDE}, {"HitSingle18", NUMBER_18_ONE_INSIDE}, {"HitSingle19", NUMBER_19_ONE_INSIDE},
};

}  // namespace

struct PartyInput::Hands {
  PartyAdsorber<Data::IPartyArcher> archer;
  PartyAdsorber<Data::IPartyChanger> changer;
  PartyAdsorber<Data::IPartyController> controller;
};

PartyInput::PartyInput() = default;

PartyInput::~PartyInput() {
  // Without Wake there is no table. Otherwise the commands must go, as they hold this object and
  // others may share the table.
  if (!command) return;
  for (const auto& [name, location] : hitCommands) command->Unregister(name);
  command->Unregister("ok");
}

void PartyInput::Wake() {
  command = Remoting::CommandHandler::Inst()->table;
  command->Register("ok", [this] { PressNext(); });

  for (int index = 0; index < Client::PlayerCount(); ++index) {
    // Held by pointer, so the adsorbers stay at their address when the vector grows.
    Hands& own = *hands.emplace_back(std::make_unique<Hands>());
    own.archer.EnableEvent.Add(this, [this](bool isHeld) { OnArcher(isHeld); });
    own.changer.EnableEvent.Add(this, [this](bool isHeld) { canChange = isHeld; });
    own.controller.EnableEvent.Add(this, [](bool isHeld) {
      if (isHeld) GMToolController::Inst()->DropHeldMiss();
    });
    // Attached after the handlers are added, so that an event raised during Attach would not be
    // missed.
    Remoting::Distributor& distributor = Client::Find(index)->Distributor;
    own.controller.Attach(distributor);
    own.archer.Attach(distributor);
    own.changer.Attach(distributor);
  }
}

void PartyInput::OnArcher(bool isHeld) {
  for (const auto& [name, location] : hitCommands) {
    // Removed first in either case, so two events in a row that report an archer as held don't
    // register a name twice.
    command->Unregister(name);
    if (isHeld) command->Register(name, [this, location] { Hit(location); });
  }
  canThrow = isHeld;
}

template <class Adsorber, class... Arguments>
bool PartyInput::Call(Adsorber Hands::*which, Arguments... arguments) {
  // none_of stops at the first Hands that succeeds, so a request is carried out once even with
  // several players here.
  if (std::ranges::none_of(hands, [&](const auto& own) { return (*own.*which).Call(arguments...); })) return false;
  PartyHost::Deliver();
  return true;
}

bool PartyInput::Hit(LOCATION location) { return Call(&Hands::archer, &Data::IPartyArcher::Hit, location); }
// The short circuit keeps a change that succeeded from being followed by a GiveUp for the next
// thrower.
bool PartyInput::PressNext() { return ChangePPl() || Call(&Hands::archer, &Data::IPartyArcher::GiveUp); }
bool PartyInput::ChangePPl() { return Call(&Hands::changer, &Data::IPartyChanger::Change); }
bool PartyInput::BackDarts() { return Call(&Hands::controller, &Data::IPartyController::Back); }
bool PartyInput::BounceOut() { return Call(&Hands::controller, &Data::IPartyController::BounceOut); }
