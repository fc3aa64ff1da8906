/*
 * Checks how presses are counted: quick taps, double taps, resting or overlapping fingers, and
 * drags. The Taps tests run twice, with fingers and with a mouse, while the Fingers tests need two
 * touches at once or a drag. Most of them enter darts by hand in a game and compare the list of
 * darts afterwards.
 */
#include "engine/Clock.h"
#include "pilot/PilotScreen.h"
#include "support/GameTest.h"

namespace {

// By finger and by mouse.
class Taps : public GameTest, public testing::WithParamInterface<bool> {
protected:
  // The flag is static and outlives the test, so the destructor has to put it back for the tests
  // that follow.
  Taps() { PilotScreen::hasMouse = GetParam(); }
  ~Taps() override { PilotScreen::hasMouse = false; }
};
INSTANTIATE_TEST_SUITE_P(ByMouse, Taps, testing::Bool());

TEST_P(Taps, EachCountsOnceHoweverQuick) {
  // The first commands prepare the state, the taps come without a pause, and the last command
  // checks the result. Two quick taps on key1 must give 11, not 1.
  struct {
    const char* before;
    QStringList taps;
    const char* after;
  } rows[] = {
      {"", {"miss", "miss"}, R"(expect-state darts ["MISS","MISS"])"},
      {"", {"T20", "T20", "T20"}, R"(expect-state darts ["T20","T20","T20"])"},
      {"tap T20 ; tap T20 ; wait 1", {"undo", "undo"}, "expect-state darts []"},
      {"tap switchEntry ; wait 1", {"key1", "key1"}, "expect dart0 11"},
  };
  for (const auto& row : rows) {
    SCOPED_TRACE(row.taps.join(' ').toStdString());
    StartGame("ZEROONE_501 players=2 entry=hand");
    Play(row.before);
    const qint64 first = Clock::Micros();
    for (const QString& name : row.taps) pilot.Tap(name);
    // Makes sure that the taps really were quick; spread over a longer time they would prove
    // nothing.
    EXPECT_LT(Clock::Micros() - first, 200'000);
    Play(row.after);
  }
}

TEST_P(Taps, TheSecondHalfOfADoubleTapDoesNothingToWhatTheFirstHasBroughtUp) {
  Load("Checks/Dialogs");
  // CONFIRM closes the box after the first tap, so the second lands on whatever is there by then.
  Play("tap Warning ; double-tap CONFIRM ; expect answer CONFIRM ; expect-shown messageBox no");
}

class Fingers : public GameTest {};

TEST_F(Fingers, OneThatRestsNeitherStopsTheOthersNorDoesAnythingWhenItLeaves) {
  StartGame("ZEROONE_501 players=2 entry=hand");
  // S5 is held for a second and doesn't count when it is lifted, while the two taps made meanwhile
  // do.
  Play("hold S5 ; wait 1 ; tap T20 ; tap miss ; lift S5 ; wait 0.1");
  Play(R"(expect-state darts ["T20","MISS"])");
  Play("hold undo ; wait 1 ; tap T19 ; lift undo ; wait 0.1");
  Play(R"(expect-state darts ["T20","MISS","T19"])");
}

TEST_F(Fingers, TwoThumbsMayOverlap) {
  StartGame("ZEROONE_501 players=2 entry=hand");
  // A short hold does count, and at the moment of lifting: the miss, tapped while T20 was still
  // down, therefore comes first.
  Play("hold T20 ; tap miss ; lift T20");
  Play(R"(expect-state darts ["MISS","T20"])");
  Play("tap undo ; tap undo ; hold T20 ; tap T19 ; lift T20");  // both on the drawn board
  Play(R"(expect-state darts ["T19","T20"])");
}

TEST_F(Fingers, ADragThatScrollsPressesNothing) {
  const QQuickItem* scene = Load("Checks/LongList");
  Play("tap row2 ; drag row4 row1 ; wait 1");
  EXPECT_GT(pilot.Find("list")->property("contentY").toDouble(), 100);
  // Just the tap on row2 was picked; the row where the drag began was not. The scroll position
  // above shows that the drag did scroll.
  EXPECT_EQ(scene->property("picked"), "2 ");
}

}  // namespace
