#pragma once
#include "engine/Script.h"

// The switch between play with and without the server, for the home screen and the choice of games.
class StandanloneModeController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(StandanloneModeController, bool, showsStandalone);  // also while the connection is down

public:
  Q_INVOKABLE void ClickStandaloneMode();

signals:
  void switched();

protected:
  void Start() override;

private:
  void Refresh();
};
