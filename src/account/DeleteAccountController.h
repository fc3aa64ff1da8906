#pragma once
#include "net/messages/AwaitedAnswers.h"

// Deletes the main user's account, for testers.
class DeleteAccountController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(DeleteAccountController);

public:
  static void DoDeleteAccount();

protected:
  void Wake() override;

private:
  void OnDeleted(const QString& uid);
  void OnNoAnswer() override;
};
