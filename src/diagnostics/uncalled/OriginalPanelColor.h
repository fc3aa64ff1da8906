#pragma once
#include "engine/Script.h"

// Remembers the colour that its item began with. Nothing in the app uses it.
class OriginalPanelColor : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void ReturnColor() { Item()->setProperty("color", originalColor); }

protected:
  void Wake() override { originalColor = Item()->property("color"); }

private:
  QVariant originalColor;
};
