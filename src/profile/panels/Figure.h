#pragma once
#include <QJsonObject>
#include <QVariantMap>
#include <optional>
#include "party/protocol/Records.h"

// The four families of games, as the queries number them.
enum class Family { ZeroOne = 1, Cricket, CountUp, BullHunter };

GAME_TYPE FirstGameOf(Family family);

// A number on the profile screen, and how it is written. Without a value it is a dash.
struct Figure {
  enum Format { Count, Average, Percent };

  static Figure Read(const QJsonValue& member, Format format);
  QString Text(double share = 1) const;  // of its value, while it counts up

  std::optional<double> value;
  Format format = Count;
};

// What a tab shows of an answer or of a player's records, by the names of its fields.
struct PanelFigures {
  QVariantMap Texts(double share = 1) const;

  QMap<QString, Figure> fields;
  bool hasGames = false;
  bool isWhole = true;  // no member was missing
};

namespace GameRecords {
using List = QList<Data::GameRecord>;
List From(const List& records, GAME_RECORD_TYPE source);  // those of the score board, or all others
List Of(const List& records, Family family);
double WinRate(const List& records);  // 0 to 100
}  // namespace GameRecords
