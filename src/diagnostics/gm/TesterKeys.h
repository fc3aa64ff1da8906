#pragma once
#include "engine/Script.h"

// Hears the keyboard while the GM tool is on, its item is shown and no text field is in use. It takes no key from anybody.
class TesterKeys : public Script {
  Q_OBJECT
  QML_ELEMENT

signals:
  void pressed(int key);
  void released(int key);  // not of the numeric keypad

private:
  void Start() override;
  bool eventFilter(QObject* window, QEvent* event) override;
};
