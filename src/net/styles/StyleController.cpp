#include "net/styles/StyleController.h"
#include "net/QvNetworkController.h"
#include "net/partners/PlayerInfoController.h"
#include "net/styles/StyleRows.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

using enum AssetContentType;

namespace {

constexpr int photoQuality = 75;

UserInfo& Self() { return *UserMGR::Inst()->mainUser(); }

// For the next start without a server.
void KeepInPlayerInfo(const QString& member, const QJsonValue& value) {
  QJsonObject kept = UserFile::loadNetMsg("playerInfo");
  if (kept.isEmpty()) return;
  kept[member] = value;
  UserFile::SaveNetMsg("playerInfo", kept);
}

QString KeepPhoto(qint64 photoId, int version, const QString& hex) {
  const QString subName = UserFile::PhotoSubName(photoId, 0, 0, version);
  UserFile::SaveNetMsg(
      "userPhoto", subName,
      {{"photoId", photoId}, {"uid", Self().uid}, {"type", 0}, {"slotId", 0}, {"photoVersion", version}, {"photo", hex}});
  return UserFile::NetMsgKey(Self().uid, "userPhoto", subName);
}

}  // namespace

struct StyleController::Kind {
  AssetContentType type;
  const NetRow& row;
  const char* word;  // its member in a player's details; with "Name", in the request
  const char* replyMember;
  void (*choose)(UserInfo&, const QString&);
};

const StyleController::Kind StyleController::kinds[] = {
    {Player_Animation, Rows::playerProfileAnimation, "animation", "animationName",
     [](UserInfo& user, const QString& name) { user.SetInGameAnimation(name); }},
    {Player_Effect, Rows::playerProfileEffect, "effect", "effectName",
     [](UserInfo& user, const QString& name) { user.SetInGameEffect(name); }},
    {Player_Background, Rows::playerProfileBackground, "background", "animationName",  // so the server has it
     [](UserInfo& user, const QString& name) { user.SetInGameBackground(name); }},
    {Player_Theme, Rows::playerProfileTheme, "theme", "themeName",
     [](UserInfo& user, const QString& name) { user.InGameTheme = name; }},
};

void StyleController::Wake() {
  for (const Kind& kind : kinds) {
    const auto onError = [this, &kind](int code) {
      OnAnswered(kind.row);
      kind.row.errors.Warn(code);
    };
    NetEventBase::Of(kind.row).Listen(this, std::bind_front(&StyleController::OnStyle, this, std::cref(kind)), onError);
  }
  NetEventBase::Of(Rows::updatePhoto)
      .Listen(this, std::bind_front(&StyleController::OnPhoto, this), std::bind_front(&StyleController::OnPhotoError, this));
}

bool StyleController::DoStyle(AssetContentType type, const QString& name) {
  const auto kind = std::ranges::find(kinds, type, &Kind::type);
  if (kind == std::end(kinds) || !Request(kind->row, {{"uid", Self().uid}, {kind->word + QString("Name"), name}})) return false;
  if (type == Player_Theme) StartSteps("SendOthers", SendOthers(name));
  return true;
}

Steps StyleController::SendOthers(QString themeName) {
  for (const AssetContentType type : {Player_Animation, Player_Effect, Player_Background, Player_Picture}) {
    const PlayerStoreItem* item = Self().LinkedStoreItem(themeName, type);
    if (item && !(type == Player_Picture ? DoPicture(item->Cover()) : DoStyle(type, item->name))) co_return;
    co_await NextFrame();
  }
}

// Only a background is also told of partners.
void StyleController::OnStyle(const Kind& kind, const QJsonObject& reply) {
  OnAnswered(kind.row);
  UserMGR& users = *UserMGR::Inst();
  const qint64 uid = JsonNumbers::Long(reply["uid"]).value_or(Self().uid);
  const bool isOwn = uid == Self().uid;
  const UserPtr user = isOwn ? users.mainUser() : kind.type == Player_Background ? users.GetPartnerByUid(uid) : nullptr;
  if (!user) return qInfo("uid fail");
  const QString name = NetEventBase::Text(reply[kind.replyMember]);
  if (name.isEmpty()) return;
  kind.choose(*user, name);
  if (isOwn) KeepInPlayerInfo(kind.word, name);
  emit users.PlayerInfoUpdated(uid);
}

bool StyleController::DoPicture(const QImage& picture) {
  if (picture.isNull()) {
    Rows::updatePhoto.errors.Warn(1);
    return false;
  }
  const QByteArray hex = Pictures::EncodeJpeg(picture, photoQuality).toHex().toUpper();
  return SendPhoto({{"photoId", Self().photoId}, {"photo", QString::fromLatin1(hex)}});
}

bool StyleController::DoUpdatePhoto(qint64 photoId, const QString& hex) {
  return SendPhoto({{"uid", Self().uid}, {"photoId", photoId}, {"photo", hex}});
}

bool StyleController::SendPhoto(const QJsonObject& body) {
  if (!Request(Rows::updatePhoto, body)) return false;
  sentPhoto = body;
  photoOwner = Self().uid;
  return true;
}

// A first photo gets its id only now. It is kept under the old version too, for which the server may still be asked.
void StyleController::OnPhoto(const QJsonObject& reply) {
  OnAnswered(Rows::updatePhoto);
  UserInfo& user = Self();
  if (photoOwner != user.uid) return;
  qInfo("替換照片成功");
  const QString hex = sentPhoto.value("photo").toString();
  const qint64 photoId = JsonNumbers::Long(reply["photoId"]).value_or(user.photoId);
  const int version = JsonNumbers::Int(reply["photoVersion"]).value_or(user.photoVersion + 1);

  UserFile::DeleteKey(
      UserFile::NetMsgKey(user.uid, "userPhoto", UserFile::PhotoSubName(user.photoId, 0, 0, user.photoVersion - 1)));
  KeepPhoto(user.photoId, user.photoVersion, hex);
  PlayerInfoController::Inst()->last_mainUser_photo_key = KeepPhoto(photoId, version, hex);
  KeepInPlayerInfo("photoId", photoId);
  KeepInPlayerInfo("photoVersion", version);
  user.photoVersion = version;
  UserPhotos::Inst()->UpdateUserPhoto(user.uid, photoId, hex);
  if (sentPhoto.contains("uid"))
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::yourPhoto), LocalizationHelper::Text(Texts::everybodySeesIt));
}

void StyleController::OnPhotoError(int code) {
  OnAnswered(Rows::updatePhoto);
  if (sentPhoto.contains("uid") && Self().loginType == LoginType::GUEST) return;
  qInfo("替換照片失敗");
  Rows::updatePhoto.errors.Warn(code);
}
