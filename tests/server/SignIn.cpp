/*
 * Signs phones in and out and answers their keepAlive. Login finds the account by device token for
 * a guest, else by email, and checks password and consent for the Custom type. The reply goes out
 * before SignIn ties the phone to the account, so whatever that sends comes after it.
 */
#include <QDateTime>
#include "server/Outbox.h"
#include "server/Subjects.h"

namespace Rig {

// The last one is a base to which the consent given so far is added: 102 means that the terms are
// accepted and the privacy notice isn't.
enum { NoAccount = 1, WrongPassword = 2, ConsentMissing = 100 };

QJsonObject SignInReply(const Account& account, int loginType) {
  return Joined(Picked(account.profile, {"firstName", "lastName", "nickName", "birthday", "email", "gender", "photoId"}),
                {{"uid", account.uid}, {"loginType", loginType}});
}

static void Login(GameServer& server, const Request& request) {
  const int type = Number(request["loginType"]);
  const QString device = request["deviceToken"].toString();
  // GuestOf makes the account at the first visit, so a guest with a device token isn't refused.
  Account* account = type == Guest && !device.isEmpty() ? &server.records.GuestOf(device)
                                                        : server.records.FindByEmail(request["email"].toString());
  if (!account || (type == Guest && device.isEmpty())) return request.Refuse(NoAccount);
  if (type == Custom) {
    const auto password = Unscrambled(request["pwd"].toString(), server.scramblerKey);
    auto& offered = server.Kept<Outbox>().offeredPasswords;
    // An offered password becomes the real one at its first use, and take removes the offer. Until
    // then the old one still works.
    if (password && offered.contains(account->uid) && offered[account->uid] == *password)
      account->SetPassword(offered.take(account->uid));
    if (!password || !account->HasPassword(*password)) return request.Refuse(WrongPassword);
    // Consent adds up over several logins: 2 from before and 1 now make 3. It is kept even if this
    // login is refused.
    account->consent |= Number(request["PrivacyAndTerms"]) & fullConsent;
    if (account->consent != fullConsent) return request.Refuse(ConsentMissing + account->consent);
  }
  request.Reply(SignInReply(*account, type));
  server.SignIn(request.phone, *account);
}

void LearnSignIn(GameServer& server) {
  server.Learn("login", [&](const Request& request) { Login(server, request); });
  server.Learn("logout", [&](const Request& request) {
    server.SignOut(request.phone);
    request.Reply();
  });
  server.Learn("keepAlive", [](const Request& request) {
    request.Reply({{"time", QDateTime::currentDateTime().toString("yyyy/MM/dd HH:mm:ss:zzz")}});
  });
}

}  // namespace Rig
