#pragma once
#include <QString>
#include "engine/Service.h"

// What the game server is told about the link.
struct LinkReports {
  virtual ~LinkReports() = default;
  virtual void DoDartStatus(bool /*isConnected*/) {}
  virtual void DoSendScanMode(const QString& /*boardName*/) {}  // empty after a scan
};
