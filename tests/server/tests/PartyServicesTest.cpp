/*
 * Tests the party services through real connections, from login and registration to rankings, a
 * whole game against a peer and a crowded lobby. The fixture starts the services with pilot lines
 * and updates the callers from a script, so a test has to let time pass with Await or the pilot's
 * waits before it looks at a result. What a caller may use shows in its supplied interfaces: they
 * come and go as the server lets it in, seats it in a party or signs it out. Values returned by
 * calls are filled in later, which AnswerOf waits for.
 */
#include <gmock/gmock.h>
#include "engine/Random.h"
#include "party/protocol/PartyProtocol.h"
#include "pilot/PilotParty.h"
#include "pilot/PilotServer.h"
#include "remoting/agents/NativeAgent.h"
#include "server/party/PartyPeer.h"
#include "server/party/PartyServices.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"

namespace {

using namespace Data;
using Remoting::Value;
using Rig::PartyServices;
using Rig::Supplied;

// A bare connection to one of the two services.
struct Caller {
  // Stays first, because the members below are built from it.
  const std::shared_ptr<Remoting::IAgent> agent = std::make_shared<Remoting::Native::Agent>(PartyProtocol());
  Supplied<IVerify> verify{*agent};
  Supplied<IRegister> registration{*agent};
  Supplied<IResourceEditor> editor{*agent};
  Supplied<IProfileHandler> games{*agent};
  Supplied<ILobby> lobby{*agent};
  Supplied<IPlayer> players{*agent};
  Supplied<IPartyView> view{*agent};
  Supplied<IPartyArcher> archer{*agent};
  Supplied<IPartyChanger> changer{*agent};
  Supplied<IRankInfomation> placings{*agent};

  void Connect(int port) { agent->Connect(Rig::GameServer::OwnAddress(0).toString(), port); }
  // Needs a supplied lobby. The setting and profile are given before the players are asked for.
  void EnterLobby(const QString& name) {
    lobby->SetSetting({.PlayerCount = 2, .GameType = GAME_TYPE::ZEROONE_301});
    lobby->SetProfile({.NickName = name});
    lobby->QueryPlayer();
  }
};

class PartyServicesTest : public AppTest {
protected:
  // The services and Ann's account must be there before a caller connects. The update walks
  // whatever is in callers at that moment, so callers added later need no registering.
  PartyServicesTest() {
    Play("server on party ; server account ann@x.y secret name=Ann");
    StartResidents();
    ticks = std::make_unique<Script>();
    ticks->CallEvery("Update", 0.01, [this] {
      for (Caller& caller : callers) caller.agent->Update();
    });
  }

  // Fails the test when the pilot's wait runs out, so code after it can rely on the condition
  // having been met.
  template <class Test>
  void Await(const Test& test) {
    if (!pilot.WaitFor([&] { return bool(test()); })) Pilot::Fail("what was awaited didn't come");
  }
  // Waits a little longer once the answer is there, so that interfaces supplied or withdrawn along
  // with it have arrived before a test checks them.
  template <class T>
  T AnswerOf(const Value<T>& call) {
    Await([&] { return call.IsSet(); });
    pilot.Wait(0.1);
    return call.Get();
  }
  // The service offers IVerify to a new connection; having it means the caller can log in. The
  // reference stays valid while more callers are added.
  Caller& Connect(int port) {
    Caller& caller = callers.emplace_back();
    caller.Connect(port);
    Await([&] { return bool(caller.verify); });
    return caller;
  }
  Caller& SignIn(int port, const QString& name = "ann@x.y") {
    Caller& caller = Connect(port);
    EXPECT_TRUE(AnswerOf(caller.verify->Login(name, "secret")));
    return caller;
  }
  // A game with a single record, whose score is the number that the ranking tests average and
  // compare.
  static GameRecord GameOf(int points, GAME_RECORD_TYPE source = GAME_RECORD_TYPE::LOCAL) {
    Record dart;
    dart.Score = points;
    return {.Type = GAME_TYPE::ZEROONE_501, .SourceType = source, .Records = QList{dart}};
  }

  // A deque, because adding at its end doesn't move the callers that tests and visitors hold
  // references to.
  std::deque<Caller> callers;
  // Declared after callers and so destroyed before them, while the deque its callback walks still
  // exists.
  std::unique_ptr<Script> ticks;
};

TEST_F(PartyServicesTest, AKnownNameNeedsItsPasswordAndOnlyTheGameServiceHasGuests) {
  for (const auto& [port, name, password, isLetIn] : {std::tuple{PartyServices::gamePort, "ann@x.y", "secret", true},
                                                      {PartyServices::gamePort, "ann@x.y", "wrong", false},
                                                      {PartyServices::gamePort, "anybody", "", true},
                                                      {PartyServices::loginPort, "ANN@x.y", "secret", true},
                                                      {PartyServices::loginPort, "ann@x.y", "wrong", false},
                                                      {PartyServices::loginPort, "anybody", "", false}}) {
    Caller& caller = Connect(port);
    EXPECT_EQ(AnswerOf(caller.verify->Login(name, password)), isLetIn) << port << name << password;
    // Being let in shows as a lobby on the game service, or as editor and games on the login
    // service. IVerify is taken away at the same time, while a refused caller keeps it and could
    // try again.
    EXPECT_EQ(caller.lobby || (caller.editor && caller.games), isLetIn);
    EXPECT_EQ(bool(caller.verify), !isLetIn);
  }
}

TEST_F(PartyServicesTest, ANewAccountKeepsItsProfileAndItsGames) {
  using enum ACCOUNT_CREATE_INFO;
  Caller& form = Connect(PartyServices::loginPort);
  // Each refused row has one fault: a mail without an at sign, a mail already in use, an empty
  // password. The last row is the accepted one, which the rest of the test signs in with.
  for (const auto& [mail, password, outcome] : {std::tuple{"cy", "secret", EmailNotValid},
                                                {"ann@x.y", "secret", AccountExist},
                                                {"cy@x.y", "", Failed},
                                                {"cy@x.y", "secret", Success}}) {
    const Profile profile = {.LastName = "Young", .NickName = "Cy", .Mail = mail, .Nationality = NATIONALITY::JAPAN};
    EXPECT_EQ(AnswerOf(form.registration->Register({password, profile})), outcome) << mail;
  }

  Caller& first = SignIn(PartyServices::loginPort, "cy@x.y");
  first.editor->SetPhoto("jpeg");
  // An empty record is refused and must not count, so three uploads are expected below, not four.
  EXPECT_FALSE(AnswerOf(first.games->UploadRecord({})));
  for (const GameRecord& game : {GameOf(20), GameOf(40), GameOf(5, GAME_RECORD_TYPE::SCOREBOARD)})
    EXPECT_TRUE(AnswerOf(first.games->UploadRecord(game)));
  Play("expect-state uploads.Cy 3 ; expect-state uploads.Ann 0");

  Caller& second = SignIn(PartyServices::loginPort, "cy@x.y");
  // The second sign-in takes the services from the first caller but leaves its connection up.
  EXPECT_TRUE(first.agent->Connected() && !first.editor && !first.games);
  const Profile profile = AnswerOf(second.editor->QueryProfile());
  EXPECT_EQ(std::tie(profile.LastName, profile.Mail, profile.Photo), std::tuple("Young", "cy@x.y", "jpeg"));
  EXPECT_EQ(profile.Nationality, NATIONALITY::JAPAN);
  // The two local games average (20 + 40) / 2 = 30. The scoreboard game with 5 is ranked apart and
  // must not pull that figure down.
  EXPECT_EQ(profile.GlobalRanking->ZeroOnePPD, 30);
  EXPECT_EQ(profile.GlobalRankingSB->ZeroOnePPD, 5);

  // Restoring into fresh records shows that games are stored with the accounts. The second
  // PartyServices isn't opened, so it doesn't compete for the ports in use.
  Rig::Records later;
  ASSERT_TRUE(later.Restore(PilotServer::Get().records.Stored()));
  EXPECT_EQ(PartyServices(later).Accounts().GamesOf(*later.FindByEmail("cy@x.y")).size(), 3);
}

TEST_F(PartyServicesTest, TheRankingHasTheBestTenAndThenOnesOwnPlace) {
  // The best player uploads first and the one with 1 point last, so callers.back() is the lowest
  // of the twelve.
  for (int points = 12; points > 0; --points) {
    Play(QString("server account %1@x.y secret").arg(points));
    AnswerOf(SignIn(PartyServices::loginPort, QString("%1@x.y").arg(points)).games->UploadRecord(GameOf(points)));
  }
  const QList<GameRankingScores> rows = AnswerOf(callers.back().games->QueryGameRanking(GAME_TYPE::ZEROONE_301));
  // Ten best rows and the asker's own make 11. That last row keeps the true rank, 12, and not its
  // position in the list.
  ASSERT_EQ(rows.size(), 11);
  EXPECT_EQ(std::tie(rows.first().NickName, rows.last().NickName, rows.last().Rank), std::tuple("12", "1", 12));
  // The uploads were 501 games, yet the 301 query found them. Cricket has a ranking of its own,
  // which is still empty.
  EXPECT_TRUE(AnswerOf(callers.back().games->QueryGameRanking(GAME_TYPE::CRICKET_STCRICKET)).isEmpty());
}

TEST_F(PartyServicesTest, ThePilotPreparesAnswersAndCutsLinks) {
  Caller& caller = Connect(PartyServices::loginPort);
  Play("server answer IVerify.Login never ; server answer IVerify.Login false ; server answer IVerify.Login late");
  const auto login = [&] { return caller.verify->Login("ann@x.y", "secret"); };
  // The three logins use up the three prepared answers in order. They share one connection, so
  // once the second is answered the first has had its turn too.
  const Value<bool> never = login(), refused = login(), late = login();
  EXPECT_FALSE(AnswerOf(refused));
  EXPECT_FALSE(late.IsSet());
  Play("server release");
  // A released call gets the service's real answer, here true because the password is right.
  EXPECT_TRUE(AnswerOf(late));
  EXPECT_FALSE(never.IsSet());
  // The list holds the three calls although one was left unanswered and another refused by
  // preparation.
  EXPECT_EQ(Play("server got"), QStringList(3, "IVerify.Login ann@x.y").join('\n'));
  EXPECT_ANY_THROW(Play("server answer IVerify.Logon never"));

  Play("server kick ann@x.y");
  // The kick takes the editor that the released login had brought, but not the connection. The
  // ways tried next do end the connection, each on a new caller.
  EXPECT_TRUE(caller.agent->Connected() && !caller.editor);
  for (const char* lines : {"server drop party", "server off party ; server on party", "network off ; network on"}) {
    Caller& cut = Connect(PartyServices::gamePort);
    Play(QString(lines) + " ; wait 0.1");
    EXPECT_FALSE(cut.agent->Connected()) << lines;
  }
}

TEST_F(PartyServicesTest, ThePeerAnswersInvitationsPlaysAndReturnsToTheLobby) {
  Play("peer Bob path=party ; peer refuses");
  Caller& ann = SignIn(PartyServices::gamePort);
  QStringList heard;
  ann.lobby->InviteEvent.Add([&](const QUuid&) { heard << "invited"; });
  ann.lobby->InviteFailedEventNeo.Add([&](const QString&) { heard << "failed"; });
  ann.EnterLobby("Ann");
  // An invitation that is withdrawn gives Ann "invited" and then "failed". The second "failed"
  // comes from Bob refusing hers.
  Play("peer invites ; peer cancels");
  const QUuid bob = PilotParty::ChoosePeer("Bob").Id();
  ann.lobby->Invite(bob);
  // The wait lets the refusal arrive before Bob is switched to accepting; otherwise the first
  // invitation could be accepted.
  Play("wait 1 ; peer accepts");
  EXPECT_THAT(heard, testing::ElementsAre("invited", "failed", "failed"));

  ann.lobby->Invite(bob);
  Await([&] { return bool(ann.archer); });
  EXPECT_EQ(ann.view->GameType(), GAME_TYPE::ZEROONE_301);
  // BACK takes the S1 away, so the first round scores 3 x 60 = 180 and leaves 301 - 180 = 121. The
  // second scores 60 + 60 + 1 = 121, which brings Bob to exactly 0.
  for (const char* darts : {"T20 S1 BACK T20 T20", "T20 T20 S1"}) {
    Await([&] { return bool(ann.archer); });
    // Ann has the first turn and throws nothing: she gives up the round, then waits for the
    // changer that lets her pass the turn on.
    ann.archer->GiveUp();
    Await([&] { return bool(ann.changer); });
    ann.changer->Change();
    Play(QString("peer dart ") + darts);
    // After the winning round there is nobody to hand over to, so Bob passes the turn just while
    // no placings have come.
    if (!ann.placings) Play("peer next");
  }
  Await([&] { return bool(ann.placings); });
  EXPECT_EQ(AnswerOf(ann.placings->GetRank()).first().Id, bob);
  EXPECT_EQ(Play("peer got Rank"), "Rank 1 Bob\nRank 2 Ann");
  EXPECT_TRUE(PilotParty::ChoosePeer("Bob").lobby);
}

// Does what a phone's lobby lets its user do.
struct Visitor {
  // Follows what this side knows of its own invitation. The server may already be further on,
  // which is what the crowd test provokes.
  enum { Free, Inviting, Invited, Agreed } state = Free;
  Caller& caller;

  // The notifiers are set before connecting, so the first supply isn't missed, and they serve
  // again after each reconnect. They capture this, so a visitor must not be moved.
  explicit Visitor(Caller& of) : caller(of) {
    caller.agent->QueryNotifier<IVerify>().OnSupply({}, [](const auto& verify) { verify->Login("guest", ""); });
    caller.agent->QueryNotifier<ILobby>().OnSupply({}, [this](const auto& lobby) {
      // A new lobby starts with nothing pending, whatever state was left from the one before.
      state = Free;
      caller.EnterLobby("Guest");
      lobby->InviteEvent.Add([this](const QUuid&) { state = Invited; });
      lobby->InviteFailedEventNeo.Add([this](const QString& text) {
        // While Invited, a failure may concern an invitation sent earlier, whose state the
        // incoming one has overwritten. It is ignored then, unless its text contains "again".
        if (state != Invited || text.contains("again")) state = Free;
      });
    });
    caller.Connect(PartyServices::gamePort);
  }

  // A visitor in a party leaves it, and one in twelve of the other moves leaves as well. Otherwise
  // a free visitor invites somebody, perhaps itself, one who is inviting withdraws, and an invited
  // one agrees or declines at even odds. After agreeing it waits.
  void Act() {
    if (caller.view || Random::Below(12) == 0) return Leave();
    if (!caller.lobby || !caller.players || state == Agreed) return;
    if (state == Free) {
      caller.lobby->Invite(caller.players[Random::Below(int(caller.players.size()))]->Id());
      state = Inviting;
    } else if (state == Invited && Random::Below(2)) {
      caller.lobby->Agree();
      state = Agreed;
    } else {
      Deny();
    }
  }
  // Sends nothing when the state is Free, and sets it to Free before the call goes out.
  void Deny() {
    if (caller.lobby && std::exchange(state, Free) != Free) caller.lobby->Deny();
  }
  // Half of those with a lobby say that they leave; the rest just connect anew, so the server also
  // meets visitors who vanish without a word.
  void Leave() {
    if (caller.lobby && Random::Below(2)) caller.lobby->Left();
    caller.Connect(PartyServices::gamePort);
  }
};

TEST_F(PartyServicesTest, AfterFiftyHaveCrowdedTheLobbyNobodyIsBusyAndEveryPartyHasTwo) {
  std::deque<Visitor> crowd;
  std::map<QUuid, qsizetype> parties;
  for (int count = 0; count < 50; ++count)
    crowd.emplace_back(callers.emplace_back()).caller.agent->QueryNotifier<IPartyView>().OnSupply({}, [&](const auto& view) {
      // Keyed by the party's id, so both members' views land in one entry, and a party that has
      // ended is still checked.
      parties[view->Id()] = view->PlayerIds().size();
    });
  Await([&] { return std::ranges::all_of(callers, [](const Caller& caller) { return caller.players.size() == 50; }); });

  // Several act in each frame, so that their calls cross.
  for (int frame = 0; frame < 150; ++frame, pilot.Frame())
    for (int count = 0; count < 6; ++count) crowd[Random::Below(50)].Act();
  // First lets the crossing calls settle, then ends what is still pending, and waits again for the
  // outcome.
  pilot.Wait(0.2);
  for (Visitor& visitor : crowd) visitor.Deny();
  pilot.Wait(0.2);
  // Guards the next check, which would pass on an empty map.
  EXPECT_GT(parties.size(), 10);
  EXPECT_THAT(parties, testing::Each(testing::Pair(testing::_, 2)));

  Caller& last = SignIn(PartyServices::gamePort);
  last.EnterLobby("Ann");
  // A visitor whom the server still held to be busy would make Ann's invitation fail, and with it
  // the test.
  last.lobby->InviteFailedEventNeo.Add([](const QString& text) { ADD_FAILURE() << text.toStdString(); });
  for (const Visitor& visitor : crowd)
    if (visitor.caller.lobby) last.lobby->Invite(visitor.caller.lobby->Owner());
  pilot.Wait(0.2);
  // Those still in a party have no lobby and aren't invited, so more than half of the fifty is
  // asked for, not the whole crowd.
  EXPECT_GT(std::ranges::count(crowd, Visitor::Invited, &Visitor::state), 25);
}

}  // namespace
