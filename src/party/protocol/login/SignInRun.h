#pragma once
#include <QProperty>
#include "party/protocol/Users.h"
#include "remoting/TimeCounter.h"

class LocalPlayerInfomation;

// Each makes one call, and tells its answer.
class VerifyStage : public IStage {
public:
  VerifyStage(std::shared_ptr<Data::IVerify> verify, const QString& account, const QString& password)
      : VerifyStage([=] { return verify->Login(account, password); }) {}

  void Enter() override;
  void Leave() override { entered.EndHandlers(); }
  void Update() override {}

  Remoting::Event<bool> DoneEvent;

protected:
  explicit VerifyStage(std::function<Remoting::Value<bool>()> asks) : call(std::move(asks)) {}

private:
  const std::function<Remoting::Value<bool>()> call;
  Remoting::Lifetime entered;
};

// Signs somebody in to one slot: it connects, verifies, and waits for his profile. After a break it does so again by itself,
// until he is signed out. ProfileClient has one for each slot, and updates it.
class SignInRun {
public:
  struct Credentials {
    QString account, password;
  };

  SignInRun(LoginUser& of, LocalPlayerInfomation& into);
  ~SignInRun() { machine.Termination(); }

  void Verify(const QString& account, const QString& password);  // nothing while a run is under way
  void Close();                                                  // ends the run, and hangs up unless somebody is signed in

  const std::optional<Credentials>& Accepted() const { return accepted; }  // of who is signed in; the game service wants them too

  void Update();
  bool IsAtRest() const;  // it needs no updates until the next run

  QProperty<bool> IsRunning{false};
  Remoting::Event<> StartEvent;
  Remoting::Event<> ConnectSuccessEvent, ConnectFailEvent;
  Remoting::Event<> VerifySuccessEvent, VerifyFailEvent;

  // Nothing in the app calls this.
  void FBVerify();  // a run without the last step: it ends when the service asks for a sign-in

private:
  void Begin(std::optional<Credentials> given);
  void ToConnect();
  void ToReconnect();
  void ToVerify();
  void ToProfile();
  void FailConnection();
  void Finish(const Remoting::Event<>& outcome);
  void Stop();

  LoginUser& user;
  LocalPlayerInfomation& slot;
  std::shared_ptr<Remoting::IConnect> connect;
  std::shared_ptr<Remoting::IOnline> online;
  std::shared_ptr<Data::IVerify> verify;
  std::optional<Credentials> trying, accepted;
  std::optional<Remoting::TimeCounter> awaitingAnswer;
  std::optional<Remoting::TimeCounter> sinceLastTry;
  StageMachine machine;
  Remoting::Lifetime lifetime;
};
