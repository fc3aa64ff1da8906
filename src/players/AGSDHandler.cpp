/*
 * Keeps the accounts in one JSON file, as a table from uid to account. Each change is a function
 * that joins the list of unsaved ones; SaveUnsaved runs them all over the file's content and
 * empties the list once the file is written. Queries run the same functions over a copy in memory.
 * A change may therefore run many times before it is saved, and must do nothing but alter the
 * table it is given.
 */
#include "players/AGSDHandler.h"
#include <QDateTime>
#include <QJsonArray>
#include <QJsonDocument>
#include "engine/Device.h"
#include "engine/Files.h"
#include "players/AccountRecord.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"

namespace {

using AccountRecord::Outcome;

const QString fileName = QStringLiteral("localrecords.json");

// The name serves only for an account that is new, or whose entry is not a table.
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
  // A member that the model lacks is undefined there, so the call returns it as stored. If the
  // model has a list and the file the number 5, the model's list goes in.
  for (const QString& member : table.keys()) table[member] = Fitted(table.value(member), model[member]);
  return table;
}

// What can't be understood is kept in a copy of the file; none if that fails.
std::optional<QJsonObject> Understood(const QJsonObject& stored) {
  QJsonObject accounts;
  // An entry that is not a table is dropped, which makes the result differ from `stored` and so
  // calls for the copy.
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

// What couldn't be written: queries see it all the same.
using Change = std::function<void(QJsonObject& accounts)>;
std::vector<Change> unsaved;

// Unlike AccountsToChange this neither moves nor copies the file: what can't be read counts as an
// empty table.
QJsonObject ReadAccounts() {
  QJsonObject accounts = QJsonDocument::fromJson(Files::Read(fileName).value_or(QByteArray())).object();
  for (const Change& change : unsaved) change(accounts);
  return accounts;
}

void Keep(Change change) {
  // Joins the list before the attempt to save, so that it stays there if that fails, behind the
  // older changes.
  unsaved.push_back(std::move(change));
  AGSDHandler::SaveUnsaved();
}

// Null for the computer's rows and for players who are not local; ChangeAccountsOf skips those.
UserPtr CountedUser(const ResultRow& row) {
  return !row.isAI && AGSDHandler::IsLocal(row.uid) ? UserMGR::Inst()->GetPartnerByUid(row.uid) : nullptr;
}

// A guest may have been stored in another language.
QJsonObject Renamed(QJsonObject rankRow) {
  const auto uid = rankRow["uid"].toInteger();
  if (UserInfo::IsGuestName(uid, rankRow["name"].toString())) rankRow["name"] = UserInfo::GuestName(uid);
  return rankRow;
}

// Changes the account of each player of this phone. The first row's side has won, unless others are level with it.
using AccountChange = std::function<void(QJsonObject& account, const ResultRow& row, Outcome outcome)>;
void ChangeAccountsOf(std::span<const ResultRow> ranking, const AccountChange& change) {
  struct Counted {
    ResultRow row;
    QString nickName;
    Outcome outcome;
  };
  // Rows and names are copied, because the change may run long after the caller's span has gone.
  QList<Counted> players;
  for (const ResultRow& row : ranking) {
    const ResultRow& first = ranking.front();
    // The first row counts by its address, so it wins even without a team. In a ranking of teams
    // A, B, A, B the first and third rows have won. Without the test for noTeam, all players
    // without a team would win together.
    const bool isFirst = &row == &first || (row.team != ResultRow::noTeam && row.team == first.team);
    const Outcome outcome = first.IsDraw ? Outcome::Draw : isFirst ? Outcome::Won : Outcome::Lost;
    if (const UserPtr user = CountedUser(row)) players << Counted{row, user->nickName(), outcome};
  }
  if (players.isEmpty()) return;
  Keep([=](QJsonObject& accounts) {
    for (const auto& [row, nickName, outcome] : players) {
      // The table hands out copies, so the changed account must be put back.
      QJsonObject account = AccountOf(accounts, row.uid, nickName);
      change(account, row, outcome);
      accounts[QString::number(row.uid)] = account;
    }
  });
}

}  // namespace

void AGSDHandler::Save(std::span<const ResultRow> ranking) {
  // Taken now and not inside the change, so a game that is saved later keeps the time at which it
  // was recorded.
  const QString date = LocalizationHelper::DateAndTime(Device::Language(), QDateTime::currentDateTime());
  ChangeAccountsOf(ranking, [date](QJsonObject& account, const ResultRow& row, Outcome outcome) {
    AccountRecord::AddGame(account, row, outcome, date);
  });
}

void AGSDHandler::SaveMatch(std::span<const ResultRow> lastLeg) {
  ChangeAccountsOf(lastLeg,
                   [](QJsonObject& account, const ResultRow&, Outcome outcome) { AccountRecord::AddMatch(account, outcome); });
}

void AGSDHandler::Save(const UserInfo& user) {
  // Read now for the same reason: the change must not depend on what becomes of `user`.
  const QJsonObject said = {{"nickName", user.nickName()},
                            {"photoId", user.photoId},
                            {"country", user.country},
                            {"animationName", user.InGameAnimation()},
                            {"backgroundName", user.InGameBackground()}};
  Keep([said, uid = user.uid](QJsonObject& accounts) {
    QJsonObject account = AccountOf(accounts, uid, {});
    // Overwrites just these members; whatever else the account holds stays.
    for (const QString& member : said.keys()) account[member] = said[member];
    accounts[QString::number(uid)] = account;
  });
}

void AGSDHandler::SaveUnsaved() {
  if (unsaved.empty()) return;
  auto accounts = AccountsToChange();
  // The list stays as it is, and the next change or call tries it again.
  if (!accounts) return Files::ReportUnsaved();
  // In the order in which they were made, since a later one builds on the earlier.
  for (const Change& change : unsaved) change(*accounts);
  if (Files::Save(fileName, QJsonDocument(*accounts).toJson(QJsonDocument::Compact) + '\n')) unsaved.clear();
}

// The returned function puts back both the file and the list of unsaved changes. A file that was
// not there is removed, one that could not be read at the time is left alone, and any other is
// written back.
std::function<void()> AGSDHandler::Snapshot() {
  const bool isThere = Files::Exists(fileName);
  return [isThere, bytes = Files::Read(fileName), older = unsaved] {
    unsaved = older;
    if (!isThere ? Files::Remove(fileName) : !bytes || Files::Save(fileName, *bytes)) return;
    // Until it can be written, the file has what came since.
    const QJsonObject then = QJsonDocument::fromJson(bytes.value_or(QByteArray())).object();
    // Put at the front, because it replaces the whole table: the older changes must run after it,
    // or they would be lost.
    unsaved.insert(unsaved.begin(), [then](QJsonObject& accounts) { accounts = then; });
  };
}

// An unknown id yields a new account, which is not stored.
QJsonObject AGSDHandler::GetAccount(qint64 id) { return AccountOf(ReadAccounts(), id, "Player"); }

QJsonObject AGSDHandler::GetDetails(qint64 id, int t) { return AccountRecord::Details(GetAccount(id), t); }

QJsonObject AGSDHandler::GetRanks(qint64 id, int t) {
  std::vector<QJsonObject> rows;
  const QJsonObject accounts = ReadAccounts();
  for (const QJsonValue account : accounts)
    if (account.isObject()) rows.push_back(Renamed(AccountRecord::RankRow(account.toObject())));
  // Highest value first. Equal ones stay in the order of the table, which sorts its keys as text,
  // so uid 10 comes before uid 9.
  std::ranges::stable_sort(rows, std::greater(), [t](const QJsonObject& row) { return AccountRecord::RankedValue(row, t); });

  QJsonArray ranked;
  for (const QJsonObject& row : rows) ranked.append(row);
  // The id is just handed back; the ranking holds all accounts, whoever asks.
  return {{"uid", id}, {"mainType", t}, {"datas", ranked}};
}
