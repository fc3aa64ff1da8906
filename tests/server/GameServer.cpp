/*
 * Runs a game port and a status port at each opened address and leads every message from a phone
 * to the handler learnt for its name. Welcome ties a new connection to a Phone, Read cuts its
 * bytes into messages, Take notes them and lets a prepared answer go first, and Handle calls the
 * handler. All addresses share one list of phones, one set of handlers and the records. Prepared
 * answers, late requests, delivery and isSilent let a test disturb this path.
 */
#include "server/GameServer.h"
#include <QCoreApplication>
#include "server/Subjects.h"

namespace Rig {

// Keeps the noted requests from growing without end when nobody calls TakeRequests; the oldest go
// first.
constexpr qsizetype mostNotedRequests = 10'000;

struct GameServer::Site {
  QHostAddress address;
  Listener game;
  WebServer status;
};

GameServer::GameServer() {
  for (auto learn : {LearnSignIn, LearnServices, LearnAccounts, LearnOutsidePages, LearnPartners, LearnRooms, LearnLobby,
                     LearnResults, LearnFigures, LearnProfiles})
    learn(*this);
}

// Hang-ups run Welcome's disconnected handler, which needs phones and onPresence, so the
// connections end while all members still stand.
GameServer::~GameServer() { CloseAll(); }

QHostAddress GameServer::OwnAddress(int number) {
  constexpr quint32 first = 0x7F010000, processes = 0x3F0000;
  return QHostAddress(first + quint32(QCoreApplication::applicationPid() % processes) * 4 + number);
}

QString GameServer::Open(const QString& alias, const QHostAddress& address) {
  if (AddressOf(alias) == address) return {};
  Close(alias);
  // A Listener can't be moved, so it has to be built in place inside the braces.
  std::unique_ptr<Site> site(new Site{address, Listener([this, alias](QTcpSocket& socket) { Welcome(socket, alias); }),
                                      WebServer(std::bind_front(&GameServer::Page, this))});
  // On failure the site goes with its pointer, which also frees a game port already taken. The
  // alias then stays closed, even if it was open at another address before.
  if (!site->game.Listen(address, gamePort)) return site->game.Error();
  if (!site->status.Listen(address, statusPort)) return site->status.Error();
  sites[alias] = std::move(site);
  return {};
}

void GameServer::Close(const QString& alias) { sites.erase(alias); }

void GameServer::CloseAll() {
  // All go at once: nobody hears that the others have left.
  for (Phone* phone : phones) phone->SetDelivery(Phone::Delivery::Joined);
  sites.clear();
}

QStringList GameServer::OpenAliases() const {
  QStringList aliases;
  for (const auto& [alias, site] : sites) aliases << alias;
  return aliases;
}

QHostAddress GameServer::AddressOf(const QString& alias) const {
  return sites.contains(alias) ? sites.at(alias)->address : QHostAddress();
}

void GameServer::Learn(const QString& message, AccountHandler handler) {
  Learn(message, [this, handler](const Request& request) {
    // Looked up anew for each request, so the handler gets the account as it is at that moment.
    Account* sender = records.Find(request.phone.uid);
    sender ? handler(request, *sender) : request.Refuse(500);
  });
}

void GameServer::Answer(const QString& message, const QJsonObject& body) {
  prepared[message] << [body](const Request& request) { request.Reply(body); };
}

void GameServer::AnswerNever(const QString& message) {
  prepared[message] << [](const Request&) {};
}

void GameServer::AnswerLate(const QString& message) {
  prepared[message] << [this, message](const Request& request) {
    // The request only refers to its phone, which may be gone by Release. The QPointer is null
    // then and not among the phones, so the request is dropped.
    late.push_back([this, message, request, phone = QPointer(&request.phone)] {
      if (phones.contains(phone.data())) Handle(message, request);
    });
  };
}

void GameServer::LoseAnswer(const QString& message) {
  prepared[message] << [this, message](Request request) {
    // The handler still does all its work; only Reply and Refuse stay silent.
    request.isAnswerLost = true;
    Handle(message, request);
  };
}

void GameServer::Release() {
  // The list is emptied before the first call, so a request put off meanwhile waits for the next
  // Release.
  for (const auto& handle : std::exchange(late, {})) handle();
}

QList<Phone*> GameServer::Apps() const {
  QList<Phone*> apps = phones;
  apps.removeIf([](const Phone* phone) { return phone->isPeer; });
  return apps;
}

Phone* GameServer::PhoneOf(qint64 uid) const {
  const auto found = std::ranges::find(phones, uid, &Phone::uid);
  // Phones where nobody is signed in have uid 0, so 0 must not find one of them.
  return uid > 0 && found != phones.end() ? *found : nullptr;
}

void GameServer::PushTo(qint64 uid, const QString& message, const QJsonObject& body) const {
  if (Phone* phone = PhoneOf(uid)) phone->Push(message, body);
}

void GameServer::SetDelivery(Phone::Delivery how) {
  delivery = how;
  for (Phone* phone : Apps()) phone->SetDelivery(how);
}

void GameServer::SignIn(Phone& phone, const Account& account) {
  if (phone.uid == account.uid) return;
  // Both sign-outs come before the new uid is set, so onPresence hears that an account has left
  // before it hears that it is there again.
  SignOut(phone);
  if (Phone* former = PhoneOf(account.uid)) {
    SignOut(*former);
    former->movedUid = account.uid;
    former->Push("logout");
  }
  phone.uid = account.uid;
  for (const auto& tell : onPresence) tell(account.uid, true);
}

void GameServer::SignOut(Phone& phone) {
  // The uid is cleared before anybody is told, so PhoneOf no longer finds this phone, and a second
  // call, such as at the hang-up after a logout, tells nothing.
  if (const qint64 uid = std::exchange(phone.uid, 0))
    for (const auto& tell : onPresence) tell(uid, false);
}

void GameServer::Update() {
  if (isSilent) return;
  for (const auto& update : onUpdate) update();
}

bool GameServer::HasInFlight() const {
  if (std::ranges::any_of(alsoInFlight, [](const auto& test) { return test(); })) return true;
  return std::ranges::any_of(phones, &Phone::IsSending) || std::ranges::any_of(sites, [](const auto& entry) {
           return entry.second->game.HasInFlight() || entry.second->status.HasInFlight();
         });
}

void GameServer::Welcome(QTcpSocket& socket, const QString& alias) {
  auto* phone = new Phone(socket, alias);
  phones << phone;
  QObject::connect(&socket, &QTcpSocket::readyRead, phone, [this, phone, &socket] { Read(*phone, socket.readAll()); });
  QObject::connect(&socket, &QTcpSocket::disconnected, phone, [this, phone] {
    // Taken off the list first, so that what onPresence sets off no longer reaches this phone.
    phones.removeOne(phone);
    SignOut(*phone);
  });
  if (!phone->isPeer) phone->SetDelivery(delivery);
  if (isSilent) return;
  if (!versions.isEmpty()) phone->Push("getAppVersion", versions);
  if (!contentUrl.isEmpty()) phone->Push("getUpdateDataRootPath", {{"path", contentUrl}});
}

void GameServer::Read(Phone& phone, const QByteArray& bytes) {
  phone.bytesIn += bytes.size();
  phone.lastHeard = Clock::Now();
  phone.reader.Add(bytes);
  // A handler may hang up the phone. The messages left in its reader are then read but not taken;
  // the loop still uses the reader, so the phone must not be deleted within a handler.
  while (const auto message = phone.reader.Next())
    if (phones.contains(&phone)) Take(phone, *message);
  if (phone.reader.IsBroken()) phone.HangUp();
}

void GameServer::Take(Phone& phone, const Message& message) {
  if (!phone.isPeer) requests << message;
  if (requests.size() > mostNotedRequests) requests.removeFirst();
  if (isSilent || !message.name.endsWith("_C2S")) return;
  const QString name = message.name.chopped(4);
  // Only the reply's name changes here; handlers and prepared answers go by the name that was
  // sent.
  const Request request = {phone, name == "forgotPassword" ? "forgetPassword" : name, message.body};
  // A prepared answer is taken off the list before it runs, so it serves one request. Those that
  // call Handle skip the prepared ones behind them.
  if (!phone.isPeer && !prepared.value(name).isEmpty())
    prepared[name].takeFirst()(request);
  else
    Handle(name, request);
  if (onHandled) onHandled(phone, message);
}

void GameServer::Handle(const QString& message, const Request& request) {
  if (const Handler handler = handlers.value(message)) handler(request);
}

WebAnswer GameServer::Page(const WebRequest& request) const {
  if (isSilent) return {.ending = WebAnswer::Ending::Never};
  const QString path = request.url.path();
  WebServer::Page page = pages.value(path);
  // Goes from the deepest folder upwards: "/a/b/c" tries "/a/b/" and then "/a/", so the closest
  // folder wins.
  for (int depth = path.count('/') - 1; !page && depth > 0; --depth) page = pages.value(path.section('/', 0, depth) + '/');
  return page ? page(request) : WebAnswer::Status(404);
}

}  // namespace Rig
