/*
 * Plays a match through the game's own objects and compares its state as text. Throw turns words
 * into hits, waits and presses of Next, and holds a dart back until the game can take it. Snapshot
 * writes out records and screen together, and the undo check takes one before each dart and
 * expects the same text after it is taken back.
 */
#include "support/GameTest.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/framework/records/GameRecordMGR.h"
#include "pilot/HeldDarts.h"

void GameTest::StartGame(const QString& settings) { Play("game " + settings); }

void GameTest::Throw(const QString& words) {
  for (const QString& word : words.split(' ', Qt::SkipEmptyParts)) {
    if (word == "|") {
      Game().DoNextPlayer();
      WaitForThrower();
    } else if (word == "BOUNCE") {
      Game().DoBounce();
    } else if (word == "PROMPT") {
      if (!pilot.WaitFor([] { return Screen().isPromptShown.value(); })) Pilot::Fail("no prompt came");
    } else if (word[0].isDigit()) {
      // Tested before key names: a word that begins with a digit is a wait, so "0.5" is half a
      // second.
      pilot.Wait(word.toDouble());
    } else if (const QString keyCode = KeyMapMGR::KeyCodeOfName(word); !keyCode.isEmpty()) {
      // BACK and OK go in while darts are still held; a dart waits.
      if (word != "BACK" && word != "OK") WaitWhileDartsAreHeld(pilot);
      Manager().DoHit(keyCode);
    } else {
      Pilot::Fail("there is no dart " + word);
    }
  }
}

void GameTest::WaitForThrower() {
  // With a winner the turn may stay in passing, so that alone doesn't keep this waiting.
  if (!pilot.WaitFor([] { return Game().isReadyNextPlayer() && (!Game().IsPassing() || Game().HasWinner()); }))
    Pilot::Fail("the next player never got his turn");
}

void GameTest::WaitForRanking() {
  if (!pilot.WaitFor([] { return !Manager().isStartGame(); })) Pilot::Fail("the game didn't end");
}

bool GameTest::TakeBackOne() {
  if (Game().DartsThrown() >= Game().MaxHit) pilot.WaitFor([] { return Screen().isPromptShown || Game().HasWinner(); });
  return Manager().DoHit(KeyCode::back);
}

// A random walk: of the ten values drawn, 0 and 1 undo, 2 bounces a dart out if one has been
// thrown, and the rest throw or press Next. `before` is a stack: after darts from states A and B,
// the first BACK must show B and the second A. A mismatch ends the walk with the words played so
// far.
void GameTest::ExpectUndosLeaveNoTrace(const QStringList& darts, int steps, const std::function<QString()>& more) {
  auto snapshot = [&] { return Snapshot() + (more ? more() : QString()); };
  QStringList before;  // one for each dart that counts
  QString played;
  for (int step = 0; step < steps && !Game().HasWinner(); ++step) {
    WaitForThrower();  // a dart may have passed the turn
    if (const int draw = Random::Below(10); draw < 2) {
      for (int undos = Random::Between(1, 5); undos > 0 && !before.isEmpty() && TakeBackOne(); --undos) {
        played += " BACK";
        ASSERT_EQ(snapshot(), before.takeLast()) << played.toStdString();
      }
    } else if (draw == 2 && Game().DartsThrown() > 0 && !Screen().isPromptShown) {
      const RoundData& turn = Game().CurrentRound();
      const int thrown = turn.VaildHitCount();
      const QString now = snapshot();
      played += " BOUNCE";
      Throw("BOUNCE");
      // The round is held by reference, so this counts again after the bounce; one that adds no
      // hit gives nothing to undo.
      if (turn.VaildHitCount() > thrown) before << now;
    } else if (Game().IsTurnOver()) {
      // The turn is already over, so Next fills in no misses and isn't a step to undo.
      played += " |";
      Throw("|");
    } else {
      const QString dart = darts[Random::Below(int(darts.size()))];
      // Before the snapshot, not just inside Throw, so that it shows the state right before the
      // dart.
      WaitWhileDartsAreHeld(pilot);
      before << snapshot();
      played += ' ' + dart;
      Throw(dart);
    }
  }
}

void GameTest::ExpectStillBehindMenuAndDisconnectBox(const std::function<double()>& moving) {
  Play("tap menu ; wait 0.2");
  const double before = moving();
  // Five seconds of waiting, then a dart that must not count.
  Throw("5 SB");
  EXPECT_EQ(moving(), before);
  EXPECT_EQ(Game().DartsThrown(), 0);
  Play("key escape ; wait 0.5");
  EXPECT_NE(moving(), before);

  Play("board Tern ; board off ; until EXITGAME");
  const double atTheLoss = moving();
  Play("wait 5");
  EXPECT_EQ(moving(), atTheLoss);
  Play("board Tern");
  EXPECT_TRUE(pilot.WaitFor([&] { return moving() != atTheLoss; }));
}

QString GameTest::Scores() const {
  QStringList scores;
  for (const RecordPtr& record : GameRecordMGR::Inst()->GetGameRecordsByIndex()) scores << QString::number(record->CurScore);
  return scores.join(' ');
}

QString GameTest::Ranking() const {
  QStringList places;
  for (const RecordPtr& record : GameRecordMGR::Inst()->rankingRecords)
    places << QString::number(Manager().getPlayerIndexByUid(record->uid));
  return places.join(' ');
}

QString GameTest::Snapshot() const {
  QString text;
  QDebug out(&text);
  out.noquote() << "turn" << Manager().curOrderPlayerIndex() << Manager().curGameRoundIndex() << Manager().curGameHitIndex()
                << "limit" << Manager().roundLimit() << "over" << Game().IsTurnOver();
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index) {
    const GameRecord& record = *Manager().RecordOf(index);
    out << "\nplayer" << record.CurScore << int(Manager().getOrderPlayer(index)->State) << record.PPD() << record.MPR();
    for (const RoundData& round : record.roundDatas) {
      out << '|';
      for (const HitPtr& dart : round.VaildHitDatas) out << dart->ToString() + '=' + QString::number(dart->score);
    }
  }
  const GameScreenState& screen = Screen();
  out << "\nscreen" << screen.round.value() << screen.throwingSide.value() << screen.darts.value() << screen.turnScore.value()
      << screen.isPromptShown.value() << screen.bustStage.value();
  for (int side = 0; side < screen.sideCount; ++side)
    out << screen.Side(side).name.value() << screen.Side(side).score.value() << screen.Side(side).roundScores.value();
  return text;
}
