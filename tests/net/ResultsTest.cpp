/*
 * Follows the results of games from the deciding dart to the server. A result is stored in the
 * GameOver folder as .dat, becomes .data once the server has it, and .datx if it turns out to be
 * damaged. The tests cut the link, fill the disk, change files or restart the app along that way.
 * They then compare the files by ending with the results that arrived.
 */
#include <QJsonDocument>
#include "engine/Files.h"
#include "game/framework/GameEvents.h"
#include "game/framework/records/GameRecordMGR.h"
#include "net/OnlineTest.h"
#include "net/QvNetworkController.h"
#include "net/results/GameOverMGR.h"
#include "shell/SceneChanger.h"
#include "support/FullDisk.h"

namespace {

class GameResults : public OnlineTest {
protected:
  // Of the 65 points the miss takes none, S5 five and T20 the remaining 60, so the game is won
  // with the third dart.
  void WinLocalGame() {
    StartGame("ZEROONE_301 points=65");
    Throw("MISS S5 T20");
    WaitForRanking();
    Play("wait 1");
  }
  // The dot and the end of the name both matter: ".dat" doesn't count files that end in ".data" or
  // ".datx".
  static qsizetype Count(const QString& ending) {
    return std::ranges::count_if(Files::List("GameOver"), [&](const QString& name) { return name.endsWith(ending); });
  }
  // The default address is looked up at each call, so it is that of the current server. The é puts
  // a letter outside ASCII through storing and sending. Returns the result's id, which is also its
  // file name without the ending.
  static QString Queue(const QString& address = QvNetworkController::Inst()->game_ip) {
    return GameOverMGR::Inst()->AddData(Ann(), address, {{"note", "né"}});
  }
  void Reconnect() { Play("network off ; wait 2 ; network on ; wait 45"); }
};

TEST_F(GameResults, AGameIsToldDartByDart) {
  WinLocalGame();
  Play("wait 10");
  ASSERT_EQ(Results().size(), 1);
  const QJsonValue result = Results().at(0), winner = result["recordList"][0];
  // Players of a local game have negative uids.
  EXPECT_EQ(result["rank"], (QJsonArray{-1, -2}));
  EXPECT_EQ(result["gameMode"], 1);
  EXPECT_EQ(result["closeRoom"], 1);
  EXPECT_EQ(result["game_finished"], 1);
  EXPECT_TRUE(result["rankResult"].toString().startsWith("GameName=301\nPlayerCount=2\n2vs2=0\n@\nUID=-1\n"));
  EXPECT_EQ(winner["checkOut"], 65);
  // The darts of a round are listed last first: index 0 is the T20 and index 2 the miss that
  // opened the turn.
  EXPECT_EQ(winner["roundList"][0]["shootList"][0]["area"], "T");
  EXPECT_EQ(winner["roundList"][0]["shootList"][2]["value"], "miss");
  EXPECT_EQ(Count(".data"), 1);
  EXPECT_EQ(Count(".dat"), 0);
}

TEST_F(GameResults, AWonGameIsOnTheDiskBeforeItsWinnerIsShownAndArrivesOnce) {
  for (const bool isOnline : {false, true}) {
    SCOPED_TRACE(isOnline ? "online" : "here");
    StartGame(isOnline ? "ZEROONE_501 online=Bob" : "ZEROONE_301 points=60");
    // Online, two turns of 180 leave 141, which T20 T19 D12 finish. The local game starts at 60
    // and skips this loop.
    for (int turn = 0; isOnline && turn < 2; ++turn) {
      Throw("T20 T20 T20");
      Play("until prompt 30 ; tap promptNext ; peer dart S1 S1 S1 ; peer next ; until turnNotice 30 ; wait 4");
    }
    const auto before = Count(".dat") + Count(".data");
    Throw(isOnline ? "T20 T19 D12" : "T20");
    EXPECT_FALSE(pilot.IsShown("winner"));
    // Both endings are counted, as the result may already have been delivered by now.
    EXPECT_EQ(Count(".dat") + Count(".data"), before + 1);
    WaitForRanking();
    Play("wait 25");
    ASSERT_EQ(Results().size(), 1);
    EXPECT_EQ(Results().at(0)["game_finished"], 1);
    EXPECT_EQ(Count(".dat"), 0);
    // The server's list is emptied so that the next pass counts from zero again.
    PilotServer::Get().records.results = {};
  }
}

// Its last dart can be taken back until the winner comes up, and nothing is sent before.
TEST_F(GameResults, ALocalWinWaitsThroughItsFilmAndGoesWithItsDart) {
  // T20 S20 D20 take exactly 120. In a match the leg and the match each have a result, hence two.
  const std::pair<const char*, int> cases[] = {{"ZEROONE_501 points=120", 1}, {"MATCH_FRIENDLY legs=ZEROONE_301 points=120", 2}};
  for (const auto& [settings, results] : cases) {
    SCOPED_TRACE(settings);
    PilotServer::Get().records.results = {};
    StartGame(settings);
    Throw("T20 S20 D20 0.5");
    EXPECT_EQ(Count(".dat"), results);
    // A sign-in sets off the sending of stored results. The undecided fate of the last dart has to
    // hold these back even so.
    emit QvNetworkController::Inst()->SignedIn();
    Play("wait 0.5 ; expect-shown winner no");
    EXPECT_EQ(Results().size(), 0);
    // Without the D20 the game isn't won, so its files must disappear again.
    Throw("BOUNCE 0.5");
    EXPECT_EQ(Count(".dat"), 0);

    // 40 points are left from before. After both turns have passed, the D20 wins anew.
    Throw("| | D20");
    WaitForRanking();
    Play("wait 45");
    EXPECT_EQ(Results().size(), results);
  }
}

TEST_F(GameResults, ADecidedDrinkingSeriesOutlivesTheFilmOfItsLastGame) {
  StartGame("PARTY_DRINK series=yes games=" + QStringList(8, "COUNTUP_STANDARD").join(','));
  // The first player wins seven of the eight games, so he has the series whatever the last one
  // brings.
  for (int game = 1; game < 8; ++game) {
    Throw("S20 | |");
    Play("until nextGame 40 ; dart OK");
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().GetCurGame() && SceneChanger::IsIdle(); }));
    Game().HideNotices();
  }
  EXPECT_EQ(Count(".dat"), 0);
  Throw("| T20 T20 T20 0.5");
  EXPECT_EQ(Count(".dat"), 1);
  Throw("BOUNCE 0.5");
  // The dart that bounced wasn't needed, so unlike in a single game the stored result stays.
  ASSERT_EQ(Count(".dat"), 1) << "two darts decide it as well";
  const QByteArray kept = *Files::Read("GameOver/" + Files::List("GameOver").first());
  WaitForRanking();
  Play("wait 45");
  ASSERT_EQ(Results().size(), 1);
  QJsonObject told = Results().at(0).toObject();
  // The file has something in front of its JSON, so reading starts at the first brace. The message
  // itself is a JSON text inside that object and is parsed a second time.
  QJsonObject early =
      QJsonDocument::fromJson(QJsonDocument::fromJson(kept.mid(kept.indexOf('{')))["jsonC2SData"].toString().toUtf8()).object();
  // These members are left out of the comparison; everything else in the early file has to match
  // what was sent after the film.
  for (const char* ofItsOwn : {"cid", "roomID", "date", "end_time", "duration"}) {
    told.remove(ofItsOwn);
    early.remove(ofItsOwn);
  }
  EXPECT_EQ(early, told);
  EXPECT_EQ(told["rank"], (QJsonArray{-1, -2}));
}

// The rounds are the team's: a replay takes each turn from there.
TEST_F(GameResults, EachMateIsToldOfWithHisOwnFigures) {
  StartGame("ZEROONE_301 players=2v2");
  // The first mate throws 180, the second 3, and the first finishes the remaining 301 - 183 = 118.
  // The other team passes in between.
  Throw("T20 T20 T20 | | S1 S1 S1 | | T20 S18 D20");
  WaitForRanking();
  Play("wait 10");
  ASSERT_EQ(Results().size(), 1);
  const QString text = Results().at(0)["rankResult"].toString();
  // The first mate's 298 points with 6 darts make 49.67 each; the second's 3 points with 3 darts
  // make 1.00. The award for 118 belongs to the first alone.
  EXPECT_TRUE(text.section("UID=", 1, 1).contains("PPD=49.67\n6 darts=0\n--- Award ---\nTon80=1\nLowTon=1\n"))
      << qPrintable(text);
  EXPECT_TRUE(text.section("UID=", 2, 2).contains("PPD=1.00\n3 darts=0\n--- Award ---\n@")) << qPrintable(text);
  const QJsonValue mates = Results().at(0)["recordList"];
  const std::pair<const char*, std::array<double, 2>> figures[] = {
      {"totalScore", {298, 3}}, {"totalShootCount", {6, 3}}, {"PPD", {49.666668, 1}}, {"checkOut", {118, 0}},
      {"ton80", {1, 0}},        {"lowTon", {1, 0}},          {"roundCount", {3, 3}},  {"isFinished", {1, 1}}};
  // Points, darts and awards are each mate's own, but both have the team's three rounds and its
  // finish.
  for (const auto& [member, values] : figures)
    for (const int mate : {0, 1}) EXPECT_NEAR(mates[mate][member].toDouble(), values[mate], 0.001) << member << mate;
  EXPECT_EQ(mates[0]["roundList"], mates[1]["roundList"]);
  EXPECT_EQ(mates[0]["roundList"].toArray().size(), 3);
}

// Bob's phone is the room's, and reports its games.
TEST_F(GameResults, AGuestReportsAWinThatTheOwnersPhoneMayNotKnowOf) {
  Play("peer Bob ; server coin 1");
  // If Bob's phone says that it has the result, the guest sends none. If Bob is lost or leaves,
  // the guest has to report the win himself.
  for (const auto& [owner, isReportedHere] :
       {std::pair("peer says @EnterGame@HasResult", false), {"peer lost", true}, {"peer says @ExitGame@", true}}) {
    SCOPED_TRACE(owner);
    Play("peer back ; wait 3 ; peer invites ; until invitation ; wait 0.5 ; tap accept ; until throwOrder");
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().isStartGame() && Manager().GetCurGame() && Manager().IsMainUsersTurn(); }));
    // Brings the T20 to a win at once, without playing the game down.
    Manager().curGameRecord()->InitScore = Manager().curGameRecord()->CurScore = 60;
    Throw("T20");
    EXPECT_EQ(Count(".dat"), 1);
    Play(QString("wait 2 ; ") + owner + " ; wait 75");
    // No file may stay behind in either case, whether the result was sent or dropped.
    EXPECT_EQ(Count(".dat"), 0);
    EXPECT_EQ(Results().size(), isReportedHere);
    PilotServer::Get().records.results = {};
    Play("tap leave ; until onlinePick ; tap back ; until home");
  }
}

TEST_F(GameResults, AResultThatCannotBeStoredIsToldAndStillArrives) {
  Play("network off ; wait 1");
  // A file now has the folder's name, so nothing can be stored in it. The result has to survive in
  // memory until the link is back.
  Files::Write("GameOver", "in the folder's place");
  Queue();
  Play("until messageBox ; wait 0.5 ; tap CONFIRM ; network on");
  EXPECT_TRUE(pilot.WaitFor([] { return Results().size() == 1; }, 60));
}

TEST_F(GameResults, EveryRankingShowsCoinsThatComeAfterItHasOpened) {
  for (const char* game : {"ZEROONE_301", "PARTY_SOCCER_PK", "PARTY_BASEBALL", "PARTY_DRINK"}) {
    SCOPED_TRACE(game);
    StartGame(game);
    GameMGR::Inst()->DoFinishedGame();
    Play("until ranking ; wait 12 ; expect-shown goldText no");
    // The coins are set only now, long after the ranking has opened, and the signal has to bring
    // them onto the screen.
    GameRecordMGR::Inst()->rankingRecords.front()->Award_Coin = 150;
    emit GameEvents::Get().CoinsAwarded();
    Play("wait 1 ; expect goldText 150 ; fits 1920x1080 en ; fits 768x1024 de");
    const QQuickItem* amount = pilot.Find("goldText");
    // The frame has to grow with the amount, or the number would stick out.
    EXPECT_GT(amount->parentItem()->width(), amount->width());
    EXPECT_TRUE(pilot.IsShown("share"));
  }
}

TEST_F(GameResults, ADrinkingSeriesIsToldOnceAtItsEnd) {
  StartGame("PARTY_DRINK series=yes games=" + QStringList(8, "COUNTUP_STANDARD").join(','));
  for (int game = 1; game <= 8; ++game) {
    // The second player scores in all eight games, so he leads the one result that is sent.
    Throw("| S20 |");
    if (game < 8) Play("until nextGame 40 ; tap nextGame ; until turnNotice");
  }
  WaitForRanking();
  Play("wait 10");
  ASSERT_EQ(Results().size(), 1);
  EXPECT_EQ(Results().at(0)["rank"], (QJsonArray{-2, -1}));
}

TEST_F(GameResults, ASeriesThatIsLeftIsToldAsUnfinished) {
  // The first way leaves in the middle of the second game, the second way from the screen between
  // the games. That is why the next game is started for the menu alone.
  for (const char* leave : {"dart S20 ; tap menu ; tap EXITGAME ; tap SUBMIT", "wait 1 ; dart BACK ; tap SUBMIT"}) {
    SCOPED_TRACE(leave);
    StartGame("PARTY_DRINK series=yes games=COUNTUP_STANDARD,COUNTUP_STANDARD");
    Throw("| S20 |");
    Play("until nextGame 40");
    if (QString(leave).contains("menu")) Play("tap nextGame ; until turnNotice");
    Play(leave + QString(" ; until ranking ; wait 12"));
    ASSERT_EQ(Results().size(), 1);
    const QJsonValue result = Results().at(0);
    EXPECT_EQ(result["game_finished"], 0);
    EXPECT_EQ(result["abortGameUID"], Ann());
    EXPECT_EQ(result["recordList"][0]["isFinished"], 0);
    PilotServer::Get().records.results = {};
  }
}

TEST_F(GameResults, AMatchIsToldAfterEachLeg) {
  StartGame("MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301 points=60");
  // The 60 points hold for the first leg. The second is a full 301, begun by the other player: 180
  // and then 121 with T20 T20 S1.
  for (const char* darts : {"T20", "| T20 T20 T20 | | T20 T20 S1"}) {
    Throw(darts);
    WaitForRanking();
    Play("wait 6 ; tap playAgain ; until matchRanking ; wait 3");
    if (pilot.IsShown("next")) Play("tap next ; until throwOrder ; wait 0.5 ; tap start ; until turnNotice");
  }
  Play("tap \"Home\" ; wait 45");
  QStringList told;
  for (const QJsonValue result : Results()) told << result["rankResult"].toString().section('\n', 0, 1);
  // Every leg sends its own result and then the match as it stands. The sides are listed in the
  // order of that leg's start, so 1,0 becomes 0,2 when the same player wins again.
  EXPECT_EQ(told.join(" | ").replace('\n', ' '),
            "GameName=301 PlayerCount=2 | uids=-1,-2 vs=1,0 | GameName=301 PlayerCount=2 | uids=-2,-1 vs=0,2");
}

TEST_F(GameResults, AMatchThatIsGivenUpIsToldAsUnfinished) {
  StartGame("MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301 points=60");
  Throw("T20");
  WaitForRanking();
  Play("wait 1 ; dart BACK ; until leaveMatch ; tap SUBMIT ; until chooseGame ; wait 25");
  // The finished leg stays a finished result; only the match after it is marked as unfinished.
  ASSERT_EQ(Results().size(), 2);
  EXPECT_EQ(Results().at(0)["game_finished"], 1);
  EXPECT_EQ(Results().at(1)["game_finished"], 0);
  EXPECT_TRUE(Results().at(1)["rankResult"].toString().startsWith("uids=-1,-2\nvs=1,0"));
}

TEST_F(GameResults, AnEveningOfflineArrivesLaterEachOnce) {
  Play("wait 10 ; server off ; network off");
  for (int game = 0; game < 3; ++game) WinLocalGame();
  EXPECT_EQ(Count(".dat"), 3);
  Play("server on ; restart");
  SignInAsAnn();
  Play("wait 5");
  // A sign-in sends one result soon and not all three at once. The others follow with time and a
  // new link.
  EXPECT_EQ(Results().size(), 1);
  Play("wait 20");
  Reconnect();
  EXPECT_EQ(Results().size(), 3);
  EXPECT_EQ(Count(".data"), 3);
}

TEST_F(GameResults, OneThatTheDiskHadNoRoomForIsStoredBeforeTheAppEnds) {
  Play("network off");
  // The comma keeps the FullDisk temporary alive until Queue has returned. As two statements, it
  // would be destroyed before anything is stored.
  FullDisk(), Queue();
  EXPECT_EQ(Count(".dat"), 0);
  Play("network on ; restart");
  // Closing the app is the last chance to write what was held in memory.
  EXPECT_EQ(Count(".dat"), 1);
  SignInAsAnn();
  Play("wait 5");
  EXPECT_EQ(Results().size(), 1);
}

TEST_F(GameResults, OneThatTheServerHasIsDoneAndOneWithoutAnAnswerGoesAgain) {
  const QString known = Queue();
  // The server already has this id, so the file counts as delivered without a second entry in the
  // list.
  PilotServer::Get().records.results << QJsonObject{{"cid", known}};
  Play("wait 10 ; server answer gameOver never");
  EXPECT_TRUE(Files::Exists("GameOver/" + known + ".data"));
  Queue();
  Play("wait 30");
  // The one entry is the planted one: the second result got no answer and is still owed. The new
  // link sends it again, which makes two.
  EXPECT_EQ(Results().size(), 1);
  Reconnect();
  EXPECT_EQ(Results().size(), 2);
}

TEST_F(GameResults, DamagedOnesAreSetAsideAndAnotherServersWait) {
  Play("network off");
  const QString changed = "GameOver/" + Queue() + ".dat";
  // The text is still valid JSON but no longer fits its check sum. It is set aside like the file
  // that has no JSON at all.
  Files::Write(changed, Files::Read(changed)->replace("note", "nota"));
  Files::Write("GameOver/.1.20260101_000000.dat", "no JSON");
  // A result for the server that isn't in use keeps its .dat and isn't sent to this one.
  Queue(PilotServer::Get().AddressOf(State()["server"] == "azure" ? "ali" : "azure").toString());
  Reconnect();
  EXPECT_EQ(Count(".datx"), 2);
  EXPECT_EQ(Count(".dat"), 1);
  EXPECT_EQ(Results().size(), 0);
  // The check sum adds up the characters of both texts, and é counts as a question mark.
  EXPECT_EQ(ResultQueue::getCheckSum("aé", "b"), 'a' + '?' + 'b');
}

// Where guests play, thousands may wait: a sign-in, or a new link, must not hold up a game for them.
TEST_F(GameResults, NoneIsReadBeforeItsTurn) {
  Play("network off");
  const QString first = Queue(), damaged = Queue(), last = Queue();
  Files::Write("GameOver/" + damaged + ".dat", "no JSON");
  UserMGR::Inst()->isGuest = true;
  // A guest's sign-in must not start on the waiting files, so all three are still there.
  emit QvNetworkController::Inst()->SignedIn();
  EXPECT_EQ(Count(".dat"), 3);
  UserMGR::Inst()->isGuest = false;
  Play("network on");
  EXPECT_TRUE(pilot.WaitFor([] { return Results().size() == 1; }));
  // The first has arrived and the damaged one hasn't been opened, which shows that a file is read
  // when its turn comes.
  EXPECT_EQ(Count(".datx"), 0);
  Play("wait 15");
  // The damaged one is set aside and doesn't keep the last from being sent.
  EXPECT_EQ(Count(".datx"), 1);
  ASSERT_EQ(Results().size(), 2);
  EXPECT_EQ(Results().at(0)["cid"], first);
  EXPECT_EQ(Results().at(1)["cid"], last);
}

TEST_F(GameResults, ADrawnMatchListsTheSecondSideFirstAndAFillerDartHasNoKey) {
  WinLocalGame();
  // A hit without values stands for a dart that wasn't thrown; its area has to be told as empty
  // text.
  Manager().RecordOf(1)->AddHit(std::make_shared<HitData>());
  GameRecordMGR& records = *GameRecordMGR::Inst();
  // Reversing the ranking after each leg gives both players one win. After the second leg it is
  // back in its first order.
  for (int leg = 0; leg < 2; ++leg) {
    records.AddMultiGamesRecords();
    std::ranges::reverse(records.rankingRecords);
  }
  const QJsonValue match = GameOverMessage::MakeC2SData(GameOverKind::Match);
  EXPECT_EQ(match["rank"], (QJsonArray{-2, -1}));
  EXPECT_TRUE(match["rankResult"].toString().startsWith("uids=-1,-2\nvs=1,1\nplayer1=-1,"));
  EXPECT_TRUE(match["rankResult"].toString().endsWith("game1=0,-1,-2\ngame2=0,-2,-1\n"));
  EXPECT_EQ(match["recordList"][1]["GameTitle"], 5);
  EXPECT_EQ(match["recordList"][1]["roundList"][0]["shootList"][0]["area"], "");
}

}  // namespace
