#pragma once
#include "party/protocol/Interfaces.h"
#include "remoting/agents/User.h"
#include "remoting/console/UserProvider.h"

namespace Game {
class Center;
}

// The app's end of a connection to one of the party's services. It doesn't connect by itself: Remote offers an IConnect.
class ServiceUser : public Remoting::IUpdatable {
public:
  explicit ServiceUser(const std::shared_ptr<Remoting::IAgent>& agent) : Agent(agent), Remote(agent) {}

  void Launch() override { Remote.Launch(); }
  bool Update() override { return Remote.Update(); }
  void Shutdown() override { Remote.Shutdown(); }

  const std::shared_ptr<Remoting::IAgent> Agent;
  Remoting::User Remote;
};

#define PROVIDER(Name) const Remoting::Notifier<Data::I##Name> Name##Provider = Agent->QueryNotifier<Data::I##Name>()

// Of the game service, or of the engine in the app.
struct GameUser : ServiceUser {
  using ServiceUser::ServiceUser;
  PROVIDER(Verify);
  PROVIDER(MatchView);
  PROVIDER(PartyView);
  PROVIDER(PartyArcher);
  PROVIDER(PartyChanger);
  PROVIDER(Player);
  PROVIDER(Lobby);
  PROVIDER(Priority);
  PROVIDER(Cricket);
  PROVIDER(ZeroOne);
  PROVIDER(ZeroOnePlayer);
  PROVIDER(BullHunter);
  PROVIDER(BullHunterPlayer);
  PROVIDER(CountUp);
  PROVIDER(CountUpPlayer);
  PROVIDER(PartyController);
  PROVIDER(RankInfomation);
  PROVIDER(PartyStatus);

  // Gives `follow` the provider of each kind of game, and its events of a dart that is thrown and of one taken back.
  template <class Code>
  void FollowDarts(Code follow) const {
    using namespace Data;
    follow(CricketProvider, &ICricket::AddRecordEvent, &ICricket::RemoveRecordEvent);
    follow(ZeroOneProvider, &IZeroOne::AddZeroOneRecordEvent, &IZeroOne::RemoveZeroOneRecordEvent);
    follow(BullHunterProvider, &IBullHunter::AddBullHunterRecordEvent, &IBullHunter::RemoveBullHunterRecordEvent);
    follow(CountUpProvider, &ICountUp::AddCountUpRecordEvent, &ICountUp::RemoveCountUpRecordEvent);
  }
};

struct LoginUser : ServiceUser {
  using ServiceUser::ServiceUser;
  PROVIDER(Verify);
  PROVIDER(Register);
  PROVIDER(ResourceEditor);
  PROVIDER(ProfileHandler);
};

struct StreamUser : ServiceUser {
  using ServiceUser::ServiceUser;
};

#undef PROVIDER

// Each makes its users together with their console commands.
namespace UserFactories {

template <class Facade>
std::shared_ptr<Remoting::IUserFactoty> RemoteUserFactory();  // over TCP, for any of the three
std::shared_ptr<Remoting::IUserFactoty> StandaloneUserFactory(Game::Center& core);

}  // namespace UserFactories

// The users of one service behind the console's commands. It may outlive the console.
class UserFrame {
public:
  UserFrame(const QString& key, std::shared_ptr<Remoting::IUserFactoty> factory);
  ~UserFrame();

  Remoting::UserProvider& Users() { return *users; }
  void Update() { updater.Working(); }

private:
  const std::shared_ptr<Remoting::Command> command;
  std::shared_ptr<Remoting::UserProvider> users;
  Remoting::Updater updater;
};
