#pragma once
#include "engine/Script.h"
#include "shell/widgets/FiveTaps.h"

// The hidden gesture that signs in with the test account: the settings "ID" and "PWD".
class TestAccountLogin : public Script {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(bool isOffered READ IsOffered CONSTANT)

public:
  static bool IsOffered();
  Q_INVOKABLE void DoLogin();
  static void RunLogin();

private:
  FiveTaps gesture;
};
