#pragma once
#include "board/input/KeyMapMGR.h"

// From a key code to where the dart landed, and from there to what it scores.
class GlobalConverter {
public:
  using KeycodeLocation = LOCATION;

  static LOCATION ConvertTernKeycodeToLocation(QStringView keyCode) {
    const KeyMap* row = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
    return row ? row->location : LOCATION::UNKNOW;
  }

  // Both are 0 for a miss and for what is no dart.
  static int ToGroup(LOCATION location) {
    const KeyMap* row = KeyMapMGR::Find(location);
    return row ? row->number : 0;
  }
  static int ToMultiple(LOCATION location) {
    const KeyMap* row = KeyMapMGR::Find(location);
    return row ? row->multiplier : 0;
  }
};
