/*
 * Encodes what the accessory shows as five-byte bodies, wraps them in frames and hands them to
 * KitePacketController. A setter checks its player, slot or text where it takes one, builds a body
 * and passes it to Put, which writes it at once or adds it to the pool shared by all callers.
 * BeginPool empties that pool and EndPool sends it, framed according to the controller's isEnable.
 * An argument that fails its check is answered with an error text, and nothing is sent or pooled.
 */
#include "gamebox/GameBox.h"
#include <array>
#include <string_view>
#include "board/link/KitePacketController.h"

namespace GameBox {
namespace {

constexpr quint8 unused = 0x99;
constexpr int bodySize = 5;
constexpr int bodiesInPlainFrame = 3;
constexpr int highestScore = 1999;
constexpr int scoreCharacters = 3;

constexpr int offAllCommand = 0x00;
constexpr int rulesCommand = 0x01;
constexpr int bullCommand = 0x02;
constexpr int dartStepCommand = 0x03;
constexpr int ScoreTypeCommand(int slot) { return 0x0C + slot; }
// Players lie ten commands apart. For player 1 the sign is 0x15, the score 0x16 and slots 1 to 7
// take 0x17 to 0x1D; player 2 starts at 0x1F.
constexpr int SignCommand(int player) { return 0x15 + 10 * (player - 1); }
constexpr int ScoreCommand(int player) { return SignCommand(player) + 1; }
constexpr int ShootCommand(int player, int slot) { return ScoreCommand(player) + slot; }

// Indexed by the dart that comes next; entry 0 stands for all thrown.
constexpr std::array<quint8, 4> dartStepCodes = {0x03, 0x00, 0x02, 0x01};
constexpr std::array<quint8, 5> lampCodes = {0x00, 0x02, 0x03, 0x07, 0x04};

// Bit 0 is the top segment, on clockwise, bit 6 the middle one. 7, I and S look odd, but are what the accessory expects.
constexpr std::string_view alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ -";
// Entries match the alphabet by position. The digits have to stay first, because SetPlayer uses a
// player's number directly as the index.
constexpr std::array<quint8, alphabet.size()> alphabetSegments = {
    0x3F, 0x06, 0x5B, 0x4F, 0x66, 0x6D, 0x7D, 0x27, 0x7F, 0x6F,                    // digits
    0x77, 0x7C, 0x39, 0x5E, 0x79, 0x71, 0x3D, 0x76, 0x0F, 0x0E, 0x75, 0x38, 0x37,  // A to M
    0x54, 0x5C, 0x73, 0x67, 0x31, 0x49, 0x78, 0x3E, 0x1C, 0x7E, 0x64, 0x6E, 0x5A,  // N to Z
    0x00, 0x40};

// A multiplier is drawn as bars: a middle one for no dart, none for a single, two for a double, three for a triple.
constexpr std::string_view multipliers = "0123 ";
constexpr std::array<quint8, multipliers.size()> multiplierSegments = {0x40, 0x00, 0x09, 0x49, 0x00};

constexpr auto indexError = "error: index fail!";
constexpr auto characterError = "error: character fail!";
constexpr auto noBoardError = "error: no packet controller!";

QByteArrayList pool;

bool IsPlayer(int index) { return index >= 1 && index <= playerCount; }
bool IsSlot(int index) { return index >= 1 && index <= slotCount; }

std::optional<quint8> Segments(QChar character, std::string_view characters, const quint8* segments) {
  // Lower case finds its capital: 'a' becomes 'A', place 10, segments 0x77. A character outside
  // Latin-1 turns into 0, which neither table holds.
  const size_t place = characters.find(character.toUpper().toLatin1());
  if (place == characters.npos) return {};
  return segments[place];
}

// Always five bytes: data that a command does not give is filled with `unused`.
QByteArray Body(int command, quint8 first, quint8 second = unused, quint8 third = unused, quint8 fourth = unused) {
  const char bytes[bodySize] = {char(command), char(first), char(second), char(third), char(fourth)};
  return QByteArray(bytes, bodySize);
}

QByteArray Frame(const QByteArray& bodies, qsizetype length) { return QByteArray("Q9") + char(length) + bodies; }
// The length counts the bodies alone: 5 for one, 15 for three.
QByteArray Frame(const QByteArray& bodies) { return Frame(bodies, bodies.size()); }

QString Write(const QByteArray& frames) {
  KitePacketController* packets = KitePacketController::Inst();
  if (!packets) return noBoardError;
  packets->SendAppData_GameBox(frames);
  return QString::fromLatin1(frames.toHex(' ').toUpper());
}

QString Put(Send send, const QByteArray& body) {
  if (send == Send::Now) return Write(Frame(body));
  // The pool holds bare bodies, since EndPool decides on the framing.
  AddToPool(body);
  return {};
}

QString PutScoreText(Send send, int player, bool thousand, const QString& text) {
  // Pads to three characters but does not cut, so callers must pass no more: "5" becomes two
  // blanks and a 5.
  const QString shown = text.rightJustified(scoreCharacters);
  const auto first = MapAlphaNumberValue(shown[0]), second = MapAlphaNumberValue(shown[1]), third = MapAlphaNumberValue(shown[2]);
  if (!first || !second || !third) return characterError;
  return Put(send, Body(ScoreCommand(player), thousand, *first, *second, *third));
}

QString PutScoreType(Send send, int slot, std::optional<quint8> left, std::optional<quint8> right) {
  if (!IsSlot(slot)) return indexError;
  if (!left || !right) return characterError;
  return Put(send, ScoreTypeBody(slot, *left, *right));
}

}  // namespace

QString OffAll(Send send) {
  const QByteArray body = Body(offAllCommand, 0);
  // Sent on its own, this frame has to claim a length of 1.
  return send == Send::Now ? Write(Frame(body, 1)) : Put(send, body);
}

QString SetDouble(Send send, bool doubleIn, bool doubleOut, bool masterOut) {
  // One bit per rule: double in with master out gives 1 + 4 = 5.
  return Put(send, Body(rulesCommand, doubleIn + 2 * doubleOut + 4 * masterOut));
}

QString SetBull5050(Send send, bool show) { return Put(send, Body(bullCommand, show)); }

QString SetShootIndex(Send send, int index) {
  return Put(send, Body(dartStepCommand, dartStepCodes[index >= 1 && index <= 3 ? index : 0]));
}

QString SetPlayer(Send send, int index, bool showSign, bool showNumber) {
  if (!IsPlayer(index)) return indexError;
  // Segments of 0 leave the number dark.
  return Put(send, Body(SignCommand(index), showSign, showNumber ? alphabetSegments[index] : 0));
}

QString SetPlayerSignOff(Send send, int index) { return SetPlayer(send, index, false, true); }

QString SetPlayerScore(Send send, int index, int score) {
  if (!IsPlayer(index)) return indexError;
  if (score < 0 || score > highestScore) return "error: score fail";
  // One flag carries the thousand, hence the limit of 1999: 1501 gives the flag and 501, and 1005
  // keeps its zeros as 005.
  return PutScoreText(send, index, score >= 1000, QString::number(score).right(scoreCharacters));
}

QString SetPlayerContext(Send send, int index, const QString& context) {
  if (!IsPlayer(index)) return indexError;
  if (context.size() > scoreCharacters) return "error: context too long";
  return PutScoreText(send, index, false, context);
}

QString SetPlayerOffEx(int index) {
  if (!IsPlayer(index)) return indexError;
  // Two bodies share a frame of length 10, sent at once past the pool. The zeros of the score are
  // explicit because the default would be the filler.
  return Write(Frame(Body(SignCommand(index), 0, 0) + Body(ScoreCommand(index), 0, 0, 0, 0)));
}

QString SetPlayerShoot(Send send, int playerIndex, int scoreTypeIndex, int shootIndex) {
  if (!IsPlayer(playerIndex)) return "error: playerIndex fail!";
  if (!IsSlot(scoreTypeIndex)) return "error: scoreTypeIndex fail!";
  if (shootIndex < 0 || shootIndex >= std::ssize(lampCodes)) return "error: shootIndex fail!";
  return Put(send, Body(ShootCommand(playerIndex, scoreTypeIndex), lampCodes[shootIndex]));
}

QString SetScoreType(Send send, int index, QChar left, QChar right) {
  return PutScoreType(send, index, MapAlphaNumberValue(left), MapAlphaNumberValue(right));
}

QString SetSuggestOutType(Send send, int index, QChar left, QChar right) {
  // Same command as SetScoreType with another table: here '2' is drawn as two bars, not as a
  // digit.
  return PutScoreType(send, index, MapSuggestOutTable(left), MapSuggestOutTable(right));
}

QString SetScoreTypeOff(Send send, int index) { return SetScoreType(send, index, u' ', u' '); }

std::optional<quint8> MapAlphaNumberValue(QChar character) { return Segments(character, alphabet, alphabetSegments.data()); }

std::optional<quint8> MapSuggestOutTable(QChar character) { return Segments(character, multipliers, multiplierSegments.data()); }

QByteArray ScoreTypeBody(int slot, quint8 left, quint8 right) { return Body(ScoreTypeCommand(slot), left, right); }

QByteArrayList PlainFrames(const QByteArrayList& bodies) {
  QByteArrayList frames;
  // Seven bodies make frames of 3, 3 and 1; mid stops at the end of the list.
  for (qsizetype first = 0; first < bodies.size(); first += bodiesInPlainFrame)
    frames << Frame(bodies.mid(first, bodiesInPlainFrame).join());
  return frames;
}

void BeginPool() { pool.clear(); }

void AddToPool(const QByteArray& body) { pool.append(body); }

// Leaves the pool filled: without BeginPool the next round would send these bodies again.
QString EndPool() {
  const KitePacketController* packets = KitePacketController::Inst();
  if (!packets) return noBoardError;
  if (packets->isEnable) {
    // Here each body has a frame of its own and all go out in one write; otherwise up to three
    // share a frame and each frame is written separately.
    QByteArray frames;
    for (const QByteArray& body : std::as_const(pool)) frames += Frame(body);
    Write(frames);
    return {};
  }
  QString sent;
  for (const QByteArray& frame : PlainFrames(pool)) sent += Write(frame) + "\r\n";
  return sent;
}

}  // namespace GameBox
