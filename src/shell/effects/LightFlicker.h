#pragma once
#include "engine/Random.h"
#include "engine/Script.h"

// Makes its item flicker like a flame.
class LightFlicker : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, flicker) = true;
  FIELD(double, flickerIntensity) = 0.5;

protected:
  void Start() override {
    EveryFrame([this, baseIntensity = Item()->opacity()] {
      if (flicker) Item()->setOpacity(baseIntensity - flickerIntensity * Random::Share());
    });
  }
};
