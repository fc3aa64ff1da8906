/*
 * Moves the focus with the arrow keys of a remote, by where the controls lie on the screen. OnKey
 * first leaves the key to a focused item that needs it, then tries to scroll a text, and only then
 * looks for a control. The search turns every place so that the wanted direction points right,
 * which lets one set of rules serve all four arrows. Focus remembers the control in preObj, from
 * which the search goes on once the focus is lost.
 */
#include "ui/controls/UIRemoteController.h"
#include "ui/controls/Interaction.h"

namespace {

using Items = QList<QQuickItem*>;

constexpr double slack = 2;  // pixels

struct Direction {
  bool isUpDown;
  bool isForward;
  Direction Reversed() const { return {isUpDown, !isForward}; }
  Direction Turned() const { return {!isUpDown, isForward}; }

  // A place as it looks when this direction points right.
  QRectF See(QRectF place) const {
    // For up, a place at x 10, y 50, 30 wide and 20 high becomes one from -70 to -50. One above
    // it, from y 10 to 30, becomes -30 to -10 and so lies to its right.
    if (isUpDown) place = {place.y(), place.x(), place.height(), place.width()};
    if (!isForward) place.moveLeft(-place.right());
    return place;
  }
};

std::optional<Direction> DirectionOf(int key) {
  // Qt numbers the four arrows in a row: left, up, right, down.
  if (key < Qt::Key_Left || key > Qt::Key_Down) return {};
  return Direction{key == Qt::Key_Up || key == Qt::Key_Down, key == Qt::Key_Right || key == Qt::Key_Down};
}

QRectF PlaceOf(const QQuickItem* item) { return item->mapRectToScene({{}, item->size()}); }
// Opacity works down the tree, so one transparent ancestor is enough to hide a control.
bool IsSeen(const QQuickItem* item) { return !item || (item->opacity() > 0 && IsSeen(item->parentItem())); }
// One that a layout has no room for is left out: within the slack it would lie ahead of itself.
bool IsControl(const QQuickItem* item) {
  return item->activeFocusOnTab() && item->isEnabled() && std::min(item->width(), item->height()) > slack && IsSeen(item);
}
bool IsList(const QQuickItem* item) { return item->inherits("QQuickFlickable"); }

QQuickItem* Around(QQuickItem* item, const char* type) {
  while (item && !item->inherits(type)) item = item->parentItem();
  return item;
}
// Starts at the parent, so that for a list it gives the next one around it; Focus climbs that way.
QQuickItem* ListAround(QQuickItem* item) { return item ? Around(item->parentItem(), "QQuickFlickable") : nullptr; }

bool IsScrolledAway(QQuickItem* control) {
  const QQuickItem* list = ListAround(control);
  // A list that doesn't clip still shows what lies outside its bounds.
  return list && list->clip() && !PlaceOf(list).intersects(PlaceOf(control));
}

template <class Test>
Items Those(Items items, Test test) {
  items.removeIf(std::not_fn(test));
  return items;
}

// A remote has no Tab: up and down lead out of a line of text and a slider, and every arrow out of an empty line.
bool Keeps(QQuickItem* focused, Direction direction) {
  // An open box needs the arrows for its choices; a closed one lets them go.
  if (focused->inherits("QQuickComboBox")) return focused->property("down").toBool();
  if (focused->inherits("QQuickTextInput")) return !direction.isUpDown && focused->property("length").toInt() > 0;
  if (focused->inherits("QQuickSlider")) return !direction.isUpDown;
  return Around(focused, "QQuickWebEngineView");
}

// A long text has no control that would scroll it.
bool ScrollText(const Items& shown, const Items& controls, Direction direction) {
  // Takes the first list that can still move this way and holds no control, as one with controls
  // scrolls when they get the focus.
  const auto text = std::ranges::find_if(shown, [&](QQuickItem* item) {
    if (!IsList(item) || !item->property("interactive").toBool()) return false;
    if (item->property(direction.isForward ? "atYEnd" : "atYBeginning").toBool()) return false;
    return std::ranges::none_of(controls, [&](QQuickItem* control) { return item->isAncestorOf(control); });
  });
  if (!direction.isUpDown || text == shown.end()) return false;
  QQuickItem& page = **text;
  const auto value = [&](const char* name) { return page.property(name).toDouble(); };
  const double wanted = value("contentY") + (direction.isForward ? 0.5 : -0.5) * page.height();
  const double last = value("originY") + value("contentHeight") - page.height();
  // Half a page at a time, but not past the ends: with 1000 of content in a height of 400,
  // contentY goes from 300 to 500 and then to 600.
  page.setProperty("contentY", std::max(value("originY"), std::min(wanted, last)));
  return true;
}

// ---- These three see places as Direction::See gives them.

bool IsInLine(const QRectF& from, const QRectF& to) {
  // The overlap has to be half of the smaller height: 0 to 40 and 30 to 50 share 10 of 20, which
  // just suffices.
  return std::min(from.bottom(), to.bottom()) - std::max(from.top(), to.top()) >= std::min(from.height(), to.height()) / 2;
}

// A control may lie on another, as a button on a card does.
bool IsAhead(const QRectF& from, const QRectF& to) {
  if (to.left() >= from.right() - slack) return true;
  return from.adjusted(slack, slack, -slack, -slack).intersects(to) && to.center().x() > from.center().x() + slack;
}

double Distance(const QRectF& from, const QRectF& to) {
  // Being aside counts double: a control 100 ahead and 30 aside scores 160 and loses to one
  // straight ahead at 150.
  const double aside = std::max({0.0, to.top() - from.bottom(), from.top() - to.bottom()});
  return to.left() - from.left() + 2 * aside;
}

// One in the same row or column before any other; of equally near ones the first.
QQuickItem* Nearest(const Items& controls, const QRectF& place, Direction direction, bool onlyInLine) {
  const QRectF from = direction.See(place);
  QQuickItem* nearest = nullptr;
  double least = 0;
  for (QQuickItem* control : controls) {
    const QRectF to = direction.See(PlaceOf(control));
    if (!IsAhead(from, to) || (onlyInLine && !IsInLine(from, to))) continue;
    // A later control has to be nearer by at least the slack, so a rounding difference doesn't
    // upset the order.
    if (nearest && Distance(from, to) > least - slack) continue;
    nearest = control;
    least = Distance(from, to);
  }
  return nearest;
}

QQuickItem* Ahead(const Items& controls, const QRectF& place, Direction direction) {
  QQuickItem* inLine = Nearest(controls, place, direction, true);
  return inLine ? inLine : Nearest(controls, place, direction, false);
}

// Steps backward in line until nothing is left, so that right at the end of a row leads to its
// beginning. Null if nothing lies behind.
QQuickItem* OtherEnd(const Items& controls, QRectF place, Direction direction) {
  QQuickItem* end = nullptr;
  while (QQuickItem* before = Nearest(controls, place, direction.Reversed(), true)) place = PlaceOf(end = before);
  return end;
}

// Looks first in the control's own list along its scrolling, even at what is scrolled out of
// sight. Then it takes what is in sight ahead, then the other end of the row or column, and at
// last does the same across: right becomes down, and left becomes up.
QQuickItem* Neighbour(const Items& controls, QQuickItem* list, const QRectF& place, Direction direction) {
  const Items inList = Those(controls, [&](QQuickItem* control) { return list && ListAround(control) == list; });
  const bool isAlongList = direction.isUpDown != Interaction::ScrollsSideways(list);
  if (QQuickItem* next = isAlongList ? Nearest(inList, place, direction, false) : nullptr) return next;

  // Controls scrolled away in other lists are no targets, as the focus would jump to something
  // unseen.
  const Items inSight = Those(controls, std::not_fn(IsScrolledAway));
  for (const Direction way : {direction, direction.Turned()}) {
    if (QQuickItem* next = Ahead(inSight, place, way)) return next;
    // The own list is added whole, so the way round also reaches its scrolled-away end.
    if (QQuickItem* end = OtherEnd(inSight + inList, place, way)) return end;
  }
  return nullptr;
}

QQuickItem* Preset(const Items& shown, const Items& controls) {
  for (QQuickItem* item : shown)
    if (const auto* preset = qobject_cast<RemoteControlKeyboard*>(item); preset && preset->first)
      return Those(controls, [&](QQuickItem* control) { return preset->first->isAncestorOf(control); }).value(0);
  return nullptr;
}

}  // namespace

// Has to cover every key that OnKey acts on, as the fence passes on no others.
bool UIRemoteController::Knows(int key) {
  return DirectionOf(key) || key == Qt::Key_Return || key == Qt::Key_Enter || key == Qt::Key_Select;
}

// Needs at least one item in shown, through which it finds the window. False hands the key back,
// so that Return reaches the control that has the focus.
bool UIRemoteController::OnKey(int key, const Items& shown) {
  const std::optional<Direction> direction = DirectionOf(key);
  QQuickItem* focused = shown.first()->window()->activeFocusItem();
  if (direction && focused && Keeps(focused, *direction)) return false;
  const Items controls = Those(shown, IsControl);
  if (direction && ScrollText(shown, controls, *direction)) return true;

  QQuickItem* next = nullptr;
  if (controls.contains(focused)) {
    if (direction) next = Neighbour(controls, ListAround(focused), PlaceOf(focused), *direction);
  } else if (controls.contains(preObj)) {
    // The focus was lost while its last control is still in reach: this press only brings it back,
    // whichever key it was.
    next = preObj;
  } else {
    // The last control may be visible but no longer usable, as when it was switched off; its place
    // still serves as the start.
    if (direction && preObj && preObj->isVisible()) next = Neighbour(controls, ListAround(preObj), PlaceOf(preObj), *direction);
    if (!next) next = Preset(shown, controls);
    const Items inSight = Those(controls, std::not_fn(IsScrolledAway));
    // Right and down begin at the first control in sight, left and up at the last.
    if (!next && direction) next = inSight.value(direction->isForward ? 0 : inSight.size() - 1);
  }
  if (next) Focus(next);
  // An arrow is used up even if it leads nowhere, while Return is only if it brought the focus to
  // a control.
  return next || direction;
}

void UIRemoteController::Focus(QQuickItem* control) {
  control->forceActiveFocus(Qt::TabFocusReason);
  // From the innermost list outward, since a list within another may itself be scrolled out of
  // sight.
  for (QQuickItem* list = ListAround(control); list; list = ListAround(list)) Interaction::Reveal(list, control);
  preObj = control;
}
