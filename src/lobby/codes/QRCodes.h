#pragma once
#include <QString>
#include <variant>

// What the app's three kinds of code say.
namespace QRCodes {

struct Seat {
  QString Text() const;
  qint64 inviterUid;
  QString roomId;
  int index;
};

struct Partner {
  QString Text() const;
  qint64 uid;
  QString email;
};

struct Board {
  QString device, serial, vendor;
};

std::variant<std::monostate, Seat, Partner, Board> Read(const QString& text);

}  // namespace QRCodes
