/*
 * Tests the statistics of games played on this phone, which AGSDHandler adds up per player and
 * keeps in localrecords.json. A test saves games as rankings, winner first, and reads the sums
 * back through accounts, ranks and details, or looks at the file itself. The later tests damage
 * the file, fill the disk or kill the process, and check that no earlier game is lost. All of them
 * run in standalone mode, which SetUp() switches on.
 */
#include <sys/wait.h>
#include <unistd.h>
#include <QJsonDocument>
#include <csignal>
#include "engine/Files.h"
#include "players/AGSDHandler.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"
#include "support/FullDisk.h"

namespace {

using enum GAME_TYPE;

const QString file = "localrecords.json";

class StatisticsTest : public AppTest {
protected:
  void SetUp() override {
    StartResidents();
    AppMode::Inst()->SetStandalone(true);
  }
};

// Takes the rows by value, since it stamps the game's type on each of them. Their order is the
// result: the first row has won.
void Save(GAME_TYPE type, std::vector<ResultRow> ranking) {
  for (ResultRow& row : ranking) row.gameType = type;
  AGSDHandler::Save(ranking);
}

// Members as the file writes them, such as "01Game/LegsWon".
QString Members(qint64 uid, const QString& paths) {
  // Each path is followed from the account downwards, and a member that doesn't exist comes out as
  // null.
  QJsonArray values;
  for (const QString& path : paths.split(' ')) {
    QJsonValue value = AGSDHandler::GetAccount(uid);
    for (const QString& member : path.split('/')) value = value.toObject().value(member);
    values << value;
  }
  // Drops the array's brackets and turns each comma into a blank, even within an object:
  // [1,{"a":2,"b":3}] reads 1 {"a":2 "b":3}.
  return QString(QJsonDocument(values).toJson(QJsonDocument::Compact)).mid(1).chopped(1).replace(',', ' ');
}

QString RankedNames(int t) {
  QStringList names;
  for (const QJsonValue row : AGSDHandler::GetRanks(-1, t).value("datas").toArray()) names << row["name"].toString();
  return names.join(", ");
}

int Games(qint64 uid) { return AGSDHandler::GetAccount(uid).value("TotalGame").toInt(); }

}  // namespace

TEST_F(StatisticsTest, ThreeGamesOf01) {
  Save(ZEROONE_501,
       {{.uid = -1, .PPD = 25, .TotalVaildHits = 24, .BestFinishScore = 96, .Ton80 = 1, .WhiteHorse = 2}, {.uid = -2}});
  // A family that has been played has its percentage as text with two decimals; one without games
  // still has the number 0.
  EXPECT_EQ(Members(-1, "nickName WinRate 01Game/Winning% Cricket/Winning%"), R"("Player 1" 1 "100.00" 0)");
  EXPECT_EQ(Members(-2, "TotalGame LoseGame WinRate 01Game/PointPerDart 01Game/Winning%"), R"(1 1 0 0 "0.00")");

  Save(ZEROONE_301, {{.uid = -1, .PPD = 20, .MPR = 1.5, .TotalVaildHits = 30, .BestFinishScore = 40, .Ton80 = 1}, {.uid = -2}});
  // The winner of the first two games comes second here, with an average that is no number and no
  // hits.
  Save(ZEROONE_1501, {{.uid = -2, .PPD = 10, .TotalVaildHits = 3}, {.uid = -1, .PPD = NAN}});
  EXPECT_EQ(Members(-1, "TotalGame WinGame LoseGame WinRate BestWinningStreak CurrWinningStreak BestFinish Ton80 WhileHorse"),
            "3 2 1 0.6666667 2 0 96 2 2");
  // Averages are weighted by darts: (25 * 24 + 20 * 30) / 54 is 22.2222, in float precision. The
  // third game adds a leg but no darts, so its NAN can't spoil the sum.
  EXPECT_EQ(Members(-1, "01Game"), R"({"LegsPlayed":3 "LegsWon":2 "LessDarts":54 "PointPerDart":22.222221 "Winning%":"66.67"})");
  EXPECT_TRUE(Files::Read(file)->contains("22.222221,"));
  EXPECT_TRUE(Files::Read(file)->endsWith("}\n"));

  const QJsonObject details = AGSDHandler::GetDetails(-1, 1);
  EXPECT_EQ(std::tuple(details["uid"], details["mainType"], details["datas"].toArray().size()), std::tuple(-1, 1, 3));
  // Details run from the oldest game to the newest, and the NAN reads back as 0.
  EXPECT_EQ(std::tuple(details["datas"][1]["PPD"], details["datas"][1]["MPR"], details["datas"][2]["PPD"]),
            std::tuple(20, 1.5, 0));
  EXPECT_FALSE(details["datas"][0]["Date"].toString().isEmpty());
}

TEST_F(StatisticsTest, EachGameFeedsItsOwnFamily) {
  const ResultRow row{.uid = -1, .PPD = 20, .MPR = 2, .BPR = 0.5, .TotalVaildHits = 24, .BestFinishScore = 60, .HatTrick = 1};
  for (GAME_TYPE type : {CRICKET_SCRAM, COUNTUP_CRICKET, BULLHUNTER_5050, MATCH_FRIENDLY, PRACTICE_HALFIT, COUNTUP_BULL})
    Save(type, {row});
  // BestFinish stays 0 despite the 60 in each row, as none of these is an 01 game; CountUp takes
  // that 60 as its HighestScore.
  EXPECT_EQ(Members(-1, "TotalGame BestWinningStreak HatTrick BestFinish"), "6 6 6 0");
  // Six games but four legs: two of the types count in the totals without feeding any of these
  // families.
  EXPECT_EQ(Members(-1, "01Game/LegsPlayed Cricket/LegsPlayed CountUp/LegsPlayed BullHunter/LegsPlayed Match/LegsPlayed"),
            "0 1 1 1 1");
  EXPECT_EQ(Members(-1, "Cricket/MarkPerRound CountUp/PointPerDart BullHunter/BullPerRound CountUp/HighestScore"), "2 20 0.5 60");
  // The match counts as won, yet leaves no entry among the details.
  EXPECT_EQ(Members(-1, "Match/Winning% DetailMatch/datas Detail01Game/datas"), R"("100.00" [] [])");
}

TEST_F(StatisticsTest, RanksAreOrderedByTheFamilyAskedFor) {
  Save(CRICKET_STCRICKET, {{.uid = -1, .MPR = 1, .TotalVaildHits = 9},
                           {.uid = -5, .MPR = 3, .TotalVaildHits = 9},
                           {.uid = -6, .MPR = 2, .TotalVaildHits = 9}});
  Save(BULLHUNTER_2550, {{.uid = -6, .BestFinishScore = 150}, {.uid = -1, .BestFinishScore = 50}});
  // Ordered by MPR, 3 before 2 before 1, though Player 1 won the game.
  EXPECT_EQ(RankedNames(2), "CowBoy, Pig, Player 1");
  EXPECT_EQ(RankedNames(10), "Pig, Player 1, CowBoy");
  EXPECT_EQ(AGSDHandler::GetRanks(-1, 4).value("datas")[0].toObject(),
            QJsonObject({{"uid", -6}, {"name", "Pig"}, {"01Game", 0}, {"Cricket", 2}, {"CountUp", 0}, {"BullHunter", 150}}));

  Save(COUNTUP_STANDARD, {{.uid = -5, .TotalScore = 540}, {.uid = -1, .TotalScore = 600, .BestFinishScore = 60}});
  EXPECT_EQ(RankedNames(3), "Player 1, CowBoy, Pig");
  // HighestScore comes from the row's BestFinishScore, BestScore from its TotalScore.
  EXPECT_EQ(Members(-1, "CountUp/HighestScore CountUp/BestScore"), "60 600");

  UserInfo renamed;
  renamed.uid = -6;
  renamed.SetNickName("Emma");
  // Saving a user changes the name in the records and keeps the two games counted so far.
  AGSDHandler::Save(renamed);
  EXPECT_EQ(Members(-6, "nickName animationName TotalGame"), R"("Emma" "Fancy" 2)");
  LocalizationHelper::SetLanguage(LocalizationHelper::German);
  // A guest's built-in name follows the language, a name given by hand doesn't.
  EXPECT_EQ(RankedNames(3), "Spieler 1, CowBoy, Emma");
}

TEST_F(StatisticsTest, BothPlayersOfTheWinningTeamWin) {
  Save(ZEROONE_501, {{.uid = -3, .team = 1}, {.uid = -1, .team = 0}, {.uid = -4, .team = 1}, {.uid = -2, .team = 0}});
  // The first row's team wins as a whole, so -4 wins from third place while -1, in second, loses.
  for (qint64 uid : {-1, -2, -3, -4}) EXPECT_EQ(Members(uid, "WinGame 01Game/LegsWon"), uid <= -3 ? "1 1" : "0 0") << uid;
}

TEST_F(StatisticsTest, RobotsAndAccountsAreLeftOutAndKeepTheirPlaces) {
  UserMGR::Inst()->AddPartner(7, 0, "Account", "1");
  UserMGR::Inst()->AddPartner(115, 0, "Local account", "1");
  // Not one of these three is recorded, so no file is made at all.
  Save(ZEROONE_501, {{.uid = 7}, {.uid = 113}, {.uid = -9}});
  EXPECT_EQ(Members(-3, "uid nickName TotalGame"), R"(-3 "Player" 0)");
  EXPECT_EQ(AGSDHandler::GetDetails(-3, 2), QJsonObject({{"uid", -3}, {"mainType", 2}, {"datas", QJsonArray()}}));
  EXPECT_FALSE(Files::Exists(file));

  Save(ZEROONE_501, {{.uid = -2, .isAI = true}, {.uid = -1}, {.uid = 115}, {.uid = 7}});
  EXPECT_EQ(RankedNames(1), "Player 1, Local account");
  // The robot isn't recorded but still holds first place, so the player behind it has lost.
  EXPECT_EQ(Members(-1, "WinGame LoseGame"), "0 1");
}

TEST_F(StatisticsTest, NumbersStoredAsTextsCount) {
  Files::Write(file, R"({"-1":{"TotalGame":"3","WinGame":"1","01Game":{"PointPerDart":"10.5","LessDarts":"3"}}})");
  Save(ZEROONE_501, {{.uid = -1, .PPD = 20.5, .TotalVaildHits = 3}});
  // One win in three games and another now make 2 / 4; the average is (10.5 * 3 + 20.5 * 3) / 6.
  EXPECT_EQ(Members(-1, "TotalGame WinRate 01Game/PointPerDart"), "4 0.5 15.5");
}

TEST_F(StatisticsTest, ADamagedFileIsKeptAndANewOneBegun) {
  const QByteArray damaged = R"({"-1":{"TotalGame":3)";
  Files::Write(file, damaged);
  EXPECT_EQ(Games(-1), 0);
  EXPECT_EQ(RankedNames(1), "");
  // Reading leaves the damaged file as it is; the next save is what sets it aside.
  EXPECT_EQ(Files::Read(file), damaged);

  Save(ZEROONE_501, {{.uid = -1}});
  EXPECT_EQ(Games(-1), 1);
  EXPECT_EQ(Files::Read(file + ".unreadable"), damaged);
}

TEST_F(StatisticsTest, WhatHasTheWrongTypeIsKeptInACopy) {
  for (const QByteArray odd : {R"({"-1":[7],"-2":{"TotalGame":3}})", R"({"-1":{"01Game":7},"-2":{"TotalGame":3}})"}) {
    Files::Write(file, odd);
    for (int games = 0; games < 2; ++games) Save(ZEROONE_501, {{.uid = -1}});
    // Three games of -2, which the odd value next to them doesn't touch, and the two just saved.
    EXPECT_EQ(Games(-1) + Games(-2), 5);
    EXPECT_EQ(Files::Read(file + ".unreadable"), odd);
    // The second save finds a sound file and makes no further copy.
    EXPECT_FALSE(Files::Exists(file + ".unreadable2"));
    Files::Remove(file + ".unreadable");
  }
}

TEST_F(StatisticsTest, AFullDiskLeavesTheOldFileWholeAndLosesNoGame) {
  Save(ZEROONE_501, {{.uid = -1}});
  // The temporary lives until the end of the whole expression, so the disk is full for this one
  // save.
  FullDisk(), Save(ZEROONE_501, {{.uid = -1}});

  // Reads the file itself, as AGSDHandler also counts games that it couldn't write.
  const auto stored = [] { return QJsonDocument::fromJson(*Files::Read(file))["-1"]["TotalGame"].toInt(); };
  EXPECT_EQ(stored(), 1);
  EXPECT_EQ(Games(-1), 2) << "what couldn't be written is shown";
  Save(ZEROONE_501, {{.uid = -1}});
  EXPECT_EQ(stored(), 3) << "and written with the next game";
  EXPECT_EQ(TimesLogged("localrecords.json can't be written: " + qt_error_string(EFBIG)), 1);
}

// A child process saves without pause and reports each finished save with one byte, until it is
// killed at a moment that differs from run to run. Every save reported must then be in the file.
TEST_F(StatisticsTest, KilledWhileSavingNoEarlierGameIsLost) {
  for (int run = 0; run < 20; ++run) {
    const int before = Games(-1);
    int reports[2];
    ASSERT_EQ(pipe(reports), 0);
    const pid_t saver = fork();
    ASSERT_GE(saver, 0);
    if (saver == 0) {
      close(reports[0]);
      do Save(ZEROONE_501, {{.uid = -1}, {.uid = -2}});
      while (write(reports[1], ".", 1) == 1);
      // Reached when the pipe fails; leaves without the clean-up that belongs to the parent's test
      // run.
      _exit(0);
    }

    // With this end still open here, the reading loop below would wait forever instead of meeting
    // the end of the pipe.
    close(reports[1]);
    char report;
    // Waits for the first finished save, so that the kill can't come before there is one.
    int saved = int(read(reports[0], &report, 1));
    usleep(run * 170);
    kill(saver, SIGKILL);
    waitpid(saver, nullptr, 0);
    while (read(reports[0], &report, 1) == 1) ++saved;
    close(reports[0]);

    ASSERT_GE(saved, 1);
    // May be more than was reported, if the kill fell between a save and its byte.
    ASSERT_GE(Games(-1), before + saved);
    // Both players are in the same save, so a difference would mean that half a game was written.
    ASSERT_EQ(Games(-2), Games(-1));
  }
}
