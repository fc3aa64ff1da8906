/*
 * Keeps one player's JSON entry up to date with finished games and reads query answers out of it.
 * AddGame raises the totals, then the figures and game list of the family whose type range holds
 * the game, and the match legs if the type is a match. The family table drives creation, updates,
 * detail replies and rank rows alike, so a new family member has to fit all of them. Missing
 * members count as 0, which lets an entry that lacks some of them still be updated. Nothing here
 * touches a file; the caller owns the object and stores it.
 */
#include "players/AccountRecord.h"
#include <QJsonArray>
#include "players/JsonNumbers.h"
#include "players/ResultRow.h"
#include "shell/GameTypeList.h"

namespace {

using AccountRecord::Outcome;

// What differs between the families. `first` and `last` are both included, so the test in AddGame
// depends on the order of GAME_TYPE. `gameAverage` points to the row's figure that is merged into
// the member called `average`.
struct Family {
  const char* name;
  const char* details;
  GAME_TYPE first, last;
  const char* average;
  float ResultRow::*gameAverage;
  bool hasHighestScore;
  const char* rankedBy;  // none: the best game
};

using enum GAME_TYPE;

// In the order of their numbers, from 1.
constexpr Family families[] = {
    {"01Game", "Detail01Game", ZEROONE_301, ZEROONE_1501, "PointPerDart", &ResultRow::PPD, false, "PointPerDart"},
    {"Cricket", "DetailCricket", CRICKET_STCRICKET, CRICKET_HIDDEN, "MarkPerRound", &ResultRow::MPR, true, "MarkPerRound"},
    {"CountUp", "DetailCountUp", COUNTUP_STANDARD, COUNTUP_CRICKET, "PointPerDart", &ResultRow::PPD, true, nullptr},
    {"BullHunter", "DetailBullHunter", BULLHUNTER_2550, BULLHUNTER_5050, "BullPerRound", &ResultRow::BPR, true, nullptr},
};

// The texts are the stored keys, "WhileHorse" included: with another spelling the count would
// start again at 0 beside the old one.
constexpr std::pair<const char*, int ResultRow::*> awards[] = {
    {"HatTrick", &ResultRow::HatTrick},       {"Ton80", &ResultRow::Ton80},
    {"WhileHorse", &ResultRow::WhiteHorse},   {"ThreeInTheBlack", &ResultRow::ThreeInTheBlack},
    {"HighTon", &ResultRow::HighTon},         {"LowTon", &ResultRow::LowTon},
    {"ThreeInABed", &ResultRow::ThreeInABed},
};

// Members that a new entry starts at 0. Several are not updated in AddTotals, but they are part of
// the entry all the same.
constexpr const char* numbers[] = {
    "photoId",          "Rating",    "PPD",     "MPR",      "Location",   "Lv",        "Lv%",
    "WinRate",          "TotalGame", "WinGame", "LoseGame", "BestFinish", "Checkout%", "BestWinningStreak",
    "CurrWinningStreak"};

// Any number outside 1 to 3, 0 and negative ones too, gives the last family, so the index stays
// inside the table.
const Family& FamilyNumber(int t) { return t >= 1 && t <= 3 ? families[t - 1] : families[3]; }

// Takes numbers stored as text as well; a missing, unreadable or too large one counts as 0.
int Count(const QJsonObject& table, const char* member) { return JsonNumbers::Int(table[member]).value_or(0); }

// Returns the new sum, which callers use at once. It is formed in 64 bits and stops at the largest
// int, so a full counter stays there instead of turning negative. Adding 0 still creates the
// member.
int Add(QJsonObject& table, const char* member, int more) {
  const int sum = int(std::min<qint64>(qint64(Count(table, member)) + more, std::numeric_limits<int>::max()));
  table[member] = sum;
  return sum;
}

// A missing member counts as 0, so a negative value never becomes the best.
void KeepBest(QJsonObject& table, const char* member, int value) { table[member] = std::max(Count(table, member), value); }

// Lets a nested object be changed in place, which QJsonObject offers no direct way to do: it is
// taken out, changed and put back. During the change the member is absent from the table, so
// `change` must work on its argument only.
template <class Change>
void Edit(QJsonObject& table, const char* member, Change change) {
  QJsonObject inner = table.take(member).toObject();
  change(inner);
  table[member] = inner;
}

// A draw neither adds to a winning streak nor ends it.
void AddTotals(QJsonObject& account, const ResultRow& row, Outcome outcome) {
  // A draw counts as a game, so it lowers WinRate: one win, one loss and one draw give 1/3.
  const int games = Add(account, "TotalGame", 1);
  const int wins = Add(account, "WinGame", outcome == Outcome::Won);
  Add(account, "LoseGame", outcome == Outcome::Lost);
  account["WinRate"] = JsonNumbers::Of(float(wins) / float(games));
  // The streak is raised first and its new length compared: with a best of 4 and a current streak
  // of 4, a win makes both 5.
  if (outcome == Outcome::Won) KeepBest(account, "BestWinningStreak", Add(account, "CurrWinningStreak", 1));
  if (outcome == Outcome::Lost) account["CurrWinningStreak"] = 0;
  // Only 01 games have a say here; the other families keep their BestScore and HighestScore in
  // their own figures.
  if (GameTypeExtends::isZeroOne(row.gameType)) KeepBest(account, "BestFinish", row.BestFinishScore);
  for (const auto& [member, count] : awards) Add(account, member, row.*count);
}

// Shared by the families and "Match". The leg is counted before the division, so `played` is at
// least 1. Two legs won of three give the text "66.67".
void AddLeg(QJsonObject& figures, Outcome outcome) {
  const int played = Add(figures, "LegsPlayed", 1);
  const int won = Add(figures, "LegsWon", outcome == Outcome::Won);
  figures["Winning%"] = QString::number(100.0 * won / played, 'f', 2);
}

// Weighted by darts. A game without one has no average, and leaves the old one.
void AddAverage(QJsonObject& figures, const char* member, float gameAverage, int gameDarts) {
  if (gameDarts <= 0) return;
  // The old average and its darts must be read before LessDarts grows, or this game would weigh
  // twice. An average of 20 over 30 darts and a game of 30 over 10 darts give (600 + 300) / 40 =
  // 22.5, and LessDarts becomes 40.
  const float average = JsonNumbers::Float(figures.value(member)).value_or(0);
  const float darts = float(Count(figures, "LessDarts"));
  figures[member] = JsonNumbers::Of((average * darts + gameAverage * float(gameDarts)) / (darts + float(gameDarts)));
  Add(figures, "LessDarts", gameDarts);
}

// Changes two members of the entry: the family's running figures and its list of single games. The
// list gets one element per game, at the end, so it stays in the order in which games were added.
void AddToFamily(QJsonObject& account, const Family& family, const ResultRow& row, Outcome outcome, const QString& date) {
  Edit(account, family.name, [&](QJsonObject& figures) {
    AddAverage(figures, family.average, row.*family.gameAverage, row.TotalVaildHits);
    AddLeg(figures, outcome);
    if (!family.hasHighestScore) return;
    KeepBest(figures, "HighestScore", row.BestFinishScore);
    KeepBest(figures, "BestScore", row.TotalScore);
  });
  Edit(account, family.details, [&](QJsonObject& details) {
    QJsonArray games = details.take("datas").toArray();
    games.append(QJsonObject{{"Date", date}, {"PPD", JsonNumbers::Of(row.PPD)}, {"MPR", JsonNumbers::Of(row.MPR)}});
    details["datas"] = games;
  });
}

}  // namespace

// Numeric members start as the number 0, "Winning%" too, which turns into a text with the first
// leg. "BestScore" is not created here; it appears with the first game of a family that keeps it.
QJsonObject AccountRecord::New(qint64 uid, const QString& nickName) {
  const QJsonObject noLegs{{"LegsPlayed", 0}, {"LegsWon", 0}, {"Winning%", 0}};
  const QJsonObject noDetails{{"uid", uid}, {"datas", QJsonArray()}};

  QJsonObject account{{"uid", uid},           {"nickName", nickName}, {"country", "0"},          {"animationName", ""},
                      {"backgroundName", ""}, {"Match", noLegs},      {"DetailMatch", noDetails}};
  for (const char* member : numbers) account[member] = 0;
  for (const auto& award : awards) account[award.first] = 0;
  for (const Family& family : families) {
    QJsonObject figures = noLegs;
    figures[family.average] = 0;
    figures["LessDarts"] = 0;
    if (family.hasHighestScore) figures["HighestScore"] = 0;
    account[family.name] = figures;
    account[family.details] = noDetails;
  }
  return account;
}

// A type outside all four ranges still counts in the totals.
void AccountRecord::AddGame(QJsonObject& account, const ResultRow& row, Outcome outcome, const QString& date) {
  AddTotals(account, row, outcome);
  for (const Family& family : families)
    if (row.gameType >= family.first && row.gameType <= family.last) AddToFamily(account, family, row, outcome, date);
  if (GameTypeExtends::isMatch(row.gameType)) AddMatch(account, outcome);
}

void AccountRecord::AddMatch(QJsonObject& account, Outcome outcome) {
  Edit(account, "Match", [=](QJsonObject& figures) { AddLeg(figures, outcome); });
}

QJsonObject AccountRecord::Details(const QJsonObject& account, int t) {
  QJsonObject details = account[FamilyNumber(t).details].toObject();
  // The number is returned as it was asked for, even if it is one that fell back to the last
  // family.
  details["mainType"] = t;
  return details;
}

// Each family's member holds a single value here, not an object: the stored average for 01 and
// Cricket, the best score for the other two.
QJsonObject AccountRecord::RankRow(const QJsonObject& account) {
  QJsonObject row{{"uid", account["uid"]}, {"name", account["nickName"]}};
  for (const Family& family : families) {
    const QJsonValue figures = account[family.name];
    row[family.name] = family.rankedBy ? figures[family.rankedBy] : BestScore(figures.toObject());
  }
  return row;
}

int AccountRecord::BestScore(const QJsonObject& figures) {
  // Without a BestScore, a HighestScore of 120 is the answer; once a game of 480 is kept, the
  // answer is 480.
  return std::max(Count(figures, "BestScore"), Count(figures, "HighestScore"));
}

// Needs a row made by RankRow. In a whole account the same member is an object, which would read
// as 0.
float AccountRecord::RankedValue(const QJsonObject& rankRow, int t) {
  return JsonNumbers::Float(rankRow[FamilyNumber(t).name]).value_or(0);
}
