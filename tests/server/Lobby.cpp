/*
 * Answers the lobby's two requests for a list of players. List goes through all accounts, keeps
 * those that have a phone here and match the search and the view, and makes a Row of each, with
 * its room if one is waiting. The numbers of View are those of the request's viewType.
 */
#include "server/Rooms.h"
#include "server/Subjects.h"

namespace Rig {

enum View { All, Random, SameCountry, ByRating, FormerPartners, Partners, Team };

static QJsonObject Row(GameServer& server, const Account& account) {
  const QJsonObject row = {{"uid", account.uid},
                           {"name", account.Name()},
                           {"location", account.profile["country"].toString()},
                           {"connection", 10},
                           {"breakCount", 0},
                           {"play", 10},
                           {"rating", Averages(server.records, account.uid).value("Rating")}};
  const Room* room = server.Kept<Rooms>().Of(account.uid);
  // Only an online room that is still waiting is shown; otherwise the player appears without one.
  if (!room || !room->IsOnline() || room->stage != Room::Stage::Waiting) return row;
  return Joined(row, Picked(room->Record(), {"roomId", "select", "gameSetting", "bull"}));
}

static bool IsInView(int view, const Account& viewer, const Account& other) {
  switch (view) {
    case SameCountry: return other.profile["country"] == viewer.profile["country"];
    case FormerPartners: return viewer.partnerHistory.contains(other.uid);
    case Partners: return viewer.partners.contains(other.uid);
    // All, Random, ByRating and unknown numbers show everybody. Team shows nobody, so the viewer
    // finds at most himself there.
    default: return view != Team;
  }
}

// The viewer is in every view, and found by a search like anybody else.
static QJsonObject List(GameServer& server, const Account& viewer, int view, const QString& search) {
  std::vector<QJsonObject> rows;
  for (const auto& [uid, account] : server.records.accounts) {
    // Part of the name is enough, in any case, but an address must match whole. A request without
    // searchName finds everybody.
    const bool isFound = account.Name().contains(search, Qt::CaseInsensitive) || search == account.Email();
    if (server.PhoneOf(uid) && !account.IsGuest() && isFound && (uid == viewer.uid || IsInView(view, viewer, account)))
      rows.push_back(Row(server, account));
  }
  // Merely the reverse order of the accounts, so a test gets the same list each time.
  if (view == Random) std::ranges::reverse(rows);
  if (view == ByRating)
    std::ranges::stable_sort(rows, std::greater(), [](const QJsonObject& row) { return row["rating"].toDouble(); });
  QJsonArray list;
  for (const QJsonObject& row : rows) list << row;
  return {{"viewType", view}, {"userList", list}};
}

void LearnLobby(GameServer& server) {
  server.Learn("onlineLobbyList", [&](const Request& request, Account& sender) {
    request.Reply(List(server, sender, Number(request["viewType"]), request["searchName"].toString()));
  });
  server.Learn("findUserForOnlineLobbyList", [&](const Request& request, Account& sender) {
    request.Reply(List(server, sender, All, request["findValue"].toString()));
  });
}

}  // namespace Rig
