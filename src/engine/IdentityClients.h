#pragma once
#include <QObject>
#include <QStringList>
#include <functional>
#include "engine/Service.h"

// The phone's plug-ins for other identities, reached through Service<>. On a desktop nobody is behind them.

class IdentityClients : public QObject {
  Q_OBJECT

public:
  static IdentityClients& Get() {
    static IdentityClients clients;
    return clients;
  }

signals:
  void changed();  // a plug-in has become ready
};

struct IdentityAnswer {
  using Handler = std::function<void(const IdentityAnswer&)>;
  enum Outcome { Given, Cancelled, Failed } outcome = Failed;
  QString id, name, firstName, lastName, email, token;
};

struct FacebookClient {
  virtual bool IsThere() { return false; }
  virtual bool IsInitialized() { return true; }
  virtual void Initialize(std::function<void()> /*done*/) {}
  virtual void ActivateApp() {}
  virtual void LogIn(const QStringList& /*permissions*/, IdentityAnswer::Handler) {}  // gives the id
  virtual void AskGraph(const QString& /*path*/, IdentityAnswer::Handler) {}          // gives the names
  virtual void LogOut() {}
};

struct AppleClient {
  enum CredentialState { Unknown = -1, Revoked, Authorized, NotFound, Transferred };
  virtual bool IsThere() { return false; }
  virtual void SignIn(IdentityAnswer::Handler) {}  // Apple tells the name the first time only
  virtual void QuickLogin(IdentityAnswer::Handler) {}
  virtual void GetCredentialState(const QString& /*id*/, std::function<void(CredentialState)>) {}
  virtual void SetRevokedHandler(std::function<void()>) {}
};

struct WeChatController {
  using Handler = std::function<void(int errCode, const QString& tokenAddress)>;
  virtual bool IsThere() { return false; }
  virtual bool InitWeChatFramework(const QString& /*appId*/) { return true; }
  virtual bool IsWeChatInstalled() { return false; }
  virtual void WeChatLogin(Handler) {}
  virtual void OpenSettingsWIFI() {}
  virtual void OpenSettingsSound() {}
  virtual void OpenSettingsBluetooth() {}
};
