/*
 * Drives a party engine together with its clients, which are bound to it directly or over a local
 * TCP socket. Each client gathers the ghosts it is supplied with, along with darts, invitations
 * and failures, through handlers set up in its constructor. Until repeats Update till a condition
 * holds, and Await, Answer, Enter and Gather all wait through it. Enter brings one client into the
 * lobby, and Gather joins several of them into a party.
 */
#pragma once
#include <QCoreApplication>
#include <QDeadlineTimer>
#include "party/engine/Center.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/PartyProtocol.h"
#include "remoting/agents/NativeAgent.h"
#include "remoting/agents/StandaloneAgent.h"
#include "remoting/rig/Stand.h"

namespace Rig {

// Keeps the darts that a game announces: a served one, or its ghost.
struct DartList : std::vector<Data::Record> {
  void Follow(Remoting::Event<Data::Record>& add, Remoting::Event<>& remove) {
    add.Add([this](const Data::Record& dart) { push_back(dart); });
    // A removal takes back the newest dart, so it needs an earlier add that is still in the list.
    remove.Add([this] { pop_back(); });
  }
  void Follow(Data::IZeroOne& game) { Follow(game.AddZeroOneRecordEvent, game.RemoveZeroOneRecordEvent); }
  void Follow(Data::ICricket& game) { Follow(game.AddRecordEvent, game.RemoveRecordEvent); }
  void Follow(Data::ICountUp& game) { Follow(game.AddCountUpRecordEvent, game.RemoveCountUpRecordEvent); }
  void Follow(Data::IBullHunter& game) { Follow(game.AddBullHunterRecordEvent, game.RemoveBullHunterRecordEvent); }

  int PointsOf(const QUuid& player) const {
    int points = 0;
    // With 20 and 5 by one player and 60 by another between them, the first gets 25.
    for (const Data::Record& dart : *this) points += dart.Id == player ? dart.Score : 0;
    return points;
  }
};

// One player's end of a connection, with all that it is supplied with.
class PartyClient {
public:
  explicit PartyClient(std::shared_ptr<Remoting::IAgent> own) : agent(std::move(own)) {
    using namespace Data;
// PARTY_INTERFACES expands this once per interface and ignores the members, so ILobby becomes
// Watch<ILobby>("ILobby"). The text is the name that Holds() lists.
#define WATCH(Name, MEMBERS) Watch<Name>(#Name);
    PARTY_INTERFACES(WATCH)
#undef WATCH
    agent->ErrorMethodEvent().Add(lifetime, [this](const QString&, const QString& text) { failures.append(text); });
  }

  // The address of T::Info() serves as the type's identity. The cast back from void is valid
  // because Watch stored the ghost under the Info() of the same T. Null means that no such ghost
  // is held now.
  template <class T>
  T* Get() const {
    for (const Held& one : held)
      if (one.type == &T::Info()) return static_cast<T*>(one.ghost.get());
    return nullptr;
  }
  QStringList Holds() const {
    QStringList names;
    for (const Held& one : held) names.append(one.name);
    names.sort();
    return names;
  }

  const std::shared_ptr<Remoting::IAgent> agent;
  QUuid id;
  DartList darts;
  QList<QUuid> invitations;
  QStringList failures;  // of calls and of invitations

private:
  struct Held {
    const Remoting::InterfaceInfo* type;
    const char* name;
    std::shared_ptr<void> ghost;
  };

  template <class T>
  void Watch(const char* name) {
    agent->QueryNotifier<T>().OnSupply(lifetime, [this, name](const std::shared_ptr<T>& ghost) {
      held.push_back({&T::Info(), name, ghost});
      // Decided at compile time: a ghost is followed if DartList has a Follow for its type, and
      // otherwise the line vanishes. Nothing here empties the list, so a second game adds to the
      // darts of the first.
      if constexpr (requires { darts.Follow(*ghost); }) darts.Follow(*ghost);
      if constexpr (std::is_same_v<T, Data::ILobby>) OnLobby(*ghost);
    });
    agent->QueryNotifier<T>().OnUnsupply(lifetime, [this](const std::shared_ptr<T>& ghost) {
      std::erase_if(held, [&](const Held& one) { return one.ghost == ghost; });
    });
  }
  void OnLobby(Data::ILobby& lobby) {
    id = lobby.Owner();
    lobby.InviteEvent.Add(lifetime, [this](const QUuid& from) { invitations.append(from); });
    lobby.InviteFailedEventNeo.Add(lifetime, [this](const QString& text) { failures.append(text); });
  }

  std::vector<Held> held;
  // Declared last and so destroyed first, while the members that the handlers write to still
  // exist.
  Remoting::Lifetime lifetime;
};

// The party engine with its clients, in the app or behind a socket. Updates let no time pass.
class PartyStand {
public:
  explicit PartyStand(Way way, std::unique_ptr<Game::Center> engine = std::make_unique<Game::Center>())
      : center(std::move(engine)) {
    // A null server is what tells Update and Connect that the engine runs in the app.
    if (way != Way::Tcp) return;
    server = std::make_unique<TestServer>(protocol);
    server->ConnectedEvent.Add([this](const auto& binder) { center->AssignBinder(binder); });
  }

  void Update() {
    center->Update();
    if (server) {
      // Qt's events run on both sides of the server's update: before it, so that it finds what has
      // come in, and after it, so that what it sends can travel before the clients update.
      QCoreApplication::processEvents();
      server->Update();
      QCoreApplication::processEvents();
    }
    for (const auto& client : clients) client->agent->Update();
  }
  void Until(const std::function<bool()>& isDone) {
    // The condition is tested before the first update, so one that already holds costs none. The
    // deadline is 30 seconds of real time.
    for (const QDeadlineTimer deadline(30'000); !isDone(); Update())
      if (deadline.hasExpired()) throw std::runtime_error("What was awaited didn't come.");
  }
  template <class T>
  T& Await(const PartyClient& client) {
    Until([&] { return client.Get<T>(); });
    return *client.Get<T>();
  }
  template <class T>
  T Answer(const Remoting::Value<T>& value) {
    Until([&] { return value.IsSet(); });
    return value.Get();
  }

  PartyClient& Connect() {
    std::shared_ptr<Remoting::IAgent> agent = std::make_shared<Remoting::Native::Agent>(protocol);
    if (!server) {
      const auto standalone = std::make_shared<Remoting::Standalone::Agent>(protocol);
      standalone->ConnectedEvent.Add([this](const auto& binder) { center->AssignBinder(binder); });
      agent = standalone;
    }
    // The client comes before Connect, so its watchers are in place when the first ghosts arrive.
    // It is held by pointer, so the reference returned stays valid when the vector grows.
    clients.push_back(std::make_unique<PartyClient>(agent));
    agent->Connect("127.0.0.1", server ? server->Port() : 0);
    return *clients.back();
  }

  // In the lobby, which has his setting and profile.
  PartyClient& Enter(const Data::GameSetting& setting, const Data::Profile& profile = {}) {
    PartyClient& client = Connect();
    Await<Data::IVerify>(client).Login(profile.NickName, "");
    Await<Data::ILobby>(client).SetProfile(profile);
    Data::IPlayer& self = Await<Data::IPlayer>(client);
    client.Get<Data::ILobby>()->SetSetting(setting);
    // The picture itself is dropped; its answer shows that the profile and the setting sent before
    // it have been taken.
    Answer(self.GetPicture());  // calls are taken in order
    return client;
  }

  // As many new clients as the setting says, in the order phase of their party.
  std::vector<PartyClient*> Gather(const Data::GameSetting& setting, const Data::Profile& profile = {}) {
    std::vector<PartyClient*> party;
    for (int seat = 0; seat < setting.PlayerCount; ++seat) party.push_back(&Enter(setting, profile));
    // The first client invites the others one by one: with a PlayerCount of 4, seats 1 to 3. With
    // 1 nobody is invited, and subspan needs at least that one.
    for (PartyClient* guest : std::span(party).subspan(1)) {
      party[0]->Get<Data::ILobby>()->Invite(guest->id);
      Until([&] { return !guest->invitations.isEmpty(); });
      guest->Get<Data::ILobby>()->Agree();
    }
    for (PartyClient* member : party) Await<Data::IPriority>(*member);
    return party;
  }

private:
  const Remoting::ProtocolPtr protocol = Data::PartyProtocol();
  const std::unique_ptr<Game::Center> center;
  std::unique_ptr<TestServer> server;
  std::vector<std::unique_ptr<PartyClient>> clients;
};

}  // namespace Rig
