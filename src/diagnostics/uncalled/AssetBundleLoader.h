#pragma once
#include "engine/Script.h"
#include "ui/effects/AssetBundle.h"

class ContentRequest;

// A second road to content, beside AssetBundleMGR: all bundles that the asset server's manifest lists, kept in a cache by
// their SHA-256. Wait for LoadManifest, call LoadAll, and read Progress until it is 1. Nothing in the app uses it.
class AssetBundleLoader : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(AssetBundleLoader);

public:
  using Request = std::unique_ptr<ContentRequest>;

  AssetBundleLoader();
  ~AssetBundleLoader() override;

  Steps LoadManifest();  // when it fails there is nothing to load
  void LoadAll();
  float Progress() const;
  const QList<BundlePtr>& Assets() const { return assets; }  // in the manifest's order, without those that failed

  QStringList GetAllAssetsPath() const;
  QList<QUrl> GetDependencies(const QString& scene_name) const;
  std::vector<Request> LoadDependencies(const QString& scene_name) const;
  Request LoadScene(const QString& scene_name) const;

private:
  struct Entry {
    QString name;
    QByteArray sha256;
    QStringList dependencies;
  };

  static QUrl GetHttpPath(const QString& asset);
  static QString GetAssetPath(const QString& scene_name);
  Entry EntryOf(const QString& name) const;
  QStringList DependenciesOf(const QString& path) const;
  Request Fetch(const QString& name) const;  // none for a name that the manifest doesn't have
  Steps LoadAllAssets();

  QList<Entry> manifest;
  QList<BundlePtr> assets;
  std::optional<qsizetype> count;  // from LoadAll on
  qsizetype current = 0;
  Request request;
};
