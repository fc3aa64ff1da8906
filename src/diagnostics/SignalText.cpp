#include "diagnostics/SignalText.h"

// The distance follows from the loss of signal on its way.
constexpr double A_Value = 50;   // the loss at one metre, in decibels
constexpr double n_Value = 2.5;  // the exponent of its growth

QString SignalText(const QString& strength) {
  bool isNumber = false;
  const double loss = std::abs(double(strength.toInt(&isNumber)));
  if (!isNumber) return {};
  const double metres = std::pow(10, (loss - A_Value) / (10 * n_Value));
  return QString("rssi:%1 distance:%2m").arg(strength, QString::number(metres, 'g', 15));
}
