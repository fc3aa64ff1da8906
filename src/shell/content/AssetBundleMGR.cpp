/*
 * Loads the content files that the phone holds and renews them from the content server. A check
 * fetches the server's list, compares it with the local and foreign lists, and downloads what
 * differs, saving the changed list after each file. StartCheck is the one way in: during a check
 * it only sets isCheckAsked, and the running steps then go round once more.
 */
#include "shell/content/AssetBundleMGR.h"
#include <thread>
#include "engine/App.h"
#include "engine/Files.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/ContentRequest.h"

AssetBundleMGR::AssetBundleMGR() = default;

AssetBundleMGR::~AssetBundleMGR() = default;

void AssetBundleMGR::Wake() {
  urlRoot = Deployment::Text("urlRoot");
  AssetBundle::ForgetClips();
  LoadAllAssetBundles();
}

void AssetBundleMGR::Start() { StartSteps("CopyDefaultFiles", CopyDefaultFiles()); }

void AssetBundleMGR::Init() {
  if (!isUpdateFinished && !IsChecking()) StartCheck();
}

void AssetBundleMGR::ReInit() {
  // Only a note: Check reloads at its start, so the bundles aren't read anew in the middle of a
  // download.
  isReloadAsked = true;
  StartCheck();
}

void AssetBundleMGR::SetUrlRoot(const QString& path) {
  // exchange returns the old root. The same path checks only if that is still to be done; a new
  // one checks even after a finished check.
  if (std::exchange(urlRoot, path) == path) return Init();
  StartCheck();
}

QUrl AssetBundleMGR::AddressOf(const QString& fileName) const {
  return ContentRequest::AntiCacheURL(ContentRequest::Address(urlRoot, fileName));
}

void AssetBundleMGR::StartCheck() {
  isUpdateFinished = false;
  isCheckAsked = true;
  if (!IsChecking()) StartSteps("Check", CheckWhileAsked());
}

// The flag is cleared before each round, so a request during the round brings another. Several
// requests in that time still bring just one.
Steps AssetBundleMGR::CheckWhileAsked() {
  while (std::exchange(isCheckAsked, false)) co_await Check();
}

Steps AssetBundleMGR::Check() {
  if (std::exchange(isReloadAsked, false)) {
    LoadAllAssetBundles();
    StartSteps("CopyDefaultFiles", CopyDefaultFiles());
  }
  // If the request for the list fails, this stays empty, and no file of an earlier list counts as
  // news.
  lsFiles.clear();
  if (!urlRoot.isEmpty()) {
    emit OnCheckStart();
    co_await GetUpdateFileList();
    co_await Until([this] { return !IsRunning("CopyDefaultFiles"); });  // a download may replace a default file
  }

  const bool hasNews = std::ranges::any_of(lsFiles, [this](const UpdateFileItem& item) { return isNeedUpdateFile(item); });
  if (hasNews) {
    emit OnUpdateFileStart();
    co_await UpdateFileList();
  }
  // Stays false if another check was asked for meanwhile, since a further round follows.
  isUpdateFinished = !isCheckAsked;
  emit onLoadAllAssetBundlesFinished();
  if (hasNews) emit OnUpdateFileFinished();
}

Steps AssetBundleMGR::GetUpdateFileList() {
  ContentRequest list(AddressOf(UpdateList::remoteName));
  co_await list.Done();
  if (list.Error().isEmpty())
    lsFiles = UpdateList::FromRemote(list.Body());
  else
    qWarning().noquote() << "GetUpdateFileList ..." << list.Error();
}

bool AssetBundleMGR::isNeedUpdateFile(const UpdateFileItem& remoteFile) const {
  const UpdateFileItem* foreign = lsForeignFiles.Find(remoteFile.fileName, Qt::CaseSensitive);
  // A file noted as foreign is skipped while the server has that same version. Versions are only
  // compared for being equal, so an older one on the server is fetched as well.
  if (foreign && foreign->version == remoteFile.version) return false;
  const UpdateFileItem* local = lsLocalFiles.Find(remoteFile.fileName, Qt::CaseSensitive);
  return !local || local->version != remoteFile.version || !Files::Exists(remoteFile.fileName);
}

Steps AssetBundleMGR::UpdateFileList() {
  for (size_t index = 0; index < lsFiles.size(); ++index) {
    // Progress counts the files already passed, also those that needed nothing: the third of four
    // reports 2/4 = 0.5.
    emit OnUpdateFile(lsFiles[index].fileName, float(index) / lsFiles.size());
    if (isNeedUpdateFile(lsFiles[index])) co_await Download(index);
  }
}

Steps AssetBundleMGR::Download(size_t index) {
  // The reference stays valid across the waits, because lsFiles changes only in the check, which
  // waits for this download.
  const UpdateFileItem& item = lsFiles[index];
  const ContentRequest::Target target{
      .path = Files::Path(item.fileName), .isBundle = item.IsBundle(), .keepsBackup = true, .isPicture = item.IsPicture()};
  download = std::make_unique<ContentRequest>(AddressOf(item.ServerPath()), target);
  co_await download->Done();
  const QString error = download->Error();
  // The body, the error and the byte count must be read before the reset below destroys the
  // request.
  const bool isForeign = item.IsBundle() && AssetBundle::IsForeign(download->Body());
  downloadedBytes += download->Received();
  download.reset();
  if (!error.isEmpty()) {
    qWarning(" ============= > update file fail(%s) : %s", qUtf8Printable(error), qUtf8Printable(item.fileName));
    if (!isForeign) co_return;
    // Noted with its version, so isNeedUpdateFile passes over it until the server has another.
    // After other errors nothing is noted, and the next check tries again.
    lsForeignFiles.Note(item);
    co_return co_await SaveList(UpdateList::foreignName, lsForeignFiles.ToLocal());
  }
  qDebug(" ============= > update file ok : %s", qUtf8Printable(item.fileName));
  lsLocalFiles.Note(item);
  loadedBundles.remove(item.fileName);
  if (item.IsBundle()) LoadAndCheckAssetbundle(item.fileName);
  if (item.fileName == "Localization.csv") LocalizationHelper::Inst()->LoadDynamicData(true);
  co_await SaveList(UpdateList::localName, lsLocalFiles.ToLocal());
}

// On another thread: after a large file the disk may take a second for it.
Steps AssetBundleMGR::SaveList(QString name, QByteArray text) {
  const RealTimeHold hold;
  std::atomic<bool> isSaved = false;
  // The thread uses name, text and isSaved by reference. Being declared after isSaved, it is
  // destroyed and joined first, so all three outlast it.
  const std::jthread writer([&] {
    Files::Write(name, text);
    isSaved = true;
    App::Get().Post([] {});
  });
  co_await Until([saved = &isSaved] { return saved->load(); });
}

AssetBundleMGR::Bytes AssetBundleMGR::Traffic() const {
  const qint64 received = download ? download->Received() : 0;
  // Download adds these bytes to downloadedBytes right before it drops the request, so the total
  // counts them once.
  return {received, download ? download->Announced() : 0, downloadedBytes + received};
}
