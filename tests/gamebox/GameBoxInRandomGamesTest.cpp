/*
 * Plays random moves until a game has a winner and compares two texts before each move: one drawn
 * from the frames written to the accessory, the other built from the state of the game screen.
 * Wall() and Screen() have to write their lines in the same form, or equal states would look
 * different. The moves made so far are collected and printed when a comparison fails.
 */
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/framework/GameBase.h"
#include "game/framework/records/GameRecordMGR.h"
#include "gamebox/GameBoxController.h"
#include "gamebox/GameBoxFixture.h"

namespace {

// Darts, undos, bounce-outs, OK and the next-player button at any moment: the wall must never say other than the screen.
class GameBoxInRandomGames : public GameBoxFixture {
protected:
  static GameMGR& Manager() { return *GameMGR::Inst(); }
  static GameBase& Game() { return *Manager().GetCurGame(); }

  void PlayToTheEnd(const QString& game, const QStringList& lineUps) {
    for (const QString& players : lineUps) {
      QString played = game + " players=" + players;
      Play("game " + played);
      // Random undos could keep a game going for ever, so it fails after 5000 moves. An ASSERT
      // leaves just this function, and the test goes on with its next call.
      for (int move = 0; !Game().HasWinner(); ++move) {
        ASSERT_LT(move, 5000) << "it doesn't end: " << played.toStdString();
        ASSERT_EQ(Wall(), Screen()) << played.toStdString();
        played += ' ' + MakeAMove();
      }
      ASSERT_TRUE(pilot.WaitFor([] { return Game().Screen()->isWinnerShown.value(); }));
      if (GameBoxController::Inst()->IsCustomizedMode()) ExpectPlacings();
    }
  }

private:
  QString MakeAMove() {
    // Repeated entries are drawn more often: BACK has three chances. An entry that begins with a
    // digit is a wait in seconds.
    QStringList moves = {"BACK", "BACK", "BACK", "OK", "BOUNCE", "NEXT", "0.2", "1", "3", "4", "4", "MISS", "S1", "SB", "DB"};
    // Each target in play is added once, as a single or a treble by chance. 25 is left out because
    // SB and DB are in the list already.
    for (int target : Manager().WhiteHorseconditionKeys())
      if (target != 25) moves << QString(Random::Below(2) ? "T%1" : "S%1").arg(target);
    const QString move = moves[Random::Below(int(moves.size()))];
    if (move == "BOUNCE")
      Game().DoBounce();
    else if (move == "NEXT")
      Game().DoNextPlayer();
    else if (move[0].isDigit())
      pilot.WaitFor([] { return Game().HasWinner(); }, move.toDouble());
    else
      Manager().DoHit(KeyMapMGR::KeyCodeOfName(move));
    // Gives the screen and the accessory time to settle before the next comparison.
    pilot.Wait(0.1);
    return move;
  }

  static bool IsCricket() { return GameTypeExtends::isCricket(Manager().curGameType()); }

  QStringList Wall() {
    // Taking the packets uses them up, so the drawing has to live on between calls and receive
    // each batch exactly once.
    drawing.Receive(SimulatedBoard::Get().TakeWritten());
    // Seven characters hold "darts" and the count; the lamps for in, out and bull are not
    // compared.
    QStringList lines = {drawing.Lamps().left(7)};
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      lines << drawing.Player(index + 1).section(' ', 0, IsCricket() ? 2 : 1).remove('_');
    return lines;
  }

  static QStringList Screen() {
    const GameScreenState& screen = *Game().Screen();
    QStringList lines = {QString("darts %1").arg(screen.darts.value().size())};
    // The score comes from the player's side, so partners in 2v2 get equal lines. The padding is
    // missing here, which is why Wall() removes its underscores.
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index) {
      const SideState& side = screen.Side(Manager().SideOf(index));
      QString line = QString(index == Manager().curOrderPlayerIndex() ? "*%1 %2" : "%1 %2").arg(index + 1).arg(side.score);
      if (IsCricket()) line += ' ';
      // A sealed target shows X whatever its marks; otherwise the number of marks, 0 to 3, picks
      // the character.
      for (int slot = 0; slot < side.marks.value().size(); ++slot)
        line += screen.sealedTargets.value()[slot] ? 'X' : ".123"[side.marks.value()[slot]];
      lines << line;
    }
    return lines;
  }

  void ExpectPlacings() {
    drawing.Receive(SimulatedBoard::Get().TakeWritten());
    const QStringList placings = {"1ST", "2ND", "3RD", "4TH"};
    // Expects the records in the order of the players. A place counts from 0, so place 0 reads
    // 1ST.
    for (int index = 0; const RecordPtr& record : GameRecordMGR::Inst()->GetGameRecordsByIndex())
      EXPECT_EQ(drawing.Player(++index).section(' ', 1, 1), placings[record->place]);
  }

  GameBoxDrawing drawing{QByteArrayList()};
};

TEST_F(GameBoxInRandomGames, ZeroOne) {
  // 120 points are within reach of a single turn, so random darts also get to finishes and busts.
  PlayToTheEnd("ZEROONE_301 scene=Checks/BareZeroOne rounds=8 points=120 out=double", {"1", "3", "2v2"});
}

TEST_F(GameBoxInRandomGames, PracticeAndParty) {
  PlayToTheEnd("PRACTICE_SHANGHAI scene=Checks/BareTestGame rounds=5", {"4", "2v2"});
}

TEST_F(GameBoxInRandomGames, Cricket) {
  PlayToTheEnd("CRICKET_STCRICKET scene=Checks/BareCricket rounds=5 marks=123000,000321,300000,000000", {"1", "4", "2v2"});
  PlayToTheEnd("CRICKET_HIDDEN scene=Checks/BareCricket rounds=5", {"3"});
  // Most numbers are nearly or fully closed from the start, which brings sealed targets into play
  // early.
  PlayToTheEnd("CRICKET_CUTTHROAT scene=Checks/BareCricket rounds=0 marks=333332,333333,033333,333033", {"4", "2v2"});
  PlayToTheEnd("CRICKET_NOSCORE scene=Checks/BareCricket rounds=5", {"2"});
}

TEST_F(GameBoxInRandomGames, Scram) { PlayToTheEnd("CRICKET_SCRAM scene=Checks/BareScram", {"2v2"}); }

TEST_F(GameBoxInRandomGames, CountUpAndBullHunter) {
  PlayToTheEnd("COUNTUP_STANDARD scene=Checks/BareCountUp in=double", {"2v2"});
  PlayToTheEnd("COUNTUP_CRICKET scene=Checks/BareCountUp", {"2"});
  PlayToTheEnd("BULLHUNTER_2550 scene=Checks/BareBullHunter", {"1", "2v2"});
  PlayToTheEnd("BULLHUNTER_5050 scene=Checks/BareBullHunter difficulty=hard", {"4"});
}

}  // namespace
