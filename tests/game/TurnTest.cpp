/*
 * Plays short games from strings of words and checks whose turn it is, how many darts are thrown,
 * the scores, and when films, prompts and sounds come. Start sets the rules and starts the game,
 * Throw plays the words, with a number letting that many seconds pass, and Now and Scores tell
 * what came of it. Steps within a test go on from the state the last one left, so their order and
 * waits matter.
 */
#include <QDir>
#include "board/input/KeyMapMGR.h"
#include "diagnostics/uncalled/GameRecordQueries.h"
#include "engine/Random.h"
#include "engine/media/VideoPlayer.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "players/UserMGR.h"
#include "scenes/TestGame.h"
#include "support/GameTest.h"

namespace {

class Turns : public GameTest {
protected:
  // The rules are static and outlast a test, so each start sets them anew, and before StartGame,
  // so that the new game finds them.
  void Start(const QString& settings, TestGame::Rules rules = {}) {
    TestGame::rules = rules;
    StartGame("ZEROONE_301 scene=Checks/BareTestGame " + settings);
  }
  QString Now() const {
    return QString("round %1 player %2 darts %3")
        .arg(Manager().curGameRoundIndex())
        .arg(Manager().curOrderPlayerIndex())
        .arg(Game().DartsThrown());
  }
};

// In 2v2 one partner of each side throws per round and both get the points: in "S1 | S2 | S3 | S4"
// players 0, 2, 1 and 3 throw, which gives the sides 1+3=4 and 2+4=6.
TEST_F(Turns, KeysLeadToTheRightTurn) {
  // A pass fills the turn with scoreless darts that BACK takes off singly, so "S1 | | BACK" leaves
  // player 1 two darts. BOUNCE takes the points but keeps the dart; with no dart left to bounce it
  // adds a scoreless one, as in "S5 BOUNCE BOUNCE".
  const struct {
    // In the rows on skipping, player 0's D1 puts player 1 out, so "D1 |" leads to player 2.
    // Undoing that dart brings player 1 back into the order.
    const char *players, *keys, *now, *scores;
  } cases[] = {
      {"2", "S1 S2 S3 S4", "round 0 player 0 darts 3", "6 0"},
      {"2", "S1 S2 S3 PROMPT OK 3.4 S5", "round 0 player 1 darts 1", "6 5"},
      {"2", "S1 S2 S3 OK S5 3.2 S5", "round 0 player 1 darts 0", "6 0"},  // not during the animation
      {"2", "S1 S2 S3 OK 3.4 S1 S1 S1 2.2", "round 0 player 1 darts 3", "6 3"},
      {"2", "S1 | S2 | S3", "round 1 player 0 darts 1", "4 2"},
      {"1", "S1 | S2", "round 1 player 0 darts 1", "3"},
      {"2v2", "S1 | S2 | S3 | S4", "round 1 player 3 darts 1", "4 4 6 6"},
      // Back.
      {"2", "BACK", "round 0 player 0 darts 0", "0 0"},
      {"2", "S1 S2 BACK", "round 0 player 0 darts 1", "1 0"},
      {"2", "S1 S2 S3 2 BACK", "round 0 player 0 darts 3", "6 0"},
      {"2", "S1 S2 S3 PROMPT BACK 10", "round 0 player 0 darts 2", "3 0"},
      {"2", "S1 S2 S3 | BACK", "round 0 player 0 darts 2", "3 0"},
      {"2", "S1 | S2 S3 | BACK", "round 0 player 1 darts 2", "1 5"},
      {"2", "S1 | | BACK", "round 0 player 1 darts 2", "1 0"},
      {"2v2", "S1 | S2 S3 | BACK", "round 0 player 2 darts 2", "1 1 5 5"},
      {"2v2", "S1 | S2 | S3 S4 | BACK BACK BACK BACK BACK BACK", "round 0 player 2 darts 0", "1 1 0 0"},
      // Bounce-out.
      {"2", "BOUNCE", "round 0 player 0 darts 1", "0 0"},
      {"2", "S5 S7 BOUNCE", "round 0 player 0 darts 2", "5 0"},
      {"2", "S5 BOUNCE BOUNCE", "round 0 player 0 darts 2", "0 0"},
      {"2", "S5 S7 BACK BOUNCE", "round 0 player 0 darts 1", "0 0"},
      {"2", "S1 S2 S3 BOUNCE PROMPT", "round 0 player 0 darts 3", "3 0"},
      {"2", "S1 S2 S3 PROMPT BOUNCE", "round 0 player 1 darts 0", "3 0"},
      {"2", "S1 S2 S3 OK BOUNCE 4", "round 0 player 1 darts 0", "6 0"},
      {"2", "S1 S2 BOUNCE S3 | BACK", "round 0 player 0 darts 2", "1 0"},
      {"2v2", "S5 S7 BOUNCE", "round 0 player 0 darts 2", "5 5 0 0"},
      // OK in the middle of a turn.
      {"2", "S5 OK 0.1", "round 0 player 0 darts 2", "5 0"},
      {"2", "S5 OK 0.3", "round 0 player 1 darts 0", "5 0"},
      {"2", "S5 S5 OK 0.4", "round 0 player 0 darts 2", "10 0"},
      {"2", "S5 S5 OK S5 10", "round 0 player 1 darts 0", "15 0"},
      {"2", "S5 OK BACK 10", "round 0 player 0 darts 1", "5 0"},
      // Who is out is skipped, by an undo too.
      {"3", "D1 |", "round 0 player 2 darts 0", "2 0 0"},
      {"3", "S1 D1 | BACK BACK S1 |", "round 0 player 1 darts 0", "2 0 0"},
      {"2", "S1 D1 | S3 | BACK BACK BACK BACK BACK", "round 0 player 0 darts 1", "1 0"},
      {"2v2", "S1 | D2 | S1 | S1 | S1 |", "round 3 player 1 darts 0", "3 3 5 5"},
  };
  for (const auto& [players, keys, now, scores] : cases) {
    SCOPED_TRACE(keys);
    Start(QString("players=") + players);
    Throw(keys);
    EXPECT_EQ(Now(), now);
    EXPECT_EQ(Scores(), scores);
  }
}

TEST_F(Turns, RandomGamesWithUndosLeaveNoTrace) {
  for (const char* players : {"1", "2", "3", "4", "2v2"})
    for (int game = 0; game < 6; ++game) {
      Start(QString("rounds=8 players=") + players, {.goal = 300});
      ExpectUndosLeaveNoTrace({"S1", "S5", "S20", "T20", "T20", "DB", "MISS", "MISS", "S3", "D20", "T19", "D1"}, 120);
    }
}

// Whatever is pressed, and whenever: the prompt comes for a turn that is over and for no other.
TEST_F(Turns, NoKeysAtAnyMomentMakeATurnHang) {
  const QStringList words = {"T20", "T20", "S1", "MISS", "BACK", "BACK", "OK", "BOUNCE", "0.1", "0.4", "1", "2.2", "3.4"};
  for (int game = 0; game < 60; ++game) {
    Start(game % 2 ? "players=2" : "players=2v2", {.goal = 200});
    QString played;
    for (int step = 0; step < 30; ++step) {
      const QString word = words[Random::Below(int(words.size()))];
      // Noted even if the next line holds the word back, so a failure lists all words drawn, not
      // just those thrown.
      played += ' ' + word;
      if (Manager().EnableDoHit()) Throw(word);
    }
    // Long enough for animations and the change of player to run out, so the checks see a game at
    // rest.
    pilot.Wait(15);
    if (!Manager().isStartGame()) continue;
    ASSERT_TRUE(Manager().EnableDoHit() && Game().isReadyNextPlayer()) << played.toStdString();
    ASSERT_EQ(Screen().isPromptShown.value(), Game().IsTurnOver()) << played.toStdString();
  }
}

// Counted from the third dart, the prompt is missing at 2.0 seconds and there at 2.2. With
// prompt=6 the turn still stands at 7.9 and has passed at 8.2, so the countdown starts with the
// prompt.
TEST_F(Turns, ThePromptComesAfterTwoSecondsAndMayEndByItself) {
  Start("prompt=6");
  Throw("S1 S1 S1 2");
  EXPECT_FALSE(Screen().isPromptShown);
  Throw("0.2");
  EXPECT_TRUE(Screen().isPromptShown);
  Throw("5.7");
  EXPECT_EQ(Now(), "round 0 player 0 darts 3");
  Throw("0.3");
  EXPECT_EQ(Now(), "round 0 player 1 darts 0");
  Throw("3.4 S1 S1 S1 PROMPT BACK 20");
  EXPECT_EQ(Now(), "round 0 player 1 darts 2") << "an undo stops the countdown";
}

// Ten seconds would outlast the countdown of 2, but the open menu holds the turn, so the undo
// still reaches it. The first player is a human, then a robot.
TEST_F(Turns, ThePromptWaitsForWhoHasOpenedTheMenuToUndo) {
  for (const char* players : {"players=2", "players=2 robots=3,0"}) {
    StartGame(QString("ZEROONE_501 prompt=2 ") + players);
    if (QString(players).contains("robots"))
      Play("until prompt 30");
    else
      Throw("S1 S1 S20 PROMPT");
    Play("tap menu ; wait 10");
    EXPECT_EQ(Now(), "round 0 player 0 darts 3");
    Play("tap BACKONEDART ; wait 1");
    EXPECT_EQ(Now(), "round 0 player 0 darts 2");
  }
  // Goes on with the robot game of the last pass, where the undone dart is thrown again. Once the
  // menu closes, the turn passes after 0.8 to 1.2 seconds, not a whole new countdown.
  Throw("PROMPT");
  Play("tap menu ; wait 10 ; key escape ; wait 0.8");
  EXPECT_EQ(Manager().curOrderPlayerIndex(), 0);
  Play("wait 0.4");
  EXPECT_EQ(Manager().curOrderPlayerIndex(), 1);
}

TEST_F(Turns, AFilmComesBeforeThePromptAndOKOnlyCutsItShort) {
  Start("");
  Throw("T20 T20 T20 1.7");
  EXPECT_EQ(Screen().award.value(), "Ton80");
  EXPECT_TRUE(Screen().isAwardFilmShown);
  for (const bool isMute : {true, false}) {
    GlobalPlaySoundsSystem::MuteSounds(isMute);
    EXPECT_EQ(Screen().awardFilm->Volume() == 0, isMute);
  }
  // BACK takes no dart during the film: the film plays on and the prompt still comes for a full
  // turn.
  Throw("BACK 4.5");
  EXPECT_TRUE(Screen().isAwardFilmShown && !Screen().isPromptShown);
  Throw("1.2");
  EXPECT_TRUE(!Screen().isAwardFilmShown && Screen().isPromptShown);

  Throw("| DB DB DB 2 OK");
  EXPECT_EQ(Screen().award.value(), "ThreeInTheBlack");
  EXPECT_FALSE(Screen().isAwardFilmShown);
  Throw("0.7");
  EXPECT_TRUE(Screen().isPromptShown);
  EXPECT_EQ(Now(), "round 0 player 1 darts 3");

  Throw("| T20 T20 T20 | 10");
  EXPECT_FALSE(Screen().isAwardFilmShown || Screen().isPromptShown) << "a film that was still to come goes with its turn";
}

// The first two rows both score 26, but only the turn cut short by the pass is still being called
// at nextPlayer. An empty turn has nothing to call, and DoBack silences the voice.
TEST_F(Turns, TheScoreIsCalledAlsoWhereOKHasEndedTheTurn) {
  const SoundTrack& voice = SystemAudioTrackPlayer::Inst()->Voice;
  for (const auto& [darts, isHeard] : {std::pair{"S20 S6 |", true}, {"S20 S5 S1 |", false}, {"|", false}}) {
    StartGame("ZEROONE_501");
    for (const QString& word : QString(darts).split(' '))
      word == "|" ? Manager().DoPassTurn() : void(Manager().DoHit(KeyMapMGR::KeyCodeOfName(word)));
    pilot.WaitUntil("nextPlayer");
    EXPECT_EQ(voice.IsPlaying(), isHeard) << darts;
    Game().HideNotices();
    Game().DoBack();
    EXPECT_FALSE(voice.IsPlaying()) << darts;
  }
}

// The file lies where the player's film is looked up. The prompt has to come within 2.3 seconds,
// when an intact film would still be running.
TEST_F(Turns, ADamagedFilmIsPassedOver) {
  Start("");
  const QString film = Manager().getOrderPlayer(0)->userInfo->getAnimationURL("Ton80.mp4");
  QDir().mkpath(QFileInfo(film).path());
  QFile file(film);
  ASSERT_TRUE(file.open(QFile::WriteOnly) && file.write("no film"));
  file.close();
  Throw("T20 T20 T20 2.3");
  EXPECT_TRUE(Screen().isPromptShown);
  TakeError("Ton80");
}

// A bounce one second after the last dart still turns 180 into 120 and takes the win away. Once
// the turn is passed, BOUNCE and BACK no longer change the result.
TEST_F(Turns, AWinWaitsForItsFilmAndCanStillBounceOut) {
  Start("", {.goal = 180});
  Throw("T20 T20 T20 1 BOUNCE PROMPT");
  EXPECT_FALSE(Game().HasWinner());
  Throw("| T20 T20 T20 |");
  EXPECT_TRUE(Game().HasWinner()) << "the next-player button doesn't lose a win";
  Throw("BOUNCE BACK | 0.6");
  EXPECT_EQ(Screen().winners.value().value(0), 1);
  WaitForRanking();
  EXPECT_EQ(Scores(), "120 180");
}

TEST_F(Turns, TheRoundLimitEndsTheGame) {
  Start("players=3 rounds=2");
  Throw("S1 | S5 | S5 | S1 | MISS | MISS");
  EXPECT_EQ(Screen().nextSide, -1);
  Throw("| T20 BOUNCE");
  WaitForRanking();
  EXPECT_EQ(Scores(), "2 5 5");
  EXPECT_EQ(Ranking(), "1 2 0") << "equal records keep the throwing order";
}

TEST_F(Turns, WhenAllAreOutTheWinnerIsShown) {
  Start("rounds=0");
  Throw("D1 D2 |");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "0 1");
}

// At 3:3 the limit rises to 2. BACK takes player 1's third dart and the added round with it, so S2
// makes it 4:3 and the game ends after one round.
TEST_F(Turns, ADrawAddsARoundThatAnUndoTakesBack) {
  Start("", {.rounds = 1, .draws = true});
  Throw("S1 S1 S1 | S1 S1 S1");
  EXPECT_EQ(Manager().roundLimit(), 2);
  Throw("| BACK");
  EXPECT_EQ(Manager().roundLimit(), 1);
  Throw("S2");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
}

TEST_F(Turns, OKFillsATurnOfAnyLength) {
  Start("", {.dartsPerTurn = 10});
  Throw("S1 S1 S1 S1 OK 2");
  EXPECT_EQ(Now(), "round 0 player 1 darts 0");
  EXPECT_EQ(Manager().RecordOf(0)->TotalVaildHits(), 10);
}

// A clock running on during the pause would add calls to the list. After the pause 1 follows 2, so
// the time left is kept, not started anew.
TEST_F(Turns, APauseKeepsTheTimeOfATurn) {
  Start("", {.secondsPerTurn = 4});
  auto& game = static_cast<TestGame&>(Game());
  Throw("2.1");
  game.PauseTimeOutForNextPlayer();
  Throw("30");
  EXPECT_EQ(game.clockCalls.join(' '), "3 2");
  game.ResumeTimeOutForNextPlayer();
  Throw("30");
  EXPECT_EQ(game.clockCalls.join(' '), "3 2 1 over");
}

// One dart ends the exchange of players, even when undone. The restart comes right after three
// T20, and the wait and BACK show that nothing pending reaches the new game.
TEST_F(Turns, ARestartForgetsTheGameSoFar) {
  Start("");
  EXPECT_TRUE(Game().Check_OpenChangePlayerOrInOption_InGame().exchangePlayer);
  const QString fresh = Snapshot();
  Throw("S1 BACK");
  EXPECT_FALSE(Game().Check_OpenChangePlayerOrInOption_InGame().exchangePlayer);
  Throw("S1 | T20 T20 T20");
  Game().RestartGame();
  Throw("10 BACK");
  EXPECT_EQ(Snapshot(), fresh);
}

// Partners follow a swap between teams: 0 and 3 change A with D, so B and C change too, giving
// DCBA. Within a team only those two move; the same place twice, or place 4 of 0 to 3, changes
// nothing.
TEST_F(Turns, TeamsChangePlacesTogether) {
  const struct {
    int from, to;
    const char* order;
  } cases[] = {{0, 2, "CDAB"}, {3, 1, "CDAB"}, {0, 3, "DCBA"}, {1, 2, "DCBA"}, {0, 1, "BACD"}, {1, 1, "ABCD"}, {0, 4, "ABCD"}};
  for (const auto& [from, to, order] : cases) {
    Start(QString("players=2v2 names=A,B,C,D swap=%1,%2").arg(from).arg(to));
    QString names;
    for (const auto& player : Manager().OrderPlayers()) names += player->name();
    EXPECT_EQ(names, order);
  }
}

// Four players have 4!=24 orders. If these are equally likely, 400 draws miss one about once in a
// million runs.
TEST_F(Turns, EveryOrderCanBeDrawn) {
  Start("players=4");
  QSet<QList<qint64>> orders;
  for (int draw = 0; draw < 400; ++draw) {
    Manager().OrderGamePlayer();
    QList<qint64> uids;
    for (const auto& player : Manager().OrderPlayers()) uids << player->uid();
    orders << uids;
  }
  EXPECT_EQ(orders.size(), 24);
}

// The 60 goes to the player at place 1 though player 0's turn is closed. An unknown uid or key is
// refused and leaves no entry in parallelCalls.
TEST_F(Turns, AParallelDartGoesToItsPlayerAndLeavesTheTurnAlone) {
  Start("");
  const qint64 other = Manager().getOrderPlayer(1)->uid();
  const QString triple20 = KeyMapMGR::KeyCodeOfName("T20");
  Throw("S5");
  Game().CloseTurn();  // the time is up here, but not yet over there

  EXPECT_TRUE(Manager().OnHitForParallel(other, 7, 12.5, triple20));
  EXPECT_FALSE(Manager().OnHitForParallel(4711, 8, 13, triple20));
  EXPECT_FALSE(Manager().OnHitForParallel(other, 8, 13, "no key"));
  EXPECT_EQ(static_cast<TestGame&>(Game()).parallelCalls.join(", "), "dart 7 at 12.5, animation, effect, sound, screen");
  EXPECT_EQ(Scores(), "5 60");
  EXPECT_EQ(Now(), "round 0 player 0 darts 1");
}

// The second EndRoundData finds the turn full and adds nothing: one dart and two fillers stay 3.
// The kind shows only in the filler's flags, and PASS sets neither.
TEST_F(Turns, ATurnCanBeFilledUpByItsKindOfEnd) {
  const std::tuple<EndRoundType, bool, bool> kinds[] = {
      {EndRoundType::PASS, false, false}, {EndRoundType::TIMEOUT, true, false}, {EndRoundType::OVER, false, true}};
  for (const auto& [kind, isTimeOut, isMiss] : kinds) {
    Start("");
    Throw("S5");
    for (int time = 0; time < 2; ++time) Manager().EndRoundData(Manager().curGameUID(), kind);
    EXPECT_EQ(Now() + ' ' + Scores(), "round 0 player 0 darts 3 5 0");
    const HitData& last = *Game().CurrentRound().LastValidHit();
    EXPECT_TRUE(last.isTimeOut == isTimeOut && last.isMiss == isMiss && last.keyCode.isEmpty()) << int(kind);
  }
}

// Records finish in index order, so the number finished is also the index of the next. Of three
// players, exactly one is left only after the second pass.
TEST_F(Turns, AllButOneHaveFinished) {
  Start("players=3");
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  for (const bool isOneLeft : {false, true, false}) {
    const int done =
        int(std::ranges::count_if(records.GetGameRecordsByIndex(), [](const auto& of) { return Uncalled::isFinished(*of); }));
    Manager().RecordOf(done)->AddHit(std::make_shared<HitData>());
    Manager().RecordOf(done)->GetLastRound()->LastValidHit()->isGameFinish = true;
    EXPECT_EQ(Uncalled::CheckPlayersFinishedGame(), isOneLeft) << done + 1;
  }
}

// Player 0 is the main user. The fourth dart and both BACKs change nothing, so 1+2+3=6 stays, and
// S5 is ignored in the other player's turn. S7 comes in through OnHit, scores for player 1 and
// isn't told to the room.
TEST_F(Turns, TheRoomHearsOnlyOfDartsThatCount) {
  struct Room : RoomLink {
    void DartThrown(qint64, int hitIndex, double, const QString& keyCode) override {
      told << QString::number(hitIndex) + KeyMapMGR::GetKeyMapObjByKeyCode(keyCode)->name;
    }
    void TurnPassed(int) override { told << "next"; }
    QStringList told;
  } room;
  QObject owner;
  Service<RoomLink>::Provide(&owner, &room);
  Start("");
  UserMGR::Inst()->SetMainUser(Manager().getOrderPlayer(0)->userInfo);
  Manager().getGameParam().gameMode = GAME_MODE::VYD_ONLINE;

  Throw("BACK S1 S2 S3 S4 BACK 12 S5");
  EXPECT_EQ(room.told.join(' '), "0S1 1S2 2S3 next");
  Manager().OnHit(KeyMapMGR::KeyCodeOfName("S7"));
  EXPECT_EQ(Scores(), "6 7");
  EXPECT_EQ(room.told.size(), 4);
}

}  // namespace
