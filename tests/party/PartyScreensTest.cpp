/*
 * Plays whole party games through the real scenes and checks what the players see and hear. Most
 * tests drive the game in two ways: Play runs a script of taps, darts and waits with the usual
 * pauses, while Rush feeds darts straight to PartyGame to reach a position quickly. The outcome is
 * then read from the screen state, the player slots, the global match data or the sounds gathered
 * since the last TakeSounds. Several tests also act as the service, raising events or writing
 * properties that the engine itself would not produce. Order matters throughout, as each script
 * continues from the position the one before it left.
 */
#include <gmock/gmock.h>
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "engine/Scenes.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "game/setup/match/MatchSeries.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/PartyProtocol.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyGame.h"
#include "remoting/objects/Protocol.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/GameTest.h"

namespace {

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;

class PartyScreensTest : public GameTest {
protected:
  // Asks for the instance on every call, so it also finds the new screen after a test has unloaded
  // and reloaded the scene.
  static GameScreenState& Party() { return *PartyGame::Inst()->Screen(); }
  static GamePlayerInfomation& Player(int index) { return AwardHandler::Inst()->Slots()[index]; }
  // Takes button names such as BACK as well as fields, and reaches the game at once, even while it
  // is changing players.
  static void Hit(const QString& name) { PartyGame::Inst()->DoHit(KeyMapMGR::KeyCodeOfName(name)); }

  // Without the waits: "|" passes the turn, with misses for the darts left.
  void Rush(const QString& words) {
    for (const QString& word : words.split(' ', Qt::SkipEmptyParts)) {
      // In an open turn the first DoNextPlayer only fills up with misses and ends the turn; the
      // call below then hands over. So "T20 |" calls it twice, but "S1 S1 S1 |" once, because the
      // third dart has already ended the turn.
      if (word == "|" && !Party().isTurnOver) {
        PartyGame::Inst()->DoNextPlayer();
        pilot.Wait(0.1);
      }
      word == "|" ? PartyGame::Inst()->DoNextPlayer() : Hit(word);
      // A notice left standing would hold up the next word, so each one is cleared before going
      // on.
      PartyGame::Inst()->HideNotices();
      pilot.Wait(0.1);
    }
  }

  // Reads the properties through the meta-object, so a property added later is compared without a
  // change here. Index 0 is QObject's own objectName, which says nothing about the game.
  static QVariantMap ShownBy(const QObject& state, const QStringList& but) {
    QVariantMap shown;
    for (int index = 1; index < state.metaObject()->propertyCount(); ++index)
      if (const QMetaProperty member = state.metaObject()->property(index); !but.contains(member.name()))
        shown[member.name()] = member.read(&state);
    return shown;
  }
  // Puts the screen itself at index 0 and side n at index n + 1. Properties that hold objects or
  // may rightly differ between the two kinds of game are left out by name.
  static QList<QVariantMap> AllShown(const GameScreenState& screen) {
    // The engine can't reopen a turn, so there is no undo at the start of one.
    QList<QVariantMap> all = {ShownBy(
        screen, {"players", "sides", "awardFilm", "roundHeads", "canUndo", "background", "showsRuleSigns", "roundMarks"})};
    for (int side = 0; side < screen.sideCount; ++side) all << ShownBy(screen.Side(side), {"photo", "roundWords", "average"});
    // Averages are compared as whole hundredths, so 30.001 and 30.004 both become 3000 and
    // rounding noise in the floating point values does not count as a difference.
    for (int side = 0; side < screen.sideCount; ++side) all[side + 1]["average"] = qRound(100 * screen.Side(side).average);
    return all;
  }
};

TEST_F(PartyScreensTest, ATurnBeginsAsInALocalGame) {
  for (const auto& [game, darts] : {std::pair{"ZEROONE_501 out=double bull=2550", "T20 S5 SB | D16 | T20 T19 S1 |"},
                                    {"CRICKET_STCRICKET", "T20 T20 S3 | S20 T20 D19 | T20 SB |"},
                                    {"COUNTUP_STANDARD", "T20 S5 SB | D16 |"}}) {
    StartGame(QString(game) + " names=Ann,Bob");
    Throw(darts);
    const QList<QVariantMap> local = AllShown(Screen());
    Play(QString("game %1 names=Ann,Bob path=party").arg(game));
    // The last "|" is cut off because Rush would hide the notices. That hand-over goes through
    // Play instead, which stops at the turn notice.
    Rush(QString(darts).chopped(1));
    // Three darts bring the prompt by themselves. After fewer, as with the lone D16 of the
    // count-up game, one OK must first fill the turn with misses.
    Play(Party().isTurnOver ? "until prompt" : "dart OK ; until prompt");
    Play("dart OK ; until turnNotice");
    const QList<QVariantMap> party = AllShown(Party());
    for (int part = 0; part < local.size(); ++part)
      for (const auto& [name, value] : local[part].asKeyValueRange())
        EXPECT_TRUE(party[part][name] == value) << game << ' ' << part << ' ' << qPrintable(name);
  }
}

TEST_F(PartyScreensTest, AWonGameIsLeftForItsRankingWithoutAQuestion) {
  // 181 less 121 leaves 60. The second player then misses three times, and T20 brings the first
  // player to exactly 0.
  Play("game ZEROONE_301 path=party points=181 ; dart T20 T20 S1 ; until prompt ; dart OK ; until turnNotice");
  Play("dart OK ; until prompt ; dart OK ; until turnNotice ; dart T20");
  // The exit leads straight to the ranking here; a confirmation would need a tap on SUBMIT, and
  // the script would stop short of the ranking.
  Play("board off ; until boardLost ; tap EXITGAME ; until ranking");
}

TEST_F(PartyScreensTest, ABustShowsOnceAndAtOnce) {
  Play("game ZEROONE_301 path=party points=181");
  // The first turn leaves 181 - 120 = 61, and after the other player's misses T20 leaves 1, so S5
  // must bust.
  Rush("T20 T20 | | T20");
  QList<int> scores;
  // The notifier lasts only as long as this object, so it has to be kept. It records each change,
  // and a score that passed through an intermediate value before returning to 61 would show up as
  // a second entry.
  const QPropertyNotifier watch = Party().Side(0).score.addNotifier([&] { scores << Party().Side(0).score; });
  // Drops the sounds of the darts before, so that the exact match below sees those of S5 alone.
  TakeSounds();
  Hit("S5");
  EXPECT_THAT(scores, ElementsAre(61));
  EXPECT_THAT(Party().darts.value(), ElementsAre("T20", "5"));
  EXPECT_THAT(TakeSounds(), ElementsAre("SealingSound"));
  // Undoing the bust takes back only S5: the score returns to 1, not to 61, and the T20 that stays
  // must not sound as if it had been thrown again.
  Play("until prompt ; dart BACK ; expect-shown prompt no");
  EXPECT_FALSE(Party().isBust);
  EXPECT_THAT(Party().darts.value(), ElementsAre("T20"));
  EXPECT_EQ(Party().Side(0).score.value(), 1);
  EXPECT_THAT(TakeSounds(), AllOf(Contains("BackOneDartClip"), Not(Contains("HitTriple20Clip"))));
}

TEST_F(PartyScreensTest, ABustThatAServiceCallsAfterItsDartShows) {
  Play("game BULLHUNTER_2550 path=party");
  Rush("S5");
  TakeSounds();
  const Remoting::Lifetime once;
  // S5 is already on the screen when the service reports the crash, so the bust has to start from
  // the event alone.
  Client::Instance()->User->BullHunterProvider.OnSupply(once, [](const auto& game) { game->CrashDartsEvent.Raise(); });
  pilot.Wait(0.3);
  EXPECT_GT(Party().bustStage.value(), 0);
  EXPECT_THAT(TakeSounds(), ElementsAre("SealingSound"));
}

// The engine in the app sends none of these.
TEST_F(PartyScreensTest, ASuggestedDartThatNoBoardHasIsNotLit) {
  Play("game ZEROONE_301 path=party points=181");
  const Remoting::Lifetime once;
  Client::Instance()->User->ZeroOneProvider.OnSupply(once, [&](const auto& game) {
    // A triple of field 25 does not exist. Behind a valid D20 it leaves that dart lit, but in
    // front it leaves nothing lit, even though D20 follows. The last case has a multiplier whose
    // product with 20 does not fit an int.
    for (const auto& [darts, lit] : {std::pair{QList<Data::Dart>{{20, 2}, {25, 3}}, QStringList{"20", "D20"}},
                                     {{{25, 3}, {20, 2}}, {}},
                                     {{{0, 1}}, {}},
                                     {{{20, 2147483647}}, {}}}) {
      game->SuggesteDartEvent.Raise(darts);
      pilot.Wait(0.1);
      EXPECT_EQ(Party().litFields.value(), lit);
      EXPECT_EQ(Party().aims.value(), lit.isEmpty() ? QStringList() : QStringList{"D20"});
    }
  });
}

TEST_F(PartyScreensTest, ABustThatAServiceDoesNotCloseEndsWithTheTurn) {
  Play("game ZEROONE_301 path=party");
  const Remoting::Lifetime once;
  Client::Instance()->User->ZeroOneProvider.OnSupply(once, [](const auto& game) {
    // Only the record says that the dart crashed; no crash event follows to finish the bust.
    Data::Record dart(AwardHandler::FindCurrentPlayer()->PartyId);
    dart.Crash = true;
    game->AddZeroOneRecordEvent.Raise(dart);
  });
  // The first OK ends the turn and the second passes it. The next player must start clean: 301 -
  // 60 = 241, with a single dart shown.
  Play("dart OK OK ; until turnNotice ; dart T20 ; expect score 241");
  EXPECT_FALSE(Party().isBust);
  EXPECT_THAT(Party().darts.value(), ElementsAre("T20"));
}

TEST_F(PartyScreensTest, ARoundLimitThatNoScreenCanShowIsHeldInBounds) {
  // Held for the whole test, as the serializer used in the handler is a reference into it.
  const std::shared_ptr<const Remoting::Protocol> protocol = Data::PartyProtocol();
  for (const auto& [sent, held] : {std::pair{-1, 0}, {2147483647, 999}}) {
    Play("game ZEROONE_301 path=party");
    const Remoting::Lifetime once;
    Client::Instance()->User->PartyViewProvider.OnSupply(once, [&](const auto& party) {
      const Remoting::Serializer& wire = protocol->serializer;
      // Writes the property by its wire name into the client's proxy, as if the service had sent
      // it, which gets past any check on the service's side. The cast to a reference throws if the
      // supplied object is not a proxy.
      Data::IPartyView::Info()
          .Find(Remoting::MemberInfo::Kind::Property, "MaxRounds")
          ->write(dynamic_cast<Remoting::Ghost&>(*party), wire, wire.Serialize(sent));
    });
    // The limit is in place before the scene loads again, so the new screen starts with the
    // extreme value.
    Scenes::Get().Unload(SceneNames::partyGame);
    Load(SceneNames::partyGame);
    EXPECT_EQ(Party().roundLimit.value(), held);
    // A dart and the data page show that the game still runs with the limit held at 0 or 999.
    Play("dart OK ; dart T20 ; expect score 241 ; tap menu ; tap GAMEDATA ; wait 1");
  }
}

TEST_F(PartyScreensTest, ADartThatComesTooEarlySaysSoOnBothPaths) {
  for (const char* path : {"", " path=party"}) {
    SCOPED_TRACE(path);
    Play(QString("game ZEROONE_501%1 ; dart S1 S1 S1 ; until prompt ; dart OK ; until nextPlayer").arg(path));
    Play("expect-shown dartRefused no");
    TakeSounds();
    // Both keys come while the next player is being announced. Only the refusal may follow: BACK
    // must not reopen the old turn and T20 must not count for anyone.
    Play("dart BACK T20 ; expect dartRefused \"Don’t throw yet\"");
    EXPECT_THAT(TakeSounds(), Contains("TooEarly"));
    // A score of 501 proves that the early T20 was dropped, and the same dart after the notice
    // gives 441. The message has to be gone by then too.
    Play("until turnNotice ; wait 1 ; expect-shown dartRefused no ; expect score 501 ; dart T20 ; expect score 441");
    EXPECT_THAT(TakeSounds(), Not(Contains("TooEarly")));
    // The next change of players must not bring back the old refusal.
    Play("dart S1 S1 ; until prompt ; dart OK ; until nextPlayer ; expect-shown dartRefused no");
  }
}

TEST_F(PartyScreensTest, TheRulesPageTellsTheEnginesRules) {
  // The two bull games differ only in the value of the outer bull, so a text shared between them
  // would fail one of the two cases.
  for (const auto& [game, words] : {std::pair{"COUNTUP_CRICKET", "in every round"},
                                    {"BULLHUNTER_2550", "the outer one 25"},
                                    {"BULLHUNTER_5050", "the outer one 50"},
                                    {"COUNTUP_STANDARD", "Master in: triples do too"},
                                    {"CRICKET_STCRICKET", "With two players"}}) {
    Play(QString("game %1 path=party").arg(game));
    EXPECT_THAT(PartyGame::Inst()->GetGameRules().toStdString(), testing::HasSubstr(words));
  }
}

TEST_F(PartyScreensTest, ThePromptPassesTheTurnOnceAndInTime) {
  Play("game ZEROONE_501 path=party prompt=4");
  Rush("S1 S1 S1");
  // Brackets the moment of passing: still the first player's turn at 4.7, the second's at 5.1.
  Play("wait 4.7 ; expect-state thrower 0 ; wait 0.4 ; expect-state thrower 1 ; until turnNotice");
  Rush("S1 S1 S1");
  Play("wait 3");
  // Undoing the third dart withdraws the prompt and its countdown, so even ten seconds later the
  // turn has not passed.
  Rush("BACK");
  Play("wait 10 ; expect-shown prompt no ; expect-state thrower 1");
  // The turn is passed by hand while its countdown still runs. That countdown must not cut short
  // the next player's turn, which gets its full time after its own third dart.
  Rush("S1 | S1 S1 S1");
  Play("wait 4.7 ; expect-state thrower 0");

  // Without a prompt time the screen waits for the player, here for a whole minute.
  Play("game ZEROONE_501 path=party ; dart S1 S1 S1 ; wait 60 ; expect-shown prompt yes ; expect-state thrower 0");
}

TEST_F(PartyScreensTest, TheTurnWaitsForTheMenuSoThatItsUndoCounts) {
  // The open menu holds the countdown of 2 back for ten seconds. The undo then removes S20,
  // leaving 501 - 2 = 499, and the reopened turn must not pass either.
  Play("game ZEROONE_501 path=party prompt=2 ; dart S1 S1 S20 ; tap menu ; wait 10 ; tap BACKONEDART ; wait 10");
  Play("expect-state thrower 0 ; expect score 499");
  // Once the menu closes, the turn passes within 1.5, less than the full prompt time, so the
  // countdown does not start over.
  Play("dart S5 ; tap menu ; wait 10 ; expect-state thrower 0 ; key escape ; wait 1.5 ; expect-state thrower 1");
}

TEST_F(PartyScreensTest, KeysBehindACoverAndSecondTapsDoNothing) {
  // BACK belongs to the rules page while that covers the game, so the T20 stays.
  Play("game ZEROONE_501 path=party ; dart T20 ; tap gameRules ; dart BACK ; expect-state darts.0 T20");
  EXPECT_FALSE(MessageBox::OnScreen());
  // A dart that hits the board counts even behind the menu, but the buttons do not: 501 - 60 - 1 =
  // 440. Two darts, not three, show that OK added no misses and BACK took none away.
  Play("tap menu ; dart OK S1 BACK ; expect score 440");
  EXPECT_EQ(Party().darts.value().size(), 2);

  Play("game ZEROONE_501 path=party entry=hand ; tap T1 ; tap T2 ; tap T3 ; wait 0.5 ; tap next");
  // Both calls come straight after the tap on next, as a double tap would. Had either counted, the
  // second player would have a dart or would have lost the turn; instead T20 takes him from 501 to
  // 441.
  Hit("SB");
  PartyGame::Inst()->DoNextPlayer();
  Play("wait 0.5 ; expect-state thrower 1");
  EXPECT_TRUE(Party().darts.value().isEmpty());
  Play("tap T20 ; expect-state players.1.score 441");
}

TEST_F(PartyScreensTest, WhoPlaysAloneGetsAFigureToCompareWithHisNextGame) {
  // The first figure is the number of darts: 121 in three, then 60 with the fourth. The second is
  // marks per round: 9 + 9 + 3, where DB counts two and SB one, makes 21 marks in three rounds, so
  // 7.00.
  const struct {
    QString settings, darts, figure, below, beside;
  } cases[] = {
      {"ZEROONE_301 points=181", "T20 T20 S1 | T20", "4", "Player 1 · darts", "PPD Low Ton Best finish"},
      {"CRICKET_STCRICKET", "T20 T19 T18 | T17 T16 T15 | MISS DB SB", "7.00", "Player 1 · MPR", "White Horse"},
  };
  for (const auto& [settings, darts, figure, below, beside] : cases) {
    SCOPED_TRACE(qPrintable(settings));
    Play("game " + settings + " path=party players=1");
    Rush(darts);
    Play("until winner");
    EXPECT_EQ(pilot.Text("winnerFigure"), figure);
    Play("dart OK ; until ranking ; wait 1");
    EXPECT_EQ(pilot.Text("rank0/figure"), figure);
    // The text is set over several lines or with extra spaces; simplified() reduces them to single
    // spaces for the comparison.
    EXPECT_EQ(pilot.Text("rank0/below").simplified(), below);
    EXPECT_EQ(pilot.Text("soloFigures").simplified(), beside);
  }
}

TEST_F(PartyScreensTest, MusicAndFilm) {
  const SystemAudioTrackPlayer& tracks = *SystemAudioTrackPlayer::Inst();
  const QString music = SystemAudioTrackPlayer::InGameBackgroundClip_default;
  Play("game ZEROONE_301 path=party players=1 points=181 ; wait 0.1");
  EXPECT_THAT(TakeSounds(), AllOf(Contains(music), Not(Contains("GameStartClip"))));
  EXPECT_FALSE(SystemAudioTrackPlayer::IsBusy(tracks.MainBackgroundTrackPlayer));

  // The winner waits for the film, and the ranking has the best finish of one who plays alone.
  Rush("S1 | T20 T20 T20");
  // S1 leaves 180, which three T20 finish exactly. That earns the film and later the best finish
  // of 180.
  Play("until awardFilm ; expect-shown winner no");
  // The game music is silenced for the film and must be audible again when the winner appears.
  EXPECT_EQ(tracks.InGameBackgroundTrackPlayer.Volume(), 0);
  Play("until winner");
  EXPECT_GT(tracks.InGameBackgroundTrackPlayer.Volume(), 0);
  Play("dart OK ; until ranking ; until \"Best finish\" 1 ; until \"180\" 1");
  EXPECT_TRUE(SystemAudioTrackPlayer::IsBusy(tracks.MainBackgroundTrackPlayer));
  EXPECT_FALSE(SystemAudioTrackPlayer::IsBusy(tracks.InGameBackgroundTrackPlayer));

  TakeSounds();
  // With the intro on, the start clip comes first and the music only between 4 and 5.1 seconds;
  // without it the music was there at once.
  Play("game ZEROONE_301 path=party intro=on ; wait 4");
  EXPECT_THAT(TakeSounds(), AllOf(Not(Contains(music)), Contains("GameStartClip")));
  Play("wait 1.1");
  EXPECT_THAT(TakeSounds(), Contains(music));
}

TEST_F(PartyScreensTest, TheLastRoundIsCalledAndEndsTheGame) {
  for (const auto& [game, players, rounds] :
       {std::tuple{"COUNTUP_STANDARD", 3, 8}, {"CRICKET_STCRICKET", 1, 20}, {"BULLHUNTER_2550", 1, 20}}) {
    Play(QString("game %1 path=party players=%2").arg(game).arg(players));
    TakeSounds();
    // Leaves one turn to play before the last round. With 3 players and 8 rounds that is 3 * 7 - 1
    // = 20 turns.
    Rush(QString("SB | ").repeated(players * (rounds - 1) - 1));
    EXPECT_THAT(TakeSounds(), Not(Contains("FinalRoundStartClip")));
    // This turn opens the last round and goes through Play, because Rush would hide the banner.
    Play("dart OK OK ; expect roundBanner Final round");
    EXPECT_THAT(TakeSounds(), Contains("FinalRoundStartClip"));
    Play("until turnNotice");
    // The others pass with misses and the last player throws three darts, which ends the game
    // without another pass.
    Rush(QString("| ").repeated(players - 1) + "S1 S1 S1");
    EXPECT_EQ(Party().round.value(), rounds);
    Play("until winner ; dart OK ; until ranking");
    // Alone, a player has his figure in the place of the name, and the name stands below it.
    EXPECT_TRUE(pilot.Text(players == 1 ? "rank0/below" : "rank0/name").startsWith("Player 1"));
    Play("dart OK ; until chooseGame");
  }
}

TEST_F(PartyScreensTest, WhoHasFinishedWaitsForTheOthers) {
  Play("game ZEROONE_301 path=party players=3 points=181");
  // The first two players go down to 60, the third misses, and the first then finishes with T20
  // while the others are still in the game.
  Rush("T20 T20 S1 | T20 T20 S1 | | T20");
  Play("until prompt ; expect-shown winner no ; dart OK ; until turnNotice ; until \"Finished\" 1");
  Rush("|");
  // The third player is throwing now, so the next would be the first one; he has finished and is
  // skipped.
  EXPECT_EQ(Party().nextName.value(), "Player 2");
  Rush("| T20");
  // The second finisher leaves only one player, which ends the game. The order of finishing
  // decides: the first to finish is the winner by name, though both count as having won.
  Play("until winner ; expect winnerName Player 1 ; tap toRanking ; until ranking ; expect rank2/name Player 3");
  QList<bool> won;
  for (int slot = 0; slot < 3; ++slot) won << (Player(slot).Game->IsWinner && Player(slot).Game->IsFinished);
  EXPECT_THAT(won, ElementsAre(true, true, false));
  // The opening turn of 121 is the one that counts here; the finishing turn brings only 60.
  EXPECT_EQ(Player(0).Game->LOWTON, 1);
}

TEST_F(PartyScreensTest, EachThrowerBringsHisBackground) {
  Play("game ZEROONE_501 path=party players=1");
  // The same player keeps throwing and only his profile changes. The set merges equal pointers, so
  // five entries mean that each file name led to its own background object.
  QSet<QObject*> seen;
  for (const char* name : {"1_Rain", "2_Sakura", "3_Firefly", "4_Dandelion", "5_Ninja"}) {
    Player(0).SetProfile(Data::Profile{.Background = QString("DynamicBG%1.mp4").arg(name)});
    Play("wait 0.5");
    seen << Party().background.value().value<QObject*>();
  }
  EXPECT_EQ(seen.size(), 5);
  EXPECT_FALSE(seen.contains(nullptr));
}

TEST_F(PartyScreensTest, ALegGoesToItsWinnersSideAndAQuickStartDrawsTheLast) {
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  GlobalData::Get().IsPartySwitchOn = true;
  Play("game BULLHUNTER_2550 path=party players=4");
  GlobalData::Get().PlayerType = PLAYER_TYPE::TWO_VS_TWO;
  // The first leg is already running when the list is set, so TakeNextGame takes its entry off.
  // Otherwise the same game would be played again as the second leg.
  MatchSeries::SetLegs({GAME_TYPE::BULLHUNTER_2550, GAME_TYPE::BULLHUNTER_5050, GAME_TYPE::MATCH_OPTION});
  MatchSeries::TakeNextGame();
  // Fixes the draw for MATCH_OPTION, so that the last leg is sure to be CRICKET_STCRICKET.
  Random::Give("finalGame", {7});
  // The second thrower's bull wins the first leg for side 0, and the fourth thrower's bull wins
  // the next for side 1. At one leg each the last one has to be played.
  for (const char* darts : {"| SB | | S1 S1 S1", "| | | SB S1 S1"}) {
    Rush(darts);
    Play("until winner ; dart OK ; until ranking ; dart OK ; until matchRanking ; dart OK ; until turnNotice");
  }
  EXPECT_THAT(GlobalData::Get().IMatchGameScoresWinnerList, ElementsAre(0, 1));
  Play("expect-state game CRICKET_STCRICKET ; tap menu ; tap EXITGAME ; tap SUBMIT ; until matchRanking");
  // Leaving the deciding leg gives it to neither side.
  EXPECT_THAT(GlobalData::Get().IMatchGameScoresWinnerList, ElementsAre(0, 1));
}

TEST_F(PartyScreensTest, NothingOfAMatchStaysBehindOnWhateverRoadItIsLeft) {
  using enum GAME_TYPE;
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  GlobalData::Get().IsPartySwitchOn = true;
  const QString leave = "tap menu ; tap EXITGAME ; tap SUBMIT ; ";
  const QString lose = "board off ; until boardLost ; tap EXITGAME ; tap SUBMIT ; ";
  // Each road is the number of legs won before leaving and the script that leaves. Before any leg
  // is won the exit skips the match ranking; after one it passes through it, and from there the
  // match can also be left by a direct change of scene.
  for (const auto& [legsWon, road] :
       {std::pair{0, leave + "until chooseGame"},
        {0, lose + "until home"},
        {1, lose + "until home"},
        {1, leave + "until matchRanking ; scene Lobby/Home ; wait 1"},
        {1, leave + "until matchRanking ; dart BACK ; until leaveMatch ; tap SUBMIT ; until chooseGame"}}) {
    SCOPED_TRACE(road.toStdString());
    // The board is set anew each time, since the road before may have ended with it switched off.
    Play("board Tern ; game BULLHUNTER_2550 path=party");
    MatchSeries::SetLegs({BULLHUNTER_2550, BULLHUNTER_5050, MATCH_OPTION});
    MatchSeries::TakeNextGame();
    if (legsWon) {
      Rush("SB | S1 S1 S1");
      Play("until winner ; dart OK ; until ranking ; dart OK ; until matchRanking ; dart OK ; until turnNotice");
    }
    Play(road);
    EXPECT_TRUE(GlobalData::Get().IMatchGameTypeList.isEmpty());
    EXPECT_TRUE(GlobalData::Get().IMatchGameScoresWinnerList.isEmpty());
    EXPECT_EQ(GlobalData::Get().IMatchGameMode, GlobalData::I_Match_Game_Mode::MatchGameModeOff);
  }
}

TEST_F(PartyScreensTest, WhoIsLevelSharesThePlaceAndALevelLegIsPlayedAgain) {
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  GlobalData::Get().IsPartySwitchOn = true;
  Play("game BULLHUNTER_2550 path=party players=3");
  // The first and third players each hit one bull and the second none.
  Rush("SB | | SB | | | |");
  Play("until winner ; expect winnerName Draw ; dart OK ; until ranking ; expect winnerName Draw");
  // Two players share place 1, so the next place is 3, not 2.
  Play("expect rank0/place 1 ; expect rank1/place 1 ; expect rank1/name \"Player 3\" ; expect rank2/place 3");
  EXPECT_FALSE(Player(0).Game->IsWinner || Player(1).Game->IsWinner || Player(2).Game->IsWinner);

  Play("game BULLHUNTER_2550 path=party players=2");
  MatchSeries::SetLegs({GAME_TYPE::BULLHUNTER_2550, GAME_TYPE::BULLHUNTER_5050, GAME_TYPE::MATCH_OPTION});
  MatchSeries::TakeNextGame();
  // Nobody scores, so the leg is finished for both but won by neither.
  Rush("| |");
  Play("until winner");
  EXPECT_TRUE(Player(0).Game->IsFinished && Player(1).Game->IsFinished);
  Play("dart OK ; until ranking ; dart OK ; until matchRanking ; dart OK ; until turnNotice");
  // A level leg adds no winner, and the next game is the same one again instead of the second in
  // the list.
  EXPECT_TRUE(GlobalData::Get().IMatchGameScoresWinnerList.isEmpty());
  EXPECT_EQ(GlobalData::Get().GameType, GAME_TYPE::BULLHUNTER_2550);
}

// Stands in for the profile service. Each upload gets whatever the answer holds: true for stored,
// false for refused, and as long as no value is set the upload stays pending.
struct Uploads : Data::IProfileHandler {
  void QueryAllGameRecords() override {}
  Remoting::Value<bool> UploadRecord(const Data::GameRecord&) override { return answer; }
  Remoting::Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE) override { return {}; }
  Remoting::Value<bool> answer;
};

TEST_F(PartyScreensTest, ResultsThatWereNotStoredAreNamed) {
  Play("game BULLHUNTER_2550 path=party players=4");
  const QStringList names = {"Stored", "Refused", "Unanswered"};
  for (int index = 0; index < names.size(); ++index) {
    LocalPlayerInfomation& account = *PartySlots::FindLocalPlayerInfomation(index);
    account.SetProfile(Data::Profile{.NickName = names[index], .Mail = names[index] + "@x.y"});
    const auto service = std::make_shared<Uploads>();
    // The third account is left without a value, so its upload does not complete during the test.
    if (index < 2) service->answer.SetValue(index == 0);
    account.SetProfileHandler(service);
    // The slot in the game gets the same profile as the account, which ties the player's result to
    // the account that has to store it.
    Player(index).SetProfile(account.Profile());
  }
  Rush("| | | S1 S1 S1");
  // After 8 seconds the screen still waits for the open upload; 3 more bring it to give up waiting
  // and report.
  Play("until winner ; dart OK ; until ranking ; wait 8");
  ASSERT_TRUE(MessageBox::OnScreen());
  EXPECT_TRUE(MessageBox::OnScreen()->message.startsWith("One moment"));
  Play("wait 3");
  // Stops the test here if no box is open, as the next line reads through the pointer.
  ASSERT_TRUE(MessageBox::OnScreen());
  // A refused and an unanswered upload are reported alike. The list begins with Refused, so the
  // player whose result was stored is not named before it.
  EXPECT_TRUE(MessageBox::OnScreen()->message.startsWith("The result for Refused, Unanswered is safe"));
}

}  // namespace
