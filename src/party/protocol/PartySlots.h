#pragma once
#include <deque>
#include "engine/Script.h"
#include "party/protocol/Slots.h"

// The people of the party path on this phone: eight slots to sign in to, and four seats. Client i plays seat i.
class PartySlots : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartySlots);

public:
  static constexpr int slotCount = 8;
  static constexpr int seatCount = 4;

  PartySlots();

  // These give none where there is none.
  static LocalPlayerInfomation* FindLocalPlayerInfomation(int index);
  static LocalPlayerInfomation* FindLocalPlayerInfomation(const QString& accountName);
  static PlayerInfomation* GetLocalPartyPlayerInformation(int seat);
  static void SetLocalPartyPlayerInformation(int seat, LocalPlayerInfomation* player);
  static void Unseat(int slot);  // seats stay from game to game; who signs out loses his

  static Data::Profile GetDummyPartyPlayerProfile(int seat);  // "Player 1" and so on, each with a portrait of his own
  const PlayerInfomation& PlayerOn(int seat) const;           // who sits there, or else that guest

  int slotToShow = 0;  // whose figures the profile screen opens with next

protected:
  void Wake() override;

private:
  void NameGuests();

  std::deque<LocalPlayerInfomation> LocalPlayerInfomations;
  std::deque<PlayerInfomation> guests;
  std::array<PlayerInfomation*, seatCount> localPartyInformation = {};
};
