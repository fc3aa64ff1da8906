#pragma once
#include "engine/Script.h"
#include "remoting/Owner.h"

class SignInRun;

// The sign-in panel of one slot; it closes when somebody is signed in there. Only slot 0's sign-in is saved.
class PlayerLoginHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlayerLoginHandler, bool, isOpen);
  STATE(PlayerLoginHandler, bool, isBusy);
  STATE(PlayerLoginHandler, bool, saveAutoLoginData);
  STATE(PlayerLoginHandler, QString, accountName);
  STATE(PlayerLoginHandler, QString, password);
  STATE(PlayerLoginHandler, QString, retailerName);  // empty where he has no panel
  STATE(PlayerLoginHandler, bool, isRetailerShown);

public:
  ~PlayerLoginHandler() override;

  Q_INVOKABLE void LoginInit(int index);
  Q_INVOKABLE void Verify();
  Q_INVOKABLE void Close();
  Q_INVOKABLE void SwitchLoginPanel() { isRetailerShown = !isRetailerShown; }
  Q_INVOKABLE void JoinRetailer();

signals:
  void signedIn();

protected:
  void Start() override;

private:
  SignInRun* Run() const;
  void OnVerified();
  void TellRefusal() const;
  void TellConnectFailure() const;

  int slot = -1;
  Remoting::Lifetime opened;
};

// Signs slot 0's player of the last run in again, without panel or boxes. While there is no service it tries again, until
// somebody opens that slot's panel. Whoever is signed out there, also by a sign-in elsewhere, is forgotten.
class SavedPlayerLogin : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SavedPlayerLogin);

public:
  void GiveWay();

protected:
  void Start() override;

private:
  Steps SignIn();

  Remoting::Lifetime trying;
};
