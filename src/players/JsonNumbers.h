#pragma once
#include <QJsonValue>
#include <optional>

// Server and files give a number as a number or as a text. Anything else, a missing member too, is none.
namespace JsonNumbers {

std::optional<qint64> Long(const QJsonValue& value);
std::optional<int> Int(const QJsonValue& value);
std::optional<float> Float(const QJsonValue& value);

// Written with no more digits than a float has, since screens show members as they are; 0 if it is not finite.
QJsonValue Of(float number);

}  // namespace JsonNumbers
