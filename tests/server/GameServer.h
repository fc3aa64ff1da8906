#pragma once
#include <QPointer>
#include <memory>
#include <typeindex>
#include "server/Phone.h"
#include "server/Records.h"
#include "server/WebServer.h"

namespace Rig {

// A request, and the ways to answer it.
struct Request {
  QJsonValue operator[](const QString& name) const { return body[name]; }
  void Reply(const QJsonObject& reply = {}) const {
    if (!isAnswerLost) phone.Push(replyName, reply);
  }
  void Refuse(int code, const QJsonObject& reply = {}) const { Reply(Joined(reply, {{"rs", code}})); }

  Phone& phone;
  QString replyName;
  QJsonObject body;
  bool isAnswerLost = false;
};

// The game server for tests and for ./serve. It works in Qt's event loop. It can be at several addresses, each under an alias
// of the app's server list; they share their records and rooms.
class GameServer {
public:
  using Handler = std::function<void(const Request&)>;
  using AccountHandler = std::function<void(const Request&, Account& sender)>;

  GameServer();
  ~GameServer();

  // A loopback address that no other process uses, so that tests run side by side on the fixed ports. Numbers are 0 to 3.
  static QHostAddress OwnAddress(int number);

  QString Open(const QString& alias, const QHostAddress& address);  // gives what went wrong
  void Close(const QString& alias);
  void CloseAll();
  QStringList OpenAliases() const;
  QHostAddress AddressOf(const QString& alias) const;

  // A message is named without "_C2S". What was learnt last holds.
  void Learn(const QString& message, Handler handler) { handlers[message] = handler; }
  void Learn(const QString& message, AccountHandler handler);  // refuses with 500 unless somebody is signed in
  void LearnPage(const QString& path, WebServer::Page page) {
    pages[path] = page;
  }  // on the status port; "/folder/" takes all below

  // The next such request gets this body in place of being handled; none; is handled only at Release; or is handled, but its
  // answer is lost on the way.
  void Answer(const QString& message, const QJsonObject& body);
  void AnswerNever(const QString& message);
  void AnswerLate(const QString& message);
  void LoseAnswer(const QString& message);
  void Release();
  QList<Message> TakeRequests() { return std::exchange(requests, {}); }

  QList<Phone*> Phones() const { return phones; }
  QList<Phone*> Apps() const;  // without the peers
  Phone* PhoneOf(qint64 uid) const;
  void PushTo(qint64 uid, const QString& message, const QJsonObject& body = {}) const;  // if he is there
  void SetDelivery(Phone::Delivery how);

  void SignIn(Phone& phone, const Account& account);  // signs out the phone that had this account before
  void SignOut(Phone& phone);

  void AnnounceMaintenance(const QString& alias, const QString& text);
  void AnnounceAddress(const QString& alias, const QString& address);
  void AnnounceContent(const QString& url);  // now, and to every phone that connects
  void AddNotice(const QString& text, int seconds);

  void Update();  // what comes with time; to be called every now and then

  // Whether the server has something to do that needs nothing but turns of the event loop. What it has sent may still lie
  // unread in the app's socket: Phone::bytesOut tells.
  bool HasInFlight() const;

  // What a subject keeps while the server runs, made at its first use.
  template <class State>
  State& Kept() {
    std::shared_ptr<void>& state = kept[typeid(State)];
    if (!state) state = std::make_shared<State>();
    return *static_cast<State*>(state.get());
  }

  Records records;
  QByteArray scramblerKey = UsualScramblerKey();
  QJsonObject versions = {{"IOS", "0.0"}, {"Android", "0.0"}};  // told to every phone that connects
  QString contentUrl;
  QJsonArray statusNotices, notices;
  bool isSilent = false;  // connections stay, but nothing is answered: a link that has died unnoticed

  std::vector<std::function<void(qint64 uid, bool isThere)>> onPresence;
  std::vector<std::function<void()>> onUpdate;
  std::vector<std::function<bool()>> alsoInFlight;
  std::function<void(const Phone&, const Message&)> onHandled;

private:
  struct Site;

  void Welcome(QTcpSocket& socket, const QString& alias);
  void Read(Phone& phone, const QByteArray& bytes);
  void Take(Phone& phone, const Message& message);
  void Handle(const QString& message, const Request& request);
  WebAnswer Page(const WebRequest& request) const;

  QHash<QString, Handler> handlers;
  QHash<QString, WebServer::Page> pages;
  QHash<QString, QList<Handler>> prepared;
  std::vector<std::function<void()>> late;
  QList<Message> requests;
  QList<Phone*> phones;
  Phone::Delivery delivery = Phone::Delivery::Whole;
  std::map<std::type_index, std::shared_ptr<void>> kept;
  std::map<QString, std::unique_ptr<Site>> sites;
};

}  // namespace Rig
