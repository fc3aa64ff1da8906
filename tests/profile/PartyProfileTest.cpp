/*
 * Runs the party profile screen on two fake accounts and compares its figures with sums that can
 * be done by hand. The fixture signs Ann into slot 0 and Bob into slot 2 before it opens the
 * scene, so a test begins with Ann's profile on screen. Two tests then put a handler that is
 * silent or slow into a slot, to see what the screen says while it waits.
 */
#include "party/FakeAccount.h"
#include "profile/screen/ProfileState.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"
#include "ui/Texts.h"

namespace {

using enum GAME_TYPE;

// A turn of three darts alike.
Data::GameRecord Game(GAME_TYPE type, int day, int score, bool isWinner, GAME_RECORD_TYPE source = GAME_RECORD_TYPE::LOCAL) {
  Data::Record dart;
  dart.Score = score;
  // Whole-number division: 60 gives 3 marks a dart, 40 gives 2, 30 gives 1 and 10 gives 0.
  dart.HitMark = score / 20;
  return {.Type = type,
          .SourceType = source,
          .UploadedAt = QString("2026/12/%1").arg(day),
          .Records = QList<Data::Record>(3, dart),
          .IsWinner = isWinner,
          .TON80 = score == 60};
}

class PartyProfileTest : public AppTest {
protected:
  PartyProfileTest() {
    StartResidents();
    // The games are not in order of date, and one alone comes from the other source, so sorting
    // and filtering both show in the figures.
    const QList<Data::GameRecord> games = {
        Game(ZEROONE_501, 10, 20, true),       Game(ZEROONE_301, 12, 60, true),
        Game(ZEROONE_501, 12, 40, false),      Game(CRICKET_STCRICKET, 13, 40, true),
        Game(ZEROONE_501, 11, 10, true),       Game(COUNTUP_STANDARD, 14, 30, true),
        Game(CRICKET_STCRICKET, 15, 0, false), Game(ZEROONE_501, 16, 5, true, GAME_RECORD_TYPE::SCOREBOARD)};
    ann = FakeAccount::SignIn(0, {.NickName = "Ann", .Mail = "a@x.y", .GlobalRanking = {{.ZeroOnePPD = 32.5}}}, games);
    bob = FakeAccount::SignIn(2, {.NickName = "Bob", .Mail = "b@x.y"}, {{.Type = ZEROONE_501}});
    Play("scene Profile/PartyProfile");
  }
  // Takes field names separated by spaces and joins their texts the same way.
  QString Shown(const QString& fields) {
    QStringList texts;
    for (const QString& field : fields.split(' ')) texts << State()["profile"][field].toString();
    return texts.join(' ');
  }

  std::shared_ptr<FakeAccount> ann, bob;
};

TEST_F(PartyProfileTest, FiguresCountUpAndFollowTheSource) {
  Play("wait 0.5");
  // Figures run up to their value, so after half a second this one is still on its way to 32.50.
  EXPECT_GT(Shown("zeroPointPerDart").toDouble(), 5);
  EXPECT_LT(Shown("zeroPointPerDart").toDouble(), 30);
  Play("wait 1 ; expect recordSource \"SCORE BOARD\" ; fits all");
  // Four 01 legs average (20 + 60 + 40 + 10) / 4 = 32.50 and three of them are won. One of two
  // cricket games is won, and the count-up is 3 x 30 = 90.
  EXPECT_EQ(Shown("zeroPointPerDart zeroLegsPlayed zeroWon cricketWon countupHighestScores ppd"),
            "32.50 4 75.00% 50.00 90 PPD : 32.50");
  Play("expect lampText/figure 32.50 ; expect-state profile.zeroLessDarts 12 ; tap awardTab");
  // Five of seven games are won, 71.43%. The games of days 10, 11 and 12 make the streak of 3, and
  // 6 and 0 marks a turn average 3.00.
  EXPECT_EQ(Shown("totalGameCount winRate bestFinish ton80 bestWinningStreak PPD MPR"), "7 71.43% 180 1 3 32.50 3.00");

  Play("tap profileTab ; tap recordSource ; wait 1.5 ; expect recordSource \"VYD DEVICE\"");
  EXPECT_EQ(ann->profile.RecordsSorting, GAME_RECORD_TYPE::SCOREBOARD);
  // Only the game of day 16 has this source: 5 a dart, one leg.
  EXPECT_EQ(Shown("zeroPointPerDart zeroLegsPlayed cricketWon ppd"), "5.00 1 0.00 PPD : 0.00");
}

TEST_F(PartyProfileTest, TheHistoryHasAColumnForEachUploadTheNewestFirst) {
  // Both games of day 12 share a column: (60 + 40) / 2 = 50.00. In cricket, day 13 has 3 x 2
  // marks, hence 6.00.
  Play("tap detailTab ; wait 2 ; expect day0/bubble 50.00 ; expect day1/bubble 10.00 ; expect day2/bubble 20.00");
  Play("expect-shown day3 no ; tap family2 ; wait 2 ; expect day1/bubble 6.00 ; tap help ; until messageBox");
  EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(Texts::historyHelp));
}

TEST_F(PartyProfileTest, OnesOwnPlaceIsTheEleventhRow) {
  for (int place = 1; place <= 10; ++place) ann->ranking << Data::GameRankingScores{.NickName = QString("Leader %1").arg(place)};
  // The own row follows the ten leaders, and the blank entry after it must not become a row.
  ann->ranking << Data::GameRankingScores{.NickName = "Ann", .ZeroOnePPD = 30.456f, .Rank = 37} << Data::GameRankingScores();
  Play("tap rankingTab ; expect lampText/figure 37 ; expect-shown thisMonth no ; fits all");
  EXPECT_EQ(ProfileState::Inst()->ranks.value().last().toStringList().join(' '), "37 Ann 30.46 0.00 0.00 0.00");
}

TEST_F(PartyProfileTest, RankingsThatNeverComeAreNotWaitedForForEver) {
  struct Silent : FakeAccount {
    Remoting::Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE) override { return {}; }
  };
  PartySlots::FindLocalPlayerInfomation(0)->SetProfileHandler(std::make_shared<Silent>());
  Play("tap rankingTab ; wait 11 ; expect notice \"These figures need a connection.\"");
}

TEST_F(PartyProfileTest, GamesThatAreOnTheirWayArentCalledNone) {
  struct Slow : FakeAccount {
    void QueryAllGameRecords() override {
      // The first two queries are swallowed, so the last notice can appear only if the screen asks
      // at least three times.
      if (++asked > 2) FakeAccount::QueryAllGameRecords();
    }
    int asked = 0;
  };
  LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(2);
  slot.SetProfile(Data::Profile{.NickName = "Cy", .Mail = "c@x.y"});
  slot.SetProfileHandler(std::make_shared<Slow>());
  Play("tap player2 ; wait 1 ; expect notice \"One moment\" ; wait 10 ; expect notice \"These figures need a connection.\"");
  Play("wait 10 ; expect notice \"No finished games here yet.\"");
}

TEST_F(PartyProfileTest, AnotherSlotShowsItsOwnRecordsAndNoStyles) {
  EXPECT_TRUE(ProfileState::Inst()->offersStyles);
  Play("expect-shown player1 no ; tap player2 ; wait 1.5");
  // Bob's only game has no darts, which must give 0.00 and not a division by zero.
  EXPECT_EQ(Shown("nickName zeroLegsPlayed zeroPointPerDart"), "Bob 1 0.00");
  EXPECT_FALSE(ProfileState::Inst()->offersStyles);
}

}  // namespace
