#pragma once
#include <QString>

// Text functions without state. What can't be read gives the fallback.
namespace StringTools {
int ParseInt(const QString& text, int fallback);
qint64 ParseLong(const QString& text, qint64 fallback);
bool ParseBool(const QString& text, bool fallback);
QString DecodeHtmlChars(const QString& text);  // only references like "&#x41;"
}  // namespace StringTools
