#pragma once
#include "engine/Scenes.h"

// Keeps its item, and those it is given, through every change of scene. Nothing in the app uses it.
class DontRemoveObjects : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QVariantList, targets);

  static void Join(QQuickItem* item) {
    if (item) Scenes::Get().Keep(item);
  }

protected:
  // Not in Start, which a hidden one never gets; not at once, as its scene is still being made.
  void Wake() override {
    CallLater("Join", 0, [this] {
      Join(Item());
      for (const QVariant& target : targets) Join(target.value<QQuickItem*>());
    });
  }
};
