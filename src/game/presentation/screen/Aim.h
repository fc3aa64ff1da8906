#pragma once
#include <QStringList>

// A number that a game asks for, in any ring, as its screen takes it.
namespace Aim {

constexpr int bull = 25;

inline QString NameOf(int number) { return number == bull ? QStringLiteral("BULL") : QString::number(number); }

// For GameScreenState::litFields: the single first, then the double and the triple.
inline QStringList FieldsOf(int number) {
  const QString name = QString::number(number);
  if (number == bull) return {name, QStringLiteral("BULL")};
  return {name, 'D' + name, 'T' + name};
}

}  // namespace Aim
