#pragma once
#include <QPointer>
#include <QQuickItem>
#include "ui/controls/UIRemoteController.h"

// While it is shown, and no other fence lies over it, the keyboard reaches only the controls inside its area and over it.
class FocusFence : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QQuickItem* area MEMBER area NOTIFY areaChanged)

public:
  FocusFence();
  static bool IsShownIn(const QQuickItem* item);

signals:
  void areaChanged();

protected:
  void componentComplete() override;
  bool eventFilter(QObject* watched, QEvent* event) override;

private:
  void Watch(QQuickWindow* window);
  bool IsInForce() const;
  QList<QQuickItem*> ItemsInReach() const;
  void DropFocusOutside();
  void HideKeyboard() const;
  void MoveFocus(bool forward);

  QQuickItem* area = nullptr;
  QPointer<QObject> watchedWindow;
  UIRemoteController remote;
};
