#pragma once
#include "engine/Script.h"

// Lets the board's back and OK keys press two buttons of the screen.
class UIBackNextController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QQuickItem*, btnBack) = nullptr;
  FIELD(QQuickItem*, btnNext) = nullptr;

  void DoBack() { Press(btnBack); }
  void DoNext() { Press(btnNext); }

protected:
  void Start() override;

private:
  static void Press(QQuickItem* button);
};
