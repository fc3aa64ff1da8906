/*
 * Finds, names and lists Qt Quick items for the pilot by walking the tree below the scenes' root.
 * All walks go through ChildrenFromBelow, which drops destroyed items and puts the rest in
 * painting order. Named searches that order backwards, so what lies on top comes first, while Tree
 * and ShownIn follow it forwards and skip whatever IsShown refuses.
 */
#include "pilot/Items.h"
#include <QQmlContext>
#include <QRegularExpression>
#include "engine/Scenes.h"
#include "pilot/PilotLine.h"

namespace {

// A pop-up is no item: the one that shows it goes by its names.
const QObject* NameBearer(const QQuickItem* item) { return item->inherits("QQuickPopupItem") ? item->parent() : item; }

// The id from the QML source, or an empty string if the item has no valid QML context.
QString IdOf(const QQuickItem* item) {
  const QQmlContext* context = qmlContext(NameBearer(item));
  return context && context->isValid() ? context->nameForObject(NameBearer(item)) : QString();
}

QList<QQuickItem*> ChildrenFromBelow(const QQuickItem* item) {
  QList<QQuickItem*> children = item->childItems();
  children.removeIf(Destroyed::Has);
  // The sort must be stable: siblings of equal z are painted in the order in which childItems
  // gives them.
  std::stable_sort(children.begin(), children.end(), [](auto* a, auto* b) { return a->z() < b->z(); });
  return children;
}

// Descendants go in before their parent, since they are painted over it. If B lies over A and has
// a child C, the order is C, B, A. The starting item itself isn't added.
void AddFromTop(const QQuickItem* parent, QList<QQuickItem*>& items) {
  const QList<QQuickItem*> children = ChildrenFromBelow(parent);
  for (auto child = children.rbegin(); child != children.rend(); ++child) {
    AddFromTop(*child, items);
    items << *child;
  }
}

QList<QQuickItem*> NamedIn(const QList<QQuickItem*>& places, const QString& name) {
  QList<QQuickItem*> all, found;
  for (QQuickItem* place : places) AddFromTop(place, all);
  auto take = [&](auto matches) { std::ranges::copy_if(all, std::back_inserter(found), matches); };
  if (name.startsWith('"')) {
    // A quoted name is compared with the text of visible items; the searches below by name also
    // find hidden ones.
    take([text = PilotWords::Unquoted(name)](auto* item) { return item->isVisible() && Items::InOneLine(Items::OwnText(item)) == text; });
    return found;
  }
  take([&](auto* item) { return NameBearer(item)->objectName() == name; });
  // Ids count only if no objectName matches.
  if (found.isEmpty()) take([&](auto* item) { return IdOf(item) == name; });
  return found;
}

void AddTree(QQuickItem* item, int depth, QString& tree) {
  if (!Items::IsShown(item)) return;
  const QString name = Items::NameOf(item), text = Items::OwnText(item);
  const bool isListed = !name.isEmpty() || !text.isEmpty();
  if (isListed) {
    QStringList words = {name, text.isEmpty() ? text : '"' + text.simplified() + '"', item->isEnabled() ? "" : "(off)"};
    words.removeAll("");
    tree += QString(2 * depth, ' ') + words.join(' ') + '\n';
  }
  // An item without name and text adds neither a line nor a level, so its children are listed as
  // if they were its parent's.
  for (QQuickItem* child : ChildrenFromBelow(item)) AddTree(child, depth + isListed, tree);
}

void ScrollAlong(QQuickItem* list, const char* position, double center, double size) {
  // A center already in view moves nothing. Otherwise it goes to the middle: at position 100, with
  // size 400 and the center at 500, the new position is 100 + 500 - 200 = 400.
  if (center < 0 || center >= size) list->setProperty(position, list->property(position).toDouble() + center - size / 2);
}

}  // namespace

QString Items::NameOf(const QQuickItem* item) {
  const QString name = NameBearer(item)->objectName();
  return name.isEmpty() ? IdOf(item) : name;
}

QString Items::OwnText(const QQuickItem* item) { return item->property("text").toString(); }
QString Items::InOneLine(QString text) { return text.replace('\n', ' '); }

bool Items::IsShown(const QQuickItem* item) {
  // isVisible() already accounts for the parents, but opacity() is the item's own, so the loop
  // climbs. It reaches null only if no ancestor is fully transparent.
  if (!item || !item->isVisible() || Destroyed::Has(item)) return false;
  while (item && item->opacity() > 0) item = item->parentItem();
  return !item;
}

QString Items::Nonsense() {
  static const QRegularExpression nonsense(R"(\b(undefined|null|NaN|Infinity|unknow)\b)", QRegularExpression::CaseInsensitiveOption);
  for (const QQuickItem* item : ShownIn(Scenes::Get().Root()))
    if (const QString text = OwnText(item); text.contains(nonsense)) return text;
  return {};
}

QList<QQuickItem*> Items::Named(const QString& name) {
  // A quoted part may contain slashes: menu/"1/5" gives menu and "1/5". Each part is searched for
  // inside the finds of the one before.
  static const QRegularExpression part(R"re("[^"]*"|[^/]+)re");
  QList<QQuickItem*> found = {Scenes::Get().Root()};
  for (const auto& match : part.globalMatch(name)) found = NamedIn(found, match.captured());
  return found;
}

QList<QQuickItem*> Items::ShownIn(QQuickItem* item) {
  if (!IsShown(item)) return {};
  QList<QQuickItem*> shown = {item};
  for (QQuickItem* child : ChildrenFromBelow(item)) shown << ShownIn(child);
  return shown;
}

QString Items::Tree(QQuickItem* item) {
  QString tree;
  AddTree(item, 0, tree);
  return tree.trimmed();
}

void Items::ScrollTo(QQuickItem* item) {
  // Goes from the innermost list outwards. The center is mapped anew for each, because scrolling
  // an inner list has moved the item within the outer ones.
  for (QQuickItem* list = item->parentItem(); list; list = list->parentItem()) {
    if (!list->inherits("QQuickFlickable") || !list->property("interactive").toBool()) continue;
    const QPointF center = item->mapToItem(list, item->boundingRect().center());
    ScrollAlong(list, "contentX", center.x(), list->width());
    ScrollAlong(list, "contentY", center.y(), list->height());
  }
}
