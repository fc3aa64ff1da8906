/*
 * Looks a dart entered on the screen up in the key table and sends its key code; triple 25 finds
 * no row and sends nothing.
 */
#include "board/input/HandDart.h"
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"

QString HandDart::PrefixOf(int multiplier) { return multiplier == 3 ? "T" : multiplier == 2 ? "D" : ""; }

void HandDart::Send() const {
  const KeyMap* key = number == 0 ? KeyMapMGR::Find(LOCATION::MISS) : KeyMapMGR::FindMultiple(number, multiplier);
  if (key) Service<DartTaker>::Get().DoHit(key->key);
}
