/*
 * Plays games on a simulated screen that keeps changing its size, to find layouts that break or
 * never settle. The parameterized test takes a game through the line-ups it allows and turns the
 * screen after the first darts, late in the game and again after some more. The other test
 * measures three buttons at three sizes and then visits the sizes again, to see that the widths
 * depend on the size alone and not on what came before.
 */
#include "support/GameTest.h"

namespace {

constexpr int roundsOnAPage = 7;

// Sizes that feed each other show only when the screen's shape changes: as errors of QML, or as a layout that never ends.
class Rotation : public GameTest, public testing::WithParamInterface<const char*> {
protected:
  void TurnThePhone() {
    for (const char* size : {"1080x1920", "1024x768", "2520x1080", "1080x2400", "1280x960", "1080x1920", "1920x1080"})
      Play(QString("size ") + size);
  }
};

TEST_P(Rotation, EveryLineUpTakesEveryShapeOfScreen) {
  const GameAllows allows = GameTypeExtends::Allows(*GameTypeExtends::FromName(GetParam()));
  for (const char* entry : {"board", "hand"})
    for (const QString players : {"1", "2", "4", "2v2"}) {
      // "2v2" is no number, so it is asked for as four players with the team flag set.
      if (!allows.LineUp(players == "2v2" ? 4 : players.toInt(), players == "2v2")) continue;
      StartGame(QString("%1 players=%2 entry=%3").arg(GetParam(), players, entry));
      Throw("SB T20");
      TurnThePhone();
      const bool needsABull = GameTypeExtends::isBullHunter(Manager().curGameType());  // or he is out
      for (int turns = 0; Manager().curGameRoundIndex() < roundsOnAPage; ++turns) {
        // Four players need 4 * 7 = 28 turns for seven rounds; a game that no longer advances
        // fails here instead of looping forever.
        ASSERT_LT(turns, 4 * roundsOnAPage);
        Throw(needsABull ? "SB | 1.1" : "| 1.1");  // Next rests for a second, like the OK key
      }
      TurnThePhone();
      Throw("SB SB S19 3");
      TurnThePhone();
    }
}

using TurnedPhone = GameTest;

TEST_F(TurnedPhone, KeepsTheGamesButtonsAsWideAsTheyWere) {
  const QStringList keys = {"undo", "bounceOut", "next"};
  auto widths = [&](const char* size) {
    Play(QString("size %1 ; wait 0.1").arg(size));
    QList<int> all;
    // A hidden button counts as 0 wide, so it fails the lower bounds below as well.
    for (const QString& key : keys) all << (pilot.IsShown(key) ? qRound(pilot.Find(key)->width()) : 0);
    return all;
  };
  StartGame("ZEROONE_501");
  Throw("S1");
  const QList<int> wide = widths("1280x720"), upright = widths("1080x1920"), narrow = widths("1024x768");
  for (const QList<int>& equal : {wide, upright}) EXPECT_TRUE(equal[0] > 150 && equal[0] == equal[1] && equal[1] == equal[2]);
  EXPECT_TRUE(narrow[0] > 75 && narrow[1] > 1.5 * narrow[0] && narrow[2] > 75)
      << narrow[0] << " " << narrow[1] << " " << narrow[2] << ": a long word gets more";
  EXPECT_EQ(widths("1080x1920"), upright);
  EXPECT_EQ(widths("1024x768"), narrow);
  EXPECT_EQ(widths("1280x720"), wide);
}

INSTANTIATE_TEST_SUITE_P(Games, Rotation,
                         testing::Values("ZEROONE_501", "CRICKET_STCRICKET", "CRICKET_SCRAM", "COUNTUP_STANDARD",
                                         "COUNTUP_CRICKET", "BULLHUNTER_2550"),
                         [](const auto& test) { return test.param; });

}  // namespace
