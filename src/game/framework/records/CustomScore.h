#pragma once
#include <QString>

// A line of a game's own on a player's record.
struct CustomScore {
  static QString InDarts(int count);  // "21 darts"
  QString displaygName() const;

  QString name;    // the game finds the line by it
  int infoID = 0;  // the text that is shown in the name's place; 0: the name as it is
  QString value = QStringLiteral("0");
  bool isShown = true;  // false: only the server is told
};

struct CustomAward : CustomScore {
  bool enable = true;
};
