/*
 * Takes readings as percent text, from its own timer or a caller.
 */
#pragma once
#include "engine/Script.h"

class MessageRequest;

// Warns when the phone's battery runs low.
class BatteryState : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BatteryState);

public:
  void onBatteryState(const QString& remainingPower);  // "60%"

private:
  void Start() override;
  void Warn(int level, const QString& remainingPower);

  std::shared_ptr<MessageRequest> warning;
  // The level last warned of; 0 after recharging.
  int iLastLowPower_Alert = 0;
};
