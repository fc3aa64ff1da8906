/*
 * Checks the parts that run things over time, namely the stage machine, the updater, the poller,
 * the hall, events, values and the log, with two list helpers at the end. Where order matters, the
 * objects write to one shared string, "+x" when started, "x" on an update and "-x" when ended.
 * Reading the string empties it, so a comparison covers only what happened since the previous one.
 */
#include <gtest/gtest.h>
#include <thread>
#include "diagnostics/uncalled/LinqIndex.h"
#include "remoting/Complaints.h"
#include "remoting/Hall.h"
#include "remoting/Linq.h"
#include "remoting/Log.h"
#include "remoting/Poller.h"
#include "remoting/StageMachine.h"
#include "remoting/objects/Value.h"

namespace {

using namespace Remoting;

class RemotingLife : public testing::Test {
protected:
  std::string Trace() { return std::exchange(trace, {}); }

  // Writes "+a" as it is entered, "a" as it is updated, "-a" as it is left.
  std::shared_ptr<IStage> Stage(
      std::string name, std::function<void()> onEnter = [] {}) {
    // Name and onEnter are copied into the lambdas, which run after this function has returned.
    // onEnter comes after the "+" mark, so whatever it causes is written behind it.
    return std::make_shared<SimpleStage>([=, this] { trace += "+" + name + " ", onEnter(); },
                                         [=, this] { trace += "-" + name + " "; }, [=, this] { trace += name + " "; });
  }

  struct Member : Game::IUser {
    Member(std::string called, std::string& into) : name(std::move(called)), trace(into) {}
    void Launch() override { trace += "+" + name + " "; }
    // A false return makes the updater drop this member.
    bool Update() override { return trace += name + " ", stays; }
    void Shutdown() override { trace += "-" + name + " "; }
    void OnKick(const QUuid& id) override {
      if (id == account) QuitEvent.Raise();
    }
    // The argument is evaluated first, so the account is already stored when the event's handlers
    // run.
    void SignIn(uint id) { VerifySuccessEvent.Raise(account = QUuid(id, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)); }

    std::string name;
    std::string& trace;
    bool stays = true;
    QUuid account;
  };
  std::shared_ptr<Member> Named(const char* name) { return std::make_shared<Member>(name, trace); }

  std::string trace;
  StageMachine machine;
};

TEST_F(RemotingLife, OneStageSwitchForEachUpdate) {
  EXPECT_FALSE(machine.Update());
  // c is pushed while a is entered and so waits behind b. An Update makes one switch at most, and
  // with nothing waiting the last stage stays.
  machine.Push(Stage("a", [&] { machine.Push(Stage("c")); }));
  machine.Push(Stage("b"));
  EXPECT_EQ(Trace(), "");
  for (const char* expected : {"+a a ", "-a +b b ", "-b +c c ", "c "}) {
    EXPECT_TRUE(machine.Update());
    EXPECT_EQ(Trace(), expected);
  }
  machine.Empty();
  EXPECT_TRUE(machine.Update());
  EXPECT_EQ(Trace(), "-c ");
}

TEST_F(RemotingLife, TerminationDropsWhatWaitsAndLeavesEachStageOnce) {
  machine.Push(Stage("a"));
  machine.Update();
  machine.Push(Stage("b"));
  machine.Termination();
  EXPECT_FALSE(machine.Update());
  EXPECT_EQ(Trace(), "+a a -a ");

  machine.Push(Stage("c"));
  // Termination from inside the entry of d: d is left within the same Update, without being
  // updated itself.
  machine.Push(Stage("d", [&] { machine.Termination(); }));
  machine.Update();
  EXPECT_FALSE(machine.Update());
  EXPECT_EQ(Trace(), "+c c -c +d -d ");
}

TEST_F(RemotingLife, UpdaterChangesItsSetBetweenPassesRemovalsFirst) {
  Updater updater;
  const auto a = Named("a"), b = Named("b");
  // The arrival of a adds b in the same pass, so both are launched before either is updated. The
  // check of stays keeps b from being added again when a returns below.
  updater.AddEvent.Add([&](const auto& added) {
    if (added == a && b->stays) updater.Add(b);
  });
  updater.Add(a);
  updater.Working();
  EXPECT_EQ(Trace(), "+a +b a b ");

  b->stays = false;
  // a is already in the set. Removals go first, so it is shut down, launched again and now stands
  // behind b. b returns false in this pass but is shut down in the next.
  updater.Add(a);
  updater.Remove(a);
  updater.Working();
  EXPECT_EQ(Trace(), "-a +a b a ");
  updater.Working();
  updater.Shutdown();
  updater.Working();
  EXPECT_EQ(Trace(), "-b a -a ");
}

TEST_F(RemotingLife, PollerAddsBeforeItRemoves) {
  Poller<int> poller;
  // The condition waits for the next UpdateSet and so also takes out 2 and 4, which were added
  // after it. It is used once: 6 stays later.
  poller.Remove([](int number) { return number % 2 == 0; });
  for (int number : {1, 2, 3, 4}) poller.Add(number);
  EXPECT_EQ(poller.UpdateSet(), (std::vector{1, 3}));
  poller.Add(6);
  EXPECT_EQ(poller.UpdateSet(), (std::vector{1, 3, 6}));
}

TEST_F(RemotingLife, TheNewestSignInOfAnAccountWins) {
  Hall hall;
  const auto older = Named("older"), other = Named("other"), newer = Named("newer");
  for (const auto& user : {older, other, newer}) hall.PushUser(user);
  hall.Update();
  Trace();
  older->SignIn(1);
  other->SignIn(2);
  newer->SignIn(1);
  // The newer sign-in has already made older quit. A second quit before the update must not shut
  // it down twice.
  older->QuitEvent.Raise();
  hall.Update();
  EXPECT_EQ(Trace(), "-older other newer ");
}

TEST_F(RemotingLife, ARaiseWalksTheListAsItWasAndSurvivesAFailure) {
  const Complaints complaints;
  Event<int> event;
  Lifetime removed;
  auto dying = std::make_unique<QObject>();
  // In the first raise the new handler has to wait, the removed one still runs, and the one whose
  // object died is skipped. The exception is logged and does not stop the others.
  event.Add([&](int) {
    event.Add([&](int) { trace += "late "; });
    event.Remove(removed);
    dying.reset();
    throw std::runtime_error("bounced");
  });
  event.Add(dying.get(), [&](int) { trace += "dead "; });
  event.Add(removed, [&](int number) { trace += std::to_string(number) + " "; });
  event.Raise(1);
  EXPECT_EQ(Trace(), "1 ");
  event.Raise(2);
  EXPECT_EQ(Trace(), "late ");
  EXPECT_EQ(complaints.With("bounced"), 2);
}

TEST_F(RemotingLife, AValueIsSetOnceAndTellsEarlyAndLateHandlers) {
  const Value<int> value;
  value.OnValue([&](int number) { trace += "early" + std::to_string(number) + " "; });
  value.SetValue(7);
  // The refused 8 leaves 7 in place for the handler that comes late.
  EXPECT_THROW(value.SetValue(8), std::logic_error);
  value.OnValue([&](int number) { trace += "late" + std::to_string(number) + " "; });
  EXPECT_EQ(Trace(), "early7 late7 ");
}

TEST_F(RemotingLife, LogKeepsEachThreadsOrderAndOutlivesAFailingSubscriber) {
  QStringList lines;
  // The addresses serve as keys for Unsubscribe. The failing subscriber comes first, so its
  // exception would cost the other its lines if it got through.
  Log::Subscribe(&machine, [](const QString&) { throw std::runtime_error("full"); });
  Log::Subscribe(&lines, [&](const QString& line) { lines.append(line); });
  const auto write = [](QString name) {
    for (int i = 0; i < 200; ++i) Log::WriteInfo(name + QString::number(i));
  };
  std::thread other(write, "b");
  write("a");
  other.join();
  // All 400 lines are expected although WaitDone comes later, so Unsubscribe must not lose what
  // was written before it; a200, written after it, must not arrive.
  Log::Unsubscribe(&machine);
  Log::Unsubscribe(&lines);
  Log::WriteInfo("a200");
  Log::WaitDone();
  // The order between the two threads is open, so the lines of each are compared on their own.
  for (const QString start : {"[Info]a", "[Info]b"}) {
    QStringList expected;
    for (int i = 0; i < 200; ++i) expected.append(start + QString::number(i));
    EXPECT_EQ(lines.filter(start), expected);
  }
}

TEST_F(RemotingLife, IndexFindsOrFailsAndShuffleLosesNobody) {
  const QList<int> players = {4, 5, 6, 7, 8, 9};
  // The first match counts: 5, at index 1. No match throws instead of giving a special index.
  EXPECT_EQ(Uncalled::Index(players, [](int id) { return id > 4; }), 1);
  EXPECT_THROW(Uncalled::Index(players, [](int id) { return id > 9; }), std::out_of_range);
  EXPECT_TRUE(std::ranges::is_permutation(Linq::Shuffle(players), players));
}

}  // namespace
