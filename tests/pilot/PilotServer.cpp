#include "pilot/PilotServer.h"
#include <QBuffer>
#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QFile>
#include <QJsonDocument>
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "net/NetworkState.h"
#include "server/Outbox.h"
#include "shell/Deployment.h"

namespace {

constexpr auto listFile = "servers.info";
const QStringList aliases = {"ali", "azure"};

struct Own : QObject {
  Own() : QObject(QCoreApplication::instance()) {}
  ~Own() override {
    if (isInUse) QFile::remove(folder + '/' + listFile);  // its addresses end with this process
  }

  const QString folder = Files::DataFolder();
  bool isInUse = false;
  Rig::GameServer server;
};

QPointer<Own> own;

Own* Present() {
  if (own && own->folder != Files::DataFolder()) delete own;
  return own;
}

void GiveAddresses() {
  QJsonArray list;
  for (const QString& alias : aliases) {
    const QString ip = own->server.AddressOf(alias).toString();
    const QString url = QString("http://%1:%2/GameS/gs/test").arg(ip).arg(Rig::statusPort);
    list << QJsonObject{{"alias", alias}, {"release", true}, {"ip", ip}, {"url", url}};
  }
  if (!Files::Write(listFile, QJsonDocument(QJsonObject{{"list", list}}).toJson()))
    Pilot::Fail("the server list can't be written");
  own->isInUse = true;
}

const PilotAwait updates([] {
  if (Present()) own->server.Update();
});

const PilotSetUp dropFormerPhones([] { Present(); });

}  // namespace

Rig::GameServer& PilotServer::Get() {
  if (!Present()) own = new Own;
  return own->server;
}

bool PilotServer::IsInUse() { return Present() && own->isInUse; }

bool PilotServer::HasInFlight() { return Present() && own->server.HasInFlight(); }

void PilotServer::Settle() {
  constexpr int quietFrames = 3;
  const QDeadlineTimer deadline(std::chrono::minutes(1));
  for (int quiet = 0; quiet < quietFrames; Pilot::Get().Frame()) {
    quiet = HasInFlight() ? 0 : quiet + 1;
    if (deadline.hasExpired()) Pilot::Fail("the server doesn't come to rest");
  }
}

QJsonObject PilotServer::Body(const PilotWords& words) {
  const QJsonDocument body = QJsonDocument::fromJson(words.whole.mid(words.whole.indexOf('{')).toUtf8());
  if (!body.isObject()) Pilot::Fail("the body is no JSON object");
  return body.object();
}

QByteArray PilotServer::Jpeg(const QString& file) {
  constexpr int side = 512, quality = 51;
  QImage picture(file);
  if (picture.isNull()) Pilot::Fail(file + " is no picture");
  if (std::max(picture.width(), picture.height()) > side) picture = picture.scaled(side, side, Qt::KeepAspectRatio);
  QBuffer jpeg;
  picture.save(&jpeg, "JPEG", quality);
  return jpeg.data();
}

QString PilotServer::LastCode() {
  Settle();
  const QString code = Get().Kept<Rig::Outbox>().lastCode;
  if (code.isEmpty()) Pilot::Fail("the server has sent no code");
  return code;
}

void PilotServer::SwitchOn() {
  Rig::GameServer& server = Get();
  server.isSilent = false;
  if (const QByteArray key = QByteArray::fromHex(Deployment::Text("scramblerKey").toLatin1()); key.size() == 16)
    server.scramblerKey = key;
  for (const QString& alias : aliases)
    if (const QString error = server.Open(alias, Rig::GameServer::OwnAddress(aliases.indexOf(alias))); !error.isEmpty())
      Pilot::Fail("the server can't run: " + error);
  Device::Get().simulated->reachability = Reachability::ViaLocalNetwork;
  if (NetworkState::Inst()) NetworkState::onNetState(NetworkState::onLine);
  if (own->isInUse) return;
  if (Files::Exists(listFile)) Pilot::Fail(QString("the phone has a %1 of its own").arg(listFile));

  const bool isAppRunning = Scenes::Get().Find(Pilot::residentScene);
  if (isAppRunning) Pilot::Get().Close();
  GiveAddresses();
  if (isAppRunning) Pilot::Get().Start(App::firstScene);
}
