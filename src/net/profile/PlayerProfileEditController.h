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

  void DoEdit(const Registered& form);         // warns of its first fault instead
  void DoEditProfile(const Registered& form);  // of a party profile: without a number, and an empty password keeps the old one

private:
  void OnRefused(int code) override;

  bool isOfProfile = false;
};
