#pragma once
#include <deque>
#include "engine/Script.h"

// What the board's link has to say, for the problem report: the newest 64 KB, in whole lines.
class BluetoothLog : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BluetoothLog);

public:
  static void Add(const QString& line);
  static QString BluetoothLowEnergyRecord();

private:
  std::deque<QByteArray> lines;
  qsizetype bytes = 0;
};
