#include "server/party/LoginService.h"
#include "party/protocol/GameRecordExtension.h"
#include "party/protocol/PartyProtocol.h"
#include "remoting/objects/Ghost.h"

namespace Rig {
namespace {

using Data::ACCOUNT_CREATE_INFO;
using Data::GameRankingScores;
using Remoting::Value;
using Games = QList<Data::GameRecord>;

constexpr int rankedRows = 10;

struct Family {
  bool (*has)(GAME_TYPE);
  int GameRankingScores::*games;
  float GameRankingScores::*average;
  float (*averageOf)(Data::GameRecordExtension::Games);
};

constexpr Family families[] = {
    {GameTypeHelper::IsZeroOne, &GameRankingScores::ZeroOneGames, &GameRankingScores::ZeroOnePPD, Data::GameRecordExtension::PPD},
    {GameTypeHelper::IsCountUp, &GameRankingScores::CountUpGames, &GameRankingScores::CountUpPPD, Data::GameRecordExtension::PPD},
    {GameTypeHelper::IsCricket, &GameRankingScores::CricketGames, &GameRankingScores::CricketMPR, Data::GameRecordExtension::MPR},
    {GameTypeHelper::IsBullHunter, &GameRankingScores::BullHunterGames, &GameRankingScores::BullHunterBPR,
     Data::GameRecordExtension::BPR},
};

class LoginSession : public Remoting::Game::IUser,
                     public Data::IVerify,
                     public Data::IRegister,
                     public Data::IResourceEditor,
                     public Data::IProfileHandler,
                     public std::enable_shared_from_this<LoginSession> {
public:
  LoginSession(std::shared_ptr<Remoting::ISoulBinder> client, PartyAccounts& known) : binder(std::move(client)), accounts(known) {
    binder->BreakEvent.Add(lifetime, [this] { QuitEvent.Raise(); });
  }

  void Launch() override {
    binder->Bind<IVerify>(shared_from_this());
    binder->Bind<IRegister>(shared_from_this());
  }
  bool Update() override {
    if (id.isNull() || std::exchange(isServed, true)) return true;
    binder->Unbind<IVerify>(shared_from_this());
    binder->Unbind<IRegister>(shared_from_this());
    binder->Bind<IResourceEditor>(shared_from_this());
    binder->Bind<IProfileHandler>(shared_from_this());
    return true;
  }
  void Shutdown() override {
    binder->Unbind<IResourceEditor>(shared_from_this());
    binder->Unbind<IProfileHandler>(shared_from_this());
  }
  void OnKick(const QUuid& account) override {
    if (account == id) QuitEvent.Raise();
  }

  Value<bool> Login(const QString& name, const QString& password) override {
    const std::optional<Data::Account> account = accounts.Verify(name, password);
    if (!account || !id.isNull()) return account && account->Id == id;
    id = account->Id;
    VerifySuccessEvent.Raise(id);
    return true;
  }
  Value<bool> FBLogin(const QString&) override { return false; }

  Value<ACCOUNT_CREATE_INFO> Register(const Data::RegisterRequest& request) override {
    if (!request.Profile) return ACCOUNT_CREATE_INFO::Failed;
    return accounts.Create(request.Profile->Mail, request.Password, *request.Profile);
  }

  Value<Data::Profile> QueryProfile() override { return accounts.ProfileOf(id); }
  void SetBackground(const QString& path) override { Edit(&Data::Profile::Background, path); }
  void SetPhoto(const QByteArray& photo) override { Edit(&Data::Profile::Photo, photo); }
  void SetRecordsSorting(GAME_RECORD_TYPE type) override { Edit(&Data::Profile::RecordsSorting, type); }

  void QueryAllGameRecords() override { QueryGameRecordsEvent.Raise(accounts.QueryGameRecords(id).Get()); }
  Value<bool> UploadRecord(const Data::GameRecord& game) override {
    if (!accounts.UploadGameRecord(id, game).Get()) return false;
    UpdateProfileEvent.Raise(accounts.ProfileOf(id));  // it holds his averages
    return true;
  }
  Value<QList<GameRankingScores>> QueryGameRanking(GAME_TYPE type) override {
    return accounts.QueryGameRanking(type, accounts.ProfileOf(id).RecordsSorting, id);
  }

private:
  template <class T>
  void Edit(T Data::Profile::*member, const T& value) {
    Data::Profile profile = accounts.ProfileOf(id);
    profile.*member = value;
    accounts.SetProfile(id, profile);
    UpdateProfileEvent.Raise(profile);
  }

  const std::shared_ptr<Remoting::ISoulBinder> binder;
  PartyAccounts& accounts;
  QUuid id;
  bool isServed = false;
  Remoting::Lifetime lifetime;
};

}  // namespace

std::shared_ptr<Remoting::Game::IUser> NewLoginSession(std::shared_ptr<Remoting::ISoulBinder> client, PartyAccounts& accounts) {
  return std::make_shared<LoginSession>(std::move(client), accounts);
}

PartyAccounts::PartyAccounts(Records& shared, std::function<void()> changed)
    : records(shared), onChanged(std::move(changed)), protocol(Data::PartyProtocol()) {}

QUuid PartyAccounts::IdOf(const Account& account) { return QUuid::createUuidV5(QUuid(), QByteArray::number(account.uid)); }

Account& PartyAccounts::AccountOf(const QUuid& id) {
  for (auto& [uid, account] : records.accounts)
    if (IdOf(account) == id) return account;
  throw std::runtime_error("There is no such account.");
}

std::optional<Data::Account> PartyAccounts::Verify(const QString& name, const QString& password) {
  const Account* account = records.FindByEmail(name);
  if (!account || !account->HasPassword(password)) return {};
  return Data::Account{IdOf(*account), account->Email()};
}

Value<std::optional<Data::Account>> PartyAccounts::Login(const QString& name, const QString& password) {
  return records.FindByEmail(name) ? Verify(name, password) : Data::Account{Remoting::NewId(), name};
}

Value<ACCOUNT_CREATE_INFO> PartyAccounts::Create(const QString& name, const QString& password, const Data::Profile& profile) {
  static const QRegularExpression address(R"(^[^@\s]+@[^@\s]+$)");
  if (!address.match(name).hasMatch()) return ACCOUNT_CREATE_INFO::EmailNotValid;
  if (records.FindByEmail(name)) return ACCOUNT_CREATE_INFO::AccountExist;
  if (password.isEmpty() || profile.NickName.isEmpty()) return ACCOUNT_CREATE_INFO::Failed;
  SetProfile(IdOf(records.Add(name, password, profile.NickName)), profile);
  return ACCOUNT_CREATE_INFO::Success;
}

// What the game server knows of him too is kept where that finds it.
Data::Profile PartyAccounts::ProfileOf(const QUuid& id) {
  const Account& account = AccountOf(id);
  auto profile = protocol->serializer.Deserialize<std::optional<Data::Profile>>(account.partyProfile).value_or(Data::Profile());
  profile.Id = id;
  profile.Mail = account.Email();
  profile.NickName = account.Name();
  profile.Nationality = Data::NATIONALITY(account.profile["country"].toVariant().toInt());
  if (!account.photo.isEmpty()) profile.Photo = account.photo;
  profile.GlobalRanking = FiguresOf(account, GAME_RECORD_TYPE::LOCAL);
  profile.GlobalRankingSB = FiguresOf(account, GAME_RECORD_TYPE::SCOREBOARD);
  return profile;
}

void PartyAccounts::SetProfile(const QUuid& id, const Data::Profile& profile) {
  Account& account = AccountOf(id);
  Data::Profile rest = profile;
  account.SetPhoto(std::exchange(rest.Photo, ""));
  account.profile["country"] = QString::number(int(profile.Nationality));
  account.partyProfile = protocol->serializer.Serialize(rest);
  onChanged();
}

Games PartyAccounts::GamesOf(const Account& account) const { return protocol->serializer.Deserialize<Games>(account.partyGames); }

Value<bool> PartyAccounts::UploadGameRecord(const QUuid& id, const Data::GameRecord& game) {
  if (!game.Records) return false;
  Account& account = AccountOf(id);
  Games games = GamesOf(account) << game;
  games.last().Id = int(games.size());
  games.last().UploadedAt = Now().section(' ', 0, 0);  // a player's chart has a column for each of these
  account.partyGames = protocol->serializer.Serialize(games);
  onChanged();
  return true;
}

// Games entered by hand are counted apart from those at a board.
GameRankingScores PartyAccounts::FiguresOf(const Account& account, GAME_RECORD_TYPE source) const {
  constexpr auto byHand = GAME_RECORD_TYPE::SCOREBOARD;
  GameRankingScores figures = {.Id = IdOf(account), .NickName = account.Name()};
  const Games all = GamesOf(account);
  for (const Family& family : families) {
    Games games = all;
    games.removeIf([&](const auto& game) { return !family.has(game.Type) || (game.SourceType == byHand) != (source == byHand); });
    figures.*family.games = int(games.size());
    figures.*family.average = family.averageOf(games);
  }
  return figures;
}

Value<QList<GameRankingScores>> PartyAccounts::QueryGameRanking(GAME_TYPE type, GAME_RECORD_TYPE source, const QUuid& id) {
  QList<GameRankingScores> rows;
  const auto family = std::ranges::find_if(families, [type](const Family& one) { return one.has(type); });
  if (family == std::end(families)) return rows;
  for (const auto& [uid, account] : records.accounts)
    if (const GameRankingScores row = FiguresOf(account, source); row.*family->games > 0) rows << row;
  std::ranges::stable_sort(rows, std::greater(), family->average);
  for (int place = 0; place < rows.size(); ++place) rows[place].Rank = place + 1;
  if (rows.size() <= rankedRows) return rows;

  QList<GameRankingScores> shown = rows.first(rankedRows);
  if (const auto own = std::ranges::find(rows, id, &GameRankingScores::Id); own != rows.end()) shown << *own;
  return shown;
}

}  // namespace Rig
