#pragma once
#include "engine/Script.h"

// Darts that are touched on the drawn board. A field is named as that names it: "20", "D20", "T20", "25", "BULL", "MISS",
// or empty for none.
class QuorScoreboard_Panel : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE QString SlotText(const QString& field) const;  // while the finger rests on it
  Q_INVOKABLE void PressOK(const QString& field) const;
  Q_INVOKABLE void PressMiss() const;
};
