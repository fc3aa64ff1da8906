/*
 * Reads a field, as Board names it, back into a dart, to label its slot or to send it; an empty
 * field gives neither text nor dart.
 */
#include "board/input/QuorScoreboard_Panel.h"
#include "board/input/HandDart.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

static HandDart DartOf(QStringView field) {
  if (field == u"MISS") return {};
  if (field == u"BULL") return {HandDart::bull, 2};
  // "T20" loses its letter and becomes 20 with multiplier 3; "25" has none and is the single bull.
  const int multiplier = field.startsWith('T') ? 3 : field.startsWith('D') ? 2 : 1;
  return {field.mid(multiplier > 1).toInt(), multiplier};
}

QString QuorScoreboard_Panel::SlotText(const QString& field) const {
  if (field.isEmpty()) return {};
  const HandDart dart = DartOf(field);
  return dart.number == 0 ? LocalizationHelper::Text(Texts::miss)
                          : HandDart::PrefixOf(dart.multiplier) + QString::number(dart.number);
}

void QuorScoreboard_Panel::PressOK(const QString& field) const {
  if (!field.isEmpty()) DartOf(field).Send();
}

void QuorScoreboard_Panel::PressMiss() const { HandDart{}.Send(); }
