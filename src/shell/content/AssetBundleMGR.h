#pragma once
#include <QImage>
#include "engine/Script.h"
#include "shell/content/UpdateList.h"
#include "ui/effects/AssetBundle.h"

class ContentRequest;

// The content that can change without a new version of the app: styles, films and texts. What the phone holds serves from
// the moment that this wakes; a check then fetches what the content server has in another version, one file after the other.
class AssetBundleMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(AssetBundleMGR);

public:
  struct Bytes {
    qint64 received;   // of the file that is coming in
    qint64 announced;  // 0: unknown
    qint64 total;      // of all files so far
  };

  AssetBundleMGR();
  ~AssetBundleMGR() override;

  // ---- The check.

  void Init();                           // the game server is connected: checks, unless that is done or under way
  void ReInit();                         // reads the phone's files anew and checks again, after a check that is under way
  void SetUrlRoot(const QString& path);  // the game server names the content server; a new one is checked
  QUrl AddressOf(const QString& fileName) const;
  bool IsChecking() const { return IsRunning("Check"); }
  bool isNeedUpdateFile(const UpdateFileItem& remoteFile) const;
  Bytes Traffic() const;

  bool isUpdateFinished = false;

  // ---- Look-ups. They ignore letter case, and give nothing for a name that content can't have.

  BundlePtr getAssetBundle(const QString& fileName);  // for an effect or a background that isn't there, the default
  static QString GetText(const QString& fileName);

  // By the name that a player's profile has for it.
  static BundlePtr EffectOf(const QString& style);
  static BundlePtr BackgroundOf(const QString& style);

  // Nothing in the app calls these.
  QImage GetTexture2D(const QString& fileName) const;
  QImage GetTexture2D(const QString& name, AssetContentType type) const;

signals:
  void OnCheckStart();  // there is a server to ask
  void OnUpdateFileStart();
  void OnUpdateFile(const QString& fileName, float fValue);
  void onLoadAllAssetBundlesFinished();
  void OnUpdateFileFinished();

protected:
  void Wake() override;
  void Start() override;

private:
  void StartCheck();
  Steps CheckWhileAsked();
  Steps Check();
  Steps GetUpdateFileList();
  Steps UpdateFileList();
  Steps Download(size_t index);
  Steps SaveList(QString name, QByteArray text);

  Steps CopyDefaultFiles();
  void LoadAllAssetBundles();
  BundlePtr LoadAndCheckAssetbundle(const QString& fileName);
  BundlePtr DefaultOf(AssetContentType kind);
  static BundlePtr StyleOf(AssetContentType kind, const QString& fileName);

  QString urlRoot;
  bool isCheckAsked = false;  // one more, after that which is under way
  bool isReloadAsked = false;
  UpdateList lsFiles, lsLocalFiles;
  UpdateList lsForeignFiles;                // of no use here, so fetched again only in another version
  QHash<QString, BundlePtr> loadedBundles;  // by their exact file name
  std::unique_ptr<ContentRequest> download;
  qint64 downloadedBytes = 0;
};
