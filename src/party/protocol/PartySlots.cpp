/*
 * Keeps the sign-in slots, the seats and a guest for each seat. A seat only points at a slot's
 * player, and PlayerOn falls back to the guest when it is empty. Each profile change of a slot
 * comes back here, so a slot that is no longer valid loses its seat.
 */
#include "party/protocol/PartySlots.h"
#include "players/UserInfo.h"
#include "shell/LocalizationHelper.h"

static bool IsSeat(int index) { return index >= 0 && index < PartySlots::seatCount; }

PartySlots::PartySlots() {
  for (int index = 0; index < slotCount; ++index) {
    // Seats hold pointers to these elements; a deque doesn't move them when it grows at the end.
    LocalPlayerInfomations.emplace_back(index).ProfileChangedEvent.Add([this](int slot) {
      if (!LocalPlayerInfomations[slot].IsValid()) Unseat(slot);
    });
  }
  for (int seat = 0; seat < seatCount; ++seat) guests.emplace_back(seat);
  NameGuests();
}

void PartySlots::Wake() {
  NameGuests();
  // The guests' names follow the language, so they are made anew when it changes.
  connect(LocalizationHelper::Inst(), &LocalizationHelper::LanguageChanged, this, &PartySlots::NameGuests);
}

void PartySlots::NameGuests() {
  for (int seat = 0; seat < seatCount; ++seat) guests[seat].SetProfile(GetDummyPartyPlayerProfile(seat));
}

LocalPlayerInfomation* PartySlots::FindLocalPlayerInfomation(int index) {
  return Inst() && index >= 0 && index < slotCount ? &Inst()->LocalPlayerInfomations[index] : nullptr;
}

LocalPlayerInfomation* PartySlots::FindLocalPlayerInfomation(const QString& accountName) {
  if (!Inst()) return nullptr;
  for (LocalPlayerInfomation& slot : Inst()->LocalPlayerInfomations)
    if (slot.IsValid() && slot.Profile().Mail == accountName) return &slot;
  return nullptr;
}

PlayerInfomation* PartySlots::GetLocalPartyPlayerInformation(int seat) {
  return Inst() && IsSeat(seat) ? Inst()->localPartyInformation[seat] : nullptr;
}

void PartySlots::SetLocalPartyPlayerInformation(int seat, LocalPlayerInfomation* player) {
  if (Inst() && IsSeat(seat)) Inst()->localPartyInformation[seat] = player;
}

void PartySlots::Unseat(int slot) {
  // An unknown slot yields null, and replacing null by null changes nothing.
  if (Inst()) std::ranges::replace(Inst()->localPartyInformation, FindLocalPlayerInfomation(slot), nullptr);
}

Data::Profile PartySlots::GetDummyPartyPlayerProfile(int seat) {
  // Seat 0 asks for guest -1 and portrait party1, seat 3 for guest -4 and party4. Outside the four
  // seats there is a name but no portrait.
  const QString name = UserInfo::GuestName(-1 - seat);
  if (!IsSeat(seat)) return {.NickName = name};
  return PlayerInfomation::CreateDummyProfile(name, QString("party%1").arg(seat + 1));
}

const PlayerInfomation& PartySlots::PlayerOn(int seat) const {
  // at() throws for a bad seat, which also guards the guests' index below.
  const PlayerInfomation* seated = localPartyInformation.at(seat);
  return seated ? *seated : guests[seat];
}
