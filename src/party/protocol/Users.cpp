/*
 * Makes the app's users of the party's services and ties what they are supplied with to the
 * console. A factory spawns a user around a new agent, together with a parser whose Setup picks
 * the BindCommands overload for that type of user. The overloads create a binder for a provider
 * and give it commands, or handlers that write a line when something happens. UserFrame puts a
 * factory under its key into a client frame and drives it with its updates. Viewers, users and the
 * core are held by reference here, so they have to outlive the handlers that use them.
 */
#include "party/protocol/Users.h"
#include <QMetaEnum>
#include "party/engine/Center.h"
#include "party/protocol/PartyProtocol.h"
#include "remoting/agents/NativeAgent.h"
#include "remoting/agents/StandaloneAgent.h"
#include "remoting/console/Client.h"
#include "remoting/console/CommandHandler.h"

namespace {

using namespace Data;
using namespace Remoting;

// Writes to the console as long as there is one.
struct ConsoleViewer : IViewer {
  // Looks the console up at each write and keeps no pointer, because a UserFrame may outlive the
  // console. Without one the text is dropped.
  void WriteLine(const QString& message) override {
    if (Console* console = Console::Inst()) console->WriteLine(message);
  }
  void Write(const QString& message) override {
    if (Console* console = Console::Inst()) console->Write(message);
  }
} consoleViewer;

// Makes the handler for a command that answers yes or no. The line is written when the value
// arrives, which may be later than the command: "verify result " and true give "verify result
// True". Only the pointer `what` is kept, so pass a literal.
auto Tell(IViewer& view, const char* what) {
  return [&view, what](const Value<bool>& answer) {
    answer.OnValue([&view, what](bool result) { view.WriteLine(what + QString(result ? "True" : "False")); });
  };
}

// Writes a line for each event of a supplied ghost.
template <class T, class... Args, class Words>
void Echo(GPIBinder<T>& binder, Event<Args...> T::*event, IViewer& view, Words words) {
  // Both handlers below share this one lifetime through their copies of the pointer. That is how
  // the unsupply handler can remove exactly what the supply handler added, and a ghost that is
  // withdrawn writes no more lines.
  const auto listening = std::make_shared<Lifetime>();
  binder.SupplyEvent.Add([=, &view](const std::shared_ptr<T>& ghost) {
    (*ghost.*event).Add(*listening, [=, &view](const Args&... values) { view.WriteLine(words(values...)); });
  });
  binder.UnsupplyEvent.Add([=](const std::shared_ptr<T>& ghost) { (*ghost.*event).Remove(*listening); });
}

// The three texts go in with one call, and the score then takes %4, the lowest number left. A
// Cricket dart with a score of 20 reads "Cricket hit", its id without braces, a colon, the key of
// its location and "score20".
QString HitWords(const char* game, const Record& dart) {
  const char* location = QMetaEnum::fromType<LOCATION>().valueToKey(int(dart.Location));
  return QString("%1 hit %2:%3 score%4").arg(game, dart.Id.toString(QUuid::WithoutBraces), location).arg(dart.Score);
}

// Takes the base class because the connect provider lies in Remote, which game and login users
// have alike.
void BindConnect(ServiceUser& user, GPIBinderFactory& build, IViewer& view) {
  build.Create(user.Remote.ConnectProvider).Bind(IConnect::Commands::Connect, Tell(view, "connect result "));
}

// Binds what belongs to a turn: the party view reports the round and who is active, while archer,
// changer and controller take commands.
void BindTurn(GameUser& user, GPIBinderFactory& build, IViewer& view) {
  auto& party = build.Create(user.PartyViewProvider);
  party.Bind(IPartyView::Commands::Round, [&view](int round) { view.WriteLine("round :" + QString::number(round)); });
  party.Bind(IPartyView::Commands::Activists,
             [&view](const QUuid& id) { view.WriteLine("activer :" + id.toString(QUuid::WithoutBraces)); });

  auto& archer = build.Create(user.PartyArcherProvider);
  // Hit is bound as a member with a text of its own, unlike its neighbours, which use a ready
  // command of their interface.
  archer.Bind(MemberCommand{"Hit [block]", &IPartyArcher::Hit});
  archer.Bind(IPartyArcher::Commands::GiveUp);
  build.Create(user.PartyChangerProvider).Bind(IPartyChanger::Commands::Change);
  build.Create(user.PartyControllerProvider).Bind(IPartyController::Commands::Back);
}

void BindCricket(GameUser& user, GPIBinderFactory& build, IViewer& view) {
  auto& cricket = build.Create(user.CricketProvider);
  // The answer is a list, so it can't go through Tell: a heading comes first, then the numbers
  // with a space after each, and the empty WriteLine closes their line. An empty list leaves just
  // the heading and an empty line.
  cricket.Bind(ICricket::Commands::QueryLocations, [&view](const Value<QList<int>>& answer) {
    answer.OnValue([&view](const QList<int>& numbers) {
      view.WriteLine("CricketLocations : ");
      for (const int number : numbers) view.Write(QString::number(number) + " ");
      view.WriteLine("");
    });
  });
  Echo(cricket, &ICricket::AddRecordEvent, view, [](const Record& dart) { return HitWords("Cricket", dart); });
}

void BindLobby(GameUser& user, GPIBinderFactory& build, IViewer& view) {
  auto& lobby = build.Create(user.LobbyProvider);
  lobby.Bind(ILobby::Commands::QueryPlayer);
  lobby.Bind(ILobby::Commands::Invite);
  Echo(lobby, &ILobby::InviteFailedEventNeo, view, [](const QString&) { return "lobby invite fail."; });

  auto& players = build.Create(user.PlayerProvider);
  // A player is himself the thing supplied, so supply and unsupply are the news, and no event of
  // his has to be followed as Echo would.
  players.SupplyEvent.Add([&view](const auto& player) { view.WriteLine("player " + player->Name() + " join."); });
  players.UnsupplyEvent.Add([&view](const auto& player) { view.WriteLine("player " + player->Name() + " left."); });
  build.Create(user.PriorityProvider).Bind(IPriority::Commands::PlayGame);
}

// Everything the console can do with a game user. A provider without a binder here still works for
// the app, but has no command and writes no line.
void BindCommands(GameUser& user, GPIBinderFactory& build, IViewer& view) {
  BindConnect(user, build, view);
  build.Create(user.VerifyProvider).Bind(IVerify::Commands::Login, Tell(view, "verify result "));
  auto& match = build.Create(user.MatchViewProvider);
  match.Bind(IMatchView::Commands::Count, [&view](int count) { view.WriteLine("match view :" + QString::number(count)); });
  match.Bind(IMatchView::Commands::Cancel);
  BindTurn(user, build, view);
  BindCricket(user, build, view);
  BindLobby(user, build, view);
  Echo(build.Create(user.ZeroOneProvider), &IZeroOne::AddZeroOneRecordEvent, view,
       [](const Record& dart) { return HitWords("Zero", dart) + (dart.Crash ? " crash:True" : " crash:False"); });
}

// The same for a login user. Login has no command here, so from the console this user can connect,
// ask for the profile and the game records, and disconnect.
void BindCommands(LoginUser& user, GPIBinderFactory& build, IViewer& view) {
  BindConnect(user, build, view);
  auto& editor = build.Create(user.ResourceEditorProvider);
  editor.Bind(IResourceEditor::Commands::QueryProfile, [&view](const Value<Profile>& answer) {
    answer.OnValue([&view](const Profile& profile) { view.WriteLine("Account Mail:" + profile.Mail); });
  });
  Echo(editor, &IResourceEditor::UpdateProfileEvent, view, [](const Profile&) { return "Account profile updated!"; });

  auto& games = build.Create(user.ProfileHandlerProvider);
  games.Bind(IProfileHandler::Commands::QueryAllGameRecords);
  Echo(games, &IProfileHandler::QueryGameRecordsEvent, view,
       [](const QList<Data::GameRecord>& records) { return QString("This account has [%1] game records.").arg(records.size()); });
  build.Create(user.Remote.OnlineProvider).Bind(IOnline::Commands::Disconnect);
}

// A stream user adds no provider to the base class. The empty overload is still needed, since
// Factory calls BindCommands for whatever Facade it is made with.
void BindCommands(StreamUser&, GPIBinderFactory&, IViewer&) {}

// Spawns users of one type. Facade must be constructible from an agent and have a BindCommands
// overload above.
template <class Facade>
class Factory : public IUserFactoty {
public:
  explicit Factory(std::function<std::shared_ptr<IAgent>()> maker) : makeAgent(std::move(maker)) {}

  // The maker runs once for each spawn, so no two users share an agent. The parser refers to the
  // user it is returned with and doesn't keep him alive.
  Spawned SpawnUser(Command&, IViewer& view) override {
    const auto user = std::make_shared<Facade>(makeAgent());
    return {user, std::make_unique<CommandParser>(*user, view)};
  }

private:
  struct CommandParser : ICommandParsable {
    CommandParser(Facade& of, IViewer& viewer) : user(of), view(viewer) {}
    void Setup(GPIBinderFactory& build) override { BindCommands(user, build, view); }
    Facade& user;
    IViewer& view;
  };

  const std::function<std::shared_ptr<IAgent>()> makeAgent;
};

}  // namespace

// The body stands here and relies on Factory, which no other file can see. Callers therefore link
// against the three instantiations below, and a further type of user needs a line there as well as
// its BindCommands overload.
template <class Facade>
std::shared_ptr<IUserFactoty> UserFactories::RemoteUserFactory() {
  return std::make_shared<Factory<Facade>>([] { return std::make_shared<Native::Agent>(PartyProtocol()); });
}
template std::shared_ptr<IUserFactoty> UserFactories::RemoteUserFactory<GameUser>();
template std::shared_ptr<IUserFactoty> UserFactories::RemoteUserFactory<LoginUser>();
template std::shared_ptr<IUserFactoty> UserFactories::RemoteUserFactory<StreamUser>();

// The same game user, but without TCP: when the standalone agent reports its connection, the
// binder goes straight to the core in this process. Both lambdas hold the core by reference, so it
// must outlive the factory and the agents made by it.
std::shared_ptr<IUserFactoty> UserFactories::StandaloneUserFactory(::Game::Center& core) {
  return std::make_shared<Factory<GameUser>>([&core] {
    const auto agent = std::make_shared<Standalone::Agent>(PartyProtocol());
    agent->ConnectedEvent.Add([&core](const std::shared_ptr<ISoulBinder>& binder) { core.AssignBinder(binder); });
    return agent;
  });
}

// Uses the console's command table if there is a console, otherwise one of its own. The frame gets
// just a reference to it, so the member `command` shares ownership and keeps the table alive when
// the console goes first.
UserFrame::UserFrame(const QString& key, std::shared_ptr<IUserFactoty> factory)
    : command(CommandHandler::Inst() ? CommandHandler::Inst()->table : std::make_shared<Command>()) {
  const auto frame = std::make_shared<Framework::Client>(consoleViewer, *command);
  // The factory has to be known under the key before a provider is created for that key.
  frame->Selector.AddFactoty(key, std::move(factory));
  users = frame->Selector.CreateUserProvider(key);
  updater.Add(frame);
}

// A frame that is shut down before its second update hasn't reached its users yet.
UserFrame::~UserFrame() {
  updater.Shutdown();
  users->Shutdown();
}
