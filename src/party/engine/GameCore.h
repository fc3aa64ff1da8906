#pragma once
#include "engine/Script.h"
#include "party/engine/Center.h"

// The party engine inside the app. It runs as long as its item lives, and asks for no frames.
class GameCore : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  ::Game::Center& Game() { return center; }

  void Tick();                  // comes by itself 60 times a second; inside one it does nothing
  Remoting::Event<> TickEvent;  // after the engine's update: the time for its clients'

protected:
  static constexpr double tickSeconds = 1.0 / 60;

  void Start() override { TickEvery(tickSeconds); }
  void TickEvery(double seconds);

private:
  ::Game::Center center;
  bool isTicking = false;
};
