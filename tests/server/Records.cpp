/*
 * Keeps accounts and reported games in memory, and turns them into one byte array and back. Add
 * gives out the uids; GuestOf goes through it too, so a guest is an account like the others except
 * for its device token. Stored and Restore both walk the tuple from Members, so its order is the
 * stored layout.
 */
#include "server/Records.h"
#include <QCryptographicHash>
#include <QDataStream>
#include <QIODevice>
#include <QUuid>

namespace Rig {

// Stored writes this first, and Restore refuses data that begins with another value.
constexpr quint32 storedForm = 0x44530003;

static QByteArray Hash(const QByteArray& salt, const QString& password) {
  return QCryptographicHash::hash(salt + password.toUtf8(), QCryptographicHash::Sha256);
}

QString Written(const QDateTime& time) { return time.toString("yyyy/MM/dd HH:mm:ss"); }

QString Now() { return Written(QDateTime::currentDateTime()); }

void Account::SetPhoto(const QByteArray& jpeg) {
  // exchange hands back the old photo, so this compares old with new: sending the same picture
  // again leaves the version alone.
  if (std::exchange(photo, jpeg) == jpeg) return;
  // For uid 5000000001 this gives 101.
  profile["photoId"] = 100 + uid % 1'000'000;  // the app fetches none below 11
  profile["photoVersion"] = profile.value("photoVersion").toInt() + 1;
}

void Account::SetPassword(const QString& password) {
  // The salt must be replaced before the next line reads it.
  salt = QUuid::createUuid().toRfc4122();
  passwordHash = Hash(salt, password);
}

bool Account::HasPassword(const QString& password) const { return Hash(salt, password) == passwordHash; }

Account& Records::Add(const QString& email, const QString& password, const QString& name) {
  // The number goes up first, so the first uid is 5000000001. A map doesn't move its entries, so
  // the reference outlasts later additions.
  Account& account = accounts[++lastUid];
  account.uid = lastUid;
  account.profile = {{"email", email}, {"nickName", name},         {"firstName", ""}, {"lastName", ""},
                     {"gender", 1},    {"birthday", "1990-01-01"}, {"photoId", 0}};
  account.SetPassword(password);
  return account;
}

Account& Records::GuestOf(const QString& deviceToken) {
  // The token must not be empty: registered accounts have an empty one, and the first of them
  // would match. Login checks this.
  for (auto& [uid, account] : accounts)
    if (account.deviceToken == deviceToken) return account;
  Account& guest = Add({}, {}, "Guest");
  guest.deviceToken = deviceToken;
  return guest;
}

// Asks first, because indexing with an unknown uid would add an empty account.
Account* Records::Find(qint64 uid) { return accounts.contains(uid) ? &accounts[uid] : nullptr; }

Account* Records::FindBy(const QString& member, const QString& text) {
  for (auto& [uid, account] : accounts)
    if (!text.isEmpty() && !account.IsGuest() && account.profile.value(member).toString().compare(text, Qt::CaseInsensitive) == 0)
      return &account;
  return nullptr;
}

// Gives references, const ones for a const account, so the same tuple serves writing and reading.
// A change of order or type here changes the layout that storedForm stands for.
static auto Members(auto& a) {
  return std::tie(a.uid, a.profile, a.consent, a.deviceToken, a.salt, a.passwordHash, a.photo, a.partners, a.partnerHistory,
                  a.boards, a.partyProfile, a.partyGames);
}

QByteArray Records::Stored() const {
  QByteArray stored;
  QDataStream out(&stored, QIODevice::WriteOnly);
  out << storedForm << lastUid << results;
  // No count is written; Restore reads accounts until the data ends.
  for (const auto& [uid, account] : accounts) std::apply([&](auto&... members) { (out << ... << members); }, Members(account));
  return stored;
}

bool Records::Restore(const QByteArray& stored) {
  QDataStream in(stored);
  // Reads into a separate object, so that a failure halfway leaves this one as it was.
  Records read;
  quint32 form = 0;
  if (in >> form; form != storedForm) return false;
  for (in >> read.lastUid >> read.results; in.status() == QDataStream::Ok && !in.atEnd();) {
    Account account;
    std::apply([&](auto&... members) { (in >> ... >> members); }, Members(account));
    read.accounts[account.uid] = account;
  }
  // Data that ends inside an account stops the loop with a bad status and is refused here.
  if (in.status() != QDataStream::Ok) return false;
  *this = read;
  return true;
}

}  // namespace Rig
