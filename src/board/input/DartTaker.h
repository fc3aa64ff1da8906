#pragma once
#include <QString>
#include "engine/Service.h"

// Whoever gets the darts: the last one that signed in with Service<DartTaker>::Provide and is still there.
struct DartTaker {
  virtual ~DartTaker() = default;

  // While no game runs, back and OK go to the screen and darts are ignored.
  virtual bool IsGameRunning() const { return false; }

  // Whether the decimal codes of the key-pad count, too.
  virtual bool TakesKeypadCodes() const { return false; }

  // A dart, or the back or OK key. False when it was refused.
  virtual bool DoHit(const QString& /*keyCode*/) { return false; }
};
