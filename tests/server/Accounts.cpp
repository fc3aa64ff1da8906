/*
 * Teaches the server its account requests: registering, offering a new password, deleting, binding
 * boards and sending verification messages. Handlers that can refuse make their checks first and
 * refuse with a small number; only then do they change the records or put a message in the outbox.
 * FormFault and TakeForm go together: the first judges a form and the second writes it into an
 * account without checking it again.
 */
#include <QRandomGenerator>
#include "server/Outbox.h"
#include "server/Rooms.h"
#include "server/Subjects.h"

namespace Rig {

// Takes 5 to 21 characters after an optional plus, starting with a digit: 12345 passes, 1234
// doesn't.
static bool IsMobileNumber(const QString& text) {
  static const QRegularExpression number(R"(^\+?[0-9][0-9 -]{4,20}$)");
  return number.match(text).hasMatch();
}

// Returns 0 for a good form, else the number to refuse with. own is null for a new account, which
// must bring a password; otherwise it is the account whose own email and name don't count as
// taken. Faults are tested in order, so a taken email is reported before a bad number.
int FormFault(Records& records, const QJsonObject& form, const Account* own) {
  enum { None, EmailTaken, NameTaken, Refused, BadNumber };
  const auto isTaken = [&](const QString& member) {
    const Account* bearer = records.FindBy(member, form[member].toString());
    return bearer && bearer != own;
  };
  const QString sms = form["sms"].toString();
  if (isTaken("email")) return EmailTaken;
  if (isTaken("nickName")) return NameTaken;
  if (!form["email"].toString().contains('@') || form["nickName"].toString().isEmpty()) return Refused;
  if (!own && form["pwd"].toString().isEmpty()) return Refused;
  if (own && own->IsGuest()) return Refused;
  return sms.isEmpty() || sms == "0" || IsMobileNumber(sms) ? None : BadNumber;
}

// Unlike a sign-in, the forms send the password as it was typed.
void TakeForm(Account& account, const QJsonObject& form) {
  account.profile = Joined(account.profile,
                           Picked(form, {"firstName", "lastName", "nickName", "birthday", "sms", "email", "gender", "country"}));
  // An empty password or photo leaves the stored one as it is.
  if (const QString password = form["pwd"].toString(); !password.isEmpty()) account.SetPassword(password);
  if (const QByteArray photo = Bytes(form["photo"]); !photo.isEmpty()) account.SetPhoto(photo);
}

static void Register(GameServer& server, const Request& request) {
  if (const int fault = FormFault(server.records, request.body, nullptr)) return request.Refuse(fault);
  // Added only once the form has passed, so a refusal leaves no account behind.
  Account& account = server.records.Add({}, {}, {});
  TakeForm(account, request.body);
  account.profile["photoVersion"] = 0;
  request.Reply(SignInReply(account, Custom));
  server.SignIn(request.phone, account);
}

static void OfferPassword(GameServer& server, const Request& request) {
  const Account* account = server.records.FindByEmail(request["email"].toString());
  if (!account) return request.Refuse(1);
  Outbox& outbox = server.Kept<Outbox>();
  // The upper bound is exclusive, so this is always six digits, 100000 to 999999.
  const QString password = QString::number(QRandomGenerator::system()->bounded(100'000, 1'000'000));
  // Kept as an offer: the account's own password isn't changed here, and a second request replaces
  // the first offer.
  outbox.offeredPasswords[account->uid] = password;
  outbox.Send({account->Email(), request["title"].toString() + '\n' + request["msg"].toString() + '\n' + password});
  request.Reply();
}

// The account is erased last, because ending the partnerships still needs it. sender is dangling
// after that, so the reply uses the copied uid. The loop walks a copy of the partners, so it holds
// even if ending a partnership changes the list.
static void Delete(GameServer& server, const Request& request, Account& sender) {
  const qint64 uid = sender.uid;
  if (Number(request["uid"]) != uid) return request.Refuse(1);
  LeaveRoom(server, uid);
  server.SignOut(request.phone);
  for (qint64 partner : QList(sender.partners)) EndPartnership(server, sender, *server.records.Find(partner));
  server.records.accounts.erase(uid);
  request.Reply({{"uid", uid}});
}

static void BindBoard(GameServer& server, const Request& request, Account& sender) {
  if (sender.IsGuest() || Number(request["uid"]) != sender.uid) return request.Refuse(1);
  // Every account is searched, the sender's included, so a serial number that is already bound
  // gets refused.
  for (const auto& [uid, account] : server.records.accounts)
    for (const QJsonValue board : account.boards)
      if (board["serialNumber"] == request["serialNumber"]) return request.Refuse(2);
  const QJsonObject board = Joined(Picked(request.body, {"device", "serialNumber", "vendor"}), {{"bindDate", Now()}});
  sender.boards << board;
  request.Reply(board);
}

void LearnAccounts(GameServer& server) {
  // Without std::ref, bind_front would store a copy of the server.
  server.Learn("registered", std::bind_front(Register, std::ref(server)));
  server.Learn("forgotPassword", std::bind_front(OfferPassword, std::ref(server)));
  server.Learn("deleteAccount", std::bind_front(Delete, std::ref(server)));
  server.Learn("addVydProduct", std::bind_front(BindBoard, std::ref(server)));
  server.Learn("getVydProducts", [](const Request& request, Account& sender) { request.Reply({{"products", sender.boards}}); });
  server.Learn("VerifyEmail", [&](const Request& request) {
    const QString to = request["ToMail"].toString();
    if (server.records.FindByEmail(to)) return request.Refuse(1);
    server.Kept<Outbox>().Send({to, request["Subject"].toString() + '\n' + request["Body"].toString()});
    request.Reply();
  });
  server.Learn("VerifySms", [&](const Request& request) {
    const QString to = request["ToPhone"].toString();
    if (!IsMobileNumber(to)) return request.Refuse(2);
    if (server.records.FindBy("sms", to)) return request.Refuse(1);
    server.Kept<Outbox>().Send({to, request["Body"].toString()});
    request.Reply();
  });
}

}  // namespace Rig
