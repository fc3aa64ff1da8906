/*
 * Plays party games through their real scenes and compares the drawing after each step. Follow()
 * passes the turn where a step asks for it and leaves the rest to Expect(), so a story reads as
 * one continuous game. The party rules differ from those of the local games in places, such as the
 * marks after an undo and the cricket row.
 */
#include <gmock/gmock.h>
#include "gamebox/GameBoxFixture.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "party/views/PartyGame.h"
#include "party/views/PartyInput.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

namespace {

class GameBoxInPartyGames : public GameBoxFixture {
protected:
  // Passes the turn, with misses for the darts left.
  void Next() {
    PartyInput& input = *PartyInput::Inst();
    // The turn can be changed only once canChange is set, so PressNext() comes first when darts
    // are left. The waits let one step take effect before the next.
    if (!input.canChange) input.PressNext();
    pilot.Wait(0.1);
    input.ChangePPl();
    pilot.Wait(0.1);
    PartyGame::Inst()->HideNotices();
  }
  // As Expect; a step that begins with "| " passes the turn first.
  void Follow(Story story) {
    for (const auto& [lines, shown] : story) {
      if (*lines == '|') Next();
      // Adding the comparison moves the pointer by 1 past the bar, or by 0 without one, so Play()
      // doesn't see the bar. A bare bar leaves an empty script, and the step checks the start of
      // the turn.
      Expect({{lines + (*lines == '|'), shown}});
    }
  }
};

TEST_F(GameBoxInPartyGames, FollowsA501WithTossHandicapBustAndUndo) {
  Play("game ZEROONE_501 path=party names=Ann,Bob points=501,251 in=open,double out=master,double bull=2550");
  EXPECT_EQ(Shown(), "darts 0 MO | __ DT 00 __ PD 00 00 | *1 501 ....... | _2 251 .......");

  // The same game again, by way of a toss that Bob wins.
  Play("tap menu ; tap EXITGAME ; tap SUBMIT ; until chooseGame");
  GlobalData::Get().ChoosePartyGame(GAME_TYPE::ZEROONE_501, PLAYER_TYPE::TWO);
  GlobalData::Get().IsQuickStart = false;
  SceneChanger::ToPlayerPlay();
  Play("until partyOrder ; wait 1");
  Remoting::Lifetime once;
  // Puts the second client first. Bob then throws first and brings his 251 points and his double
  // in and out with him.
  Client::Instance()->User->PriorityProvider.OnSupply(once, [](const auto& priority) {
    priority->ChangeOrder({Client::Find(1)->PlayerId(), Client::Find(0)->PlayerId()});
  });
  PartyHost::Deliver();
  // S20 before the double scores nothing but counts as a dart, so D20 gives 40 over 2 darts, or
  // 20.00. A passed turn is filled up with misses: Ann's 5 points later count over 3 darts, or
  // 1.67. A finish appears only when the darts in hand suffice: for 150 with three darts, but not
  // for 149 with two.
  Follow({
      {"wait 3 ; tap start ; until partyGame ; wait 8", "darts 0 DI DO | __ DT 00 __ PD 00 00 | *1 251 ....... | _2 501 ......."},
      {"dart S20", "darts 1 DI DO | __ DT 01 __ PD 00 00 | *1 251 1...... | _2 501 ......."},
      {"dart D20", "darts 2 DO | __ DT 02 __ PD 20 00 | *1 211 2...... | _2 501 ......."},
      {"dart BACK", "darts 1 DI DO | __ DT 01 __ PD 00 00 | *1 251 1...... | _2 501 ......."},
      {"dart DB T17", "darts 3 DO | __ DT 03 __ PD 33 67 | *1 150 3...... | _2 501 ......."},
      {"|", "darts 0 MO | __ DT 00 __ PD 00 00 | _1 150 3...... | *2 501 ......."},
      {"dart S5 MISS ; wait 1", "darts 2 MO | __ DT 02 __ PD 02 50 | _1 150 3...... | *2 496 1......"},
      {"dart BACK", "darts 1 MO | __ DT 01 __ PD 05 00 | _1 150 3...... | *2 496 1......"},
      {"|", "darts 0 DO | _= 25 _= 25 _= 25 __ | *1 150 3...... | _2 496 1......"},
      {"dart S1", "darts 1 DO | __ DT 04 __ PD 25 50 | *1 149 31..... | _2 496 1......"},  // three darts would finish it
      {"dart T20 T19", "darts 3 DO | __ DT 06 __ PD 36 50 | *1 _32 33..... | _2 496 1......"},
      {"|", "darts 0 MO | __ DT 03 __ PD 01 67 | _1 _32 33..... | *2 496 1......"},
      {"|", "darts 0 DO | _= 16 _- -- _- -- __ | *1 _32 33..... | _2 496 1......"},
      {"dart S16", "darts 1 DO | _= 08 _- -- _- -- __ | *1 _16 331.... | _2 496 1......"},
  });

  // A bust is written once: row, score, marks and dart lamps.
  Sent();
  // The bust puts the score back to 32, darkens the slot of this turn and counts as three darts:
  // 219 points over 9 darts give 24.33.
  Follow({{"dart T20", "darts 3 DO | __ DT 09 __ PD 24 33 | *1 _32 33..... | _2 496 1......"}});
  // Line breaks stand between the packets, so there is one packet more than there are breaks.
  EXPECT_EQ(std::ranges::count(Sent(), '\n') + 1, 4);
  Next();
  // The bust turn keeps its dark third slot, so the winning dart lights the fourth. All 251 points
  // over 10 darts give 25.10.
  Follow({
      {"| dart D16 ; until winner ; dart OK ; until ranking",
       "darts 1 DO | __ DT 10 __ PD 25 10 | *1 1ST 33.1... | _2 2ND 1......"},
      {"dart OK", "darts 0 | __ __ __ __ __ __ __"},
  });
}

TEST_F(GameBoxInPartyGames, WhoFinishesGetsTheNextPlace) {
  // Three T20 leave 1 of the 181 points, so a single S1 finishes later.
  Play("game ZEROONE_301 path=party players=4 points=181 ; dart T20 T20 T20");
  for (int player = 1; player < 4; ++player) {
    Next();
    Play("dart T20 T20 T20");
  }
  // The first call moves on from player 4 to player 1, the second passes player 1's turn.
  Next();
  Next();
  Play("dart S1");
  EXPECT_EQ(Player(2), "*2 1ST 31.....");
  Next();
  Play("dart S1");
  EXPECT_EQ(Player(3), "*3 2ND 31.....");
  // Reopens player 3's turn with 1 point left; the place that player 2 has already taken must
  // stay.
  Play("dart BACK");
  EXPECT_EQ(Player(2) + Player(3), "_2 1ST 31.....*3 __1 3......");
}

TEST_F(GameBoxInPartyGames, CountUpHasNoOutLampsAndNoEarlyPlacesAndBeginsItsSlotsAgain) {
  // The 100 points that player 2 starts with don't enter his average, so S20 gives 20.00. The lamp
  // for double in goes out with D5 and comes back with its undo.
  Follow({
      {"game COUNTUP_STANDARD path=party points=0,100 in=double,open out=double",
       "darts 0 DI 50/50 | __ DT 00 __ PD 00 00 | *1 __0 ....... | _2 100 ......."},
      {"dart D5", "darts 1 50/50 | __ DT 01 __ PD 10 00 | *1 _10 1...... | _2 100 ......."},
      {"dart BACK", "darts 0 DI 50/50 | __ DT 00 __ PD 00 00 | *1 __0 ....... | _2 100 ......."},
      {"| dart S20", "darts 1 50/50 | __ DT 01 __ PD 20 00 | _1 __0 ....... | *2 120 1......"},
      {"game COUNTUP_STANDARD path=party players=1", "darts 0 50/50 | __ DT 00 __ PD 00 00 | *1 __0 ......."},
  });
  // Two S3 and a filled-in miss each turn make 42 points over 21 darts, an average of 2.00.
  for (int turn = 0; turn < 7; ++turn) {
    Play("dart S3 S3");
    Next();
  }
  // The full slots stay until the first dart of the eighth turn. Its undo leaves them dark and
  // doesn't bring the seven back.
  Follow({
      {"", "darts 0 50/50 | __ DT 21 __ PD 02 00 | *1 _42 2222222"},
      {"dart S2", "darts 1 50/50 | __ DT 22 __ PD 02 00 | *1 _44 1......"},
      {"dart BACK", "darts 0 50/50 | __ DT 21 __ PD 02 00 | *1 _42 ......."},
  });
}

TEST_F(GameBoxInPartyGames, BullHunterShowsBullsPerRound) {
  // SB counts as one bull and DB as two, so the round shows 03 00, while the score shows 25 + 50
  // points.
  Follow({
      {"game BULLHUNTER_2550 path=party", "darts 0 | __ DT 00 __ BR 00 00 | *1 __0 ....... | _2 __0 ......."},
      {"| dart SB DB", "darts 2 | __ DT 02 __ BR 03 00 | _1 __0 ....... | *2 _75 2......"},
  });
  Next();
  Play("until winner");
  EXPECT_THAT(Shown(), testing::ContainsRegex("2ND.*1ST"));
}

TEST_F(GameBoxInPartyGames, CricketKeepsItsTargets) {
  const std::string targets = " | 20 19 18 17 16 15 BL | ";
  // The first T20 closes the number, and the next two darts score 60 and 20. The targets stay even
  // with the third dart, and no marks are lit.
  Follow({
      {"game CRICKET_STCRICKET path=party", "darts 0" + targets + "*1 __0 ....... | _2 __0 ......."},
      {"| dart T20 T20 S20", "darts 3" + targets + "_1 __0 ....... | *2 _80 ......."},
      {"dart BACK", "darts 2" + targets + "_1 __0 ....... | *2 _60 ......."},
      {"|", "darts 0" + targets + "*1 __0 ....... | _2 _60 ......."},
      {"tap menu ; tap EXITGAME ; tap SUBMIT ; until chooseGame", "darts 0 | __ __ __ __ __ __ __"},
  });
}

TEST_F(GameBoxInPartyGames, OneThatIsPluggedInLaterCatchesUpWithTheNextDart) {
  PlugIn(false);
  Play("game ZEROONE_301 path=party ; dart T20 S1");
  Next();
  EXPECT_EQ(Sent(), "");
  PlugIn(true);
  // T20 and S1 fell unseen, so this dart has to bring player 1's 240 points and two marks along
  // with its own.
  Follow({{"dart S9", "darts 1 50/50 | __ DT 01 __ PD 09 00 | _1 240 2...... | *2 292 1......"}});
}

}  // namespace
