#pragma once
#include <QStringList>
#include "board/input/KeyMapMGR.h"

// What a game asks for, as its screen takes it: a number in any ring, or one dart.
namespace Aim {

constexpr int bull = 25;

inline QString NameOf(int number) { return number == bull ? QStringLiteral("BULL") : QString::number(number); }

// For GameScreenState::litFields: the single first, then the double and the triple.
inline QStringList FieldsOf(int number) {
  QStringList fields;
  for (int multiplier = 1; multiplier <= 3; ++multiplier)
    if (const KeyMap* dart = KeyMapMGR::FindMultiple(number, multiplier)) fields << dart->Field();
  return fields;
}

// A double or a triple is narrow: its single is lit with it.
inline QStringList FieldsOf(const KeyMap& dart) {
  return dart.isBull() || dart.isSingle() ? QStringList{dart.Field()} : QStringList{dart.value, dart.Field()};
}

}  // namespace Aim
