#pragma once
#include "engine/Script.h"

// The button "Players": it leads to the figures of slot 0's player, and is off while there is none.
class MainFunctionEnabler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(MainFunctionEnabler, bool, hasPlayers);

public:
  static void ToFiguresOf(int slot);
  Q_INVOKABLE void ToPlayers() { ToFiguresOf(0); }

protected:
  void Wake() override;
};
