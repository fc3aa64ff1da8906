#pragma once
#include "net/messages/Registered.h"
#include "net/profile/AccountChange.h"

// Sends the form of an account that exists.
class PlayerProfileEditController : public AccountChange {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PlayerProfileEditController);

public:
  PlayerProfileEditController();

  void DoEdit(const Registered& form);  // warns of its first fault instead
};
