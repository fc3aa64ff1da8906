/*
 * Gives the item a new random opacity each frame while flicker is on, and the opacity found at
 * Start when it is off.
 */
#pragma once
#include "engine/Random.h"
#include "engine/Script.h"

// Makes its item flicker like a flame.
class LightFlicker : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(LightFlicker, bool, flicker);
  FIELD(double, flickerIntensity) = 0.5;

public:
  LightFlicker() { flicker = true; }

protected:
  void Start() override {
    // Read before Follow first writes the opacity, or a dimmed value would become the base.
    baseIntensity = Item()->opacity();
    switched = flicker.addNotifier([this] { Follow(); });
    // The notifier reports only later changes.
    Follow();
  }

private:
  void Follow() {
    if (flicker) return EveryFrame([this] { Item()->setOpacity(baseIntensity - flickerIntensity * Random::Share()); });
    EveryFrame({});
    Item()->setOpacity(baseIntensity);
  }

  double baseIntensity = 1;
  QPropertyNotifier switched;
};
