/*
 * Rebuilds what the accessory shows from the packets sent to it. Receive cuts the packets into
 * frames and the frames into bodies, and Take files the four data bytes of each body in `elements`
 * under its sub-command. Lamps, Row and Player read from there through the glyph tables. A later
 * body replaces an earlier one, so packets must come in the order of sending.
 */
#include "pilot/GameBoxDrawing.h"
#include <map>
#include <stdexcept>
#include "pilot/SimulatedBoard.h"

namespace {

constexpr int bodySize = 5;
constexpr int firstSlot = 0x0D;
// Each player takes nine elements: the sign, the score after it, then seven for the marks. The
// last one is 0x33 + 8 = 0x3B, which just fits into the 0x3C elements.
constexpr std::array playerSigns = {0x15, 0x1F, 0x29, 0x33};

using Glyphs = std::map<quint8, char>;
const Glyphs characters = {{0x3F, '0'}, {0x06, '1'}, {0x5B, '2'}, {0x4F, '3'}, {0x66, '4'}, {0x6D, '5'}, {0x7D, '6'}, {0x27, '7'},
                           {0x7F, '8'}, {0x6F, '9'}, {0x7C, 'B'}, {0x5E, 'D'}, {0x76, 'H'}, {0x38, 'L'}, {0x37, 'M'}, {0x54, 'N'},
                           {0x73, 'P'}, {0x31, 'R'}, {0x49, 'S'}, {0x78, 'T'}, {0x00, '_'}, {0x40, '-'}, {0x09, '='}};
const Glyphs dartSteps = {{0x00, '0'}, {0x02, '1'}, {0x01, '2'}, {0x03, '3'}};
const Glyphs marks = {{0x00, '.'}, {0x02, '1'}, {0x03, '2'}, {0x07, '3'}, {0x04, 'X'}};

QChar Read(const Glyphs& glyphs, quint8 code) {
  const auto glyph = glyphs.find(code);
  return QLatin1Char(glyph == glyphs.end() ? '?' : glyph->second);
}

[[noreturn]] void Refuse(const QByteArray& bytes) {
  throw std::runtime_error("the Dadu Dod can't read " + bytes.toHex(' ').toUpper().toStdString());
}

}  // namespace

GameBoxDrawing GameBoxDrawing::Now() { return GameBoxDrawing(SimulatedBoard::Get().AllWritten()); }

void GameBoxDrawing::Receive(const QByteArrayList& packets) {
  for (const QByteArray& packet : packets) {
    for (QByteArray frames = FramesOf(packet); !frames.isEmpty();) {
      if (frames.size() < 3 || !frames.startsWith("Q9")) Refuse(frames);
      const int length = frames[2] == 1 ? bodySize : quint8(frames[2]);  // "all off" claims a length of 1
      // A length of 10 means two bodies and a frame of 13 bytes. A length of 0 has no body, but
      // its three bytes are still removed, so the loop ends.
      if (length % bodySize != 0 || frames.size() < 3 + length) Refuse(frames);
      for (int at = 0; at < length; at += bodySize) Take(frames.mid(3 + at, bodySize));
      frames.remove(0, 3 + length);
    }
  }
}

// A packet: four bytes of index, length, command 01, 08, frame count, the frames, checksum.
QByteArray GameBoxDrawing::FramesOf(const QByteArray& packet) {
  // Ten bytes are the least that leave something between the eight of the head and the checksum.
  return packet.size() > 9 && packet[5] == 1 && packet[6] == 8 ? packet.sliced(8).chopped(1) : QByteArray();
}

void GameBoxDrawing::Take(const QByteArray& body) {
  const quint8 command = body[0];
  if (command >= elements.size()) Refuse(body);
  // Sub-command 0 has no element of its own; it darkens all of them.
  if (command == 0)
    elements = {};
  else
    std::copy(body.begin() + 1, body.end(), elements[command].begin());
}

QString GameBoxDrawing::Lamps() const {
  QString lamps = QString("darts ") + Read(dartSteps, elements[3][0]);
  if (elements[1][0] & 1) lamps += " DI";
  if (elements[1][0] & 2) lamps += " DO";
  if (elements[1][0] & 4) lamps += " MO";
  if (elements[2][0]) lamps += " 50/50";
  return lamps;
}

QString GameBoxDrawing::Row() const {
  QStringList row;
  for (int slot = firstSlot; slot < firstSlot + 7; ++slot)
    row.append(QString(Read(characters, elements[slot][0])) + Read(characters, elements[slot][1]));
  // The spaces between slots keep a dark end of one slot and an S at the start of the next from
  // matching.
  return row.join(' ').replace("_S", "_#");  // an S is three bars, too
}

QString GameBoxDrawing::Player(int number) const {
  // Numbers other than 1 to 4 make at() throw.
  const int sign = playerSigns.at(number - 1);
  const Data& score = elements[sign + 1];
  // A set score[0] puts a 1 before the three digits: 3, 3 and 5 then read 1335 instead of 335.
  QString text = QString(elements[sign][0] ? "*" : "_") + Read(characters, elements[sign][1]) + (score[0] ? " 1" : " ");
  for (int place = 1; place <= 3; ++place) text += Read(characters, score[place]);
  text += ' ';
  for (int slot = 1; slot <= 7; ++slot) text += Read(marks, elements[sign + 1 + slot][0]);
  // This is how zeroed elements read, so it has to change along with the format above.
  return text == "__ ___ ......." ? QString() : text;
}

QString GameBoxDrawing::Text(const QString& separator) const {
  QStringList lines = {Lamps(), Row(), Player(1), Player(2), Player(3), Player(4)};
  lines.removeAll(QString());
  return lines.join(separator);
}
