/*
 * Fetches the manifest, turns it into a list of entries and loads the listed bundles one after
 * another, from the cache if the file there has the right SHA-256, else from the asset server.
 * LoadManifest must have finished first, since the lookups by name read the list that it fills.
 * `count`, `current` and `request` describe the running load, and Progress is worked out from
 * them.
 */
#include "diagnostics/uncalled/AssetBundleLoader.h"
#include <QCryptographicHash>
#include <QJsonArray>
#include <QRegularExpression>
#include "engine/Files.h"
#include "shell/Deployment.h"
#include "shell/content/ContentRequest.h"

namespace {

constexpr auto manifestName = "Android.bundle";

QString CachePath(const QByteArray& name) { return Files::Path("cache/bundles/" + name + ".bundle"); }

// The file is hashed anew at each call, so one that is missing, cut short or changed counts as not
// cached. The sum is compared as lower-case hex, the form in which LoadManifest keeps it.
bool IsCached(const QByteArray& sha256) {
  QFile file(CachePath(sha256));
  QCryptographicHash sum(QCryptographicHash::Sha256);
  return file.open(QFile::ReadOnly) && sum.addData(&file) && sum.result().toHex() == sha256;
}

}  // namespace

AssetBundleLoader::AssetBundleLoader() = default;

AssetBundleLoader::~AssetBundleLoader() = default;

QUrl AssetBundleLoader::GetHttpPath(const QString& asset) {
  return ContentRequest::Address(Deployment::Text("assetServer"), asset);
}

QString AssetBundleLoader::GetAssetPath(const QString& scene_name) { return "assets/project/scene/" + scene_name + ".bundle"; }

Steps AssetBundleLoader::LoadManifest() {
  static const QRegularExpression isSum(QRegularExpression::anchoredPattern("[0-9a-f]{64}"));  // it becomes a file's name
  const QString path = CachePath("manifest");
  ContentRequest asking(GetHttpPath(manifestName), {path, true});
  co_await asking.Done();
  // Cleared only after the wait, so the old list stays in use until then. If the loading failed,
  // the list stays empty.
  manifest.clear();
  const BundlePtr bundle = asking.Error().isEmpty() ? AssetBundle::Open(path) : nullptr;
  if (!bundle) {
    qWarning().noquote() << "The manifest can't be loaded:" << asking.Error();
    co_return;
  }
  for (const QJsonValue listed : bundle->Value("AssetBundleManifest")["bundles"].toArray()) {
    const Entry entry{listed["name"].toString(), listed["sha256"].toString().toLower().toLatin1(),
                      listed["dependencies"].toVariant().toStringList()};
    // Entries without a proper sum are left out, so an empty sha256 from EntryOf means that the
    // name is unknown. Of two entries with the same name, the first stays.
    if (!isSum.match(entry.sha256).hasMatch())
      qWarning() << "The manifest has no SHA-256 for" << entry.name;
    else if (EntryOf(entry.name).sha256.isEmpty())
      manifest << entry;
  }
}

AssetBundleLoader::Entry AssetBundleLoader::EntryOf(const QString& name) const {
  const auto found = std::ranges::find(manifest, name, &Entry::name);
  return found == manifest.end() ? Entry() : *found;
}

QStringList AssetBundleLoader::GetAllAssetsPath() const {
  QStringList names;
  for (const Entry& entry : manifest) names << entry.name;
  return names;
}

AssetBundleLoader::Request AssetBundleLoader::Fetch(const QString& name) const {
  const QByteArray sha256 = EntryOf(name).sha256;
  if (sha256.isEmpty()) return {};
  return std::make_unique<ContentRequest>(GetHttpPath(name),
                                          ContentRequest::Target{.path = CachePath(sha256), .isBundle = true, .sha256 = sha256});
}

void AssetBundleLoader::LoadAll() {
  if (!IsRunning("LoadAllAssets")) StartSteps("LoadAllAssets", LoadAllAssets());
}

Steps AssetBundleLoader::LoadAllAssets() {
  // A copy, because `entry` refers into it across the co_await, and LoadManifest may change the
  // manifest meanwhile.
  const QList<Entry> entries = manifest;
  assets.clear();
  count = entries.size();
  for (current = 0; current < entries.size(); ++current) {
    const Entry& entry = entries[current];
    bool isThere = IsCached(entry.sha256);
    if (!isThere && (request = Fetch(entry.name))) {
      co_await request->Done();
      isThere = request->Error().isEmpty();
      if (!isThere) qWarning().noquote() << "The bundle" << entry.name << "can't be loaded:" << request->Error();
      // Dropped before `current` moves on, or Progress would add its bytes to the next bundle's
      // share.
      request.reset();
    }
    if (const BundlePtr bundle = isThere ? AssetBundle::Open(CachePath(entry.sha256)) : nullptr) assets << bundle;
  }
}

// Each bundle has an equal share, whatever its size. With one of 4 done and the second half
// received, this is (1 + 0.5) / 4 = 0.375. A bundle that failed counts as done, and an empty
// manifest gives 1 once the load has begun.
float AssetBundleLoader::Progress() const {
  constexpr float nearlyAll = 0.99f;  // all its bytes are not yet a loaded bundle
  if (!count) return 0;
  const float running = request && request->Announced() > 0 ? float(request->Received()) / request->Announced() : 0;
  return *count == 0 ? 1 : (current + std::min(running, nearlyAll)) / *count;
}

// Goes through a list that grows on the way, hence the index. A name already in it isn't added
// again, so circles end: if A needs B, and B needs C and A, the result for A is B, C.
QStringList AssetBundleLoader::DependenciesOf(const QString& path) const {
  QStringList visited{path};
  for (qsizetype next = 0; next < visited.size(); ++next)
    for (const QString& needed : EntryOf(visited[next]).dependencies)
      if (!visited.contains(needed)) visited << needed;
  return visited.mid(1);
}

QList<QUrl> AssetBundleLoader::GetDependencies(const QString& scene_name) const {
  QList<QUrl> addresses;
  for (const QString& name : DependenciesOf(GetAssetPath(scene_name))) addresses << GetHttpPath(name);
  return addresses;
}

std::vector<AssetBundleLoader::Request> AssetBundleLoader::LoadDependencies(const QString& scene_name) const {
  std::vector<Request> requests;
  // Names that the manifest lacks give no request, so there can be fewer requests than
  // GetDependencies has addresses.
  for (const QString& name : DependenciesOf(GetAssetPath(scene_name)))
    if (Request started = Fetch(name)) requests.push_back(std::move(started));
  return requests;
}

AssetBundleLoader::Request AssetBundleLoader::LoadScene(const QString& scene_name) const {
  return Fetch(GetAssetPath(scene_name));
}
