#pragma once
#include <QList>
#include <QString>
#include <variant>
#include "shell/GameTypes.h"

// The result of a past game or match, as the phone that played it wrote it down and the server hands it back.
namespace RankingText {

using Entries = QList<std::pair<QString, QString>>;

struct Player {
  qint64 uid = 0, photoId = 0;
  QString name;
  Entries scores, awards;              // of a game
  float rating = 0, ppd = 0, mpr = 0;  // of a match
};

struct Game {
  QString title;
  bool is2v2 = false;
  QList<Player> players;  // in the order of the ranking; who shared a place isn't told
};

struct Leg {
  GAME_TYPE gameType;
  int winningSide;  // or -1
};

struct Match {
  std::array<QList<Player>, 2> sides;
  std::array<int, 2> scores = {};
  QList<Leg> legs;
};

using Result = std::variant<std::monostate, Game, Match>;

Result Read(const QString& text);  // neither of the two when it is cut off, or no such text

}  // namespace RankingText
