#pragma once
#include "party/protocol/Interfaces.h"
#include "remoting/Hall.h"
#include "remoting/objects/ISoulBinder.h"
#include "remoting/objects/Protocol.h"
#include "server/Records.h"

namespace Rig {

// The game server's accounts as the party's services see them. As the engine's provider it lets unknown names in as guests.
class PartyAccounts : public Data::IAccountProvider {
  template <class T>
  using Value = Remoting::Value<T>;

public:
  PartyAccounts(Records& shared, std::function<void()> changed);

  static QUuid IdOf(const Account& account);
  std::optional<Data::Account> Verify(const QString& name, const QString& password);  // none for an unknown name, too

  Data::Profile ProfileOf(const QUuid& id);
  void SetProfile(const QUuid& id, const Data::Profile& profile);

  Value<Data::ACCOUNT_CREATE_INFO> Create(const QString& name, const QString& password, const Data::Profile& profile) override;
  Value<std::optional<Data::Account>> Login(const QString& name, const QString& password) override;
  Value<std::optional<Data::Account>> ExternalLogin(const QString&) override { return std::optional<Data::Account>(); }
  Value<QList<Data::GameRecord>> QueryGameRecords(const QUuid& id) override { return GamesOf(AccountOf(id)); }
  Value<bool> UploadGameRecord(const QUuid& id, const Data::GameRecord& game) override;
  Value<bool> UpdateProfile(const Data::Account&, const QString&) override { return false; }
  // The best ten, and if there are more, his own row after them.
  Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE type, GAME_RECORD_TYPE source, const QUuid& id) override;

  QList<Data::GameRecord> GamesOf(const Account& account) const;

private:
  Account& AccountOf(const QUuid& id);  // fails for one that has been deleted
  Data::GameRankingScores FiguresOf(const Account& account, GAME_RECORD_TYPE source) const;

  Records& records;
  const std::function<void()> onChanged;
  const Remoting::ProtocolPtr protocol;
};

// A connection to the login service: IVerify and IRegister, and after a sign-in IResourceEditor and IProfileHandler. It loses
// these, and stays connected, when the account signs in elsewhere.
std::shared_ptr<Remoting::Game::IUser> NewLoginSession(std::shared_ptr<Remoting::ISoulBinder> client, PartyAccounts& accounts);

}  // namespace Rig
