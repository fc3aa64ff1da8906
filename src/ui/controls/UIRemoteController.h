#pragma once
#include <QPointer>
#include <QQuickItem>

// The arrow keys of a keyboard or a TV remote, for the controls of one fence. They move along a row or a column, at its end
// over to what lies beside it, and where nothing does, round to its other end.
class UIRemoteController {
public:
  static bool Knows(int key);  // an arrow, or one that confirms

  // `shown` is all that the keys may reach, in the order of reading. False leaves the key to the control that has it.
  bool OnKey(int key, const QList<QQuickItem*>& shown);

private:
  void Focus(QQuickItem* control);

  // The highlight comes back after a dialog, and goes on from a control that a press has switched off.
  QPointer<QQuickItem> preObj;
};

// Names the control, or the group of them, that the first key on its screen selects.
class RemoteControlKeyboard : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QQuickItem* first MEMBER first NOTIFY firstChanged)

public:
  QQuickItem* first = nullptr;

signals:
  void firstChanged();
};
