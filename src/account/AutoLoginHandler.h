#pragma once
#include <QString>

// Remembers the account of the party path's login service, on Android only: its name in a file, its password in the keychain.
class AutoLoginHandler {
public:
  static void Fetch();        // at the start, as the keychain answers late
  static void TryKeychain();  // without one nobody is remembered
  static bool IsFetching();

  AutoLoginHandler();
  bool HasAutoLoginData() const { return !account.isEmpty(); }
  QString GetAccount() const { return account; }
  QString GetPassword() const;
  void SetData(const QString& newAccount, const QString& password);

private:
  void Write() const;

  QString account;
};
