/*
 * Plays five party games from written rows of darts and compares scores, marks, sounds and what
 * the screen shows. In a row "|" ends the turn and counts its unthrown darts as misses, BACK takes
 * a dart back, BOUNCE turns the last one into a miss, PROMPT waits for the prompt after a turn,
 * and a number waits that many seconds. PartyTest starts the games and reads the results, and the
 * games add their rules. Settings fix most mines and numbers, so that a result can be worked out
 * by hand. Each game also has a run in which undos must restore its state.
 */
#include "board/input/KeyMapMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/party/baseball/GamePartyBaseball.h"
#include "game/party/landmine/GamePartyLandmine.h"
#include "game/party/over/GamePartyOver.h"
#include "game/party/superbull/GamePartySuperBull.h"
#include "game/party/threeinline/GameParty3InLine.h"
#include "shell/dialogs/MessageBox.h"
#include "support/GameTest.h"

namespace {

struct Case {
  const char* settings;
  QString darts;
  QString standing;
};

template <class Kind>
class PartyTest : public GameTest {
protected:
  // The cast is unchecked, so a game of this Kind must have been started before.
  static Kind& Party() { return static_cast<Kind&>(Game()); }

  // "R2 x0 *3": the round, then each player's score; x is out, * throws.
  static QString Standing() {
    // The last valid dart can mark the end as well as a winner can. DartsThrown is asked first,
    // because before the first dart there is no hit to look at.
    const bool isOver = Game().HasWinner() || (Game().DartsThrown() > 0 && Game().CurrentRound().LastValidHit()->isGameFinish);
    QStringList words = {isOver ? "over" : "R" + QString::number(Manager().curGameRoundIndex() + 1)};
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      words << QString(index == Manager().curOrderPlayerIndex() ? "*" : "") +
                   (Manager().getOrderPlayer(index)->IsOut() ? "x" : "") + QString::number(Manager().RecordOf(index)->CurScore);
    return words.join(' ');
  }

  void ExpectStandings(const QString& game, std::initializer_list<Case> cases) {
    for (const Case& row : cases) {
      StartGame(game + ' ' + row.settings);
      Throw(row.darts);
      EXPECT_EQ(Standing(), row.standing) << row.settings << ": " << row.darts.toStdString();
    }
  }

  // Of a player, in the order of these names.
  QString Results(int player, const QStringList& names) const {
    const QJsonObject results = State()["players"].toArray()[player].toObject()["results"].toObject();
    QStringList values;
    for (const QString& name : names) values << results[name].toString();
    return values.join(' ');
  }

  // Empties the record first, so that just the sounds of these darts are returned. Names that
  // begin with InGameBackground are left out.
  QString Heard(const QString& darts) {
    TakeSounds();
    Throw(darts);
    return TakeSounds().filter(QRegularExpression("^(?!InGameBackground)")).join(' ');
  }

  template <class... Values>
  static QString TextOf(const Values&... values) {
    // The QDebug is a temporary that ends with its statement, so all it wrote is in the string
    // before the return.
    QString text;
    (QDebug(&text) << ... << values.value());
    return text;
  }
};

TEST(PartyDarts, AreSpelledOut) {
  for (const auto& [name, text] : {std::pair("I20", "SINGLE 20"),
                                   {"O20", "SINGLE 20"},
                                   {"D5", "DOUBLE 5"},
                                   {"T19", "TRIPLE 19"},
                                   {"SB", "S-BULL"},
                                   {"DB", "D-BULL"},
                                   {"MISS", "Miss"},
                                   {"BACK", ""}}) {
    HitData dart;
    dart.keyCode = KeyMapMGR::KeyCodeOfName(name);
    EXPECT_EQ(dart.LongText(), text);
  }
}

// ---- Landmine.

int Cell(const QString& name) { return Minefield::CellOf(*KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name))); }

Minefield FieldWith(const QString& mines) {
  Minefield field;
  for (const QString& name : mines.split(' ')) field.Lay(Cell(name));
  return field;
}

TEST(MinefieldTest, CellsCountTheirFiveOrEightNeighbours) {
  // From the inside the rings are I, T, O and D. T20 touches three cells on either side and I20
  // and O20, 8 in all; D20 lies on the rim and touches 5. I12 sees I5 and T5. The bull counts 0
  // although I5, I20 and I1 are mined.
  const Minefield field = FieldWith("I5 T5 O5 D5 I20 O20 I1 T1 O1 D1");
  for (const auto& [name, count] : {std::pair("T20", 8), {"D20", 5}, {"I12", 2}, {"T18", 3}, {"I3", 0}, {"SB", 0}})
    EXPECT_EQ(field.MinesAround(Cell(name)), count) << name;
}

TEST(MinefieldTest, AnEmptyCellOpensTheRingUpToTheMinesAndTakesOverOtherCells) {
  // T13 touches T6 and O6, so it opens alone. D20 touches no mine and opens the upper half up to
  // cells with a count, such as I13 and D14, which open but lead no further. That keeps the lower
  // half closed, and T13 passes from player 1 to player 2.
  Minefield field = FieldWith("T6 O6 T11 O11");
  field.Step(Cell("T13"), 1);
  EXPECT_FALSE(field.IsOpen(Cell("T4")));
  field.Step(Cell("D20"), 2);
  for (const char* name : {"T13", "I13", "D14", "I20"}) EXPECT_EQ(field.OwnerOf(Cell(name)), 2) << name;
  for (const char* name : {"I6", "T6", "D11", "T3", "SB"}) EXPECT_FALSE(field.IsOpen(Cell(name))) << name;
}

TEST(MinefieldTest, AWayAllRoundTheBoardEnds) {
  // With a single mine the opening meets itself on the far side of the board, where cells that are
  // already open have to stop it.
  Minefield field = FieldWith("D7");
  field.Step(Cell("T20"), 0);
  EXPECT_TRUE(field.IsCleared());
}

using Landmine = PartyTest<GamePartyLandmine>;
// The wedges 7 and 6 are mined from the inside to the rim and cut the board in two. The cells of
// 19, 16, 13 and 10 beside them have a count, so a dart there opens one cell, while T20 opens its
// whole side.
const QString landmine = "PARTY_LANDMINE mines=I7,T7,S7,D7,I6,T6,S6,D6";

TEST_F(Landmine, LivesComeAndGoByTheRules) {
  const QString oneLeft = "MISS MISS MISS | ";  // three times
  // Three times three misses take 9 of the 10 lives, and the bare bars cost the other player the
  // same.
  const QString threeRounds = (oneLeft + "| ").repeated(3);
  // Leaves 1, 16, 10 and 10 lives. The first player loses 6 to mines and 3 to misses, the second
  // opens six cells, the bull among them, and the others open three each and then miss three
  // times.
  const QString firstOfFourAtOne = "T7 I7 S7 | SB I19 T19 | I16 T16 S16 | I10 T10 S10 | MISS MISS MISS | I13 T13 S13 | | | ";
  // Of 10 lives a new cell adds 1, a mine takes 2, and a miss or an open cell takes 1: T19 T7 T19
  // is 10 + 1 - 2 - 1 = 8. The bulls are one cell, so SB adds 1 and DB after it takes 1. Lives
  // stop at 0, even when a mine meets the last one, and the points setting changes nothing. Among
  // four, a player who is out is passed over in the next round, but BACK can still bring him back.
  ExpectStandings(landmine, {
                                {"", "T19 T7 T19", "R1 *8 10"},
                                {"", "SB DB MISS", "R1 *9 10"},
                                {"", "T7 T7", "R1 *7 10"},
                                {"", "T20 S1 D14 | I20", "R1 9 *9"},
                                {"points=300", "T20", "R1 *11 10"},
                                {"", "T19 BOUNCE T19", "R1 *10 10"},
                                {"", "T7 BACK T7", "R1 *8 10"},
                                // Only mines are left.
                                {"mines=D7", "T20", "over *11 10"},
                                // The last life.
                                {"players=1", oneLeft.repeated(3) + "T7", "over *x0"},
                                {"players=1", "T7 I7 S7 | MISS MISS T19 | MISS MISS T16 PROMPT BOUNCE", "over *x0"},
                                {"", threeRounds + "MISS", "over *x0 1"},
                                {"players=2v2", threeRounds + "T7", "over 0 *x0 1 1"},
                                {"players=4", firstOfFourAtOne + "MISS", "R3 *x0 16 10 10"},
                                {"players=4", firstOfFourAtOne + "T6 PROMPT", "R3 *x0 16 10 10"},
                                {"players=4", firstOfFourAtOne + "T6 5 BACK", "R3 *1 16 10 10"},
                                {"players=4", firstOfFourAtOne + "MISS PROMPT | | | |", "R4 x0 *13 7 7"},
                                {"players=4", firstOfFourAtOne + "D19 MISS D16 PROMPT BOUNCE", "R3 x0 *16 10 10"},
                            });
}

TEST_F(Landmine, TheDifficultySaysHowManyMinesAreLaid) {
  // "none" does not mean an empty field: it lays ten mines, as "easy" does.
  for (const auto& [difficulty, count] : {std::pair("none", "x10"), {"easy", "x10"}, {"middle", "x20"}, {"hard", "x30"}}) {
    StartGame(QString("PARTY_LANDMINE difficulty=") + difficulty);
    EXPECT_EQ(Play("text mineCount"), count);
  }
}

TEST_F(Landmine, TheNextPlayerIsCalledWithHisLives) {
  StartGame("PARTY_LANDMINE");
  Play("dart OK ; until nextPlayer ; expect nextDetail \"Lives 10\"");
}

TEST_F(Landmine, AMineGoesOffAndAnOpenCellIsAMiss) {
  StartGame(landmine + " players=1");
  EXPECT_EQ(Heard("T7 0.7"), "BombSound");
  Play("expect-shown explosion yes ; expect mineCount x7 ; wait 0.2 ; expect-shown explosion no");
  EXPECT_EQ(Heard("T19 T19"), "HitTripleClip HitMissClip");
  EXPECT_EQ(Screen().dartWords.value().join(','), "TRIPLE 7,TRIPLE 19,Miss");
  EXPECT_EQ(Party().rounds.value()[0].toStringList().join(' '), "-2 +1 -1");
  // Eight lives are left. Two empty turns take 6 and the last two misses the rest, which makes 9
  // misses with the second T19.
  Throw("| | | MISS MISS");
  WaitForRanking();
  EXPECT_EQ(Results(0, {"LIFE", "MISS", "SAFE", "BOMB"}), "0 9 1 1");
}

TEST_F(Landmine, UndosLeaveNoTrace) {
  for (const char* players : {" players=4", " players=2v2"}) {
    StartGame(landmine + players);
    // The last argument gives the state that belongs to this game. Owners, counts and bombs all
    // follow from the darts, so taking a dart back has to restore them too.
    ExpectUndosLeaveNoTrace({"T20", "T7", "I6", "D6", "T19", "S16", "I13", "D10", "SB", "MISS"}, 150,
                            [] { return TextOf(Party().owners, Party().counts, Party().BombCount); });
  }
}

// ---- Super Bull.

using SuperBull = PartyTest<GamePartySuperBull>;

TEST_F(SuperBull, BullsAndInnerSinglesCountMost) {
  // SB and an inner single count 50 and DB 70, but an inner single only 25 when it is easy. The
  // fourth row is 70 + 0 + 20, since the bounced DB counts nothing. In the last row the fifteen
  // bulls fall to the teams in turn, 8 * 50 = 400 and 7 * 50 + 3 = 353.
  ExpectStandings("PARTY_SUPER_BULL", {
                                          {"", "SB DB I7", "R1 *170 0"},
                                          {"difficulty=easy", "I7 O7 T20", "R1 *92 0"},
                                          {"difficulty=easy", "I7 I7 DB | BACK", "R1 *50 0"},
                                          {"", "DB DB BOUNCE D10", "R1 *90 0"},
                                          {"players=2v2", QString("SB | ").repeated(15) + "S1 S1 S1", "over 400 400 353 *353"},
                                      });
}

TEST_F(SuperBull, TheTurnsBullsChooseTheOx) {
  StartGame("PARTY_SUPER_BULL players=3");
  // All rows are turns of one game. Three DB choose ox 3, a DB with one more bull ox 2, and three
  // single bulls ox 1, for which I3 counts; two single bulls or a lone DB choose none. After BACK
  // and BOUNCE the choice is made anew from the darts that still count.
  for (const auto& [darts, ox] : {std::pair("SB I3 SB", 1),
                                  {"SB DB MISS", 2},
                                  {"DB DB S5", 2},
                                  {"DB DB DB", 3},
                                  {"DB S5 S5", 0},
                                  {"SB SB S5", 0},
                                  {"DB DB BACK SB S5", 2},
                                  {"DB DB DB BOUNCE", 2}}) {
    Throw(darts);
    EXPECT_EQ(Party().wildOx, ox) << darts;
    Throw("|");
  }
}

TEST_F(SuperBull, TheOxRoarsBeforeTheFilm) {
  StartGame("PARTY_SUPER_BULL");
  Throw("DB DB DB");
  EXPECT_EQ(Heard("0.6"), "");
  EXPECT_EQ(Heard("1.7"), "Ox3Sound");
  EXPECT_FALSE(Screen().isAwardShown);
  Play("until awardFilm");
}

TEST_F(SuperBull, ItsDartsHaveWordsAndResultsOfTheirOwn) {
  StartGame("PARTY_SUPER_BULL players=1");
  Throw("D10 O5 T20");
  EXPECT_EQ(Screen().dartWords.value().join(','), "DOUBLE10,SINGLE5,TRIPLE 20");
  Throw("| I7 I8 DB");
  EXPECT_EQ(Screen().dartWords.value().join(','), "S-BULL,S-BULL,D-BULL");
  Throw(QString("| ").repeated(7));
  WaitForRanking();
  // 20 + 5 + 60 and 50 + 50 + 70 make 255, and over the 24 darts of eight rounds that is 10.63. I7
  // and I8 are the two under OUTERBULL, and the DB goes under INNERBULL-70, not INNERBULL. Six
  // empty turns are the 18 misses.
  EXPECT_EQ(Results(0, {"PPD", "Score", "MISS", "OUTERBULL", "INNERBULL", "INNERBULL-70"}), "10.63 255 18 2 0 1");
}

TEST_F(SuperBull, UndosLeaveNoTrace) {
  StartGame("PARTY_SUPER_BULL players=2v2 difficulty=easy");
  ExpectUndosLeaveNoTrace({"I7", "SB", "DB", "T20", "MISS"}, 120, [] { return TextOf(Party().wildOx); });
}

// ---- 3 in Line.

using ThreeInLine = PartyTest<GameParty3InLine>;
// The numbers fill the grid row by row, 25 being the bull. Two players use the first nine as 1 2
// 3, 4 25 6 and 7 8 9; teams use all sixteen in rows of four. So 1, 2 and 3 end a game of two,
// while a team needs the 4 as well.
const QString threeInLine = "PARTY_3_INLINE draw.numbers=1,2,3,4,25,6,7,8,9,10,11,12,13,14,15,16";
// The first player takes 1, 3, 4, 6 and 8, the second 2, 25, 7 and 9: the grid is full and nobody
// has three in line.
const QString drawnGrid = "T1 T3 T4 | T2 DB SB | T6 T8 | T7 T9";

TEST_F(ThreeInLine, MarksAndLinesFollowTheRules) {
  // A field takes three marks of a player and is then closed for both: D1 T1 adds 2 + 1, and S1
  // adds nothing once the other has closed the 1. T20 is not on the grid.
  ExpectStandings(threeInLine, {
                                   {"", "D1 T1 T20", "R1 *3 0"},
                                   {"", "SB DB DB", "R1 *3 0"},
                                   {"", "D1 | T1 | S1", "R2 *2 3"},
                                   {"", "T1 BOUNCE | T1", "R1 0 *3"},
                                   {"", "T1 T2 | T4 | T3", "over *9 3"},
                                   {"", "T1 | T3 T7 DB | T2 | SB", "over 6 *9"},
                                   {"", drawnGrid, "over 15 *12"},
                                   {"players=2v2", "T1 T2 D3 | S3 | S3", "R2 9 *9 1 1"},
                                   {"players=2v2", "T1 T2 D3 | S3 | S3 T4", "over 12 *12 1 1"},
                               });
}

TEST_F(ThreeInLine, LinesRankAndWithoutOneItIsADraw) {
  StartGame(threeInLine);
  // The second player gets 2, 3, 4 and 7, so that T1 completes the row 1 2 3 and the column 1 4 7
  // with one dart.
  Throw("T9 | T2 T3 | | T4 T7 | |");
  EXPECT_EQ(Heard("T1"), "LinkSound");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
  EXPECT_EQ(Results(1, {"LINE"}), "2");

  StartGame(threeInLine);
  Throw(drawnGrid);
  Play("until winner ; expect winnerName Draw");
}

TEST_F(ThreeInLine, OnlyDartsThatAddAMarkCountForBigMarks) {
  StartGame(threeInLine);
  // By their names these darts are worth 7 marks, but the second T1 finds the field full, so only
  // 4 are added and no big marks appear. The next turn adds 3, 0 and 2, since the 1 belongs to the
  // other player, and these are shown.
  Throw("T1 T1 S2 1.2");
  EXPECT_TRUE(Screen().bigMarks.value().isEmpty());
  Play("expect-shown cell1/freshMark yes ; wait 0.4 ; expect-shown cell1/freshMark no");
  Throw("| T3 T1 D4 4.4");
  EXPECT_EQ(Screen().bigMarks.value(), QList({3, 0, 2}));
  // The prompt waits for the big marks and follows within the next 0.3 seconds.
  EXPECT_FALSE(Screen().isPromptShown);
  Throw("0.3");
  EXPECT_TRUE(Screen().isPromptShown);
}

TEST_F(ThreeInLine, UndosLeaveNoTrace) {
  StartGame(threeInLine + " players=2v2");
  ExpectUndosLeaveNoTrace({"S1", "D2", "T3", "DB", "S6", "T7", "D12", "T20"}, 150,
                          [] { return TextOf(Screen().Side(0).marks, Screen().Side(1).marks, Screen().litFields); });
}

// ---- Baseball.

using Baseball = PartyTest<GamePartyBaseball>;
// The same six numbers come again and again, so the rows below need not care whose turn it is. The
// last comma is cut off, as no number follows it.
const QString baseball = "PARTY_BASEBALL draw.numbers=" + QString("1,2,3,4,5,6,").repeated(24).chopped(1);

QString Idle(int turns) { return QString("| ").repeated(turns); }

TEST_F(Baseball, RunnersMoveByTheRules) {
  // A hit moves the runners on by its bases. S5 is one base, so three of them fill the bases
  // without a run, while S1 takes its man far enough for an S5 to bring him in. A bull brings
  // everybody home, 2 runs with one man on base. Runners do not stay for the next turn, and BACK
  // at the start of a turn does not reach into the one before.
  ExpectStandings(baseball, {
                                {"", "S5 S5 S5", "R1 *0 0"},
                                {"", "S1 S6", "R1 *1 0"},
                                {"", "D2 T3 T5", "R1 *2 0"},
                                {"", "S3 T20 I4", "R1 *1 0"},
                                {"", "S5 MISS SB", "R1 *2 0"},
                                {"", "S1 | | S5", "R2 *0 0"},
                                {"", "S1 DB BOUNCE S5", "R1 *1 0"},
                                {"", "SB S1 BOUNCE BACK", "R1 *1 0"},
                                {"", "SB SB MISS BOUNCE", "R1 *2 0"},
                                {"", "SB | BACK", "R1 1 *0"},
                            });
}

TEST_F(Baseball, TheGameEndsOnceItIsDecided) {
  const QString three = "SB SB SB | ", outs = "MISS MISS MISS";
  // A lead of 15 after the fifth inning or of 10 after the seventh ends the game; 15 to 1 goes on.
  // In the ninth the second side does not bat if it already leads, and its winning run ends the
  // game at once. A tie needs more innings: in the last row both teams score in the tenth, and the
  // eleventh decides.
  ExpectStandings(baseball, {
                                {"", (three + "| ").repeated(4) + three + outs, "over 15 *0"},
                                {"", (three + "| ").repeated(4) + three + "SB MISS MISS", "R5 15 *1"},
                                {"", ("| " + three).repeated(3) + Idle(7) + "SB MISS MISS", "over 0 *10"},
                                {"", "| SB | " + Idle(14) + outs, "over *0 1"},
                                {"", "| SB | " + Idle(14) + "MISS MISS SB PROMPT BOUNCE", "over *0 1"},
                                {"", "SB | " + Idle(16) + outs, "over 1 *0"},
                                {"", Idle(17) + "S5 S5 BACK MISS SB", "over 0 *2"},
                                {"", Idle(17) + outs + " PROMPT BACK SB", "over 0 *1"},
                                {"players=2v2", Idle(18) + "SB | SB | | SB", "over 1 1 *2 2"},
                            });
}

TEST_F(Baseball, ShowsBelongToTheirDartAndThePromptWaitsForThem) {
  StartGame(baseball);
  EXPECT_EQ(Heard("D5 1.2"), "BaseballBat TwoBaseAudioClip");
  // One entry for each dart: the base of its runner, 0 for none and 4 for home. The DB below
  // therefore changes the first entry as well, from 2 to 4.
  EXPECT_EQ(Party().runners.value(), QList({2, 0, 0}));
  // The home run is taken back before its own sound is due, so only the bat is heard of it.
  EXPECT_EQ(Heard("SB BACK 2"), "BaseballBat BackOneDartClip");
  EXPECT_EQ(Heard("T20 0.6"), "HitMissClip BaseballOut");
  Throw("DB 2.7");
  EXPECT_EQ(Screen().dartWords.value().join(','), "HIT · 2 bases,OUT,HR");
  EXPECT_EQ(Party().runners.value(), QList({4, 0, 4}));
  // The standing is shown first and holds the prompt back.
  Play("expect-shown standing yes ; expect-shown prompt no");
  Throw("PROMPT BACK 0.8");
  EXPECT_EQ(Party().runners.value(), QList({2, 0, 0}));
}

TEST_F(Baseball, EveryScreenCallsARoundAnInning) {
  StartGame(baseball);
  Play("dart MISS MISS MISS ; until prompt ; tap promptNext ; until nextPlayer ; expect roundBanner Inning 1");
  Play("until turnNotice ; expect round Inning 1/9");
}

TEST_F(Baseball, AWalkOffIsCelebrated) {
  StartGame(baseball);
  // Seventeen empty turns leave it at 0:0 in the second side's ninth, where a single run wins.
  Throw(Idle(17));
  EXPECT_EQ(Heard("SB 1"), "BaseballBat BaseballFirework BaseballHomeRun");
  Play("expect-shown firework yes ; wait 4 ; expect-shown firework no");
}

TEST_F(Baseball, UndosLeaveNoTrace) {
  StartGame(baseball + " players=2v2");
  ExpectUndosLeaveNoTrace({"S1", "S3", "S5", "D5", "T20", "SB", "MISS"}, 200, [] { return TextOf(Party().numbers); });
}

// ---- Over.

class PartyOver : public PartyTest<GamePartyOver> {
protected:
  // The scene belongs to each start in this class, because Party() casts the running game to
  // GamePartyOver.
  const QString over = "PRACTICE_OVER scene=Game/PartyOver";

  // The target, each player's total/balls, and "pass" while it is offered.
  static QString Board() {
    QStringList words = {QString::number(Party().target)};
    for (int index = 0; index < Party().totals.value().size(); ++index)
      words << QString("%1/%2").arg(Party().totals.value()[index]).arg(Party().balls.value()[index]);
    return words.join(' ') + (Party().isPassOffered ? " pass" : "");
  }
};

TEST_F(PartyOver, TotalsStopAt100) {
  // A player without a score stands at 20. The fourteen empty turns of the last row are seven for
  // each, as many as the balls he begins with.
  ExpectStandings(over, {
                            {"", "DB SB S10", "R1 *95 20"},
                            {"", "DB SB S5 | | S1", "R2 *100 20"},
                            {"", Idle(14), "over 20 *20"},
                        });
}

TEST_F(PartyOver, TurnsPlayAgainstTheTarget) {
  // A turn has to beat the target or it costs a ball: 40 after 30 does, 5 after 5 does not. The
  // first turn has a bar as well, which 30 clears and 20 does not. A losing score still becomes
  // the target, as S5 after T20, but an empty turn leaves it at 40. The ball goes with the third
  // dart and returns when that is taken back. The pass disappears with the first dart, and the
  // seventh row does not offer it a second time.
  for (const auto& [settings, darts, board] : std::initializer_list<Case>{
           {"", "S20 MISS MISS", "20 20/6 0/7"},
           {"", "DB SB MISS |", "50 50/7 0/7"},
           {"", "T10 | D20 |", "40 0/7 0/7"},
           {"", "T10 | D20 | |", "40 0/6 0/7 pass"},
           {"", "T10 | D20 | | S1", "40 0/6 1/7"},
           {"", "T20 | S5 |", "5 0/7 0/6 pass"},
           {"", "T20 | S5 | T20 | S5 |", "5 0/7 0/5"},
           {"", "S5 | S5 |", "5 0/6 0/6"},
           {"", "S20 S20 S20 PROMPT BACK BACK", "20 20/7 0/7"},
           {"players=3", "T10 | S1 S1 S1 | BACK", "30 30/7 2/7 0/7"},
       }) {
    StartGame(over + ' ' + settings);
    Throw(darts);
    EXPECT_EQ(Board(), board) << darts.toStdString();
  }
}

TEST_F(PartyOver, ThePassThrowsTheLastTurnAgainUntilItIsTakenBack) {
  StartGame(over);
  // The 5 does not beat the first player's turn, so he may pass. His three darts are then thrown
  // again one after the other, and until they are done DoHit refuses any other. O5 is reported as
  // S5.
  Throw("DB O5 T1 | S5 |");
  Party().DoPass();
  Throw("1.9");
  EXPECT_FALSE(Manager().DoHit(KeyCode::miss));
  Throw("2.2");
  EXPECT_EQ(State()["darts"].toArray(), QJsonArray({"DB", "S5", "T1"}));

  // BACK stops the replay for good: five seconds later no further dart has come, and S1 alone
  // makes the total of 1.
  Throw("PROMPT BACK BACK BACK");
  Party().DoPass();
  Throw("1 BACK 5 S1");
  EXPECT_EQ(Board(), "5 1/7 0/6");
}

TEST_F(PartyOver, ItRefusesTeams) {
  EXPECT_ANY_THROW(pilot.Do("game " + over + " players=2v2"));
  EXPECT_TRUE(MessageBox::OnScreen());
}

TEST_F(PartyOver, UndosLeaveNoTrace) {
  StartGame(over + " players=4");
  // Board serves as the state to compare: target, totals, balls and the offered pass must all
  // return with a dart taken back.
  ExpectUndosLeaveNoTrace({"S1", "S5", "T7", "D20", "DB", "MISS"}, 200, Board);
}

}  // namespace
