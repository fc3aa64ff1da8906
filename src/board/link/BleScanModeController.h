#pragma once
#include "engine/Script.h"

class MessageRequest;

// Phones differ in which way of scanning finds the board: this keeps the choice, and the mode that last worked.
class BleScanModeController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BleScanModeController);

public:
  std::shared_ptr<MessageRequest> DoShow();
  void KeepWorkingMode(const QString& mode);
  static QStringList OldScanModePhones();  // which the driver treats specially

  QString ble_scan_mode;
  QString ble_scan_mode_success;

private:
  void Wake() override;
  void Choose(const QString& mode);
};
