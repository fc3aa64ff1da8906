/*
 * Checks the wire format from both ends: how Packet frames and logs what is sent, and how
 * FrameReader cuts the incoming bytes into messages. The reader tests push bytes in with Add and
 * take messages out with HandOver, without a socket. The connection tests run AsynchronousClient
 * against a local QTcpServer in real time. Both kinds note what arrives in one list, heard, so the
 * order of messages and connection events can be compared as a single text.
 */
#include <QRandomGenerator>
#include <QTcpServer>
#include <QTcpSocket>
#include <QtEndian>
#include "diagnostics/uncalled/AppOperations.h"
#include "engine/Clock.h"
#include "net/wire/AsynchronousClient.h"
#include "support/AppTest.h"

namespace {

using enum FrameReader::Outcome;

// The length is signed and big-endian, so 258 becomes 00 00 01 02, and -1 can be written to test a
// bad prefix.
QByteArray Prefix(qint32 length) {
  QByteArray bytes(4, 0);
  qToBigEndian(length, bytes.data());
  return bytes;
}

// The prefix counts the body alone, without its own four bytes.
QByteArray Frame(const QByteArray& body) { return Prefix(qint32(body.size())) + body; }

// The name goes into the JSON as it is, so it must need no escaping.
QByteArray Message(const QByteArray& name, int number) {
  return Frame(R"({"methodName":")" + name + R"(","paramObject":{"n":)" + QByteArray::number(number) + "}}");
}

class NetWireTest : public AppTest {
protected:
  NetWireTest() {
    // A message is noted as its name and number, such as "a1"; a missing "n" reads as 0. Names
    // other than these two stay unregistered.
    for (const QString name : {"a", "b"})
      reader.RegRPCEvent(name, [=, this](const QJsonObject& body) { heard << name + QString::number(body["n"].toInt()); });
    QObject::connect(&client, &AsynchronousClient::onConnected, [this] { heard << "up"; });
    // An empty reason means the client was stopped on purpose, any other that the connection
    // failed or broke.
    QObject::connect(&client, &AsynchronousClient::onDisconnected,
                     [this](const QString& reason) { heard << (reason.isEmpty() ? "stopped" : "lost"); });
    client.packetType = PacketType::Len4BAndData;
    // No port is given, so the system picks a free one, and Connect asks for it.
    peer.listen(QHostAddress::LocalHost);
  }

  QString Heard() { return std::exchange(heard, {}).join(' '); }
  // Looks for a whole entry, not a part of one. If the wait runs out, it returns what came so far,
  // and the caller's comparison shows it.
  QString HeardUntil(const QString& last) {
    const RealTimeHold hold;
    pilot.WaitFor([&] { return heard.contains(last); });
    return Heard();
  }
  // Expects "up" and nothing else, so leftovers from an earlier attempt fail here. The client may
  // learn of the connection before the server does, hence the second wait. The socket belongs to
  // peer and lives no longer than it.
  QTcpSocket& Connect() {
    client.Start("127.0.0.1", peer.serverPort());
    EXPECT_EQ(HeardUntil("up"), "up");
    if (!peer.hasPendingConnections()) peer.waitForNewConnection(30'000);
    return *peer.nextPendingConnection();
  }

  // Declared first and so destroyed last: the client's handlers write to it.
  QStringList heard;
  QTcpServer peer;
  AsynchronousClient client;
  FrameReader& reader = client.reader;
};

}  // namespace

TEST_F(NetWireTest, EachFramingHasItsBytes) {
  // The number is 2^53 + 1, which a double cannot hold, so it must travel as a 64-bit integer.
  EXPECT_EQ(Packet("a", {{"uid", 9007199254740993LL}}).Framed(PacketType::Len4BAndData),
            Frame(R"({"methodName":"a","paramObject":{"uid":9007199254740993}})"));
  const Packet raw(0x0102, "12345678", PacketControl::DES_CBC, 3);
  // The 16-bit id goes out low byte first: 0x0102 becomes 02 01.
  EXPECT_EQ(raw.Framed(PacketType::Data).toHex(), "02013132333435363738");
  EXPECT_EQ(raw.Framed(PacketType::HeaderAndData).left(8).toHex(), "1000000000340201");
  EXPECT_EQ(Packet(1, "", PacketControl::NONE, 99).dataControl, 0x10);
  // The length counts 8 bytes on top of the body and has 16 bits. Above, 8 + 8 = 16 gave the
  // leading 10 00; here 65,530 + 8 = 65,538 wraps round to 2.
  EXPECT_EQ(Packet(1, QByteArray(65'530, 'x')).packetLen(), 2u);
}

TEST_F(NetWireTest, TheLogGetsNoSecretsAndNoLongTexts) {
  // A value is masked by its key, at any depth, even when it is a number. The escaped quote must
  // not end the value early, and "pwd" as a value masks nothing.
  EXPECT_EQ(Packet::Loggable(R"({"pwd": "a\"b","privateData":"pwd","deviceToken":"7","x":{"newPassword":12},"email":"e"})"),
            R"({"pwd": "***","privateData":"pwd","deviceToken":"***","x":{"newPassword":"***"},"email":"e"})");
  // The secret starts at 985 + 7 = 992, so the limit of 1000 falls inside it. Masking has to come
  // before cutting, or its first eight letters would stay.
  EXPECT_FALSE(Packet::Loggable(QByteArray(985, ' ') + R"("pwd":"secretsecretsecret")").contains("secret"));
  EXPECT_EQ(Packet::Loggable(QByteArray(999, 'x')).size(), 999);
  EXPECT_EQ(Packet::Loggable(QByteArray(1000, 'x')), QString(1000, 'x') + "...");
}

TEST_F(NetWireTest, FramesAreWholeHoweverTheyAreCutAndNoMessageComesTwiceInAFrame) {
  for (const char byte : Message("a", 1) + Message("b", 2)) {
    // Each byte comes alone, so prefixes and bodies are split at every possible place.
    reader.Add(QByteArray(1, byte));
    EXPECT_EQ(reader.HandOver(), NeedsBytes);
  }
  EXPECT_EQ(Heard(), "a1 b2");

  reader.Add(Message("a", 1) + Message("b", 2) + Message("a", 3) + Message("b", 4));
  // HandOver stops before a name it has already handed on in the same call. The second "a"
  // therefore waits for the next call, and "b" 4 behind it keeps its place.
  EXPECT_EQ(reader.HandOver(), HasMore);
  EXPECT_EQ(Heard(), "a1 b2");
  EXPECT_EQ(reader.HandOver(), NeedsBytes);
  EXPECT_EQ(Heard(), "a3 b4");
}

TEST_F(NetWireTest, ABadBodyIsDroppedAndABadLengthBreaksTheStream) {
  // The empty body and the array are no JSON objects, "a" has parameters of the wrong kind and "c"
  // is not registered. The last message has no parameters at all and still arrives, as b0, which
  // shows that the stream goes on.
  reader.Add(Frame("") + Frame("[1]") + Frame(R"({"methodName":"a","paramObject":7})") + Message("c", 1) +
             Frame(R"({"methodName":"b"})"));
  EXPECT_EQ(reader.HandOver(), NeedsBytes);
  EXPECT_EQ(Heard(), "b0");
  EXPECT_EQ(TimesLogged("is not Json Data"), 2);
  EXPECT_EQ(TimesLogged("Conver MSG ( a )"), 1);
  EXPECT_EQ(TimesLogged("No support MSG ( c )"), 1);

  // The bad length is noticed from the prefix alone, after the message before it was handed on.
  // Reset clears the broken state for the next round.
  for (const qint32 length : {FrameReader::BufferSize + 1, -1}) {
    reader.Reset();
    reader.Add(Message("a", 1) + Prefix(length));
    EXPECT_EQ(reader.HandOver(), Broken);
    EXPECT_EQ(Heard(), "a1");
  }
}

// DAMAGED_FRAMES in the environment asks for a longer run.
TEST_F(NetWireTest, DamagedFramesCostOnlyTheirConnection) {
  const QtMessageHandler log = qInstallMessageHandler([](QtMsgType, const QMessageLogContext&, const QString&) {});
  // The fixed seed makes the damage the same on every run.
  QRandomGenerator chance(1);
  for (int left = std::max(20'000, qEnvironmentVariableIntValue("DAMAGED_FRAMES")); left > 0; --left) {
    QByteArray bytes = Message("a", left) + Frame(R"({"methodName":"b","paramObject":{"pwd":"\u00e4\\","l":[{},1e9]}})");
    // One to three hits, possibly on the same byte.
    for (int hits = chance.bounded(1, 4); hits > 0; --hits) bytes[chance.bounded(int(bytes.size()))] = char(chance.generate());
    // Keeps at least one byte and at most the whole. The upper bound of bounded is exclusive,
    // hence the + 1.
    reader.Add(bytes.first(chance.bounded(1, int(bytes.size()) + 1)));
    while (reader.HandOver() == HasMore) {}
    // After an odd round the remains stay in the reader, so the next round's bytes land on top of
    // them. Only even rounds reset, and then a sound message must come through alone.
    if (left % 2) continue;
    reader.Reset();
    heard.clear();
    reader.Add(Message("a", 7));
    reader.HandOver();
    ASSERT_EQ(Heard(), "a7");
  }
  qInstallMessageHandler(log);
}

TEST_F(NetWireTest, ACloseHandsOnTheFramesBeforeIt) {
  QTcpSocket& server = Connect();
  // Spaces after the JSON are allowed, so this body is exactly as long as the reader accepts.
  const QByteArray largest = QByteArray(R"({"methodName":"b"})").leftJustified(FrameReader::BufferSize);
  server.write(Message("a", 1) + Message("a", 2) + Frame(largest) + Message("a", 3));
  server.disconnectFromHost();
  // The repeated "a" spreads the messages over several HandOver calls, and still all of them come
  // before the "lost".
  EXPECT_EQ(HeardUntil("lost"), "a1 a2 b0 a3 lost");

  Connect().write(Prefix(FrameReader::BufferSize + 1));
  EXPECT_EQ(HeardUntil("lost"), "lost");
  // The connection is already gone, so stopping reports nothing more.
  client.Stop("");
  EXPECT_EQ(Heard(), "");
}

TEST_F(NetWireTest, OnlyTheNewestAttemptCountsAndEarlySendsAreDropped) {
  // A host name starts no attempt; the client wants a literal address.
  client.Start("localhost", peer.serverPort());
  EXPECT_FALSE(client.IsConnecting());
  client.Start("127.0.0.1", 1);
  // Nothing is connected yet, so this message is dropped and not kept for later. The server's
  // bytes below prove it.
  client.SendRPC("early", {});
  QTcpSocket& server = Connect();

  // Starting again while connected changes nothing: "late" still goes to the present server, and
  // it gets there although Stop follows at once.
  client.Start("127.0.0.1", 1);
  client.SendRPC("late", {});
  client.Stop("");
  EXPECT_EQ(Heard(), "stopped");
  ASSERT_TRUE(server.waitForReadyRead());
  EXPECT_EQ(server.readAll(), Frame(R"({"methodName":"late","paramObject":{}})"));

  Uncalled::ReStart(client);
  EXPECT_EQ(HeardUntil("lost"), "lost");
}
