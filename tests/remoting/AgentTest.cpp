/*
 * Checks the remoting agent from both ends: the server binds objects such as the table, the client
 * is supplied with ghosts of them, and calls, answers, events and properties travel between the
 * two. Nothing moves until frames are run, so tests say something, let frames pass with
 * FramesUntil or RoundTrip, and then compare the table, the ghost or a trace of what handlers
 * heard. RemotingAgent runs each of its tests in process and over TCP, while RemotingTcp holds
 * what needs a real socket. Time is a clock moved by hand, so limits of seconds cost no waiting.
 */
#include <gtest/gtest.h>
#include <QCoreApplication>
#include <QTcpSocket>
#include "engine/Clock.h"
#include "remoting/Complaints.h"
#include "remoting/agents/Distributor.h"
#include "remoting/agents/NativeAgent.h"
#include "remoting/agents/User.h"
#include "remoting/rig/Stand.h"
#include "remoting/wire/NetworkMonitor.h"
#include "remoting/wire/PackageLink.h"

namespace {

using namespace Remoting;
using namespace Rig;

struct Served : Stand {
  explicit Served(Way way) : Stand(way) {
    agent->BreakEvent.Add(own, [this] { ++breaks; });
  }

  template <class T>
  T Await(const Value<T>& value) {
    EXPECT_TRUE(FramesUntil([&] { return value.IsSet(); }));
    return value.Get();
  }
  // Works because messages keep their order: the answer to Add comes behind whatever either side
  // sent before it.
  void RoundTrip() { Await(ghost->Add(0, 0)); }  // all that was said before has arrived
  // Moves the clock, counted in microseconds, but runs no frame: 0.5 becomes 500,000, and the
  // agent notices at its next update.
  void Pass(double seconds) { Clock::Advance(qint64(seconds * 1e6)); }

  int breaks = 0;
  std::string trace;
  // Declared last, so it is destroyed before breaks and trace, which the handlers tied to it use.
  Lifetime own;
};

class RemotingAgent : public testing::TestWithParam<Way>, protected Served {
protected:
  RemotingAgent() : Served(GetParam()) {}
  void SetUp() override { ASSERT_TRUE(ConnectAndWait()); }
};

INSTANTIATE_TEST_SUITE_P(Both, RemotingAgent, testing::Values(Way::InProcess, Way::Tcp),
                         [](const auto& way) { return way.param == Way::Tcp ? "Tcp" : "InProcess"; });

TEST_P(RemotingAgent, CallsAreAnsweredNowOrLater) {
  const Turn turn{"Ann 🎯", {{3, 20}, {}, {1, -5}}, Ring::Triple, QUuid::createUuid(), Dart{2, 16}};
  // Asked first and answered last, so answers must find their call by something other than order.
  const Value<int> later = ghost->Later();
  EXPECT_EQ(Await(ghost->Add(2, -5)), -3);
  EXPECT_EQ(Await(ghost->Echo(turn)), turn);
  EXPECT_FALSE(later.IsSet());
  table->later.at(0).SetValue(180);
  EXPECT_EQ(Await(later), 180);
}

TEST_P(RemotingAgent, AGhostComesWithItsPropertiesAndIsKeptAfterItsWithdrawal) {
  const auto first = ghost;
  binder->Unbind<ITable>(table);
  ASSERT_TRUE(FramesUntil([&] { return !ghost; }));
  // Changed while nothing is bound, so the new title has to come with the ghost itself and be
  // readable inside OnSupply.
  table->title = "Final";
  agent->QueryNotifier<ITable>().OnSupply(own, [&](const auto& supplied) { trace += supplied->Title().toStdString(); });
  binder->Bind<ITable>(table);
  ASSERT_TRUE(FramesUntil([&] { return ghost != nullptr; }));
  EXPECT_EQ(trace, "Final");

  // A withdrawn ghost can still be called, but the call goes nowhere even though the same table is
  // bound again.
  first->Hit(60);
  RoundTrip();
  EXPECT_EQ(table->score, 501);
  const auto second = ghost;
  // The ghost outlives its agent: properties keep their last values, and calls return a value that
  // stays unset.
  client = agent = nullptr;
  EXPECT_FALSE(second->Add(1, 1).IsSet());
  EXPECT_EQ(second->Score(), 501);
  EXPECT_TRUE(first->Title().isNull());
}

TEST_P(RemotingAgent, EventsComeAtOnceAndPropertiesTwiceASecondBeforeThem) {
  RoundTrip();
  ghost->ScoreEvent.Add([&](int score) { trace += std::to_string(score) + "/" + std::to_string(ghost->Score()) + " "; });
  ghost->BustEvent.Add([&] { trace += "bust "; });
  ghost->TurnEvent.Add([&](const QUuid&, const Turn& turn) { trace += turn.Name.toStdString(); });
  // After 0.5 s the properties are not yet due, so the event brings 441 while the ghost still
  // reads 501. Another 0.01 s makes them due, and they are sent ahead of the next event, which
  // therefore reads 440/440.
  Pass(0.5);
  table->Hit(60);
  table->BustEvent.Raise();
  RoundTrip();
  Pass(0.01);
  table->Hit(1);
  table->lastTurn = Turn{"Ann"};
  table->TurnEvent.Raise({}, *table->lastTurn);
  RoundTrip();
  EXPECT_EQ(trace, "441/501 bust 440/440 Ann");
  EXPECT_EQ(ghost->LastTurn(), table->lastTurn);

  // An emptied property must travel as well, or the ghost would keep Ann's turn.
  table->lastTurn.reset();
  Pass(0.51);
  RoundTrip();
  EXPECT_FALSE(ghost->LastTurn());
}

TEST_P(RemotingAgent, AFailingHandlerStopsNothingElse) {
  const Complaints complaints;
  ghost->ScoreEvent.Add([](int) { throw std::runtime_error("bounced"); });
  ghost->ScoreEvent.Add([&](int score) { trace += std::to_string(score) + " "; });
  ghost->Hit(1);
  ghost->Hit(100);
  for (int i = 0; i < 3; ++i) RoundTrip();
  EXPECT_EQ(trace, "500 400 ");
  // One complaint for each of the two hits. The second handler hears both all the same: 501 - 1 =
  // 500, then 500 - 100 = 400.
  EXPECT_EQ(complaints.With("Call event error in ITable:ScoreEvent"), 2);
}

TEST_P(RemotingAgent, AReturnedGhostBelongsToItsCallerAndIsReleased) {
  agent->QueryNotifier<ISeat>().OnSupply(own, [&](const auto&) { trace += "supplied"; });
  auto seat = Await(ghost->TakeSeat(4));
  EXPECT_EQ(seat->Number(), 4);
  EXPECT_EQ(Await(seat->Twice()), 8);
  EXPECT_FALSE(table->lastSeat.expired());
  // Dropping the last reference on the client must release the seat on the server, which takes a
  // message and so a few round trips.
  seat.reset();
  for (int i = 0; i < 3; ++i) RoundTrip();
  EXPECT_TRUE(table->lastSeat.expired());
  EXPECT_EQ(Await(ghost->TakeSeat(0)), nullptr);
  // A ghost that is returned from a call is not announced to those who subscribed to its
  // interface.
  EXPECT_EQ(trace, "");
}

TEST_P(RemotingAgent, CutInTheMiddleOfACallAndConnectedAgain) {
  const Value<int> unanswered = ghost->Later();
  RoundTrip();
  ghost->Hit(1);
  // The ghost can still be called while it is being withdrawn. With the hit before, the table ends
  // at 501 - 1 - 100 = 400, so Disconnect has to send what is waiting before it closes.
  agent->QueryNotifier<ITable>().OnUnsupply(own, [](const auto& leaving) { leaving->Hit(100); });
  agent->Disconnect();
  ASSERT_TRUE(FramesUntil([&] { return serverBreaks == 1; }));
  EXPECT_EQ(table->score, 400) << "the last calls arrive";
  EXPECT_FALSE(ghost || agent->Connected());

  ASSERT_TRUE(ConnectAndWait());
  agent->ErrorMethodEvent().Add(
      own, [&](const QString& method, const QString& message) { trace += (method + " " + message).toStdString(); });
  // This answers a call of the earlier connection. It must not reach the old value, nor be taken
  // for an answer to a call of the new one.
  table->later.at(0).SetValue(1);
  const Value<int> failed = ghost->Fail();
  RoundTrip();
  EXPECT_FALSE(unanswered.IsSet() || failed.IsSet());
  // The failed method is reported by its number, and the value of the call stays unset.
  EXPECT_EQ(trace, "7 no darts left");
  EXPECT_EQ(ghost->Score(), 400);
}

TEST_P(RemotingAgent, AHandlerMayShutDownAndDropItsAgent) {
  // The handler runs inside the agent's own update and gives up the test's references to it, so
  // the agent must get through the rest of that update. The hit below was called before and still
  // arrives: 501 - 1 = 500.
  ghost->Add(1, 1).OnValue([&](int) {
    agent->Shutdown();
    client = agent = nullptr;
  });
  ghost->Hit(1);
  ASSERT_TRUE(FramesUntil([&] { return serverBreaks == 1; }));
  EXPECT_EQ(table->score, 500);
  EXPECT_FALSE(ghost);
}

TEST_P(RemotingAgent, WhoSubscribesDuringASupplyIsSuppliedOnce) {
  const Notifier<ISeat> seats = agent->QueryNotifier<ISeat>();
  seats.OnSupply(own, [&](const auto& first) {
    if (first->Number() == 1) seats.OnSupply(own, [&](const auto& seat) { trace += std::to_string(seat->Number()); });
  });
  for (int number : {1, 2}) binder->Bind<ISeat>(std::make_shared<Seat>(number));
  RoundTrip();
  // The inner handler is added while seat 1 is being supplied and must hear of it once: "2" would
  // mean it was missed, "112" that it came twice.
  EXPECT_EQ(trace, "12");
}

struct Receiver : Adsorber<ISeat> {
  Receiver(char called, std::string& into) : name(called), trace(into) {}
  void Supply(const std::shared_ptr<ISeat>& seat) override { trace += name + ("+" + std::to_string(seat->Number())) + " "; }
  void Unsupply(const std::shared_ptr<ISeat>& seat) override { trace += name + ("-" + std::to_string(seat->Number())) + " "; }
  char name;
  std::string& trace;
};

TEST_P(RemotingAgent, ReceiversArePairedWithGhostsOldestFirst) {
  Distributor distributor(agent);
  // Optional, so that this receiver alone can be destroyed in the middle of the test.
  std::optional<Receiver> a(std::in_place, 'a', trace);
  Receiver b('b', trace), c('c', trace);
  const std::shared_ptr<Seat> seats[] = {std::make_shared<Seat>(1), std::make_shared<Seat>(2), std::make_shared<Seat>(3)};
  for (const auto& seat : seats) binder->Bind<ISeat>(seat);
  RoundTrip();
  distributor.Attach(&*a);
  distributor.Attach(&b);
  binder->Unbind<ISeat>(seats[0]);
  RoundTrip();
  // Seats 1 and 2 go to a and b in the order of attaching. When seat 1 is withdrawn, a takes 3,
  // the oldest one free.
  EXPECT_EQ(std::exchange(trace, {}), "a+1 b+2 a-1 a+3 ");
  distributor.Attach(&c);
  distributor.Detach(&b);
  distributor.Attach(&b);
  a.reset();
  // c finds no free seat and waits until b gives up 2. b then waits itself until a is destroyed,
  // and gets 3; a hears no Unsupply, as it is already going.
  EXPECT_EQ(trace, "b-2 c+2 b+3 ");
}

// Connects whenever it is offered to, as the game screens do.
struct Reconnecting : Served {
  explicit Reconnecting(Way way) : Served(way) {
    // Frames update whatever client points to, so from here on they drive the user, and the agent
    // through it.
    client = user;
    user->ConnectProvider.OnSupply(own, [this](const auto& supplied) {
      trace += "connect ";
      connect = supplied;
      connect->Connect("127.0.0.1", server ? server->Port() : 0);
    });
    user->OnlineProvider.OnSupply(own, [this](const auto& supplied) { trace += "online ", online = supplied; });
    user->OnlineProvider.OnUnsupply(own, [this](const auto&) { online = nullptr; });
    user->Launch();
  }
  // The members of this struct are destroyed before those of Served, so the handlers must end
  // here, while connect and online still exist.
  ~Reconnecting() { own.EndHandlers(); }
  // The whole trace is compared, so one connect too many fails as surely as one too few.
  bool AwaitTrace(const char* expected) {
    return FramesUntil([&] { return trace == expected && ghost; });
  }

  const std::shared_ptr<User> user = std::make_shared<User>(agent);
  std::shared_ptr<IConnect> connect;
  std::shared_ptr<IOnline> online;
};

TEST_P(RemotingAgent, TheConnectionIsSuppliedLikeAnInterface) {
  Reconnecting app(GetParam());
  ASSERT_TRUE(app.AwaitTrace("connect online "));
  // An IConnect serves for one attempt. After that it throws, and a new one is supplied when the
  // connection is lost.
  EXPECT_THROW(app.connect->Connect("127.0.0.1", 1), std::logic_error);
  const auto earlier = app.online;
  earlier->Disconnect();
  ASSERT_TRUE(app.AwaitTrace("connect online connect online "));
  // An IOnline of an earlier connection must not end the present one, on which the call below
  // still gets its error back.
  earlier->Disconnect();

  QString error;
  app.user->ErrorMessageEvent.Add([&](const QString& text) { error = text; });
  app.ghost->Fail();
  app.RoundTrip();
  EXPECT_EQ(error, "Error Method call. mrthod[7] Message[no darts left]");
  app.user->Shutdown();
  // No frame is run in between: Shutdown itself takes back both the connection and the ghost.
  EXPECT_FALSE(app.online || app.ghost);
}

class RemotingTcp : public testing::Test, protected Served {
protected:
  RemotingTcp() : Served(Way::Tcp) {}

  // A client's link without an agent. The test is at its other end.
  ClientLink LinkTo(QTcpSocket*& far) {
    auto socket = std::make_unique<QTcpSocket>();
    EXPECT_TRUE(listener.listen(QHostAddress::LocalHost));
    socket->connectToHost(QHostAddress::LocalHost, listener.serverPort());
    EXPECT_TRUE(socket->waitForConnected() && listener.waitForNewConnection(30'000));
    far = listener.nextPendingConnection();
    return {std::move(socket), protocol->serializer, protocol->maxBodyBytes};
  }

  QTcpServer listener;
};

TEST_F(RemotingTcp, ABreakGivesOneNewConnect) {
  Reconnecting app(Way::Tcp);
  ASSERT_TRUE(app.AwaitTrace("connect online "));
  app.server->CloseAll();
  EXPECT_TRUE(app.AwaitTrace("connect online connect online ")) << app.trace;
  EXPECT_EQ(app.breaks, 1);
}

TEST_F(RemotingTcp, AFailedAttemptReportsFalseAndCanBeRepeated) {
  // The server is gone at the end of this statement, which leaves a port number where nobody
  // listens.
  const int deadPort = TestServer(protocol).Port();
  EXPECT_FALSE(Await(agent->Connect("127.0.0.1", deadPort)));
  // Cut to 16 bits this would be the port of the running server, so the attempt would succeed if
  // the range were not checked.
  EXPECT_FALSE(Await(agent->Connect("127.0.0.1", server->Port() + 0x10000)));
  const Value<bool> givenUp = Connect();
  agent->Disconnect();
  EXPECT_FALSE(Await(givenUp));
  EXPECT_TRUE(ConnectAndWait());
  // Attempts that fail or are given up count as no break, for there was no connection to lose.
  EXPECT_EQ(breaks, 0);
}

TEST_F(RemotingTcp, OfTwoAttemptsTheSecondWins) {
  for (const bool hasFirstBegun : {false, true}) {
    const Value<bool> first = Connect();
    // Covers both states of the first attempt: merely asked for, and already begun by an update.
    if (hasFirstBegun) agent->Update();
    const bool isDecided = first.IsSet();
    // Lets the first socket get on, perhaps as far as being connected, without the agent looking
    // at it.
    QCoreApplication::processEvents();
    EXPECT_TRUE(Await(Connect()));
    EXPECT_TRUE(isDecided || !first.Get());
    ASSERT_TRUE(FramesUntil([&] { return ghost && server->ClientCount() == 1; }));
    RoundTrip();
  }
  EXPECT_EQ(breaks, 0);
}

TEST_F(RemotingTcp, WhatArrivesWithTheCloseIsHandedOnBeforeTheBreak) {
  ASSERT_TRUE(ConnectAndWait());
  const Value<int> last = ghost->Later();
  RoundTrip();
  table->later.at(0).SetValue(50);
  server->CloseAll();
  // Runs Qt's events but no update of the agent, so the answer and the close both lie waiting when
  // the agent next looks.
  for (int i = 0; i < 20; ++i) QCoreApplication::processEvents();
  EXPECT_EQ(Native::Agent::ResponsePackages(), 1);
  agent->BreakEvent.Add(own, [&] { EXPECT_TRUE(last.IsSet()); });
  ASSERT_TRUE(FramesUntil([&] { return !agent->Connected(); }));
  EXPECT_EQ(breaks, 1);
  EXPECT_EQ(Native::Agent::ResponsePackages(), 0);
}

TEST_F(RemotingTcp, AServerThatSpeaksAndClosesBeforeTheFirstUpdateIsHeard) {
  agent->QueryNotifier<ITable>().OnSupply(own, [&](const auto&) { trace += "supplied"; });
  const Value<bool> connected = Connect();
  agent->Update();
  // Frames now leave the agent alone while the server accepts, supplies its table and closes. Once
  // handed back, the agent must tell of the supply first and of the break after it.
  client = nullptr;
  ASSERT_TRUE(FramesUntil([&] { return server->ClientCount() == 1; }));
  server->CloseAll();
  for (int i = 0; i < 20; ++i) Frame();
  client = agent;
  ASSERT_TRUE(FramesUntil([&] { return breaks == 1; }));
  EXPECT_EQ(trace, "supplied");
}

TEST_F(RemotingTcp, CallsOfAnUpdateLeaveWithItThoseOfHandlersToo) {
  ASSERT_TRUE(ConnectAndWait());
  const Value<int> sum = ghost->Add(1, 1);
  EXPECT_EQ(Native::Agent::RequestPackages(), 1);
  // This call is made during the update that brings the sum, and must leave with that update
  // instead of waiting for the next.
  sum.OnValue([&](int) { ghost->Hit(1); });
  Await(sum);
  EXPECT_EQ(Native::Agent::RequestPackages(), 0);
}

TEST_F(RemotingTcp, PingsKeepAQuietConnectionAliveAndSilenceBreaksIt) {
  ASSERT_TRUE(ConnectAndWait());
  // Each round takes at least 1.25 s, together far more than the 10 s of silence that break a
  // link. The delay grows by 1 ms a round, so a ping time left over from the round before would
  // not pass the tolerance of 0.00001 s.
  for (int second = 0; second < 15; ++second) {
    Pass(1);
    agent->Update();
    Pass(0.25 + second / 1000.0);
    ASSERT_TRUE(FramesUntil([&] { return qAbs(agent->PingSeconds() - 0.25 - second / 1000.0) < 1e-5; }));
  }
  // 9.9 s of silence are borne, 10 are not.
  Pass(9.9);
  agent->Update();
  EXPECT_EQ(breaks, 0);
  Pass(0.1);
  agent->Update();
  EXPECT_EQ(breaks, 1);
}

TEST_F(RemotingTcp, APeerThatAsksForAHugeListLosesItsLink) {
  const Complaints complaints;
  const Turn huge{.Darts = QList<Dart>(100'000)};  // a few bytes on the wire
  ASSERT_TRUE(ConnectAndWait());
  // First the server has to refuse the list, and after a new connection the client has to do so
  // with an event. In both directions the link is given up.
  ghost->Echo(huge);
  EXPECT_TRUE(FramesUntil([&] { return serverBreaks == 1 && breaks == 1; }));

  ASSERT_TRUE(ConnectAndWait());
  ghost->TurnEvent.Add(own, [&](const QUuid&, const Turn&) { trace += "heard"; });
  table->TurnEvent.Raise({}, huge);
  EXPECT_TRUE(FramesUntil([&] { return !ghost; }));
  EXPECT_EQ(trace, "");
}

TEST_F(RemotingTcp, ALastLongCallReachesAServerThatReadsSlowlyAndKeepsTalking) {
  QTcpSocket* slow = nullptr;
  {
    // The link is destroyed right after Send, while the far end takes in just 4096 bytes at a
    // time, so most of the call is still unsent.
    ClientLink link = LinkTo(slow);
    slow->setReadBufferSize(4096);
    link.Send({ClientToServerOpCode::CallMethod, QByteArray(300'000, 'x')});
  }

  qsizetype arrived = 0;
  EXPECT_TRUE(FramesUntil([&] {
    arrived += slow->readAll().size();
    // Closing a TCP socket with unread input can reset the connection and lose what was still on
    // its way, so the link has to go on reading while it sends its rest.
    slow->write("event");
    return slow->state() == QAbstractSocket::UnconnectedState;
  }));
  EXPECT_GT(arrived, 300'000);
}

TEST_F(RemotingTcp, OnASlowLineALongPackageIsNoSilence) {
  QTcpSocket* slow = nullptr;
  ClientLink link = LinkTo(slow);
  const qint64 before = NetworkMonitor::Read.TotalBytes();
  const QByteArray frame = PackageWriter<ResponsePackage>(protocol->serializer).Frames({{ServerToClientOpCode::Ping, "long"}});
  for (int sent = 0; sent < frame.size(); ++sent) {
    EXPECT_FALSE(link.IsBroken()) << sent;
    // Two bytes already take 12 s, longer than the limit of 10, so single bytes have to count as a
    // sign of life and not just whole packages.
    Clock::Advance(6'000'000);
    slow->write(frame.mid(sent, 1));
    // The byte must have been read before the clock moves on, or the link would see a silence of
    // 12 s.
    ASSERT_TRUE(FramesUntil([&] { return NetworkMonitor::Read.TotalBytes() > before + sent; }));
  }
  EXPECT_EQ(link.Take().size(), 1U);
  Clock::Advance(10'000'000);
  EXPECT_TRUE(link.IsBroken());
}

TEST_F(RemotingTcp, ABadOrSilentClientLosesOnlyItsOwnConnection) {
  ASSERT_TRUE(ConnectAndWait());
  QTcpSocket others[3];
  for (QTcpSocket& other : others) other.connectToHost(QHostAddress::LocalHost, quint16(server->Port()));
  // The fixture's own client and the three others.
  ASSERT_TRUE(FramesUntil([&] { return server->ClientCount() == 4; }));
  others[0].write(QByteArray::fromHex("81808008"));  // announces one byte more than 16 MiB
  others[1].write(QByteArray(200, 'x'));
  ASSERT_TRUE(FramesUntil([&] { return serverBreaks == 2; }));
  // Twice 5 s reach the limit for the third socket, which has said nothing, while the round trips
  // keep the fixture's own client heard in between.
  for (int i = 0; i < 2; ++i) {
    Pass(5);
    RoundTrip();
  }
  EXPECT_EQ(server->ClientCount(), 1U);
}

}  // namespace
