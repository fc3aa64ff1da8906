/*
 * Plays party games through the app's own screens, keypad, board signals and console, and checks
 * what the player and the shared state see. A test mostly sets up with OpenPlayers or a "game ...
 * path=party" line, sends input through Play or Type, and then reads the state, the slots or the
 * texts on screen. Slots keep the settings of the seats from one game to the next, while
 * AwardHandler holds the scores of the running game. Input takes effect over several frames, so
 * screens, prompts and turn notices are awaited before the next step.
 */
#include <gmock/gmock.h>
#include "board/input/KeyMapMGR.h"
#include "board/input/KeyboardController.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "game/setup/match/MatchSeries.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/OnlinePresets.h"
#include "party/protocol/PartyAdsorber.h"
#include "party/protocol/PartyHost.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyGame.h"
#include "party/views/PartyInput.h"
#include "party/views/PlayerSettingManager.h"
#include "party/views/PriorityDoneHandler.h"
#include "players/Portraits.h"
#include "remoting/Log.h"
#include "remoting/console/CommandHandler.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/GameTest.h"

namespace {

using enum GAME_TYPE;
using Data::AWARD;
using testing::ElementsAre;

class PartyRoadTest : public GameTest {
protected:
  // The seat as it is set up before a game; Player below is the same seat in the running game. The
  // index must be one that exists, since the result is dereferenced.
  static LocalPlayerInfomation& Slot(int index) { return *PartySlots::FindLocalPlayerInfomation(index); }
  static GamePlayerInfomation& Player(int index) { return AwardHandler::Inst()->Slots()[index]; }
  static bool HasCommand(const QString& name) { return Remoting::CommandHandler::Inst()->Find(name); }

  // A failed ASSERT leaves only this method, not the test that called it. The screen must be shown
  // and the scene change over, and one more frame passes before the test goes on.
  void Await(const QString& screen) {
    ASSERT_TRUE(pilot.WaitFor([&] { return SceneChanger::IsIdle() && pilot.IsShown(screen); })) << qPrintable(screen);
    pilot.Frame();
  }
  // Goes through the game selection first, so it can be called again from another screen or after
  // a game. The game is chosen before the setting screen opens, because that screen shows the
  // rules of the chosen game.
  void OpenPlayers(GAME_TYPE type, PLAYER_TYPE players = PLAYER_TYPE::TWO) {
    SceneChanger::ToGameSelect();
    Await("chooseGame");
    GlobalData::Get().ChoosePartyGame(type, players);
    SceneChanger::ToGameSetting();
    Await("partyPlayers");
  }
  QString StateScores() const {
    QStringList scores;
    for (const QJsonValue player : State()["players"].toArray()) scores << QString::number(player["score"].toInt());
    return scores.join(' ');
  }
  // Waits two seconds, as a line can lead to a change of player and to commands that come and go.
  void Type(const QString& line) {
    Remoting::Console::Inst()->Send(line);
    pilot.Wait(2);
  }
  // WaitDone comes first, so that lines still on their way are in the text.
  QString ConsoleText() const {
    Remoting::Log::WaitDone();
    return Remoting::Console::Inst()->Lines().All().join('\n');
  }
};

TEST_F(PartyRoadTest, BothPathsScoreAlike) {
  // A round of Ann gives 60 + 5 + 0 = 65 and one of Bob 32 + 50 + 1 = 83, with the single bull at
  // 50. Eight rounds make 520 and 664. The last " | " is chopped off, because the game is over by
  // then.
  const QString countUpRound = "T20 S5 MISS | D16 SB S1 | ";
  const struct {
    // In the 01 game Ann goes 501, 321, 141. Her third turn busts twice and leaves 141; then T20
    // and T19 leave 24, T20 busts, is taken back, and D12 finishes. In cricket Bob's second T20
    // scores 60, as Ann has only one mark on the 20.
    QString game, darts, scores, winner;
  } cases[] = {
      {"ZEROONE_501 out=double bull=2550",
       "T20 T20 T20 | S20 SB BACK DB | T20 T20 T20 | T19 S1 S1 | T20 T20 T20 PROMPT BACK T20 | MISS S3 S3 | T20 T19 T20 PROMPT "
       "BACK D12",
       "0 366", "Ann"},
      {"CRICKET_STCRICKET", "S20 S3 | T20 T20 T19 | T19 S18 BACK D18 S17 | T18 T17 T16 | S15 | T15 DB SB", "0 60", "Bob"},
      {"COUNTUP_STANDARD bull=5050", countUpRound.repeated(8).chopped(3), "520 664", "Bob"},
  };
  for (const auto& [game, darts, scores, winner] : cases) {
    SCOPED_TRACE(qPrintable(game));
    // The same darts go down the local path first and then down the party path, and must end in
    // the same scores and winner.
    StartGame(game + " names=Ann,Bob");
    Throw(darts);
    WaitForRanking();
    EXPECT_EQ(StateScores(), scores);
    EXPECT_EQ(State()["ranking"][0].toString(), winner);

    Play("game " + game + " names=Ann,Bob path=party");
    for (const QString& word : darts.split(' ')) {
      // With darts left, as after "S20 SB BACK DB", the first OK gives them up. Only then does the
      // prompt come, and the second OK changes the player.
      if (word == "|" && PartyInput::Inst()->canThrow) Play("dart OK");
      Play(word == "|" ? "until prompt ; dart OK ; until turnNotice" : word == "PROMPT" ? "until prompt" : "dart " + word);
    }
    EXPECT_EQ(State()["path"].toString(), "party");
    EXPECT_EQ(StateScores(), scores);
    EXPECT_EQ(State()["ranking"][0].toString(), winner);
    EXPECT_EQ(AwardHandler::GetRank(winner == "Ann" ? 0 : 1), 1);
  }
}

TEST_F(PartyRoadTest, ADartIsInTheRecordAtOnceAndLeavesItWhenTakenBack) {
  using Counter = GamePlayerInfomation::AwardCounter;
  Play("game ZEROONE_501 path=party players=4 ; dart OK OK ; until turnNotice");
  // The three hits come without a frame in between, so each must be counted at once: 501 - 20 - 60
  // - 57 = 364.
  for (const char* name : {"S20", "T20", "T19"}) PartyGame::Inst()->DoHit(KeyMapMGR::KeyCodeOfName(name));
  EXPECT_EQ(Player(1).Score, 364);
  // Records run from the newest dart to the oldest, so the T19 is first.
  EXPECT_EQ(Player(1).Game->Records->first().Location, LOCATION::NUMBER_19_TRIPLE);
  // Awards are counted per dart: the third, which makes 137, carries LOWTON, and the two before it
  // carry NONE.
  EXPECT_THAT(Player(1).Awards(), ElementsAre(Counter{AWARD::LOWTON, 1}, Counter{AWARD::NONE, 2}));

  Play("dart BACK ; expect-state thrower 1 ; expect-state darts.1 T20");
  EXPECT_THAT(Player(1).Awards(), ElementsAre(Counter{AWARD::NONE, 2}));
  // Player 0 threw nothing, but giving up recorded a miss for each of his three darts.
  EXPECT_EQ(Player(0).Game->Records->size(), 3);
  EXPECT_EQ(AwardHandler::GetRank(1), 0);
  // S1 completes the turn of player 1, so one OK changes. Players 2 and 3 need two: one to give up
  // and one to change.
  Play("dart S1 OK ; until turnNotice ; dart OK OK ; until turnNotice ; dart OK OK");
  Play("expect-state thrower 0 ; expect-state round 2");
}

TEST_F(PartyRoadTest, AStillPartyRestsAndDrawsNothing) {
  // The eight seconds let the opening movements come to rest before the ticks are counted.
  Play("game ZEROONE_501 path=party players=4 ; wait 8");
  int ticks = 0;
  Remoting::Lifetime counting;
  PartyHost::Inst()->TickEvent.Add(counting, [&] {
    ++ticks;
    EXPECT_FALSE(App::Get().WantsFrames());
  });
  Play("wait 2");
  // At most 11 ticks in two seconds, about one in 0.18 seconds. The press below must be answered
  // within 0.05, so input can't wait for the next slow tick.
  EXPECT_LE(ticks, 11);
  // Ended before the press, which may ask for frames and would fail the check in the handler.
  counting.EndHandlers();
  PartyInput::Inst()->PressNext();
  EXPECT_TRUE(pilot.WaitFor([] { return PartyInput::Inst()->canChange.value(); }, 0.05));
}

TEST_F(PartyRoadTest, TheBullCountsAsTheGameOrTheSettingSays) {
  // For bull hunter the game type decides and the bull option is ignored; count-up has no bull of
  // its own and follows the option.
  for (const auto& [game, score] : {std::pair{"BULLHUNTER_5050 bull=2550", "50"},
                                    {"BULLHUNTER_2550 bull=5050", "25"},
                                    {"COUNTUP_STANDARD bull=5050", "50"},
                                    {"COUNTUP_STANDARD bull=2550", "25"}}) {
    Play(QString("game %1 path=party players=1 ; dart SB").arg(game));
    EXPECT_EQ(StateScores(), score) << game;
  }
}

TEST_F(PartyRoadTest, TheKeypadsCodesCountInPartyGamesOnly) {
  QSet<QString> codes;
  for (const KeyMap& key : KeyMapMGR::Rows()) codes << key.padCode;
  // A set drops duplicates, so equal sizes mean that no two keys share a code.
  EXPECT_EQ(codes.size(), KeyMapMGR::Rows().size());

  // In a local game the keypad changes nothing: the score stays at 501, and the key handler opens
  // no message.
  Play("game ZEROONE_501 ; keypad 155 135 ; expect-state players.0.score 501");
  KeyboardController::Inst()->OnKey2("ZV");
  EXPECT_FALSE(MessageBox::OnScreen());
  Play(
      "game ZEROONE_501 path=party ; keypad 154 33 0 81 7 34 155 48 ; expect-state players.0.score 421 ; expect-state thrower 1");
  Device::Get().simulated->model = "PIPO N7";
  Play("until turnNotice ; keypad 81 ; expect-state players.1.score 471 ; keypad 135");
  ASSERT_TRUE(MessageBox::OnScreen());
  EXPECT_TRUE(MessageBox::OnScreen()->message.contains("stuck"));
  // Removed so that the last check sees a new message and not this one.
  MessageBox::Remove(MessageBox::OnScreen());
  KeyboardController::Inst()->OnKey2("ZV");
  EXPECT_TRUE(MessageBox::OnScreen());
}

TEST_F(PartyRoadTest, TheCoinKeyIsAnUnknownSignal) {
  Play("game ZEROONE_501 path=party ; board Tern ; board 39 FF 00 ; wait 1");
  ASSERT_TRUE(MessageBox::OnScreen());
  // The first two bytes are read as one number: 0x39FF = 57 x 256 + 255 = 14847. It stands for no
  // key, so a message comes and no dart is recorded.
  EXPECT_TRUE(MessageBox::OnScreen()->message.endsWith("(14847)."));
  EXPECT_TRUE(State()["darts"].toArray().isEmpty());
}

TEST_F(PartyRoadTest, ALateMissDoesNotCountForTheNextPlayer) {
  // The signal arrives after the third dart, when the prompt is already up, and the change follows
  // right away. It must not become the first dart of the next player.
  Play("game ZEROONE_501 path=party ; board Tern ; dart S1 S1 S1 ; until prompt ; board 09 FF 00 ; tap promptNext");
  PartyGame::Inst()->HideNotices();
  Play("wait 2 ; expect-state thrower 1");
  EXPECT_TRUE(State()["darts"].toArray().isEmpty());
}

TEST_F(PartyRoadTest, ConsoleCommandsComeAndGoWithTheirInterfaces) {
  Play("game ZEROONE_501 path=party");
  Type("HitT20");
  Type("Hit NUMBER_19_DOUBLE");
  EXPECT_THAT(ConsoleText().toStdString(), testing::HasSubstr(":NUMBER_19_DOUBLE score38 crash:False"));
  // Commands follow the state of the turn: Change is missing while darts can be thrown, and the
  // Hit commands go once GiveUp has ended the throwing.
  EXPECT_FALSE(HasCommand("Change"));
  Type("GiveUp");
  EXPECT_FALSE(HasCommand("HitT20") || HasCommand("Hit"));
  Type("Change");
  Type("HitDouble25");
  Type("ok");
  Type("ok");
  Type("HitSingle15");
  Type("Back");
  // 501 - 60 - 38 = 403, with the 15 taken back, and 501 - 50 = 451.
  EXPECT_EQ(StateScores(), "403 451");

  Play("tap menu ; tap EXITGAME ; tap SUBMIT ; until chooseGame");
  EXPECT_FALSE(Client::Instance());
  for (const char* name : {"HitT20", "Hit", "ok", "Round", "Quit"}) EXPECT_FALSE(HasCommand(name)) << name;
  // Leaving the party removes its commands, but the console must go on showing the log.
  Remoting::Log::WriteInfo("still heard");
  EXPECT_TRUE(ConsoleText().contains("still heard"));
}

TEST_F(PartyRoadTest, TwoAdsorbersShareOneObject) {
  Play("game ZEROONE_501 path=party players=3");
  EXPECT_TRUE(Client::Find(2) && !Client::Find(3) && !Client::Find(-1));
  // Held by pointer, so that the test can destroy it and see the object pass to the second
  // adsorber.
  auto first = std::make_unique<PartyAdsorber<Data::IZeroOne>>();
  PartyAdsorber<Data::IZeroOne> second;
  QStringList told;
  // While the "off" event runs the object must still be there, so that a handler can let go of it;
  // otherwise "off too late" is noted.
  second.EnableEvent.Add([&](bool isHeld) { told << (isHeld ? "on" : second.GetGPI() ? "off" : "off too late"); });
  second.SupplyEvent.Add([&](const auto& game) {
    game->AddZeroOneRecordEvent.Add(second.WhileHeld(), [&](const Data::Record& dart) { told << QString::number(dart.Score); });
  });
  Remoting::Distributor& distributor = Client::Find(1)->Distributor;
  first->Attach(distributor);
  second.Attach(distributor);
  EXPECT_TRUE(first->GetGPI() && !second.GetGPI());
  Play("dart S1");
  first.reset();
  Play("dart S2");
  distributor.Detach<Data::IZeroOne>(&second);
  Play("dart S3");
  // S1 fell while the first adsorber held the game, and S3 after the detach had ended the
  // WhileHeld subscription. Only S2 is heard.
  EXPECT_THAT(told, ElementsAre("on", "2", "off"));

  PartyAdsorber<Data::IPartyView> view;
  EXPECT_FALSE(view.Call(&Data::IPartyView::GetProfile, QUuid()).IsSet());
}

TEST_F(PartyRoadTest, AGameCanBeLeftFromInsideItsEvents) {
  Play("game ZEROONE_501 path=party players=4");
  // The handler unloads the scenes while the dart that raised the event is still being handled.
  // The new cricket game shows that nothing of the old one lingers: the first T20 closes the
  // number, and the second scores 60.
  AwardHandler::Inst()->ChangedEvent.Add([] {
    Scenes::Get().Unload(SceneNames::partyGame);
    Scenes::Get().Unload(SceneNames::GameHost);
    SceneChanger::ToGameSelect();
  });
  Play("dart T20 ; until chooseGame ; game CRICKET_STCRICKET path=party ; dart T20 T20 ; expect-state players.0.score 60");
}

TEST_F(PartyRoadTest, TheCoinShowsHeadsForTheOrderOfTheSeats) {
  OpenPlayers(ZEROONE_301);
  Play("tap next");
  Await("partyOrder");
  QList<bool> tails;
  QObject::connect(Scenes::FindScript<PriorityDoneHandler>(), &ThrowOrderBase::tossed, [&](int firstSeat, bool isTail) {
    EXPECT_EQ(isTail, firstSeat == 1);
    tails << isTail;
  });
  // Also a changed order twice in a row.
  for (int toss = 0; !tails.contains(false) || tails.mid(std::max(0, toss - 2)) != QList{true, true}; ++toss) {
    ASSERT_LT(toss, 60);
    const QString before = pilot.Text("place0/name");
    // One second into the toss the old name must still be there: the order changes when the coin
    // has landed, not before.
    Play("tap toss ; wait 1 ; expect place0/name " + before + " ; wait 1.5");
    ASSERT_EQ(tails.size(), toss + 1);
    EXPECT_EQ(pilot.Text("place0/name"), tails.last() ? "Player 2" : "Player 1");
  }
  // The loop ended on tails, so Player 2 throws first: 301 - 60 = 241 in slot 1.
  Play("tap start ; until partyGame ; dart T20 ; expect-state players.1.score 241 ; expect-state round 1");
  EXPECT_EQ(Player(1).PartyId, Client::Find(1)->PlayerId());
}

TEST_F(PartyRoadTest, TheOrderScreenFollowsAnotherPlayerIntoTheGame) {
  OpenPlayers(ZEROONE_301);
  Play("tap next");
  Await("partyOrder");
  // The second client swaps the order and starts the game at once. The screen of the first must
  // follow without a tap.
  Client::Find(1)->User->PriorityProvider.OnSupply({}, [](const auto& priority) {
    priority->ChangeOrder({priority->DefaultOrder()[1], priority->DefaultOrder()[0]});
    priority->PlayGame();
  });
  Play(
      "until partyGame ; wait 0.5 ; dart T20 BACK S1 ; expect-state players.1.score 300 ; expect-state thrower 1 ; expect-state "
      "round 1");
}

TEST_F(PartyRoadTest, AnAutomaticTossStartsTheGame) {
  OpenPlayers(ZEROONE_301);
  Play("tap next");
  ASSERT_TRUE(pilot.WaitFor([] { return Scenes::FindScript<PriorityDoneHandler>(); }));
  auto* order = Scenes::FindScript<PriorityDoneHandler>();
  // Must be set before the toss; the game then starts without a tap on start, within four seconds.
  order->autoStartGame = true;
  pilot.Frame();
  order->OrderGamePlayer();
  Play("until partyGame 4");
}

TEST_F(PartyRoadTest, HandicapsStayWithinTheLimitOfTheGame) {
  OpenPlayers(ZEROONE_1501);
  // The typed 999 is cut to 750, which leaves 1501 - 750 = 751.
  Play("tap openRules ; tap handicap/value ; tap key9 ; tap key9 ; tap key9 ; tap enter ; expect handicap/value 750");
  Play("tap out/master ; tap ok ; expect seat0/detail From 751 · Master Out");

  // A quick start doesn't pass the screen.
  GlobalData::Get().ChoosePartyGame(ZEROONE_501, PLAYER_TYPE::TWO);
  SceneChanger::ToQuickStart();
  Play("until partyGame ; expect-state players.0.score 251");

  OpenPlayers(ZEROONE_301);
  // The limit falls again to 120 for 301, which leaves 181. The way out chosen for the first game
  // is still kept.
  EXPECT_EQ(Slot(0).YieldScore, 120);
  Play("expect seat0/detail From 181 · Master Out ; tap openRules ; tap defaults");
  EXPECT_EQ(Slot(0).RoundOutType, ROUND_OUT_TYPE::OPEN);
  OpenPlayers(BULLHUNTER_2550);
  Play("expect-shown openRules no");
  EXPECT_EQ(Slot(0).YieldScore, 120);
  OpenPlayers(COUNTUP_CRICKET);
  Play("expect-shown openRules no");
}

TEST_F(PartyRoadTest, CountUpAsksForTheWayOutOnlyForTheLaterLegsOfAMatch) {
  OpenPlayers(COUNTUP_STANDARD);
  Play("tap openRules ; expect-shown in yes ; expect-shown out no");
  SceneChanger::ToGameSelect();
  Await("chooseGame");
  // Set after the return to the selection and before the setting screen opens. The 301 leg needs a
  // way out, so the count-up screen now asks for it.
  MatchSeries::SetLegs({COUNTUP_STANDARD, ZEROONE_301, MATCH_OPTION});
  SceneChanger::ToGameSetting();
  Await("partyPlayers");
  Play("tap openRules ; expect-shown in yes ; expect-shown out yes");
}

TEST_F(PartyRoadTest, CricketMarksAreForDevelopers) {
  OpenPlayers(CRICKET_STCRICKET);
  Play("expect-shown openRules no");
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  OpenPlayers(CRICKET_STCRICKET, PLAYER_TYPE::FOUR);
  Play("tap openRules ; tap player1 ; tap handicap/more ; tap mark19 ; tap mark19 ; fits all");
  // The mark goes round through 0, 1, 2, 3, so five presses end at 1. In Marks the 19 is at index
  // 1 and the bull at index 6.
  for (int press = 0; press < 5; ++press) Play("tap markBULL");
  EXPECT_THAT(Slot(1).Marks, ElementsAre(0, 2, 0, 0, 0, 0, 1));
  // The cricket handicap has a field of its own and leaves the points of the other games at 0.
  EXPECT_EQ(Slot(1).CricketYieldScore, 10);
  EXPECT_EQ(Slot(1).YieldScore, 0);
}

TEST_F(PartyRoadTest, SignedInPlayersTakeSeats) {
  Slot(5).SetProfile(Data::Profile{.NickName = "Ann", .Mail = "ann@x.y", .Nationality = Data::NATIONALITY::JAPAN});
  EXPECT_EQ(PartySlots::FindLocalPlayerInfomation("ann@x.y"), &Slot(5));
  EXPECT_FALSE(PartySlots::FindLocalPlayerInfomation(QString()));
  OpenPlayers(BULLHUNTER_2550);
  auto& seats = *Scenes::FindScript<PlayerSettingManager>();
  // Chooses a seat, then puts slot 5 in it. Someone who sits elsewhere moves and leaves his old
  // seat to a default player; picking him for the seat he already has takes him out.
  const auto pick = [&](int seat) {
    seats.OnPartyPlayerSelected(seat);
    seats.OnLogonPlayerSelected(5);
    return pilot.Text("seat0/name") + " " + pilot.Text("seat1/name");
  };
  EXPECT_EQ(pick(0), "Ann Player 2");
  EXPECT_EQ(pick(1), "Player 1 Ann");
  EXPECT_EQ(pick(1), "Player 1 Player 2");
  // The pick before took Ann out, so she is seated again before she is renamed.
  pick(1);
  Data::Profile renamed = Slot(5).Profile();  // a result that is delivered late changes his averages likewise
  renamed.NickName = "Anna";
  Slot(5).SetProfile(renamed);
  Play("expect seat1/name Anna ; expect seat1/detail Japan ; tap next ; until partyOrder ; expect place1/name Anna");
}

TEST_F(PartyRoadTest, AnotherPlayersProfileIsNotTrusted) {
  Files::Write("Animation/InkCN/Ton80.mp4", "film");
  GamePlayerInfomation slot(2);
  EXPECT_EQ(slot.Profile().NickName, "Player 3");
  // None of these values can be used: the photo isn't an image, and the two names are paths
  // instead of plain folder names. Each falls back to its default.
  slot.SetProfile(Data::Profile{.Photo = "no picture", .Background = "../../secret", .Animation = "../Animation/InkCN"});
  EXPECT_EQ(slot.Picture(), Portraits::Url(Portraits::guest));
  // Asked a second time, because the failed picture must be logged once and not at each call.
  EXPECT_EQ(slot.Picture(), Portraits::Url(Portraits::guest));
  EXPECT_EQ(TimesLogged("A picture can't be read"), 1);
  EXPECT_EQ(slot.GetAwardMovieStyleFolderName() + slot.GetBackgroundMovieName(), "DefaultDefault");
  slot.SetProfile(Data::Profile{.Background = "Nowhere", .Animation = "inkcn"});
  // The lower case name finds the folder and takes over its spelling. The two names are joined
  // without a separator, the award folder first.
  EXPECT_EQ(slot.GetAwardMovieStyleFolderName() + slot.GetBackgroundMovieName(), "InkCNDefault");
}

TEST_F(PartyRoadTest, AnOnlinePresetReplacesTheRulesOfTheLast) {
  onlinePresets[3].Choose(BULL::TYPE5050);
  EXPECT_EQ(GlobalData::Get().RoundOut, ROUND_OUT_TYPE::MASTER);
  onlinePresets[4].Choose(BULL::TYPE5050);
  EXPECT_EQ(GlobalData::Get().RoundOut, ROUND_OUT_TYPE::OPEN);
  // The second preset overwrites the way out of the first, and its own bull wins over the one
  // passed in.
  EXPECT_EQ(GlobalData::Get().Bull(), BULL::TYPE2550);
}

}  // namespace
