#pragma once
#include "engine/Script.h"

// The coins that a player has won, on a result screen. GoldFX.qml draws them.
class GoldFXController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(GoldFXController, QString, goldText);  // empty until it is played

public:
  Q_INVOKABLE void Play(int goldValue) { goldText = QString::number(goldValue); }
};
