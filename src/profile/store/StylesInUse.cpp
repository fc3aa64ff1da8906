#include "profile/store/StylesInUse.h"
#include "party/protocol/PartySlots.h"
#include "players/StoreCatalogue.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

// The server may call the films "Fancy" "AnimFancy". A style that this phone doesn't offer still has its name.
QVariantMap Preview(const std::vector<PlayerStoreItem>& items, const QString& chosen) {
  const QString name = chosen.isEmpty() ? "default" : chosen;
  for (const QString prefix : {"", "Anim"})
    for (const PlayerStoreItem& item : items)
      if (name.compare(prefix + item.name, Qt::CaseInsensitive) == 0) return {{"name", item.name}, {"cover", item.ShownCover()}};
  return {{"name", name}, {"cover", QUrl()}};
}

}  // namespace

void StylesInUse::ClickGoStore(int tab) {
  GlobalData::Get().ToggleIndex = tab;
  SceneChanger::ToPlayerCustomization();
}

void StylesInUse::Wake() {
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, &StylesInUse::Refresh);
  connect(UserMGR::Inst(), &UserMGR::OnUpdatePhoto, this, &StylesInUse::Refresh);
  connect(StoreCatalogue::Inst(), &StoreCatalogue::MainUsersItemsChanged, this, &StylesInUse::Refresh);
  connect(AssetBundleMGR::Inst(), &AssetBundleMGR::OnUpdateFileFinished, this, &StylesInUse::Refresh);
  PartySlots::FindLocalPlayerInfomation(0)->ProfileChangedEvent.Add(this, [this](int) { Refresh(); });
  Refresh();
}

void StylesInUse::Refresh() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  const LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(0);
  previews = {QVariantMap{{"name", user.nickName()}, {"cover", user.ShownPhoto()}},
              Preview(user.storeItems_Animation, user.InGameAnimation()), Preview(user.storeItems_Effect, user.InGameEffect()),
              Preview(user.storeItems_Background, slot.IsValid() ? slot.Profile().Background : user.InGameBackground()),
              Preview(user.storeItems_Theme, user.InGameTheme)};
}
