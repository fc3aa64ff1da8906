#pragma once
#include "players/UserMGR.h"
#include "ui/effects/AssetBundle.h"

// Questions about users and their styles. Nothing in the app calls these.
namespace Uncalled {
UserPtr GetOnlinePlayUserByUid(qint64 uid);  // of the online seats; none if nobody has it

QString hexPhoto(const UserInfo& user);
QImage GetPhotoSprite(const UserInfo& user);  // null for a missing or damaged photo

// The store's items of the styles that he has chosen, by their names as they stand. None for a style without one.
const PlayerStoreItem* InGameAnimationStoreItem(const UserInfo& user);
const PlayerStoreItem* InGameBackgroundStoreItem(const UserInfo& user);
const PlayerStoreItem* InGameEffectStoreItem(const UserInfo& user);
const PlayerStoreItem* InGameThemeStoreItem(const UserInfo& user);
ContentPosType InGameEffect_pos_type(const UserInfo& user);
void AssignDefaultStoreItems(UserInfo& user);

BundlePtr getCurAssetBundle_Effect(const UserInfo& user);
}  // namespace Uncalled
