/*
 * Gives the tester fixtures a running app and short ways to tap, unlock the tool, open its pages,
 * fill fields and read results.
 */
#pragma once
#include <gmock/gmock.h>
#include "pilot/SimulatedBoard.h"
#include "support/AppTest.h"

// The app on its home screen, and a tester's ways from there.
class TesterTest : public AppTest {
protected:
  TesterTest() {
    StartApp();
    Play("until home ; wait 0.5");
  }

  // The pause follows each tap, the last included.
  void Tap(const QString& name, int times, double secondsBetween = 0.1) {
    for (int tap = 0; tap < times; ++tap) Play(QString("tap %1 ; wait %2").arg(name).arg(secondsBetween));
  }
  void Unlock() { Tap("version", 5); }
  void OpenTool(const QString& name) {
    if (!State()["gmTool"].toBool()) Unlock();
    Play("tap Tools ; tap " + name + " ; wait 1");
  }
  void Enter(const QString& field, const QString& text) {
    // Backspace deletes to the left, so the cursor has to go to the end first; one press follows
    // per character.
    Play("tap " + field + " ; key end");
    for (qsizetype left = pilot.Text(field).size(); left > 0; --left) pilot.Key(Qt::Key_Backspace);
    if (!text.isEmpty()) pilot.Type(text);
  }
  std::string Text(const QString& name) const { return pilot.Text(name).toStdString(); }
  std::string Sent() { return Play("board sent").toStdString(); }
};
