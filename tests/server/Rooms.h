#pragma once
#include <list>
#include "server/GameServer.h"

namespace Rig {

struct Room {
  enum class Stage { Waiting, Tossing, Playing, Over };

  bool IsOnline() const { return rules["gameType"] == 1; }
  bool Has(qint64 uid) const { return uid == owner || seats.contains(uid); }
  QList<qint64> Members() const;  // the owner and whoever has a seat
  QJsonObject Record() const;     // as the room messages tell it

  QString id;
  qint64 owner = 0;
  QJsonObject rules;
  QList<qint64> seats;              // a free one is -1 to -4
  QMap<qint64, qsizetype> invited;  // each with the seat that he was offered
  Stage stage = Stage::Waiting;
  QMap<qint64, double> lastSigns;  // of each who plays online: when his phone was last heard
};

// A room outlives a lost link only while its online game runs, and not for long.
struct Rooms {
  Room* Find(const QJsonValue& id);
  Room* Of(qint64 uid);
  bool IsPlaying(qint64 uid);

  std::list<Room> all;
  QMap<QString, double> closed;  // a moment ago, by their ids: texts to them may still be on their way
  qint64 lastNumber = 1000;
  std::function<int()> tossCoin = [] { return 0; };  // 1 changes the order
};

void SetStage(GameServer& server, Room& room, Room::Stage stage);
void CloseRoom(GameServer& server, Room& room, qint64 untold = 0);  // tells all its members but this one
void LeaveRoom(GameServer& server, qint64 uid);                     // tells the others

}  // namespace Rig
