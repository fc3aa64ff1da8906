/*
 * Labels the keys: the bull has words of its own, other numbers the ring's prefix.
 */
#include "board/input/CricketDoHit.h"

QString CricketDoHit::KeyText(int number, int times) const {
  if (number != HandDart::bull) return HandDart::PrefixOf(times) + QString::number(number);
  return times == 2 ? QStringLiteral("D-BULL") : QStringLiteral("BULL");
}
