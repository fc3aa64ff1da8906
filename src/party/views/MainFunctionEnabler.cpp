#include "party/views/MainFunctionEnabler.h"
#include "party/protocol/PartySlots.h"
#include "shell/SceneChanger.h"

void MainFunctionEnabler::Wake() {
  LocalPlayerInfomation* first = PartySlots::FindLocalPlayerInfomation(0);
  hasPlayers = first->IsValid();
  first->ProfileChangedEvent.Add(this, [this, first](int) { hasPlayers = first->IsValid(); });
}

void MainFunctionEnabler::ToFiguresOf(int slot) {
  PartySlots::Inst()->slotToShow = slot;
  SceneChanger::ToScene(SceneNames::partyProfile);
}
