#pragma once
#include "game/framework/GameBase.h"
#include "support/AppTest.h"

// Plays darts by name, straight into GameMGR, so that a rule is one row of a table.
class GameTest : public AppTest {
protected:
  GameTest() { StartResidents(); }

  void StartGame(const QString& settings);  // what follows the word in the pilot's `game` line

  // Words: darts ("T20", "S5", "SB", "MISS"), "BACK", "OK", "BOUNCE", a number of seconds to wait, "PROMPT" to wait for the
  // remove-darts prompt, and "|" for the Next button, which makes misses of the darts left. After "|" it waits until the
  // next thrower may throw, before a dart while darts are held.
  void Throw(const QString& words);
  void WaitForThrower();
  void WaitForRanking();

  // Undo, as a player gets it: after a turn's last dart it waits for the prompt first. False if it is refused.
  bool TakeBackOne();

  // Throws random keys and undoes random numbers of them: after each undo the game must be exactly as it was before those
  // darts. `darts` is what is drawn from; `more` adds the game's own state to what is compared.
  void ExpectUndosLeaveNoTrace(const QStringList& darts, int steps, const std::function<QString()>& more = {});

  // `moving` changes with the time played, and no dart counts while that stands still.
  void ExpectStillBehindMenuAndDisconnectBox(const std::function<double()>& moving);

  QString Scores() const;   // in throwing order: "441 501"
  QString Ranking() const;  // indices of the throwing order, the winner first: "1 0"
  QString Snapshot() const;

  static GameMGR& Manager() { return *GameMGR::Inst(); }
  static GameBase& Game() { return *Manager().GetCurGame(); }
  static GameScreenState& Screen() { return *Game().Screen(); }
};
