#pragma once
#include "engine/Script.h"

class MessageRequest;

// Runs the indicator of the board link, BluetoothSignals.
class LinkSignals : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(LinkSignals, bool, hasBoard);  // false in the key-pad's edition
  STATE(LinkSignals, bool, online);
  STATE(LinkSignals, bool, connecting);

public:
  Q_INVOKABLE void GetInfo();

private:
  void Wake() override;
  void ShowStatus();

  QPropertyNotifier statusChanges;
  std::shared_ptr<MessageRequest> advice;  // on how to find the board
};
