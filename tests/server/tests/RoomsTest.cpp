/*
 * Plays out whole conversations between phones and a running game server, from opening a room to
 * the figures kept of finished games. The fixture signs in ann and bob, Create leaves the new
 * room's id in room, and In joins further fields to it for later messages. Code and Ask wait for
 * the reply to one message, while Await and TakeNames look at what the server sent unasked. What
 * has been taken is gone from the inbox, so the order of these calls matters.
 */
#include "engine/Clock.h"
#include "server/Rooms.h"
#include "server/Subjects.h"
#include "server/tests/ServerTest.h"

namespace {

struct ServerRooms : ServerTest {
  ServerRooms() {
    SignIn(ann, "ann");
    SignIn(bob, "bob");
  }
  void Create(int gameType, int players = 2) {
    room =
        Picked(ann.Ask("createRoomInfo", {{"gameType", gameType}, {"playerAmount", players}, {"select", 2}, {"gameSetting", 2}}),
               {"roomId"});
  }
  QJsonObject In(const QJsonObject& more) const { return Rig::Joined(room, more); }
  static QJsonObject Picked(const QJsonObject& from, const QStringList& names) { return Rig::Picked(from, names); }
  // Waits for the request before joining, because a join without an invitation is refused with 1.
  // The flag is the invitee's answer, 0 to come in and 2 to decline.
  int Invite(RawPhone& phone, int flag = 0) {
    EXPECT_EQ(ann.Code("invitedPartnerToRoom", In({{"partnerUid", phone.uid}, {"index", 0}})), 0);
    EXPECT_EQ(phone.Await("joinRoomRequest")["gameStting"], 2);
    return phone.Code("joinRoom", In({{"flag", flag}}));
  }
  // Leaves both inboxes empty, so a test sees only what follows the start. ann goes first: once
  // her keepAlive is answered, her toss has been dealt with, and what it sent to bob comes before
  // his own keepAlive reply.
  void StartOnlineGame() {
    Create(1);
    Invite(bob);
    ann.Send("tossOfCoin", In({{"rs", 0}}));
    ann.TakeNames();
    bob.TakeNames();
  }

  // bob connects to the second address the server is opened on, so what passes between the two
  // crosses from one site to the other.
  RawPhone ann, bob{1};
  QJsonObject room;
};

TEST_F(ServerRooms, AnOnlineGameStartsOnlyAfterTheToss) {
  server.Kept<Rig::Rooms>().tossCoin = [] { return 1; };
  Create(1);
  EXPECT_EQ(ann.Code("gameStart_ZizOrav", room), 3);
  EXPECT_EQ(bob.Code("joinRoom", In({{"flag", 0}})), 1) << "not invited";
  Invite(bob, 2);
  EXPECT_EQ(ann.Await("invitedPartnerToRoom_response"), (QJsonObject{{"rs", 2}, {"invitee", bob.uid}, {"inviteeName", "bob"}}));
  Invite(bob);
  EXPECT_EQ(bob.Await("updateRoomInfo")["uids"], (QJsonArray{ann.uid, bob.uid}));
  ann.Send("gameStart_ZizOrav", room);
  // The response listed here is to the second invitation; the one to the first was taken above.
  EXPECT_EQ(ann.TakeNames(), (QStringList{"invitedPartnerToRoom_response", "updateRoomInfo", "toss"}));
  EXPECT_EQ(ann.Ask("tossOfCoin", In({{"rs", 1}}))["coin"], 1);
  EXPECT_EQ(bob.TakeNames(), (QStringList{"toss", "tossOfCoin"}));
  // An rs of 1 had the coin shown to both; 0 starts the game and sends no further coin.
  ann.Send("tossOfCoin", In({{"rs", 0}}));
  EXPECT_EQ(bob.Await("gameStart_ZizOrav")["uids"], (QJsonArray{bob.uid, ann.uid}));
  EXPECT_EQ(ann.TakeNames(), QStringList{"gameStart_ZizOrav"});
}

TEST_F(ServerRooms, WhoInvitesHearsThatTheOtherIsGone) {
  Create(1);
  EXPECT_EQ(ann.Code("invitedPartnerToRoom", In({{"partnerUid", bob.uid}, {"index", 0}})), 0);
  bob.socket.abort();
  // Code already took the reply of 0, so this is a second message of the same name.
  EXPECT_EQ(ann.Await("invitedPartnerToRoom")["rs"], 1);
}

TEST_F(ServerRooms, DartsReachTheRoomAndItsGameOutlivesALostLink) {
  StartOnlineGame();
  RawPhone stranger, bobAgain;
  SignIn(stranger, "eve");
  EXPECT_EQ(stranger.Code("shoot", In({{"uid", ann.uid}, {"keyCode", "0102"}})), 1);
  bob.socket.abort();
  SignIn(bobAgain, "bob");
  EXPECT_EQ(ann.Ask("shoot", In({{"keyCode", "0304"}}))["uid"], ann.uid);
  EXPECT_EQ(bobAgain.Await("shoot")["keyCode"], "0304");
  EXPECT_EQ(stranger.TakeNames(), QStringList());
}

TEST_F(ServerRooms, WhoSignsInElsewhereCanStillLeaveHisGame) {
  StartOnlineGame();
  RawPhone bobElsewhere;
  SignIn(bobElsewhere, "bob");
  // The newer sign-in has taken over, so the old link gets 500, yet a farewell from it still
  // passes.
  EXPECT_EQ(bob.Code("pushMsgToRoomPlayers", In({{"msg", "@EnterGame@"}})), 500);
  bob.Send("pushMsgToRoomPlayers", In({{"msg", "@ExitGame@"}}));
  EXPECT_EQ(ann.Await("pushMsgToRoomPlayers"), In({{"rs", 0}, {"uid", bobElsewhere.uid}, {"msg", "@ExitGame@"}}));
}

TEST_F(ServerRooms, ARoomIsToldOfAPlayerWhoseLinkHasBeenGoneForLong) {
  // The keepAlive inside TakeNames falls between the clock's leap and the update; without it ann
  // would fall silent as well.
  const auto pass = [&](double seconds) {
    Clock::Advance(qint64(seconds * 1e6));
    EXPECT_EQ(ann.TakeNames(), QStringList()) << "she is heard";
    server.Update();
  };
  StartOnlineGame();
  bob.socket.abort();
  ASSERT_TRUE(Eventually([&] { return !server.PhoneOf(bob.uid); }));
  server.Update();
  // Silence is counted afresh from the new sign-in. After 90 seconds without a link, 90 and 9 make
  // 99 with no farewell, and 2 more make 101 and bring it. Counted from the lost link, it would
  // have come at 180.
  pass(90);
  RawPhone bobAgain;
  SignIn(bobAgain, "bob");
  pass(90);  // his link is there, but he says no more
  pass(9);
  pass(2);
  EXPECT_EQ(ann.Await("pushMsgToRoomPlayers"), In({{"rs", 0}, {"uid", bob.uid}, {"msg", "@ExitGame@"}}));
  EXPECT_EQ(bobAgain.Code("pushMsgToRoomPlayers", In({{"msg", "@EnterGame@"}})), 1) << "he is out";

  // A message sent right after the closing gets no answer at all, while the same one 11 seconds
  // later is refused with 1.
  ann.Ask("removeRoomInfo", room);
  ann.Send("pushMsgToRoomPlayers", In({{"msg", "@EnterGame@"}}));
  EXPECT_EQ(ann.TakeNames(), QStringList()) << "it crossed the closing";
  pass(11);
  EXPECT_EQ(ann.Code("pushMsgToRoomPlayers", In({{"msg", "@EnterGame@"}})), 1);
}

TEST_F(ServerRooms, APartnerSitsInALocalRoomUntilItsGameIsOver) {
  Create(0, 3);
  // An empty seat shows its own number as a negative uid, so with three seats and bob at index 1
  // the list is -1, bob, -3.
  const QJsonObject code = In({{"InviterUid", ann.uid}, {"index", 1}});
  EXPECT_EQ(bob.Code("joinRoomByQRCode", code), 1) << "a stranger";
  MakePartners(server, *server.records.Find(ann.uid), *server.records.Find(bob.uid));
  EXPECT_EQ(bob.Code("joinRoomByQRCode", code), 0);
  EXPECT_EQ(ann.Await("updateRoomInfo")["uids"], (QJsonArray{-1, bob.uid, -3}));
  EXPECT_EQ(bob.Code("exitPartnerRoom", room), 0);
  EXPECT_EQ(ann.Await("updateRoomInfo")["uids"], (QJsonArray{-1, -2, -3}));
  bob.Ask("joinRoomByQRCode", code);
  ann.TakeNames();
  ann.Send("gameStart_ZizOrav", In({{"gameSetting", QJsonArray{QJsonObject{{"uid", -1}}, QJsonObject{{"uid", bob.uid}}}}}));
  EXPECT_EQ(ann.TakeNames(), (QStringList{"gameStart_ZizOrav", "toss", "partnerStatus"}));
  EXPECT_EQ(bob.Code("exitPartnerRoom", room), 1);
  ann.Ask("gameOver", {{"cid", "a.b.c"}, {"roomID", room["roomId"]}, {"closeRoom", 1}});
  EXPECT_EQ(bob.Await("removeRoomInfo")["roomId"], room["roomId"]);
}

TEST_F(ServerRooms, TheLobbyShowsWaitingRoomsAndPartnersSeeWhoPlays) {
  EXPECT_EQ(ann.Code("addPartner", {{"email", "nobody@x.y"}}), 1);
  EXPECT_EQ(ann.Code("addPartner", {{"email", "bob@x.y"}}), 0);
  const QJsonValue inviter = bob.Await("addPartnerRequest")["inviter"];
  bob.Send("addPartnerResponse", {{"flag", 0}, {"inviterUid", inviter}});
  EXPECT_EQ(ann.Await("addPartnerResponse")["partner"].toObject()["status"], "1");
  // A uid in digits is taken in place of the address; 2 is the answer for someone who is a partner
  // already.
  EXPECT_EQ(ann.Code("addPartner", {{"email", QString::number(bob.uid)}}), 2);
  Create(1);
  const QJsonArray rows = bob.Ask("findUserForOnlineLobbyList", {{"findValue", "AN"}})["userList"].toArray();
  ASSERT_EQ(rows.size(), 1);
  EXPECT_EQ(rows[0]["roomId"], room.value("roomId"));
  Invite(bob);
  EXPECT_EQ(ann.Await("partnerStatus")["status"], 2);
  ann.Send("removePartner", {{"partnerUid", bob.uid}});
  EXPECT_EQ(bob.Await("removePartner")["friendUid"], ann.uid);
  EXPECT_EQ(bob.Ask("getPartnersList")["list"], QJsonArray());
  EXPECT_EQ(bob.Ask("getPartnersHistory")["list"].toArray().size(), 1);
}

TEST_F(ServerRooms, FiguresComeFromTheResultsEachCountedOnce) {
  const auto result = [&](const QString& cid, const QString& roomId, double ppd, int darts, qint64 winner, int type = 2) {
    const QJsonObject record = {{"uid", ann.uid}, {"GameTitle", 1}, {"GameType", type},        {"isFinished", 1},
                                {"PPD", ppd},     {"ton80", 1},     {"totalShootCount", darts}};
    return QJsonObject{
        {"cid", cid},         {"roomID", roomId},           {"is_OnlineGame", 1},  {"leg_index", 0},
        {"game_finished", 1}, {"rank", QJsonArray{winner}}, {"rankResult", "Jö&"}, {"recordList", QJsonArray{record}}};
  };
  EXPECT_EQ(ann.Ask("gameOver", result("one", "r1", 30, 10, ann.uid))["AwardCoins"], QJsonArray{10});
  EXPECT_EQ(ann.Ask("gameOver", result("one", "r1", 30, 10, ann.uid)),
            (QJsonObject{{"rs", 2}, {"cid", "one"}, {"roomID", "r1"}}));
  // This report has a cid of its own, so it isn't turned away as a repeat, but the figures below
  // still count r1 once.
  EXPECT_TRUE(bob.Ask("gameOver", result("bob's", "r1", 30, 10, ann.uid)).contains("logGameRefer"));
  // An unfinished r2, which must give way to the finished result sent for the same room.
  QJsonObject cutOff = result("cut off", "r2", 90, 1, 0);
  cutOff["game_finished"] = 0;
  bob.Ask("gameOver", cutOff);
  ann.Ask("gameOver", result("two", "r2", 10, 30, bob.uid));
  const int baskets = 1033;
  ann.Ask("gameOver", result("three", "r3", 1, 20, bob.uid, baskets));

  const auto ask = [&](const QString& query, int type = 1) {
    return QJsonValue(bob.Ask(query, {{"uid", ann.uid}, {"mainType", type}}));
  };
  // Averages are weighted by darts: (30 * 10 + 10 * 30) / 40 = 15. The cut-off game and the
  // baskets stay out, and one win in two games makes 50%.
  EXPECT_EQ(ask("playerProfile")["01Game"]["PointPerDart"], 15);
  EXPECT_EQ(ask("playerProfile")["01Game"]["Winning%"], 50);
  EXPECT_EQ(ask("playerDetail")["datas"][0]["PPD"], 10);
  EXPECT_EQ(ask("playerDetail")["datas"][1]["RankResult"], "J&#xf6;&#x26;");
  EXPECT_EQ(ask("playerRanking", 10)["datas"][0]["name"], "ann");
  EXPECT_EQ(ask("playerRanking", 2)["datas"], QJsonArray());
  // One each from games one, two and three, so the baskets do count here.
  EXPECT_EQ(ask("playerAward")["Ton80"], 3);
  EXPECT_EQ(ask("playerInfo")["coin"], 14);

  // The last part of the cid holds the time of play, which decides both the place in the list and
  // the month.
  ann.Ask("gameOver", result("azure.1.20251231_235900", "r4", 70, 40, ann.uid));
  const QJsonValue oldest = ask("playerDetail")["datas"][2];
  EXPECT_EQ(oldest["Date"], "2025/12/31 23:59:00") << "sent late, it stands where it was played";
  EXPECT_EQ(oldest["PPD"], 70);
  EXPECT_EQ(ask("playerRanking", 10)["datas"][0]["01Game"], 15) << "this month's";
  // With the older game taken in, (300 + 300 + 70 * 40) / 80 = 42.5.
  EXPECT_EQ(ask("playerRanking", 1)["datas"][0]["01Game"], 42.5);
}

}  // namespace
