/*
 * Checks how level sides share a place and what a draw leaves in the players' accounts. Games are
 * played by script to their end; then Places() reads the records in throwing order, and Kept()
 * reads the totals of an account. The account test adds up over six games, so their order and
 * results belong together.
 */
#include "game/framework/records/GameRecordMGR.h"
#include "players/AGSDHandler.h"
#include "support/GameTest.h"

namespace {

class DrawTest : public GameTest {
protected:
  // In throwing order; "=" for who shares the first.
  static QString Places() {
    QStringList places;
    for (const RecordPtr& record : GameRecordMGR::Inst()->GetGameRecordsByIndex())
      places << QString::number(record->place + 1) + (record->IsDraw ? "=" : "");
    return places.join(' ');
  }
  // Won, lost and drawn.
  static QString Kept(qint64 uid) {
    const QJsonObject account = AGSDHandler::GetAccount(uid);
    const int games = account["TotalGame"].toInt(), won = account["WinGame"].toInt(), lost = account["LoseGame"].toInt();
    // The account is asked for no draws of its own: they are what is left of all games after wins
    // and losses.
    return QString("%1 %2 %3").arg(won).arg(lost).arg(games - won - lost);
  }
};

TEST_F(DrawTest, WhoIsLevelSharesThePlaceAndTheNextOneStaysEmpty) {
  const QString misses = QString("| ").repeated(16);
  const struct {
    QString settings, darts, places, winner;
  } cases[] = {
      {"ZEROONE_301 rounds=1", "S20 S20 S20 | S20 S20 S20 |", "1= 1=", "Draw"},
      {"ZEROONE_301 rounds=1", "S20 | S20 S1 |", "2 1", "Bob"},
      {"ZEROONE_301 rounds=1 entry=hand", "S20 S20 S20 | S20 S20 S20 |", "1= 1=", "Draw"},
      {"ZEROONE_301 rounds=1 players=3", "S20 | S1 | S20 |", "1= 3 1=", "Draw"},
      {"ZEROONE_301 rounds=1 players=4", "S1 | S20 | T20 | S20 |", "4 2 1 2", "Cy"},
      {"ZEROONE_301 rounds=1 players=2v2", "S20 | S20 |", "1= 1= 1= 1=", "Draw"},
      {"ZEROONE_301 rounds=1 players=2v2", "S1 | S20 |", "2 2 1 1", "Di"},
      {"CRICKET_STCRICKET rounds=1", "T20 | T20 |", "1= 1=", "Draw"},
      {"COUNTUP_STANDARD", misses, "1= 1=", "Draw"},
      {"PRACTICE_SHANGHAI", misses + misses + misses, "1= 1=", "Draw"},
  };
  for (const auto& [settings, darts, places, winner] : cases) {
    SCOPED_TRACE(qPrintable(settings + ": " + darts));
    StartGame("ZEROONE_301");  // else the last ranking would still be there
    StartGame(settings + " names=Ann,Bob,Cy,Di");
    // Turns are thrown one at a time and stop at the winner, so a script may hold more turns than
    // the game needs. The blank in each "| " keeps passed turns from being skipped as empty parts.
    for (const QString& turn : darts.split('|', Qt::SkipEmptyParts))
      if (!Game().HasWinner()) Throw(turn + '|');
    WaitForRanking();
    EXPECT_EQ(Places(), places);
    Play("wait 0.5 ; expect winnerName " + winner);
    Play(QString("expect rank0/place 1 ; expect rank1/place %1").arg(places.contains("1=") ? 1 : 2));
  }
}

TEST_F(DrawTest, ADrawIsKeptAsNeitherWonNorLost) {
  for (const char* players : {"2", "2v2"})
    for (const char* darts : {"T20 | S20 |", "S20 | S20 |", "T20 | S20 |"}) {
      StartGame(QString("ZEROONE_301 rounds=1 players=") + players);
      Throw(darts);
      WaitForRanking();
    }
  // Seat 1 wins four of six games and draws two. The second account loses twice as his opponent,
  // then wins twice as his partner in 2v2; the third joins for 2v2 alone. The streak of 4 shows
  // that a draw does not break it.
  EXPECT_EQ(Kept(-1), "4 0 2");
  EXPECT_EQ(Kept(-2), "2 2 2");
  EXPECT_EQ(Kept(-3), "0 2 1");
  EXPECT_EQ(AGSDHandler::GetAccount(-1)["CurrWinningStreak"], 4);
}

}  // namespace
