/*
 * Walks the app through scripted tours and checks at chosen stops that the screen fits on the
 * shapes and in the languages that `fits all` tries. A tour is one string of pilot commands; the
 * single test body splits it, runs the commands in order and turns a "?" into that check. State
 * builds up along a tour, since later commands rely on the screen that earlier ones reached. The
 * test is instantiated per tour, so a failure in one leaves the others to run.
 */
#include "support/AppTest.h"

namespace {

// A way through some screens. At each "?" the screen must fit on all shapes, in all the languages that `fits all` knows.
struct Tour {
  // Becomes the last part of the test's name through PrintTo, so it must be unique and hold
  // nothing but letters and digits.
  const char* name;
  // Commands are parted by exactly " ; ". The compiler joins neighbouring literals without adding
  // anything, so a line break inside a tour must keep the spaces on one side or the other, or two
  // commands run together.
  const char* lines;
};

// Found by googletest through the namespace of Tour, so it has to stay beside the struct.
// PrintToStringParamName names the tests with it.
void PrintTo(const Tour& tour, std::ostream* out) { *out << tour.name; }

const Tour tours[] = {
    {"Menus",
     "until home ; ? ; tap play ; ? ; key escape ; tap settings ; until settingsScreen ; wait 1 ; ? ; tap toSound ; ? ; tap "
     "HIDE ; tap appTab ; ? ; tap toTerms ; until termsScreen ; wait 1 ; ?"},
    {"Dialogs",
     "scene Checks/Dialogs ; tap Warning ; ? ; tap CONFIRM ; tap GameInfo ; ? ; tap CONFIRM ; tap BleScanMode ; ? ; tap "
     "SCAN_MODE_D ; tap Edit ; ? ; tap ALBUM ; tap BleDisconnect ; until boardLost 1 ; ?"},
    {"SetUp",
     "until home ; board Tern ; tap play ; until chooseGame ; wait 1 ; ? ; tap tab1 ; tap players4 ; ? ; tap next ; until "
     "playerSlots ; wait 1 ; ? ; tap openRules ; until ruleScreen ; wait 1 ; ? ; tap ruleScreen/ok ; until playerSlots ; key"
     " escape ; until chooseGame ; tap tab0 ; tap teams ; tap next ; until playerSlots ; wait 1 ; ? ; tap openRules ; until "
     "ruleScreen ; wait 1 ; ? ; tap startScore/value ; ? ; key escape ; tap ruleScreen/ok ; until playerSlots ; tap next ; "
     "until throwOrder ; wait 1 ; ?"},
    {"Seats",
     "until home ; board Tern ; tap play ; until chooseGame ; tap tab2 ; ? ; tap next ; until playerSlots ; wait 1 ; tap "
     "partners ; ? ; key escape ; tap openRules ; until ruleScreen ; wait 1 ; ? ; tap ruleScreen/ok ; until playerSlots ; "
     "key escape ; until chooseGame ; tap tab0 ; tap next ; until playerSlots ; wait 1 ; tap addRobot ; ?"},
    {"Shows",
     "game ZEROONE_501 players=2v2 ; dart T20 T20 T20 ; wait 3 ; ? ; until prompt ; ? ; tap promptNext ; until turnNotice ; "
     "tap menu ; tap GAMEDATA ; until rounds ; ?"},
    {"ZeroOne",
     "game ZEROONE_301 players=4 points=200 out=double intro=on ; wait 1.5 ; ? ; wait 3 ; dart T20 ; wait 3 ; ? ; tap menu ;"
     " ? ; key escape ; dart S20 S20 ; until prompt ; wait 1 ; ? ; tap promptNext ; wait 1 ; ? ; until turnNotice ; dart T20"
     " T20 T20 ; wait 6 ; dart OK ; wait 4 ; ? ; "
     "game ZEROONE_301 players=4 points=40 ; dart D20 ; until winner ; wait 1 ; ? ; until ranking ; wait 2 ; ?"},
    {"Cricket",
     "game CRICKET_STCRICKET players=4 ; dart T20 T20 ; wait 3 ; ? ; "
     "game CRICKET_STCRICKET players=2v2 ; dart T20 T20 ; wait 3 ; ? ; "
     "game CRICKET_SCRAM players=2 ; wait 1 ; ?"},
    {"Others",
     "game COUNTUP_CRICKET players=1 ; dart T20 ; wait 3 ; ? ; "
     "game COUNTUP_STANDARD players=2v2 ; dart T20 ; wait 3 ; ? ; "
     "game BULLHUNTER_2550 players=3 ; wait 1 ; ? ; dart SB ; wait 3 ; ?"},
    {"MatchSetUp",
     "until home ; board Tern ; tap play ; until chooseGame ; wait 1 ; tap tab4 ; tap legs7 ; ? ; tap ownLegs ; ? ; tap legs7 ; "
     "tap editMatch ; until matchSelect ; wait 1 ; ? ; tap more ; tap tab1 ; ? ; scene Game/MatchOption ; wait 1 ; ?"},
    {"MatchRanking",
     "game MATCH_FRIENDLY legs=ZEROONE_301,CRICKET_STCRICKET players=2v2 points=40 ; dart D20 ; until ranking ; dart OK ; until "
     "matchRanking ; ? ; game MATCH_FRIENDLY legs=ZEROONE_301 points=40 ; dart D20 ; until ranking ; dart OK ; until "
     "matchRanking ; wait 3 ; ?"},
    {"ByHand",
     "game ZEROONE_501 players=4 entry=hand ; tap T20 ; ? ; tap switchEntry ; ? ; "
     "game CRICKET_STCRICKET players=4 entry=hand ; ? ; tap switchEntry ; ?"},
};

class EveryShape : public AppTest, public testing::WithParamInterface<Tour> {};

TEST_P(EveryShape, Fits) {
  StartApp();
  QString done;
  for (QString line : QString(GetParam().lines).split(" ; ")) {
    // Long and hyphenated names put more strain on the layout than short ones. They are added here
    // so that the tours needn't repeat them.
    if (line.startsWith("game ")) line += " names=Alexandra,Maximilian,Wolfgang-Amadeus,Yuki";
    // Gathers the way so far, with the added names, so that the trace of a failure shows the
    // commands that led to the screen.
    done += line + " ; ";
    SCOPED_TRACE(done.toStdString());
    if (line == "?") {
      // A misfit is thrown by Play. Caught here, it fails the test but lets the tour go on to its
      // next stops, whereas a throw from an ordinary command below ends the tour, as later steps
      // would start from the wrong screen.
      EXPECT_NO_THROW(Play("fits all"));
    } else {
      Play(line);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Screens, EveryShape, testing::ValuesIn(tours), testing::PrintToStringParamName());

}  // namespace
