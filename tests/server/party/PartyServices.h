#pragma once
#include <QHostAddress>
#include "party/engine/Center.h"
#include "remoting/rig/TestServer.h"
#include "server/party/LoginService.h"

namespace Rig {

// The party path's game service, which is the party engine, and its login service, on their usual ports. Qt's events must be
// handled between updates.
class PartyServices {
public:
  static constexpr quint16 gamePort = 22114, loginPort = 26379;

  explicit PartyServices(Records& records);
  ~PartyServices();

  static QJsonObject Settings(const QHostAddress& address);  // that point an app at both

  QString Open(const QHostAddress& address);  // gives what went wrong
  void Close();
  void HangUp();  // on all who have come through a socket
  void Update();

  // Methods are named as "IVerify.Login". The next call of this one isn't handled, but gets "true", "false", an outcome such
  // as "AccountExist", or "error"; or it is answered "never", or "late": at Release. False if it can't have that answer.
  bool Answer(const QString& method, const QString& answer);
  void Release();
  QStringList TakeCalls() { return std::exchange(calls, {}); }  // each as its method and its first argument

  void SignInElsewhere(const Account& account) { sessions.NewUserEvent.Raise(PartyAccounts::IdOf(account)); }

  Game::Center& Engine() { return engine; }
  const PartyAccounts& Accounts() const { return *accounts; }

  std::function<void()> onStored = [] {};  // the records have changed

private:
  struct Call;

  void Take(const std::shared_ptr<Remoting::SoulProvider>& client, const Remoting::RequestPackage& request);

  const Remoting::ProtocolPtr protocol;
  const std::shared_ptr<PartyAccounts> accounts;
  Game::Center engine;
  Remoting::Hall sessions;
  QHash<QString, QList<std::function<void(const Call&)>>> prepared;
  std::vector<std::function<void()>> late;
  QStringList calls;
  std::optional<TestServer> game, login;
};

}  // namespace Rig
