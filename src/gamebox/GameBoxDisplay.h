#pragma once
#include <QList>
#include <QString>
#include <array>
#include <optional>

// One dart of a way to finish.
struct GameBoxDart {
  int group = 0;  // 1 to 20, or 25
  int muit = 0;   // 1 to 3
  bool operator==(const GameBoxDart&) const = default;
};

// What the Dadu Dod shows of a game, from plain values. Players and slots count from 1. Nothing is written while no
// accessory is connected, and nothing is made up for when one connects later.
namespace GameBoxDisplay {

// The signs in front of an average.
constexpr auto pointsPerDart = "PD";
constexpr auto marksPerRound = "MP";
constexpr auto bullsPerRound = "BR";
constexpr auto roundsPlayed = "RD";

constexpr int highestFinish = 180;  // above it no way to finish is shown

struct RuleLamps {
  bool doubleIn = false;
  bool doubleOut = false;
  bool masterOut = false;
  bool operator==(const RuleLamps&) const = default;
};

// What is left out stays dark.
struct StartLayout {
  std::optional<RuleLamps> rules;
  std::optional<bool> bull5050;
  QList<int> scores;  // one for each player
  QString sign;
};

struct Slots {
  int first, last;
};
constexpr Slots allSlots{1, 7}, upPart{1, 4}, downPart{5, 7};

bool IsConnected();

void ShowStart(const StartLayout& layout);
void InitialZeroOneGame(RuleLamps rules, bool bull5050, const QList<int>& scores);
void InitialCountUpGame(bool doubleIn, bool bull5050, const QList<int>& scores);
void InitialBullHunterGame(bool bull5050, const QList<int>& scores);
void Clear();

void ShowRules(RuleLamps lamps);
void ShowDartStep(int dartsThrown);
void ShowThrower(int player, int playerCount);
void ShowScore(int player, int score);
void ShowPlacing(int player, int placing);

void ShowMarks(int player, int slot, int marks);  // 0 to 3, or 4 for a closed number
void ShowMarksInSlots(int player, int marks, Slots part = allSlots);

// The row of seven slots above the players.
void ShowAverageRow(int darts, const QString& sign, double average);
void ShowAverageNumbers(int darts, double average);  // in a row that has its signs already
void ShowDartsAndRounds(int darts, int rounds);
void ShowSuggestOut(const QList<GameBoxDart>& darts);
void ShowTargets(const std::array<int, 7>& targets, Slots part = allSlots);
void ShowTarget(int slot, int target);

}  // namespace GameBoxDisplay
