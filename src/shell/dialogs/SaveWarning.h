#pragma once
#include "engine/Files.h"
#include "engine/Script.h"

// Says once in a run that settings and results can't be stored.
class SaveWarning : public Script, private SaveTrouble {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SaveWarning);

public:
  static bool HasWarned() { return Inst() && Inst()->hasWarned; }

private:
  void Wake() override;
  void OnUnsaved() override;

  bool hasWarned = false;
};
