/*
 * Works out whose look the store is changing and builds the previews for its tabs. One flag, set
 * when the store is opened and cleared when it is left, picks between the main user and the player
 * on the first party card; the items on offer, the account and the scene to go back to follow from
 * it. Waking subscribes to the sources of a change, and any of them rebuilds the whole list.
 */
#include "profile/store/StylesInUse.h"
#include "engine/Scenes.h"
#include "party/protocol/PartySlots.h"
#include "players/StoreCatalogue.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

// Static state, because the scenes change between the click that sets it and the exit that reads
// it.
bool isFromParty = false;

const LocalPlayerInfomation& FirstCard() { return *PartySlots::FindLocalPlayerInfomation(0); }

bool IsMainUserOnFirstCard() {
  const QString& address = FirstCard().Profile().Mail;
  return FirstCard().IsValid() && address.compare(UserMGR::Inst()->mainUser()->email, Qt::CaseInsensitive) == 0;
}

// The server may call the films "Fancy" "AnimFancy". A style that this phone doesn't offer still has its name.
QVariantMap Preview(const std::vector<PlayerStoreItem>& items, const QString& chosen) {
  const QString name = chosen.isEmpty() ? "default" : chosen;
  // The bare names are tried on all items before the prefixed ones, so an exact match wins. With
  // "AnimFancy" chosen and an item "Fancy", the first pass finds nothing, the second matches
  // "Anim" + "Fancy", and the preview is named "Fancy".
  for (const QString prefix : {"", "Anim"})
    for (const PlayerStoreItem& item : items)
      if (name.compare(prefix + item.name, Qt::CaseInsensitive) == 0) return {{"name", item.name}, {"cover", item.ShownCover()}};
  return {{"name", name}, {"cover", QUrl()}};
}

}  // namespace

bool StylesInUse::AreMainUsers() { return !isFromParty || IsMainUserOnFirstCard(); }

// Null only if the store wasn't opened from the party and the first card isn't the main user's.
const LocalPlayerInfomation* StylesInUse::PartyAccount() {
  return isFromParty || IsMainUserOnFirstCard() ? &FirstCard() : nullptr;
}

std::vector<PlayerStoreItem> StylesInUse::Offered(AssetContentType kind) {
  using enum AssetContentType;
  if (AreMainUsers()) return UserMGR::Inst()->mainUser()->StoreItems(kind);
  if (kind != Player_Picture && kind != Player_Background) return {};
  // A guest's items are filled into a throwaway account; the result is returned by value, so it
  // outlives that.
  UserInfo anyAccount;
  anyAccount.uid = 1;
  StoreCatalogue::Inst()->InitPlayerStoreItems(anyAccount);
  return anyAccount.StoreItems(kind);
}

void StylesInUse::LeaveStore() {
  SceneChanger::ToScene(std::exchange(isFromParty, false) ? SceneNames::partyProfile : SceneNames::playerProfile);
}

void StylesInUse::ClickGoStore(int tab) {
  isFromParty = Scenes::Get().Find(SceneNames::partyProfile);
  GlobalData::Get().ToggleIndex = tab;
  SceneChanger::ToPlayerCustomization();
}

void StylesInUse::Wake() {
  if (!Scenes::Get().Find(SceneNames::playerCustomization)) isFromParty = false;  // something else may have closed the store
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, &StylesInUse::Refresh);
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &StylesInUse::Refresh);
  connect(StoreCatalogue::Inst(), &StoreCatalogue::MainUsersItemsChanged, this, &StylesInUse::Refresh);
  connect(AssetBundleMGR::Inst(), &AssetBundleMGR::OnUpdateFileFinished, this, &StylesInUse::Refresh);
  PartySlots::FindLocalPlayerInfomation(0)->ProfileChangedEvent.Add(this, [this](int) { Refresh(); });
  Refresh();
}

void StylesInUse::Refresh() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  // Not null wherever AreMainUsers() is false, since that requires isFromParty; the face below
  // relies on it.
  const LocalPlayerInfomation* account = PartyAccount();
  const auto face = [](const QString& name, const QUrl& photo) { return QVariantMap{{"name", name}, {"cover", photo}}; };
  previews = {
      AreMainUsers() ? face(user.nickName(), user.ShownPhoto()) : face(account->Profile().NickName, account->Picture()),
      Preview(user.storeItems_Animation, user.InGameAnimation()), Preview(user.storeItems_Effect, user.InGameEffect()),
      Preview(Offered(AssetContentType::Player_Background), account ? account->Profile().Background : user.InGameBackground()),
      Preview(user.storeItems_Theme, user.InGameTheme)};
}
