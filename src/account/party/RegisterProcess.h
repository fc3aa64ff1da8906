#pragma once
#include "engine/Script.h"
#include "party/protocol/Records.h"

// Makes an account on the login service, and shows the outcome. Each try has a connection of its own, and sends one request.
class RegisterProcess : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(RegisterProcess, bool, isBusy);

public:
  RegisterProcess();
  ~RegisterProcess() override;

  void Register(const QString& ip, int port, const QString& password, const Data::Profile& profile);  // one at a time

signals:
  void registered(const QString& address);

private:
  struct Attempt;
  void Tick();
  void TellOutcome(Data::ACCOUNT_CREATE_INFO outcome, const QString& address);

  std::unique_ptr<Attempt> attempt;
};
