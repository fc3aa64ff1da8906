#pragma once
#include "players/UserInfo.h"

// One seat of the game being played. Its rules lie with the user, so that every screen sees the same ones.
class GamePlayer {
public:
  enum class STATE : quint8 { NONE, ALIVE, OUT };

  explicit GamePlayer(UserPtr user) : userInfo(std::move(user)) {}

  qint64 uid() const { return userInfo->uid; }
  QString name() const { return userInfo->ShownName(); }
  QUrl photo() const { return userInfo->ShownPhoto(); }
  PlayerGameSetting& setting() const { return *userInfo->setting; }
  bool IsOut() const { return State == STATE::OUT; }

  // As the game began; at its end the rules are those that it was played by.
  struct Before {
    PlayerGameSetting setting;
    float PPD = 0;
    float MPR = 0;
  };

  STATE State = STATE::ALIVE;
  UserPtr userInfo;  // never null
  Before before;
  int matchColor = -1;  // in a match, from its first leg on: an index into Theme.players
};
