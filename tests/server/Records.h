#pragma once
#include <QDateTime>
#include <QJsonArray>
#include <QJsonObject>
#include <QMap>
#include <map>

namespace Rig {

enum LoginType { Guest = 0, Custom = 2, Retailer = 5 };
constexpr int fullConsent = 3;  // 2 for the terms, 1 for the privacy notice

struct Account {
  QString Email() const { return profile["email"].toString(); }
  QString Name() const { return profile["nickName"].toString(); }
  bool IsGuest() const { return !deviceToken.isEmpty(); }
  void SetPhoto(const QByteArray& jpeg);  // another one gets the next version
  void SetPassword(const QString& password);
  bool HasPassword(const QString& password) const;

  qint64 uid = 0;
  QJsonObject profile;  // what the messages tell of it, under their names
  int consent = fullConsent;
  QString deviceToken;  // only a guest has one
  QByteArray salt, passwordHash;
  QByteArray photo;
  QList<qint64> partners;
  QMap<qint64, QString> partnerHistory;  // since when
  QJsonArray boards;
  QByteArray partyProfile, partyGames;  // the login service's, as on its wire
};

QString Written(const QDateTime& time);  // as the records and the messages have it
QString Now();

// What a server knows from one run to the next.
class Records {
public:
  Account& Add(const QString& email, const QString& password, const QString& name);
  Account& GuestOf(const QString& deviceToken);
  Account* Find(qint64 uid);
  Account* FindByEmail(const QString& email) { return FindBy("email", email); }
  Account* FindBy(const QString& member, const QString& text);  // of the profile, in any letter case; never a guest

  QByteArray Stored() const;
  bool Restore(const QByteArray& stored);  // false, and no change, when it can't be read

  std::map<qint64, Account> accounts;
  QJsonArray results;  // the games as they were reported, oldest first

private:
  qint64 lastUid = 5'000'000'000;  // beyond 32 bits, to show where an app cuts one off
};

}  // namespace Rig
