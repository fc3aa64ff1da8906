#pragma once
#include <QQmlEngine>
#include "board/input/KeyMap.h"
#include "engine/Fields.h"

// The areas that count in a game of Target. An area is "D7", "T7", "O7" or "I7" (the outer and the inner single), "SB" or "DB".
class GamePanelController : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("Game_Target has one")
  STATE(GamePanelController, QStringList, lit);

public:
  static QString AreaOf(const KeyMap& key) {
    return !key.isSegment() ? QString() : key.isBull() ? key.name : key.area + key.value;
  }

  void Light_GamePanel(const QStringList& areas) { lit = areas; }
  bool CheckArea_Active(const KeyMap& key) const { return lit.value().contains(AreaOf(key)); }
};
