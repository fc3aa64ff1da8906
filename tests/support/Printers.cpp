/*
 * Turns Qt's strings, bytes and JSON into text, with objects and arrays going through the overload
 * for QJsonValue.
 */
#include "support/Printers.h"
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <ostream>

void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text << '"'; }

// A line end shows as %0A.
void PrintTo(const QByteArray& bytes, std::ostream* out) {
  *out << '"' << bytes.toPercentEncoding(" ,:{}[]\"").toStdString() << '"';
}

// A document needs an array or object at its top: 5 is written as [5], then loses the brackets.
void PrintTo(const QJsonValue& value, std::ostream* out) {
  *out << QJsonDocument(QJsonArray{value}).toJson(QJsonDocument::Compact).mid(1).chopped(1).toStdString();
}

void PrintTo(const QJsonObject& object, std::ostream* out) { PrintTo(QJsonValue(object), out); }

void PrintTo(const QJsonArray& array, std::ostream* out) { PrintTo(QJsonValue(array), out); }

std::ostream& operator<<(std::ostream& out, const QString& text) { return out << text.toStdString(); }
