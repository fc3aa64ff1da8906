/*
 * Measures the players' statistics on a file of local records: a query, the saving of a finished
 * game and the saving of a player's info. StartWithRecords writes the file and then starts the
 * app; Close ends the app and removes the file. The library calls them before and after each
 * benchmark, outside its timing, so the three don't build on each other's records.
 */
#include <benchmark/benchmark.h>
#include <QJsonDocument>
#include "engine/Files.h"
#include "pilot/Pilot.h"
#include "players/AGSDHandler.h"
#include "players/AccountRecord.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"

namespace {

// Makes varied but repeatable results. Odd numbers are 501 games and even ones cricket; PPD runs
// from 501 / 20 = 25.05 down to 501 / 56 = 8.95, and MPR from 3.15 down to 63 / 50 = 1.26.
ResultRow Game(qint64 uid, int number) {
  return {.uid = uid,
          .gameType = number % 2 ? GAME_TYPE::ZEROONE_501 : GAME_TYPE::CRICKET_STCRICKET,
          .PPD = 501.f / float(20 + number % 37),
          .MPR = 63.f / float(20 + number % 31),
          .TotalVaildHits = 30};
}

// Eight players of a thousand games each: half a megabyte.
void StartWithRecords(const benchmark::State&) {
  QJsonObject accounts;
  for (qint64 uid = -1; uid >= -8; --uid) {
    QJsonObject account = AccountRecord::New(uid, "Player");
    // Every third game is won, beginning with game 0, which makes 334 won and 666 lost.
    for (int game = 0; game < 1000; ++game)
      AccountRecord::AddGame(account, Game(uid, game), game % 3 ? AccountRecord::Outcome::Lost : AccountRecord::Outcome::Won,
                             "12/26/26 11:00 PM");
    accounts[QString::number(uid)] = account;
  }
  Files::Write("localrecords.json", QJsonDocument(accounts).toJson(QJsonDocument::Compact));
  Pilot::Get().Start(Pilot::residentScene);
  AppMode::Inst()->SetStandalone(true);  // else the guests are nobody's partners, and nothing is saved
}

void Close(const benchmark::State&) {
  Pilot::Get().Close();
  Files::Remove("localrecords.json");
}

// Less than 10 ms.
void StatisticsQuery(benchmark::State& state) {
  // DoNotOptimize keeps the compiler from dropping a result that nobody reads.
  for (auto _ : state) benchmark::DoNotOptimize(AGSDHandler::GetRanks(-1, 1));
}
BENCHMARK(StatisticsQuery)->Setup(StartWithRecords)->Teardown(Close)->Unit(benchmark::kMillisecond)->Iterations(50);

// Less than 30 ms.
void StatisticsSave(benchmark::State& state) {
  // Four of the eight accounts take part, with equal figures, since the game's number is the same.
  const ResultRow ranking[] = {Game(-1, 1), Game(-2, 1), Game(-3, 1), Game(-4, 1)};
  for (auto _ : state) AGSDHandler::Save(ranking);
}
BENCHMARK(StatisticsSave)->Setup(StartWithRecords)->Teardown(Close)->Unit(benchmark::kMillisecond)->Iterations(50);

// What a dart pays: about a microsecond. The rest follows after the frame.
void SaveUserInfoAfterADart(benchmark::State& state) {
  const UserPtr user = UserMGR::Inst()->GetPlayUser(0);
  for (auto _ : state) {
    const auto before = std::chrono::steady_clock::now();
    UserFile::Inst()->SaveUserInfo(*user);
    state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count());
    // The work put off by the save runs here, outside the manual time, so it doesn't pile up over
    // the 2000 iterations.
    Pilot::Get().Frame();
  }
}
BENCHMARK(SaveUserInfoAfterADart)->Setup(StartWithRecords)->Teardown(Close)->UseManualTime()->Iterations(2000);

}  // namespace
