/*
 * Finds bundles, texts and pictures by their content name and, where a file is missing or broken,
 * falls back step by step to something usable. CopyDefaultFiles fills gaps in the data folder from
 * the app's package, and LoadAllAssetBundles reads the two saved lists and warms the cache.
 * Lookups start from lsLocalFiles: a listed name leads to its own bundle, an unlisted one to a
 * default picked by the words in it. Bundles are opened through LoadAndCheckAssetbundle, which
 * keeps them in loadedBundles, so a bundle that is already there isn't read from disk again.
 */
#include <QDir>
#include "engine/Content.h"
#include "engine/Files.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

using enum AssetContentType;

const QString defaultEffect = QStringLiteral("Effect/Effect_Default.assetbundle");
const QString defaultBackground = QStringLiteral("Background/background_default.assetbundle");
const QString partnerBackground = QStringLiteral("Background/background_Brantmoor.assetbundle");
const QString coverFolder = QStringLiteral("Cover");

constexpr std::array awardFilms{"HatTrick", "HighTon", "LowTon", "ThreeInABed", "ThreeInTheBlack", "Ton80", "WhiteHorse"};

// One relative name serves both places: Effect/Effect_Default.assetbundle lies under
// styles/default in the package and under the same name in the data folder.
QString Packaged(const QString& fileName) { return Content::Path("styles/default/" + fileName); }

struct DefaultFile {
  QString fileName;
  QString source;
};

std::vector<DefaultFile> DefaultFiles() {
  std::vector<DefaultFile> files;
  // A film has two different paths: HatTrick is read from films/HatTrick.mp4 and stored as
  // Animation/Default/HatTrick.mp4.
  for (const QString award : awardFilms)
    files.push_back({"Animation/Default/" + award + ".mp4", Content::Path("films/" + award + ".mp4")});
  QStringList styles{defaultEffect, defaultBackground, partnerBackground};
  // Covers are taken from what the package folder holds, so a new one needs no entry here.
  for (const QString& cover : QDir(Packaged(coverFolder)).entryList(QDir::Files)) styles << coverFolder + '/' + cover;
  for (const QString& fileName : styles) files.push_back({fileName, Packaged(fileName)});
  return files;
}

// A bundle has to open to count as present, so a damaged one is copied anew. For other files a
// size above zero is enough, and a missing file has size 0.
bool IsThere(const QString& fileName) {
  const QString path = Files::Path(fileName);
  return UpdateFileItem{.fileName = fileName}.IsBundle() ? bool(AssetBundle::Open(path)) : QFileInfo(path).size() > 0;
}

QImage PictureOf(const UpdateFileItem* item) {
  return item ? Pictures::Decode(Files::Read(item->fileName).value_or("")) : QImage();
}

}  // namespace

Steps AssetBundleMGR::CopyDefaultFiles() {
  // The list lives in the coroutine's frame, so it stays valid across the pauses below.
  const std::vector<DefaultFile> files = DefaultFiles();
  for (const auto& [fileName, source] : files) {
    if (IsThere(fileName)) continue;
    const std::optional<QByteArray> bytes = Files::Read(QDir::cleanPath(source));
    if (!bytes) qWarning().noquote() << "The default file" << source << "is missing";
    // What was downloaded in its place is lost, and has to come again.
    if (bytes && Files::Write(fileName, *bytes) && lsLocalFiles.Forget(fileName))
      Files::Write(UpdateList::localName, lsLocalFiles.ToLocal());
    // At most one file is copied per frame. Files that are present are passed over above without a
    // pause.
    co_await NextFrame();
  }
}

void AssetBundleMGR::LoadAllAssetBundles() {
  // A list that can't be read counts as empty.
  lsLocalFiles = UpdateList::FromLocal(Files::Read(UpdateList::localName).value_or(""));
  lsForeignFiles = UpdateList::FromLocal(Files::Read(UpdateList::foreignName).value_or(""));
  // The cache is asked before the disk, so bundles left in it would hide files that have changed.
  loadedBundles.clear();
  // The result is dropped; the call matters because it puts both defaults into the cache.
  for (const AssetContentType kind : {Player_Effect, Player_Background}) DefaultOf(kind);
  for (const UpdateFileItem& item : lsLocalFiles)
    if (item.IsBundle()) LoadAndCheckAssetbundle(item.fileName);
}

// The file, else the one that it has replaced, else the one that the app comes with.
BundlePtr AssetBundleMGR::LoadAndCheckAssetbundle(const QString& fileName) {
  // The key is the exact spelling. A failed load isn't stored, so the next call tries the paths
  // again.
  if (BundlePtr loaded = loadedBundles.value(fileName)) return loaded;
  for (const QString& path : {Files::Path(fileName), Files::Path(fileName + ".bak"), Packaged(fileName)}) {
    // The bundle is cached under the name that was asked for, even if it came from the backup or
    // the package, and answers for that name until its entry goes.
    if (BundlePtr bundle = AssetBundle::Open(path)) return loadedBundles[fileName] = bundle;
    if (QFileInfo::exists(path)) qWarning().noquote() << "The bundle" << path << "can't be read";
  }
  return {};
}

BundlePtr AssetBundleMGR::DefaultOf(AssetContentType kind) {
  if (kind != Player_Effect && kind != Player_Background) return {};
  const QString& fileName = kind == Player_Effect ? defaultEffect : defaultBackground;
  // The list may spell the name with other capitals. Its own spelling is used to load, since a
  // file system may tell them apart.
  const UpdateFileItem* newer = lsLocalFiles.Find(fileName, Qt::CaseInsensitive);
  const BundlePtr downloaded = newer ? LoadAndCheckAssetbundle(newer->fileName) : nullptr;
  return downloaded ? downloaded : LoadAndCheckAssetbundle(fileName);
}

BundlePtr AssetBundleMGR::getAssetBundle(const QString& fileName) {
  // The name becomes a path further down, so one like "../x.assetbundle" has to stop here.
  if (!UpdateList::IsContentName(fileName)) return {};
  if (const UpdateFileItem* item = lsLocalFiles.Find(fileName, Qt::CaseInsensitive)) {
    const BundlePtr bundle = item->IsBundle() ? LoadAndCheckAssetbundle(item->fileName) : nullptr;
    // A listed file that is no bundle or can't be opened gets the default of its listed type,
    // which is null for types other than effect and background.
    return bundle ? bundle : DefaultOf(item->contentType);
  }
  const auto has = [&](const char* marker) { return fileName.contains(marker, Qt::CaseInsensitive); };
  if (has("effect_")) return DefaultOf(Player_Effect);
  // This has to come before the test for "background_", which the party names contain too. A party
  // name that the package lacks goes on to the default background.
  if (has("background_party_") && QFileInfo::exists(Packaged(fileName))) return LoadAndCheckAssetbundle(fileName);
  if (has("background_")) return DefaultOf(Player_Background);
  return has("AdsPanel") ? LoadAndCheckAssetbundle(fileName) : nullptr;
}

BundlePtr AssetBundleMGR::StyleOf(AssetContentType kind, const QString& fileName) {
  AssetBundleMGR* self = Inst();
  if (!self) return {};
  const BundlePtr bundle = self->getAssetBundle(fileName);
  // This still helps where getAssetBundle gives null, as for a style whose characters make the
  // name invalid.
  return bundle ? bundle : self->DefaultOf(kind);
}

BundlePtr AssetBundleMGR::EffectOf(const QString& style) {
  return StyleOf(Player_Effect, "effect/effect_" + style.toLower() + ".assetbundle");
}

BundlePtr AssetBundleMGR::BackgroundOf(const QString& style) {
  return StyleOf(Player_Background, "Background/background_" + style.toLower() + ".assetbundle");
}

QString AssetBundleMGR::GetText(const QString& fileName) {
  return UpdateList::IsContentName(fileName) ? QString::fromUtf8(Files::Read(fileName).value_or("")) : QString();
}

QImage AssetBundleMGR::GetTexture2D(const QString& fileName) const {
  return PictureOf(lsLocalFiles.Find(fileName, Qt::CaseInsensitive));
}

QImage AssetBundleMGR::GetTexture2D(const QString& name, AssetContentType type) const {
  // The first entry that fits is taken here, while the search by file name takes the last.
  const auto found = std::ranges::find_if(lsLocalFiles, [&](const UpdateFileItem& item) {
    return item.contentType == type && !item.name.compare(name, Qt::CaseInsensitive);
  });
  return PictureOf(found == lsLocalFiles.end() ? nullptr : &*found);
}
