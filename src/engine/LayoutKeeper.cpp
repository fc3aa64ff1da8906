#include "engine/LayoutKeeper.h"
#include <private/qquickitem_p.h>
#include <private/qquickwindow_p.h>
#include <QCoreApplication>

LayoutKeeper::LayoutKeeper(QQuickItem* root) : QObject(root), root(root) { qApp->installEventFilter(this); }

bool LayoutKeeper::eventFilter(QObject*, QEvent* event) {
  if (event->type() == QEvent::DeferredDelete && root->window()) BringUpToDate();
  return false;
}

// Just what the next frame would do first. Texts and other items can wait for it.
void LayoutKeeper::BringUpToDate() {
  auto& waiting = QQuickWindowPrivate::get(root->window())->itemsToPolish;
  for (QQuickItem* item : QList(waiting)) {
    if (!waiting.contains(item) || !item->inherits("QQuickLayout")) continue;
    waiting.removeOne(item);
    QQuickItemPrivate::get(item)->polishScheduled = false;
    item->ensurePolished();
  }
}
