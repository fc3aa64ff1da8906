#pragma once
#include <deque>
#include "engine/Script.h"
#include "players/UserInfo.h"

// The photos of all players, as JPEG. Each stands in its player's record; one that isn't there yet is fetched from the
// server, and announced by OnUpdatePhoto.
class UserPhotos : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(UserPhotos);

public:
  QByteArray GetOrDownloadUserPhoto(qint64 uid, qint64 photoId);
  QByteArray HeldPhoto(qint64 uid) const;
  void DoDownloadUserPhoto(qint64 uid, qint64 photoId, int type = 0, int slot = 0, int version = 0);
  void DoDownloadUserPhoto(qint64 uid, qint64 photoId, std::function<void()> whenHeld);
  void MakePhotoHolder(qint64 uid);  // for one who is nobody's partner, and in no game
  void UpdateUserPhoto(qint64 uid, qint64 photoId, const QString& hex);
  void OnPhotoFailed(qint64 uid);  // the server's error reply

signals:
  void OnUpdatePhoto(qint64 uid);  // HeldPhoto has it

private:
  struct DownloadPhotoItem {
    qint64 uid;
    qint64 photoId;
    std::function<void()> doFinishedAction;
    std::optional<double> requestedAt;
  };

  void SetDefaultPhoto(qint64 uid);
  void StepPhotoQueue();
  void DropFirstPhoto();
  bool IsHeld(const DownloadPhotoItem& item) const;

  std::vector<UserPtr> lsTempUsers;  // known by uid only: they hold a downloaded photo
  std::deque<DownloadPhotoItem> getPhotos;
};
