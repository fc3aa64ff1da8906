#pragma once
#include "net/profile/AccountChange.h"

// Sends a new nickname by itself.
class ChangePlayerInfoController : public AccountChange {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ChangePlayerInfoController);

public:
  ChangePlayerInfoController();

  void DoSend(const QString& nickName);  // not an empty one

signals:
  void nameTaken();

private:
  void OnRefused(int code) override;
};
