#pragma once
#include <functional>
#include "engine/Service.h"

// What the user decides before he invites somebody or accepts: a question over the game's start would cost him time there.
struct BeforeOnlineGame {
  static BeforeOnlineGame& Get() { return Service<BeforeOnlineGame>::Get(); }
  virtual ~BeforeOnlineGame() = default;
  virtual void Settle(std::function<void()> then) { then(); }
};
