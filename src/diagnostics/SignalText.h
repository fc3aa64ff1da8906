#pragma once
#include <QString>

// "rssi:-60 distance:2.51188643150958m": the signal strength that the driver tells, and how far away the board is by it. Empty
// when it is no number.
QString SignalText(const QString& strength);
