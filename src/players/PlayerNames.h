#pragma once
#include <QString>

namespace PlayerNames {
QString InOneLine(const QString& name);  // of one that comes from outside, and may be anything; at most 64 characters
}  // namespace PlayerNames
