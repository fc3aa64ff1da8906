/*
 * Plays whole matches through the screens and checks what passes from leg to leg: who throws
 * first, which scores and rules apply, which results are handed over and what the players keep.
 * The fixture is itself the RoomLink and logs the hand-overs, while its helpers lead from a game
 * to its ranking, the match ranking, the throw order and the next game. Their order matters, as
 * each starts from the screen that the one before has reached. Two or four legs get one more, the
 * deciding leg, whose game is picked only when it is due.
 */
#include "engine/Random.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/MatchRating.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/AGSDHandler.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/JsonController.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

namespace {

using enum GAME_TYPE;
using Legs = QList<GAME_TYPE>;

class MatchTest : public GameTest, private RoomLink {
protected:
  // RoomLink is a private base, so only code of this class can pass the object on as one. The
  // members are built before this body runs, owner included.
  MatchTest() { Service<RoomLink>::Provide(&owner, this); }

  void Start(const QString& legs, const QString& settings = {}) {
    StartGame("MATCH_FRIENDLY names=Ann,Bob,Cy,Dee legs=" + legs + ' ' + settings);
  }
  // Waits for the screen, then for the scene change to end, and half a second more before the next
  // input. A failed ASSERT leaves only this helper, so the test goes on with its next line.
  void Reach(const QString& screen) {
    Play("until " + screen);
    ASSERT_TRUE(pilot.WaitFor(SceneChanger::IsIdle));
    pilot.Wait(0.5);
  }
  void ReachGame() {
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().isStartGame() && Manager().GetCurGame() && SceneChanger::IsIdle(); }));
    Game().HideNotices();
  }
  // By the board's OK, from a leg's ranking.
  void ToNextLeg() {
    Play("dart OK");
    Reach("matchRanking");
    Play("dart OK");
    // A quick start shows no throw order, so waiting for that screen would fail.
    if (!AppMode::Inst()->isQuickStart) {
      Reach("throwOrder");
      Play("dart OK");
    }
    ReachGame();
  }
  // Sets everybody to 60 and restarts the leg, so that one T20 wins it: at once for the first
  // thrower, after an empty turn for the second. The out rule has to allow a treble.
  void WinLeg(const QString& name) {
    for (const auto& player : Manager().OrderPlayers()) player->setting().points = 60;
    Game().RestartGame();
    Game().HideNotices();
    Throw(First() == name ? "T20" : "| T20");
    Reach("ranking");
  }
  // Leaving by the menu gives the leg no winner but still ends on its ranking, so ToNextLeg can
  // follow as after a win.
  void LeaveLeg() {
    Play("tap menu ; tap EXITGAME ; tap SUBMIT");
    Reach("ranking");
  }
  void OpenMatchTab() {
    SceneChanger::ToGameSelect();
    Reach("chooseGame");
    Play("tap tab4");
  }
  void OpenMatchScreen() {
    OpenMatchTab();
    Play("tap ownLegs ; tap next");
    Reach("matchSelect");
  }

  static QString First() { return Manager().getOrderPlayer(0)->name(); }
  static Legs& Games() { return Manager().getGameParam().gameTypes; }
  // One entry for each leg, empty while it has no winner: "Ann,," is a match of three legs with
  // one decided.
  QString Winners() const {
    QStringList names;
    for (const QJsonValue& leg : State()["legs"].toArray()) names << leg["winner"].toString();
    return names.join(',');
  }
  // The slots of the match screen, the current one in brackets.
  QString Strip() {
    QStringList names;
    for (int index = 0; index < pilot.Text("legCount/value").toInt(); ++index) {
      const QQuickItem* slot = pilot.Find("legs/leg" + QString::number(index));
      const QString name = slot->property("text").toString();
      names << (slot->property("chosen").toBool() ? '[' + name + ']' : name);
    }
    return names.join(',');
  }

  // What was handed over, in order: "game" for a leg, "match" with the winners so far on the match
  // ranking, "abort" when an open match is given up from a leg's ranking. A leg that is left adds
  // nothing.
  QStringList handed;

private:
  void DoGameOver() override { handed << "game"; }
  void DoMatchGameOver() override { handed << "match " + Winners(); }
  void DoMatchGameAbort() override { handed << "abort"; }

  QObject owner;
};

TEST(MatchRatingTest, ItWeighsTheRatesOfBothFamiliesByTheirLegs) {
  // Each list is averaged first and the average becomes a level from 1 to 18: MPRs of 1 and 9 give
  // 5 and so 18, not the mean of two levels. Then both families count by their legs. PPDs of 10
  // and 30 average 20, which is level 6, and (2 * 6 + 1 * 8) / 3 = 20 / 3; likewise (1 * 18 + 3 *
  // 1) / 4 = 5.25. Without a leg the rating is 0.
  const struct {
    QList<float> ppds, mprs;
    float rating;
  } cases[] = {{{}, {}, 0},
               {{0}, {}, 1},
               {{13.32f}, {}, 1},
               {{13.33f}, {}, 2},
               {{39.98f}, {}, 17},
               {{39.99f}, {}, 18},
               {{}, {2.5}, 8},
               {{}, {1, 9}, 18},
               {{}, {1.29f}, 1},
               {{10, 30}, {2.5}, 20.f / 3},
               {{60}, {1, 1, 1}, 5.25}};
  for (const auto& [ppds, mprs, rating] : cases)
    EXPECT_FLOAT_EQ(MatchRating::Of(ppds, mprs), rating) << ppds.value(0) << ' ' << mprs.value(0);
}

TEST_F(MatchTest, FiveLegsEndAfterThreeAndBeginAgainAsTheyBegan) {
  // The points hold for the first leg only: Ann wins it from 40 with D20, and the second starts at
  // its full 501.
  Start("ZEROONE_301,ZEROONE_501,ZEROONE_701,ZEROONE_901", "points=40,101 out=double");
  Throw("D20");
  Reach("ranking");
  ToNextLeg();
  EXPECT_EQ(Scores(), "501 501");
  // WinLeg ends on a treble, which a double out would refuse. The change is for this leg: after
  // playAgain the rule is DOUBLE again.
  for (const auto& player : Manager().OrderPlayers()) player->setting().roundOUT = RoundCondition::OPEN;
  WinLeg("Ann");
  ToNextLeg();
  EXPECT_EQ(First(), "Bob") << "he is behind";
  const QString rules = Game().GetGameRules();
  EXPECT_TRUE(rules.startsWith("Win more than half") && rules.contains("\n701\nBring 701 down")) << qPrintable(rules);
  WinLeg("Ann");
  Play("dart OK ; until matchRanking/winner ; wait 1.2 ; expect-shown winner no");
  Play("hold playAgain ; lift playAgain ; wait 1 ; dart OK ; expect-shown next no");  // he was still tapping the winner
  Play("expect side0/legsWon \"3\" ; expect leg2/legWinner \"Ann\" ; expect leg4/GameNameText \"Deciding leg\"");
  // The first two legs left two entries each, which are skipped. The third win is more than half
  // of five, so the last two legs stay empty.
  EXPECT_EQ(handed.mid(4), QStringList({"game", "match Ann,Ann,Ann,,"}));

  Play("tap playAgain");
  ReachGame();
  // The rematch has handed over nothing yet. It clears the winners and brings back the start
  // scores of the first leg, Ann's 40 now standing second.
  EXPECT_EQ(handed.size(), 6);
  EXPECT_EQ(Winners(), ",,,,");
  EXPECT_EQ(Scores(), "101 40");
  EXPECT_EQ(Manager().getPlayer(0)->setting().roundOUT, RoundCondition::DOUBLE);
  EXPECT_EQ(GlobalData::Get().IMatchGameTypeQueue.size(), 5);
}

TEST_F(MatchTest, TheFirstLegsBullHoldsAndItsStartScoresComeBackWithItsGame) {
  const auto setBull = [](BULL bull) {
    for (const auto& player : Manager().OrderPlayers()) player->setting().bullscore_ingame = bull;
  };
  Start("ZEROONE_301,ZEROONE_501", "points=60,201");
  setBull(BULL::TYPE2550);  // as its menu does, without a restart
  // The bull counts 25 here: 60 - 25 = 35, both now and when the left leg is played once more.
  Throw("SB");
  LeaveLeg();
  ToNextLeg();
  Throw("SB");
  EXPECT_EQ(Scores(), "35 201") << "the first leg once more";
  Throw("S20 S15");
  Reach("ranking");
  ToNextLeg();
  EXPECT_EQ(Scores(), "501 501");
  // The second leg takes over the bull of the first: 501 - 25 = 476.
  Throw("SB");
  EXPECT_EQ(Scores(), "476 501");
  setBull(BULL::TYPE5050);  // for this leg
  WinLeg("Bob");

  // With one leg each the deciding leg is due. Picking the first leg's game brings back its start
  // scores of 60 and 201, and 60 - 25 = 35 shows that the 5050 bull stayed behind in the second
  // leg.
  Play("dart OK ; until matchRanking ; wait 0.5 ; dart OK ; until matchOption ; wait 0.5 ; tap ZEROONE_301 ; dart OK");
  Reach("throwOrder");
  Play("expect place0/detail \"From 60\" ; expect place1/detail \"From 201\" ; dart OK");
  ReachGame();
  EXPECT_EQ(First(), "Ann");
  Throw("SB");
  EXPECT_EQ(Scores(), "35 201");
}

TEST_F(MatchTest, ALegThatIsLeftIsPlayedAgainInTheSameOrder) {
  for (const bool isQuickStart : {false, true}) {
    handed.clear();
    Start("ZEROONE_301,ZEROONE_501");
    AppMode::Inst()->isQuickStart = isQuickStart;
    WinLeg("Ann");
    ToNextLeg();
    Throw("T20");
    LeaveLeg();
    Play("expect winnerName \"No winner\"");
    ToNextLeg();
    // Bob began this leg because Ann had won the first, and the replay must not swap again. The
    // T20 is gone from the scores.
    EXPECT_EQ(First(), "Bob");
    EXPECT_EQ(Scores(), "501 501");
    EXPECT_EQ(Winners(), "Ann,,");
    EXPECT_EQ(handed, QStringList({"game", "match Ann,,"}));
  }
}

TEST_F(MatchTest, ALevelLegIsPlayedAgainWithItsRulesAndEverybodyKeepsHisColour) {
  Start("ZEROONE_301", "rounds=1 points=101,101");
  // One round leaves 81 for both, a draw, so the only leg of the match is still without a winner
  // and starts again at 101.
  Throw("S20 | S20 |");
  Play("until ranking ; wait 0.5 ; expect winnerName Draw");
  EXPECT_EQ(Winners(), "");
  ToNextLeg();
  EXPECT_EQ(Scores(), "101 101");

  Start("ZEROONE_301,ZEROONE_501", "rounds=1");
  // The players are listed in throwing order, so after the swap Bob's colour 1 comes before Ann's
  // 0.
  const auto color = [](int index) { return Screen().players.value()[index].toMap()["color"].toInt(); };
  Throw("T20 | S20 |");
  Reach("ranking");
  Play("dart OK ; until matchRanking ; wait 0.5");
  const QVariant colorOfAnn = pilot.Find("next")->property("color");
  Play("dart OK ; until throwOrder ; wait 1");
  EXPECT_EQ(First(), "Bob");
  EXPECT_NE(pilot.Find("start")->property("color"), colorOfAnn);
  Play("dart OK");
  ReachGame();
  EXPECT_EQ(QString("%1 %2").arg(color(0)).arg(color(1)), "1 0");
  Throw("S20 | T20 |");
  Play("until ranking ; expect winnerName Ann ; wait 0.5 ; dart OK ; until matchRanking ; expect side0/legsWon 2");
}

TEST_F(MatchTest, TheOutRuleIsNamedOnlyBeforeALegThatHasIt) {
  const std::pair<QString, QString> cases[] = {
      {"ZEROONE_501", "Double Out"}, {"COUNTUP_STANDARD", ""}, {"CRICKET_STCRICKET", ""}};
  for (const auto& [next, words] : cases) {
    SCOPED_TRACE(next.toStdString());
    Start("ZEROONE_301," + next, "rounds=1 out=double");
    Throw("T20 | S20 |");
    Reach("ranking");
    Play("dart OK ; until matchRanking ; wait 0.5 ; dart OK ; until throwOrder ; wait 1");
    EXPECT_EQ(pilot.Text("place0/detail"), words);
  }
}

TEST_F(MatchTest, TheWinnerIsHeardUnlessTheEffectsAreOff) {
  for (const bool isMute : {false, true}) {
    GlobalPlaySoundsSystem::MuteSounds(isMute);
    Start("ZEROONE_301");
    WinLeg("Ann");
    // Drops the sounds of the leg, so that only those of the match ranking are searched.
    TakeSounds();
    Play("dart OK ; until matchRanking/winner");
    EXPECT_EQ(TakeSounds().contains("WinnerTrackPlayer"), !isMute);
  }
}

TEST_F(MatchTest, TheOnlyLegIsNeverAnOpenOne) {
  Start("ZEROONE_501");
  LeaveLeg();
  ToNextLeg();
  WinLeg("Bob");
  Play("dart OK ; until matchRanking ; wait 3 ; tap playAgain");
  ReachGame();
  EXPECT_EQ(Games(), Legs{ZEROONE_501});
  EXPECT_EQ(Winners(), "");
}

TEST_F(MatchTest, BackFromTheThrowOrderNeitherSwapsAgainNorSkipsALeg) {
  Start("ZEROONE_301,ZEROONE_501,ZEROONE_701,ZEROONE_901");
  WinLeg("Ann");
  ToNextLeg();
  WinLeg("Bob");
  Play("dart OK");
  // The first pass goes back from the throw order, the second goes on. Were the next leg prepared
  // twice, Bob would be first again or 901 would follow instead of 701. The four hand-overs at the
  // end are two for each leg, so the second visit to the match ranking repeats none.
  for (int time = 0; time < 2; ++time) {
    Reach("matchRanking");
    Play("dart OK");
    Reach("throwOrder");
    EXPECT_EQ(First(), "Ann") << "level, so the sides swap";
    Play(time ? "dart OK" : "dart BACK");
  }
  ReachGame();
  EXPECT_EQ(Scores(), "701 701");
  EXPECT_EQ(GlobalData::Get().GameType, ZEROONE_701);
  EXPECT_EQ(handed.size(), 4);
}

TEST_F(MatchTest, AQuickStartSwapsForALeaderAndBeforeTheLastLeg) {
  Start("ZEROONE_301,ZEROONE_301,ZEROONE_301,ZEROONE_301");
  AppMode::Inst()->isQuickStart = true;
  // In a quick start the side that is behind begins, Bob at 1:0 and Ann at 1:2. At 1:1 the order
  // stays as it was, unlike in a match that shows the throw order.
  for (const auto& [winner, first] : {std::pair{"Ann", "Bob"}, {"Bob", "Bob"}, {"Bob", "Ann"}}) {
    WinLeg(winner);
    ToNextLeg();
    EXPECT_EQ(First(), first);
  }
  // At 2:2 Ann would keep the first throw, but the order swaps before the last leg, and its replay
  // leaves Bob first.
  WinLeg("Ann");
  for (const bool isReplayed : {false, true}) {
    if (isReplayed) LeaveLeg();
    Play("dart OK ; until matchRanking ; expect leg4/GameNameText \"Deciding leg\" ; dart OK");
    Reach("matchOption");
    // OK and BACK without a choice do not leave this screen, so the tap still finds ZEROONE_701.
    Play("expect-shown \"Best of 5\" yes ; dart OK BACK ; tap ZEROONE_701 ; dart OK");
    ReachGame();
    EXPECT_EQ(First(), "Bob");
    EXPECT_EQ(Scores(), "701 701");
  }
  WinLeg("Bob");
  Play("dart OK ; until matchRanking ; wait 3 ; tap playAgain");
  EXPECT_EQ(Games().last(), MATCH_OPTION);
}

TEST_F(MatchTest, BackFromARankingLosesNoResult) {
  // BACK hands over the leg's result before it leaves. That result decides a match of one leg,
  // which ends without a question; a match of three is still open, so it asks first and ends in an
  // abort.
  const std::pair<const char*, QStringList> cases[] = {{"ZEROONE_301", {"game"}},
                                                       {"MATCH_FRIENDLY legs=ZEROONE_301", {"game", "match Ann"}},
                                                       {"MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301", {"game", "abort"}}};
  for (const auto& [game, results] : cases) {
    handed.clear();
    StartGame(game + QString(" names=Ann,Bob"));
    WinLeg("Ann");
    Play("dart BACK");
    if (results.contains("abort")) Play("until leaveMatch ; tap SUBMIT");
    EXPECT_EQ(handed, results);
    EXPECT_TRUE(GlobalData::Get().IMatchGameTypeList.isEmpty());
    Reach("chooseGame");
  }
}

TEST_F(MatchTest, PlayersOfThisPhoneKeepTheirMatches) {
  const auto matches = [](int seat) {
    // Both fields count matches, whatever their names say: two legs won by Bob make 1/1 for him
    // and 0/1 for Ann.
    const QJsonObject kept = AGSDHandler::GetAccount(UserMGR::Inst()->GetDefaultLocalUser(seat)->uid)["Match"].toObject();
    return QString("%1/%2").arg(kept["LegsWon"].toInt()).arg(kept["LegsPlayed"].toInt());
  };
  Start("ZEROONE_301,ZEROONE_301");
  WinLeg("Bob");
  EXPECT_EQ(matches(1), "0/0") << "a leg is no match";
  ToNextLeg();
  WinLeg("Bob");
  EXPECT_EQ(matches(0), "0/1");
  EXPECT_EQ(matches(1), "1/1");
}

TEST_F(MatchTest, AnUndoTooManyAsksBeforeAnOpenMatchEnds) {
  Start("ZEROONE_301,ZEROONE_301");
  WinLeg("Ann");
  // The first argument opens the question and the second declines it. The board's OK is a no as
  // well, so it cannot end the match by itself.
  const auto ask = [this](const QString& way, const char* no) {
    Play(way + " ; until leaveMatch ; " + no + " ; wait 0.5 ; expect-shown leaveMatch no");
  };
  for (const char* way : {"dart BACK", "tap leave"}) {
    for (const char* no : {"dart BACK", "dart OK"}) ask(way, no);
    EXPECT_EQ(handed, QStringList{"game"});
  }
  Play("dart OK");
  Reach("matchRanking");
  for (const char* way : {"dart BACK", "key escape", "tap back"})
    for (const char* no : {"tap CANCEL", "dart OK"}) ask(way, no);
  Play("dart OK ; until throwOrder");
  EXPECT_EQ(Winners(), "Ann,,");
}

TEST_F(MatchTest, TheMatchRankingHandsTheLegOverAndBackEndsTheMatch) {
  Start("ZEROONE_301,ZEROONE_301");
  WinLeg("Ann");
  Play("dart OK ; until matchRanking");
  // The match ranking hands over on arrival, so leaving the match from here adds no abort, unlike
  // leaving it from a leg's ranking.
  EXPECT_EQ(handed, QStringList({"game", "match Ann,,"}));
  Play("dart BACK ; until leaveMatch ; tap SUBMIT ; until chooseGame");
  EXPECT_EQ(handed.size(), 2);
  EXPECT_TRUE(GlobalData::Get().IMatchGameTypeList.isEmpty());
}

TEST_F(MatchTest, TheRatingBecomesThePlayersLevelUnlessTeamsPlay) {
  Start("ZEROONE_301,ZEROONE_301", "points=20");
  // One dart for 20 points is a PPD of 20 and so level 6. It has to survive the restart.
  Throw("S20");
  Reach("ranking");
  Restart();
  EXPECT_EQ(UserMGR::Inst()->GetDefaultLocalUser(0)->Rating, 6);

  Start("BULLHUNTER_2550");
  Throw("SB | S1 S1 S1 | S1 S1 S1");
  Reach("ranking");
  EXPECT_EQ(UserMGR::Inst()->GetDefaultLocalUser(0)->Rating, 6) << "without 01 and Cricket it stays";

  // Ann keeps her 6 and Cy his 0 although each side wins a leg. The first goes to Cy's side, so
  // Ann's side, being behind, begins again.
  Start("ZEROONE_301,ZEROONE_301", "players=2v2");
  WinLeg("Cy");
  ToNextLeg();
  EXPECT_EQ(First(), "Ann");
  WinLeg("Ann");
  Play("dart OK ; until matchRanking ; wait 1 ; expect leg0/legWinner \"Cy Dee\" ; expect side0/legsWon \"1\"");
  Play("expect-state players.0.rating 6 ; expect-state players.2.rating 0 ; expect-shown Rating no");
}

TEST_F(MatchTest, ALongLegWeighsMoreInTheAveragesAndNotInTheRating) {
  // PPDOf counts over all darts: 180 with three and 80 with six make 260 / 9. The rating takes the
  // mean of the legs instead, (60 + 13.33) / 2 = 36.67, which is level 16. In Cricket 9 marks in
  // one round and 4 in two make 13 / 3, while the mean of 9 and 2 is 5.5 and so level 18.
  for (const auto& [game, ppd, mpr, rating] :
       {std::tuple{"ZEROONE_301", 260.f / 9, 0.f, 16.f}, {"CRICKET_STCRICKET", 0.f, 13.f / 3, 18.f}}) {
    SCOPED_TRACE(game);
    Start(QString("%1,%1").arg(game), "rounds=1");
    Throw("T20 T20 T20 | |");
    Reach("ranking");
    GlobalGameSetting::Get().roundLimit = 2;
    ToNextLeg();
    Throw("| S20 S20 S20 | | S20 |");
    Reach("ranking");
    const qint64 ann = Manager().getPlayer(0)->uid();
    EXPECT_FLOAT_EQ(MatchRating::PPDOf(ann), ppd);
    EXPECT_FLOAT_EQ(MatchRating::MPROf(ann), mpr);
    EXPECT_EQ(MatchRating::CaculateRate(ann), rating);
  }

  Start("ZEROONE_301", "players=2v2 rounds=2");
  // The teams take turns, so the third turn is that of seat 1. His 60 must not be mixed with the 1
  // of his mate in seat 0.
  Throw("S1 S1 S1 | | T20 T20 T20 | |");
  Reach("ranking");
  for (const auto& [seat, ppd] : {std::pair{0, 1.f}, {1, 60.f}, {2, 0.f}})
    EXPECT_EQ(MatchRating::PPDOf(Manager().getPlayer(seat)->uid()), ppd) << "each mate has his own";
}

TEST_F(MatchTest, ASavedMatchHoldsOnlyGamesForALeg) {
  // A saved list is fitted to its number of legs. An entry that is no game for a leg, like 18 or
  // -1, becomes ZEROONE_301, and so does a lacking one; the surplus is cut off. With more than one
  // leg the last is MATCH_OPTION.
  UserFile::Inst()->lsMatchGame(1) = {18};
  UserFile::Inst()->lsMatchGame(5) = {-1, 16};
  UserFile::Inst()->lsMatchGame(3) = {17, 7, 7, 7};
  EXPECT_EQ(CreateGameParam::SavedMatch(1), Legs{ZEROONE_301});
  EXPECT_EQ(CreateGameParam::SavedMatch(3), Legs({ZEROONE_301, CRICKET_STCRICKET, MATCH_OPTION}));
  EXPECT_EQ(CreateGameParam::SavedMatch(5), Legs({ZEROONE_301, BULLHUNTER_5050, ZEROONE_301, ZEROONE_301, MATCH_OPTION}));
  EXPECT_EQ(CreateGameParam::SavedMatch(21).mid(16), Legs({ZEROONE_301, ZEROONE_301, ZEROONE_301, ZEROONE_301, MATCH_OPTION}));
}

TEST_F(MatchTest, TheStripIsFilledSlotBySlot) {
  OpenMatchScreen();
  // The steps build on each other. A pick goes into the bracketed slot, and the bracket moves on
  // to the first empty one: 701 in slot 0 sends it to slot 2, since slot 1 is filled. When no slot
  // is left to fill there is no bracket, and a further pick such as ZEROONE_901 changes nothing.
  // The deciding leg needs no game, and "more" and "less" change the count by two.
  const std::pair<const char*, const char*> steps[] = {
      {"dart OK", "[]"},
      {"tap more ; tap more", "[],,,,Deciding leg"},
      {"tap ZEROONE_501 ; tap ZEROONE_501", "501,501,[],,Deciding leg"},
      {"tap leg3", "501,501,,[],Deciding leg"},
      {"tap leg0 ; tap ZEROONE_701", "701,501,[],,Deciding leg"},
      {"tap favourite ; tap ZEROONE_901", "501,Standard Cricket,Count-Up,Bull Hunter,Deciding leg"},
      {"tap leg1 ; tap tab2 ; tap COUNTUP_CRICKET", "501,Cricket Count-Up,Count-Up,Bull Hunter,Deciding leg"},
      {"tap favourite", "501,Standard Cricket,Count-Up,Bull Hunter,Deciding leg"},
      {"tap less", "[],,Deciding leg"},
  };
  for (const auto& [lines, strip] : steps) {
    Play(lines);
    EXPECT_EQ(Strip(), strip) << lines;
    for (const char* button : {"next", "save"}) EXPECT_EQ(pilot.Find(button)->isEnabled(), !Strip().contains('[')) << lines;
  }

  // Given numbers take the place of chance, so that what the quick buttons choose can be written
  // down here.
  Random::Give("pattern", {7, 0});
  Play("tap quickSelect");
  EXPECT_EQ(Strip(), "Standard Cricket,701,Standard Cricket,701,Deciding leg");
  Play("tap quickStart");
  Reach("playerSlots");
  EXPECT_EQ(Games(), Legs({ZEROONE_501, CRICKET_STCRICKET, MATCH_OPTION}));
  EXPECT_EQ(Legs(GlobalData::Get().IMatchGameTypeQueue), Games().mid(1));
}

TEST_F(MatchTest, ASavedMatchIsOnItsTabAtOnceAndAfterARestart) {
  OpenMatchTab();
  Play("tap legs5 ; tap editMatch");
  Reach("matchSelect");
  Play("tap leg0 ; tap ZEROONE_901 ; tap save ; tap back");
  Reach("chooseGame");
  Play("expect leg0 \"901\"");
  EXPECT_EQ(JsonController::GetJsonObject().SavedFavoriteGame, "3,7,13,15,99");

  Restart();
  OpenMatchTab();
  Play("tap legs7 ; tap legs5");
  EXPECT_EQ(Games(), Legs({ZEROONE_901, CRICKET_STCRICKET, COUNTUP_STANDARD, BULLHUNTER_2550, MATCH_OPTION}));
  EXPECT_FALSE(pilot.Find("players3")->isEnabled());
  // Going to another tab has to drop the match, not just its legs, or a single game would start as
  // one.
  Play("tap tab0");
  EXPECT_EQ(Games(), Legs{ZEROONE_301});
  EXPECT_FALSE(Manager().getGameParam().isMatchGame);
}

}  // namespace
