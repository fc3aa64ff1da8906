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

constexpr int backgroundTab = 3;

bool isFromParty = false;

// The server may call the films "Fancy" "AnimFancy". A style that this phone doesn't offer still has its name.
QVariantMap Preview(const std::vector<PlayerStoreItem>& items, const QString& chosen) {
  const QString name = chosen.isEmpty() ? "default" : chosen;
  for (const QString prefix : {"", "Anim"})
    for (const PlayerStoreItem& item : items)
      if (name.compare(prefix + item.name, Qt::CaseInsensitive) == 0) return {{"name", item.name}, {"cover", item.ShownCover()}};
  return {{"name", name}, {"cover", QUrl()}};
}

}  // namespace

// An account of the party path has a background too, whoever the main user is.
std::vector<PlayerStoreItem> StylesInUse::Offered(AssetContentType kind) {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  if (user.uid > 0 || kind != AssetContentType::Player_Background || !PartySlots::FindLocalPlayerInfomation(0)->IsValid())
    return user.StoreItems(kind);
  UserInfo anyAccount;
  anyAccount.uid = 1;
  StoreCatalogue::Inst()->InitPlayerStoreItems(anyAccount);
  return anyAccount.storeItems_Background;
}

void StylesInUse::LeaveStore() {
  SceneChanger::ToScene(std::exchange(isFromParty, false) ? SceneNames::partyProfile : SceneNames::playerProfile);
}

void StylesInUse::ClickGoStore(int tab) {
  isFromParty = Scenes::Get().Find(SceneNames::partyProfile);
  const bool hasOnlyBackgrounds = isFromParty && UserMGR::Inst()->mainUser()->uid <= 0;
  GlobalData::Get().ToggleIndex = hasOnlyBackgrounds ? backgroundTab : tab;
  SceneChanger::ToPlayerCustomization();
}

void StylesInUse::Wake() {
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, &StylesInUse::Refresh);
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &StylesInUse::Refresh);
  connect(StoreCatalogue::Inst(), &StoreCatalogue::MainUsersItemsChanged, this, &StylesInUse::Refresh);
  connect(AssetBundleMGR::Inst(), &AssetBundleMGR::OnUpdateFileFinished, this, &StylesInUse::Refresh);
  PartySlots::FindLocalPlayerInfomation(0)->ProfileChangedEvent.Add(this, [this](int) { Refresh(); });
  Refresh();
}

void StylesInUse::Refresh() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  const LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(0);
  previews = {
      QVariantMap{{"name", user.nickName()}, {"cover", user.ShownPhoto()}},
      Preview(user.storeItems_Animation, user.InGameAnimation()), Preview(user.storeItems_Effect, user.InGameEffect()),
      Preview(Offered(AssetContentType::Player_Background), slot.IsValid() ? slot.Profile().Background : user.InGameBackground()),
      Preview(user.storeItems_Theme, user.InGameTheme)};
}
