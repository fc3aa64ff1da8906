#pragma once
#include <QString>

// The countries, by the numbers that are stored and sent. 0 stands for "none given".
namespace Countries {

constexpr int count = 122;

QString Description(int value);  // as the servers write it: "Costa-Rica"; empty for an unknown number
QString Name(int value);         // as it is shown, in the current language; empty for none too
QString IsoCode(int value);
QString Flag(int value);           // the url of its picture; empty like the name
int ValueOf(const QString& text);  // of a number or a server's name; 0 for anything else
inline QString Name(const QString& text) { return Name(ValueOf(text)); }

}  // namespace Countries
