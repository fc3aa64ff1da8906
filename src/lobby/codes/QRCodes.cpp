/*
 * Turns seats and partners into comma-separated text, and reads such text back as a seat, a
 * partner or a board. Read tries the marks first and takes the text for a partner's only if it
 * begins with a positive number. Anything else comes back as monostate.
 */
#include "lobby/codes/QRCodes.h"
#include <QStringList>
#include "players/UserInfo.h"

namespace QRCodes {

constexpr auto seatMark = "JoinRoomPos";
constexpr auto boardMark = "VYD", otherBoardMark = "Vyd";

QString Seat::Text() const {
  return QStringList{seatMark, QString::number(inviterUid), roomId, QString::number(index)}.join(',');
}

QString Partner::Text() const { return QString::number(uid) + ',' + email; }

std::variant<std::monostate, Seat, Partner, Board> Read(const QString& text) {
  const QStringList fields = text.split(',');
  if (fields.size() < 2) return {};
  if (fields[0] == boardMark || fields[0] == otherBoardMark) {
    const QStringList parts = fields[1].split(' ');
    if (parts.size() < 3) return {};
    // The serial is the whole field: "VYD,A B C" gives device A, serial "A B C" and vendor C.
    return Board{parts[0], fields[1], parts[2]};
  }
  if (fields[0] == seatMark) {
    bool isSeat = false;
    const Seat seat{fields[1].toLongLong(), fields.value(2), fields.value(3).toInt(&isSeat)};
    if (!isSeat || seat.inviterUid <= 0 || seat.index < 0 || seat.index >= UserInfo::MAX_LOCAL_USER) return {};
    return seat;
  }
  if (const qint64 uid = fields[0].toLongLong(); uid > 0) return Partner{uid, fields[1]};
  return {};
}

}  // namespace QRCodes
