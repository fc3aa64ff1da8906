#pragma once
#include "engine/Script.h"
#include "shell/ShellServices.h"

struct KeyMap;

// The light ring of an upright screen: what the rim of a game's lamp shows (RingLamp.qml). The calls do nothing on a wide
// screen, and without a ring. A slot is the thrower's colour: his place in the throwing order, for teams 0 and 3.
class DemoDeviceMGR : public Script, private ShellLightRing {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(DemoDeviceMGR);

public:
  enum Effect { NoEffect, InBull, OutBull, Single, Extra };
  Q_ENUM(Effect)

  STATE(DemoDeviceMGR, bool, isStartingApp);
  STATE(DemoDeviceMGR, bool, isChasing);  // no game is being played
  STATE(DemoDeviceMGR, bool, isCenterShown);
  STATE(DemoDeviceMGR, QString, hit);  // the field that flashes, as Board names it
  STATE(DemoDeviceMGR, DemoDeviceMGR::Effect, effect);
  STATE(DemoDeviceMGR, int, slot);
  STATE(DemoDeviceMGR, bool, isNextPlayer);
  STATE(DemoDeviceMGR, bool, isTimeOut);  // the thrower keeps the others waiting

public:
  static bool isVydX();  // the screen is taller than wide

  Q_INVOKABLE void ShowHideCenter() { isCenterShown = !isCenterShown; }

  static void StartGame();
  static void NextPlayer(int throwerSlot);
  static void ResetHitTimeOut(int throwerSlot);  // at every dart
  static void Hit(const KeyMap& dart);
  static void Hit(const KeyMap& key, const KeyMap* newestDart);  // after an undo the dart before flashes, if there is one
  static void Rank();

protected:
  void Wake() override;

private:
  static DemoDeviceMGR* InUse();

  bool IsInUse() override { return isVydX(); }
  void PlayStartAPPEffect() override;
  void Rest();
  void RestartTimeOut();
  Steps ShowStartAppEffect();
  Steps ShowNextPlayer();
  Steps CheckPlayerTimeOut();
  Steps ShowEffect(Effect shown);
  Steps ShowHideNumberArea(const KeyMap* dart);
};
