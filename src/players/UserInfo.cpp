/*
 * Works out the name and picture a player is shown with, and takes over stored averages. Names
 * depend on the uid, the current language and whether somebody chose one, so nickName decides at
 * each call. Photos are kept as bytes and decoded when first shown.
 */
#include "players/UserInfo.h"
#include "players/Portraits.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr auto guestOfServer = "Guest";  // whoever is signed in without an account
constexpr const char* loginTypeNames[] = {"GUEST", "FB", "CUSTOM", "Google", "WeChat", "Brantmoor"};

bool IsLocalGuest(qint64 uid) { return uid < 0 && uid >= -UserInfo::MAX_LOCAL_USER; }

}  // namespace

QString UserInfo::GuestName(qint64 uid) { return LocalizationHelper::Text(Texts::player) + ' ' + QString::number(-uid); }

bool UserInfo::IsGuestName(qint64 uid, const QString& name) {
  const auto isNameIn = [&](int language) {
    return name == LocalizationHelper::GetLocalizationInfoById(Texts::player, language) + ' ' + QString::number(-uid);
  };
  // The end of iota is excluded, so the + 1 keeps Spanish in. All languages are tried because the
  // name may date from before a change of language.
  return IsLocalGuest(uid) &&
         std::ranges::any_of(std::views::iota(int(LocalizationHelper::English), LocalizationHelper::Spanish + 1), isNameIn);
}

QString UserInfo::nickName() const {
  // The order matters: a chosen name wins over the guest's numbered one and over the character's.
  if (isCustomName) return name;
  if (IsLocalGuest(uid)) return GuestName(uid);
  if (uid > 0 && name == guestOfServer) return LocalizationHelper::Text(Texts::guest);
  return characterName.isEmpty() ? name : characterName;
}

void UserInfo::SetNickName(const QString& newName) {
  name = newName;
  // Giving guest -2 his own default name again clears the mark, so his name follows the language
  // once more. For others without a character name the mark stays as it is.
  if (IsLocalGuest(uid) || !characterName.isEmpty()) isCustomName = !IsGuestName(uid, newName);
}

void UserInfo::SetPhoto(const QByteArray& jpeg) {
  bsPhoto = jpeg;
  isAssignedPhoto = true;
}

void UserInfo::SetHexPhoto(const QString& hex) { SetPhoto(QByteArray::fromHex(hex.toLatin1())); }

const HeldPicture& UserInfo::Picture() const {
  // bsPhoto is public and may change without SetPhoto, so the bytes themselves are compared. An
  // unchanged photo isn't decoded again.
  if (decodedPhoto != bsPhoto) {
    decodedPhoto = bsPhoto;
    picture = HeldPicture(bsPhoto);
  }
  return picture;
}

QUrl UserInfo::ShownPhoto() const {
  if (isAI) return Portraits::Robot(Level);
  const QUrl own = Picture().Url();
  return own.isEmpty() ? Portraits::Url(Portraits::guest) : own;
}

QString UserInfo::ToString() const {
  const size_t type = size_t(loginType);
  // One call fills all places at once, so a nickname containing "%3" stays as typed.
  return QString("UID(%1),NickName(%2),PhotoID(%3),loginType(%4),")
      .arg(QString::number(uid), nickName(), QString::number(photoId),
           type < std::size(loginTypeNames) ? QString(loginTypeNames[type]) : QString::number(int(loginType)));
}

bool UserInfo::SetData(const QString& summary) {
  const auto read = UserSummary::FromJson(summary);
  if (!read) return false;
  uid = read->uid;
  PPD = read->PPD;
  MPR = read->MPR;
  Rating = read->Rating;
  return true;
}
