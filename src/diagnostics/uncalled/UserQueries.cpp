/*
 * Answers questions about a user's photo, chosen styles and store items, and fills the item lists
 * with built-in ones. The lookups of items share Named, which compares a style's name with one
 * list of the user. What they return points into that list, so it holds only until the list is
 * changed or the user is gone.
 */
#include "diagnostics/uncalled/UserQueries.h"
#include "players/UserLists.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

using Items = std::vector<PlayerStoreItem>;

const PlayerStoreItem* Named(const Items& items, const QString& name) {
  // Case is ignored on both sides, and of several items with the same name the first is taken.
  const auto isIt = [&](const PlayerStoreItem& item) { return item.name.toLower() == name.toLower(); };
  const auto found = std::ranges::find_if(items, isIt);
  return found == items.end() ? nullptr : &*found;
}

Items BuiltIn(AssetContentType kind, std::initializer_list<const char*> names) {
  Items items;
  for (const char* name : names) items.push_back({.name = name, .contentType = kind});
  return items;
}

}  // namespace

UserPtr Uncalled::GetOnlinePlayUserByUid(qint64 uid) { return UserLists::Find(UserMGR::Inst()->OnlineUsers(), uid); }

// Gives two upper-case digits for each byte, and empty text for an empty photo.
QString Uncalled::hexPhoto(const UserInfo& user) { return QString::fromLatin1(user.bsPhoto.toHex().toUpper()); }
QImage Uncalled::GetPhotoSprite(const UserInfo& user) { return HeldPicture(user.bsPhoto).Image(); }

const PlayerStoreItem* Uncalled::InGameAnimationStoreItem(const UserInfo& user) {
  return Named(user.storeItems_Animation, user.InGameAnimation());
}

const PlayerStoreItem* Uncalled::InGameBackgroundStoreItem(const UserInfo& user) {
  return Named(user.storeItems_Background, user.InGameBackground());
}

const PlayerStoreItem* Uncalled::InGameEffectStoreItem(const UserInfo& user) {
  return Named(user.storeItems_Effect, user.InGameEffect());
}

const PlayerStoreItem* Uncalled::InGameThemeStoreItem(const UserInfo& user) {
  return Named(user.storeItems_Theme, user.InGameTheme);
}

ContentPosType Uncalled::InGameEffect_pos_type(const UserInfo& user) {
  const QString& style = user.InGameEffect();
  const bool hasPrefix = style.startsWith("Anim", Qt::CaseInsensitive);
  // The four letters of the prefix are cut off before the search, so "AnimJapan" looks for
  // "Japan". InGameEffectStoreItem doesn't do this and searches for the whole name.
  const PlayerStoreItem* item = Named(user.storeItems_Effect, hasPrefix ? style.mid(4) : style);
  // A style without an item in the list is placed at the bottom right.
  return item ? item->content_PosType : ContentPosType::RightBottom;
}

void Uncalled::AssignDefaultStoreItems(UserInfo& user) {
  using enum AssetContentType;
  // Each list is replaced as a whole, so items added before are lost and pointers from the lookups
  // above no longer hold. The new items get only a name and a kind; their other fields keep their
  // defaults.
  user.storeItems_Picture = BuiltIn(Player_Picture, {"Default", "Picture2", "Picture3", "Picture4", "Picture5", "Picture6"});
  user.storeItems_Animation = BuiltIn(Player_Animation, {"Vector", "Fancy"});
  user.storeItems_Effect = BuiltIn(Player_Effect, {"Default", "Japan"});
  user.storeItems_Background = BuiltIn(Player_Background, {"Default", "Japan"});
  user.storeItems_Theme = BuiltIn(Player_Theme, {"Default", "Japan"});
}

BundlePtr Uncalled::getCurAssetBundle_Effect(const UserInfo& user) { return AssetBundleMGR::EffectOf(user.InGameEffect()); }
