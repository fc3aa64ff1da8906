/*
 * Builds the figures of the award tab from a server answer or from a player's records. One table
 * of fields serves both: FromAnswer reads each field by its member, while FromRecords works out
 * the main figures itself and sums the award counters the table points to. Rating and checkout
 * can't be had from records, so there they have no entry at all.
 */
#include "party/protocol/GameRecordExtension.h"
#include "profile/panels/Panels.h"

namespace {

using enum Figure::Format;
using Data::GameRecord;

struct Field {
  const char* name;
  const char* member;
  Figure::Format format = Count;
  // Set only for awards that each record counts itself; FromRecords skips the fields without it.
  quint8 GameRecord::*counter = nullptr;
};

constexpr Field fields[] = {
    {"rating", "Rating", Average},
    {"PPD", "PPD", Average},
    {"MPR", "MPR", Average},
    {"winRate", "WinRate", Percent},
    {"totalGameCount", "TotalGame"},
    {"winGameCount", "WinGame"},
    {"loseGameCount", "LoseGame"},
    {"bestFinish", "BestFinish"},
    {"checkout", "Checkout%", Average},
    {"bestWinningStreak", "BestWinningStreak"},
    {"hatTrick", "HatTrick", Count, &GameRecord::HATTRICK},
    {"ton80", "Ton80", Count, &GameRecord::TON80},
    {"whiteHorse", "WhileHorse", Count, &GameRecord::WHITEHORSE},
    {"threeInTheBlack", "ThreeInTheBlack", Count, &GameRecord::THREEINABLACK},
    {"highTon", "HighTon", Count, &GameRecord::HIGHTON},
    {"lowTon", "LowTon", Count, &GameRecord::LOWTON},
    {"threeInABed", "ThreeInABed", Count, &GameRecord::THREEINABED},
};

}  // namespace

PanelFigures PlayerProfileAwardHandler::FromAnswer(const QJsonObject& answer) {
  PanelFigures panel;
  for (const Field& field : fields) {
    panel.fields[field.name] = Figure::Read(answer[field.member], field.format);
    panel.isWhole &= panel.fields[field.name].value.has_value();
  }
  // A missing total is not equal to 0, so it still counts as having games; only a total of 0 says
  // there are none.
  panel.hasGames = panel.fields["totalGameCount"].value != 0;

  std::optional<double>& rate = panel.fields["winRate"].value;
  // The answer gives a fraction: 0.625 becomes 62.5. Without games the rate becomes a dash, which
  // comes after the isWhole check and so doesn't make the answer incomplete.
  rate = rate && panel.hasGames ? std::optional(std::clamp(100 * *rate, 0.0, 100.0)) : std::nullopt;
  return panel;
}

PanelFigures PlayerProfileAwardHandler::FromRecords(const GameRecords::List& records) {
  using Extension = Data::GameRecordExtension;
  int bestFinish = 0, streak = 0, bestStreak = 0, undecided = 0;
  for (const GameRecord& game : records) {
    bestFinish = std::max(bestFinish, Extension::Checkout(game));
    // An undecided game neither lengthens nor breaks a streak. Won, won, undecided, won, lost
    // gives a best streak of 3. The streak follows the order of the list.
    if (Extension::IsUndecided(game))
      ++undecided;
    else
      streak = game.IsWinner ? streak + 1 : 0;
    bestStreak = std::max(bestStreak, streak);
  }
  // Undecided games belong to the total but are neither won nor lost: of 10 games with 6 won and 1
  // undecided, 3 are lost, and the win rate is 60.
  const int total = int(records.size()), wins = Extension::TotalWin(records);
  PanelFigures panel{{{"PPD", {Extension::PPD(GameRecords::Of(records, Family::ZeroOne)), Average}},
                      {"MPR", {Extension::MPR(GameRecords::Of(records, Family::Cricket)), Average}},
                      {"winRate", {GameRecords::WinRate(records), Percent}},
                      {"totalGameCount", {total}},
                      {"winGameCount", {wins}},
                      {"loseGameCount", {total - wins - undecided}},
                      {"bestFinish", {bestFinish}},
                      {"bestWinningStreak", {bestStreak}}},
                     total > 0};
  for (const Field& field : fields) {
    if (!field.counter) continue;
    // The counters are quint8, so the sum needs a wider type.
    double sum = 0;
    for (const GameRecord& game : records) sum += game.*field.counter;
    panel.fields[field.name] = {sum};
  }
  return panel;
}
