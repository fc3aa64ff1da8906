#pragma once
#include "game/presentation/GameRunner.h"

// The thrower's rounds as they stood when they were asked for. RoundsPanel.qml draws them.
class GameData : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(GameRunner*, game) = nullptr;
  STATE(GameData, bool, isOpen);
  STATE(GameData, QString, name);
  STATE(GameData, int, score);
  STATE(GameData, int, color);
  STATE(GameData, QVariantList, rows);  // each: the round, three darts, the total; either may be empty

public:
  Q_INVOKABLE void DoOpenGameData();
  Q_INVOKABLE void DoCloseGameData();
};
