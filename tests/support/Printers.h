#pragma once
#include <QJsonValue>
#include <QStringList>
#include <iosfwd>

// So that a failed expectation shows Qt's values readably.
void PrintTo(const QString& text, std::ostream* out);
void PrintTo(const QByteArray& bytes, std::ostream* out);
void PrintTo(const QJsonValue& value, std::ostream* out);
void PrintTo(const QJsonObject& object, std::ostream* out);
void PrintTo(const QJsonArray& array, std::ostream* out);
std::ostream& operator<<(std::ostream& out, const QString& text);
