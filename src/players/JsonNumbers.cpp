/*
 * Reads JSON numbers by way of their text, so numbers and texts follow one set of rules, and
 * writes floats in their shortest form.
 */
#include "players/JsonNumbers.h"
#include <QVariant>
#include <charconv>
#include <cmath>

namespace {

QString TextOf(const QJsonValue& value) { return value.isDouble() ? value.toVariant().toString() : value.toString(); }

}  // namespace

// A fraction is none: 2.5 fails here rather than being cut to 2.
std::optional<qint64> JsonNumbers::Long(const QJsonValue& value) {
  bool isNumber = false;
  const qint64 number = TextOf(value).toLongLong(&isNumber);
  return isNumber ? std::optional(number) : std::nullopt;
}

std::optional<int> JsonNumbers::Int(const QJsonValue& value) {
  const auto number = Long(value);
  // 3000000000 is a valid Long but no Int; it becomes none instead of wrapping.
  return number && std::in_range<int>(*number) ? std::optional(int(*number)) : std::nullopt;
}

std::optional<float> JsonNumbers::Float(const QJsonValue& value) {
  bool isNumber = false;
  const float number = TextOf(value).toFloat(&isNumber);
  return isNumber && std::isfinite(number) ? std::optional(number) : std::nullopt;
}

QJsonValue JsonNumbers::Of(float number) {
  if (!std::isfinite(number)) return 0;
  char text[32];
  double shortest = 0;
  // Widening 0.1f directly would give 0.10000000149; its shortest text, "0.1", read as a double
  // gives 0.1.
  std::from_chars(text, std::to_chars(text, std::end(text), number).ptr, shortest);
  return shortest;
}
