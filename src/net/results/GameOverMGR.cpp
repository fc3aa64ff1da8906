/*
 * Queues the results of games and sends them to the server until it confirms them. Report and
 * KeepSeries add entries through AddData; UploadOne sends at most one at a time, at sign-in and
 * then at intervals, passing over those that aren't due. Replies find their entry by cid, and may
 * bring coins for the players. The three cid members name entries that may yet be held back or
 * withdrawn, so whatever settles an entry's fate must keep them in step with the queue.
 */
#include "net/results/GameOverMGR.h"
#include <QJsonArray>
#include <QJsonDocument>
#include "engine/App.h"
#include "game/framework/GameEvents.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "net/QvNetworkController.h"
#include "net/rooms/JoinRoomController.h"
#include "net/rooms/RoomRows.h"
#include "net/servers/ServerStatus.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"

using namespace JsonNumbers;

namespace {

constexpr double secondsBetweenUploads = 10;
constexpr double longestWaitForOwner = 60;

// An address that isn't in the server list doesn't count as another server's, so a result that
// carries one is still sent here.
bool IsAnotherServer(const QString& address) {
  const ServerStatus& servers = *ServerStatus::Inst();
  if (address.isEmpty() || address == QvNetworkController::Inst()->game_ip) return false;
  return std::ranges::any_of(servers.lsServers, [&](const EntryStatus& entry) { return servers.getIP(entry.alias) == address; });
}

// A cid begins with its server's name, or with none where the game was set up without one.
bool IsForThisServer(const ResultQueue::GameOverEntry& result) {
  // A cid that begins "east.42" gives "east", which must be the current server's alias. One that
  // begins ".42" gives an empty name, and then the address kept with the result decides.
  const QString server = result.cid.section('.', 0, 0);
  return server.isEmpty() ? !IsAnotherServer(result.record["gameServerIP"].toString())
                          : server == ServerStatus::Inst()->curServerAlias();
}

}  // namespace

void GameOverMGR::Wake() {
  NetEventBase& gameOver = NetEventBase::Of(Rows::gameOver);
  gameOver.Listen(this, std::bind_front(&GameOverMGR::OnUploaded, this), [this, &gameOver](int code) {
    enum { alreadyThere = 2 };
    const QString cid = gameOver.Refusal()["cid"].toString();
    qInfo("gameOver_S2C : result %d , cid (%ls)", code, qUtf16Printable(cid));
    // A result that the server already has is as good as confirmed. Without this it would stay in
    // the queue and be sent again.
    code == alreadyThere ? queue.Confirm(cid) : gameOver.Warn(code);
  });
  connect(&App::Get(), &App::MayEnd, this, [this] { queue.SaveUnsaved(); });
  connect(QvNetworkController::Inst(), &QvNetworkController::SignedIn, this, [this] {
    queue.LoadDatas();
    UploadOne();
    CancelCall("procUpload");
    CallEvery("procUpload", secondsBetweenUploads, [this] { UploadOne(); });
  });
}

void GameOverMGR::Report(GameOverKind kind) {
  const Records& ranked = GameRecordMGR::Inst()->rankingRecords;
  if (!ServerStatus::Inst()->HasServer() || ranked.empty()) return;
  // A second report of the same ranking adds its cid to the first one's, so that TakeBack can
  // withdraw both. Another ranking starts the list afresh.
  if (newestRecords != ranked) newestCids.clear();
  newestRecords = ranked;
  newestCids << AddRanked(kind);
  // The report replaces what KeepSeries put aside. It is queued before the old entry goes, so
  // there is no moment when neither is there.
  ForgetSeries();
}

QString GameOverMGR::AddRanked(GameOverKind kind) {
  return AddData(UserMGR::Inst()->mainUser()->uid, QvNetworkController::Inst()->game_ip, GameOverMessage::MakeC2SData(kind));
}

void GameOverMGR::KeepSeries() {
  ForgetSeries();
  if (ServerStatus::Inst()->HasServer()) seriesCid = AddRanked(GameOverKind::Game);
}

void GameOverMGR::ForgetSeries() {
  if (!seriesCid.isEmpty()) queue.Forget(std::exchange(seriesCid, {}));
}

void GameOverMGR::TakeBack() {
  ForgetSeries();
  // Once the ranking has changed, the newest cids belong to an earlier one, and their results stay
  // in the queue.
  if (newestRecords != GameRecordMGR::Inst()->rankingRecords) return;
  for (const QString& cid : std::exchange(newestCids, {})) queue.Forget(cid);
  newestRecords.clear();
}

void GameOverMGR::ReportUnlessOwnerDoes() {
  Report(GameOverKind::Game);
  // With no cids the index is -1, for which value() gives an empty string, and nothing is held.
  heldCid = newestCids.value(newestCids.size() - 1);
  CancelCall("OwnerIsGone");
  CallLater("OwnerIsGone", longestWaitForOwner, [this] { OwnerIsGone(); });
}

void GameOverMGR::OwnerReports() {
  // After the wait heldCid is empty, so an owner's word that comes later than that no longer
  // withdraws the guest's result.
  if (!heldCid.isEmpty()) queue.Forget(std::exchange(heldCid, {}));
}

QString GameOverMGR::AddData(qint64 ownerUid, const QString& gameServerIP, QJsonObject request) {
  const QString cid = queue.FreeCid(ServerStatus::Inst()->createGameServerName + '.' + QString::number(ownerUid));
  // The cid goes into the message as well, since the replies are matched to the queue by it.
  request["cid"] = cid;
  queue.Add(cid, QJsonDocument(request).toJson(QJsonDocument::Compact), {{"ownerUID", ownerUid}, {"gameServerIP", gameServerIP}});
  return cid;
}

void GameOverMGR::UploadOne() {
  if (!QvNetworkController::IsSignedIn() || UserMGR::Inst()->isGuest) return;
  const auto isDue = [this](const ResultQueue::GameOverEntry& result) {
    // While GameMGR still has the result untold, it isn't sent, which leaves TakeBack time to
    // withdraw it.
    const bool isUntold = newestCids.contains(result.cid) && GameMGR::Inst()->IsResultUntold();
    return result.cid != heldCid && result.cid != seriesCid && !isUntold && IsForThisServer(result);
  };
  // The first readable result is sent and ends the loop. An unreadable one is logged, and the
  // queue is asked for another.
  while (const ResultQueue::GameOverEntry* result = queue.Next(isDue)) {
    const QJsonDocument body = QJsonDocument::fromJson(result->Body().toUtf8());
    if (body.isObject()) return void(NetEventBase::Of(Rows::gameOver).SendC2S(body.object()));
    qWarning("The result %ls cannot be read", qUtf16Printable(result->cid));
  }
}

void GameOverMGR::OnUploaded(const QJsonObject& reply) {
  // A reply without this field confirms nothing, so its result stays queued for a later round.
  if (reply.contains("logGameRefer")) queue.Confirm(reply["cid"].toString());
  TakeCoins(reply);
  JoinRoomController::Inst()->LockUIAtJoinGame(false);
}

void GameOverMGR::TakeCoins(const QJsonObject& reply) {
  const QJsonArray uids = reply["uids"].toArray(), awards = reply["AwardCoins"].toArray();
  const bool isNewest = newestCids.contains(reply["cid"].toString());
  UserInfo& self = *UserMGR::Inst()->mainUser();
  // The two arrays belong together by index, and the shorter one sets the end: five uids with
  // three awards give three rounds.
  for (qsizetype index = 0; index < std::min(uids.size(), awards.size()); ++index) {
    const auto uid = Long(uids[index]);
    const auto coins = Int(awards[index]);
    if (!uid || !coins) continue;
    // The sum is made in 64 bits, since 2147483000 and 1000 would overflow an int; here they end
    // at INT_MAX. A loss of 80 from 50 coins ends at 0.
    if (uid == self.uid) self.Coins = int(std::clamp<qint64>(qint64(self.Coins) + *coins, 0, INT_MAX));
    const auto record = std::ranges::find(newestRecords, *uid, &GameRecord::uid);
    // The same player may also be in an older result that is confirmed only now. Its award must
    // not replace the one on the newest ranking.
    if (isNewest && record != newestRecords.end()) (*record)->Award_Coin = *coins;
  }
  if (isNewest && !awards.isEmpty()) emit GameEvents::Get().CoinsAwarded();
}
