/*
 * Gathers received bytes in a buffer and takes frames out of it, each a four-byte big-endian
 * length and a JSON body. HandOver opens one frame after the other and calls the handler
 * registered for its methodName. The offset marks how much of the buffer is used up, and next
 * keeps a frame that is opened but has to wait.
 */
#include "net/wire/FrameReader.h"
#include <QJsonDocument>
#include <QtEndian>
#include "engine/Script.h"
#include "net/wire/Packet.h"

namespace {
constexpr int prefixBytes = 4;
constexpr int mostFramesAtOnce = 64;  // a flood must not stop the screen
constexpr int loggedNameLength = 100;
}  // namespace

bool FrameReader::RegRPCEvent(const QString& methodName, OnRPCEvent handler) {
  if (lsRPCEvent.contains(methodName)) return false;
  lsRPCEvent[methodName] = std::move(handler);
  return true;
}

// The used part is cut off only here; taking out a frame just moves the offset.
void FrameReader::Add(const QByteArray& bytes) { buffer.remove(0, std::exchange(offset, 0)).append(bytes); }

std::optional<qint32> FrameReader::DataLen() const {
  if (buffer.size() - offset < prefixBytes) return {};
  return qFromBigEndian<qint32>(buffer.constData() + offset);
}

bool FrameReader::HasFrame() const { return next || (DataLen() && buffer.size() - offset - prefixBytes >= *DataLen()); }

void FrameReader::Reset() {
  buffer.clear();
  offset = 0;
  next.reset();
}

FrameReader::Outcome FrameReader::HandOver() {
  QStringList handed;
  for (int frames = 0; frames < mostFramesAtOnce; ++frames) {
    if (!next) {
      // With fewer than four bytes there is no length yet: the 0 passes the range check, and
      // HasFrame then asks for more.
      const qint32 dataLen = DataLen().value_or(0);
      if (dataLen < 0 || dataLen > BufferSize) return Outcome::Broken;
      if (!HasFrame()) return Outcome::NeedsBytes;
      next = Open(buffer.sliced(offset + prefixBytes, dataLen));
      offset += prefixBytes + dataLen;
      if (!next) continue;
    }
    // For the messages A, B, A the first call hands over A and B, and the next call begins with
    // the second A, kept in next.
    if (handed.contains(next->methodName)) break;
    // Moved out of next before the handler runs, since that may call Reset.
    const Envelope envelope = *std::exchange(next, {});
    handed << envelope.methodName;
    Guarded("a message of the server", [&] { lsRPCEvent.value(envelope.methodName)(envelope.paramObject); });
  }
  return Outcome::HasMore;
}

std::optional<FrameReader::Envelope> FrameReader::Open(const QByteArray& body) {
  qDebug("Read %d : %ls", ++count, qUtf16Printable(Packet::Loggable(body)));
  const QJsonDocument json = QJsonDocument::fromJson(body);
  if (!json.isObject()) {
    qWarning("2.1. === Read Packet : Fail ... is not Json Data !!!");
    return {};
  }

  const QString name = json["methodName"].toString();
  // A missing or null paramObject reaches the handler as an empty object.
  const QJsonValue params = json["paramObject"];
  if (!params.isObject() && !params.isUndefined() && !params.isNull())
    qWarning("3.1 ===  Conver MSG ( %ls )  - paramObject Fail , Please Check Data !!! ======",
             qUtf16Printable(name.left(loggedNameLength)));
  else if (!lsRPCEvent.contains(name))
    qWarning("3.2 ===  No support MSG ( %ls ) ====== ", qUtf16Printable(name.left(loggedNameLength)));
  else
    return Envelope{name, params.toObject()};
  return {};
}
