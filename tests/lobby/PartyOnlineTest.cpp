/*
 * Plays the online party against simulated peers and a simulated service, from the pick through
 * connecting, lobby, invitation and order of play to game and ranking. OpenPick has to come first,
 * as it starts the service and connects the board that the later screens rely on; EnterLobby goes
 * on from there. Peers then act by script lines or directly through their lobby object. Tests
 * judge by the screen and by the calls that service or peer received. That log starts afresh when
 * read, so a bare \"server got\" clears it before the part that counts.
 */
#include <QJsonArray>
#include "engine/Files.h"
#include "game/framework/GameBase.h"
#include "lobby/party/OnlineLobbyHandler.h"
#include "net/messages/NetEventBase.h"
#include "net/rooms/RoomRows.h"
#include "party/FakeAccount.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/views/PartyGame.h"
#include "pilot/PilotParty.h"
#include "pilot/PilotServer.h"
#include "pilot/lines/OnlineLines.h"
#include "pilot/lines/PeerLines.h"
#include "players/UserMGR.h"
#include "server/party/PartyPeer.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {

class PartyOnlineTest : public AppTest {
protected:
  void OpenPick() {
    StartApp();
    Play("server on party ; until home ; board Tern ; tap play ; until chooseGame ; tap partyOnline ; until onlinePick");
  }
  void EnterLobby(const QString& taps = "tap pick1") {
    OpenPick();
    Play(taps + " ; tap next ; until lobby ; wait 1.1");
  }
  QString Settings() { return Play("server got ILobby.SetSetting"); }
  QString Message() { return Play("until messageBox ; text messageBox/text"); }
};

// Both forms of the lobby.
class EitherPartyLobby : public PartyOnlineTest, public testing::WithParamInterface<bool> {
protected:
  EitherPartyLobby() {
    // Written in the constructor, before a test starts the app. The file is left out for false,
    // which gives the plain form of the lobby.
    if (GetParam()) Files::Write("deployment.json", R"({"partyLobbyList": true})");
  }
};
// With an empty prefix the tests are named by the suite alone, ending in /0 for the plain form and
// /1 for the list.
INSTANTIATE_TEST_SUITE_P(, EitherPartyLobby, testing::Bool());

TEST_F(PartyOnlineTest, OnlineNeedsAGameService) {
  StartApp();
  Play("until home ; board Tern ; tap play ; until chooseGame ; expect-shown partyOnline no");
}

TEST_F(PartyOnlineTest, TheLobbyGetsTheGameThatThePickShows) {
  OpenPick();
  // The pick starts from its default on each return: the second case taps nothing and gets 501
  // again, not the 701 of the first. A pick also brings its own bull, so bull2550 holds when
  // tapped after pick4 but is lost when pick2 follows it.
  for (const auto& [taps, setting] : {std::pair{"tap pick4 ; tap bull2550", "ZEROONE_701 in=open out=master bull=2550"},
                                      {"wait 0.1", "ZEROONE_501 in=open out=open bull=5050"},
                                      {"tap bull2550 ; tap pick2", "ZEROONE_501 in=open out=double bull=5050"},
                                      {"tap pick2 ; tap pick5", "CRICKET_STCRICKET in=open out=open bull=2550"}}) {
    Play(QString(taps) + " ; tap next ; until lobby");
    EXPECT_EQ(Settings(), QString("ILobby.SetSetting ") + setting);
    Play("tap back ; until onlinePick");
  }
  // A party on one device after visits to the lobby must not inherit the online client, hence the
  // check of the mode.
  Play("tap back ; until chooseGame ; tap partyEngine ; tap players2 ; tap quickStart ; until partyGame");
  EXPECT_EQ(Client::PlayerCount(), 2);
  EXPECT_EQ(Client::Instance()->Mode, CLIENT_MODE::STANDALONE);
}

TEST_F(PartyOnlineTest, ConnectingGoesOnTryingAndCanBeLeft) {
  OpenPick();
  Play("server off party ; tap next ; until \"No connection yet\" ; fits all ; tap cancel ; until onlinePick");
  // The service comes up two seconds after the tap, and the lobby has to follow without another
  // one.
  Play("tap next ; until onlineConnect ; wait 2 ; server on party ; until lobby");
}

TEST_P(EitherPartyLobby, WhoAcceptsPlaysByTheInvitersRules) {
  // The own pick is 701 with open out and bull 50/50, so double and 25/50 on the game screen can
  // only come from Bob's invitation.
  EnterLobby("tap pick3");
  Play("peer Bob path=party out=double bull=2550 ; peer invites ; until invitation ; fits all");
  EXPECT_EQ(pilot.Text("invitation/title"), GetParam() ? "Party Invitation" : "You’re invited (Bob)");
  EXPECT_EQ(pilot.Text("invitation/line"), "501 Double Out · Bull 25/50");
  Play("tap accept ; until partyOrder ; until partyGame ; wait 0.1");
  const GameScreenState& screen = *PartyGame::Inst()->Screen();
  EXPECT_EQ(screen.outRule.value(), "double");
  EXPECT_EQ(screen.bullRule.value(), "25/50");
}

TEST_P(EitherPartyLobby, NobodyStaysBusy) {
  EnterLobby();
  // Each step ends an invitation in another way, by refusal, cancelling, stepping back or the
  // peer's exit, and the next one works only if neither side is still held as busy. Bob is told of
  // a refusal, while his own cancelling closes the invitation without a message.
  Play("peer Bob path=party game=CRICKET_STCRICKET ; peer invites ; until invitation ; tap refuse ; wait 0.2");
  EXPECT_TRUE(Play("peer got").contains("Please try again later"));
  Play("peer invites ; until invitation ; peer cancels ; wait 0.2 ; expect-shown invitation no ; expect-shown messageBox no");

  Play("peer refuses ; tap row0 ; tap invite ; expect invitationSent/text \"Waiting for Bob\"");
  EXPECT_EQ(Message(), "Invite failed. Please try again later.");
  // OK on the lobby invites the chosen row again, but once the invitation is out a further OK
  // changes nothing. BACK withdraws it and stays in the lobby.
  Play("expect-shown invitationSent no ; tap CONFIRM ; peer ignores ; dart OK ; until invitationSent ; dart OK");
  Play("expect-shown invitationSent yes ; dart BACK ; expect-shown invitationSent no ; expect-shown lobby yes");
  Play("tap invite ; wait 1 ; peer exit ; wait 0.2 ; expect-shown invitationSent no ; expect-shown nobody yes");

  // Bob has cricket set, yet the game is 501: the inviter's choice counts.
  Play("peer back ; peer accepts ; until row0 ; tap row0 ; tap invite ; until partyGame ; expect-state game ZEROONE_501");
}

TEST_P(EitherPartyLobby, PingAndRowsHaveTheirPace) {
  EnterLobby();
  Play("peer Bob path=party ; wait 0.7");
  EXPECT_EQ(pilot.Text("row0"), "Bob 501 · 50/50");
  // The bare \"server got\" drops earlier pings, so the count covers the ten seconds after it:
  // about one a second with the list, about one in five without.
  Play("server got ; peer waits game=ZEROONE_701 ; wait 10");
  EXPECT_NEAR(Play("server got ILobby.SetPing").count("SetPing"), GetParam() ? 10 : 2, 1);
  EXPECT_EQ(pilot.Text("row0"), "Bob 701 · 50/50");
}

TEST_F(PartyOnlineTest, ARefusalComesInTheUsersLanguage) {
  EnterLobby();
  Play("peer Cy path=party ; peer ignores ; peer Bob path=party ; until row1 ; language de");
  // Bob's invitation, which Cy ignores, keeps them occupied without a tap by this user. The
  // language changes when the lobby is already up, so the refusal has to follow the language of
  // the moment.
  PilotParty::ChoosePeer("Bob").lobby->Invite(PilotParty::ChoosePeer("Cy").Id());
  Play("wait 0.2 ; tap row0 ; tap invite");
  EXPECT_TRUE(Message().contains("beschäftigt"));
}

TEST_F(PartyOnlineTest, WhoAcceptsInVainGetsHisOwnGameBack) {
  EnterLobby("tap pick3");
  Play("peer Bob path=party out=double");
  // Accepting can fail in two ways: Bob cancels before the held answer is released, or no answer
  // comes within about eleven seconds.
  for (const char* ending : {"peer cancels ; server release", "wait 11"}) {
    Play("peer invites ; until invitation ; server got ; server answer ILobby.Agree late ; tap accept ; wait 0.2");
    Play(ending);
    EXPECT_EQ(Message(), "Failed to join party, player does not exist.");
    // Accepting first announces the inviter's 501 with double out, and the failure puts back the
    // own 701. Without the second call the others would go on seeing Bob's game in this user's
    // row.
    EXPECT_EQ(Play("wait 0.2 ; server got ILobby.SetSetting"),
              "ILobby.SetSetting ZEROONE_501 in=open out=double bull=5050\n"
              "ILobby.SetSetting ZEROONE_701 in=open out=open bull=5050");
    Play("tap CONFIRM ; expect-shown messageBox no ; expect-shown invitation no");
  }
}

TEST_F(PartyOnlineTest, OfTwoInvitationsThatCrossTheFirstStands) {
  EnterLobby();
  // Holding back the answer to the own invitation lets Bob's arrive in between. The own one then
  // ends without a message, and Bob's can still be accepted.
  Play("peer Bob path=party ; until row0 ; tap row0 ; server answer ILobby.Invite late ; tap invite ; peer invites");
  Play("server release ; wait 0.5 ; expect-shown messageBox no ; tap accept ; until partyOrder");
}

TEST_F(PartyOnlineTest, AnInvitationBeforeTheScreenIsNotLost) {
  OpenPick();
  Play("peer Bob path=party ; tap next ; until onlineConnect ; wait 0.3");
  // Bob invites while the connecting screen is still up, so the invitation has to be kept until
  // the lobby can show it.
  PilotParty::ChoosePeer("Bob").lobby->Invite(Client::Instance()->PlayerId());
  Play("wait 0.1 ; expect-shown lobby no ; until invitation");
}

TEST_F(PartyOnlineTest, PlayersShowOnceTheyHaveAName) {
  EnterLobby();
  Rig::PartyPeer& bob = PilotParty::ChoosePeer("Bob");
  // The name is emptied before the peer is lost and comes back, so that he returns without one.
  bob.profile.NickName = "";
  Play("peer lost ; wait 0.2 ; peer back ; wait 2 ; expect-shown nobody yes");
  // On a slow link the name takes its time, and he waits.
  bob.lobby->Invite(Client::Instance()->PlayerId());
  // For 20 seconds the invitation is neither shown nor turned down; an early refusal would reach
  // Bob although the user had never seen him.
  EXPECT_EQ(Play("wait 20 ; expect-shown invitation no ; peer got InviteFailedEventNeo"), "");
  // The photo is no image on purpose: the row has to appear with name and flag all the same.
  bob.profile = {.NickName = "Bob", .Nationality = Data::NATIONALITY::IRELAND, .Photo = "no picture"};
  bob.Announce();
  Play("until invitation 2 ; tap refuse ; expect-shown row0/flag yes");
  EXPECT_EQ(pilot.Text("row0"), "Bob Ireland · 501 · 50/50");
}

TEST_F(PartyOnlineTest, AnAccountWithoutANicknameIsThereAsAPlayer) {
  OpenPick();
  const auto account = FakeAccount::SignIn(0, {.Mail = "ann@darts.test"});
  Play("tap next ; until lobby ; peer Bob path=party ; until row0 ; tap row0 ; tap invite ; until partyGame");
  Play("expect-state players.0.name Player");
}

TEST_F(PartyOnlineTest, WhoInvitesWhileAnInvitationIsOnItsWayHasTurnedThatDown) {
  EnterLobby();
  Rig::PartyPeer& bob = PilotParty::ChoosePeer("Bob");
  bob.profile.NickName = "";
  Play("peer lost ; wait 0.2 ; peer back ; wait 1");
  bob.lobby->Invite(Client::Instance()->PlayerId());
  // Bob has no name yet, so his invitation is waiting unseen when this user invites Cy. The last
  // line makes Bob the current peer again, so that the next \"peer got\" reads his log and not
  // Cy's.
  Play("wait 0.5 ; peer got ; peer Cy path=party ; until row0 ; tap row0 ; tap invite ; until invitationSent ; peer Bob");
  EXPECT_TRUE(Play("peer got InviteFailedEventNeo").contains("Please try again later"));
  Play("until partyGame");
}

// Neither path ends a game of the other.
TEST_F(PartyOnlineTest, AnInvitationOfTheGameServerIsAcceptedOutOfTheParty) {
  StartApp();
  Play("server on party");
  SignInAsAnn();
  Play("until home ; board Tern ; peer Bob");
  // The invitation is accepted once from the lobby and once while the order of play is being
  // settled, because the party is further along there and has more to take down.
  for (const bool isInOrder : {false, true}) {
    Play("until home ; tap play ; until chooseGame ; wait 0.5 ; tap partyOnline ; until onlinePick ; tap next ; until lobby");
    Play("peer Cy path=party ; until row0");
    if (isInOrder) Play("tap row0 ; tap invite ; until partyOrder");
    ChoosePeer("Bob").OpenRoom({});
    PilotServer::Settle();
    ChoosePeer("Bob").Invite(UserMGR::Inst()->mainUser()->uid);
    Play("until invitation ; wait 0.5 ; tap accept ; until throwOrder");
    // The party client has to be gone before the room's game begins, or its end could reach into
    // that game.
    EXPECT_FALSE(Client::Instance());
    Play("until waitNotice 30 ; wait 30 ; expect-state game ZEROONE_501");
    GameMGR::Inst()->GetCurGame()->LeaveGame();
    // The way back runs over the pick to home and cancels the question about quitting, which
    // leaves home up for the second round.
    Play("until ranking ; dart BACK ; until onlinePick ; dart BACK ; until home ; dart BACK ; until messageBox ; tap CANCEL");
  }
}

TEST_F(PartyOnlineTest, ALateRoomOfTheGameServerLeavesAPartyAlone) {
  StartApp();
  Play("server on party");
  SignInAsAnn();
  Play("until home ; board Tern ; game ZEROONE_501 path=party online=Cy");
  const qint64 ann = UserMGR::Inst()->mainUser()->uid;
  // Reports a room that includes this user while a party with Cy is running. The T20 afterwards
  // shows that the game still takes darts: 501 - 60 = 441.
  NetEventBase::Of(Rows::updateRoomInfo)
      .OnRPCEvent({{"roomId", "room-9"},
                   {"gameType", 1},
                   {"select", 2},
                   {"playerAmount", 2},
                   {"owner", 5},
                   {"uids", QJsonArray{5, ann}}});
  Play("wait 3 ; expect-shown partyGame yes ; dart T20 ; expect-state players.0.score 441");
}

TEST_F(PartyOnlineTest, AfterALostLinkInTheLobbyOneIsMatchedAgain) {
  EnterLobby("tap pick3");
  Play("peer Bob path=party ; peer invites ; until invitation ; network off ; until cutOff ; expect-shown invitation no");
  // The user doesn't go back to the pick: the lobby finds the peers again by itself and still
  // offers the 701 chosen before.
  Play("fits all ; network on ; until row0 ; wait 1 ; tap row0 ; tap invite ; until partyGame");
  Play("expect-state game ZEROONE_701 ; expect-state players.0.name Player");
}

TEST_F(PartyOnlineTest, OnlyTheFirstOfThePartyTosses) {
  OpenPick();
  // OK doesn't shorten the order screen. As first of the party this client makes both calls,
  // ChangeOrder and then PlayGame; after \"server coin 1\" it is not the first and must make
  // neither, or the order would be set twice.
  Play("tap next ; until lobby ; peer Bob path=party ; until row0 ; tap row0 ; tap invite ; until partyOrder ; dart OK");
  Play("expect-shown partyOrder yes ; until partyGame");
  EXPECT_EQ(Play("server got IPriority.ChangeOrder IPriority.PlayGame"), "IPriority.ChangeOrder\nIPriority.PlayGame");

  Play("peer exit ; until messageBox ; tap CONFIRM ; until ranking ; dart OK ; until onlinePick ; server coin 1");
  Play("tap next ; until row0 ; tap row0 ; wait 1 ; tap invite ; until partyOrder ; until partyGame");
  EXPECT_EQ(Play("server got IPriority.ChangeOrder IPriority.PlayGame"), "");
  Play("until waitNotice ; expect-state thrower 1");
}

TEST_F(PartyOnlineTest, APartyThatBreaksUpEndsInANoticeAndThePick) {
  OpenPick();
  Play("peer Bob path=party");
  const QString lost = "This game can’t go on. Choose a game and invite someone again.";
  // The party breaks at three points: by the service and by the peer while the order is settled,
  // and by the service with the game running. A peer who leaves is named; a lost service gives the
  // general text.
  for (const auto& [mishap, message] : {std::pair{"server drop party", lost},
                                        {"peer exit", "Player [Bob] has left the game."},
                                        {"until partyGame ; wait 1 ; server drop party", lost}}) {
    Play("tap next ; until row0 ; wait 1 ; tap row0 ; tap invite ; until partyOrder ; server got");
    Play(mishap);
    EXPECT_EQ(Message(), message);
    Play("until onlinePick ; tap CONFIRM ; wait 6 ; expect-shown messageBox no");
    // The log was cleared before the mishap, so an empty answer shows that the client doesn't sign
    // in again behind the pick.
    EXPECT_EQ(Play("server got IVerify.Login"), "");
  }
}

TEST_F(PartyOnlineTest, OneSeesWhoseTurnItIsAndWhoHasLeft) {
  StartApp();
  Play("game ZEROONE_501 path=party online=Bob intro=on ; expect-state thrower 0 ; expect-shown startShow no ; until turnNotice");
  Play("dart OK ; until prompt ; dart OK ; until waitNotice ; expect waitNotice \"Waiting for Bob\"");
  // These are inputs during Bob's turn and must have no effect: his score stays 501 and he remains
  // the thrower.
  Play("wait 6 ; dart T20 BACK OK ; expect-state players.1.score 501 ; expect-state thrower 1 ; peer lost");
  EXPECT_EQ(Message(), "Player [Bob] has left the game.");
  // Bob has left but still has his place in the ranking, and from there a lost network is no
  // longer worth a message.
  Play("tap CONFIRM ; until ranking ; expect rank1/name Bob ; fits all ; network off ; wait 2 ; expect-shown messageBox no");
  Play("dart OK ; until onlinePick");
}

TEST_F(PartyOnlineTest, ADeveloperWithoutABoardTouchesHisDarts) {
  StartApp();
  Play("game ZEROONE_501 path=party online=Bob prompt=2 ; dart T20 T20 T20");
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  // The touch board appears for the own turn only, not while Bob throws. Three T20 left 321, and
  // the tapped one makes it 261.
  Play("board off ; until waitNotice ; expect-shown touchBoard no ; peer dart S1 S1 S1 ; peer next ; until touchBoard ; wait 4 ; tap T20");
  Play("expect-state players.0.score 261");
}

TEST_F(PartyOnlineTest, TheMenuLosesItsUndoWithTheTurn) {
  StartApp();
  Play("game ZEROONE_501 path=party online=Bob prompt=2 ; dart S20 S5 S1 ; tap menu ; expect-shown BACKONEDART yes");
  // The menu is still open when the turn passes to Bob, so its undo has to vanish from an open
  // menu.
  Play("wait 6 ; expect-state thrower 1 ; expect-shown BACKONEDART no ; tap RESUME ; expect-shown messageBox no");
}

TEST_F(PartyOnlineTest, TheLoserReachesTheRankingWithoutANotice) {
  StartApp();
  // Bob finishes in two turns: 180 leaves 121, and 60 + 45 + 16 with the double at the end makes
  // exactly that.
  Play("game ZEROONE_301 path=party online=Bob out=double ; dart OK ; until prompt ; dart OK ; peer dart T20 T20 T20");
  Play("peer next ; until turnNotice ; dart OK ; until prompt ; dart OK ; peer dart T20 T15 D8 ; until toRanking 60");
  // The service goes after the game is decided, so the loser still gets his ranking and no message
  // that the game can't go on.
  Play("server drop party ; wait 11 ; expect-shown messageBox no ; dart OK ; until ranking ; expect-state ranking.0 Bob");
}

TEST_F(PartyOnlineTest, WhoIsRefusedSignsInAndKeepsHisResult) {
  OpenPick();
  Play("server account t@x.y secret name=Tom ; server answer IVerify.Login false ; tap next ; until messageBox ; fits all");
  Play("tap SUBMIT ; until account ; tap account ; type t@x.y ; tap password ; type secret ; tap signIn ; wait 1");
  // Clearing the log here leaves just the second try, which has to carry the account and the name
  // Tom instead of the refused sign-in.
  Play("expect-state slots.0 Tom ; server got ; tap next ; until lobby");
  EXPECT_EQ(Play("server got IVerify.Login ILobby.SetProfile"), "IVerify.Login t@x.y\nILobby.SetProfile Tom");

  // Bob's profile claims Tom's account.
  PilotParty::ChoosePeer("Bob").profile.Mail = "t@x.y";
  Play("peer waits ; game ZEROONE_301 path=party online=Bob ; dart T20 T20 T20 ; until prompt ; dart OK ; peer next");
  // Tom wins with 180 and then 60 + 60 + 1 = 121. Although two players claim his account, his
  // result is uploaded once.
  Play("until turnNotice ; dart T20 T20 S1 ; until toRanking 60 ; dart OK ; until ranking ; wait 1");
  Play("expect-state uploads.Tom 1 ; expect-shown messageBox no");
}

TEST_F(PartyOnlineTest, WhoIsLetGoByTheLobbyIsTold) {
  EnterLobby();
  // Calls the lobby's Left directly, as no step of the user leads to it.
  Rig::Supplied<Data::ILobby>(*Client::Instance()->User->Agent)->Left();
  EXPECT_TRUE(Message().startsWith("You’re no longer in the lobby."));
  Play("until onlinePick");
}

// What a foreign service may report.
struct Stranger : Data::IPlayer {
  QUuid Id() const override { return {}; }
  QString Name() const override { return "Eve\n"; }
  float Ping() const override { return share; }
  Data::NATIONALITY Location() const override { return Data::NATIONALITY(9999); }
  float Rating() const override { return share; }
  GAME_TYPE Type() const override { return GAME_TYPE(-5); }
  ROUND_IN_TYPE InType() const override { return {}; }
  ROUND_OUT_TYPE OutType() const override { return {}; }
  float Break() const override { return share; }
  float Play() const override { return share; }
  BULL Bull() const override { return BULL(7); }
  Remoting::Value<QByteArray> GetPicture() override { return {}; }

  // One number feeds ping, rating, break and play, so a single value per case tries all four
  // columns at their limits.
  float share = 0;
};

TEST_F(PartyOnlineTest, ARowShowsWhatIsKnownOfAStranger) {
  StartResidents();
  OnlineLobbyItemList list;
  list.hasHearts = true;
  Stranger eve;
  // Country, game and bull lie outside their ranges and leave their columns empty, and the line
  // break is cut from the name. Tenths are rounded up: 0.33 gives 3.3 and shows 4 breaks, while
  // the connection is 10 - 3.3 = 6.7, shown as 7. Hearts go by thirds, so 0.66 gives two and 0.67
  // three. Negative values act like 0, infinity is held at 10 breaks and three hearts, and NaN
  // leaves all but the connection empty.
  for (const auto& [share, shown] : {std::pair{0.f, "Eve||||10|||"},
                                     {0.33f, "Eve||||7|0.33|4|1"},
                                     {0.66f, "Eve||||4|0.66|7|2"},
                                     {0.67f, "Eve||||4|0.67|7|3"},
                                     {-3.f, "Eve||||10|||"},
                                     {INFINITY, "Eve||||0||10|3"},
                                     {NAN, "Eve||||0|||"}}) {
    eve.share = share;
    QStringList parts;
    for (const char* part : {"name", "flag", "game", "bull", "connection", "rating", "breaks", "hearts"})
      parts << list.RowOf(eve)[part].toString();
    EXPECT_EQ(parts.join('|'), shown);
  }
}

}  // namespace
