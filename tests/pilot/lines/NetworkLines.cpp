#include <QAbstractEventDispatcher>
#include <QDeadlineTimer>
#include <thread>
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "game/framework/GameMGR.h"
#include "net/NetworkState.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "pilot/PilotLine.h"
#include "pilot/PilotServer.h"
#include "players/UserMGR.h"

using namespace std::chrono_literals;

namespace {

const PilotLine network("network", [](Pilot& pilot, const PilotWords& words) {
  const bool isOn = words.Word(0) == "on";
  if (!isOn && words.Word(0) != "off") Pilot::Fail("the network is on or off");
  Device::Get().simulated->reachability = isOn ? Reachability::ViaLocalNetwork : Reachability::NotReachable;
  NetworkState::onNetState(isOn ? NetworkState::onLine : "Off Line");
  if (!isOn) QvNetworkController::Inst()->gameServer.Stop("The network is unreachable");
  pilot.Frame();
});

const PilotLine restart("restart", [](Pilot& pilot, const PilotWords&) {
  pilot.Close();
  pilot.Start(App::firstScene);
});

const PilotState state([](QJsonObject& json) {
  if (!UserMGR::Inst()) return;
  UserMGR& users = *UserMGR::Inst();
  const bool isSomebody = users.IsSignedIn() || users.mainUser()->uid < 0;
  const UserInfo& user = *users.mainUser();
  json["user"] = QJsonObject{{"uid", isSomebody ? user.uid : 0},      {"name", isSomebody ? user.nickName() : ""},
                             {"animation", user.InGameAnimation()},   {"effect", user.InGameEffect()},
                             {"background", user.InGameBackground()}, {"theme", user.InGameTheme}};
  json["server"] = QvNetworkController::IsConnected() ? ServerStatus::Inst()->curServerAlias() : "";
  json["standalone"] = GameMGR::Inst()->isStandalone();
});

bool IsUnderWay() {
  if (PilotServer::HasInFlight()) return true;
  return ServerStatus::Inst() && (ServerStatus::Inst()->IsProbing() || QvNetworkController::Inst()->gameServer.IsConnecting());
}

// A server in this process shares the thread, and the loopback delivers at once: when no socket has anything to say for
// some rounds, every request is answered and every push has arrived. Only connects and probes take real time.
const PilotAwait traffic([] {
  constexpr int quietRounds = 3;
  constexpr auto patience = 10s;
  static bool hasServer = false, hasGivenUp = false;  // they outlast the app, whose last word is a sign-out
  if (ServerStatus::Inst()) hasServer = ServerStatus::Inst()->HasServer();
  if (!hasServer || Clock::WantsRealTime() || !Clock::IsSimulated()) return;

  const QDeadlineTimer limit(patience);
  for (int quiet = 0; quiet < quietRounds && !limit.hasExpired();) {
    if (QAbstractEventDispatcher::instance()->processEvents(QEventLoop::AllEvents)) {
      quiet = 0;
    } else if (IsUnderWay() && !hasGivenUp) {
      quiet = 0;
      std::this_thread::sleep_for(200us);
    } else {
      ++quiet;
    }
  }
  hasGivenUp = IsUnderWay();
});

}  // namespace
