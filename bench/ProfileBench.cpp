/*
 * Measures how fast the profile shows the history of a player with a thousand games. The records
 * are written before the app starts, and the pilot then goes from the first scene through home to
 * the profile. Two counters beside the time tell whether the graph creates columns just for what
 * is visible.
 */
#include <benchmark/benchmark.h>
#include "engine/Files.h"
#include "pilot/Items.h"
#include "pilot/Pilot.h"
#include "players/AccountRecord.h"
#include "players/ResultRow.h"
#include "profile/screen/ProfileState.h"
#include "shell/GameTypeList.h"
#include "shell/SceneNames.h"

namespace {

// With a thousand games, the first picture of the history: less than 50 ms, and no more columns than fit, give or take two.
void HistoryOfAThousandGames(benchmark::State& state) {
  QJsonObject account = AccountRecord::New(-1, "Player");
  for (int game = 0; game < 1000; ++game) {
    const ResultRow row{
        .uid = -1, .gameType = GAME_TYPE::ZEROONE_501, .PPD = 501.f / float(20 + game % 37), .TotalVaildHits = 30};
    AccountRecord::AddGame(account, row, game % 3 ? AccountRecord::Outcome::Lost : AccountRecord::Outcome::Won,
                           "12/26/26 11:00 PM");
  }
  Files::Write("localrecords.json", QJsonDocument(QJsonObject{{"-1", account}}).toJson(QJsonDocument::Compact));
  Pilot& pilot = Pilot::Get();
  pilot.Start(SceneNames::First);
  for (const char* line : {"until home", "wait 1", "tap players", "until profile", "wait 1"}) pilot.Do(line);

  for (auto _ : state) {
    state.PauseTiming();
    // Selecting and drawing the player first is untimed, so the clock covers the change of tab and
    // its picture.
    ProfileState::Inst()->Select(0);
    pilot.Shot();
    state.ResumeTiming();
    ProfileState::Inst()->ShowTab(ProfileState::DetailTab);
    pilot.Shot();
  }
  state.counters["columns"] = double(Items::Named("graph/point").size());
  // A graph 800 wide with columns of 40 fits 20, so "columns" should then be near 20 and not near
  // 1000.
  state.counters["fit"] = pilot.Find("graph")->width() / pilot.Find("graph")->property("column").toDouble();
  pilot.Close();
  // Removed so that a later benchmark doesn't start with these records.
  Files::Remove("localrecords.json");
}
BENCHMARK(HistoryOfAThousandGames)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
