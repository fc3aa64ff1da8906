/*
 * Remembers who is signed in, the guest's device ID and the last server. Type, name and uid lie in
 * Preferences, the credential and the Apple ID in the keychain. An empty type means that nobody is
 * signed in, and then the credential isn't fetched. Otherwise the fetch starts when UserFile
 * wakes, and LoadAutoLoginInfo gives the full sign-in once it is done.
 */
#include <QDateTime>
#include "engine/Keychain.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "players/UserFile.h"

namespace {

constexpr auto guestIdKey = "GuestDeviceID";
constexpr auto loginTypeKey = "AutoLoginType";
constexpr auto loginNameKey = "AutoLoginName";
constexpr auto loginUidKey = "AutoLoginUID";
constexpr auto credentialName = "AutoLoginPwd";
constexpr auto nicknameKey = "LoginedNickname";
constexpr auto loginServerKey = "Logined4GameServer";
constexpr auto appleUserKey = "AppleSignInUserId";
constexpr auto serverAddressKey = "LastGameServerIP";
constexpr auto serverPortKey = "LastGameServerPort";

// NewGuestId makes exactly this many: 15 digits of the time and 3 random ones.
constexpr int guestIdLength = 18;

// The local time in steps of 100 ns since the year 1, less its first three digits, and three random digits.
QString NewGuestId() {
  constexpr qint64 secondsBefore1970 = 62'135'596'800;
  const QDateTime now = QDateTime::currentDateTime();
  // The offset is in seconds like the constant, so both are added before turning to milliseconds;
  // each of those has 10,000 steps. The clock gives whole milliseconds, so only the random digits
  // tell apart two IDs made within the same one.
  const qint64 ticks = (now.toMSecsSinceEpoch() + (now.offsetFromUtc() + secondsBefore1970) * 1000) * 10'000;
  // From 638000000000000042, mid(3) leaves 000000000000042. A random 7 becomes "007", as without
  // the zeros the length would vary.
  return QString::number(ticks).mid(3) + QString::number(Random::Below(1000)).rightJustified(3, '0');
}

}  // namespace

QString UserFile::LoadGuestDeviceID() {
  GuestDeviceID = Preferences::GetString(guestIdKey);
  // A shorter ID is kept; a missing or longer one is replaced and stored at once, so that the next
  // run finds the same guest.
  if (GuestDeviceID.isEmpty() || GuestDeviceID.size() > guestIdLength) {
    GuestDeviceID = NewGuestId();
    SaveGuestDeviceID();
  }
  return GuestDeviceID;
}

void UserFile::SaveGuestDeviceID() const { Preferences::SetString(guestIdKey, GuestDeviceID); }

// Opening the keychain may make the phone ask for a password: not for somebody who never signed in.
void UserFile::FetchCredential() {
  if (!Preferences::GetString(loginTypeKey).isEmpty()) Keychain::Fetch(credentialName);
}

bool UserFile::IsFetchingCredential() { return Keychain::IsFetching(credentialName); }

bool UserFile::LoadAutoLoginInfo(AutoLoginInfo& info) {
  // Nothing of the caller's earlier values remains when this returns false.
  info = {};
  const QString type = Preferences::GetString(loginTypeKey);
  if (type.isEmpty()) return false;

  bool isNumber = false;
  // A uid that was never stored reads as 0; only text that isn't a number makes the sign-in
  // unreadable.
  const qint64 uid = Preferences::GetString(loginUidKey, "0").toLongLong(&isNumber);
  if (!isNumber) {
    qWarning("The stored sign-in can't be read");
    return false;
  }
  info = {type, Preferences::GetString(loginNameKey), Keychain::Get(credentialName), uid};
  // Undoes the cut in SaveAutoLoginInfo: "@abc" with the credential "pw" becomes "pw@abc". While
  // the credential is still being fetched, the name stays "@abc", so load again afterwards.
  if (info.name.startsWith('@')) info.name.prepend(info.credential);
  return true;
}

// The name goes to Preferences without a leading credential: "pw@abc" is stored as "@abc", while a
// name that doesn't begin with the credential and '@' is stored whole.
void UserFile::SaveAutoLoginInfo(const AutoLoginInfo& info) {
  Preferences::SetString(loginTypeKey, info.type);
  // The address of another identity begins with its password.
  Preferences::SetString(loginNameKey, info.name.mid(info.name.startsWith(info.credential + '@') ? info.credential.size() : 0));
  Preferences::SetString(loginUidKey, QString::number(info.uid));
  Keychain::Set(credentialName, info.credential);
}

void UserFile::ClearAutoLoginInfo() {
  // This alone signs out: LoadAutoLoginInfo and FetchCredential stop at an empty type. The uid
  // stays stored but isn't read until the next sign-in replaces it.
  Preferences::SetString(loginTypeKey, "");
  Preferences::SetString(loginNameKey, "");
  Keychain::Remove(credentialName);
}

QString UserFile::LoadLoginedNickname() { return Preferences::GetString(nicknameKey); }
void UserFile::SaveLoginedNickname(const QString& name) { Preferences::SetString(nicknameKey, name); }

QString UserFile::LoadLogined4GameServer() { return Preferences::GetString(loginServerKey); }
void UserFile::SaveLogined4GameServer(const QString& address) { Preferences::SetString(loginServerKey, address); }

QString UserFile::LoadAppleSignInUserId() { return Keychain::Get(appleUserKey); }
void UserFile::SetAppleSignInUserId(const QString& id) {
  // An unchanged ID causes no keychain write, and an empty one removes the entry.
  if (id != LoadAppleSignInUserId()) id.isEmpty() ? Keychain::Remove(appleUserKey) : Keychain::Set(appleUserKey, id);
}

QString UserFile::getLastGameServerIP() { return Preferences::GetString(serverAddressKey); }
void UserFile::setLastGameServerIP(const QString& address) { Preferences::SetString(serverAddressKey, address); }

int UserFile::getLasetGameServerPort() { return Preferences::GetInt(serverPortKey); }
void UserFile::setLastGameServerPort(int port) { Preferences::SetInt(serverPortKey, port); }
