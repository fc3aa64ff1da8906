/*
 * Keeps the chosen areas, changed singly or by group, in one list without duplicates through
 * ChangeAreaColor; OK confirms once there is an area and a hit count of at least 1.
 */
#include "game/standard/target/SelectController.h"

namespace {

struct GroupRow {
  const char* rings;
  bool isCricket;  // 15 to 20 and both bulls, else all numbers
};
// Indexed by the Group enum, so both must keep the same order.
constexpr GroupRow groups[] = {{"D", false}, {"T", false}, {"DTOI", true}, {"O", false}, {"I", false}, {"DT", true}};

QStringList AreasOf(const GroupRow& group) {
  QStringList areas;
  for (int number = group.isCricket ? 15 : 1; number <= 20; ++number)
    for (QChar ring : QString(group.rings)) areas << ring + QString::number(number);
  if (group.isCricket)
    areas << "SB"
          << "DB";
  return areas;
}

}  // namespace

void SelectController::ChangeAreaColor(const QString& area, bool isOn) {
  if (area.isEmpty() || GetAreaState(area) == isOn) return;
  QStringList chosen = areas;
  if (isOn)
    chosen << area;
  else
    chosen.removeOne(area);
  areas = chosen;
}

void SelectController::PressGroup(Group group) {
  // QSet::remove is true if the group was on, so a second press switches its areas off.
  const bool isOn = !groupsOn.remove(group);
  if (isOn) groupsOn << group;
  Qt::beginPropertyUpdateGroup();
  for (const QString& area : AreasOf(groups[group])) ChangeAreaColor(area, isOn);
  Qt::endPropertyUpdateGroup();
}

void SelectController::OK() {
  wasRefused = areas.value().isEmpty() || count < 1;
  if (wasRefused) return;
  isConfirmed = true;
  emit confirmed();
}
