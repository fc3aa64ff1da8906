/*
 * Works out players' figures from the stored results and answers four queries with them. Each
 * query builds Legs, the filtered and dated list of one player's parts in games, and folds it into
 * sums, bests, averages and streaks. Nothing is kept between requests, so each one goes through
 * the results anew. LearnFigures puts the four functions, which share one signature, behind a
 * common handler that finds the account asked for and adds its uid to the reply.
 */
#include <cmath>
#include <numeric>
#include "server/Subjects.h"

namespace Rig {
namespace {

// The numbers are compared with a record's GameTitle and also index familyNames and Profile's
// averages, so their order is fixed. Match lies past the end of familyNames.
enum Family { Any, ZeroOne, Cricket, CountUp, BullHunter, Match };
const QStringList familyNames = {"", "01Game", "Cricket", "CountUp", "BullHunter"};

// A match is reported after each of its legs, as it stands then.
bool IsMatch(const QJsonValue& result) { return result["rankResult"].toString().startsWith("uids="); }

// The second line of rankResult holds the legs won by each side after its "=". With "2,1" and a
// leg_total of 3, 2 * 2 > 3 holds and the match is decided; with "1,1" it is not. A missing number
// counts as 0.
bool IsDecided(const QJsonValue& match) {
  const QStringList won = match["rankResult"].toString().section('\n', 1, 1).section('=', 1).split(',');
  return 2 * std::max(won.value(0).toInt(), won.value(1).toInt()) > Number(match["leg_total"]);
}

// What belongs to no family, such as a game of basketball, comes under the title of 01, whose types are 1 to 7.
qint64 FamilyOf(const QJsonValue& record) {
  // A record with title 1 and type 9 becomes Any, so it counts only where all families are asked
  // for.
  const qint64 title = Number(record["GameTitle"]);
  return title == ZeroOne && Number(record["GameType"]) > 7 ? Any : title;
}

// One player's part in a game.
struct Leg {
  // A field that the record lacks reads as 0, so the sums need no check for it.
  double operator[](const QString& name) const { return record[name].toDouble(); }

  QJsonObject record, result;
  bool isWon = false;
};

// Oldest first. Games that were left, and records that the app has marked as not to be kept, don't count.
struct Legs : std::vector<Leg> {
  // The month is compared with the start of the date; without one, every date passes.
  Legs(const Records& records, qint64 uid, int family, const QString& month = {}) {
    for (const QJsonValue result : records.results)
      for (const QJsonValue record : result["recordList"].toArray()) {
        const qint64 played = FamilyOf(record);
        if (Number(record["uid"]) != uid || Number(record["isFinished"]) != 1 || record["isSave2DB"] == false) continue;
        // Any takes every family but matches, since the legs of a match are results of their own
        // and would count twice.
        if ((family == Any ? played == Match : played != family) || !result["date"].toString().startsWith(month)) continue;
        // Without this a match that goes 1:0, 1:1, 2:1 would count three times, once for each
        // report.
        if (IsMatch(result) && !IsDecided(result)) continue;
        // In a game of two against two the first two places both belong to the winners.
        const bool isFirst =
            Number(result["rank"][0]) == uid || (Number(result["is_2vs2"]) == 1 && Number(result["rank"][1]) == uid);
        push_back({record.toObject(), result.toObject(), isFirst && record["isDraw"] != true});
      }
    // Dates are compared as text. Results of the same date keep the order in which they are
    // stored.
    std::ranges::stable_sort(*this, {}, [](const Leg& leg) { return leg.result["date"].toString(); });
  }

  double Sum(const QString& name) const {
    return std::accumulate(begin(), end(), 0.0, [&](double sum, const Leg& leg) { return sum + leg[name]; });
  }
  double Best(const QString& name) const {
    return std::accumulate(begin(), end(), 0.0, [&](double best, const Leg& leg) { return std::max(best, leg[name]); });
  }
  double Average(const QString& name) const {  // weighted by darts
    // A PPD of 20 over 30 darts and one of 30 over 10 darts give (600 + 300) / 40 = 22.5, not 25.
    // The divisor is at least 1, so a player without darts gets 0.
    const double sum =
        std::accumulate(begin(), end(), 0.0, [&](double s, const Leg& leg) { return s + leg[name] * leg["totalShootCount"]; });
    return sum / std::max(1.0, Sum("totalShootCount"));
  }
  qint64 Played() const { return size(); }
  qint64 Won() const { return std::ranges::count_if(*this, &Leg::isWon); }
  // A share from 0 to 1: Profile turns it into a percentage, Awards sends it as it is.
  double WinRate() const { return empty() ? 0 : double(Won()) / Played(); }
  int BestStreak() const {
    int best = 0, streak = 0;
    // A lost leg sets the streak back to 0 but leaves the best: won, won, lost, won gives 2.
    for (const Leg& leg : *this) best = std::max(best, streak = leg.isWon ? streak + 1 : 0);
    return best;
  }
};

QJsonObject Profile(const Records& records, const Account& account, int) {
  // Indexed by family; the empty first pair stands in the place of Any.
  const std::pair<QString, QString> averages[] = {
      {}, {"PointPerDart", "PPD"}, {"MarkPerRound", "MPR"}, {"PointPerDart", "PPD"}, {"BullPerRound", "BPR"}};
  QJsonObject reply = Joined(Averages(records, account.uid), {{"Location", Number(account.profile["country"])}});
  for (int family = ZeroOne; family <= Match; ++family) {
    const Legs legs(records, account.uid, family);
    QJsonObject table = {{"LegsPlayed", legs.Played()}, {"LegsWon", legs.Won()}, {"Winning%", 100 * legs.WinRate()}};
    if (family != Match)
      table = Joined(table, {{averages[family].first, legs.Average(averages[family].second)},
                             {"LessDarts", legs.Sum("totalShootCount")},
                             {"HighestScore", legs.Best("totalScore")}});
    // The default supplies the title for Match, which familyNames doesn't have.
    reply[familyNames.value(family, "Match")] = table;
  }
  return reply;
}

// Turns "&" into "&#x26;" and "é" into "&#xe9;". Going by UCS-4 gives a letter outside the 16-bit
// range one reference instead of two for its surrogates.
QString Escaped(const QString& text) {
  QString escaped;
  for (char32_t letter : text.toUcs4())
    escaped += letter < 127 && letter != '&' ? QString(QChar(letter)) : "&#x" + QString::number(letter, 16) + ';';
  return escaped;
}

// The deciding leg of a match tells of the whole match, whose result follows its own.
QString RankResult(const Records& records, const QJsonObject& result) {
  // A Leg holds a copy of its result, so the place in the list is found again by comparing
  // contents.
  const auto own = std::find(records.results.begin(), records.results.end(), result);
  const QJsonValue next = records.results.at(own - records.results.begin() + 1);
  return (IsMatch(next) && IsDecided(next) ? next : QJsonValue(result))["rankResult"].toString();
}

QJsonObject Detail(const Records& records, const Account& account, int family) {
  QJsonArray newestFirst;
  for (const Leg& leg : Legs(records, account.uid, family))
    newestFirst.prepend(QJsonObject{{"Date", leg.result["date"]},
                                    {"PPD", leg["PPD"]},
                                    {"MPR", leg["MPR"]},
                                    {"HighScore", leg["totalScore"]},
                                    {"Combot", leg["award_innerBull"] + leg["award_outerBull"]},
                                    {"winLeg", int(leg.isWon)},
                                    {"RankResult", Escaped(RankResult(records, leg.result))}});
  return {{"mainType", family}, {"datas", newestFirst}};
}

// Ten times a family asks for this month.
QJsonObject Ranking(const Records& records, const Account&, int kind) {
  // Kind 2 is Cricket of all time and 20 is Cricket of this month. The clamp keeps other numbers,
  // such as 0 or 7, within the names that the sort below looks up.
  const int family = std::clamp<int>(kind >= 10 ? kind / 10 : kind, ZeroOne, BullHunter);
  const QString month = kind >= 10 ? Now().section('/', 0, 1) : QString();
  std::vector<QJsonObject> rows;
  for (const auto& entry : records.accounts) {
    // Each call goes through all results again, so a row costs several passes.
    const auto of = [&](int wanted) { return Legs(records, entry.first, wanted, month); };
    // Only the family asked for decides who is listed; the other columns of a row may be 0.
    if (entry.second.IsGuest() || of(family).empty()) continue;
    rows.push_back({{"uid", entry.first},
                    {"name", entry.second.Name()},
                    {"01Game", of(ZeroOne).Average("PPD")},
                    {"Cricket", of(Cricket).Average("MPR")},
                    {"CountUp", of(CountUp).Best("totalScore")},
                    {"BullHunter", of(BullHunter).Best("totalScore")}});
  }
  // Highest first; equal players stay in the order of the accounts.
  std::ranges::stable_sort(rows, std::greater(), [&](const QJsonObject& row) { return row[familyNames[family]].toDouble(); });
  QJsonArray list;
  for (const QJsonObject& row : rows) list << row;
  return {{"mainType", kind}, {"datas", list}};
}

QJsonObject Awards(const Records& records, const Account& account, int) {
  const Legs legs(records, account.uid, Any), zeroOne(records, account.uid, ZeroOne);
  // Counts the legs of 01 with a checkout: 3 of 12 legs make a Checkout% of 25. LoseGame below is
  // whatever was not won, draws included.
  const double checkouts = std::ranges::count_if(zeroOne, [](const Leg& leg) { return leg["checkOut"] > 0; });
  QJsonObject reply =
      Joined(Averages(records, account.uid), {{"TotalGame", legs.Played()},
                                              {"WinGame", legs.Won()},
                                              {"LoseGame", legs.Played() - legs.Won()},
                                              {"WinRate", legs.WinRate()},
                                              {"BestWinningStreak", legs.BestStreak()},
                                              {"BestFinish", zeroOne.Best("checkOut")},
                                              {"Checkout%", zeroOne.empty() ? 0 : 100 * checkouts / zeroOne.Played()}});
  for (const QString name : {"hatTrick", "ton80", "WhileHorse", "threeInTheBlack", "highTon", "lowTon", "threeInABed"})
    reply[name.front().toUpper() + name.mid(1)] = legs.Sum(name);
  return reply;
}

}  // namespace

// The rating is this server's own, up to 18: 10 for 25 points a dart or 2.5 marks a round, whichever is better.
QJsonObject Averages(const Records& records, qint64 uid) {
  // A PPD of 21 gives 8.4 and an MPR of 2.2 gives 8.8, so the rating is 8.8. It is rounded to two
  // decimals.
  const double ppd = Legs(records, uid, ZeroOne).Average("PPD"), mpr = Legs(records, uid, Cricket).Average("MPR");
  return {{"PPD", ppd}, {"MPR", mpr}, {"Rating", std::round(100 * std::min(18., std::max(ppd / 2.5, mpr * 4))) / 100}};
}

void LearnFigures(GameServer& server) {
  const std::pair<const char*, QJsonObject (*)(const Records&, const Account&, int)> queries[] = {
      {"playerProfile", Profile}, {"playerDetail", Detail}, {"playerRanking", Ranking}, {"playerAward", Awards}};
  for (const auto& query : queries)
    server.Learn(query.first, [&server, answer = query.second](const Request& request, Account&) {
      // The figures are those of the uid in the request, not of the sender, who only has to be
      // signed in.
      const Account* account = server.records.Find(Number(request["uid"]));
      if (!account) return request.Refuse(1);
      request.Reply(Joined(answer(server.records, *account, Number(request["mainType"])), {{"uid", account->uid}}));
    });
}

}  // namespace Rig
