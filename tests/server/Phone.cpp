/*
 * Queues outgoing bytes as pieces and sends them whole, cut up or held back, as SetDelivery asks.
 */
#include "server/Phone.h"
#include <QTimer>

namespace Rig {

void Phone::Push(const QString& message, const QJsonObject& body) {
  Write(Message{message + "_S2C", Joined({{"rs", 0}}, body)}.Frame());
}

void Phone::Write(const QByteArray& bytes) {
  const bool wasSending = IsSending();
  if (delivery == Delivery::Cut && bytes.size() > 5) {
    // A frame of 14 bytes has its middle at 9 and goes out as 1, 3, 5 and 5 bytes.
    const qsizetype middle = 4 + (bytes.size() - 4) / 2;
    pieces << bytes.left(1) << bytes.sliced(1, 3) << bytes.left(middle).mid(4) << bytes.mid(middle);
  } else {
    pieces << bytes;
  }
  // If pieces were waiting, a timer is already set to send them.
  if (!wasSending) SendPiece();
}

void Phone::SetDelivery(Delivery how) {
  // Only leaving Joined has work to do: what was held goes out as one write.
  if (std::exchange(delivery, how) != Delivery::Joined || pieces.isEmpty()) return;
  pieces = {pieces.join()};
  SendPiece();
}

void Phone::SendPiece() {
  if (!IsSending() || socket.state() != QAbstractSocket::ConnectedState) return;
  bytesOut += socket.write(pieces.takeFirst());
  socket.flush();
  if (IsSending()) QTimer::singleShot(0, this, &Phone::SendPiece);
}

}  // namespace Rig
