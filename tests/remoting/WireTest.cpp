/*
 * Checks the wire format from the inside out, first numbers, values, member numbers and frames,
 * then a client and a server that speak it. The server's responses go straight into the client,
 * while the client's requests are only collected until a test hands them on. Tests can therefore
 * forge a package from either side and look at what the other does with it. The last test records
 * real traffic, damages it at random and feeds it to both sides.
 */
#include <gtest/gtest.h>
#include <QRandomGenerator>
#include "remoting/Complaints.h"
#include "remoting/objects/AgentCore.h"
#include "remoting/objects/Notifier.h"
#include "remoting/objects/SoulProvider.h"
#include "remoting/rig/TestProtocol.h"
#include "remoting/wire/NetworkMonitor.h"
#include "remoting/wire/PackageReader.h"
#include "remoting/wire/PackageWriter.h"

namespace {

using namespace Remoting;
using namespace Rig;

constexpr int bodyLimit = 1000;
const QUuid someId("00112233-4455-6677-8899-aabbccddeeff");

class RemotingWire : public testing::Test {
protected:
  template <class T>
  void ExpectBothWays(const T& value, const char* hex) {
    EXPECT_EQ(serializer.Serialize(value).toHex(' ').toUpper().toStdString(), hex);
    // Compared as bytes, not as values: the types need no operator==, and a null QString, which
    // equals an empty one in Qt, is still told apart.
    EXPECT_EQ(serializer.Serialize(Read<T>(hex)), QByteArray::fromHex(hex)) << hex;
  }
  template <class T>
  T Read(const char* hex) {
    return serializer.Deserialize<T>(QByteArray::fromHex(hex));
  }

  const ProtocolPtr protocol = TestProtocol();
  // Refers into protocol, which therefore has to be declared first.
  const Serializer& serializer = protocol->serializer;
};

TEST_F(RemotingWire, Varints) {
  // The size is the number of bytes used, 0 if the number is unfinished and negative if it does
  // not fit. AC 02 is 44 + 2 * 128 = 300. Nine bytes hold 63 bits, so the tenth has room for one:
  // 02 overflows there, and 80 asks for an eleventh.
  const struct {
    const char* hex;
    int size;
    quint64 value;
  } cases[] = {{"00", 1, 0},
               {"7F", 1, 127},
               {"8001", 2, 128},
               {"AC02", 2, 300},
               {"8080808010", 5, 1ULL << 32},
               {"FFFFFFFFFFFFFFFFFF01", 10, ~0ULL},
               {"8080", 0, 0},
               {"FFFFFFFFFFFFFFFFFF02", -10, 0},
               {"8080808080808080808000", -10, 0}};
  for (const auto& [hex, size, expected] : cases) {
    // Starts at 1, so that the zero expected after a failure must have been written by the call.
    quint64 value = 1;
    EXPECT_EQ(Varint::BufferToNumber(QByteArray::fromHex(hex), value), size) << hex;
    EXPECT_EQ(value, expected) << hex;
    QByteArray written;
    Varint::Append(written, expected);
    EXPECT_TRUE(size <= 0 || written == QByteArray::fromHex(hex)) << hex;
  }
}

TEST_F(RemotingWire, ValuesHaveTheBytesThatTheServerExpects) {
  // The first byte tells the type, and a lone 00 stands for null. An int is widened to 64 bits
  // with its sign, so -1 takes ten bytes.
  ExpectBothWays(0, "17 00");
  ExpectBothWays(-1, "17 FF FF FF FF FF FF FF FF FF 01");
  ExpectBothWays(true, "0F 01");
  ExpectBothWays(quint8(200), "10 C8");
  ExpectBothWays(1.0F, "19 00 00 80 3F");
  // Byte count 6, character count 3, then UTF-16 with the low byte first. An empty string keeps
  // both counts, as 0.
  ExpectBothWays(QString("abc"), "1A 06 03 61 00 62 00 63 00");
  ExpectBothWays(QString(""), "1A 00 00");
  ExpectBothWays(QString(), "00");
  ExpectBothWays(QByteArray(""), "11 00");
  ExpectBothWays(std::optional<Turn>(), "00");
  // Length 3, one entry, index 1, value 5: elements with the default value are not sent. In the
  // next list the null array is left out, but the empty one is sent.
  ExpectBothWays(QList<int>{0, 5, 0}, "18 03 01 01 05");
  ExpectBothWays(QList<QByteArray>{{}, ""}, "12 02 01 01 00");
  ExpectBothWays(Ring::Triple, "1B 02");
  // Two fields: field 0 is Group with hex 14 = 20, field 1 is Muit with 3. The numbers do not
  // follow the declaration, where Muit comes first.
  ExpectBothWays(Dart{.Muit = 3, .Group = 20}, "1C 02 00 14 01 03");
  ExpectBothWays(QList<Dart>{{}, {.Group = 1}}, "1D 02 01 01 01 00 01");
  ExpectBothWays(Turn{.Name = "", .Aim = Dart()}, "1E 03 00 00 02 00 00 04 00 00");
  ExpectBothWays(PackageErrorMethod(), "03 02 00 00 00 01 00 00");
  ExpectBothWays(RequestPackage{ClientToServerOpCode::Ping, ""}, "0C 02 00 02 01 00");
  // The id's first three groups go low byte first, its last eight bytes as written. The argument
  // is a value with a type byte of its own, 17 07, and the ReturnId, left at its default, is not
  // sent.
  ExpectBothWays(PackageCallMethod{someId, 5, {serializer.Serialize(7)}},
                 "02 03 00 33 22 11 00 55 44 77 66 88 99 AA BB CC DD EE FF 01 05 02 01 01 00 02 17 07");
  EXPECT_THROW(serializer.Serialize(1.0), std::logic_error);
}

TEST_F(RemotingWire, DamagedValuesAreRefused) {
  // Among these are a type without its number, an unfinished number, 08 << 28 = 2^31, which is one
  // more than an int holds, and 0F, the type byte of a bool.
  for (const char* hex : {"", "00", "17", "1780", "178080808008", "178080808010", "0F01", "4501"})
    EXPECT_THROW(Read<int>(hex), DeserializeException) << hex;
  // Counts that disagree: 6 bytes for 1 character, 6 bytes with only 3 present, an odd 3 bytes,
  // and 2^63 characters in 0 bytes.
  for (const char* hex : {"1A0601610062006300", "1A0603610062", "1A0301610062", "1A0080808080808080808001"})
    EXPECT_THROW(Read<QString>(hex), DeserializeException) << hex;
  // Index 3 in a list of 3, 2^31 - 1 entries for a list of 1, a length of 1,000,001, and an entry
  // cut off after its index.
  for (const char* hex : {"1803010305", "1801FFFFFFFF07", "18C1843D00", "18030201"})
    EXPECT_THROW(Read<QList<int>>(hex), DeserializeException) << hex;
  for (const char* hex : {"1E010500", "1E01030011", "1E020280080002800800"})  // the last: twice 1024 elements
    EXPECT_THROW(Read<Turn>(hex), DeserializeException) << hex;
  // 80 08 is 1024 and C0 84 3D is 1,000,000. Default elements take no bytes, so the size of the
  // input sets no bound on the list, and a limit of its own has to.
  EXPECT_EQ(Read<QList<int>>("18800800").size(), 1024);
  EXPECT_THROW(Read<QList<int>>("18C0843D00"), ExcessException);
  EXPECT_TRUE(Read<QList<int>>("00").isEmpty());
}

TEST_F(RemotingWire, MembersAreNumberedByTheProtocolsListsWithTheirGaps) {
  using Kind = MemberInfo::Kind;
  // Each kind has its own numbers: 2 is an event but no method. A gap gives nullptr, which callers
  // have to expect.
  EXPECT_EQ(protocol->members.IdOf(*ITable::Info().Find(Kind::Method, "Hit")), 3);
  EXPECT_EQ(protocol->members.GetMember(Kind::Method, 2), nullptr);
  EXPECT_EQ(protocol->members.GetMember(Kind::Event, 2)->name, "BustEvent");
  EXPECT_THROW(MemberMap({{&ITable::Info()}, {"ITable.Hit", "ITable.Hit"}}), std::invalid_argument);
  EXPECT_THROW(MemberMap({{&ITable::Info()}, {"ITable.Score"}}), std::invalid_argument);
}

TEST_F(RemotingWire, FramesAreReadHoweverTheyAreCut) {
  const QByteArray large(300, 'x');
  const QByteArray stream = PackageWriter<RequestPackage>(serializer)
                                .Frames({{ClientToServerOpCode::Ping, ""}, {ClientToServerOpCode::Release, large}});
  EXPECT_TRUE(stream.startsWith(QByteArray::fromHex("060C0200020100")));
  // A piece of 1 cuts even the two-byte length of the large frame, 5 cuts the bodies, and 1000
  // hands over both frames at once.
  for (const qsizetype piece : {1, 5, 1000}) {
    PackageReader<RequestPackage> reader(serializer, bodyLimit);
    std::deque<RequestPackage> packages;
    for (qsizetype at = 0; at < stream.size(); at += piece) reader.Read(stream.mid(at, piece), packages);
    ASSERT_EQ(packages.size(), 2U);
    EXPECT_EQ(packages[1].Data, large);
  }
}

TEST_F(RemotingWire, ABadFrameEndsTheReadingAndKeepsWhatCameBefore) {
  const QByteArray ping = QByteArray::fromHex("060C0200020100");
  // A length of 0, then 105 + 7 * 128 = 1001, one above the limit, then a length that overflows.
  // The other three have a good length, but their bodies hold null, an int and half a package.
  for (const char* hex : {"00", "E907", "FFFFFFFFFFFFFFFFFF02", "0100", "021700", "030C0200"}) {
    PackageReader<RequestPackage> reader(serializer, bodyLimit);
    std::deque<RequestPackage> packages;
    reader.Read(ping + QByteArray::fromHex(hex), packages);
    EXPECT_TRUE(reader.HasFailed()) << hex;
    // After an unreadable frame nobody knows where the next one begins, so even a sound ping must
    // not be read any more.
    reader.Read(ping, packages);
    EXPECT_EQ(packages.size(), 1U) << hex;
  }
}

TEST_F(RemotingWire, TrafficOfTheLastSecondGoesBackToZero) {
  PackageRecorder recorder;
  // The figure is that of the last finished second, so the 100 shows only after the clock has
  // moved on, and the 30 set then counts for the second after it.
  recorder.Set(100);
  EXPECT_EQ(recorder.SecondBytes(), 0);
  Clock::Advance(1'200'000);
  recorder.Set(30);
  EXPECT_EQ(recorder.SecondBytes(), 100);
  Clock::Advance(1'000'000);
  EXPECT_EQ(recorder.SecondBytes(), 30);
  Clock::Advance(1'000'000);
  EXPECT_EQ(recorder.SecondBytes(), 0);
  EXPECT_EQ(recorder.TotalBytes(), 130);
}

// Client and server joined by hand, so that a test can play either of them false. It keeps all that they have said.
class RemotingPeer : public RemotingWire {
protected:
  RemotingPeer() {
    // Set up before Bind, because the server's responses pass through the client within that call
    // and leave ghost set. The first of them is LoadSoul, which carries the table's id.
    client->Initial([this](const RequestPackage& package) { requests.push_back(package); });
    client->ErrorMethodEvent.Add([this](const QString& method, const QString&) { errors.append(method); });
    Notifier<ITable>(client->QueryProvider(ITable::Info())).OnSupply({}, [this](const auto& supplied) { ghost = supplied; });
    server->Bind<ITable>(table);
    tableId = serializer.Deserialize<PackageLoadSoul>(responses.front().Data).EntityId;
  }
  // The code is CallMethod whatever the package is, so a package of another type arrives as a
  // broken call.
  void FromClient(const auto& call) { server->OnRequest({ClientToServerOpCode::CallMethod, serializer.Serialize(call)}); }
  void FromServer(ServerToClientOpCode code, const auto& package) { client->OnResponse({code, serializer.Serialize(package)}); }

  template <class Package>
  int FeedDamaged(const std::deque<Package>& real, int count, const std::function<void(const Package&)>& handOn);

  // Declared before client and server and so destroyed after them, which lets it catch what they
  // log at their end.
  const Complaints complaints;
  std::deque<RequestPackage> requests;
  std::deque<ResponsePackage> responses;
  QStringList errors;
  const std::shared_ptr<Table> table = std::make_shared<Table>();
  const std::shared_ptr<AgentCore> client = std::make_shared<AgentCore>(protocol);
  const std::shared_ptr<SoulProvider> server = std::make_shared<SoulProvider>(protocol, [this](const ResponsePackage& package) {
    responses.push_back(package);
    client->OnResponse(package);
  });
  std::shared_ptr<ITable> ghost;
  QUuid tableId;
};

TEST_F(RemotingPeer, ASoulIsAnnouncedOnceWithThePropertiesThatHaveAValue) {
  // The constructor has bound this table already, so a second Bind must send nothing more.
  server->Bind<ITable>(table);
  std::vector<ServerToClientOpCode> codes;
  for (const auto& response : responses) codes.push_back(response.Code);
  using enum ServerToClientOpCode;
  EXPECT_EQ(codes, (std::vector{LoadSoul, UpdateProperty, LoadSoulCompile}));
  EXPECT_THROW(server->Bind<ITable>(nullptr), std::invalid_argument);
}

TEST_F(RemotingPeer, AWrongCallNeverReachesTheSoul) {
  const QByteArray number = serializer.Serialize(60);
  responses.clear();
  // In turn: one argument too many for Hit, a number without a method, a method of another
  // interface, an id that no soul has, and a body that is no call. None of them is even answered.
  FromClient(PackageCallMethod{tableId, 3, {number, number}});
  FromClient(PackageCallMethod{tableId, 2, {number}});
  FromClient(PackageCallMethod{tableId, 9, {}, someId});  // a method of ISeat
  FromClient(PackageCallMethod{someId, 3, {number}});
  FromClient(PackageRelease{tableId});
  EXPECT_TRUE(responses.empty());
  // Here method and argument count are right and only the type is wrong; this is answered with an
  // error that names method 3.
  FromClient(PackageCallMethod{tableId, 3, {serializer.Serialize(QString("60"))}});
  EXPECT_EQ(errors, QStringList{"3"});
  EXPECT_EQ(table->score, 501);
}

TEST_F(RemotingPeer, ASecondResultForAWaitingIdIsDropped) {
  responses.clear();
  // Both calls reach the table, but the first result uses up the id, so the second is not sent.
  for (int i = 0; i < 2; ++i) FromClient(PackageCallMethod{tableId, 6, {}, someId});
  for (const Value<int>& value : table->later) value.SetValue(1);
  EXPECT_EQ(table->later.size(), 2U);
  EXPECT_EQ(responses.size(), 1U);
}

TEST_F(RemotingPeer, AWrongPackageOfTheServerIsLoggedAndDropped) {
  using enum ServerToClientOpCode;
  int raised = 0;
  ghost->ScoreEvent.Add([&](int) { ++raised; });
  const QByteArray text = serializer.Serialize(QString("many")), number = serializer.Serialize(1);
  // These two requests never reach the server, so their results stay open and their ReturnIds can
  // be used in forged answers: requests[0] is Add, requests[1] is TakeSeat.
  const Value<int> sum = ghost->Add(1, 2);
  const auto seat = ghost->TakeSeat(1);
  FromServer(UpdateProperty, PackageUpdateProperty{text, tableId, 1});
  FromServer(InvokeEvent, PackageInvokeEvent{tableId, 1, {text}});
  FromServer(InvokeEvent, PackageInvokeEvent{tableId, 1, {number, number}});
  FromServer(ReturnValue, PackageReturnValue{serializer.Deserialize<PackageCallMethod>(requests[0].Data).ReturnId, text});
  // Offers the table as the answer to TakeSeat, which waits for a seat.
  FromServer(LoadSoulCompile,
             PackageLoadSoulCompile{tableId, serializer.Deserialize<PackageCallMethod>(requests[1].Data).ReturnId, 1});
  FromServer(UnloadSoul, PackageRelease{tableId});
  EXPECT_EQ(complaints.With("Dropped"), 6);
  // Sent after the complaints were counted, so only its lack of effect on the score is checked.
  FromServer(UpdateProperty, PackageUpdateProperty{number, tableId, 4});  // a property of ISeat
  EXPECT_EQ(ghost->Score(), 501);
  EXPECT_EQ(raised, 0);
  EXPECT_FALSE(sum.IsSet() || seat.IsSet());
}

TEST_F(RemotingPeer, AnotherVerificationCodeIsOnlyLogged) {
  FromServer(ServerToClientOpCode::ProtocolSubmit, PackageProtocolSubmit{protocol->verificationCode});
  EXPECT_EQ(complaints.With("verification"), 0);
  FromServer(ServerToClientOpCode::ProtocolSubmit, PackageProtocolSubmit{protocol->verificationCode.chopped(1)});
  EXPECT_EQ(complaints.With("verification"), 1);
  EXPECT_TRUE(client->Enable());
}

TEST_F(RemotingPeer, OnePingIsOutAtATime) {
  for (int second = 0; second < 3; ++second) {
    // The first ping goes out after one second and holds back the next until it is answered. The
    // answer comes at second 3, so the time is 3 - 1 = 2 seconds, and the 999,000 that follow are
    // too few for a new ping.
    EXPECT_EQ(requests.size(), second == 0 ? 0U : 1U);
    Clock::Advance(1'000'000);
    client->Update();
  }
  server->OnRequest(requests.back());
  EXPECT_EQ(client->Ping(), 2 * ticksPerSecond);
  Clock::Advance(999'000);
  client->Update();
  EXPECT_EQ(requests.size(), 1U);
}

void Damage(QByteArray& bytes, QRandomGenerator& chance) {
  // Empty data has no position to draw.
  if (bytes.isEmpty()) return;
  const int at = chance.bounded(int(bytes.size()));
  switch (chance.bounded(5)) {
    case 0: bytes[at] = char(chance.bounded(256)); break;
    // The shift binds tighter than ^, so this flips a single bit.
    case 1: bytes[at] = char(bytes[at] ^ 1 << chance.bounded(8)); break;
    case 2: bytes.truncate(at); break;
    case 3: bytes.remove(at, 1 + chance.bounded(4)); break;
    // FF reads as a varint byte with more to follow, so a run of them can turn a length or count
    // into one that overflows.
    default: bytes.insert(at, QByteArray(1 + chance.bounded(10), '\xFF'));
  }
}

// Half are damaged inside a sound frame, to get past the reader. Gives the number that did.
template <class Package>
int RemotingPeer::FeedDamaged(const std::deque<Package>& real, int count, const std::function<void(const Package&)>& handOn) {
  // The fixed seed repeats the same choices for the same input, so a failure can be brought about
  // again.
  QRandomGenerator chance(1);
  int passed = 0;
  for (int i = 0; i < count; ++i) {
    Package package = real[chance.bounded(int(real.size()))];
    if (i % 2 == 0) Damage(package.Data, chance);
    QByteArray frame = PackageWriter<Package>(serializer).Frames({package});
    // No rounds for an even i, whose data was damaged instead, and one to three for an odd i.
    for (int left = i % 2 * (1 + chance.bounded(3)); left > 0; --left) Damage(frame, chance);
    std::deque<Package> read;
    // A new reader each time, as one bad frame would end the reading for all that follow.
    PackageReader<Package>(serializer, bodyLimit).Read(frame, read);
    for (const Package& arrived : read) handOn(arrived);
    passed += int(read.size());
  }
  return passed;
}

// In full, under the address checker: DARTS_DAMAGED_PACKAGES=1000000
TEST_F(RemotingPeer, DamagedPackagesHarmNobody) {
  // An unset or unreadable variable gives 0, and 4000 is the least. Half goes each way: 1000000
  // makes 500,000 for the server and as many for the client.
  const int count = qMax(qEnvironmentVariableIntValue("DARTS_DAMAGED_PACKAGES"), 4000) / 2;
  const Turn turn{"Ann", {{3, 20}, {}, {1, 5}}, Ring::Triple, someId, Dart{2, 16}};
  table->lastTurn = turn;
  table->TurnEvent.Raise(someId, turn);
  ghost->Echo(turn);
  ghost->Login("ann", "bull");
  ghost->Add(1, 2);
  ghost->Fail();
  ghost->TakeSeat(3);
  // Goes over a copy, because the responses come back to the client within the loop and can make
  // it add requests.
  for (const RequestPackage& request : std::deque(requests)) server->OnRequest(request);
  server->Update();
  // Copied while responses still begin with those from the constructor; the client's restart below
  // needs the first three.
  const auto realRequests = requests;
  const auto realResponses = responses;

  const auto toServer = [&](const RequestPackage& package) {
    responses.clear();
    server->OnRequest(package);
    // What the client requests in reply is passed on too. The exchange empties the list first, so
    // requests added meanwhile do not disturb the loop.
    for (const RequestPackage& release : std::exchange(requests, {})) server->OnRequest(release);
  };
  requests.clear();
  // Packages with an undamaged frame make up half, so some with a damaged frame have to get
  // through as well.
  EXPECT_GT(FeedDamaged<RequestPackage>(realRequests, count, toServer), count / 2);

  int fed = 0;
  const auto toClient = [&](const ResponsePackage& package) {
    if (fed++ % 50 == 0) {  // a new connection, lest the ghosts pile up
      client->Initial([](const RequestPackage&) {});
      // LoadSoul, UpdateProperty and LoadSoulCompile supply the ghost anew, so its event handler
      // has to be added again after them.
      for (int i = 0; i < 3; ++i) client->OnResponse(realResponses[i]);
      ghost->TurnEvent.Add([](const QUuid&, const Turn&) {});
    }
    client->OnResponse(package);
  };
  EXPECT_GT(FeedDamaged<ResponsePackage>(realResponses, count, toClient), count / 2);
  EXPECT_GT(complaints.With("Dropped"), count / 4);
  EXPECT_EQ(complaints.With("failed"), 0);
}

}  // namespace
