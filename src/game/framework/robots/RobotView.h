#pragma once
#include <QList>
#include "game/suggest/EndedSuggesterTable.h"
#include "players/GameSettings.h"
#include "shell/GameTypes.h"

struct KeyMap;

// What a robot sees of the game when it aims. A game fills in what it has and leaves the rest.
struct RobotView {
  struct Player {
    int score = 0;  // in 01: what is left
    bool isRobot = false;
    bool isOut = false;  // Bull Hunter
  };

  // A number that is played in one of the Cricket games.
  struct Number {
    int value = 0;           // 1 to 20, or 25
    QList<int> marks;        // of each player, in throwing order
    bool isClosed = false;   // for everybody; in Scram Cricket: sealed
    bool isCovered = false;  // Hidden Cricket: not found yet
  };

  const Number* Find(int value) const;  // none for a number that is not played

  // How much the marks on a number draw the thrower: his own most at the first dart of a turn, the others' at the last.
  int Urgency(const Number& number) const;
  int OwnUrgency() const { return 4 - hitIndex; }

  bool GetsIn(const KeyMap& field) const;  // the thrower is not in yet, and this is a ring of his in rule

  GAME_TYPE gameType{};
  QList<Player> players;  // in throwing order
  int thrower = 0;        // index into players
  int hitIndex = 0;       // of the dart to come: 0, 1 or 2

  // The thrower's own rules.
  RoundCondition roundIN = RoundCondition::OPEN;
  RoundCondition roundOUT = RoundCondition::OPEN;
  bool isIn = true;  // he has met his in rule

  QList<EndedSuggesterTable::Dart> suggestion;  // 01: the checkout on the screen
  QList<int> targets;                           // Cricket Count-Up: the numbers that count in this round
  QList<Number> numbers;
  QList<int> thrownNumbers;  // Hidden Cricket: the numbers that anybody has hit so far
};
