/*
 * Plays Ann's side of online rooms from end to end: the lobby, invitations that cross, seats
 * filled by tap, typed name or scanned code, and partners who come and go. Play runs steps parted
 * by semicolons, Hand gives the client a server message directly, and Sent tells what the server
 * received. Steps share state, so their order matters: a peer step acts for the peer named last,
 * and an answer must be set before the request that it is for. Several tests keep a room id or
 * message before a step that may replace the room.
 */
#include <gmock/gmock.h>
#include "board/input/GMToolController.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/Camera.h"
#include "engine/media/QRCodeHelper.h"
#include "lobby/codes/QRCodes.h"
#include "lobby/online/OnlineGameSelectController.h"
#include "lobby/online/OnlineLobbyController.h"
#include "net/OnlineTest.h"
#include "net/partners/PartnerController.h"
#include "net/partners/PartnerRows.h"
#include "net/rooms/JoinRoomController.h"
#include "players/PlayerNames.h"
#include "players/UserFile.h"
#include "players/UserPhotos.h"
#include "server/Rooms.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "support/Bundles.h"
#include "ui/Texts.h"

namespace {

using testing::AllOf;
using testing::HasSubstr;
using testing::Not;

// Helpers for two kinds of test: those on the online lobby, and those on the screen of seats,
// where partners fill places beside Ann. They read live state from the managers and the test
// server, so their results depend on when they are called.
class Rooms : public OnlineTest {
protected:
  // The message may be several names parted by spaces. An empty result means that the server has
  // got none of them, which some tests rely on to show that nothing was asked.
  std::string Sent(const QString& message) { return Play("server got " + message).toStdString(); }
  static QString Seated(int seat) { return UserMGR::Inst()->GetPlayUser(seat)->nickName(); }
  // The server's word that a game for two has begun in Ann's present room. The room id is read at
  // the moment of the call, so a test that gives up the room must call this first, or the message
  // would no longer name the room that was left.
  static QJsonObject BegunWithBob() {
    return {
        {"roomId", Manager().getGameParam().gameRoomID}, {"gameType", 1}, {"select", 2}, {"playerAmount", 2}, {"owner", Ann()},
        {"uids", QJsonArray{Ann(), Uid("Bob")}}};
  }
  // Puts the text before the simulated camera as a real QR picture, so the scanner's decoding is
  // tested too. It must be called before the scan begins, or while the scanner is to meet a new
  // code.
  static void ShowToCamera(const QString& text) { Camera::Simulate(QRCodeHelper::Encode(text).scaled(400, 400)); }

  // Ann's players' screen, and two partners who say nothing to invitations; Bob is the one that acts.
  void ToSlotsOf(int players) {
    // Bob is named last, so peer steps after this act for him until a test says "peer Cy". In the
    // list of partners Ann herself is partner0, Cy is partner1 and Bob is partner2, which is why
    // Invite(2) asks Bob.
    for (const char* name : {"Cy", "Bob"}) Play(QString("peer %1 ; peer ignores ; peer partner").arg(name));
    Play(
        QString("tap play ; until chooseGame ; wait 0.1 ; tap players%1 ; tap next ; until playerSlots ; wait 0.5").arg(players));
  }
  // The invitation is for the seat that is chosen at that moment, so tests tap a seat first where
  // it matters which one. The long wait lets the invitation go out and its notice pass before the
  // next tap.
  void Invite(int partner) { Play(QString("tap partners ; wait 0.1 ; tap partner%1 ; wait 2.5").arg(partner)); }
  // Answers for the peer named last. In joinRoom a flag of 0 is a yes, 1 a no and 2 means that the
  // invitee has no board. The room is looked up at the server and not in the client; with no room
  // the id is empty. The last line of the peer's record is the reply to this yes, where "rs":1 is
  // a refusal.
  std::string SayYes() {  // to the newest invitation, and what the server says
    const Rig::Room* room = PilotServer::Get().Kept<Rig::Rooms>().Of(Ann());
    return Play("peer send joinRoom {\"flag\": 0, \"roomId\": \"" + (room ? room->id : "") + "\"} ; wait 0.3 ; peer got joinRoom")
        .section('\n', -1)
        .toStdString();
  }
  // The names in the order of the seats, as many as the game has players. A free seat shows its
  // stand-by name, such as "Player 2", so one comparison covers who sits where and which seats are
  // empty.
  static std::string Line() {
    QStringList names;
    for (int seat = 0; seat < Manager().getGameParam().PlayerCount(); ++seat) names << Seated(seat);
    return names.join(", ").toStdString();
  }
};

TEST_F(Rooms, ThePickAsksForItsGameAndBackClosesTheRoom) {
  Play("tap online ; until onlinePick ; wait 0.1 ; tap pick4 ; tap bull2550 ; tap next ; until lobby");
  // The fourth pick is sent as select 3 and the bull at 25/50 as bull 1, so the numbers in the
  // request are not those of the buttons.
  EXPECT_THAT(Sent("createRoomInfo"), AllOf(HasSubstr("\"select\":3"), HasSubstr("\"gameSetting\":3"), HasSubstr("\"bull\":1"),
                                            HasSubstr("\"gameType\":1"), HasSubstr("\"roomType\":1")));
  // The way back must not hang on the server: removeRoomInfo gets no answer here, and BACK still
  // reaches the pick. The request has to go out all the same, or the room would stay open for
  // others to see.
  Play("server answer removeRoomInfo never ; wait 0.5 ; dart BACK ; until onlinePick");
  EXPECT_THAT(Sent("removeRoomInfo"), HasSubstr("room-1001"));
  Play("wait 0.5 ; dart BACK ; until home");
}

TEST_F(Rooms, NextGivesUpAfterFiveSecondsAndALateRoomMovesNobody) {
  // The room is held back past the five seconds, so the message is already up when it arrives. It
  // must then neither open the lobby nor stay: the client closes room-1001, which nobody is
  // waiting for any more.
  Play("server answer createRoomInfo late ; tap online ; until onlinePick ; wait 0.1 ; tap next ; wait 5.5");
  Play("expect messageBox/text \"No connection to the server\" ; server release ; wait 2 ; expect-shown onlinePick yes");
  EXPECT_THAT(Sent("removeRoomInfo"), HasSubstr("room-1001"));
}

TEST_F(Rooms, TheLobbyListsOneselfFirstAndSkipsWhatItCannotShow) {
  ToLobby();
  const auto row = [](qint64 uid, const char* name, QJsonValue rating, int select) {
    return QJsonObject{{"uid", uid},       {"name", name},     {"location", "50"},    {"connection", 5},
                       {"rating", rating}, {"select", select}, {"roomId", "room-77"}, {"bull", 1}};
  };
  // Four rows go in and two remain. Hoops has a select that this edition doesn't list, and Broken
  // has a rating that is no number. Ann comes last from the server but is shown first, and once,
  // so Kenji stands at index 1.
  Hand(Rows::onlineLobbyList, {{"userList", QJsonArray{row(1, "Kenji", 12.349, 8), row(2, "Hoops", 1, 1004),
                                                       row(3, "Broken", "x", 2), row(Ann(), "Ann", 0, 2)}}});
  const auto& lobby = *Scenes::FindScript<OnlineLobbyController>();
  ASSERT_EQ(lobby.rows.value().size(), 2);
  const QVariantMap kenji = lobby.rows.value()[1].toMap();
  // The rating is cut after two decimals and not rounded: 12.349 gives 12.34, where rounding would
  // give 12.35. Location 50 supplies both the country's name and its flag.
  EXPECT_EQ(kenji["rating"].toString() + kenji["country"].toString() + kenji["game"].toString(), "12.34JapanStandard Cricket");
  EXPECT_EQ(kenji["flag"].toString(), "qrc:/flags/jp.svg");
  Play("wait 0.2 ; tap row0 ; tap invite ; expect messageBox/text \"That’s you. Choose someone else from the list.\"");

  // An answer without a userList empties the list, even of Ann's own row.
  Hand(Rows::onlineLobbyList, {});
  Play("wait 0.2 ; expect-shown row0 no");
}

TEST_F(Rooms, ALobbyWithoutAnAnswerSaysSoAndNotThatNobodyIsThere) {
  Play("server answer onlineLobbyList never");
  ToLobby();
  // A missing answer and an empty list are different things: the first brings a message and must
  // not show the "nobody" text. The refresh is answered without a new instruction, so the silence
  // covers just the request before it.
  Play("until messageBox 11 ; wait 0.5 ; tap CONFIRM ; wait 0.5 ; expect-shown nobody no ; tap refresh ; until nobody");
}

TEST_F(Rooms, ThePickExplainsItsGameAndTheLobbyFindsAndRefreshes) {
  Play("peer Bob ; tap online ; until onlinePick ; wait 0.1 ; tap pick2 ; tap howToPlay ; wait 0.5");
  // The explanation has two parts for a game with a choice of bull: the game's own rules, then
  // those of the chosen bull after an empty line. Cricket below has the first part alone.
  EXPECT_EQ(MessageBox::OnScreen()->message,
            LocalizationHelper::Text(514, {"15"}) + "\n\n" + LocalizationHelper::Text(Texts::bull5050Rules));
  Play("key escape ; wait 0.5 ; tap next ; until lobby ; wait 1.1 ; tap search ; type Bob ; key return ; wait 1.1");
  EXPECT_THAT(Sent("findUserForOnlineLobbyList"), HasSubstr("\"findValue\":\"Bob\""));
  EXPECT_THAT(pilot.Text("row0").toStdString(), HasSubstr("Bob"));
  // The search word outlives both the change of view and the refresh, so the new request must
  // carry viewType 3 together with the name that was looked for before.
  Play("tap view3 ; wait 1.1 ; server got ; tap refresh ; wait 0.5");
  EXPECT_THAT(Sent("onlineLobbyList"), AllOf(HasSubstr("\"viewType\":3"), HasSubstr("\"searchName\":\"Bob\"")));
}

TEST_F(Rooms, InCricketTheresNoBullToChooseOrToTellOf) {
  Play("peer Bob ; tap online ; until onlinePick ; wait 0.1 ; tap bull2550 ; tap pick5 ; tap howToPlay ; wait 0.5");
  // The rules' texts follow the order of the picks, counted from zero, so the fifth pick reads
  // onlineGameRules + 4. No paragraph on the bull follows.
  EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(Texts::onlineGameRules + 4, {"15"}));
  const auto& pick = *Scenes::FindScript<OnlineGameSelectController>();
  // Switching the choice off must not forget it. isBullOff hides the bull for cricket while
  // isBull2550 keeps what was tapped, and the first pick brings it back.
  EXPECT_TRUE(pick.isBullOff);
  Play("key escape ; wait 0.5 ; tap pick1");
  EXPECT_TRUE(!pick.isBullOff && pick.isBull2550) << "what was chosen comes back";
  Play("tap pick5 ; tap next ; until lobby ; wait 0.5");
  // The server still gets bull 1, as its message has that member for each game here. Leaving the
  // bull out is a matter of display: ownBull and the row's bull are both empty, so the joined text
  // ends at the slash.
  EXPECT_THAT(Sent("createRoomInfo"), AllOf(HasSubstr("\"select\":8"), HasSubstr("\"bull\":1")));
  const auto& lobby = *Scenes::FindScript<OnlineLobbyController>();
  EXPECT_EQ(lobby.ownGame.value() + lobby.ownBull + '/' + lobby.rows.value()[0].toMap()["bull"].toString(), "Standard Cricket/");
  Play("dart BACK ; until onlinePick ; peer invites select=8 ; until invitation ; expect invitation/text \"Standard Cricket\"");
}

TEST_F(Rooms, ThePickOffersNoRulesWhereAGameHasNone) {
  // In this edition the button for the rules is absent from the start, and choosing another game
  // doesn't bring it up.
  Play("edition basketball ; tap online ; until onlinePick ; wait 0.1 ; expect-shown howToPlay no ; fits all");
  Play("tap pick4 ; expect-shown howToPlay no ; tap next ; until lobby");
}

TEST_F(Rooms, TheInviterHearsWhyNobodyComes) {
  Play("peer Bob");
  ToLobby();
  // Each reason has its own words: a no, a missing board, and a link that is lost while the
  // invitation is out. The row is tapped once, since the chosen player stays chosen after a failed
  // invitation.
  Play("peer refuses ; tap row1 ; tap invite ; wait 0.5 ; expect messageBox/text \"Invitation declined by Bob\" ; tap CONFIRM");
  Play("peer boardless ; wait 0.5 ; tap invite ; wait 0.5");
  EXPECT_THAT(Play("text messageBox/text").toStdString(), HasSubstr("Bob has no board"));
  Play("tap CONFIRM ; peer ignores ; tap invite ; until invitationSent ; peer lost ; wait 0.5 ; expect-shown invitationSent no");
  EXPECT_THAT(Play("text messageBox/text").toStdString(), HasSubstr("This player is offline"));
}

TEST_F(Rooms, AYesThatNobodyAnswersEndsWithAWord) {
  // The client waits between 9 and 10.5 seconds for the room after a yes. Up to then it shows no
  // message, so a slow server isn't reported too early.
  Play("peer Bob ; server answer joinRoom never ; peer invites ; until invitation ; wait 0.5 ; tap accept ; wait 9");
  Play("expect-shown messageBox no ; wait 1.5 ; expect messageBox/title \"That didn’t work\"");
}

TEST_F(Rooms, AnInvitationShowsUntilItsAnswerAndCanBeTakenBack) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  // An open invitation has no time limit of its own within these 30 seconds, since the other may
  // need a while to decide. It ends by an answer, a cancel or a lost link.
  Play("tap row1 ; tap invite ; wait 30 ; expect invitationSent/text \"Waiting for Bob\" ; expect-shown messageBox no");
  Play("peer got ; tap cancel ; wait 0.5 ; expect-shown invitationSent no");
  EXPECT_THAT(Play("peer got").toStdString(), HasSubstr("removeRoomInfo"));

  // Three more ways to end it: the server can't pass it on, the invitee says no, or the network
  // goes. The first two leave a message, which has to be confirmed before the next invite can be
  // tapped; the last leads back to the pick.
  Play("server answer invitedPartnerToRoom 1 ; tap invite ; wait 0.5 ; expect-shown invitationSent no ; tap CONFIRM");
  Play("peer refuses ; tap invite ; wait 0.5 ; expect-shown invitationSent no ; tap CONFIRM");
  Play("peer ignores ; tap invite ; until invitationSent ; network off ; until onlinePick ; expect-shown invitationSent no");
}

TEST_F(Rooms, AnInvitationThatFollowsOneTakenBackEndsWithAWordWhereTheServerOpensNoRoom) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  // Taking back closes the room, so the next invitation needs a new one. The silence is set before
  // the cancel because the new room may be asked for at once.
  Play("tap row1 ; tap invite ; until invitationSent ; server answer createRoomInfo never ; tap cancel ; wait 0.5 ; tap invite");
  // The notice stays for nine seconds while the room is awaited, and within three more it must end
  // with a message at the pick. Otherwise it would tell of waiting for somebody who was never
  // asked.
  Play("wait 9 ; expect-shown invitationSent yes ; until onlinePick 3 ; expect messageBox/title \"That didn’t work\"");
}

// The server may have begun the game by the time that the cancel reaches it.
TEST_F(Rooms, AYesThatCrossesTheCancelLeavesNobodyInHalfAGame) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  Play("tap row1 ; tap invite ; until invitationSent");
  // Taken before the invitation is withdrawn, so that it names the room in which Bob said yes.
  const QJsonObject begun = BegunWithBob();
  // Called directly instead of by a tap, with no wait before the server's message, so the two
  // cross as closely as they can.
  Scenes::FindScript<OnlineLobbyController>()->DoTakeBack();
  Hand(Rows::updateRoomInfo, begun);
  // The client must leave the game that it has just given up and close its room at the server too.
  // The second half plays the same path again with a yes, to show that nothing of the crossed game
  // is left over to block a new one.
  Play("wait 8 ; expect-shown onlinePick yes ; expect messageBox/title \"The room is closed\" ; tap CONFIRM");
  EXPECT_FALSE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann()));
  Play(
      "wait 1 ; expect-shown messageBox no ; peer accepts ; tap next ; until lobby ; wait 0.5 ; tap row1 ; tap invite ; until "
      "throwOrder");
}

TEST_F(Rooms, OfTwoYesesThatCrossTheLateOneIsNotToldOf) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  // Kept now, because Ann's own yes may replace the id with that of Bob's room, while his yes
  // below is meant for hers.
  const QString roomId = Manager().getGameParam().gameRoomID;
  Play("tap row1 ; tap invite ; until invitationSent ; peer invites ; until invitation ; wait 0.5");
  // Ann's yes is held back so that Bob's yes to her room is handled first. When hers is released
  // the game is already under way, and its outcome, whatever it is, must not put a message over
  // the throw order.
  Play("server answer joinRoom late ; tap accept");
  Play(QString(R"(peer send joinRoom {"flag":0,"inviterUid":%1,"roomId":"%2"})").arg(Ann()).arg(roomId));
  Play("server release ; until throwOrder ; wait 1 ; expect-shown messageBox no");
}

TEST_F(Rooms, OfTwoInvitationsThatCrossOneNoLiesOverNoGame) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  const QString roomId = Manager().getGameParam().gameRoomID;
  Play("tap row1 ; tap invite ; until invitationSent ; peer invites ; until invitation ; wait 0.5");
  Play("server answer joinRoom late ; tap accept");
  // Here flag 1 makes Bob's answer a no. Its message is right at that moment, as Ann's own yes is
  // still open; once that is answered and the game begins, the message must have gone by itself.
  Play(QString(R"(peer send joinRoom {"flag":1,"inviterUid":%1,"roomId":"%2"} ; until messageBox)").arg(Ann()).arg(roomId));
  EXPECT_EQ(MessageBox::OnScreen()->title, LocalizationHelper::Text(Texts::nobodyJoined));
  Play("server release ; until throwOrder ; wait 1 ; expect-shown messageBox no");
}

TEST_F(Rooms, AnInvitationTakenBackInTheMomentOfTheOwnYesEndsNobodysGame) {
  Play("peer Cy ; peer ignores ; peer Bob");
  ToLobby();
  Play("tap row1 ; tap invite ; until invitationSent ; peer invites ; until invitation ; wait 0.5");
  // Both calls run with no wait between them. Ann's yes concerns Bob's room and the withdrawal her
  // own, so the withdrawal must not close the room that she is just joining. Reaching waitNotice
  // shows that the game went on.
  JoinRoomController::Inst()->DoResponseJoin(true);
  Scenes::FindScript<OnlineLobbyController>()->DoTakeBack();
  Play("until waitNotice 30");
}

TEST_F(Rooms, AGameThatBeginsWhileHomeLoadsHasNobodyAndLeadsHome) {
  Play("peer Bob ; tap online ; until onlinePick ; wait 0.5 ; tap back");
  const QJsonArray uids = {Uid("Bob"), Ann()};
  // Both messages arrive after back was tapped but before home is up. The client must not stay in
  // a game whose screen never came, and the state must be clean enough for a local game:
  // isStartGame is still false when a game is chosen.
  Hand(Rows::updateRoomInfo,
       {{"roomId", "room-9"}, {"gameType", 1}, {"select", 2}, {"playerAmount", 2}, {"owner", Uid("Bob")}, {"uids", uids}});
  Hand(Rows::gameStart_ZizOrav, {{"uids", uids}});
  Play("wait 3 ; until home ; wait 0.5 ; tap play ; until chooseGame");
  EXPECT_FALSE(Manager().isStartGame());
}

TEST_F(Rooms, AYesThatCrossesTheWayBackFromTheLobbyEndsAtTheChoice) {
  Play("peer Bob ; peer ignores");
  ToLobby();
  // The server stays silent about the closing, so nothing but the client's own state can tell it
  // that the game handed in next belongs to a room that it has left.
  Play("tap row1 ; tap invite ; until invitationSent ; server answer removeRoomInfo never");
  const QJsonObject begun = BegunWithBob();
  Scenes::FindScript<OnlineLobbyController>()->DoBack();
  Hand(Rows::updateRoomInfo, begun);
  Play("wait 3 ; expect-shown throwOrder no ; expect-shown onlinePick yes");
}

TEST_F(Rooms, ARefreshedLobbyKeepsWhoIsChosen) {
  Play("peer Aaron");
  ToLobby();
  // Bob is chosen in row2, then Aaron leaves and Bob moves up a row. The choice must follow the
  // person and not the row number, or the invitation would go to nobody or to somebody else.
  Play("peer Bob ; tap refresh ; until row2 ; tap row2 ; peer Aaron ; peer lost ; tap refresh ; wait 1 ; expect-shown row2 no");
  EXPECT_THAT(pilot.Text("invite").toStdString(), HasSubstr("Bob"));
}

TEST_F(Rooms, AnInvitationWaitsForTheGamesEndAndChangesNothingUntilTheRoomDoes) {
  Play("peer Bob");
  // The local game is set to master out so that the check for DOUBLE further down proves
  // something: the rule must come from the room's gameSetting 2 and not be left over from this
  // game.
  StartGame("ZEROONE_301 out=master");
  Play("peer invites gameSetting=2 ; wait 3 ; expect-shown invitation no");
  Game().LeaveGame();
  Play("until invitation ; expect invitation/text \"501 Double Out · Bull 25/50\" ; wait 0.5");
  // Showing the question must not switch the mode yet. That happens with the room, after the yes,
  // so a no would leave the local state as it was.
  EXPECT_FALSE(Manager().isOnlineMode());
  Play("tap accept ; until throwOrder ; expect-shown joinLock no");
  EXPECT_EQ(Manager().getOrderPlayer(1)->setting().roundOUT, RoundCondition::DOUBLE);
  Play("peer exit ; until onlinePick ; expect messageBox/title \"The room is closed\"");
}

// The server may name them at the start in the order of their seats, whatever the coin says.
TEST_F(Rooms, WhoHasSeenTheCoinKeepsItsOrderAndWhoHasMissedItTakesTheServers) {
  Play("peer Bob ; server answer tossOfCoin {\"coin\":1}");
  ToLobby();
  Play("tap row1 ; tap invite ; until throwOrder");
  ASSERT_TRUE(pilot.WaitFor([] { return Manager().getOrderPlayer(0)->uid() == Uid("Bob"); }));
  // A coin of 1 puts the second player first, so Bob throws before Ann. Hearing it again must not
  // turn the order a second time, which would give the two phones different orders.
  Hand(Rows::tossOfCoin, {{"coin", 1}});  // the one who has asked for it may hear it twice
  Play("until waitNotice 30");
  EXPECT_EQ(Manager().getOrderPlayer(0)->uid(), Uid("Bob"));
  Play("peer exit ; until ranking ; peer invites ; until invitation 5 ; wait 0.5 ; tap accept ; until throwOrder");
  // In this second game no coin has been seen, so the order of the names at the start decides, and
  // Ann is first. In the first game the coin had the last word.
  Hand(Rows::gameStart_ZizOrav, {{"uids", QJsonArray{Ann(), Uid("Bob")}}});
  EXPECT_EQ(Manager().getOrderPlayer(0)->uid(), Ann());
}

TEST_F(Rooms, ARematchIsOfferedAtTheRankingOfAnOnlineGame) {
  Play("game ZEROONE_501 online=Bob ; peer exit ; until ranking ; peer invites ; until invitation 5 ; wait 0.5 ; tap accept");
  // The new game must start from fresh scores and without the message about the room that closed
  // before, although the client went from one room straight to the next.
  Play("until throwOrder ; expect-shown messageBox no ; until waitNotice 30");
  EXPECT_EQ(Scores(), "501 501");
}

TEST_F(Rooms, WhereAllThrowAtOnceNobodyIsFirst) {
  Play("edition basketball ; peer Bob ; server coin 1 ; peer invites select=1014 ; until invitation ; wait 0.5 ; tap accept");
  Play("until throwOrder ; wait 0.5 ; fits all ; expect-shown \"Who throws first?\" no ; expect-shown start no");
  // With no turns there is no one to start, so neither the question nor the start button nor the
  // words on who throws first may appear. The players still have their places, Bob in the first.
  Play("wait 3 ; expect place0/name Bob ; until startShow ; fits all ; expect-shown \"throws first\" no");
}

TEST_F(Rooms, WithoutABoardOnlyADeveloperIsInvitedAndHeTouchesHisDarts) {
  Play("peer Bob ; board off ; wait 1 ; peer invites ; until messageBox ; expect-shown invitation no");
  // Flag 2 goes out without a question to Ann: the inviter learns at once that she has no board,
  // and she gets a message instead of an invitation.
  EXPECT_THAT(Sent("joinRoom"), HasSubstr("\"flag\":2"));
  EXPECT_THAT(Play("text messageBox/text").toStdString(), HasSubstr("Bob invites you"));
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  Play("wait 0.5 ; tap CONFIRM ; server coin 1 ; peer invites ; until invitation ; wait 0.5 ; tap accept");
  Play("until touchBoard 30 ; wait 4 ; tap T20");
  // The touched T20 counts as a thrown dart: 501 - 60 = 441 for the first player, with the other
  // still at 501.
  EXPECT_EQ(Scores(), "441 501");
}

TEST_F(Rooms, ARoomThatCannotBePlayedOrComesDuringAGameChangesNothing) {
  // A room that is valid in itself. Each fault below changes one member of a copy, so a failure
  // points to that member.
  const QJsonObject good = {{"roomId", "room-9"}, {"gameType", 1}, {"select", 2},
                            {"playerAmount", 2},  {"owner", 5},    {"uids", QJsonArray{5, Ann()}}};
  // In turn: a game that doesn't exist, an absurd number of players, a list without Ann, and five
  // names where the room is for two. In the last one Ann is included, so that her absence can't be
  // the reason for the refusal.
  const std::pair<const char*, QJsonValue> faults[] = {
      {"select", 900}, {"playerAmount", 1000000}, {"uids", QJsonArray{5, 6}}, {"uids", QJsonArray{1, 2, 3, 4, Ann()}}};
  for (const auto& [member, value] : faults) {
    QJsonObject room = good;
    room[member] = value;
    Hand(Rows::updateRoomInfo, room);
    EXPECT_FALSE(Manager().isOnlineMode()) << member;
  }
  StartGame("ZEROONE_301");
  // Now even the good room must change nothing, since a local game runs. The first player keeps
  // the uid -1 of a local player, so neither the room nor the coin has touched the order, and the
  // client closes room-9 for the sake of the others.
  Hand(Rows::updateRoomInfo, good);
  Hand(Rows::tossOfCoin, {{"coin", 1}});
  EXPECT_EQ(Manager().getOrderPlayer(0)->uid(), -1);
  EXPECT_THAT(Sent("removeRoomInfo"), HasSubstr("room-9")) << "the others needn't wait";
}

TEST_F(Rooms, ThrowOrderSaysWhenNothingMovesAndLeadsBack) {
  Play("peer Bob ; server answer gameStart_ZizOrav never");
  ToLobby();
  Play("tap row1 ; tap invite ; until throwOrder ; until messageBox 12 ; expect messageBox/title \"The game hasn’t started\"");
  // CANCEL means to wait on: the question comes back after 9 to 12 seconds. SUBMIT leaves, and the
  // quarter of a minute after it shows that the timer has stopped, so no question turns up on the
  // pick.
  Play("fits all ; wait 0.5 ; tap CANCEL ; wait 9 ; expect-shown messageBox no ; until messageBox 3 ; wait 0.5 ; tap SUBMIT");
  Play("until onlinePick ; wait 15 ; expect-shown messageBox no");
  EXPECT_FALSE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann()));
}

TEST_F(Rooms, AnOpponentWhoIsGoneAtOnceIsToldOfOnce) {
  Play("peer Bob ; wait 1");
  ToLobby();
  Play("tap row1 ; wait 0.5 ; tap invite ; until throwOrder");
  // Two messages tell of the same end: the room is closed, and the start is refused. The one that
  // comes second must not open another box after the first is confirmed.
  Hand(Rows::removeRoomInfo, {{"roomId", Manager().getGameParam().gameRoomID}});
  Hand(Rows::gameStart_ZizOrav, {{"rs", 2}});
  Play(
      "until messageBox ; wait 0.5 ; expect messageBox/title \"The room is closed\" ; tap CONFIRM ; wait 1 ; expect-shown "
      "messageBox no");
}

TEST_F(Rooms, AKeypadUnitIsItsOwnBoard) {
  // On this device the invitation comes through although the board is off, whereas elsewhere a
  // missing board refuses it unasked. The device must be set before the invitation arrives, as the
  // check is made then.
  GlobalData::Get().ProductDevice = GlobalData::Product_Device::Heron;
  Play("peer Bob ; board off ; wait 1 ; peer invites ; until invitation ; wait 0.5 ; tap accept ; until throwOrder");
}

TEST_F(Rooms, AGuestComesHomeFromARoomAndHasNoCode) {
  UserMGR::Inst()->isGuest = true;
  // For a guest the closed room leads home and not to the pick. Having no account, he also has no
  // card to sit down with, and the code button answers with a message instead of the panel.
  Play("peer Bob ; peer invites ; until invitation ; wait 0.5 ; tap accept ; until throwOrder ; peer exit ; until home");
  Play("wait 0.5 ; tap CONFIRM");
  ToSlots();
  Play("expect-shown ownCard no ; tap partners ; wait 0.5 ; tap qr ; until messageBox ; expect-shown codePanel no");
}

TEST_F(Rooms, OwnCardSitsDownWithOneTap) {
  ToSlots();
  // The card goes away once Ann sits, so she can't be seated twice by it.
  Play("expect ownCard/name Ann ; fits all ; tap ownCard ; expect seat0/name Ann ; expect-shown ownCard no ; tap next");
  Play("until throwOrder ; tap start ; until turnNotice ; expect-state players.0.name Ann");
}

TEST_F(Rooms, OpeningThePartnersAsksAnew) {
  Play("server answer getPartnersList 500");
  ToSlots();
  Play("tap partners ; until messageBox ; wait 0.5 ; tap CONFIRM ; wait 0.5 ; key escape ; peer Bob ; peer partner ; wait 0.5");
  // Empties the list that the client holds. If Bob then appears, he can only have come from a new
  // request, which shows that the earlier failure with 500 isn't final.
  UserMGR::Inst()->ResetPartner();
  Play("tap partners ; wait 0.5 ; expect partner1/name Bob");
}

TEST_F(Rooms, ANameFromOutsideHasOneShortLine) {
  const QString name = "Bob\nthe " + QString("long").repeated(100);
  Hand(Rows::joinRoomRequest, {{"inviter", 5}, {"roomId", "room-1"}, {"gameType", 1}, {"select", 2}, {"nickName", name}});
  Play("until invitation ; fits all");
  // The name is cut to 64 characters first and its line break made a space after that. Here the
  // first 64 are "Bob\nthe " with 8 characters and "long" 14 times with 56.
  EXPECT_EQ(JoinRoomController::Inst()->inviterName.value(), name.left(64).simplified());
  // QString counts UTF-16 units, and this emoji takes two. 32 of them fill 64 exactly; after an
  // "a" the limit would fall inside the 32nd, so the cut is made before it: 1 + 31 * 2 = 63. Half
  // a pair would be an unreadable character.
  EXPECT_EQ(PlayerNames::InOneLine(QString("😀").repeated(50)).size(), 64);
  EXPECT_EQ(PlayerNames::InOneLine("a" + QString("😀").repeated(50)).size(), 63);
}

TEST_F(Rooms, APartnerComesAndGoesWithoutUnseatingAnybodyElse) {
  Play("peer Bob ; peer partner");
  ToSlots();
  // Ann takes the first seat by partner0 and Bob is asked for the second. When he goes, his seat
  // gets its stand-by name again and Ann's isn't touched.
  Play("tap partners ; wait 0.1 ; tap partner0 ; tap partners ; wait 0.1 ; tap partner1 ; wait 3");
  EXPECT_EQ(Seated(0) + Seated(1), "AnnBob");
  Play("peer send exitPartnerRoom {} ; wait 0.5");
  EXPECT_EQ(Seated(0) + Seated(1), "AnnPlayer 2");
}

TEST_F(Rooms, AFriendWhoseNameIsBeingTypedKeepsHisSeatWhenTheListOfPartnersOpens) {
  ToSlots();
  // The name is never finished with a return key. Opening the list must take it over as it stands,
  // so that the first seat counts as taken and Ann is given the second.
  Play("hold seat0/name ; lift seat0/name ; type Emma ; tap partners ; wait 0.5 ; tap partner0 ; wait 0.5");
  EXPECT_EQ(Seated(0) + Seated(1), "EmmaAnn");
  Play("expect seat0/name Emma ; expect seat1/name Ann");
}

TEST_F(Rooms, ALateAnswerKeepsTheRulesAndNextDoesNotWaitForEver) {
  Play("server answer createRoomInfo late ; server answer gameStart_ZizOrav never");
  ToSlots();
  // Changed while the room is still being asked for. The late answer brings the room and its
  // codes, but must not set the rules back to those of the request.
  Manager().getGameParam().playerSettings[0]->roundOUT = RoundCondition::MASTER;
  Play("expect-shown seat1/code no ; server release ; wait 0.5 ; expect-shown seat1/code yes");
  EXPECT_EQ(Manager().getGameParam().playerSettings[0]->roundOUT, RoundCondition::MASTER);
  // Next waits for the start for more than 4 and at most about 7 seconds, then goes on without the
  // server, since a local game needs no permission.
  Play("tap next ; wait 4 ; expect-shown playerSlots yes ; until throwOrder 3");
}

TEST_F(Rooms, NextOnTheChoiceIsFaintWithoutTheServerAndStillLeadsOn) {
  Play("tap play ; until chooseGame ; wait 0.1");
  // Looked up afresh on each call because WaitFor asks it again and again until the property
  // changes.
  const auto isFaint = [this] { return pilot.Find("chooseGame/next")->property("isActionFaint").toBool(); };
  EXPECT_FALSE(isFaint());
  Play("server off");
  EXPECT_TRUE(pilot.WaitFor(isFaint));
  // Faint is just a hint. The button must keep working, or nobody could play locally without the
  // server.
  Play("dart OK ; until playerSlots");
}

TEST_F(Rooms, AGameOnThePartyPathAsksForNoRoom) {
  GlobalData::Get().DeveloperMode = GlobalValues::Developer_Mode::DeveloperModeOn;
  Play("tap play ; until chooseGame ; wait 0.1 ; tap partyEngine ; tap next ; until partyPlayers ; wait 0.5");
  EXPECT_EQ(Sent("createRoomInfo"), "");
}

TEST_F(Rooms, AScannedSeatLocksThePhoneAndExitAlwaysLeadsOut) {
  // At first Bob is no partner, so the scan ends in a message and must not lock the phone. After
  // "peer partner" the same kind of code is accepted.
  Play("peer Bob ; peer waits gameType=0");
  ShowToCamera(QRCodes::Seat{Uid("Bob"), PilotServer::Get().Kept<Rig::Rooms>().Of(Uid("Bob"))->id, 1}.Text());
  Play("tap qr ; wait 0.1 ; tap scanCode ; until messageBox ; expect-shown joinLock no");  // a stranger
  Play("tap CONFIRM ; key escape ; wait 0.5 ; peer partner");
  // The first entry is no trouble at all, the plain case. The other two are a server that doesn't
  // answer and a lost network; the network comes last because no step turns it on again.
  for (const QString trouble : {"wait 0.1", "server answer exitPartnerRoom never", "network off"}) {
    Play("peer waits gameType=0");
    // Each round opens a new room, so its id must be read again before the code is made.
    const QString roomId = PilotServer::Get().Kept<Rig::Rooms>().Of(Uid("Bob"))->id;
    ShowToCamera(QRCodes::Seat{Uid("Bob"), roomId, 1}.Text());
    Play("tap qr ; wait 0.1 ; tap scanCode ; until joinLock ; wait 0.5 ; " + trouble);
    // The same limit holds for the three cases: after at most 5.5 seconds the lock is gone,
    // whatever became of the request.
    Play("tap exitRoom ; wait 5.5 ; expect-shown joinLock no ; expect-shown codePanel no");
  }
}

TEST_F(Rooms, WhileHisGameRunsASeatedPartnerStaysButNotWithoutALink) {
  Play("peer Bob ; peer partner ; peer waits gameType=0");
  ShowToCamera(QRCodes::Seat{Uid("Bob"), PilotServer::Get().Kept<Rig::Rooms>().Of(Uid("Bob"))->id, 1}.Text());
  Play("tap qr ; wait 0.1 ; tap scanCode ; until joinLock ; wait 0.5 ; server answer exitPartnerRoom 1");
  // The answer 1 is a refusal, as the host's game still runs. The lock stays and the button to
  // leave goes away, to return within a minute for another try. Without the second half, one
  // refusal after the return might behave differently unnoticed.
  Play("tap exitRoom ; wait 6 ; expect-shown joinLock yes ; expect-shown exitRoom no ; until exitRoom 60");
  Play("server answer exitPartnerRoom 1 ; tap exitRoom ; wait 6 ; expect-shown joinLock yes ; expect-shown exitRoom no");
  // With no link the host can't be asked, so keeping the phone locked would hold it for nothing.
  // The button is back at once and leads out.
  Play("network off ; wait 0.5 ; tap exitRoom ; wait 5.5 ; expect-shown joinLock no");
}

TEST_F(Rooms, ASignInElsewhereLeavesNoLockAndNoInvitationBehind) {
  Play("peer Bob ; peer partner ; peer waits gameType=0");
  ShowToCamera(QRCodes::Seat{Uid("Bob"), PilotServer::Get().Kept<Rig::Rooms>().Of(Uid("Bob"))->id, 1}.Text());
  // Stops in the state that is hardest to clear: locked, with the request to leave refused and its
  // button hidden. The sign-out must remove the lock from there too.
  Play("tap qr ; wait 0.1 ; tap scanCode ; until joinLock ; wait 0.5 ; server answer exitPartnerRoom 1 ; tap exitRoom ; wait 1");
  Play("server push logout {} ; until login ; expect-shown joinLock no");
}

TEST_F(Rooms, WhoSignedInElsewhereFromTheLobbyStaysOnTheLoginScreen) {
  ToLobby();
  // The lost network would normally lead out of the lobby with a message. After the sign-out there
  // is no lobby left to leave, so the login screen must stay as it is.
  Play("server push logout {} ; until login ; wait 0.5 ; tap CONFIRM ; network off ; wait 2");
  Play("expect-shown login yes ; expect-shown messageBox no");
}

TEST_F(Rooms, AnInvitationThatComesTwiceIsOneQuestionAndGoesWithItsRoom) {
  // With gameType 0 the question comes in a message box, not in the invitation screen that
  // gameType 1 uses.
  const auto invite = [](const char* room) {
    Hand(Rows::joinRoomRequest, {{"inviter", 5}, {"roomId", room}, {"gameType", 0}, {"select", 2}, {"nickName", "Bob"}});
  };
  invite("room-1");
  invite("room-1");
  // One CANCEL must settle both copies. If they were queued separately, a second box would follow
  // within the half second.
  Play("until messageBox ; wait 0.5 ; tap CANCEL ; wait 0.5 ; expect-shown messageBox no");
  invite("room-2");
  Play("until messageBox");
  // The inviter has closed the room, so the open question has no object any more and must vanish
  // without a tap.
  Hand(Rows::removeRoomInfo, {{"roomId", "room-2"}});
  Play("wait 0.5 ; expect-shown messageBox no");
}

TEST_F(Rooms, OfTwoInvitationsInARowTheSecondIsToldForItsWholeTime) {
  ToSlots();
  for (int invitee = 0; invitee < 2; ++invitee) {
    Hand(Rows::invitedPartnerToRoom, {});
    // The second notice starts 1.5 seconds after the first and is checked at 3, when the first
    // one's time is over; a timer left from the first would have hidden it. At 4 seconds it must
    // be gone, so a notice lasts between 1.5 and 2.5 seconds.
    Play("wait 1.5 ; expect-shown messageBox yes");
  }
  Play("wait 1 ; expect-shown messageBox no");
}

TEST_F(Rooms, AnInvitationTakesNoOKThatWasMeantForTheScreenBelow) {
  // Goes in by the path of the board's keys, as a player at the board would press it, and not by a
  // tap on the screen.
  const auto pressOK = [] { GMToolController::Inst()->OnRecvKey(KeyMapMGR::KeyCodeOfName("OK")); };
  Play("peer Bob ; peer invites ; until invitation");
  pressOK();
  Play("wait 0.3");
  pressOK();
  Play("wait 0.2 ; expect-shown invitation yes");
  // The first two presses, at once and 0.3 seconds later, are ignored; this one, at about 0.5, is
  // a yes. It comes just 0.2 seconds after the second, so the pause counts from the appearance of
  // the invitation and isn't begun again by a press.
  pressOK();
  Play("until throwOrder");
}

TEST_F(Rooms, AnInvitationShowsTheInvitersNewPhoto) {
  // Encoded as JPEG beforehand, so the held bytes can be compared directly with those of the
  // account.
  const auto face = [](QColor color) { return Pictures::EncodeJpeg(Pictures::Decode(Bundles::Png(color))); };
  Rig::Account& bob = *PilotServer::Get().records.Find(Uid("Bob"));
  bob.SetPhoto(face(Qt::red));
  bob.profile["photoVersion"] = 0;  // as after his registration
  Play("game ZEROONE_501 online=Bob ; wait 3");
  // A version of 0 must not be read as "no photo". After the change to blue, the invitation must
  // bring the new picture, even though one for the same uid is already held.
  EXPECT_EQ(UserPhotos::Inst()->HeldPhoto(bob.uid), bob.photo);
  bob.SetPhoto(face(Qt::blue));
  Play("peer exit ; until ranking ; peer invites ; until invitation ; wait 1");
  EXPECT_EQ(UserPhotos::Inst()->HeldPhoto(bob.uid), bob.photo);
}

TEST_F(Rooms, ASeatsCodeCanBeReadFromTheScreen) {
  const QString picture = Files::Path("seat.png");
  ToSlots();
  // A picture of the real screen is handed to the camera, so this fails if the code is drawn too
  // small or too pale to be read, which a code made directly for the camera wouldn't show.
  Play("tap seat1/code ; wait 0.3 ; shot " + picture + " ; tap partners ; wait 0.3 ; camera " + picture);
  Play("tap qr ; wait 0.1 ; tap scanCode ; wait 1");
  EXPECT_THAT(Sent("joinRoomByQRCode"), AllOf(HasSubstr("\"roomId\":\"room-1001\""), HasSubstr("\"index\":1")));
}

TEST_F(Rooms, ARefusedCodeIsReadAgainOnlySomeTimeAfterItsMessage) {
  ShowToCamera("1,nobody@darts.test");
  // The message stays open for 20 seconds with the code still before the camera. The pause is
  // counted from its closing, and not from the reading: no new message for 4 seconds, then one
  // within 3 more.
  Play("tap qr ; wait 0.1 ; tap scanCode ; until messageBox ; wait 20 ; tap CONFIRM ; wait 4 ; expect-shown messageBox no");
  Play("until messageBox 3");
}

TEST_F(Rooms, WhoIsNoPartnerYetReadsWhatToScanFirst) {
  Play("peer Bob");
  ShowToCamera(QRCodes::Seat{Uid("Bob"), "room-1", 1}.Text());
  Play("tap qr ; wait 0.1 ; tap scanCode ; until messageBox");
  // The text must tell Ann what to do first, as the code itself is a proper one and reading it
  // again wouldn't help.
  EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(Texts::seatNotFree));
}

TEST_F(Rooms, TheScannerMakesPartnersBindsBoardsAndRestsAfterNonsense) {
  // This begins like a seat's code but can't be used as one, so nothing is sent for it.
  ShowToCamera("JoinRoomPos,1,room-1,4");
  Play("peer Bob ; server got ; tap qr ; wait 0.1 ; tap scanCode ; wait 1");
  ShowToCamera(QRCodes::Partner{Uid("Bob"), "bob@peer.test"}.Text());
  Play("wait 2");
  // The good code has been there for two seconds and is still unread, since the scanner rests
  // after nonsense. Four seconds on it has been read, the panel is closed and Bob is a partner.
  EXPECT_EQ(Sent("joinRoomByQRCode addPartnerByQRCode"), "");
  Play("wait 4 ; expect-shown codePanel no");
  EXPECT_TRUE(UserMGR::Inst()->GetPartnerByUid(Uid("Bob")));

  // One vibration for the one accepted code; the nonsense before it gave none.
  EXPECT_EQ(Device::Get().vibrations, 1);

  ShowToCamera("VYD,Tern 0042 Acme");
  Play("tap qr ; wait 0.1 ; tap scanCode ; wait 1 ; expect-shown codePanel no");
  // The serial number is the whole text after the comma, spaces included, and the vendor is its
  // last word. The line below shows that capitals in the prefix make no difference.
  EXPECT_THAT(Sent("addVydProduct"), AllOf(HasSubstr("\"serialNumber\":\"Tern 0042 Acme\""), HasSubstr("\"vendor\":\"Acme\"")));
  EXPECT_TRUE(std::holds_alternative<QRCodes::Board>(QRCodes::Read("Vyd,Tern 0042 Acme")));
  // The same code is scanned again, this time with no answer. The scan must end with a message
  // within 12 seconds instead of leaving the panel waiting.
  Play("wait 0.5 ; tap CONFIRM ; server answer addVydProduct never ; tap qr ; wait 0.1 ; tap scanCode ; until messageBox 12");
  EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(Texts::serverFault));
}

TEST_F(Rooms, AnAccountsSeatShowsItsNewestFigures) {
  Play("tap play ; until chooseGame ; wait 0.5 ; tap players2 ; tap next ; until playerSlots ; wait 0.5");
  Play("tap partners ; wait 0.5 ; tap partner0 ; expect seat1/detail \"Type or scan\"");
  UserMGR& users = *UserMGR::Inst();
  // The figures change while Ann is already seated, so the seat must follow the account and not a
  // copy from the time when she sat down. They are shown with two decimals: 21.4 becomes 21.40.
  users.UpdatePlayerInfo({{"uid", users.mainUser()->uid}, {"name", "Ann"}, {"PPD", 21.4}, {"MPR", 2.1}, {"Rating", 8.25}});
  EXPECT_THAT(pilot.Text("seat0/detail").toStdString(), AllOf(HasSubstr("PPD 21.40 · MPR 2.10"), HasSubstr("Rating 8.25")));
  Play("fits all ; tap next ; until throwOrder ; wait 0.5 ; fits all");
  EXPECT_THAT(pilot.Text("place0/detail").toStdString(), HasSubstr("PPD 21.40"));
}

TEST_F(Rooms, ASearchForAPartnerEndsWithAWordAndItsAnswerIsForItsOwnAddress) {
  Play("server account cy@x.y secret name=Cy");
  ToSlots();
  Play("tap partners ; wait 0.5 ; tap partner3 ; wait 0.5 ; server answer searchPartner never");
  Play("type cy@x.y ; tap findPartner ; wait 0.5 ; expect findPartner \"One moment, please.\"");
  Play("until messageBox 15 ; tap CONFIRM");
  Play("server answer searchPartner late ; tap findPartner ; wait 0.5 ; tap partnerAddress ; type .com ; server release");
  Play("wait 0.5 ; expect findPartner Search ; expect-shown askPartner no");
  // Four backspaces take ".com" away again, so the old address is searched anew and found. The
  // request to the found one then goes unanswered, and this too must end in a message.
  Play("server answer addPartner never ; key backspace ; key backspace ; key backspace ; key backspace ; tap findPartner");
  Play("until askPartner ; expect foundName Cy ; tap askPartner ; until messageBox 15");
}

TEST_F(Rooms, WhoIsRefusedReadsSoAndWhoseOwnYesIsTooLateReadsThat) {
  const auto box = [] { return MessageBox::OnScreen()->title + '\n' + MessageBox::OnScreen()->message; };
  const auto saying = [](int text) { return LocalizationHelper::Text(Texts::didNotWork) + '\n' + LocalizationHelper::Text(text); };
  Play("peer Bob ; peer refuses");
  PartnerController::DoAddPartner("bob@peer.test");
  Play("until messageBox ; wait 0.5 ; tap CONFIRM ; wait 0.5");
  // Title and text are compared together, as both outcomes here share the title and differ in the
  // text.
  EXPECT_EQ(box(), saying(Texts::requestRefused));
  // The request is pushed by hand, so the server knows of none from 77. Ann's yes therefore comes
  // back as one that is no longer valid.
  Play("fits all ; tap CONFIRM ; wait 0.5 ; server push addPartnerRequest {\"inviter\":77,\"nickName\":\"Cy\"}");
  Play("until messageBox ; wait 0.5 ; tap SUBMIT ; wait 0.5");
  EXPECT_EQ(box(), saying(Texts::answerLost));
}

TEST_F(Rooms, WhileTheHistoryIsUnansweredAPartnerCanBeLookedUp) {
  Play("peer Bob ; server answer getPartnersHistory never");
  ToSlots();
  // While the history is open the screen must not claim that there is no partner, since it doesn't
  // know yet. The lookup has to work meanwhile, within two seconds and without waiting for that
  // answer.
  Play("tap partners ; wait 0.5 ; tap formerPartners ; wait 0.5 ; expect-shown \"No partner yet\" no ; tap currentPartners");
  Play("tap partner3 ; wait 0.5 ; type bob@peer.test ; tap findPartner ; until foundName 2");
}

TEST_F(Rooms, DetailsAndPhotosAreKeptForTimesWithoutTheServer) {
  Rig::Account& bob = *PilotServer::Get().records.Find(Uid("Bob"));
  QImage face(32, 32, QImage::Format_RGB32);
  face.fill(Qt::red);
  bob.SetPhoto(Pictures::EncodeJpeg(face));
  Play("peer partner ; wait 3");
  const UserPtr partner = UserMGR::Inst()->GetPartnerByUid(bob.uid);
  EXPECT_EQ(partner->bsPhoto, bob.photo);

  Play("network off");
  // The name and photo are spoiled in memory after the network is off, so the right values can
  // only come from what was kept. No step waits between the calls and the checks, so they must be
  // there at once.
  partner->SetNickName("?");
  partner->bsPhoto.clear();
  UserMGR::Inst()->DoGetPlayerInfo(bob.uid);
  EXPECT_EQ(partner->nickName(), "Bob");
  EXPECT_EQ(partner->bsPhoto, bob.photo);

  partner->bsPhoto.clear();
  // The same for the way that asks for a photo by its id and version instead of through the
  // details.
  UserPhotos::Inst()->DoDownloadUserPhoto(bob.uid, partner->photoId, 0, 0, partner->photoVersion);
  EXPECT_EQ(partner->bsPhoto, bob.photo);
}

TEST_F(Rooms, WhatNobodyHasAskedForIsNotKept) {
  // Details of a uid that was not asked for must not be stored, or the server's unasked messages
  // would fill the device with files.
  Hand(Rows::playerInfo, {{"uid", 77}, {"PPD", 1}, {"MPR", 1}, {"Rating", 1}});
  EXPECT_TRUE(UserFile::loadNetMsg(77, "playerInfo").isEmpty());
}

// ---- A partner takes a seat while others act.

TEST_F(Rooms, WhoIsInvitedTwiceTakesTheFreeSeat) {
  ToSlotsOf(2);
  Play("tap ownCard");
  // Two invitations stand for one free seat, and the one yes must seat Bob once and leave Ann
  // where she is.
  Invite(2);
  Invite(2);
  SayYes();
  EXPECT_EQ(Line(), "Ann, Bob");
}

TEST_F(Rooms, ALateYesPutsNobodyOutWhoHasComeSince) {
  ToSlotsOf(3);
  Play("tap seat1");
  Invite(2);
  // Bob was asked for the second seat, which Ann takes meanwhile, and Dee is typed into the first.
  // His yes still counts, but he gets the seat that is left, the third.
  Play("tap seat1 ; tap ownCard ; tap seat0/name ; type Dee ; key return");
  SayYes();
  EXPECT_EQ(Line(), "Dee, Ann, Bob");
  Play("tap seat0");
  Invite(1);  // Cy is asked for Dee's seat, and gets it
  Play("peer Cy");
  SayYes();
  EXPECT_EQ(Line(), "Cy, Ann, Bob");
}

TEST_F(Rooms, ASeatsCodeThatIsReadLatePutsNobodyOut) {
  ToSlotsOf(2);
  Play("tap ownCard ; tap seat1 ; tap partners ; wait 0.1 ; tap partner0");
  // Ann moved from the first seat to the second, and the stand-by name "Player 2" went the other
  // way. The code for the second seat is now out of date, so Bob gets the free first one.
  EXPECT_EQ(Line(), "Player 2, Ann");
  Play("peer joins 1 ; wait 0.3");
  EXPECT_EQ(Line(), "Bob, Ann");
}

TEST_F(Rooms, ACodeLeadsToItsOwnSeatAlsoWhereAnInvitationIsOut) {
  ToSlotsOf(3);
  Play("tap ownCard ; tap seat2/photo");
  Invite(2);
  // Bob's invitation is for the third seat, but Cy reads that seat's code first and gets it. An
  // invitation doesn't reserve a seat, and Bob's own code for the second one counts more than what
  // he was asked for.
  Play("peer Cy ; peer joins 2 ; wait 0.3 ; peer Bob ; peer joins 1 ; wait 0.3");
  EXPECT_EQ(Line(), "Ann, Bob, Cy");
}

TEST_F(Rooms, WhoseNameIsTypedAsHeDoesNotAnswerTakesThatSeatByItsCode) {
  ToSlotsOf(2);
  Play("tap ownCard");
  Invite(2);
  // Somebody typed a name because the invitation went unanswered. A typed name gives way to the
  // partner who reads that seat's code, unlike a partner or account already sitting there.
  Play("tap seat1/name ; type Bobby ; wait 0.3 ; peer joins 1 ; wait 0.3");
  EXPECT_EQ(Line(), "Ann, Bob");
}

TEST_F(Rooms, WhoLosesHisSeatTakesAFreeOneOrHasHisPhoneBack) {
  ToSlotsOf(2);
  // Ann takes Bob's seat, and as the other one is free he is moved there instead of being sent
  // away.
  Play("peer joins 1 ; wait 0.3 ; tap seat1/photo ; tap ownCard ; wait 0.3");
  EXPECT_EQ(Line(), "Bob, Ann");
  Play("peer send exitPartnerRoom {} ; wait 0.3 ; tap seat0/name ; type Dee ; peer joins 0 ; wait 0.3 ; peer got ; peer Cy");
  EXPECT_EQ(Line(), "Bob, Ann");
  Play("tap seat0/photo");
  Invite(1);  // he is asked for Bob's seat
  SayYes();
  EXPECT_EQ(Line(), "Cy, Ann");
  // This time Cy takes Bob's seat while Ann has the other, so no place is left. Bob must then be
  // told that the room is closed for him, or his phone would stay locked.
  EXPECT_THAT(Play("peer Bob ; peer got").toStdString(), HasSubstr("removeRoomInfo"));
}

TEST_F(Rooms, WhoComesOrGoesAtTheThrowingOrderPlaysOrDoesNot) {
  ToSlotsOf(3);
  Play("tap ownCard");
  Invite(2);
  Invite(1);
  Play("tap next ; until throwOrder ; wait 0.5");
  // Answers as Bob, who was named last in ToSlotsOf; the next one needs "peer Cy" first. Both
  // arrive after Next, when the seats are still open to changes until the start.
  SayYes();
  Play("peer Cy");
  SayYes();
  Play("expect place1/name Bob ; expect place2/name Cy ; peer send exitPartnerRoom {} ; wait 0.3");
  // Cy has left again, so his place plays on under its stand-by name. The started game must show
  // the seats as they were at the tap on start, and the manager must hold Bob's own uid, not
  // merely his name.
  Play("expect place2/name \"Player 3\" ; tap start ; until turnNotice ; expect-state players.1.name Bob");
  Play("expect-state players.2.name \"Player 3\"");
  EXPECT_EQ(Manager().SeatedPlayers()[1]->uid(), Uid("Bob"));
}

TEST_F(Rooms, OnceTheGameRunsAYesIsRefused) {
  ToSlotsOf(3);
  Invite(2);
  Play("tap next ; until throwOrder ; wait 0.5 ; tap start ; until turnNotice");
  // From the first turn on the players are fixed, so the server refuses the late yes and the phone
  // isn't locked for a game that it can't join.
  EXPECT_THAT(SayYes(), HasSubstr("\"rs\":1"));
}

TEST_F(Rooms, AYesInTheMomentOfTheStartLocksNoPhone) {
  ToSlotsOf(3);
  Invite(2);
  Play("tap next ; until throwOrder ; wait 0.5 ; tap start");
  // No wait lies between start and yes, so the server may still accept it. The game begins without
  // Bob all the same, and the room must then be closed to free his phone.
  EXPECT_THAT(SayYes(), Not(HasSubstr("\"rs\":1")));
  Play("until turnNotice");
  EXPECT_FALSE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann())) << "he has his phone back";
}

TEST_F(Rooms, APartnerHasHisPhoneBackOnceAMatchIsWonAndNotBetweenItsLegs) {
  // Asks the server and not the client, since it is the server's room that keeps Bob's phone
  // locked. With no room at all the answer is no.
  const auto isBobHere = [] {
    const Rig::Room* room = PilotServer::Get().Kept<Rig::Rooms>().Of(Ann());
    return room && room->Has(Uid("Bob"));
  };
  Play("peer Bob ; peer partner ; tap play ; until chooseGame ; wait 0.1 ; tap tab4 ; tap next ; until playerSlots ; wait 0.5");
  Play("tap ownCard ; peer joins 1 ; wait 0.3 ; tap next ; until throwOrder ; wait 0.5 ; tap start ; until turnNotice");
  WaitForThrower();
  // 180 + 180 + 60 + 57 + 24 = 501, won with a double. An empty part between bars is a turn of
  // Bob's without a hit. The 12 seconds afterwards make sure that no delayed step lets him go
  // between the legs.
  Throw("T20 T20 T20 | | T20 T20 T20 | | T20 T19 D12");
  Play("until ranking ; wait 12");
  EXPECT_TRUE(isBobHere());
  Play("dart OK ; until matchRanking ; wait 0.5 ; dart OK ; until throwOrder ; wait 0.5 ; tap start ; until turnNotice");
  WaitForThrower();
  // The leading bar passes a turn first, so Ann throws second in this leg. Her triples from 20
  // down to 15 and the two double bulls end it and with it the match, and now Bob must be
  // released.
  Throw("| T20 T19 T18 | | T17 T16 T15 | | DB DB");
  Play("until ranking ; wait 0.5");
  EXPECT_FALSE(isBobHere());
  // Playing again keeps Bob's name in his place though his phone is free. After the way back to
  // the seats a room must be open again.
  Play("dart OK ; until matchRanking ; wait 3 ; tap playAgain ; until turnNotice ; expect-state players.1.name Bob");
  Game().LeaveGame();
  Play("until ranking ; wait 1 ; dart OK ; until matchRanking ; wait 0.5 ; dart OK ; until throwOrder ; wait 0.5 ; dart BACK");
  Play("until playerSlots ; wait 0.5");
  EXPECT_TRUE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann())) << "others can come";
}

TEST_F(Rooms, APartnerHasHisPhoneBackAfterAGuestsGame) {
  ToSlotsOf(2);
  Play("tap ownCard ; peer joins 1 ; wait 0.3");
  // Set after the room was opened and Bob has sat down, so the room exists although a guest plays.
  // Its end must not depend on there being an account.
  UserMGR::Inst()->isGuest = true;
  Play("tap next ; until throwOrder ; wait 0.5 ; tap start ; until turnNotice");
  WaitForThrower();
  EXPECT_TRUE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann()));
  // 180 + 60 + 51 + 10 = 301, so Ann wins in two turns.
  Throw("T20 T20 T20 | | T20 T17 S10");
  Play("until ranking ; wait 0.5");
  EXPECT_FALSE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann()));
}

TEST_F(Rooms, WhoLosesHisLinkKeepsHisSeatUntilItIsGivenAway) {
  ToSlotsOf(2);
  // A lost link may come back, so it frees neither the seat nor the name. The seat changes hands
  // when Ann gives it to somebody else, as she does below with Cy.
  Play("tap ownCard ; peer joins 1 ; wait 0.3 ; peer lost ; wait 0.5");
  EXPECT_EQ(Line(), "Ann, Bob");
  Play("tap seat1 ; until messageBox ; wait 0.5 ; tap CONFIRM ; wait 0.5");  // he is asked anew, and is offline
  Invite(1);
  Play("peer Cy");
  SayYes();
  EXPECT_EQ(Line(), "Ann, Cy");
}

TEST_F(Rooms, AfterNextAndBackAPartnerCanStillCome) {
  ToSlotsOf(2);
  Play("tap ownCard ; tap next ; until throwOrder ; wait 0.5 ; dart BACK ; until playerSlots ; wait 0.5");
  // Going on to the throw order and back must leave a room in which a new invitation can be
  // answered.
  Invite(2);
  SayYes();
  EXPECT_EQ(Line(), "Ann, Bob");
}

TEST_F(Rooms, NextAndBackLeaveThePartnersWhereNoSeatIsFree) {
  ToSlotsOf(2);
  // Both seats are taken, by a typed name and by Bob. Going back must not close the room merely
  // because no seat is free, as this would throw Bob out.
  Play("tap seat0/name ; type Dee ; peer joins 1 ; wait 0.3 ; tap next ; until throwOrder ; wait 0.5");
  Play("dart BACK ; until playerSlots ; wait 0.5");
  EXPECT_TRUE(PilotServer::Get().Kept<Rig::Rooms>().Of(Ann())->Has(Uid("Bob")));
}

TEST_F(Rooms, WhoPractisesAloneCanBeInvited) {
  ToSlotsOf(1);
  // Practice alone counts as a running game: the invitation is held back, not refused, and appears
  // when the game is left.
  Play("tap next ; until turnNotice ; peer invites ; wait 1");
  Game().LeaveGame();
  Play("until invitation");
}

TEST_F(Rooms, ARoomThatWasMissedIsAskedForAgain) {
  ToSlotsOf(2);
  Play("dart BACK ; until chooseGame ; network off ; wait 0.5 ; tap next ; until playerSlots ; expect-shown seat1/code no");
  // Two ways to miss a room. After a lost network it is asked for again by itself, and the code
  // appears within 20 seconds. After an error 500 there is no code at first, but the invitation
  // still ends with Bob seated, so a room has been opened by then.
  Play("network on ; until seat1/code 20 ; dart BACK ; until chooseGame ; server answer createRoomInfo 500 ; tap next");
  Play("until playerSlots ; wait 0.5 ; expect-shown seat1/code no ; tap ownCard");
  Invite(2);
  SayYes();
  EXPECT_EQ(Line(), "Ann, Bob");
}

TEST_F(Rooms, WhoTakesASeatWhileNextIsUnansweredPlays) {
  ToSlotsOf(2);
  // Next is waiting for an answer that never comes when Bob reads the code. The wait must not
  // freeze the seats as they were at the tap, or he would be missing from the throw order.
  Play("server answer gameStart_ZizOrav never ; tap ownCard ; tap next ; wait 1 ; peer joins 1 ; until throwOrder ; wait 0.5");
  Play("expect place1/name Bob");
}

TEST_F(Rooms, ACodeThatIsReadWhileANameIsTypedEndsTheTyping) {
  ToSlotsOf(2);
  // Bob's name replaces the unfinished "Dee", and the "x" typed afterwards must reach no field, or
  // it would rename the partner who has just sat down.
  Play("tap seat1/name ; type Dee ; peer joins 1 ; wait 0.3 ; expect seat1/name Bob ; type x ; wait 0.3");
  EXPECT_EQ(Line(), "Player 1, Bob");
  // The name must be fully visible again once the typing has ended.
  EXPECT_EQ(pilot.Find("seat1/name")->opacity(), 1);
}

}  // namespace
