#pragma once
#include "engine/Script.h"

// Pings an address once a minute, and keeps the outcome.
class PingMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PingMGR);
  FIELD(QString, resServerIP) = "127.0.0.1";

public:
  enum class PingState { None, PingIng, CanNotConnectServer, PingOK };

  void DoPing(const QString& address);

  int pingTime = 0;  // of the last one that was answered, in milliseconds
  PingState m_PingResServerState = PingState::None;

protected:
  void Wake() override;

private:
  int pings = 0;
};
