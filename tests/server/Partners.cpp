/*
 * Keeps the mutual partner lists of accounts and answers the messages about them. Ask notes an
 * open question and pushes it to the other phone; Respond uses it up and either calls MakePartners
 * or tells the inviter no. AddByCode reaches MakePartners without a question. MakePartners and
 * EndPartnership change both accounts and push to both sides, so the lists stay symmetrical.
 */
#include <set>
#include "server/Rooms.h"
#include "server/Subjects.h"

namespace Rig {

constexpr qsizetype mostPartners = 7;

// Pairs are {asker, asked}, so a question in the other direction is a separate one. Asking twice
// leaves one entry, which one answer settles.
struct OpenQuestions : std::set<std::pair<qint64, qint64>> {};  // who has asked whom

// The phone is tested first: somebody who has lost his link counts as 0 even while his room still
// has him playing.
static int Presence(GameServer& server, qint64 uid) {
  return !server.PhoneOf(uid) ? 0 : server.Kept<Rooms>().IsPlaying(uid) ? 2 : 1;
}

static QJsonObject Entry(GameServer& server, const Account& account) {
  return Joined(Picked(account.profile, {"photoId", "nickName"}),
                {{"uid", account.uid}, {"status", QString::number(Presence(server, account.uid))}});
}

// The order of arguments matters, since only the second account is tested for being a guest; Ask
// and Respond both pass the asker first. The limit must be checked here, because MakePartners
// doesn't check it: with 6 partners one more fits, with 7 none.
static bool CanBePartners(const Account& one, const Account& other) {
  return one.uid != other.uid && !other.IsGuest() && std::max(one.partners.size(), other.partners.size()) < mostPartners;
}

void TellPresence(GameServer& server, qint64 uid) {
  if (const Account* account = server.records.Find(uid))
    for (qint64 partner : account->partners)
      server.PushTo(partner, "partnerStatus", {{"uid", uid}, {"status", Presence(server, uid)}});
}

void MakePartners(GameServer& server, Account& one, Account& other) {
  for (const auto& [account, partner] : {std::pair(&one, &other), std::pair(&other, &one)}) {
    // AddByCode doesn't refuse people who are partners already, so this test is what prevents a
    // second entry; the date below is renewed all the same.
    if (!account->partners.contains(partner->uid)) account->partners << partner->uid;
    account->partnerHistory[partner->uid] = Now();
    server.PushTo(account->uid, "addPartnerResponse", {{"partner", Entry(server, *partner)}});
  }
}

void EndPartnership(GameServer& server, Account& one, Account& other) {
  for (const auto& [account, partner] : {std::pair(&one, &other), std::pair(&other, &one)}) {
    // partnerHistory is left alone, so getPartnersHistory goes on listing a former partner.
    account->partners.removeAll(partner->uid);
    server.PushTo(account->uid, "removePartner", {{"friendUid", partner->uid}});
    const Room* room = server.Kept<Rooms>().Of(account->uid);
    // The one who sits in the other's room has to leave it, while the owner stays; online rooms
    // aren't touched.
    if (room && !room->IsOnline() && room->owner == partner->uid) LeaveRoom(server, account->uid);
  }
}

// A former partner is asked again by his uid in place of the address.
static void Ask(GameServer& server, const Request& request, Account& sender) {
  enum { Unknown = 1, Already, Impossible };
  Account* asked = server.records.FindByEmail(request["email"].toString());
  if (!asked) asked = server.records.Find(Number(request["email"]));
  if (!asked) return request.Refuse(Unknown);
  if (sender.partners.contains(asked->uid)) return request.Refuse(Already);
  if (!CanBePartners(sender, *asked) || !server.PhoneOf(asked->uid)) return request.Refuse(Impossible);
  server.Kept<OpenQuestions>().insert({sender.uid, asked->uid});
  request.Reply();
  server.PushTo(asked->uid, "addPartnerRequest", {{"inviter", sender.uid}, {"nickName", sender.Name()}});
}

static void Respond(GameServer& server, const Request& request, Account& sender) {
  Account* inviter = server.records.Find(Number(request["inviterUid"]));
  // erase gives 0 when this inviter has not asked this sender, so an unasked or repeated answer is
  // refused. The question is used up whatever the flag says.
  if (!inviter || !server.Kept<OpenQuestions>().erase({inviter->uid, sender.uid})) return request.Refuse(1);
  const bool agrees = Number(request["flag"]) == 0;
  // Checked again, as either list may have filled up since the question. The sender gets no reply
  // of his own here: MakePartners pushes addPartnerResponse to both.
  if (agrees && CanBePartners(*inviter, sender)) return MakePartners(server, sender, *inviter);
  // A plain no is answered with 0, an agreement that can't be kept with 1; the inviter is told 1
  // in both cases.
  request.Refuse(agrees ? 1 : 0);
  server.PushTo(inviter->uid, "addPartnerResponse", {{"rs", 1}});
}

// Whoever shows his code has agreed.
static void AddByCode(GameServer& server, const Request& request, Account& sender) {
  Account* shown = server.records.FindByEmail(request["inviter_email"].toString());
  if (!shown || shown->uid != Number(request["inviter_uid"]) || !CanBePartners(sender, *shown)) return request.Refuse(1);
  // The reply goes out before MakePartners, so the sender has it ahead of the pushed
  // addPartnerResponse.
  request.Reply({{"inviter_uid", shown->uid},
                 {"inviter_email", shown->Email()},
                 {"inviter_name", shown->Name()},
                 {"invitee_uid", sender.uid},
                 {"invitee_email", sender.Email()},
                 {"invitee_name", sender.Name()}});
  MakePartners(server, sender, *shown);
}

void LearnPartners(GameServer& server) {
  server.Learn("addPartner", std::bind_front(Ask, std::ref(server)));
  server.Learn("addPartnerResponse", std::bind_front(Respond, std::ref(server)));
  server.Learn("addPartnerByQRCode", std::bind_front(AddByCode, std::ref(server)));
  server.Learn("removePartner", [&](const Request& request, Account& sender) {
    Account* partner = server.records.Find(Number(request["partnerUid"]));
    partner&& sender.partners.contains(partner->uid) ? EndPartnership(server, sender, *partner) : request.Refuse(1);
  });
  server.Learn("searchPartner", [&](const Request& request, Account&) {
    const Account* found = server.records.FindByEmail(request["email"].toString());
    if (!found) return request.Refuse(1);
    request.Reply(Joined(Entry(server, *found), {{"photo", Hex(found->photo)}, {"isOnline", Presence(server, found->uid) > 0}}));
  });
  server.Learn("getPartnersList", [&](const Request& request, Account& sender) {
    QJsonArray list;
    for (qint64 uid : sender.partners)
      if (const Account* partner = server.records.Find(uid)) list << Entry(server, *partner);
    request.Reply({{"list", list}});
  });
  server.Learn("getPartnersHistory", [&](const Request& request, Account& sender) {
    QJsonArray list;
    for (const auto& [uid, date] : sender.partnerHistory.asKeyValueRange())
      if (const Account* partner = server.records.Find(uid)) list << Joined(Entry(server, *partner), {{"addDate", date}});
    request.Reply({{"list", list}});
  });
  server.onPresence.push_back([&](qint64 uid, bool) { TellPresence(server, uid); });
}

}  // namespace Rig
