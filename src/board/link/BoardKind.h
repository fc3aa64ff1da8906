#pragma once
#include <QString>

// How a board reports its keys.
enum class BoardKind {
  Unknown,
  KeyCodes,      // the key code as it stands
  ShortReports,  // area, number and kind
  Packets,
};

inline BoardKind KindOfBoard(const QString& advertisedName) {
  static constexpr std::pair<const char*, BoardKind> kinds[] = {
      {"Rook-2-Pro", BoardKind::Packets}, {"Rook-2", BoardKind::ShortReports}, {"Tern", BoardKind::KeyCodes},
      {"VYD-BT", BoardKind::Packets},     {"Kite", BoardKind::Packets},
  };
  for (const auto& [fragment, kind] : kinds)
    if (advertisedName.contains(QLatin1String(fragment), Qt::CaseInsensitive)) return kind;
  return BoardKind::Unknown;
}
