#pragma once
#include <QString>
#include "engine/Service.h"

// What a game tells its online room, and asks of it. Only games in the mode VYD_ONLINE call it, but for the
// results: those are of games at one board.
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

  // GameMGR and GameRecordMGR hold the result during the call.
  virtual void DoGameOver() {}        // a game or a leg was decided; once for each
  virtual void DoMatchGameOver() {}   // the match as it stands after that leg, won or not
  virtual void DoMatchGameAbort() {}  // it is given up
};
