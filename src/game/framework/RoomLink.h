#pragma once
#include <QString>
#include <optional>
#include "engine/Service.h"

// What a game tells its room on the server, and asks of it.
struct RoomLink {
  static RoomLink& Get() { return Service<RoomLink>::Get(); }
  virtual ~RoomLink() = default;

  virtual void OpenLocalRoom() {}  // the game is chosen: partners can take its seats
  virtual void CloseRoom() {}      // whichever room this phone has

  // GameMGR and GameRecordMGR hold the result during the call.
  virtual void DoGameOver() {}        // a game or a leg was decided, or a series has ended; once for each
  virtual void DoMatchGameOver() {}   // the match as it stands after that leg, won or not
  virtual void DoMatchGameAbort() {}  // it is given up
  virtual void SeriesDecided() {}     // by its last game, in case that the app doesn't live to the series' own DoGameOver
  virtual void TakeGameOverBack() {}  // the game that was decided goes on, as its last dart didn't count

  // ---- Only games in the mode VYD_ONLINE call these.

  // True if the server will start the game, by calling GameMGR::OnStartGame; false to start at once.
  virtual bool RequestStart() { return false; }
  virtual void GameEntered() {}                      // the start show is over; the other phones may still be loading
  virtual bool AreAllReady() const { return true; }  // they have entered, and can be reached
  virtual void DartThrown(qint64 /*uid*/, int /*hitIndex*/, double /*passSeconds*/, const QString& /*keyCode*/) {}
  virtual void TurnPassed(int /*roundIndex*/) {}
  // Where all play at once. The winner is shown when the others are done, or their time is long over. Where they have none,
  // that is longestWithoutBall after the last ball of all.
  static constexpr double longestWithoutBall = 60;
  virtual void ParallelPlayerFinished(double /*passTime*/, std::optional<double> /*secondsLeft*/) {}
  virtual void GameLeft() {}
  virtual void GameEnded() {}
};
