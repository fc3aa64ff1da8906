#pragma once
#include <QMap>
#include "pilot/PilotLine.h"
#include "shell/GameTypes.h"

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

// Who starts the game of a `game` line with path=NAME, in GameMGR's place. He reads all other settings himself.
struct GamePath : PilotList<GamePath> {
  using Settings = QMap<QString, QString>;
  using Code = void (*)(Pilot&, GAME_TYPE, Settings);

  GamePath(const char* word, Code code) : name(word), start(code) {}
  const char* name;
  Code start;
};
