#pragma once
#include "game/setup/match/LegGameChoice.h"

// Chooses the game of a match's last leg, once it has come to that.
class MatchOptionController : public LegGameChoice {
  Q_OBJECT
  QML_ELEMENT
  STATE(MatchOptionController, QString, gameName);  // of the marked game, and empty until one is chosen
  STATE(MatchOptionController, QStringList, aims);

public:
  static GAME_TYPE DrawFinalGame();

  Q_INVOKABLE void ToOptionQuickSelect();
  Q_INVOKABLE void ToFinalGame();

protected:
  void Start() override;
  void Fill(GAME_TYPE game) override;
};
