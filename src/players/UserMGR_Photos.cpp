/*
 * Fetches players' photos and puts them into their records. A photo that is not cached waits in
 * getPhotos, where StepPhotoQueue asks the server for one at a time and looks again each second
 * until a record holds it. The picture comes in separately through UpdateUserPhoto, so a player
 * needs a record, if necessary a temporary one in lsTempUsers, before his photo is asked for.
 */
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

QByteArray PhotoOf(const UserPtr& user) { return user ? user->bsPhoto : QByteArray(); }

}  // namespace

QByteArray UserMGR::HeldPhoto(qint64 uid) const {
  return PhotoOf(FindInAny({localUsers, onlineUsers, partyUsers, lsTempUsers}, uid));
}

// Empty bytes mean that there is no photo yet; a download starts only for an unseated player other
// than the main user, with a uid above 0.
QByteArray UserMGR::GetOrDownloadUserPhoto(qint64 uid, qint64 photoId) {
  if (uid < 0) return PhotoOf(Find(defaultPartyUsers, uid));
  if (uid == mainUser()->uid) return main->bsPhoto;
  if (const UserPtr seated = FindInAny({localUsers, onlineUsers}, uid)) return seated->bsPhoto;
  if (uid > 0) DoDownloadUserPhoto(uid, photoId);
  return {};
}

void UserMGR::SetDefaultPhoto(qint64 uid) {
  if (const UserPtr user = FindInAny({partyUsers, lsTempUsers, onlineUsers}, uid))
    user->SetPhoto(Portraits::Jpeg(Portraits::guest));
}

void UserMGR::DoDownloadUserPhoto(qint64 uid, qint64 photoId, int type, int slot, int version) {
  if (photoId <= 0) return SetDefaultPhoto(uid);

  const QJsonObject cached = UserFile::loadNetMsg(uid, "userPhoto", UserFile::PhotoSubName(photoId, type, slot, version));
  // The nullptr picks the overload that queues; without it this same method would be called again
  // without end.
  if (cached.isEmpty()) return DoDownloadUserPhoto(uid, photoId, nullptr);
  MakePhotoHolder(uid);
  Service<PlayersServer>::Get().TakeCachedPhoto(cached);
}

void UserMGR::DoDownloadUserPhoto(qint64 uid, qint64 photoId, std::function<void()> whenHeld) {
  const auto isSame = [&](const DownloadPhotoItem& item) { return item.uid == uid && item.photoId == photoId; };
  // A repeat is dropped only if nobody waits for it; one with a callback is queued so that the
  // callback can run.
  if (!whenHeld && std::ranges::any_of(getPhotos, isSame)) return;
  MakePhotoHolder(uid);
  // The timer starts with the first entry and DropFirstPhoto stops it after the last, so
  // StepPhotoQueue can count on a front entry.
  if (getPhotos.empty()) CallEvery("PhotoQueue", queueStepSeconds, [this] { StepPhotoQueue(); });
  getPhotos.push_back({uid, photoId, std::move(whenHeld)});
}

void UserMGR::MakePhotoHolder(qint64 uid) {
  if (FindInAny({partyUsers, onlineUsers, lsTempUsers}, uid)) return;
  lsTempUsers.push_back(std::make_shared<UserInfo>());
  lsTempUsers.back()->uid = uid;
}

// One request at a time.
void UserMGR::StepPhotoQueue() {
  DownloadPhotoItem& item = getPhotos.front();
  if (!item.requestedAt) {
    item.requestedAt = Clock::Now();
    // On false the entry counts as not yet requested, and the next step tries again.
    if (!Service<PlayersServer>::Get().RequestPhoto(item.uid, item.photoId, 0)) item.requestedAt.reset();
  } else if (IsHeld(item)) {
    // The item refers into the queue and dies with the drop, so the callback is taken out first.
    const auto finish = std::move(item.doFinishedAction);
    DropFirstPhoto();
    if (finish) finish();
  } else if (Clock::Now() >= *item.requestedAt + photoTimeoutSeconds) {
    OnPhotoFailed(item.uid);
  }
}

bool UserMGR::IsHeld(const DownloadPhotoItem& item) const {
  const auto hasIt = [&](const UserPtr& user) {
    return user && (user->uid == item.uid || user->photoId == item.photoId) && !user->bsPhoto.isEmpty();
  };
  const Users partners = IsStandalone() ? defaultPartyUsers : partyUsers;
  return std::ranges::any_of(std::initializer_list<Users>{partners, onlineUsers, partyUsersOfHistory, lsTempUsers},
                             [&](Users users) { return std::ranges::any_of(users, hasIt); });
}

void UserMGR::OnPhotoFailed(qint64 uid) {
  // Only the photo under way may fail: a late error for another uid must not drop the one now in
  // front.
  if (getPhotos.empty() || !getPhotos.front().requestedAt || getPhotos.front().uid != uid) return;
  qWarning("Photo %lld did not arrive", getPhotos.front().photoId);
  DropFirstPhoto();
}

void UserMGR::DropFirstPhoto() {
  getPhotos.pop_front();
  if (getPhotos.empty()) CancelCall("PhotoQueue");
}

void UserMGR::UpdateUserPhoto(qint64 uid, qint64 photoId, const QString& hex) {
  std::vector<UserPtr> holders;
  if (uid == mainUser()->uid)
    holders = {main};
  else
    for (Users users : std::initializer_list<Users>{partyUsers, onlineUsers, partyUsersOfHistory, lsTempUsers})
      std::ranges::copy_if(users, std::back_inserter(holders), [&](const UserPtr& user) { return Holds(user, uid); });

  for (const UserPtr& user : holders) {
    user->photoId = photoId;
    user->SetHexPhoto(hex);
  }
  // Announced only after all records are filled, so a listener finds the photo in whichever it
  // reads.
  for (size_t i = 0; i < holders.size(); ++i) emit OnUpdatePhoto(uid);
}
