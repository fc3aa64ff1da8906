#pragma once
#include "engine/Script.h"
#include "engine/bluetooth/IBLEController.h"

// Holds the one driver of the board's link.
class BLEController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BLEController);

  // What is left empty is looked for: the board's first service that both notifies and can be written to is the likeliest.
  FIELD(QString, serviceId);
  FIELD(QString, notifyCharacteristicId);
  FIELD(QString, writeCharacteristicId);

public:
  IBLEController& Controller();

  // Sends the driver a command, such as "ExitAPP". The answer is empty while there is no driver.
  static QString Command(const QString& command);

  // A program without a radio puts its own driver here before the app starts.
  static inline IBLEController* (*makeDriver)(BLEController& owner) = nullptr;

private:
  IBLEController* driver = nullptr;
};
