/*
 * Checks what a round of darts earns, what a record averages, and the text in which a result is
 * written. RoundOf builds a RoundData straight from dart names, so these tests need no running
 * game. The bust test and the averages work on the same rounds and their shared darts.
 */
#include "board/input/KeyMapMGR.h"
#include "diagnostics/uncalled/BustedRound.h"
#include "support/GameTest.h"

namespace {

// Every dart is marked and scores its points.
RoundData RoundOf(const QString& darts) {
  // The names go through KeyMapMGR as the board's keys do, so BACK and MISS are entries like any
  // other, and it is the round that has to deal with them.
  RoundData round;
  for (const QString& name : darts.split(' ')) {
    auto dart = std::make_shared<HitData>();
    dart->keyCode = dart->thrownKeyCode = KeyMapMGR::KeyCodeOfName(name);
    dart->score = dart->Row().Points();
    dart->isMark = true;
    dart->CricketMarkCount = dart->Row().multiplier;
    round.AddHit(dart);
  }
  return round;
}

using Record = GameTest;

// The totals mark the borders: 100 earns no LowTon, 101 and 150 do, and 152 is a HighTon. Some
// awards displace others: three T20 are a Ton80 but no ThreeInABed, and T20 T19 T18 is a
// WhiteHorse without the 9 Marks that T20 T19 T14 gets.
TEST_F(Record, TurnsEarnTheirAwards) {
  Manager().SetWhiteHorseKeys({20, 19, 18, 17, 16, 15, 25});
  const std::pair<const char*, const char*> cases[] = {
      {"T20 S20 S20", "5 Marks"},
      {"T20 D20 S1", "LowTon,6 Marks"},
      {"T20 T20 T10", "LowTon,9 Marks"},
      {"T20 T20 D16", "HighTon,8 Marks"},
      {"T20 T20 T20", "Ton80,9 Marks"},
      {"T19 T19 T19", "ThreeInABed,HighTon,9 Marks"},
      {"D5 D5 D5", "ThreeInABed,6 Marks"},
      {"S5 S5 S5", ""},
      {"DB DB DB", "ThreeInTheBlack,HatTrick,6 Marks"},
      {"DB DB SB", "HatTrick,5 Marks"},
      {"SB SB DB SB", "HatTrick,LowTon,5 Marks"},
      {"T20 T19 T18", "HighTon,WhiteHorse"},
      {"T20 T19 T14", "HighTon,9 Marks"},
      {"T20 T20 T20 BACK", "6 Marks"},
      {"MISS MISS MISS", ""},
  };
  for (const auto& [darts, expected] : cases) {
    QStringList earned;
    for (const AwardKind& kind : awardKinds)
      if (RoundOf(darts).Earns(kind.award)) earned << kind.name;
    EXPECT_EQ(earned.join(','), expected) << darts;
  }
}

TEST_F(Record, ABustEarnsNothingUntilItIsUndone) {
  BustedRound round{RoundOf("T20 T20 S20")};
  round.KeepScore();
  EXPECT_FALSE(round.Earns(Award::LowTon));
  // The round holds its darts by pointer, so this wipes the points that it would add up.
  // RestoreScore has to bring back 60 + 60 + 20 = 140 from what KeepScore has put aside.
  for (const HitPtr& dart : round.VaildHitDatas) dart->score = 0;
  round.RestoreScore(0);
  EXPECT_EQ(round.GetRoundScore(), 140);
  EXPECT_TRUE(round.Earns(Award::LowTon));
}

TEST_F(Record, AveragesCountValidDartsAndRounds) {
  GameRecord record;
  EXPECT_EQ(record.PPD() + record.MPR() + record.BPR(), 0);
  record.AddRound(RoundOf("T20 SB MISS"));
  record.AddRound(RoundOf("T20 BACK DB"));
  record.AddRound({});
  record.AddRound({});  // he is out, and the others play on
  // BACK removes the second T20, which leaves four valid darts with 60 + 25 + 0 + 50 = 135 points.
  // They hold six marks, and 6 / 4 * 3 = 4.5. The two empty rounds change nothing.
  EXPECT_FLOAT_EQ(record.PPD(), 135 / 4.0);
  EXPECT_FLOAT_EQ(record.MPR(), 4.5);
  EXPECT_FLOAT_EQ(record.BPR(), 1.5);
}

TEST_F(Record, TheResultIsWrittenAsTheServerReadsIt) {
  UserInfo ann;
  ann.uid = 12;
  ann.SetNickName("Ann");
  GameRecord record;
  record.uid = 12;
  // The name is given twice but is written once. Of the awards, NONE has no value and OFF is
  // switched off, so neither reaches the text; the last two lines come from the round itself.
  record.InitCustomScores({{"SCORE"}, {"SCORE", 0, "twice"}});
  record.InitCustomAwards({{{"NONE"}}, {{"OFF", 0, "1"}, false}});
  record.setCustomScoreValue("SCORE", "180");
  record.AddRound(RoundOf("T20 T20 T20"));
  EXPECT_EQ(record.result(ann), "UID=12\nName=Ann\nPhotoID=0\n--- Main ---\nSCORE=180\n--- Award ---\nTon80=1\n9Mark=1\n");
}

}  // namespace
