#pragma once
#include <QString>
#include <vector>

struct KeyMap;

// How a robot of one level throws: what it likes to aim at, and where a dart aimed there lands how often.
class RobotTable {
public:
  static constexpr int levels = 5;
  static constexpr int averages[levels] = {30, 45, 60, 75, 95};  // with three darts, as tools/robot-tables makes them

  struct Outcome {
    const KeyMap* field;
    int runningRate;  // its own rate and all before it
  };

  struct Target {
    const KeyMap* field;
    int weight;
    std::vector<Outcome> outcomes;  // never empty

    const KeyMap& Landing(int draw) const;  // for a draw below the last running rate
    const KeyMap& Throw() const;
  };

  static RobotTable OfLevel(int level);

  // A row is: key, number (or "miss"), ring (i, o, d, t), weight, then pairs of a row's key and a rate.
  // A row without outcomes is only a place to land on; what names no field or no row is logged and left out.
  static RobotTable Read(const QString& csv);

  std::vector<Target> targets;
};
