/*
 * Connects a player's chosen styles with his store items and with the films on the phone. Setting
 * a style keeps its name and marks the matching item in the list of its kind. Themes lead to items
 * of other kinds through link numbers. For films, the animation style is turned into a folder
 * name, with the default folder to fall back on.
 */
#include <QFileInfo>
#include "engine/Files.h"
#include "players/UserInfo.h"

namespace {

using Items = std::vector<PlayerStoreItem>;

const QString defaultStyle = QStringLiteral("Default");
constexpr QLatin1String animationPrefix("Anim");

constexpr std::pair<const char*, const char*> animationFolders[] = {
    {"fancy", "default"}, {"inkcn", "InkCN"}, {"inkfx", "InkFX"}, {"japan", "Japan"}, {"vector", "Vector"}};

QString WithoutPrefix(const QString& style, Qt::CaseSensitivity sensitivity) {
  return style.startsWith(animationPrefix, sensitivity) ? style.mid(animationPrefix.size()) : style;
}

// Ignores case, and the first match wins. The pointer leads into the list and holds only until the
// list changes.
const PlayerStoreItem* Named(const Items& items, const QString& name) {
  const auto found = std::ranges::find(items, name.toLower(), [](const PlayerStoreItem& item) { return item.name.toLower(); });
  return found == items.end() ? nullptr : &*found;
}

void MarkUsed(Items& items, const QString& name) {
  // A name that isn't in the list leaves the marks alone. Comparing addresses instead of names
  // marks a single item even if two share a name.
  if (const PlayerStoreItem* chosen = Named(items, name))
    for (PlayerStoreItem& item : items) item.isUsed = &item == chosen;
}

// The styles of other players come from the server: they must not lead out of a folder.
bool IsPlainName(const QString& name) {
  return !name.isEmpty() && !name.contains('/') && !name.contains('\\') && !name.contains("..") && !name.contains(QChar::Null);
}

QString AnimationFolder(const QString& style) {
  // "AnimInkCN" is cut to "inkcn" and finds the folder "InkCN".
  const QString bare = WithoutPrefix(style, Qt::CaseInsensitive).toLower();
  for (const auto& [known, folder] : animationFolders)
    if (bare == known) return folder;
  // An unknown style is its own folder name, prefix included; one like "../x" gives the default
  // instead.
  return IsPlainName(style) ? style : defaultStyle;
}

}  // namespace

void UserInfo::SetInGameAnimation(const QString& style) {
  animation = style;
  // Items are looked up without the prefix, so "AnimJapan" marks "Japan". The prefix must be
  // written exactly so here, unlike in AnimationFolder.
  MarkUsed(storeItems_Animation, WithoutPrefix(style, Qt::CaseSensitive));
}

void UserInfo::SetInGameBackground(const QString& style) {
  background = style;
  MarkUsed(storeItems_Background, style);
}

void UserInfo::SetInGameEffect(const QString& style) {
  effect = style;
  MarkUsed(storeItems_Effect, style);
}

const Items& UserInfo::StoreItems(AssetContentType kind) const {
  switch (kind) {
    case AssetContentType::Player_Picture: return storeItems_Picture;
    case AssetContentType::Player_Animation: return storeItems_Animation;
    case AssetContentType::Player_Effect: return storeItems_Effect;
    case AssetContentType::Player_Background: return storeItems_Background;
    // A kind without a list of its own gets the themes.
    default: return storeItems_Theme;
  }
}

const PlayerStoreItem* UserInfo::LinkedStoreItem(const QString& theme, AssetContentType kind) const {
  using enum AssetContentType;
  const PlayerStoreItem* links = Named(storeItems_Theme, theme);
  if (!links) return nullptr;
  // Kinds other than picture, animation and effect take the background's link.
  const qint64 number = kind == Player_Picture     ? links->link_picture
                        : kind == Player_Animation ? links->link_animation
                        : kind == Player_Effect    ? links->link_effect
                                                   : links->link_background;
  const Items& items = StoreItems(kind);
  const auto found = std::ranges::find(items, number, &PlayerStoreItem::Index);
  // The 0 is tested apart from the search, so an item numbered 0 is never taken for a link. The
  // cover comes last because found can't be read at the end of the list.
  if (number == 0 || found == items.end() || (kind == Player_Picture && found->ShownCover().isEmpty())) return nullptr;
  return &*found;
}

QString UserInfo::getAnimationURL(const QString& shortFileName) const {
  const auto pathIn = [&](const QString& folder) { return Files::Path("Animation/" + folder + '/' + shortFileName); };
  QString path = pathIn(AnimationFolder(animation));
  // A film missing from the chosen style is taken from the default folder. That second path isn't
  // checked, so the caller may get one without a file.
  if (!QFileInfo::exists(path)) path = pathIn(defaultStyle);
  qDebug() << "Animation:" << path;
  return path;
}
