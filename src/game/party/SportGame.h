#pragma once
#include "game/framework/GameBase.h"

// What the games share in which the moment counts as much as the aim. All that moves in them goes by the time played.
class SportGame : public GameBase {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("the base of the sport games")
  STATE(SportGame, int, count);  // 3, 2, 1 before darts count; else 0

public:
  SportGame() {
    savesStatistics = false;
    countsTheMoment = true;
  }

protected:
  static constexpr double announcementSeconds = 3;  // of each turn, the start show or the next player's card takes these

  std::optional<QString> LineUnderName(int) const override { return QString(); }  // an average would say nothing

  void Restart(const QString& name, Steps steps);  // they replace those of that name
  Steps CountIn();
  Steps Drive(double seconds, std::function<void(double share)> show);  // every frame, from 0 to 1
};
