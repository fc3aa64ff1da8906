#include "support/GameTest.h"

namespace {

// The round limit, and whether a dart is still to come.
class GameEnd : public GameTest {
protected:
  static QString Now() { return QString::number(Manager().roundLimit()) + (Game().IsDecided() ? " over" : " on"); }
};

QString Idle(int turns) { return QString("| ").repeated(turns); }

TEST_F(GameEnd, EachRuleDecidesWithItsDartAndADrawAddsItsRoundInItsOwnMoment) {
  const QString baseball = "PARTY_BASEBALL draw.numbers=" + QString("1,2,3,4,5,6,").repeated(24).chopped(1);
  const QString soccer =
      "PARTY_SOCCER_PK angles=60" + QString(",60").repeated(30) + " draw.row=0" + QString(",0").repeated(30);  // 10 to 30 score
  const QString threeRuns = "SB SB SB | ", misses = "MISS MISS MISS | ", save = "S1 T20 PROMPT | ", goal = "S1 S10 S10 PROMPT | ";
  const struct {
    QString settings, before, dart, atOnce, afterShows;
  } cases[] = {
      // A draw adds an inning with the dart.
      {baseball, Idle(17) + "MISS MISS", "MISS", "10 on", "10 on"},
      {baseball, Idle(17) + "MISS MISS", "SB", "9 over"},
      {baseball, "SB | " + Idle(16) + "MISS MISS", "MISS", "9 over"},
      {baseball, "SB | " + Idle(16) + "MISS", "MISS", "9 on"},
      {baseball, Idle(18) + "SB | MISS MISS", "MISS", "10 over"},
      {baseball, (threeRuns + "| ").repeated(4) + threeRuns + "MISS MISS", "MISS", "9 over"},
      // A penalty's is added once the shot has been shown.
      {soccer, save.repeated(9) + "S1", "T20", "5 on", "6 on"},
      {soccer, save.repeated(9) + "S1 S10", "S10", "5 over"},
      {soccer, goal.repeated(2) + save.repeated(7) + "S1", "T20", "5 on", "6 on"},
      {soccer, save.repeated(10) + goal + "S1", "T20", "6 over"},
      {soccer, save.repeated(10) + save + "S1", "T20", "6 on", "7 on"},
      {soccer, (goal + save).repeated(2) + goal + "S1", "T20", "5 over"},
      {soccer, (goal + save).repeated(2) + "S1 S10", "S10", "5 on", "5 on"},
      // Leaders who are level throw on.
      {"PARTY_SHOOTING_FRISBEE", misses.repeated(13) + "MISS MISS", "MISS", "8 on", "8 on"},
      {"PARTY_SHOOTING_FRISBEE", misses.repeated(13) + "MISS MISS", "SB", "7 over"},
      // Cut-throat ends as soon as all others are beaten, and else a game with its last round, also level.
      {"CRICKET_CUTTHROAT players=3 rounds=9", "T20 T20 T19 | | | T18 T17 T16 | | | T15 DB", "SB", "9 over"},
      {"CRICKET_CUTTHROAT players=3 rounds=9", "T20 T20 T19 | | | T18 T17 T16 | | | T15 DB", "MISS", "9 on", "9 on"},
      {"ZEROONE_301 rounds=1", "| MISS MISS", "MISS", "1 over"},
      {"ZEROONE_301 rounds=2", "| MISS MISS", "MISS", "2 on", "2 on"},
  };
  for (const auto& [settings, before, dart, atOnce, afterShows] : cases) {
    SCOPED_TRACE(qPrintable(settings.section(' ', 0, 0) + ": " + before + dart));
    StartGame(settings);
    Throw(before);
    EXPECT_TRUE(Now().endsWith("on"));
    Throw(dart);
    ASSERT_EQ(Now(), atOnce);
    if (Game().IsDecided()) {
      Game().LeaveGame();
      EXPECT_FALSE(Manager().isAbortGame()) << "what is decided can't be left any more";
    } else if (Game().IsTurnOver()) {
      Throw("PROMPT");
      EXPECT_EQ(Now(), afterShows);
    }
  }
}

}  // namespace
