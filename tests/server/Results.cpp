/*
 * Takes the report of a game, stores it, awards coins and then ends or closes the room it was
 * played in. A report is known by its cid, while an online game is known by its room and leg,
 * since several phones report it under cids of their own. Of those reports one keeps its
 * recordList, and AwardCoins goes by that list.
 */
#include "server/Rooms.h"
#include "server/Subjects.h"

namespace Rig {

constexpr int winnerCoins = 10, playerCoins = 2, alreadyThere = 2;

// True if a stored result has the same values under all the names in members.
static bool Holds(const Records& records, const QJsonObject& members) {
  return std::ranges::any_of(records.results,
                             [&](const QJsonValue& known) { return Picked(known.toObject(), members.keys()) == members; });
}

// When the owner of an online game leaves, every phone reports it. A phone that was cut off at the last dart knows of no winner.
static void CountOnce(Records& records, QJsonObject& result) {
  const QStringList game = {"roomID", "leg_index", "is_OnlineGame"};
  for (QJsonValueRef entry : records.results) {
    QJsonObject known = entry.toObject();
    // Reports without their list no longer count, so they are passed over.
    if (!known.contains("recordList") || Picked(known, game) != Picked(result, game)) continue;
    // The new report loses its list unless it is finished and the stored one isn't. In that case
    // the stored one loses it, which takes back no coins: an unfinished game earned none.
    if (Number(known["game_finished"]) == 1 || Number(result["game_finished"]) != 1) return void(result.remove("recordList"));
    known.remove("recordList");
    // known is a copy; this writes it back into the array.
    entry = known;
  }
}

static QJsonObject AwardCoins(Records& records, const QJsonObject& result) {
  QJsonArray uids, coins;
  for (const QJsonValue record : result["recordList"].toArray()) {
    Account* account = records.Find(Number(record["uid"]));
    if (!account || account->IsGuest() || Number(result["game_finished"]) != 1) continue;
    // The first in the ranking gets 10 and the others 2. After a draw between two they get 2 each.
    const int award = account->uid == Number(result["rank"][0]) && record["isDraw"] != true ? winnerCoins : playerCoins;
    account->profile["coin"] = account->profile.value("coin").toInt() + award;
    uids << account->uid;
    coins << award;
  }
  // Both arrays have the same order, so each award belongs to the uid at its index.
  return {{"uids", uids}, {"AwardCoins", coins}};
}

// When it was played: a phone may send it days later. The last part of its id has the phone's time.
static QString DateOf(const QJsonValue& cid) {
  // Takes what follows the last dot. If that isn't a time in this form, the time of arrival is
  // used.
  const QDateTime played = QDateTime::fromString(cid.toString().section('.', -1), "yyyyMMdd_HHmmss");
  return played.isValid() ? Written(played) : Now();
}

static void TakeResult(GameServer& server, const Request& request, Account& sender) {
  Records& records = server.records;
  const QJsonObject names = Picked(request.body, {"cid", "roomID"});
  if (request["cid"].toString().isEmpty()) return request.Refuse(1, names);
  // The cid alone decides, so a phone that repeats a report gets code 2 and no second award.
  if (Holds(records, Picked(names, {"cid"}))) return request.Refuse(alreadyThere, names);

  QJsonObject result = Joined(request.body, {{"date", DateOf(request["cid"])}});
  const bool isOnline = Number(request["is_OnlineGame"]) == 1;
  // Must come before the result is stored, or it would be compared with itself.
  if (isOnline) CountOnce(records, result);
  records.results << result;
  request.Reply(Joined(Joined(names, AwardCoins(records, result)), {{"logGameRefer", records.results.size()}}));

  Room* room = server.Kept<Rooms>().Find(request["roomID"]);
  // The result stays stored even without a room, as for a local game under an id of the phone's
  // own. Only someone in the room can change its stage.
  if (!room || !room->Has(sender.uid)) return;
  // An online room stays listed as Over; a local one stays as it is unless the report asks to
  // close it.
  if (isOnline)
    SetStage(server, *room, Room::Stage::Over);
  else if (Number(request["closeRoom"]) == 1)
    CloseRoom(server, *room, sender.uid);
}

void LearnResults(GameServer& server) { server.Learn("gameOver", std::bind_front(TakeResult, std::ref(server))); }

}  // namespace Rig
