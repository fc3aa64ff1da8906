/*
 * Plays online games of Ann's phone against simulated peers and checks that darts, takebacks, turn
 * changes, departures and lost links end in the right state. Ann's darts go in through Throw; the
 * others act through peer steps in Play, or through HandDart and HandText, which put a server
 * message straight into its event. The outcome is read from the scores, the screen, the game
 * manager and the messages the server has received. Steps in a Play string run in order, so a wait
 * or until has to stand before the check that depends on it.
 */
#include <gmock/gmock.h>
#include "diagnostics/uncalled/GameRecordQueries.h"
#include "engine/App.h"
#include "engine/Random.h"
#include "game/framework/records/GameRecordMGR.h"
#include "net/OnlineTest.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/dialogs/MessageBox.h"

namespace {

using testing::HasSubstr;

class Relay : public OnlineTest {
protected:
  // Fills the turn, answers the prompt and passes on. The darts must complete the turn: after one
  // of three has been taken back, a single S1 is enough.
  void PassOwnTurn(const QString& darts = "S1 S1 S1") { Throw(darts + " PROMPT |"); }
  QString Sent(const QString& message) { return Play("server got " + message); }
};

TEST_F(Relay, OwnDartsGoOutAndCountOnce) {
  StartGame("ZEROONE_501 online=Bob");
  // T20 leaves 501 - 60 = 441, and S5 is taken back. The takeback travels as a key of its own, so
  // the server has three shoots for one dart that counts.
  Throw("T20 S5 BACK 1");
  EXPECT_EQ(Scores(), "441 501");
  EXPECT_EQ(Sent("shoot").count("keyCode"), 3);
  // With these two the turn has its three darts, 441 - 2 = 439, and passes to Bob. The T20 thrown
  // afterwards falls into his turn and changes neither score.
  Throw("S1 S1 10");
  EXPECT_THAT(Sent("pushMsgToRoomPlayers").toStdString(), HasSubstr("@NextPlayer@RoundIndex=0"));
  Throw("5 T20");
  EXPECT_EQ(Scores(), "439 501");
  Play("expect waitNotice \"Waiting for Bob\"");
}

TEST_F(Relay, WhoseDetailsComeLateStillHasHisName) {
  Play("peer Bob ; server answer playerInfo late ; server answer playerInfo late");
  StartGame("ZEROONE_501 online=Bob");
  // Both answers about the player are still held back here, so there is no name to show. The game
  // has to run without it and fill it in once they are released.
  EXPECT_EQ(Screen().nextName, "");
  Play("server release");
  Throw("S1");
  EXPECT_EQ(Screen().nextName, "Bob");
}

TEST_F(Relay, OnesOwnDartsCanBeTakenBackOnThePhone) {
  StartGame("ZEROONE_501 online=Bob");
  EXPECT_FALSE(Screen().canUndo);
  Throw("T20");
  Play("tap undo");
  EXPECT_EQ(Scores(), "501 501");
  EXPECT_FALSE(Screen().canUndo);
  Throw("S1 S1 S1");
  EXPECT_FALSE(Screen().canUndo) << "the prompt comes first";
  Throw("PROMPT");
  // The prompt offers no bounce online, but its back button works.
  EXPECT_FALSE(pilot.Find("promptBounce")->property("enabled").toBool());
  Play("wait 0.5 ; tap promptBack");
  // Going back from the prompt removes the last of the three S1, so 501 - 2 = 499 remains and the
  // turn is open again.
  EXPECT_EQ(Scores(), "499 501");
  // Six keys: T20, its takeback, three S1 and the second takeback.
  EXPECT_EQ(Sent("shoot").count("keyCode"), 6);
  // Two darts are still in the turn, so one more ends it. Then Bob is up, and Ann can't undo his
  // dart.
  PassOwnTurn("S1");
  Play("peer dart T20");
  EXPECT_EQ(Scores(), "498 441");
  EXPECT_FALSE(Screen().canUndo);
}

TEST_F(Relay, KeysWaitForTheirThrowersTurnAndStrangersHaveNoSay) {
  StartGame("ZEROONE_501 online=Bob,Cy,Di");
  const auto uidOf = [](int index) { return Manager().getOrderPlayer(index)->uid(); };
  const qint64 bob = uidOf(1), cy = uidOf(2), di = uidOf(3), stranger = 77;
  // Bob's pass comes during Ann's turn and must not be used up later as the end of his own. The
  // stranger's uid belongs to nobody in the game, so neither his exit nor his dart may have an
  // effect.
  HandText(bob, "@NextPlayer@RoundIndex=0");
  HandText(stranger, "@ExitGame@");
  HandDart(stranger, "T20");
  PassOwnTurn();
  ASSERT_EQ(Manager().curGameUID(), bob);

  // Bob's 180 has a film; the other phones have gone on meanwhile.
  for (const qint64 uid : {bob, cy, di}) {
    // All nine darts and three passes arrive at once, in the order of the turns. Those of Cy and
    // Di have to be kept until Bob's turn is really over on this phone.
    for (int dart = 0; dart < 3; ++dart) HandDart(uid, uid == bob ? "T20" : uid == cy ? "S2" : "S3");
    HandText(uid, "@NextPlayer@RoundIndex=0");
  }
  // Ann has 501 - 3 and Bob 501 - 180. Cy and Di are unchanged while the film runs; afterwards
  // they come to 501 - 6 = 495 and 501 - 9 = 492.
  EXPECT_EQ(Scores(), "498 321 501 501");
  ASSERT_TRUE(pilot.WaitFor([] { return Manager().IsMainUsersTurn(); }, 60));
  EXPECT_EQ(Scores(), "498 321 495 492");
  EXPECT_FALSE(MessageBox::OnScreen());
}

TEST_F(Relay, ARelayedBackEndsTheFilm) {
  // With this coin Bob throws first, so his score is the first of the two.
  Play("server coin 1");
  StartGame("ZEROONE_501 online=Bob");
  // The third T20 completes a 180 and starts its film, and BACK takes that dart away again. Film
  // and award must go at once, and the turn must accept another dart.
  Play("peer dart T20 T20 T20 BACK ; expect-shown prompt no");
  EXPECT_EQ(Screen().award, "");
  Play("peer dart S1 ; peer next ; until turnNotice 30");
  // Two T20 and the S1 count: 501 - 120 - 1 = 380.
  EXPECT_EQ(Scores(), "380 501");
  EXPECT_TRUE(Manager().IsMainUsersTurn());
}

TEST_F(Relay, RandomGamesEndAlikeWhateverTheDelays) {
  const QStringList darts = {"T20", "T20", "T19", "D20", "D16", "S1", "S19", "T18", "T17", "SB", "DB", "MISS"};
  // Scores alone could agree by chance, so the averages and the round reached are compared too.
  const auto outcome = [this] {
    QString text = Scores();
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      text += ' ' + QString::number(Manager().RecordOf(index)->PPD());
    return text + " in " + QString::number(Manager().curGameRoundIndex());
  };
  for (const QString game : {"ZEROONE_501 out=double bull=2550", "CRICKET_STCRICKET", "ZEROONE_701 out=master bull=5050"}) {
    QList<std::pair<int, QString>> moves;
    StartGame(game + " players=3 rounds=15");
    while (!Game().IsDecided()) {
      // About one move in eight is a takeback, provided the turn has a dart to take back. It may
      // also come at the prompt, when the turn is already full.
      const bool takesBack = Game().DartsThrown() > 0 && Random::Below(8) == 0;
      const QString move = takesBack ? "BACK" : Game().IsTurnOver() ? "|" : darts[Random::Below(int(darts.size()))];
      // The thrower is noted before the move is made, since a pass changes who is up.
      moves << std::pair(Manager().curOrderPlayerIndex(), move);
      Throw(Game().IsTurnOver() ? "PROMPT " + move : move);
    }
    const QString recorded = outcome();
    Game().LeaveGame();
    Play("wait 1");

    StartGame(game + " online=Bob,Cy");
    for (const auto& [index, move] : moves) {
      const qint64 uid = Manager().getOrderPlayer(index)->uid();
      if (uid == Ann()) {
        // Ann's moves are real input and count only in her turn, so the replay waits for it. The
        // moves of the others are handed over without waiting, even while an earlier turn is still
        // being shown.
        ASSERT_TRUE(pilot.WaitFor([] { return Manager().IsMainUsersTurn() && Game().isReadyNextPlayer(); }, 60));
        Throw(Game().IsTurnOver() ? "PROMPT " + move : move);
        continue;
      }
      // One message in four is held up by 0 to 2.9 seconds, so that the darts meet the game in
      // different states.
      if (Random::Below(4) == 0) pilot.Wait(Random::Below(30) / 10.0);
      // A pass is sent as text, while darts and BACK are sent as keys.
      move == "|" ? HandText(uid, "@NextPlayer@RoundIndex=0") : HandDart(uid, move);
    }
    // The last messages may still be queued when the loop ends, so the outcome is compared after
    // the game is decided.
    ASSERT_TRUE(pilot.WaitFor([] { return Game().IsDecided(); }, 60));
    EXPECT_EQ(outcome(), recorded) << game.toStdString();
    Game().LeaveGame();
    Play("wait 1");
  }
}

TEST_F(Relay, TheRoomsBullDecidesWhetherASingleBullFinishes) {
  // The phone's own setting contradicts the room's on purpose. Under the room's rule a single bull
  // is worth 25, giving 501 - 25 = 476; the phone's rule would give 451.
  GlobalGameSetting::Get().singleBull = BULL::TYPE5050;
  StartGame("ZEROONE_501 online=Bob bull=2550");
  for (const auto& player : Manager().OrderPlayers()) EXPECT_EQ(player->setting().bullscore_ingame, BULL::TYPE2550);
  Throw("SB");
  EXPECT_EQ(Scores(), "476 501");
}

TEST_F(Relay, ALinkLostInOnesOwnTurnStopsPlayUntilItIsBack) {
  StartGame("ZEROONE_501 online=Bob");
  Throw("T20 S1 S1 1");
  // The turn is full at 501 - 62 = 439 when the link goes. For 20 seconds it must not pass on, and
  // neither BACK nor OK may move the game.
  Play("network off ; until cutOff ; wait 20");
  Throw("BACK OK");
  EXPECT_EQ(Scores(), "439 501");
  EXPECT_TRUE(Manager().IsMainUsersTurn());
  // Once the link is back the turn ends after all, and Bob's S20 counts as his: 501 - 20 = 481.
  Play("network on ; wait 15 ; expect-shown cutOff no ; peer dart S20");
  EXPECT_EQ(Scores(), "439 481");
}

TEST_F(Relay, ALinkLostWhileSomethingCanBeMissedEndsTheGame) {
  // Two states in which the phones could differ: a dart of Ann's that the server hasn't confirmed,
  // and Bob's turn, in which he may throw unseen. Here the game ends even though the link returns.
  for (const QString before : {"server answer shoot never ; dart T20", "dart S1 S1 S1 ; wait 10"}) {
    StartGame("ZEROONE_501 online=Bob");
    Play(before + " ; network off ; until cutOff ; network on ; until messageBox 30");
    Play("expect messageBox/title \"Online game interrupted\" ; wait 1");
    EXPECT_FALSE(Manager().isStartGame());
    EXPECT_THAT(Play("peer got").toStdString(), HasSubstr("@ExitGame@"));
  }
}

TEST_F(Relay, TheDartThatDecidesTheGameIsSentAgainIfItMayBeLost) {
  // The link comes back either before the ranking is up or after it.
  for (const char* end : {"wait 5", "until ranking 40"}) {
    StartGame("ZEROONE_501 online=Bob");
    // Two turns of 180 leave 141, and T20 T19 take 117 of it. The last 24 are D12, the dart whose
    // answer is withheld.
    for (int turn = 0; turn < 2; ++turn) {
      PassOwnTurn("T20 T20 T20");
      Play("peer dart S1 S1 S1 ; peer next ; until turnNotice 30");
    }
    Play("dart T20 T19 ; wait 1 ; server got");
    Play(QString("server answer shoot never ; dart D12 ; network off ; %1 ; server got ; network on ; wait 15").arg(end));
    EXPECT_THAT(Sent("shoot").toStdString(), HasSubstr(KeyMapMGR::KeyCodeOfName("D12").toStdString()));
    Play("until ranking 40");
  }
}

TEST_F(Relay, WhoLeavesWithoutALinkOrClosesTheAppHasLeftForTheOthersToo) {
  StartGame("ZEROONE_501 online=Bob");
  // The game is left while nothing can be sent, so the exit has to be kept until the link is back.
  Play("peer got ; network off ; until cutOff ; tap leaveGame ; wait 1 ; network on ; wait 15");
  EXPECT_THAT(Play("peer got").toStdString(), HasSubstr("@ExitGame@"));
  StartGame("ZEROONE_501 online=Bob");
  Play("peer got ; restart");
  EXPECT_THAT(Play("peer got").toStdString(), HasSubstr("@ExitGame@"));
}

TEST_F(Relay, ALeaverEndsTheGameOnceAndOnlyWhileItIsUndecided) {
  StartGame("ZEROONE_501 online=Bob");
  // The exit arrives twice. The second must not open another box or add another result.
  Play("peer says @ExitGame@ ; peer says @ExitGame@ ; expect messageBox/text \"Bob has left the game.\"");
  Throw("T20 4");
  EXPECT_EQ(Scores(), "501 501");
  Play("expect-shown messageBox no ; wait 11");
  ASSERT_EQ(Results().size(), 1);
  EXPECT_EQ(Results().at(0)["abortGameUID"].toInteger(), Uid("Bob"));

  StartGame("ZEROONE_501 online=Bob");
  // Puts Ann one T20 away from winning, so that Bob's exit comes after the game is decided. It
  // must then count neither as an abort nor show a box.
  Manager().curGameRecord()->InitScore = Manager().curGameRecord()->CurScore = 60;
  Throw("T20");
  Play("peer says @ExitGame@ ; expect-shown messageBox no");
  WaitForRanking();
  EXPECT_FALSE(Manager().isAbortGame());

  StartGame("ZEROONE_501 online=Bob");
  Play("peer says @ExitGame@ ; until messageBox ; wait 0.5 ; tap CONFIRM ; until ranking 1");
}

TEST_F(Relay, NoDartCountsUntilAllHaveEnteredAndTheWaitCanBeLeft) {
  StartGame("ZEROONE_501 online=Bob intro=on");
  Play("peer lost ; until waitingForPlayers ; expect waitingForPlayers/title \"Waiting for Bob\" ; fits all");
  // Bob isn't in yet, so the hit is refused. The screen shows the hold notice in place of the turn
  // notice.
  EXPECT_FALSE(Manager().DoHit(KeyMapMGR::KeyCodeOfName("T20")));
  Play("expect-shown holdNotice yes ; expect-shown turnNotice no");
  Play("tap leaveGame ; wait 1 ; expect-shown waitingForPlayers no");
  EXPECT_FALSE(Manager().isStartGame());
}

TEST_F(Relay, WhoSaysNothingForAMinuteIsWaitedForOrNot) {
  Play("server coin 1");
  StartGame("ZEROONE_501 online=Bob");
  // Every dart starts the minute anew. The two pauses add up to 100 seconds, but neither reaches
  // 60, so the question comes only after the second has gone on a little longer.
  Play("peer dart S20 ; wait 50 ; peer dart S20 ; wait 50 ; expect-shown messageBox no ; until messageBox");
  // CANCEL means to go on waiting, and gives Bob another full minute. A dart from him while the
  // box is up closes it.
  Play("expect messageBox/title \"No sign of Bob\" ; fits all ; tap CANCEL ; wait 50 ; expect-shown messageBox no");
  Play("until messageBox ; peer dart S20 ; wait 0.5 ; expect-shown messageBox no ; peer next ; until turnNotice 30");
  // In Ann's own turn Bob has nothing to say, so 70 seconds of silence raise no question. Her
  // phone meanwhile keeps sending signs of its own.
  Play("peer got ; wait 70 ; expect-shown messageBox no");
  EXPECT_GE(Play("peer got").count("@EnterGame@"), 3) << "he has a sign of this phone";

  PassOwnTurn();
  Play("until messageBox 90 ; wait 0.5 ; tap SUBMIT ; until ranking ; expect-shown \"No winner\" yes ; wait 11");
  ASSERT_EQ(Results().size(), 1);
  EXPECT_EQ(Results().at(0)["abortGameUID"].toInteger(), 0) << "nobody loses";
}

TEST_F(Relay, WhoNeverEntersIsToldOfToo) {
  StartGame("ZEROONE_501 online=Bob intro=on");
  PilotServer::Get().onUpdate.clear();  // it doesn't tell that his link is gone
  // With no word from the server about his link, only the silence can reveal that Bob isn't
  // coming.
  Play("peer lost ; until waitingForPlayers ; until messageBox 90 ; expect messageBox/title \"No sign of Bob\" ; wait 0.5");
  Play("tap SUBMIT ; until ranking ; expect-shown waitingForPlayers no");
}

TEST_F(Relay, AGameThatTheServerHasLostEndsWithAWord) {
  StartGame("ZEROONE_501 online=Bob");
  // Code 500 is told, but the game goes on after CONFIRM. Code 1 ends it with the ranking.
  Play("server answer shoot 500 ; dart S1 ; until messageBox ; wait 0.5 ; tap CONFIRM ; wait 1 ; expect-shown ranking no");
  Play("server answer shoot 1 ; dart S1 ; until messageBox ; expect messageBox/title \"Online game interrupted\" ; fits all");
  Play("wait 0.5 ; tap CONFIRM ; until ranking ; expect-shown messageBox no");
}

TEST_F(Relay, PlayingTogetherKeepsPartners) {
  Play("peer Bob ; peer partner");
  StartGame("ZEROONE_501 online=Bob");
  // Four rounds of 590 seconds make nearly 40 minutes, with one sign from Bob after each. The
  // partnership has to outlast that, and then 2400 seconds of waiting in his room.
  for (int minutes = 0; minutes < 40; minutes += 10) {
    Play("wait 590");
    HandText(Uid("Bob"), "@EnterGame@");
  }
  EXPECT_TRUE(UserMGR::Inst()->GetPartnerByUid(Uid("Bob")));
  Game().LeaveGame();
  Play(
      "wait 12 ; peer invites gameType=0 ; until messageBox ; wait 0.5 ; tap SUBMIT ; until joinLock ; wait 2400 ; expect-shown "
      "joinLock yes");
  EXPECT_TRUE(UserMGR::Inst()->GetPartnerByUid(Uid("Bob")));
}

TEST_F(Relay, TheServersOwnDartsAndTurnsCountOnlyOnline) {
  const QJsonObject dart = {{"shootingDartsTemp", QJsonArray{QJsonObject{{"points", 20}, {"times", 3}}}}};
  // The same two messages go to a local and an online game. Locally they change nothing; online
  // the 20 x 3 gives 501 - 60 = 441 and the turn goes to the second player.
  for (const auto& [game, scores, thrower] : {std::tuple("players=2", "501 501", 0), std::tuple("online=Bob", "441 501", 1)}) {
    StartGame(QString("ZEROONE_501 ") + game);
    Hand(Rows::shootingDarts, dart);
    Hand(Rows::nextPlayer, {});
    EXPECT_EQ(Scores(), scores);
    EXPECT_EQ(Manager().curOrderPlayerIndex(), thrower);
  }
}

TEST_F(Relay, InBasketballAllPlayAtOnceAndBallsInHandCount) {
  Play("edition basketball ; server coin 1");
  StartGame("APP_Basketball_CountUp_60S online=Bob");
  Throw("DB");
  // Bob's report that he has finished must not end the game for Ann, who still has time left.
  Play("peer dart DB SB ; peer says @ParallelPlayerFinished@PassTime=9.0 ; wait 20");
  Throw("DB DB");
  // DB and SB are worth 3 each here. Bob, first by the coin, has 6 and Ann has 9 with three balls.
  EXPECT_EQ(Scores(), "6 9");
  EXPECT_FALSE(Game().HasWinner());
  Play("wait 40");
  EXPECT_TRUE(Game().HasWinner());
  EXPECT_THAT(Sent("pushMsgToRoomPlayers").toStdString(), HasSubstr("@ParallelPlayerFinished@PassTime=60.0"));
}

TEST_F(Relay, BasketballWaitsForNobodysMenuOrCall) {
  Play("edition basketball");
  StartGame("APP_Basketball_CountUp_60S online=Bob");
  EXPECT_TRUE(Screen().areDartsHeld);
  // The open menu doesn't stop the clock: the hold at the start ends behind it, and the next ball
  // counts. The same goes for a suspended app, which still reports its end at 60.0.
  Play("tap menu ; wait 7");
  EXPECT_FALSE(Screen().areDartsHeld);
  Throw("DB");
  EXPECT_EQ(Scores(), "3 0");
  App::Get().isSuspended = true;
  Play("wait 60");
  EXPECT_THAT(Sent("pushMsgToRoomPlayers").toStdString(), HasSubstr("@ParallelPlayerFinished@PassTime=60.0"));
}

TEST_F(Relay, InTheTargetGameWhoeverIsDoneWaitsAndRanksFirst) {
  Play("edition basketball");
  StartGame("APP_Basketball_Target_20Ball online=Bob");
  Throw("DB");
  Play("expect standing1/figure \"20/20\" ; peer dart DB");
  EXPECT_THAT(Play("text standing1/figure").toStdString(), testing::MatchesRegex("19/20 +· +(29..|3000)"));
  // With the first ball these 19 make Ann's 20, so she is done and has to wait.
  Throw(QString("DB ").repeated(19) + "50");
  Play("peer dart DB ; wait 50 ; expect waitNotice \"Waiting for Bob\"");
  EXPECT_FALSE(Game().HasWinner());
  // Bob rests from his second ball on. After a minute without another one he is out of the game,
  // and Ann ranks first.
  Play("until winner 30 ; wait 4 ; expect-shown winner yes ; wait 2 ; expect-shown ranking yes");
  EXPECT_EQ(Ranking(), "0 1");
}

// Also when the link is only silent, and this phone can't know yet.
TEST_F(Relay, InBasketballNobodyWinsWhereThisPhonesLinkIsGone) {
  Play("edition basketball");
  for (const char* loss : {"network off", "server silent"}) {
    StartGame("APP_Basketball_CountUp_60S online=Bob");
    Throw("DB");
    // The link goes after 40 of the 60 seconds. The clock runs on to its end, and the ranking
    // comes without a winner.
    Play(QString("wait 40 ; peer dart SB ; %1 ; wait 5 ; expect-shown ranking no ; until ranking 30").arg(loss));
    Play("expect-shown \"No winner\" yes ; expect messageBox/title \"Online game interrupted\" ; network on ; wait 15");
    EXPECT_FALSE(GameRecordMGR::Inst()->game_finished) << loss;
  }
}

TEST_F(Relay, InTheTargetGameWhoRestsForAMinuteOnceSomebodyIsDoneThrowsNoMore) {
  Play("edition basketball ; server coin 1");
  StartGame("APP_Basketball_Target_20Ball online=Bob");
  // Bob's finish starts a minute for Ann. She throws 50 seconds into it, which starts another, so
  // 50 seconds later nothing is decided and the winner follows within 12.
  Play("wait 70 ; peer dart DB ; peer says @ParallelPlayerFinished@PassTime=71.0 ; wait 50");
  Throw("DB 50");
  EXPECT_FALSE(Game().HasWinner()) << "each ball gives another minute";
  Play("until winner 12 ; until ranking");
  EXPECT_EQ(Ranking(), "0 1");
  EXPECT_THAT(Sent("pushMsgToRoomPlayers").toStdString(), HasSubstr("PassTime=2592000.0")) << "as on his phone";
}

TEST_F(Relay, SomebodyWhoAsksToJoinGetsTheAnswer) {
  // Starts empty, so the check at the end also fails if the callback isn't called at all.
  std::optional<bool> answer;
  Uncalled::OnRecvRequestAddPartyUser("Cy", GAME_TYPE::ZEROONE_501, [&](bool agrees) { answer = agrees; });
  Play("until messageBox ; expect messageBox/text \"Cy would like to join your game (501)\" ; wait 0.5 ; tap SUBMIT");
  EXPECT_EQ(answer, true);
}

}  // namespace
