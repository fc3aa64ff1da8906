/*
 * Measures how long the app takes to fill its lobby list with 500 players. CrowdedLobby runs the
 * service inside the app's own process: it registers the players, serves a socket and leads the
 * app through its normal way of connecting. The benchmark then empties the list through the
 * service's binder and asks for it again through the client's lobby object. Both ends advance only
 * while the pilot lets the app run.
 */
#include <benchmark/benchmark.h>
#include "lobby/party/OnlineLobbyHandler.h"
#include "party/engine/DummyAccountProvider.h"
#include "party/engine/User.h"
#include "party/engine/UserLobbyStage.h"
#include "party/protocol/Client.h"
#include "party/protocol/OnlinePresets.h"
#include "party/protocol/PartyProtocol.h"
#include "party/protocol/PartySlots.h"
#include "pilot/Pilot.h"
#include "remoting/rig/TestServer.h"
#include "shell/SceneChanger.h"

namespace {

constexpr int playerCount = 500;

// The app in a lobby behind a socket, whose other players have no clients of their own.
struct CrowdedLobby {
  CrowdedLobby() {
    pilot.Start(Pilot::residentScene);
    // Presets repeat after 5 players and nationalities after 100: player 437 gets preset 2 and
    // nationality 37.
    for (int index = 0; index < playerCount; ++index) {
      const auto player = others.emplace_back(std::make_shared<Game::UserLobbyStage>(nullptr, Remoting::NewId(), lobby));
      player->SetSetting({2, onlinePresets[index % 5].type});
      player->SetProfile({.NickName = QString("Player %1").arg(index), .Nationality = Data::NATIONALITY(index % 100)});
      lobby.Register(player);
    }
    // Listening starts before the app connects, else the connection would be missed. The binder is
    // kept because the benchmark later withdraws players through it.
    server.ConnectedEvent.Add([this](const auto& client) {
      binder = client;
      hall.PushUser(std::make_shared<Game::User>(client, std::make_shared<Game::DummyAccountProvider>(), lobby));
    });
    // Hall and server get their turns from a repeating call in the app, so their share of the work
    // falls into the measured time.
    PartySlots::Inst()->CallEvery("Serve", 0.01, [this] {
      hall.Update();
      server.Update();
    });
    // Address and port must be set before the change of scene that connects with them.
    GlobalData::Get().GameIPAddress = "127.0.0.1";
    GlobalData::Get().GamePort = server.Port();
    onlinePresets[0].Choose(BULL::TYPE5050);
    SceneChanger::ToOnlineConnect();
    if (!Lists(playerCount)) Pilot::Fail("the lobby isn't reached");
    Client::Instance()->User->LobbyProvider.OnSupply(lifetime, [this](const auto& supplied) { ghost = supplied; });
  }
  // The app closes first, while the hall and the server that its repeating call uses still exist.
  ~CrowdedLobby() {
    pilot.Close();
    hall.Shutdown();
  }

  // The handler is checked first because it may not exist until the lobby's scene is there. False
  // means that the wait ended without the wanted number of rows.
  bool Lists(int count) {
    return pilot.WaitFor([=] { return OnlineLobbyHandler::Inst() && OnlineLobbyHandler::Inst()->List()->rowCount() == count; });
  }

  Pilot& pilot = Pilot::Get();
  Game::Lobby lobby;
  std::vector<std::shared_ptr<Game::UserLobbyStage>> others;
  Remoting::Hall hall;
  Rig::TestServer server{Data::PartyProtocol()};
  std::shared_ptr<Remoting::ISoulBinder> binder;
  std::shared_ptr<Data::ILobby> ghost;
  Remoting::Lifetime lifetime;
};

// From QueryPlayer() to the full list with its first rows laid out, the service's share included: below 100 ms.
void PartyLobbyOf500(benchmark::State& state) {
  CrowdedLobby crowd;
  for (auto _ : state) {
    state.PauseTiming();
    // The client loses its players while the lobby keeps them, so QueryPlayer can supply the same
    // 500 again.
    for (const auto& player : crowd.others) crowd.binder->Unbind<Data::IPlayer>(player);
    if (!crowd.Lists(0)) return state.SkipWithError("the list isn't emptied");
    state.ResumeTiming();
    crowd.ghost->QueryPlayer();
    if (!crowd.Lists(playerCount)) return state.SkipWithError("the list isn't full");
    crowd.pilot.Frame();
  }
}
// Processor time is taken for the whole process, so work on other threads counts too.
BENCHMARK(PartyLobbyOf500)->Iterations(10)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

}  // namespace
