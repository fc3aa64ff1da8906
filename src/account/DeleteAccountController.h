#pragma once
#include "engine/Script.h"

// Deletes the main user's account, for testers.
class DeleteAccountController : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  static void DoDeleteAccount();

protected:
  void Wake() override;
};
