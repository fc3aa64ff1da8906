/*
 * Filters the key presses of its window and keeps the focus within reach. Each fence watches its
 * window, but only the topmost visible one acts. It first takes the focus from a control out of
 * reach, then offers the key to the remote, and handles Tab itself. What is in reach is worked out
 * anew from the item tree each time.
 */
#include "ui/controls/FocusFence.h"
#include <QGuiApplication>
#include <QInputMethod>
#include <QKeyEvent>
#include <QQuickWindow>
#include <QSet>
#include <ranges>

static QList<QQuickItem*> ChildrenFromBelow(const QQuickItem* item) {
  QList<QQuickItem*> children = item->childItems();
  // Stable, as siblings of equal z are painted in the order in which they stand.
  std::ranges::stable_sort(children, {}, &QQuickItem::z);
  return children;
}

static void AddShown(QQuickItem* item, QList<QQuickItem*>& shown) {
  // A hidden item takes its whole subtree out.
  if (!item->isVisible()) return;
  shown << item;
  for (QQuickItem* child : ChildrenFromBelow(item)) AddShown(child, shown);
}

// Looks from the top down, so the first fence found is the one above the others. A fence is found
// before its own children, so one nested in it doesn't count.
static const FocusFence* TopmostFence(const QQuickItem* item) {
  if (!item->isVisible()) return nullptr;
  if (auto* fence = qobject_cast<const FocusFence*>(item)) return fence;
  const QList<QQuickItem*> children = ChildrenFromBelow(item);
  for (const QQuickItem* child : children | std::views::reverse)
    if (auto* fence = TopmostFence(child)) return fence;
  return nullptr;
}

FocusFence::FocusFence() {
  connect(this, &QQuickItem::windowChanged, this, &FocusFence::Watch);
  connect(this, &QQuickItem::visibleChanged, this, &FocusFence::DropFocusOutside);
  connect(this, &QQuickItem::visibleChanged, this, &FocusFence::HideKeyboard);
}

void FocusFence::componentComplete() {
  QQuickItem::componentComplete();
  // An item that is visible from the start sends no visibleChanged.
  HideKeyboard();
}

bool FocusFence::IsShownIn(const QQuickItem* item) { return item && TopmostFence(item); }

void FocusFence::Watch(QQuickWindow* window) {
  // Otherwise a fence that moved to another window would still get the keys of the old one.
  if (watchedWindow) watchedWindow->removeEventFilter(this);
  watchedWindow = window;
  if (window) window->installEventFilter(this);
}

bool FocusFence::IsInForce() const { return area && window() && isVisible() && TopmostFence(window()->contentItem()) == this; }

// In the order of painting, which is that of reading.
QList<QQuickItem*> FocusFence::ItemsInReach() const {
  QList<QQuickItem*> shown;
  AddShown(window()->contentItem(), shown);
  // From the area on, this is the area, what it holds and what is painted later: of page, area,
  // button, popup the last three stay.
  return shown.mid(shown.indexOf(area));
}

bool FocusFence::eventFilter(QObject*, QEvent* event) {
  // False lets the window handle the key as usual; true ends its way here.
  if (event->type() != QEvent::KeyPress || !IsInForce()) return false;
  DropFocusOutside();
  const auto* press = static_cast<QKeyEvent*>(event);
  if (UIRemoteController::Knows(press->key())) return remote.OnKey(press->key(), ItemsInReach());
  if (press->key() != Qt::Key_Tab && press->key() != Qt::Key_Backtab) return false;
  MoveFocus(press->key() == Qt::Key_Tab && !(press->modifiers() & Qt::ShiftModifier));
  return true;
}

// Only controls lose it: an item that listens to keys for the whole app keeps them.
void FocusFence::DropFocusOutside() {
  QQuickItem* focused = window() ? window()->activeFocusItem() : nullptr;
  if (focused && focused->activeFocusOnTab() && IsInForce() && !ItemsInReach().contains(focused)) focused->setFocus(false);
}

// The one on the screen would cover what comes without a tap. The cursor stays where it is.
void FocusFence::HideKeyboard() const {
  if (IsInForce() && !ItemsInReach().contains(window()->activeFocusItem())) QGuiApplication::inputMethod()->hide();
}

void FocusFence::MoveFocus(bool forward) {
  const QList<QQuickItem*> inReach = ItemsInReach();
  QQuickItem* item = window()->activeFocusItem();
  // With the focus out of reach, the search starts at the fence's own place in the chain.
  if (!inReach.contains(item)) item = this;
  // The chain is a ring, so meeting an item again means that no control in reach takes the focus.
  for (QSet<QQuickItem*> passed; !passed.contains(item);) {
    passed.insert(item);
    item = item->nextItemInFocusChain(forward);
    if (!item) return;
    if (item->activeFocusOnTab() && inReach.contains(item))
      return item->forceActiveFocus(forward ? Qt::TabFocusReason : Qt::BacktabFocusReason);
  }
}
