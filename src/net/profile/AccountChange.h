#pragma once
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/NetRow.h"

class UserInfo;

// A message that changes the main user's account. Nothing changes on the phone before the server's yes, and that counts
// however late it is: so these live as long as the app.
class AccountChange : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")

signals:
  void saved();

protected:
  using Apply = std::function<void(UserInfo& user)>;

  explicit AccountChange(const NetRow& of) : row(of) {}

  void Wake() override;
  void Send(QJsonObject body, Apply apply);  // warns when there is no link
  virtual void OnRefused(int code) { row.errors.Warn(code); }

private:
  void OnSuccess();

  const NetRow& row;
  qint64 uid = 0;
  QJsonObject sent;
  Apply change;
};
