/*
 * Implements the account interface without any storage: Login answers at once with a newly made
 * account, and the other calls throw std::logic_error.
 */
#pragma once
#include "party/protocol/Interfaces.h"
#include "remoting/objects/Ghost.h"

namespace Game {

// Lets everybody in, each time as somebody new, and can do nothing else. Only for the engine inside the app.
class DummyAccountProvider : public Data::IAccountProvider {
  template <class T>
  using Value = Remoting::Value<T>;

public:
  Value<std::optional<Data::Account>> Login(const QString& accountName, const QString&) override {
    // Neither argument is checked, so an empty name gets in as well. The same name used twice
    // gives two accounts that share nothing but the name.
    return std::optional(Data::Account{Remoting::NewId(), accountName});
  }

  Value<Data::ACCOUNT_CREATE_INFO> Create(const QString&, const QString&, const Data::Profile&) override { Fail(); }
  Value<std::optional<Data::Account>> ExternalLogin(const QString&) override { Fail(); }
  Value<QList<Data::GameRecord>> QueryGameRecords(const QUuid&) override { Fail(); }
  Value<bool> UploadGameRecord(const QUuid&, const Data::GameRecord&) override { Fail(); }
  Value<bool> UpdateProfile(const Data::Account&, const QString&) override { Fail(); }
  Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE, GAME_RECORD_TYPE, const QUuid&) override { Fail(); }

private:
  // As it is marked noreturn, methods that have a result can end in it without a return statement.
  [[noreturn]] static void Fail() { throw std::logic_error("The engine inside the app keeps no accounts."); }
};

}  // namespace Game
