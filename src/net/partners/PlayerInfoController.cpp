/*
 * Asks the server for players' details and photos while signed in, and keeps the answers in
 * UserFile. Replies arrive at the listeners set in Wake: details go to UserMGR, while photos pass
 * through DoFromUserFile, which treats fresh and kept answers alike. The two lists of what was
 * asked on this link decide which replies are stored, and a lost connection empties both.
 */
#include "net/partners/PlayerInfoController.h"
#include "net/QvNetworkController.h"
#include "net/partners/PartnerRows.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"

using namespace JsonNumbers;

constexpr int noPhotoCode = 1;

void PlayerInfoController::Wake() {
  NetEventBase::Of(Rows::playerInfo).Listen(this, [this](const QJsonObject& reply) {
    // Whom nobody has asked for would only fill the phone.
    const qint64 uid = Long(reply["uid"]).value_or(0);
    // UpdatePlayerInfo comes first, so details that nobody asked for still reach UserMGR and are
    // just not stored. A reply without a uid counts as 0, which DoPlayerInfo never puts in the
    // set.
    if (UserMGR::Inst()->UpdatePlayerInfo(reply) && detailsAsked.contains(uid)) UserFile::SaveNetMsg(uid, "playerInfo", reply);
  });
  const auto onPhoto = [this](const QJsonObject& reply) {
    // One entry goes for each reply, so two requests for the same player let two photos in.
    if (!photosAsked.removeOne(Long(reply["uid"]).value_or(0))) return qInfo("A photo that nobody has asked for is dropped");
    DoFromUserFile(reply);
  };
  NetEventBase::Of(Rows::getUserPhoto).Listen(this, onPhoto, [this](int code) { OnPhotoError(code); });
  // Requests of a lost link would otherwise stay in the list, and OnPhotoError would blame them
  // for errors on the next one.
  connect(QvNetworkController::Inst(), &QvNetworkController::onNotifyUI_GameServerDisconnected, this, [this] {
    detailsAsked.clear();
    photosAsked.clear();
  });
}

void PlayerInfoController::DoPlayerInfo(qint64 uid) {
  if (uid <= 0) return;
  if (!QvNetworkController::IsSignedIn()) return void(UserMGR::Inst()->UpdatePlayerInfo(UserFile::loadNetMsg(uid, "playerInfo")));
  detailsAsked << uid;
  NetEventBase::Of(Rows::playerInfo).SendC2S({{"uid", uid}});
}

void PlayerInfoController::DoGetUserPhoto() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  RequestPhoto(user.uid, user.photoId);
}

void PlayerInfoController::DoGetUserPhoto(qint64 uid, qint64 photoId, int version) {
  const QString subName = UserFile::PhotoSubName(photoId, 0, 0, version);
  // PlayerProfileEditController deletes this key when the user's photo changes, so it has to be
  // noted before the lookup, whether or not anything is kept.
  if (uid == UserMGR::Inst()->mainUser()->uid) last_mainUser_photo_key = UserFile::NetMsgKey(uid, "userPhoto", subName);
  const QJsonObject kept = UserFile::loadNetMsg(uid, "userPhoto", subName);
  kept.isEmpty() ? RequestPhoto(uid, photoId) : DoFromUserFile(kept);
}

void PlayerInfoController::DoGetNewestPhoto(qint64 uid, qint64 photoId) {
  UserPhotos::Inst()->MakePhotoHolder(uid);
  RequestPhoto(uid, photoId);
}

void PlayerInfoController::RequestPhoto(qint64 uid, qint64 photoId) {
  if (!QvNetworkController::IsSignedIn()) return;
  photosAsked << uid;
  NetEventBase::Of(Rows::getUserPhoto).SendC2S({{"photoId", photoId}, {"uid", uid}});
}

void PlayerInfoController::DoFromUserFile(const QJsonObject& answer) {
  const auto uid = Long(answer["uid"]), photoId = Long(answer["photoId"]);
  const auto type = Int(answer["type"]), slot = Int(answer["slotId"]), version = Int(answer["photoVersion"]);
  // The version, type and slot make up the name it is kept under, so an answer that lacks one of
  // the five numbers is dropped whole.
  if (!uid || !photoId || !type || !slot || !version) return qWarning("A photo cannot be read");
  if (QvNetworkController::IsConnected())
    UserFile::SaveNetMsg(*uid, "userPhoto", UserFile::PhotoSubName(*photoId, *type, *slot, *version), answer);
  UserPhotos::Inst()->UpdateUserPhoto(*uid, *photoId, answer["photo"].toString());
  qInfo("Get User(%lld) - Photo(%lld) ... OK", *uid, *photoId);
}

void PlayerInfoController::OnPhotoError(int code) {
  if (!photosAsked.isEmpty()) {
    // The error is put down to the oldest request: with players 5 and 7 waiting, it counts for 5,
    // and 7 goes on waiting. This needs new requests to be added at the end.
    const qint64 uid = photosAsked.takeFirst();
    UserPhotos::Inst()->OnPhotoFailed(uid);
    if (code == noPhotoCode) emit HasNoPhoto(uid);
  }
  if (UserMGR::Inst()->loginType() == LoginType::GUEST) return;
  const QString reason = code == noPhotoCode                 ? "Not Find Photo"
                         : code == NetEventBase::serverError ? "server error"
                                                             : QString("error (%1)").arg(code);
  qInfo().noquote() << "getUserPhoto :" << reason;
}
