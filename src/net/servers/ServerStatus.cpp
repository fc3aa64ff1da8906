#include "net/servers/ServerStatus.h"
#include <QHostAddress>
#include <QJsonArray>
#include <QJsonDocument>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "net/QvNetworkController.h"
#include "players/JsonNumbers.h"
#include "players/UserFile.h"
#include "shell/Deployment.h"

namespace {

constexpr auto fileName = "servers.info";
constexpr int statusPort = 9080;
constexpr double probeLimit = 10;
constexpr double secondsUntilNotices = 2;
constexpr qint64 mostAnswerBytes = 1 << 20;

// In the order of the languages' ids.
constexpr const char* noticeMembers[] = {"msg_en", "msg_cn", "msg_tw", "msg_fn", "msg_de", "msg_jp", "msg_ko", "msg_sp"};

QJsonObject ListOf(const QString& address) {
  QUrl url("http://host/GameS/gs/test");
  url.setHost(address);
  url.setPort(statusPort);
  return {{"list", QJsonArray{QJsonObject{{"alias", "azure"}, {"release", true}, {"ip", address}, {"url", url.toString()}}}}};
}

QJsonObject ReadFile() {
  const QJsonDocument file = QJsonDocument::fromJson(Files::Read(fileName).value_or("{}"));
  if (!file.isObject()) qWarning() << fileName << "is no JSON object";
  return file.object();
}

}  // namespace

// Already here, as other residents ask whether a server is set when they wake.
ServerStatus::ServerStatus() { ReadOverrides(givenAddress.isEmpty() ? ReadFile() : ListOf(givenAddress)); }

void ServerStatus::UseServerAt(const QString& address) {
  givenAddress = address;
  if (!address.isEmpty()) Deployment::Override("HostPoint", address);  // the relay of live pictures runs beside it
}

void ServerStatus::ReadOverrides(const QJsonObject& file) {
  for (const QJsonValue given : file["list"].toArray()) {
    EntryStatus* entry = EntryOf(given["alias"].toString());
    if (!entry) continue;
    entry->url = given["url"].toString();
    entry->ip = given["ip"].toString();
    entry->isReleaseServer = given["release"].toBool(given["release"].toString().toLower() == "true");
  }
  for (auto [member, number] : {std::pair{"maintain_show_max_count", &iMaintain_show_max_count},
                                {"maintain_show_duration", &iMaintain_show_duration},
                                {"auto_connect_wait_sec", &autoConnectWaitSec}})
    *number = std::max(0, JsonNumbers::Int(file[member]).value_or(*number));
}

bool ServerStatus::isNetworking() {
  if (Device::Network() != Reachability::NotReachable) return true;
  const auto isOnThisMachine = [](const EntryStatus& entry) { return QHostAddress(entry.ip).isLoopback(); };
  return Inst() && !Device::Get().simulated && std::ranges::any_of(Inst()->lsServers, isOnThisMachine);
}

bool ServerStatus::HasServer() const {
  return std::ranges::any_of(lsServers, [](const EntryStatus& entry) { return !entry.ip.isEmpty(); });
}

bool ServerStatus::IsProbing() const { return std::ranges::any_of(lsServers, &EntryStatus::isProbing); }

EntryStatus* ServerStatus::EntryOf(const QString& alias) {
  const auto entry = std::ranges::find(lsServers, alias, &EntryStatus::alias);
  return entry == lsServers.end() ? nullptr : &*entry;
}

const EntryStatus* ServerStatus::EntryAt(const QString& address) const {
  const auto entry = std::ranges::find(lsServers, address, &EntryStatus::ip);
  return address.isEmpty() || entry == lsServers.end() ? nullptr : &*entry;
}

QString ServerStatus::getIP(const QString& alias) const {
  const auto entry = std::ranges::find(lsServers, alias, &EntryStatus::alias);
  return entry == lsServers.end() ? "127.0.0.1" : entry->ip;
}

bool ServerStatus::isMaintainingServer(const QString& address) const {
  return EntryAt(address) && EntryAt(address)->isMaintain();
}

const EntryStatus* ServerStatus::curServer() const {
  return isNetworking() ? EntryAt(QvNetworkController::Inst()->game_ip) : nullptr;
}

void ServerStatus::DoQueryServerStatus() {
  for (EntryStatus& entry : lsServers)
    if (!entry.ip.isEmpty() && !entry.url.isEmpty() && !entry.isProbing) Probe(entry);
  CallLater("WaitAll", secondsUntilNotices, [this] { ShowMaintain(); });
}

void ServerStatus::Probe(EntryStatus& entry) {
  if (!web) web = new QNetworkAccessManager(this);
  QNetworkRequest request{QUrl(entry.url)};
  request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
  request.setHeader(QNetworkRequest::ContentLengthHeader, 0);
  QNetworkReply* reply = web->post(request, static_cast<QIODevice*>(nullptr));  // with a body Qt overlooks the limit
  reply->setReadBufferSize(mostAnswerBytes + 1);                                // or it reads on, faster than it tells
  entry.isProbing = true;

  const QString limit = "GiveUp " + entry.alias;
  CallLater(limit, probeLimit, [reply] { reply->abort(); });
  connect(reply, &QNetworkReply::readyRead, this, [reply] {
    if (reply->bytesAvailable() > mostAnswerBytes) reply->abort();
  });
  connect(reply, &QNetworkReply::finished, this, Bound([this, &entry, reply, limit, sentAt = Clock::Micros()] {
            CancelCall(limit);
            reply->deleteLater();
            entry.isProbing = false;
            if (reply->error() == QNetworkReply::NoError)
              OnResponse(entry, int((Clock::Micros() - sentAt) / 1000), reply->readAll());
            else
              qInfo().noquote() << "Status of" << entry.url << ":" << reply->errorString();
          }));
}

void ServerStatus::OnResponse(EntryStatus& entry, int milliseconds, const QByteArray& body) {
  entry.iTestSpeed = std::max(1, milliseconds);
  qInfo().noquote() << "Status of" << entry.url << ":" << entry.getSpeed() << Packet::Loggable(body);

  const QJsonObject answer = QJsonDocument::fromJson(body).object();
  if (NetEventBase::Text(answer["rs"]) == "0") {
    entry.OnlinePlayerCount = JsonNumbers::Int(answer["online"]).value_or(entry.OnlinePlayerCount);
    if (entry.isReleaseServer)  // passwords go where an announcement points
      for (const QJsonValue notice : answer["list"].toArray()) TakeNotice(notice.toObject());
  }
  UpdateRows();
}

void ServerStatus::TakeNotice(const QJsonObject& notice) {
  for (QString item : notice["param_list"].toString().split(';')) {
    if (item.contains("changeIP=")) {
      item.remove("changeIP=");
      changeIP(item.section(',', 0, 0), item.section(',', 1, 1));
    } else if (EntryStatus* entry = item.contains("fix=") ? EntryOf(item.remove("fix=")) : nullptr) {
      entry->maintain_msgs.clear();
      for (const char* member : noticeMembers) entry->maintain_msgs << notice[member].toString();
    }
  }
}

void ServerStatus::changeIP(const QString& alias, const QString& address) {
  EntryStatus* entry = EntryOf(alias);
  if (!entry || entry->ip == address || !AsynchronousClient::IsLiteralAddress(address)) return;
  qInfo().noquote() << "The server" << alias << "has moved from" << entry->ip << "to" << address;
  if (!entry->ip.isEmpty() && UserFile::getLastGameServerIP() == entry->ip) UserFile::setLastGameServerIP(address);
  entry->ip = address;
}
