#pragma once
#include "account/party/RegisterProcess.h"
#include "account/register/AccountForm.h"

// The form of a party player's profile: a new account of the login service, or the main user's on the game server.
// Its date is always a whole one.
class RegisterHandler : public AccountForm {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, isLoadingPlayerData) = false;  // it is filled from the main user
  FIELD(RegisterProcess*, process) = nullptr;
  STATE(RegisterHandler, bool, isSaving);

public:
  Data::Profile Profile() const;

  void ChangeMonth(int chosen) override;
  Q_INVOKABLE void Regsiter();
  Q_INVOKABLE void ProfileChanged();
  Q_INVOKABLE void DoBack();

signals:
  void closed();

protected:
  void Wake() override;
  void Start() override;

private:
  void LoadPlayerData();
  bool checkError(bool withPassword) const;  // tells all that is missing at once
};
