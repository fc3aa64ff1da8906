#pragma once
#include <functional>
#include <map>
#include <optional>
#include "engine/Script.h"
#include "game/framework/robots/RobotTable.h"

struct RobotView;

// Throws the darts of computer players. A game's scene holds the subclass that knows what is worth aiming at in that game.
class AIController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(double, thinkTime) = 3;  // seconds before each dart

public:
  // The game gives both before the first turn. A dart that doHit refuses is thrown again after another full wait.
  std::function<RobotView()> look;
  std::function<void(const QString& keyCode)> doHit;

  // Switched off, the robot keeps the time that it has thought so far.
  static constexpr int highestLevel = 5;
  void SwitchOn(int level);  // from 1
  void SwitchOff();
  void ThinkAnew();  // the wait for the next dart begins again

  const RobotTable::Target* Aim(const RobotTable& choices, const RobotView& view) const;  // one of the best, if there is any

  // The working weight of a target for the dart to come.
  virtual int CalculateWeights(const RobotTable::Target& target, const RobotView& view) const;

private:
  void FollowSwitch();
  void Throw();

  std::map<int, RobotTable> tables;  // read when a level first plays
  const RobotTable* table = nullptr;
  bool isUseAI = false;
  std::optional<double> thinksSince;
  double thought = 0;
};
