/*
 * Carries out the pilot's "server" lines, which set up and observe the servers that the app talks
 * to. The words are looked up in a table of functions, and the one found gets the game server and
 * the words; PilotServer::Settle() then ends the line. The word at 0 is the command itself, so
 * arguments start at 1. Some functions prepare accounts or answers for later, others act on the
 * connected apps at once or print what has arrived. The party has services of its own beside the
 * game server.
 */
#include "pilot/PilotLine.h"
#include "pilot/PilotParty.h"
#include "pilot/PilotServer.h"
#include "server/Outbox.h"
#include "server/Rooms.h"
#include "server/party/PartyServices.h"

namespace {

using Rig::GameServer;
using Rig::Phone;

// Joined before unquoting, so that a text may run over several words.
QString Rest(const PilotWords& words, int first) { return PilotWords::Unquoted(words.mid(first).join(' ')); }

// Waits until an app is connected, as it may still be on its way, and then asks for the list anew.
QList<Phone*> ConnectedApps(GameServer& server) {
  if (!Pilot::Get().WaitFor([&] { return !server.Apps().isEmpty(); })) Pilot::Fail("the app isn't connected to the server");
  return server.Apps();
}

void Off(GameServer& server, const PilotWords& words) {
  if (words.size() == 1) return server.CloseAll();
  if (!server.OpenAliases().contains(words[1])) Pilot::Fail(words[1] + " doesn't run");
  server.Close(words[1]);
}

void AddAccount(GameServer& server, const PilotWords& words) {
  const QString email = words.Word(1);
  if (server.records.FindByEmail(email)) Pilot::Fail("there is an account " + email + " already");
  // The account exists before its settings are read, so a bad setting fails the line but leaves
  // the account there.
  Rig::Account& account = server.records.Add(email, PilotWords::Unquoted(words.Word(2)), email.section('@', 0, 0));
  for (const QString& setting : words.mid(3)) {
    // Just the first = divides: name=a=b sets the name to a=b.
    const QString name = setting.section('=', 0, 0), value = PilotWords::Unquoted(setting.section('=', 1));
    if (name == "name")
      account.profile["nickName"] = value;
    else if (name == "country")
      account.profile["country"] = value;
    else if (name == "photo")
      account.SetPhoto(PilotServer::Jpeg(value));
    else if (name == "consent")
      account.consent = value.toInt();
    else
      Pilot::Fail("an account has no " + name);
  }
}

void AnswerPartyCall(const QString& method, const QString& answer) {
  if (!PilotParty::Services().Answer(method, answer)) Pilot::Fail(method + " can't be answered with " + answer);
}

// The dot is tested first, so a dotted method goes to the party services whatever the answer is,
// "never" included. For other messages, { begins a whole body, and what is none of the three words
// is taken as a number: 3 becomes {"rs": 3}.
void Answer(GameServer& server, const PilotWords& words) {
  const QString message = words.Word(1), answer = words.Word(2);
  if (message.contains('.')) return AnswerPartyCall(message, answer);
  if (answer == "never") return server.AnswerNever(message);
  if (answer == "late") return server.AnswerLate(message);
  if (answer == "lost") return server.LoseAnswer(message);
  server.Answer(message, answer.startsWith('{') ? PilotServer::Body(words) : QJsonObject{{"rs", words.Number(2)}});
}

void Push(GameServer& server, const PilotWords& words) {
  const QJsonObject body = words.size() > 2 ? PilotServer::Body(words) : QJsonObject();
  for (Phone* phone : ConnectedApps(server)) phone->Push(words.Word(1), body);
}

// Settles first, so that requests under way can still arrive. Words after the command filter by
// name, a request's being cut at _C2S; without them everything is printed, the game server's
// requests before the party's calls.
void Got(GameServer& server, const PilotWords& words) {
  PilotServer::Settle();
  for (const Rig::Message& request : server.TakeRequests())
    if (words.size() == 1 || words.contains(request.name.section("_C2S", 0, 0))) Pilot::Get().Print(request.Line());
  if (!PilotParty::IsInUse()) return;
  for (const QString& call : PilotParty::Services().TakeCalls())
    if (words.size() == 1 || words.contains(call.section(' ', 0, 0))) Pilot::Get().Print(call);
}

void Release(GameServer& server, const PilotWords&) {
  server.Release();
  if (PilotParty::IsInUse()) PilotParty::Services().Release();
}

void Kick(GameServer& server, const PilotWords& words) {
  const Rig::Account* account = server.records.FindByEmail(words.Word(1));
  // The next line dereferences the pointer, so this relies on Pilot::Fail() not returning.
  if (!account) Pilot::Fail("there is no account " + words[1]);
  PilotParty::Services().SignInElsewhere(*account);
}

void Frames(GameServer& server, const PilotWords& words) {
  // The position becomes the enum's value, "cut" being 1, so these words must stay in the order of
  // Phone::Delivery.
  const qsizetype how = QStringList{"whole", "cut", "joined"}.indexOf(words.Word(1));
  if (how < 0) Pilot::Fail("frames are whole, cut or joined");
  server.SetDelivery(Phone::Delivery(how));
}

void Bytes(GameServer& server, const PilotWords& words) {
  // fromHex() skips what isn't a hex digit, so the bytes may have blanks between them: 00 1f gives
  // two.
  for (Phone* phone : ConnectedApps(server)) phone->Write(QByteArray::fromHex(Rest(words, 1).toLatin1()));
}

void Drop(GameServer& server, const PilotWords&) {
  for (Phone* phone : ConnectedApps(server)) phone->HangUp();
}

// The app learns the new address from the other server's status.
void Move(GameServer& server, const PilotWords& words) {
  const QString alias = words.Word(1);
  const QHostAddress fresh = GameServer::OwnAddress(alias == "ali" ? 2 : 3);
  if (!server.OpenAliases().contains(alias)) Pilot::Fail(alias + " doesn't run");
  // Opened before it is announced, so that an app which follows the announcement finds the server
  // listening.
  if (const QString error = server.Open(alias, fresh); !error.isEmpty()) Pilot::Fail(error);
  server.AnnounceAddress(alias, fresh.toString());
}

// Taking the letters empties the outbox, so the next such line prints just newer ones. Line breaks
// in a text become blanks, which keeps each letter on one line.
void Mails(GameServer& server, const PilotWords&) {
  PilotServer::Settle();
  for (const Rig::Letter& letter : std::exchange(server.Kept<Rig::Outbox>().letters, {}))
    Pilot::Get().Print(letter.to + ' ' + letter.text.simplified());
}

const std::map<QString, void (*)(GameServer&, const PilotWords&)> commands = {
    {"on", [](GameServer&, const PilotWords&) { PilotServer::SwitchOn(); }},
    {"off", Off},
    {"on party", [](GameServer&, const PilotWords&) { PilotParty::SwitchOn(); }},
    {"off party", [](GameServer&, const PilotWords&) { PilotParty::SwitchOff(); }},
    {"drop party", [](GameServer&, const PilotWords&) { PilotParty::Services().HangUp(); }},
    {"account", AddAccount},
    {"answer", Answer},
    {"release", Release},
    {"kick", Kick},
    {"push", Push},
    {"got", Got},
    {"frames", Frames},
    {"bytes", Bytes},
    {"drop", Drop},
    {"silent", [](GameServer& server, const PilotWords&) { server.isSilent = true; }},
    {"move", Move},
    {"coin",
     [](GameServer& server, const PilotWords& words) {
       // The number is read now and kept in the function, which outlives the words.
       server.Kept<Rig::Rooms>().tossCoin = [coin = int(words.Number(1))] { return coin; };
     }},
    {"mails", Mails},
    {"maintenance",
     [](GameServer& server, const PilotWords& words) { server.AnnounceMaintenance(words.Word(1), Rest(words, 2)); }},
    {"notice", [](GameServer& server, const PilotWords& words) { server.AddNotice(Rest(words, 2), int(words.Number(1))); }},
};

const PilotLine line("server", [](Pilot&, const PilotWords& words) {
  // The whole line is tried before its first word: "off party" has an entry of its own, while "off
  // ali" falls back to "off", which reads the alias itself.
  const auto command = commands.find(commands.contains(words.join(' ')) ? words.join(' ') : words.Word(0));
  if (command == commands.end()) Pilot::Fail("the server knows no \"" + words[0] + '"');
  command->second(PilotServer::Get(), words);
  PilotServer::Settle();
});

}  // namespace
