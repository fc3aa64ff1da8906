#pragma once
#include <QJsonObject>
#include "game/framework/records/GameRecord.h"

// A game as its result tells it to the server: who threw which keys.
class GameHistory {
public:
  explicit GameHistory(const QString& jsonGameOver);

  GAME_TYPE gameType() const { return records.front().gameType; }
  QStringList KeysOf(qint64 uid, int round) const;  // in the order thrown

  bool isInitOk = false;
  bool is2v2 = false;
  QList<qint64> orderUids;
  std::vector<GameRecord> records;

private:
  bool Parser(const QString& jsonGameOver);  // warns of a result that can't be read, but not of another text
  void Read(const QJsonObject& result);
};
