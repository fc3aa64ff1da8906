#pragma once
#include <QProperty>
#include "party/protocol/Users.h"
#include "remoting/TimeCounter.h"

class MessageRequest;

// Connects a user to the game service whenever he is offline, and tries again after a failure.
class ConnectHandler {
public:
  explicit ConnectHandler(GameUser& user);
  void Update();
  void StopConnecting();  // the link that stands is the last one

  QProperty<QString> Message{QStringLiteral("Not Connected.")};

private:
  void Connect();
  void Fail();

  std::shared_ptr<Remoting::IConnect> connect;
  std::optional<Remoting::TimeCounter> sinceOffer;
  std::optional<Remoting::TimeCounter> sinceFailure;
  Remoting::Lifetime lifetime;
};

// Signs a user in whenever the game service asks for it.
class VerifyHandler {
public:
  VerifyHandler(GameUser& user, const QString& accountPreference);

  QString Account;   // the stored one, else a random name
  QString Password;  // the deployment's
  QProperty<QString> Message{QStringLiteral("Unverified")};
  Remoting::Event<bool> DoneEvent;

private:
  Remoting::Lifetime lifetime;
};

// Connects to the login service, and tells once whether that is ready for a sign-in.
class ConnectStage : public IStage {
public:
  ConnectStage(LoginUser& of, std::shared_ptr<Remoting::IConnect> offered, QString toIp, int toPort)
      : user(of), connect(std::move(offered)), ip(std::move(toIp)), port(toPort) {}

  void Enter() override;
  void Leave() override { entered.EndHandlers(); }
  void Update() override;

  Remoting::Event<bool> DoneEvent;

private:
  void Finish(bool isReady);

  LoginUser& user;
  const std::shared_ptr<Remoting::IConnect> connect;
  const QString ip;
  const int port;
  std::optional<Remoting::TimeCounter> waiting;
  Remoting::Lifetime entered;
};

// Drops the connection to the login service behind a message, and tells when it can be made anew.
class DisconnectStage : public IStage {
public:
  DisconnectStage(LoginUser& of, std::shared_ptr<Remoting::IOnline> offered) : user(of), online(std::move(offered)) {}

  void Enter() override;
  void Leave() override;
  void Update() override {}

  Remoting::Event<> DoneEvent;

private:
  LoginUser& user;
  const std::shared_ptr<Remoting::IOnline> online;
  std::shared_ptr<MessageRequest> request;
  Remoting::Lifetime entered;
};
