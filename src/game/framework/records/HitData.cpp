/*
 * Looks up the key row of a dart, puts it into words, short or long, and turns a dart into a miss.
 * The row isn't stored in the dart, so a changed key code shows at once in texts and marks.
 */
#include "game/framework/records/HitData.h"
#include "board/input/KeyMapMGR.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

static const KeyMap& RowOf(const QString& keyCode) {
  // Static, because callers get a reference to it.
  static const KeyMap none;
  const KeyMap* row = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  return row ? *row : none;
}

const KeyMap& HitData::Row() const { return RowOf(keyCode); }
const KeyMap& HitData::ThrownRow() const { return RowOf(thrownKeyCode); }

QString HitData::ToString() const {
  const KeyMap& row = Row();
  if (row.isMiss()) return Missed();
  if (row.isBull()) return row.isDouble() ? QStringLiteral("D-B") : QStringLiteral("S-B");
  if (row.number == 0) return {};
  return row.isSingle() ? row.value : row.name;
}

QString HitData::LongText() const {
  const KeyMap& row = Row();
  if (row.number == 0) return ToString();
  if (row.isBull()) return row.isDouble() ? QStringLiteral("D-BULL") : QStringLiteral("S-BULL");
  const int ring = row.isTriple() ? Texts::triple : row.isDouble() ? Texts::dbl : Texts::single;
  return LocalizationHelper::Text(ring).toUpper() + ' ' + row.value;
}

QString HitData::Missed() { return LocalizationHelper::Text(Texts::miss); }

void HitData::BecomeMiss() {
  // Both codes change, so a replay sends a miss, too. The states from before the dart stay for an
  // undo.
  keyCode = thrownKeyCode = KeyCode::miss;
  score = CricketMarkCount = 0;
  isPass = isTimeOut = isGameFinish = isOver = isMark = isBull = isBeforeIn = false;
  isMiss = true;
}
