/*
 * Translates between the board's notifications and the app's keys, signals and requests. An
 * incoming packet is checked, acknowledged and compared with the previous one; then a key is
 * returned to the caller, while a status goes out as a signal. Outgoing requests share one running
 * index and leave through DataToSend, as the acknowledgements do, so that signal must be connected
 * before anything is sent.
 */
#include "board/link/KitePacketController.h"
#include "board/input/KeyMapMGR.h"
#include "board/link/BoardPacket.h"

namespace {

enum class Report : quint8 { Key, GameBox, DartModel, GameLog, Battery, Firmware };
enum KeyKind : quint8 { Ones, Tens, Twenties, SingleBull = 0x0e, DoubleBull = 0x0f, Stuck = 0xcc, Back = 0xdd, OK = 0xff };

constexpr int keySize = 3;
constexpr int frameSize = 8;
// The length byte sets this bound: 31 frames are 248 bytes, and with command and checksum 250 are
// counted. 32 frames would count 258, more than a byte holds.
constexpr int maxFramesInPacket = 31;
constexpr int lightsSize = 148;

IArea Ring(quint8 area) { return area == 11 ? IArea::TRIPLE : area == 12 ? IArea::OUT : area == 13 ? IArea::DOUBLE : IArea::IN; }

// From area, number and kind.
const KeyMap* DecodeKey(const QByteArray& bytes) {
  const quint8 kind = bytes[2];
  // The low kinds give the tens of the number: area 11, number 9, kind 1 is 9 + 10 * 1 = 19 in the
  // triple ring. The other kinds ignore area and number.
  if (kind <= Twenties) {
    const int number = quint8(bytes[1]) + 10 * kind;
    return KeyMapMGR::Find(number, Ring(bytes[0]));
  }
  switch (kind) {
    case SingleBull: return KeyMapMGR::Find(LOCATION::NUMBER_25_ONE);
    case DoubleBull: return KeyMapMGR::Find(LOCATION::NUMBER_25_DOUBLE);
    case Stuck: return KeyMapMGR::GetKeyMapObjByKeyCode(KeyCode::stuck);
    case Back: return KeyMapMGR::GetKeyMapObjByKeyCode(KeyCode::back);
    case OK: return KeyMapMGR::GetKeyMapObjByKeyCode(KeyCode::ok);
    default: return KeyMapMGR::Find(LOCATION::MISS);
  }
}

}  // namespace

const KeyMap* KitePacketController::OnRecvPacket(const QByteArray& bytes) {
  // The size tells the two forms apart, as even a packet without payload has 7 bytes.
  if (bytes.size() == shortReportSize) return ShortReportKey(bytes);
  const auto packet = BoardPacket::Read(bytes);
  if (!packet) {
    qDebug("A damaged packet of the board was dropped");
    return nullptr;
  }
  // An acknowledgement carries the app's own index, which says nothing about the board's.
  if (packet->command == BoardPacket::acknowledgement) return nullptr;

  // A repeat means that the board has missed the first acknowledgement. The index alone doesn't tell: a board that
  // has restarted counts anew.
  emit DataToSend(BoardPacket{packet->index, BoardPacket::acknowledgement, {}}.Bytes());
  // Rebuilt from its fields, so surplus bytes behind the packet don't hide a repeat.
  const QByteArray whole = packet->Bytes();
  const bool isRepeat = std::exchange(prePacket, whole) == whole;

  if (Report(packet->command) == Report::Key)
    return !isRepeat && packet->payload.size() >= keySize ? DecodeKey(packet->payload) : nullptr;
  // A repeated status is reported again; the test for repeats holds back keys alone.
  ReportStatus(*packet);
  return nullptr;
}

const KeyMap* KitePacketController::ShortReportKey(const QByteArray& bytes) {
  if (bytes.size() < keySize) return nullptr;
  const KeyMap* key = DecodeKey(bytes);
  // In a short report a stuck dart counts as a miss.
  return key && key->isStuck() ? KeyMapMGR::Find(LOCATION::MISS) : key;
}

void KitePacketController::ReportStatus(const BoardPacket& packet) {
  const QByteArray& payload = packet.payload;
  const Report report{packet.command};
  if (report == Report::GameBox) emit OnRecvGameBox();
  if (report == Report::GameLog) emit OnRecvGameLog(payload);
  if (report == Report::Firmware) emit OnRecvFirwire(QString::fromLatin1(payload.data(), payload.size()));
  // The two reports below read the first payload byte; those above also go out when the payload is
  // empty.
  if (payload.isEmpty()) return;
  if (report == Report::DartModel) emit OnRecvDartModel(quint8(payload[0]));
  if (report == Report::Battery) emit OnRecvBattery(quint8(payload[0]));
}

void KitePacketController::SendLightFrame(const QByteArray& lights) {
  // Short data is filled up with zeros and long data cut, so the checksum always covers 148 bytes.
  const QByteArray data = lights.leftJustified(lightsSize, 0, true);
  SendAppData_Led(QByteArray("\xa3\x96\x01") + char(BoardPacket::Checksum(data)) + data);
}

void KitePacketController::Send(Request request, const QByteArray& payload, int uncounted) {
  emit DataToSend(BoardPacket{++app2ble_index, quint8(request), payload}.Bytes(uncounted));
}

void KitePacketController::SendFrames(Request request, const QByteArray& data) {
  qsizetype sent = 0;
  // Runs at least once, so empty data still sends a header, with 0 frames. 300 bytes go as 248 (31
  // frames) and 52 (7 frames, the last one not full).
  do {
    const QByteArray part = data.mid(sent, maxFramesInPacket * frameSize);
    const QByteArray header = QByteArray(1, frameSize) + char((part.size() + frameSize - 1) / frameSize);
    Send(request, header + part, int(header.size()));
    sent += part.size();
  } while (sent < data.size());
}
