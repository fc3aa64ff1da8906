#pragma once
#include <QJsonObject>
#include <functional>
#include <span>
#include "players/ResultRow.h"

class UserInfo;

// The statistics of those who play on this phone without an account, in one file. The queries answer in the shape of the
// server's profile replies. Their `t` is the family: 1 01, 2 Cricket, 3 Count-Up, else Bull Hunter.
class AGSDHandler {
public:
  // Two accounts of the server count as players of this phone.
  static bool IsLocal(qint64 uid) { return uid <= 0 || uid == 113 || uid == 115; }

  // Adds one finished game, winner first. A file that cannot be written is reported, and stays as it was: the game is kept in
  // memory, where the queries find it, and written with the next one, or when the app is put away.
  static void Save(std::span<const ResultRow> ranking);
  static void SaveMatch(std::span<const ResultRow> lastLeg);  // whose winner has won the match; its legs are saved as games

  static void SaveUnsaved();
  static std::function<void()> Snapshot();  // a call that brings back what is there now

  static QJsonObject GetAccount(qint64 id);
  static QJsonObject GetDetails(qint64 id, int t);
  static QJsonObject GetRanks(qint64 id, int t);

  // Nothing in the app calls this.
  static void Save(const UserInfo& user);  // name, photo id, country and style
};
