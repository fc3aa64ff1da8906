#include <benchmark/benchmark.h>
#include "party/PartyStand.h"
#include "shell/GameTypeList.h"

namespace {

using namespace Data;

// Four clients in the app, each with a photo of 300 KB, at the first dart of a 1501.
struct FourPlayers {
  FourPlayers() {
    party[0]->Get<IPriority>()->PlayGame();
    stand.Await<IPartyArcher>(*party[0]);
  }
  void UntilAllHold(size_t darts) {
    stand.Until([&] { return std::ranges::all_of(party, [&](const auto* client) { return client->darts.size() == darts; }); });
  }

  Rig::PartyStand stand{Rig::Way::InProcess};
  const std::vector<Rig::PartyClient*> party = stand.Gather({4, GAME_TYPE::ZEROONE_1501}, {.Photo = QByteArray(300'000, 'x')});
};

// From the call to the last client's record: below 100 µs.
void PartyDart(benchmark::State& state) {
  FourPlayers game;
  for (auto _ : state) {
    game.party[0]->Get<IPartyArcher>()->Hit(LOCATION::NUMBER_20_TRIPLE);
    game.UntilAllHold(1);
    state.PauseTiming();
    game.party[0]->Get<IPartyController>()->Back();
    game.UntilAllHold(0);
    state.ResumeTiming();
  }
}

// Below 20 µs.
void PartyIdleUpdate(benchmark::State& state) {
  FourPlayers game;
  for (auto _ : state) game.stand.Update();
}

// Until the next one can throw, with every client listening for his profile: below 2 ms.
void PartyChange(benchmark::State& state) {
  constexpr int changesInGame = 79;
  std::optional<FourPlayers> game;
  int turn = 0;
  for (auto _ : state) {
    state.PauseTiming();
    if (turn == 0)
      for (auto* client : game.emplace().party) client->Get<IPartyView>()->ChangeEvent.Add([](const QUuid&, const Profile&) {});
    game->party[turn % 4]->Get<IPartyArcher>()->GiveUp();
    IPartyChanger& changer = game->stand.Await<IPartyChanger>(*game->party[turn % 4]);
    state.ResumeTiming();
    changer.Change();
    game->stand.Await<IPartyArcher>(*game->party[++turn % 4]);
    turn %= changesInGame;
  }
}

BENCHMARK(PartyDart)->Unit(benchmark::kMicrosecond);
BENCHMARK(PartyIdleUpdate)->Unit(benchmark::kMicrosecond);
BENCHMARK(PartyChange)->Unit(benchmark::kMicrosecond);

}  // namespace
