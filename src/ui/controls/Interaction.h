#pragma once
#include <QObject>
#include <QQmlEngine>
#include <QQuickItem>

// What the templates do for fingers and keys that takes more than a binding.
class Interaction : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON

public:
  Q_INVOKABLE static void Sound(const QString& kind);  // "select", "option", "submit", "back", "shutter"; any other is silent
  // Scrolls a Flickable just far enough to show the item, if that is in it: up and down, and sideways where it does that.
  Q_INVOKABLE static void Reveal(QQuickItem* flickable, QQuickItem* item);

  static bool ScrollsSideways(const QQuickItem* flickable);
  static bool IsTyping(const QQuickWindow& window);  // a text field has the keys
};
