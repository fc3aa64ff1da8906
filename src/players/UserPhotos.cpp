/*
 * Looks up, fetches and stores players' photos in the records that UserMGR keeps. The lists it
 * gets are views of shared pointers, so a picture set here is seen by everybody who uses that
 * record; the queue and the temporary holders are this class's own. A download tries the cache
 * first, then the queue, where an entry is requested once it is in front and ends by arrival,
 * error or timeout.
 */
#include "players/UserPhotos.h"
#include "engine/Clock.h"
#include "engine/Service.h"
#include "players/PlayerServices.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "players/UserLists.h"
#include "players/UserMGR.h"

using namespace UserLists;

namespace {

constexpr double queueStepSeconds = 1;
constexpr double photoTimeoutSeconds = 10;

UserMGR& Store() { return *UserMGR::Inst(); }

QByteArray PhotoOf(const UserPtr& user) { return user ? user->bsPhoto : QByteArray(); }

}  // namespace

QByteArray UserPhotos::HeldPhoto(qint64 uid) const {
  // The first list that has the uid decides, even if the photo in that record is still empty.
  return PhotoOf(FindInAny({Store().LocalUsers(), Store().OnlineUsers(), Store().Partners(), lsTempUsers}, uid));
}

QByteArray UserPhotos::GetOrDownloadUserPhoto(qint64 uid, qint64 photoId) {
  if (uid < 0) return PhotoOf(Find(Store().DefaultPartners(), uid));
  if (uid == Store().mainUser()->uid) return Store().mainUser()->bsPhoto;
  // A seated player's record is taken as it is, so the result may be empty, and no download
  // starts.
  if (const UserPtr seated = FindInAny({Store().LocalUsers(), Store().OnlineUsers()}, uid)) return seated->bsPhoto;
  if (uid > 0) DoDownloadUserPhoto(uid, photoId);
  return {};
}

void UserPhotos::SetDefaultPhoto(qint64 uid) {
  if (const UserPtr user = FindInAny({Store().Partners(), lsTempUsers, Store().OnlineUsers()}, uid))
    user->SetPhoto(Portraits::Jpeg(Portraits::guest));
}

void UserPhotos::DoDownloadUserPhoto(qint64 uid, qint64 photoId, int type, int slot, int version) {
  if (photoId <= 0) return SetDefaultPhoto(uid);

  const QJsonObject cached = UserFile::loadNetMsg(uid, "userPhoto", UserFile::PhotoSubName(photoId, type, slot, version));
  // With two arguments this overload would match again and call itself for ever; nullptr leads to
  // the queue.
  if (cached.isEmpty()) return DoDownloadUserPhoto(uid, photoId, nullptr);
  // The record has to exist first, or the picture would have nowhere to go.
  MakePhotoHolder(uid);
  Service<PlayersServer>::Get().TakeCachedPhoto(cached);
}

void UserPhotos::DoDownloadUserPhoto(qint64 uid, qint64 photoId, std::function<void()> whenHeld) {
  const auto isSame = [&](const DownloadPhotoItem& item) { return item.uid == uid && item.photoId == photoId; };
  if (!whenHeld && std::ranges::any_of(getPhotos, isSame)) return;
  MakePhotoHolder(uid);
  // Has to come before push_back: an empty queue is the sign that no timer is running.
  if (getPhotos.empty()) CallEvery("PhotoQueue", queueStepSeconds, [this] { StepPhotoQueue(); });
  getPhotos.push_back({uid, photoId, std::move(whenHeld)});
}

void UserPhotos::MakePhotoHolder(qint64 uid) {
  if (FindInAny({Store().Partners(), Store().OnlineUsers(), lsTempUsers}, uid)) return;
  lsTempUsers.push_back(std::make_shared<UserInfo>());
  lsTempUsers.back()->uid = uid;
}

// One request at a time.
void UserPhotos::StepPhotoQueue() {
  DownloadPhotoItem& item = getPhotos.front();
  if (!item.requestedAt) {
    item.requestedAt = Clock::Now();
    if (!Service<PlayersServer>::Get().RequestPhoto(item.uid, item.photoId, 0)) item.requestedAt.reset();
  } else if (IsHeld(item)) {
    const auto finish = std::move(item.doFinishedAction);
    DropFirstPhoto();
    // Called when the entry is already gone, so the callback may queue another photo at once.
    if (finish) finish();
  } else if (Clock::Now() >= *item.requestedAt + photoTimeoutSeconds) {
    // A photo asked for at second 3 is given up at the first step from second 13 on, without
    // running its callback.
    OnPhotoFailed(item.uid);
  }
}

bool UserPhotos::IsHeld(const DownloadPhotoItem& item) const {
  // A holder made in advance has the uid but no bytes, and so does not count yet.
  const auto hasIt = [&](const UserPtr& user) {
    return user && (user->uid == item.uid || user->photoId == item.photoId) && !user->bsPhoto.isEmpty();
  };
  const Users partners = Store().IsStandalone() ? Store().DefaultPartners() : Store().Partners();
  return std::ranges::any_of(std::initializer_list<Users>{partners, Store().OnlineUsers(), Store().FormerPartners(), lsTempUsers},
                             [&](Users users) { return std::ranges::any_of(users, hasIt); });
}

void UserPhotos::OnPhotoFailed(qint64 uid) {
  if (getPhotos.empty() || !getPhotos.front().requestedAt || getPhotos.front().uid != uid) return;
  qWarning("Photo %lld did not arrive", getPhotos.front().photoId);
  DropFirstPhoto();
}

void UserPhotos::DropFirstPhoto() {
  getPhotos.pop_front();
  if (getPhotos.empty()) CancelCall("PhotoQueue");
}

void UserPhotos::UpdateUserPhoto(qint64 uid, qint64 photoId, const QString& hex) {
  std::vector<UserPtr> holders;
  // The main user can stand in a slot and in a seat with one record, so he is entered once and
  // announced once.
  if (uid == Store().mainUser()->uid)
    holders = {Store().mainUser()};
  else
    for (Users users :
         std::initializer_list<Users>{Store().Partners(), Store().OnlineUsers(), Store().FormerPartners(), lsTempUsers})
      std::ranges::copy_if(users, std::back_inserter(holders), [&](const UserPtr& user) { return Holds(user, uid); });

  for (const UserPtr& user : holders) {
    user->photoId = photoId;
    user->SetHexPhoto(hex);
  }
  // One signal for each entry, and none if nobody holds the uid.
  for (size_t i = 0; i < holders.size(); ++i) emit OnUpdatePhoto(uid);
}
