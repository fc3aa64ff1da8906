/*
 * Answers questions about server status, versions, content and notices from values held in
 * GameServer. The Announce methods and AddNotice change those values, and the handlers read them
 * at each request, so a change shows from the next question on. Only a new content address is also
 * pushed to the apps.
 */
#include "server/Subjects.h"

namespace Rig {

// The other languages get their code in front, so that a test sees which one was taken.
static QJsonObject InAllLanguages(const QString& text) {
  QJsonObject texts = {{"msg_en", text}};
  // "Hello" becomes "[de] Hello" under msg_de, while msg_en keeps it plain.
  for (const QString code : {"cn", "tw", "fn", "de", "jp", "ko", "sp"}) texts["msg_" + code] = '[' + code + "] " + text;
  return texts;
}

void GameServer::AnnounceMaintenance(const QString& alias, const QString& text) {
  statusNotices << Joined(InAllLanguages(text), {{"param_list", "fix=" + alias}});
}

void GameServer::AnnounceAddress(const QString& alias, const QString& address) {
  statusNotices << Joined(InAllLanguages({}), {{"param_list", "changeIP=" + alias + ',' + address}});
}

void GameServer::AnnounceContent(const QString& url) {
  contentUrl = url;
  // An empty address is stored for later requests but not pushed.
  if (url.isEmpty()) return;
  for (Phone* phone : Apps()) phone->Push("getUpdateDataRootPath", {{"path", url}});
}

void GameServer::AddNotice(const QString& text, int seconds) {
  // Ids count from 1 in the order of adding, so they stay unique as long as no notice is removed.
  notices << Joined(InAllLanguages(text),
                    {{"id", notices.size() + 1}, {"type", 0}, {"repeat_count", 1}, {"duration", seconds}, {"param_list", ""}});
}

void LearnServices(GameServer& server) {
  server.LearnPage("/GameS/gs/test", [&](const WebRequest&) {
    // Phones that are connected but not signed in have no positive uid and don't count.
    const qint64 online = std::ranges::count_if(server.Phones(), [](const Phone* phone) { return phone->uid > 0; });
    return WebAnswer::Json({{"rs", "0"}, {"online", online}, {"list", server.statusNotices}});
  });
  server.Learn("getAppVersion", [&](const Request& request) { request.Reply(server.versions); });
  server.Learn("getUpdateDataRootPath", [&](const Request& request) { request.Reply({{"path", server.contentUrl}}); });
  server.Learn("announcement", [&](const Request& request) { request.Reply({{"list", server.notices}}); });
  server.Learn("androidBleScanMode", [](const Request& request) { request.Reply(); });
}

}  // namespace Rig
