#pragma once
#include <QJsonObject>
#include <QStringList>
#include <functional>
#include <vector>
#include "pilot/Pilot.h"

// A new file in this folder teaches the pilot more by defining objects of these types, such as
//   static const PilotLine line("dart", [](Pilot& pilot, const PilotWords& words) { ... pilot.Wait(1); });

// The words after the first. Spaces within quotes don't divide, and the quotes stay on.
struct PilotWords : QStringList {
  explicit PilotWords(const QString& text);
  static QString Unquoted(const QString& word);

  QString Word(int index) const;  // these two fail when it is missing or no number
  double Number(int index) const;

  QString whole;  // as it was written
};

template <class Entry>
class PilotList {
public:
  static const std::vector<const Entry*>& All() { return Entries(); }

protected:
  PilotList() { Entries().push_back(static_cast<const Entry*>(this)); }

private:
  static std::vector<const Entry*>& Entries() {
    static std::vector<const Entry*> entries;
    return entries;
  }
};

// A line. It prints with pilot.Print and fails with Pilot::Fail.
struct PilotLine : PilotList<PilotLine> {
  using Code = void (*)(Pilot&, const PilotWords&);
  PilotLine(const char* first, Code code) : word(first), run(code) {}
  const char* word;
  Code run;
};

// Adds members to what `state` prints.
struct PilotState : PilotList<PilotState> {
  explicit PilotState(void (*code)(QJsonObject&)) : add(code) {}
  void (*add)(QJsonObject&);
};

// A move of the monkey, as a line, or "" when it doesn't fit now. Draw from Random. A press has the weight 60, a wait 15.
struct PilotMove : PilotList<PilotMove> {
  PilotMove(int share, QString (*code)()) : weight(share), draw(code) {}
  int weight;
  QString (*draw)();
};

// Tells the monkey that the screen has a way out that is no press, such as a running game that darts will end.
struct PilotWayOut : PilotList<PilotWayOut> {
  explicit PilotWayOut(bool (*code)()) : isOpen(code) {}
  bool (*isOpen)();
};

// Runs before and after each frame, while the app's time stands still: lets what is on its way to the app arrive. Beside a real
// window it only does its part, once a frame: there the time never stands still.
struct PilotAwait : PilotList<PilotAwait> {
  explicit PilotAwait(void (*code)()) : run(code) {}
  void (*run)();
};

// Runs before each start of the app, so that what is simulated around it (a board, a keyring) is in place and as new.
struct PilotSetUp : PilotList<PilotSetUp> {
  explicit PilotSetUp(void (*code)()) : run(code) {}
  void (*run)();
};
