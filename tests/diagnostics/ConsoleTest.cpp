/*
 * Plays a user's taps and typing against the developer console and the command window, then calls
 * the agent label and the memory figures directly. The fixture registers two commands whose
 * handlers append to ran, which shows what ran and with what arguments. A line goes in through the
 * field and the Send button or straight through Console::Send, whose result tells whether it was
 * accepted, and Lines() reads back what the console holds.
 */
#include <QCoreApplication>
#include <QTemporaryFile>
#include "diagnostics/RamInfo.h"
#include "diagnostics/console/AgentStatus.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "remoting/Log.h"
#include "remoting/console/CommandHandler.h"
#include "remoting/rig/Stand.h"
#include "support/AppTest.h"

namespace {

using namespace Remoting;

class DeveloperConsole : public AppTest {
protected:
  DeveloperConsole() {
    StartResidents();
    Commands().Register("Aim [target, day]",
                        [this](int target, Qt::DayOfWeek day) { ran << QString("%1/%2").arg(target).arg(day); });
    Commands().Register("Login [account, password]",
                        [this](const QString& account, const QString& password) { ran << account + "/" + password; });
  }
  static Command& Commands() { return CommandHandler::Inst()->command; }

  // The wait for the log stands between two frames, so that what the first frame logs is dealt
  // with before the second runs and the lines are read.
  QStringList Lines() {
    pilot.Frame();
    Log::WaitDone();
    pilot.Frame();
    return Console::Inst()->Lines().All();
  }
  // Types into the field without clearing it first, so the field must be empty. The line becomes
  // part of a script and must not contain the separator " ; ".
  void Send(const QString& line) { Play("tap commandLine ; type " + line + " ; tap Send"); }
  QString Input() const { return pilot.Find("commandLine")->property("text").toString(); }

  QStringList ran;
};

TEST_F(DeveloperConsole, ListsAndRunsARegisteredCommand) {
  Console::Inst()->Toggle();
  Play("wait 0.1");
  EXPECT_TRUE(pilot.Text("consoleLines").contains("add command Aim [target:int,day:DayOfWeek]"));
  EXPECT_TRUE(pilot.Text("packageStatus").startsWith("Request:0 Response:0 TotalRead:"));
  // Names match without regard to case, and Friday is 5 in Qt::DayOfWeek, hence "20/5". The
  // unknown jump runs nothing, yet it leaves the field and can be recalled like a valid line.
  Send("aim 20 Friday");
  Send("jump");
  Lines();
  EXPECT_EQ(ran, QStringList{"20/5"});
  EXPECT_TRUE(pilot.Text("consoleLines").contains("not message jump"));
  EXPECT_EQ(Input(), "");

  Play("tap Prev ; tap Prev");
  EXPECT_EQ(Input(), "aim 20 Friday");
  Play("tap Next");
  EXPECT_EQ(Input(), "jump");
  Play("tap Next");
  Send("close");
  EXPECT_FALSE(pilot.IsShown("console"));
}

TEST_F(DeveloperConsole, ARefusedLineIsAnsweredAndStaysInTheField) {
  Console::Inst()->Toggle();
  Play("wait 0.1");
  Send("SetDpi 0");
  EXPECT_TRUE(Lines().contains("Dpi must be 1 or more."));
  EXPECT_EQ(Input(), "SetDpi 0");
  EXPECT_EQ(CommandHandler::Inst()->dpi, CommandHandler::usualDpi);
  // A missing argument is refused just as a bad value is, and neither changes dpi.
  EXPECT_FALSE(Console::Inst()->Send("SetDpi"));
  EXPECT_TRUE(Console::Inst()->Send("setdpi 96"));
  EXPECT_EQ(CommandHandler::Inst()->dpi, 96);
  Play("key escape");
  EXPECT_FALSE(pilot.IsShown("console"));
}

TEST_F(DeveloperConsole, APasswordIsNeitherShownNorKept) {
  Console::Inst()->Toggle();
  Play("wait 0.1");
  Send("Aim 1 1");
  Play("tap commandLine ; type login ann bullseye");
  EXPECT_TRUE(pilot.Find("commandLine")->property("secret").toBool());
  Play("tap Send");
  // Unregistering proves that the masking does not depend on the command being known: the second
  // line runs nothing but still shows as "Login ***". Neither line can be recalled, so Prev goes
  // back to "Aim 1 1".
  Commands().Unregister("Login");
  Send("Login ann bullseye");
  EXPECT_EQ(ran.last(), "ann/bullseye");
  EXPECT_EQ(Lines().filter("***"), (QStringList{"login ***", "Login ***"}));
  EXPECT_EQ(Lines().filter("bullseye"), QStringList());
  Play("tap Prev");
  EXPECT_EQ(Input(), "Aim 1 1");
}

TEST_F(DeveloperConsole, KeepsTheNewestLinesOfTheAppsLog) {
  for (int i = 0; i < 150; ++i) qInfo("dart %d", i);
  // Carriage return and line feed each break the line, which leaves an empty one between a and b.
  // The function and the place follow on lines of their own.
  QMessageLogger("Game.cpp", 7, "Hit()").warning("a\r\nb");
  Lines();
  // Write leaves the line open, so "15 ", "16" and the "!" of WriteLine join into one line, the
  // last of the 100 kept.
  Console::Inst()->Write("15 ");
  Console::Inst()->Write("16");
  EXPECT_EQ(Lines().last(), "15 16");
  Console::Inst()->WriteLine("!");
  const QStringList lines = Lines();
  EXPECT_EQ(lines.size(), 100);
  EXPECT_EQ(lines.last(7), (QStringList{"[Info]dart 149", "[Info]a", "", "b", "[Info]Hit()", "Game.cpp:7", "15 16!"}));
  EXPECT_EQ(TimesLogged("dart 149"), 1) << "nothing is written back";
}

TEST_F(DeveloperConsole, ClosedItAsksForNoFrames) {
  Console::Inst()->Toggle();
  Play("wait 0.1 ; tap console/back ; wait 1");
  Lines();
  const QObject listener;
  int requests = 0;
  // The listener is the connection's context: its destruction ends the connection, so the lambda
  // cannot outlive the counter it refers to.
  QObject::connect(&App::Get(), &App::FrameRequested, &listener, [&] { ++requests; });
  Console::Inst()->Log("unseen");
  QCoreApplication::processEvents();
  EXPECT_EQ(requests, 0);
  EXPECT_FALSE(App::Get().WantsFrames());
}

TEST_F(DeveloperConsole, TheCommandWindowHasAFieldForEachArgument) {
  // This second Aim records nothing; the "7/4" expected below still comes from the fixture's
  // handler. The 4 is the middle of Qt's days 1 to 7, where the tap on the slider lands.
  Commands().Register("Aim", [](int, int) {});
  CommandHandler::Inst()->Toggle();
  Play("wait 0.1");
  EXPECT_LT(pilot.Find("commandLogin")->y(), pilot.Find("commandAim")->y());
  Play("tap commandAim/argument0 ; type 7 ; tap commandAim/argument1/slider ; tap commandAim/run");
  Play("tap commandLogin/argument1 ; type bull ; tap commandLogin/run");
  EXPECT_EQ(ran, (QStringList{"7/4", "/bull"}));
  EXPECT_TRUE(pilot.Find("commandLogin/argument1")->childItems().first()->property("secret").toBool());

  Commands().Unregister("Login");
  Play("wait 0.1 ; expect-shown commandLogin no ; tap commandSetDpi/run ; expect-shown commandFailure yes ; tap commandAim/run");
  EXPECT_EQ(ran.last(), "7/4") << "what was typed outlasts a change of the list";
  Play("tap commandClose/run ; expect-shown commands no");
}

TEST(DiagnosticsReadOut, AnAgentsLabelShowsItsPing) {
  struct Label : AgentStatus {
    const IAgent* GetAgent() const override { return agent; }
    const IAgent* agent = nullptr;
  } label;
  label.Refresh();
  EXPECT_EQ(label.status.value(), "Offline");

  Rig::Stand stand(Rig::Way::Tcp);
  ASSERT_TRUE(stand.ConnectAndWait());
  // The second that passes before Update is not part of the ping. The 250'000 microseconds after
  // it are, and they read "0.25".
  Clock::Advance(1'000'000);
  stand.agent->Update();
  Clock::Advance(250'000);
  ASSERT_TRUE(stand.FramesUntil([&] { return stand.agent->Ping() > 0; }));
  label.agent = stand.agent.get();
  label.Refresh();
  EXPECT_EQ(label.status.value(), "0.25");
}

TEST(DiagnosticsReadOut, MemoryFiguresKeepTheirValuesWhenTheyCannotBeRead) {
  RamInfo ram;
  // ASSERT_TRUE needs a function returning void and on failure leaves this lambda, not the whole
  // test.
  const auto read = [&](const char* text) {
    QTemporaryFile file;
    ASSERT_TRUE(file.open() && file.write(text) > 0 && file.flush());
    ram.Update(file.fileName());
  };
  read("MemTotal:    2048 kB\nActive:  512 kB\nActive(anon):  7 kB\n");
  EXPECT_EQ(std::pair(ram.memtotal, ram.active), std::pair(2048, 512));
  // The total does not fit an int, so reading stops there: all keeps just the line before it, the
  // Active line is not reached, and both older figures stay.
  read("MemFree: 1 kB\nMemTotal: 99999999999 kB\nActive: 3 kB\n");
  EXPECT_EQ(ram.all, "MemFree: 1 kB\n");
  ram.Update("/nowhere");
  EXPECT_EQ(ram.all, "");
  EXPECT_EQ(std::pair(ram.memtotal, ram.active), std::pair(2048, 512));
}

}  // namespace
