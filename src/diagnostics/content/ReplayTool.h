#pragma once
#include "diagnostics/tools/Tool.h"
#include "game/framework/replay/GameHistoryMGR.h"

// Plays a game again from the message "gameOver_C2S" that told its result.
class ReplayTool : public Tool {
  Q_OBJECT
  QML_ELEMENT

private:
  void ListControls() override {
    const auto replay = [this] { GameHistoryMGR::Inst()->Replay(Text("jsonGameOver")); };
    Group("A game's result, as it goes to the server", 1);
    Field("jsonGameOver", "jsonGameOver", {}, replay);
    Button("ReplayJsonGameOver", "Replay", replay);
  }
};
