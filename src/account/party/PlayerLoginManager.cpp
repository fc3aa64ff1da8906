/*
 * Builds the strip of cards from the party slots and turns touches on a card into actions on its
 * slot. Each profile change rebuilds the whole strip through RefreshCards, which also ends a hold
 * and hides the logout bar. A card's place is not its slot number, so clicks and holds go through
 * SlotOf first. Holding a taken card sets logoutIndex, which the logout and figures buttons then
 * read.
 */
#include "account/party/PlayerLoginManager.h"
#include "party/protocol/PartySlots.h"
#include "party/views/MainFunctionEnabler.h"

namespace {

constexpr double holdSeconds = 1;
constexpr int fewestCards = 4;

LocalPlayerInfomation& Slot(int index) { return *PartySlots::FindLocalPlayerInfomation(index); }

QVariantMap CardOf(int index) {
  const LocalPlayerInfomation& slot = Slot(index);
  if (!slot.IsValid()) return {{"slot", index}, {"isFree", true}, {"name", "--"}, {"photo", QUrl()}};
  return {{"slot", index}, {"isFree", false}, {"name", slot.Profile().NickName}, {"photo", slot.Picture()}};
}

}  // namespace

void PlayerLoginManager::Wake() {
  for (int index = 0; index < PartySlots::slotCount; ++index)
    Slot(index).ProfileChangedEvent.Add(this, [this](int) { RefreshCards(); });
  RefreshCards();
}

void PlayerLoginManager::RefreshCards() {
  QVariantList shown = {CardOf(0)};
  std::optional<int> firstFree;
  for (int index = 1; index < PartySlots::slotCount; ++index) {
    if (Slot(index).IsValid())
      shown << CardOf(index);
    else if (!firstFree)
      firstFree = index;
  }
  // The blanks all stand for the first free slot. With card 0 alone there are three of them, and
  // with four or more cards still one, so somebody can be added until no slot is free.
  if (firstFree) shown << QVariantList(std::max<qsizetype>(1, fewestCards - shown.size()), CardOf(*firstFree));
  OnUserButtonUp();
  HideLogoutBar();
  cards = shown;
}

int PlayerLoginManager::SlotOf(int card) const { return cards.value().value(card).toMap()["slot"].toInt(); }

void PlayerLoginManager::OnUserButtonClicked(int card) {
  if (logoutIndex >= 0) return;  // the finger that has held the card is lifted
  const int slot = SlotOf(card);
  emit Slot(slot).IsValid() ? userSelected(slot) : userLogin(slot);
}

void PlayerLoginManager::OnUserButtonDown(int card) {
  OnUserButtonUp();
  HideLogoutBar();
  // The slot is looked up now and kept, not the card, whose place may mean somebody else after a
  // refresh.
  if (const int slot = SlotOf(card); Slot(slot).IsValid()) CallLater("Hold", holdSeconds, [this, slot] { logoutIndex = slot; });
}

void PlayerLoginManager::OnUserLogoutClicked() {
  if (logoutIndex >= 0) Slot(logoutIndex).Logout();
}

void PlayerLoginManager::OnUserFiguresClicked() {
  if (logoutIndex >= 0) MainFunctionEnabler::ToFiguresOf(logoutIndex);
}
