/*
 * Feeds packets to the Kite codec and compares the key it returns, the signals it emits and the
 * bytes it wants sent. A packet has a four-byte index, lowest byte first, a length, a command,
 * data and a checksum that adds up command and data. The codec remembers what it last received and
 * numbers what it sends, so the order of packets within a test matters. Whole packets are
 * acknowledged, and a key that arrives twice is returned once.
 */
#include <gtest/gtest.h>
#include "board/input/KeyMapMGR.h"
#include "board/link/BoardPacket.h"
#include "board/link/KitePacketController.h"
#include "engine/bluetooth/IBLEController.h"
#include "support/Printers.h"

namespace {

class PacketCodec : public testing::Test {
protected:
  PacketCodec() {
    QObject::connect(&codec, &KitePacketController::DataToSend,
                     [this](const QByteArray& bytes) { sent << IBLEController::HexText(bytes); });
  }

  // Returns value and area of the decoded key, or an empty text if the packet gave none.
  // Acknowledgements are collected in sent meanwhile.
  QString Receive(const QByteArray& hex) {
    const KeyMap* key = codec.OnRecvPacket(QByteArray::fromHex(hex));
    return key ? key->value + ' ' + key->area : "";
  }
  QString TakeSent() { return std::exchange(sent, {}).join(" | "); }

  KitePacketController codec;
  QStringList sent;
};

TEST_F(PacketCodec, DecodesKeysAndAcknowledgesWhatArrivedWhole) {
  struct Case {
    const char *why, *bytes, *key;
    bool isAcknowledged;
  };
  // The rows build on each other, since one codec reads them all. In 05 00 0B 00 02 0D the length
  // is 5, the command 00, the ring 0B for T, then come ones 0 and tens 2, so 20, and the checksum
  // 0B + 00 + 02 = 0D. An index seen before counts as a repeat only if the content is the same
  // too.
  const Case cases[] = {
      {"any index may be the first", "FF FF FF FF 05 00 00 00 DD DD", "back back", true},
      {"", "03 00 00 00 05 00 00 00 FF FF", "ok ok", true},
      {"", "04 00 00 00 05 00 00 00 EE EE", "miss miss", true},
      {"", "05 00 00 00 05 00 0B 00 02 0D", "20 T", true},
      {"a repeat", "05 00 00 00 05 00 0B 00 02 0D", "", true},
      {"restarted, at the same index", "05 00 00 00 05 00 0A 05 00 0F", "5 I", true},
      {"damaged", "06 00 00 00 05 00 0D 07 01 14", "", false},
      {"sent again", "06 00 00 00 05 00 0D 06 01 14", "16 D", true},
      {"the board acknowledges", "07 00 00 00 02 FF FF", "", false},
      {"with the index of that", "07 00 00 00 05 00 0A 05 00 0F", "5 I", true},
      {"", "08 00 00 00 05 00 0C 08 01 15", "18 O", true},
      {"", "09 00 00 00 05 00 00 00 CC CC", "stuck stuck", true},
      {"", "0A 00 00 00 05 00 0B 03 0E 1C", "25 O", true},
      {"", "0B 00 00 00 05 00 00 00 0F 0F", "25 I", true},
      {"no such segment", "0C 00 00 00 05 00 0B 01 02 0E", "", true},
      {"too short for a key", "0D 00 00 00 04 00 0B 05 10", "", true},
      {"an unknown command", "0E 00 00 00 02 06 06", "", true},
      {"length 0", "0F 00 00 00 00", "", false},
      {"length 1", "0F 00 00 00 01 00", "", false},
      {"cut off", "0F 00 00 00 FF 00 0B 00 02 0D", "", false},
      {"", "0F 00 00", "", false},
      {"", "", "", false},
      {"a short report", "0B 09 01 00", "19 T", false},
      {"which knows no stuck key", "00 00 CC 00", "miss miss", false},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(std::string(c.bytes) + ' ' + c.why);
    EXPECT_EQ(Receive(c.bytes), c.key);
    // The first 12 characters are the four index bytes with their spaces, so the answer carries
    // the index of the packet it acknowledges.
    EXPECT_EQ(TakeSent(), c.isAcknowledged ? QString(c.bytes).left(12) + "02 FF FF" : "");
  }
}

TEST_F(PacketCodec, ReportsTheBoardsStatusWithoutAKey) {
  QStringList heard;
  QObject::connect(&codec, &KitePacketController::OnRecvDartModel, [&](int model) { heard << QString("model %1").arg(model); });
  QObject::connect(&codec, &KitePacketController::OnRecvBattery, [&](int level) { heard << QString("battery %1").arg(level); });
  QObject::connect(&codec, &KitePacketController::OnRecvFirwire, [&](const QString& version) { heard << version; });
  QObject::connect(&codec, &KitePacketController::OnRecvGameLog, [&](const QByteArray& log) { heard << log.toHex(); });
  // Values are plain bytes: 3C is 60 percent, and 56 31 is the text "V1" with the checksum 05 + 56
  // + 31 = 8C. The last packet has a command without data and reports nothing.
  for (auto* packet : {"01000000 03 02 01 03", "02000000 03 04 3C 40", "03000000 04 05 56 31 8C", "04000000 04 03 01 02 06",
                       "05000000 02 04 04"})
    EXPECT_EQ(Receive(packet), "");
  EXPECT_EQ(heard.join(", "), "model 1, battery 60, V1, 0102");
}

TEST_F(PacketCodec, NumbersAndFramesWhatItSends) {
  codec.SendAppData_getBatteryLevel();
  codec.SendAppData_sensitivity(10);
  codec.SendAppData_GameBox(QByteArray(9, 1));
  // Nine data bytes take two blocks of eight, hence 08 02. The length 0B counts command, data and
  // checksum, 1 + 9 + 1, but not those two bytes, while the checksum 01 + 08 + 02 + 9 = 14
  // includes them.
  EXPECT_EQ(TakeSent(), "01 00 00 00 02 04 04 | 02 00 00 00 03 02 0A 0C | 03 00 00 00 0B 01 08 02 01 01 01 01 01 01 01 01 01 14");

  codec.SendLightFrame("\x05\x06");
  // The numbering goes on at 4. Two bytes of light data still make a packet of 161 bytes.
  EXPECT_EQ(sent[0].left(44), "04 00 00 00 9A 00 08 13 A3 96 01 0B 05 06 00");
  EXPECT_EQ(sent[0].split(' ').size(), 161);
}

TEST_F(PacketCodec, SplitsLongDisplayDataAndLosesNone) {
  QByteArray frames;
  for (int i = 0; i < 264; ++i) frames += char(i);
  codec.SendAppData_GameBox(frames);
  // 264 bytes are split into 31 blocks of eight, 248 bytes, and 2 blocks, 16 bytes. The lengths
  // are 248 + 2 = FA and 16 + 2 = 12.
  ASSERT_EQ(sent.size(), 2);
  EXPECT_EQ(sent[0].left(23), "01 00 00 00 FA 01 08 1F");
  EXPECT_EQ(sent[1].left(23), "02 00 00 00 12 01 08 02");
  // Cuts away the eight bytes in front of the data and the checksum behind it, so that the two
  // parts can be joined and compared.
  const auto data = [this](int i) { return QByteArray::fromHex(sent[i].toLatin1()).mid(8).chopped(1); };
  EXPECT_EQ(data(0) + data(1), frames);
}

TEST_F(PacketCodec, TenThousandKeysOverABadLinkArriveOnceAndInOrder) {
  std::vector<int> thrown;
  std::vector<int> decoded;
  const auto deliver = [&](const QByteArray& bytes) {
    if (const KeyMap* key = codec.OnRecvPacket(bytes)) decoded.push_back(key->number);
  };
  for (quint32 index = 1; index <= 10000; ++index) {
    // Neighbouring throws often have the same number, as 2 and 2 for the indexes 2 and 3, so equal
    // keys with different indexes must both count.
    const int number = thrown.emplace_back(1 + index / 2 % 20);
    const QByteArray packet = BoardPacket{index, 0, QByteArray(1, 11) + char(number % 10) + char(number / 10)}.Bytes();
    if (index % 10 == 0) {
      QByteArray damaged = packet;
      // Flips one bit in one of the bytes 4 to 9, from the length to the checksum. The index stays
      // whole, and the good packet that follows must not be taken for a repeat.
      damaged[4 + index / 10 % 6] ^= 0x10;
      deliver(damaged);
    }
    deliver(packet);
    // Every seventh packet comes twice, and its second copy must give no key.
    if (index % 7 == 0) deliver(packet);
  }
  EXPECT_EQ(decoded, thrown);
}

TEST_F(PacketCodec, AStatusIsReadEveryTime) {
  int reports = 0;
  QObject::connect(&codec, &KitePacketController::OnRecvGameBox, [&] { ++reports; });
  // The same packet with the same index is reported both times, whereas a repeated key is dropped.
  for (int times = 0; times < 2; ++times) Receive("01 00 00 00 02 01 01");
  EXPECT_EQ(reports, 2);
}

}  // namespace
