#include "net/results/GameOverMGR.h"
#include <QJsonArray>
#include <QJsonDocument>
#include "engine/Files.h"
#include "game/framework/GameEvents.h"
#include "game/framework/records/GameRecordMGR.h"
#include "net/QvNetworkController.h"
#include "net/rooms/JoinRoomController.h"
#include "net/rooms/RoomRows.h"
#include "net/servers/ServerStatus.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"

using namespace JsonNumbers;

namespace {

constexpr auto folder = "GameOver";
constexpr auto byteOrderMark = "\xEF\xBB\xBF";
constexpr double secondsBetweenUploads = 10;

enum UploadState { waiting = 0, uploaded = 2 };

QString FileOf(const QString& cid, const char* ending = ".dat") { return folder + ('/' + cid) + ending; }
QByteArray Compact(const QJsonObject& object) { return QJsonDocument(object).toJson(QJsonDocument::Compact); }

bool IsAnotherServer(const QString& address) {
  const ServerStatus& servers = *ServerStatus::Inst();
  if (address.isEmpty() || address == QvNetworkController::Inst()->game_ip) return false;
  return std::ranges::any_of(servers.lsServers, [&](const EntryStatus& entry) { return servers.getIP(entry.alias) == address; });
}

// A cid begins with its server's name, or with none where the game was set up without one.
bool IsForThisServer(const QString& cid, const QJsonObject& record) {
  const QString server = cid.section('.', 0, 0);
  return server.isEmpty() ? !IsAnotherServer(record["gameServerIP"].toString())
                          : server == ServerStatus::Inst()->curServerAlias();
}

}  // namespace

void GameOverMGR::Wake() {
  NetEventBase& gameOver = NetEventBase::Of(Rows::gameOver);
  gameOver.Listen(this, std::bind_front(&GameOverMGR::OnUploaded, this), [this, &gameOver](int code) {
    enum { alreadyThere = 2 };
    const QString cid = gameOver.Refusal()["cid"].toString();
    qInfo("gameOver_S2C : result %d , cid (%ls)", code, qUtf16Printable(cid));
    code == alreadyThere ? SaveAsUploaded(cid) : Rows::gameOver.errors.Warn(code);
  });
  connect(QvNetworkController::Inst(), &QvNetworkController::SignedIn, this, [this] {
    LoadDatas();
    UploadOne();
    CancelCall("procUpload");
    CallEvery("procUpload", secondsBetweenUploads, [this] { UploadOne(); });
  });
}

int GameOverMGR::getCheckSum(const QString& jsonC2SData, const QString& cid) {
  quint32 sum = 0;
  for (const char32_t character : (jsonC2SData + cid).toUcs4()) sum += character < 0x80 ? character : '?';
  return int(sum);
}

void GameOverMGR::Report(GameOverKind kind) {
  const Records& ranked = GameRecordMGR::Inst()->rankingRecords;
  if (!ServerStatus::Inst()->HasServer() || ranked.empty()) return;
  if (newestRecords != ranked) newestCids.clear();
  newestRecords = ranked;
  newestCids << AddData(UserMGR::Inst()->mainUser()->uid, QvNetworkController::Inst()->game_ip,
                        GameOverMessage::MakeC2SData(kind));
}

// A match reports its last leg and its total in the same second.
QString GameOverMGR::FreeCid(qint64 ownerUid) const {
  const QString start = ServerStatus::Inst()->createGameServerName + '.' + QString::number(ownerUid) + '.';
  for (QDateTime time = QDateTime::currentDateTime();; time = time.addSecs(1)) {
    const QString cid = start + time.toString("yyyyMMdd_HHmmss");
    if (!Files::Exists(FileOf(cid)) && !Files::Exists(FileOf(cid, ".data")) &&
        !std::ranges::count(lsDatas, cid, &GameOverEntry::cid))
      return cid;
  }
}

QString GameOverMGR::AddData(qint64 ownerUid, const QString& gameServerIP, QJsonObject request) {
  const QString cid = FreeCid(ownerUid);
  request["cid"] = cid;
  const QString body = QString::fromUtf8(Compact(request));
  const QJsonObject record = {{"ownerUID", ownerUid},         {"cid", cid},       {"jsonC2SData", body},
                              {"gameServerIP", gameServerIP}, {"state", waiting}, {"param", getCheckSum(body, cid)}};
  lsDatas.push_back({cid, record});
  Files::Save(FileOf(cid), byteOrderMark + Compact(record));
  return cid;
}

// Those that could not be stored are only here.
void GameOverMGR::LoadDatas() {
  std::erase_if(lsDatas, [](const GameOverEntry& entry) { return Files::Exists(FileOf(entry.cid)); });
  for (GameOverEntry& entry : lsDatas) entry.isUploading = false;
  for (const QString& name : Files::List(folder))
    if (name.endsWith(".dat")) LoadData(name.chopped(4));
}

void GameOverMGR::LoadData(const QString& cid) {
  const QByteArray bytes = Files::Read(FileOf(cid)).value_or("");
  if (bytes.isEmpty()) return;
  const QJsonObject record = QJsonDocument::fromJson(bytes).object();
  if (Int(record["param"]) != getCheckSum(record["jsonC2SData"].toString(), cid)) {
    qWarning("checksum error --->>> cid = %ls", qUtf16Printable(cid));
    if (Files::Write(FileOf(cid, ".datx"), bytes)) Files::Remove(FileOf(cid));
  } else {
    lsDatas.push_back({cid, record});
  }
}

void GameOverMGR::UploadOne() {
  if (!QvNetworkController::IsSignedIn() || UserMGR::Inst()->isGuest) return;
  for (GameOverEntry& entry : lsDatas) {
    if (!IsForThisServer(entry.cid, entry.record) || std::exchange(entry.isUploading, true)) continue;
    const QJsonDocument body = QJsonDocument::fromJson(entry.record["jsonC2SData"].toString().toUtf8());
    if (body.isObject()) return void(NetEventBase::Of(Rows::gameOver).SendC2S(body.object()));
    qWarning("The result %ls cannot be read", qUtf16Printable(entry.cid));
  }
}

void GameOverMGR::OnUploaded(const QJsonObject& reply) {
  if (reply.contains("logGameRefer")) SaveAsUploaded(reply["cid"].toString());
  TakeCoins(reply);
  JoinRoomController::Inst()->LockUIAtJoinGame(false);
}

void GameOverMGR::SaveAsUploaded(const QString& cid) {
  const auto entry = std::ranges::find(lsDatas, cid, &GameOverEntry::cid);
  if (entry == lsDatas.end()) return;
  entry->record["state"] = uploaded;
  Files::Write(FileOf(cid, ".data"), Compact(entry->record));
  Files::Remove(FileOf(cid));
  lsDatas.erase(entry);
}

void GameOverMGR::TakeCoins(const QJsonObject& reply) {
  const QJsonArray uids = reply["uids"].toArray(), awards = reply["AwardCoins"].toArray();
  const bool isNewest = newestCids.contains(reply["cid"].toString());
  UserInfo& self = *UserMGR::Inst()->mainUser();
  for (qsizetype index = 0; index < std::min(uids.size(), awards.size()); ++index) {
    const auto uid = Long(uids[index]);
    const auto coins = Int(awards[index]);
    if (!uid || !coins) continue;
    if (uid == self.uid) self.Coins = int(std::clamp<qint64>(qint64(self.Coins) + *coins, 0, INT_MAX));
    const auto record = std::ranges::find(newestRecords, *uid, &GameRecord::uid);
    if (isNewest && record != newestRecords.end()) (*record)->Award_Coin = *coins;
  }
  if (isNewest && !awards.isEmpty()) emit GameEvents::Get().CoinsAwarded();
}
