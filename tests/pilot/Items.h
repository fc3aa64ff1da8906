#pragma once
#include <QQuickItem>

// The items of all scenes, as the pilot sees them.
namespace Items {
QString NameOf(const QQuickItem* item);
QString OwnText(const QQuickItem* item);
QString InOneLine(QString text);  // where a line breaks is the layout's business
bool IsShown(const QQuickItem* item);
QList<QQuickItem*> Named(const QString& name);  // the one on top first
QList<QQuickItem*> ShownIn(QQuickItem* item);   // itself first
QString Nonsense();                             // the first shown text that tells of a missing value, such as "undefined 1/5"
QString Tree(QQuickItem* item);
void ScrollTo(QQuickItem* item);
}  // namespace Items
