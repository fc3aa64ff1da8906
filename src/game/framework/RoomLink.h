#pragma once
#include <QString>
#include "engine/Service.h"

// What a game tells its online room, and asks of it. Only games in the mode VYD_ONLINE call it.
struct RoomLink {
  static RoomLink& Get() { return Service<RoomLink>::Get(); }
  virtual ~RoomLink() = default;

  // True if the server will start the game, by calling GameMGR::OnStartGame; false to start at once.
  virtual bool RequestStart() { return false; }
  virtual void GameEntered() {}  // the start show is over; the other phones may still be loading
  virtual bool AreAllReady() const { return true; }
  virtual void DartThrown(qint64 /*uid*/, int /*hitIndex*/, double /*passSeconds*/, const QString& /*keyCode*/) {}
  virtual void TurnPassed(int /*roundIndex*/) {}
  virtual void TurnTimedOut() {}
  virtual void GameLeft() {}
  virtual void GameEnded() {}
};
