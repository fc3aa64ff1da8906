#include "players/AGSDHandler.h"
#include <QDateTime>
#include <QJsonArray>
#include <QJsonDocument>
#include "engine/Device.h"
#include "engine/Files.h"
#include "players/AccountRecord.h"
#include "players/UserMGR.h"

namespace {

const QString fileName = QStringLiteral("localrecords.json");

QJsonObject ReadAccounts() { return QJsonDocument::fromJson(Files::Read(fileName).value_or(QByteArray())).object(); }

QJsonObject AccountOf(const QJsonObject& accounts, qint64 uid, const QString& nameIfNew) {
  const QJsonValue stored = accounts[QString::number(uid)];
  return stored.isObject() ? stored.toObject() : AccountRecord::New(uid, nameIfNew);
}

// Where the model has a table or a list and `stored` something else, the model's takes its place.
QJsonValue Fitted(const QJsonValue& stored, const QJsonValue& model) {
  if (!model.isObject() && !model.isArray()) return stored;
  if (stored.type() != model.type()) return model;
  if (model.isArray()) return stored;
  QJsonObject table = stored.toObject();
  for (const QString& member : table.keys()) table[member] = Fitted(table.value(member), model[member]);
  return table;
}

// What can't be understood is kept in a copy of the file; none if that fails.
std::optional<QJsonObject> Understood(const QJsonObject& stored) {
  QJsonObject accounts;
  for (const QString& uid : stored.keys())
    if (stored[uid].isObject()) accounts[uid] = Fitted(stored[uid], AccountRecord::New(uid.toLongLong(), {}));
  if (accounts == stored || Files::KeepCopy(fileName)) return accounts;
  return {};
}

// A damaged file is moved aside. One that is there but can't be read, or moved, is never written over.
std::optional<QJsonObject> AccountsToChange() {
  if (const auto bytes = Files::Read(fileName)) {
    const QJsonDocument document = QJsonDocument::fromJson(*bytes);
    if (document.isObject()) return Understood(document.object());
    Files::KeepUnreadable(fileName);
  }
  if (Files::Exists(fileName)) return {};
  return QJsonObject();
}

void WriteAccounts(const QJsonObject& accounts) {
  Files::Save(fileName, QJsonDocument(accounts).toJson(QJsonDocument::Compact) + '\n');
}

UserPtr CountedUser(const ResultRow& row) {
  return !row.isAI && AGSDHandler::IsLocal(row.uid) ? UserMGR::Inst()->GetPartnerByUid(row.uid) : nullptr;
}

// A guest may have been stored in another language.
QJsonObject Renamed(QJsonObject rankRow) {
  const auto uid = rankRow["uid"].toInteger();
  if (UserInfo::IsGuestName(uid, rankRow["name"].toString())) rankRow["name"] = UserInfo::GuestName(uid);
  return rankRow;
}

// Changes the account of each player of this phone. The first row's side has won.
template <class Change>
void ChangeAccountsOf(std::span<const ResultRow> ranking, Change change) {
  if (std::ranges::none_of(ranking, [](const ResultRow& row) { return CountedUser(row) != nullptr; })) return;
  auto accounts = AccountsToChange();
  if (!accounts) return Files::ReportUnsaved();

  const ResultRow& first = ranking.front();
  for (const ResultRow& row : ranking) {
    const UserPtr user = CountedUser(row);
    if (!user) continue;
    const bool isWinner = &row == &first || (row.team != ResultRow::noTeam && row.team == first.team);
    QJsonObject account = AccountOf(*accounts, row.uid, user->nickName());
    change(account, row, isWinner);
    accounts->insert(QString::number(row.uid), account);
  }
  WriteAccounts(*accounts);
}

}  // namespace

void AGSDHandler::Save(std::span<const ResultRow> ranking) {
  const QString date = Device::Language().toString(QDateTime::currentDateTime(), QLocale::ShortFormat);
  ChangeAccountsOf(ranking, [&](QJsonObject& account, const ResultRow& row, bool isWinner) {
    AccountRecord::AddGame(account, row, isWinner, date);
  });
}

void AGSDHandler::SaveMatch(std::span<const ResultRow> lastLeg) {
  ChangeAccountsOf(lastLeg,
                   [](QJsonObject& account, const ResultRow&, bool isWinner) { AccountRecord::AddMatch(account, isWinner); });
}

void AGSDHandler::Save(const UserInfo& user) {
  auto accounts = AccountsToChange();
  if (!accounts) return Files::ReportUnsaved();

  QJsonObject account = AccountOf(*accounts, user.uid, user.nickName());
  account["nickName"] = user.nickName();
  account["photoId"] = user.photoId;
  account["country"] = user.country;
  account["animationName"] = user.InGameAnimation();
  account["backgroundName"] = user.InGameBackground();
  accounts->insert(QString::number(user.uid), account);
  WriteAccounts(*accounts);
}

QJsonObject AGSDHandler::GetAccount(qint64 id) { return AccountOf(ReadAccounts(), id, "Player"); }

QJsonObject AGSDHandler::GetDetails(qint64 id, int t) { return AccountRecord::Details(GetAccount(id), t); }

QJsonObject AGSDHandler::GetRanks(qint64 id, int t) {
  std::vector<QJsonObject> rows;
  const QJsonObject accounts = ReadAccounts();
  for (const QJsonValue account : accounts)
    if (account.isObject()) rows.push_back(Renamed(AccountRecord::RankRow(account.toObject())));
  std::ranges::stable_sort(rows, std::greater(), [t](const QJsonObject& row) { return AccountRecord::RankedValue(row, t); });

  QJsonArray ranked;
  for (const QJsonObject& row : rows) ranked.append(row);
  return {{"uid", id}, {"mainType", t}, {"datas", ranked}};
}
