#pragma once
#include "pilot/PilotLine.h"

// One setting of the `game` line, such as rounds=15. It is applied once the players are seated, before the game starts.
struct GameSetting : PilotList<GameSetting> {
  // Its values, which commas divide. With one, it holds for every seat.
  struct Values : QStringList {
    QString Of(int seat) const { return size() == 1 ? first() : value(seat); }
    int NumberOf(int seat) const;
    int ChoiceOf(int seat, const QStringList& choices) const;  // its index; fails if it is none of them
  };
  using Code = void (*)(const Values&);

  GameSetting(const char* word, Code code) : name(word), apply(code) {}
  const char* name;
  Code apply;
};
