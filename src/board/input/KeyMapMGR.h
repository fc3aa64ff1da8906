#pragma once
#include <span>
#include "board/input/KeyMap.h"

namespace KeyCode {
inline const QString miss = QStringLiteral("09ff");
inline const QString missGB = QStringLiteral("5000");  // the same key in its second form
inline const QString back = QStringLiteral("e3ff");
inline const QString ok = QStringLiteral("17ff");
inline const QString stuck = QStringLiteral("3eff");
}  // namespace KeyCode

// The constant table of key codes, in which the whole app speaks of darts. Its rows live as long as the program.
// What names no row gives none, or an empty key code.
class KeyMapMGR {
public:
  static std::span<const KeyMap> Rows();

  // These take constant time.
  static const KeyMap* GetKeyMapObjByKeyCode(QStringView keyCode);  // either form, in lower case
  static const KeyMap* Find(LOCATION location);
  static const KeyMap* Find(int number, IArea ring);
  static const KeyMap* FindMultiple(int number, int multiplier);  // a single is the outer one

  static QString GetKeyCode(const QString& value, const QString& area);
  // "T20", "S5" or "O5" (the outer single), "I5", "SB", "DB", "MISS", "BACK", "OK"
  static QString KeyCodeOfName(const QString& name);
  static QString getTernKeyCodeFromHeronKeyCode(const QString& code);  // KeyCode::missGB for letters that are no key
  static const KeyMap* FindByPadCode(const QString& code);
};
