/*
 * Checks the path from a typed line to a call: a registration text is split into name and
 * parameters, words are turned into values, handlers run, and what they write is compared. The
 * first fixture is itself the viewer, so console output collects in one string where "|" ends a
 * line, and reading that string empties it. The second fixture adds a client, a factory of users
 * and an updater, and runs some updater passes after a typed line so that remote effects can show
 * before the next.
 */
#include <gtest/gtest.h>
#include "diagnostics/uncalled/TextConsole.h"
#include "remoting/agents/User.h"
#include "remoting/console/Client.h"
#include "remoting/console/Doskey.h"
#include "remoting/rig/Stand.h"

namespace {

using namespace Remoting;
using namespace Rig;

class RemotingCommand : public testing::Test, public IViewer {
protected:
  void WriteLine(const QString& message) override { written += message + "|"; }
  void Write(const QString& message) override { written += message; }
  std::string Written() { return std::exchange(written, {}).toStdString(); }

  template <class T>
  T Typed(const QString& word) {
    // Zero is also what comes back if the handler is not run, so a zero alone does not tell a
    // refused word from a converted one.
    T got = {};
    command.Register("Take", [&](T value) { got = value; });
    command.Run("Take", {word});
    command.Unregister("Take");
    return got;
  }

  QString written;
  Command command;
};

TEST_F(RemotingCommand, RegistrationTexts) {
  const struct {
    const char* text;
    const char* parts;
  } cases[] = {{"Close", "Close//"},
               {" SpawnUser[UserName]", "SpawnUser/UserName/"},
               {"Connect [ipaddr,port] rest", "Connect/ipaddr port/"},
               {"QueryPlayer []", "QueryPlayer//"},
               {"連線 [peripheral  ] [return_Void ]", "連線/peripheral/return_Void"}};
  // Text behind the brackets is cut off, as "rest" is, and spaces inside them are trimmed. A
  // second pair of brackets names the return.
  for (const auto& [text, parts] : cases) {
    const Command::Analysis analysis(text);
    EXPECT_EQ((analysis.Command + "/" + analysis.Parameters.join(' ') + "/" + analysis.Return).toStdString(), parts);
  }
  // A name is required in front of the brackets. Run answers with the number of handlers it ran,
  // which is 0 for an empty name.
  EXPECT_THROW(command.Register("[x]", [] {}), std::invalid_argument);
  EXPECT_EQ(command.Run("", {}), 0);
}

TEST_F(RemotingCommand, WordsBecomeValues) {
  const QUuid id = QUuid::createUuid();
  EXPECT_EQ(Typed<int>("-12"), -12);
  EXPECT_EQ(Typed<int>("abc"), 0);
  // 4294967297 is 2^32 + 1 and would wrap to 1, as 300 would wrap to 44 in a quint8. Both must
  // give 0 instead.
  EXPECT_EQ(Typed<int>("4294967297"), 0);
  EXPECT_EQ(Typed<quint8>("200"), 200);
  EXPECT_EQ(Typed<quint8>("300"), 0);
  EXPECT_EQ(Typed<float>("0.5"), 0.5F);
  EXPECT_TRUE(Typed<bool>("TRUE"));
  EXPECT_FALSE(Typed<bool>("yes"));
  EXPECT_EQ(Typed<QUuid>(id.toString(QUuid::WithoutBraces)), id);
  // An enum word is its exact name or its number; "friday" in the wrong case gives 0, which is no
  // day of the week.
  EXPECT_EQ(Typed<Qt::DayOfWeek>("Friday"), Qt::Friday);
  EXPECT_EQ(Typed<Qt::DayOfWeek>("2"), Qt::Tuesday);
  EXPECT_EQ(int(Typed<Qt::DayOfWeek>("friday")), 0);
  EXPECT_EQ(Typed<Ring>("2"), Ring::Triple);
}

TEST_F(RemotingCommand, RunsAllOfANameInAnyCaseAndRemovesByTheExactOne) {
  command.UnregisterEvent.Add([&](const QString& name) { WriteLine("-" + name); });
  // Unregister is case-sensitive, so "quit" removes nothing, while "Quit" removes both handlers
  // during the run. The second one still runs: 2 are counted, and its 7 comes after "-Quit".
  command.Register("Quit", [&] { command.Unregister("quit"), command.Unregister("Quit"); });
  command.Register(
      "Quit", [] { return 7; }, [&](int result) { WriteLine(QString::number(result)); });
  // A surplus word stops the call before the first handler; had that run, both would be gone and
  // the next Run would count 0.
  EXPECT_THROW(command.Run("Quit", {"now"}), ArgumentError);
  EXPECT_EQ(command.Run("qUIT", {}), 2);
  EXPECT_EQ(Written(), "-Quit|7|");
  EXPECT_EQ(command.Run("Quit", {}), 0);
}

TEST_F(RemotingCommand, TextConsoleAnswersEachLine) {
  IInput input;
  {
    // The inner block ends the console's life before the last check, because help belongs to the
    // console and must go with it.
    const Utility::Console console(command, input, *this, Utility::Console::LogFilter::RegisterCommand);
    // The text names one parameter and the handler takes two, so the listing shows the second by
    // its type alone.
    command.Register("Spawn[name]", [](const QString&, int) {});
    EXPECT_EQ(Written(), "Add Command > help |Add Command > Spawn name:string int |");
    // An empty line writes nothing, and a call with too few words is answered with a text in the
    // viewer.
    for (const QStringList& words : QList<QStringList>{{}, {"help"}, {"what"}, {"spawn"}}) input.OutputEvent.Raise(words);
    EXPECT_EQ(Written(), "Spawn name:string int |help |Done.|Invalid command. what|Parameter error: 命令參數數量為2|");
  }
  EXPECT_EQ(command.Run("help", {}), 0);
}

TEST_F(RemotingCommand, HistoryKeepsTheLastLines) {
  Doskey history(3);
  for (const char* line : {"a", "b", "c", "d"}) history.Record(line);
  // With room for three, "a" is lost. A step beyond either end gives an empty line but leaves the
  // position on the line read before: the second n of "nn" gives nothing after d, and the next p
  // gives c, not d.
  for (const char step : std::string_view("nppnnpppn")) WriteLine(step == 'p' ? history.GetPrev() : history.GetNext());
  EXPECT_EQ(Written(), "|d|c|d||c|b||c|");
}

// Each user has a table of its own, in the app.
struct TableUsers : IUserFactoty {
  struct Parser : ICommandParsable {
    Parser(std::shared_ptr<User> of, Notifier<ITable> served, IViewer& viewer)
        : user(std::move(of)), tables(std::move(served)), view(viewer) {}

    void Setup(GPIBinderFactory& build) override {
      const auto write = [this](auto result) { view.WriteLine(QVariant(result).toString()); };
      // A command works only while its provider supplies an object: Connect is gone once the user
      // is connected, and the table's commands come and go with the table.
      build.Create(user->ConnectProvider).Bind(IConnect::Commands::Connect);
      GPIBinder<ITable>& table = build.Create(tables);
      table.Bind(ITable::Commands::Hit);
      table.Bind(ITable::Commands::Score, write);
      // Add answers with a Value that may be set later, so the writer is handed on to run when the
      // sum is there.
      table.Bind(ITable::Commands::Add, [write](const Value<int>& sum) { sum.OnValue(write); });
      table.SupplyEvent.Add([this](const auto&) { view.WriteLine("table"); });
      table.UnsupplyEvent.Add([this](const auto&) { view.WriteLine("no table"); });
    }

    std::shared_ptr<User> user;
    Notifier<ITable> tables;
    IViewer& view;
  };

  Spawned SpawnUser(Command&, IViewer& view) override {
    const Stand& stand = stands.emplace_back(Way::InProcess);
    const auto user = std::make_shared<User>(stand.agent);
    return {user, std::make_unique<Parser>(user, stand.agent->QueryNotifier<ITable>(), view)};
  }

  // A deque keeps its elements in place when it grows at the end, so spawning another user leaves
  // the earlier stands where they are.
  std::deque<Stand> stands;
};

class RemotingFrame : public RemotingCommand {
protected:
  RemotingFrame() {
    client->Selector.AddFactoty("r", users);
    updater.Add(client);
    Frames();
  }
  void Frames() {
    for (int i = 0; i < 3; ++i) updater.Working();
  }
  // "Hit 60" becomes Run("Hit", {"60"}). The count is taken before the passes, so it tells how
  // many handlers the line found, not what came of them.
  int Type(const QString& line) {
    const QStringList words = line.split(' ');
    const int count = command.Run(words.first(), words.mid(1));
    Frames();
    return count;
  }
  void Types(const QStringList& lines) {
    for (const QString& line : lines) EXPECT_EQ(Type(line), 1) << line.toStdString();
  }

  const std::shared_ptr<TableUsers> users = std::make_shared<TableUsers>();
  const std::shared_ptr<Framework::Client> client = std::make_shared<Framework::Client>(*this, command);
  Updater updater;
};

TEST_F(RemotingFrame, TheSelectedUsersGhostsAreDrivenByCommands) {
  Types({"CreateMode x", "CreateMode r", "SpawnUser ann", "SpawnUser bob", "SelectUser eve", "SelectUser ann"});
  EXPECT_EQ(Written(),
            "Added r factory.|Game mode x not found.|CreateInstnace game console factory : r.|Onboard ready.|"
            "ann user created.|bob user created.|ann selected.|");
  EXPECT_THROW(client->Selector.CreateUserProvider("r"), std::logic_error);
  // Ann is selected but not connected, so there is no table and no Hit command yet.
  EXPECT_EQ(Type("Hit 60"), 0);
  Types({"Connect here 0", "Hit 60", "Add 3 4", "Score"});
  EXPECT_EQ(Type("Connect here 0"), 0);
  // 501 - 60 = 441 is the table's own score; the line written by Score, compared below, still
  // shows the 501 that the ghost holds.
  EXPECT_EQ(users->stands[0].table->score, 441);

  Types({"SelectUser bob"});
  EXPECT_EQ(Type("Hit 60"), 0);
  // Selecting ann again brings her table back without a new Connect: leaving her took away the
  // commands, not the connection.
  Types({"SelectUser ann", "Quit"});
  EXPECT_EQ(Written(), "table|7|501|no table|bob selected.|table|ann selected.|no table|");
  EXPECT_FALSE(users->stands[0].agent->Connected());
  for (const char* gone : {"Quit", "SpawnUser eve", "Hit 1", "Connect here 0"}) EXPECT_EQ(Type(gone), 0) << gone;
}

TEST_F(RemotingFrame, ARemovedUserIsDisconnected) {
  const auto provider = client->Selector.CreateUserProvider("r");
  int offers = 0;
  // Spawned and removed with no pass between, so the user never offers a connection. Eve still
  // takes stands[0], which makes ann stands[1] below.
  provider->Spawn<User>("eve")->ConnectProvider.OnSupply({}, [&](const auto&) { ++offers; });
  provider->Unspawn("eve");
  Frames();
  EXPECT_EQ(offers, 0) << "removed before its launch";

  Types({"SpawnUser ann", "SelectUser ann", "Connect here 0"});
  Written();
  // Removing twice is only reported, and two users may bear one name; Select then throws, as "bob"
  // no longer tells which.
  Types({"UnpawnUser ann", "UnpawnUser ann", "SpawnUser bob", "SpawnUser bob"});
  EXPECT_EQ(Written(), "no table|ann user removed.|not found ann.|bob user created.|bob user created.|");
  EXPECT_FALSE(users->stands[1].agent->Connected());
  EXPECT_THROW(provider->Select("bob"), std::logic_error);
}

}  // namespace
