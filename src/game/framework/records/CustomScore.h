#pragma once
#include <QString>

// Texts for the lines that several games have.
namespace ResultText {
constexpr int marksPerRound = 149;
constexpr int hits = 1132;
constexpr int bestFinish = 1141;
constexpr int innerBulls = 1145;
constexpr int outerBulls = 1146;
constexpr int points = 1147;
constexpr int misses = 1402;
constexpr int lives = 1416;

QString InDarts(int count);  // "21 darts"
}  // namespace ResultText

// A line of a game's own on a player's record.
struct CustomScore {
  QString displaygName() const;

  QString name;    // the game finds the line by it
  int infoID = 0;  // the text that is shown in the name's place; 0: the name as it is
  QString value = QStringLiteral("0");
};

struct CustomAward : CustomScore {
  bool enable = true;
};
