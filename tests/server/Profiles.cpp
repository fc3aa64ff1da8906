/*
 * Answers the messages that read or change an account's profile, all registered by LearnProfiles.
 * Requests are checked first and refused with a code, so a refused one leaves the account as it
 * was; the changes go into the sender's own account, while reading works for others too.
 */
#include "server/Subjects.h"

namespace Rig {

static void TellPlayer(GameServer& server, const Request& request, Account& sender) {
  const Account* account = server.records.Find(Number(request["uid"]));
  if (!account) return request.Refuse(1);
  QJsonObject reply = Picked(account->profile, {"photoId", "photoVersion", "animation", "background", "effect", "theme", "coin"});
  reply = Joined(reply,
                 {{"uid", account->uid}, {"name", account->Name()}, {"photoType", 0}, {"location", account->profile["country"]}});
  // Find gives the stored account itself, so comparing addresses tells whether the sender asks
  // about himself; others don't get this member.
  if (account == &sender) reply["sms"] = sender.profile.value("sms");
  request.Reply(Joined(reply, Averages(server.records, account->uid)));
}

static void SendPhoto(GameServer& server, const Request& request, Account&) {
  const Account* account = server.records.Find(Number(request["uid"]));
  if (!account || account->photo.isEmpty()) return request.Refuse(1, Picked(request.body, {"uid", "photoId"}));
  request.Reply(Joined(Picked(account->profile, {"photoId", "photoVersion"}),
                       {{"uid", account->uid}, {"type", 0}, {"slotId", 0}, {"photo", Hex(account->photo)}}));
}

// The handler copies both strings, because the references point to temporaries of the call. With
// kind "theme" it reads themeName and stores it as theme in the profile.
static void LearnStyle(GameServer& server, const QString& message, const QString& kind, const QString& replyMember) {
  server.Learn(message, [kind, replyMember](const Request& request, Account& sender) {
    const QString name = request[kind + "Name"].toString();
    // The uid must be the sender's own, so nobody sets another's style.
    if (name.isEmpty() || Number(request["uid"]) != sender.uid) return request.Refuse(1);
    sender.profile[kind] = name;
    request.Reply({{"uid", sender.uid}, {replyMember, name}});
  });
}

void LearnProfiles(GameServer& server) {
  server.Learn("playerInfo", std::bind_front(TellPlayer, std::ref(server)));
  server.Learn("getUserPhoto", std::bind_front(SendPhoto, std::ref(server)));
  server.Learn("updatePhoto", [](const Request& request, Account& sender) {
    const QByteArray photo = Bytes(request["photo"]);
    if (photo.isEmpty() || sender.IsGuest()) return request.Refuse(1);
    sender.SetPhoto(photo);
    // Picked after SetPhoto, so the reply shows the values as they stand with the new photo.
    request.Reply(Picked(sender.profile, {"photoId", "photoVersion"}));
  });
  server.Learn("playerProfileEdit", [&](const Request& request, Account& sender) {
    // FormFault gives 0 for a good form; any other value is the code of the refusal, sent before
    // TakeForm changes anything.
    if (const int fault = FormFault(server.records, request.body, &sender)) return request.Refuse(fault);
    TakeForm(sender, request.body);
    request.Reply();
  });
  server.Learn("changePlayerInfo", [&](const Request& request, Account& sender) {
    const QString name = request["nickName"].toString();
    if (name.isEmpty()) return request.Refuse(1);
    // Keeping one's own name is allowed, so the bearer counts only if it is another account.
    if (const Account* bearer = server.records.FindBy("nickName", name); bearer && bearer != &sender) return request.Refuse(2);
    sender.profile["nickName"] = name;
    request.Reply({{"uid", sender.uid}, {"nickName", name}});
  });
  LearnStyle(server, "playerProfileTheme", "theme", "themeName");
  LearnStyle(server, "playerProfileAnimation", "animation", "animationName");
  LearnStyle(server, "playerProfileEffect", "effect", "effectName");
  LearnStyle(server, "playerProfileBackground", "background", "animationName");  // that is where the app reads it
}

}  // namespace Rig
