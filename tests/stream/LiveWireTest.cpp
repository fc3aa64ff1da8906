/*
 * Tests the live client at the level of single datagrams, without the app. Bare sockets on
 * different loopback addresses play the relay, two phones and a stranger, while Take() hands the
 * client a datagram as if it came from a given place. What the client sends is read from the
 * sockets, and pictures it accepts are collected through its signal. Reading a socket empties it,
 * so each check sees only what came since the last one.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <QNetworkDatagram>
#include <random>
#include "engine/Clock.h"
#include "engine/Lzf.h"
#include "server/Datagrams.h"
#include "stream/wire/Client.h"
#include "support/Printers.h"

namespace {

using namespace LiveStream;
using Rig::Live::Item;
using testing::ElementsAre;
using testing::IsEmpty;

// The relay or another phone, as a bare socket.
struct Post {
  explicit Post(const char* address) { socket.bind(QHostAddress(address)); }
  Endpoint Place() const { return {socket.localAddress(), socket.localPort()}; }
  QByteArray Text() const { return Place().Text().toUtf8(); }

  // All that has come: it ends with a datagram that the socket sends itself.
  QByteArrayList Got() {
    // Datagrams on one machine arrive in order here, so when "end" comes back nothing sent earlier
    // is outstanding. Silence can be checked without waiting for a time to pass.
    socket.writeDatagram("end", socket.localAddress(), socket.localPort());
    QByteArrayList got;
    while (socket.hasPendingDatagrams() || socket.waitForReadyRead()) {
      const QByteArray datagram = socket.receiveDatagram().data();
      if (datagram == "end") break;
      got << datagram;
    }
    return got;
  }
  QByteArray Kinds() {  // the first byte of each, in hex
    QByteArray kinds;
    for (const QByteArray& datagram : Got()) kinds += datagram[0];
    return kinds.toHex(' ');
  }

  QUdpSocket socket;
};

// The phone "34" in the room "12", with the players "7" and "@8".
class LiveWireTest : public testing::Test {
protected:
  LiveWireTest() { SignIn(false); }

  void SignIn(bool compresses) {
    // emplace destroys the former client first, which is why the signal has to be connected again.
    // Names of three characters or more are not admitted.
    client.emplace(Settings{relay.Place(), compresses}, "12", "34", [](const QString& name) { return name.size() < 3; });
    QObject::connect(&*client, &Client::ImageBitData,
                     [this](const QString& sender, const QByteArray& jpeg) { pictures << sender.toUtf8() + ':' + jpeg; });
  }
  // The list names the phone itself with its outer and its local address, then three fields for
  // each other member: name, outer address, local address.
  QByteArray ListOf(const QByteArray& others) const { return Item("9F4F", "x,34,127.0.0.1:5,127.0.0.1:6," + others); }
  QByteArray Both() const { return "7," + seven.Text() + ",10.0.0.2,@8," + eight.Text() + ",10.0.0.3:4"; }
  void ListBoth() {
    // A new list makes the client send probes. They are read away here, so that tests start with
    // empty sockets.
    client->Take(ListOf(Both()), relay.Place());
    for (Post* post : {&relay, &seven, &eight}) post->Got();
  }
  QStringList Members() const {
    QStringList names;
    for (const Member& member : client->RoomTablet()) names << member.nickname;
    return names;
  }

  // The sockets come before client because it needs the relay's address when it is made. It is
  // also destroyed before them, so they are still bound when it signs out.
  Post relay{"127.0.0.1"}, seven{"127.0.0.7"}, eight{"127.0.0.8"}, stranger{"127.0.0.9"};
  QByteArrayList pictures;
  std::optional<Client> client;
};

TEST(LiveDatagrams, ItemsAreReadWholeOrNotAtAll) {
  const QByteArray two = QByteArray::fromHex("9B0131 9F4F024142");
  const std::vector<EMVTag> items = EMVTag::ParseTags(two);
  ASSERT_EQ(items.size(), 2);
  EXPECT_EQ(items[0].Tag, EMVTag::Probe);
  EXPECT_EQ(items[1].Tag, EMVTag::List);
  EXPECT_EQ(ReadText(items[1].Value), "AB");
  // The four cases are a tag without a length, half a tag, a long tag without a length, and a
  // value one byte short. The sound items in front are given up as well.
  for (const QByteArray& damaged : {two + '\x83', two + '\x9F', two + "\x9F\x4F", two.chopped(1)})
    EXPECT_THAT(EMVTag::ParseTags(damaged), IsEmpty());
  EXPECT_EQ(EMVTag::TagValue(EMVTag::Room, QString(256, 'a')), "");
  // Only the three bytes of 好 are joined into one character. C3 A9 and the incomplete E5 A5 are
  // read byte by byte.
  EXPECT_EQ(ReadText(QByteArray::fromHex("6162E5A5BD63 C3A9 E5A5")), QString::fromUtf16(u"ab好cÃ©å¥"));
}

TEST(LiveDatagrams, AnAddressHasSeveralSpellings) {
  // Without brackets the last group is the port, here 5000. Eight groups alone are an address
  // without a port and therefore invalid below.
  EXPECT_EQ(Endpoint::Read("2001:db8::1:5000"), Endpoint::Read("[2001:0DB8:0:0:0:0:0:1]:5000"));
  EXPECT_EQ(Endpoint::Read("2001:db8::1:5000").Text(), "2001:db8:0:0:0:0:0:1:5000");
  for (const char* none : {"", "10.0.0.2", "10.0.0.2:65536", "host:5", "2001:db8:0:0:0:0:0:1"})
    EXPECT_FALSE(Endpoint::Read(none).IsValid()) << none;
}

TEST_F(LiveWireTest, ItSignsInAsksAndSignsOut) {
  const QByteArray who = QByteArray::fromHex("89 02 31 32 5F 20 02 33 34");
  // The first sign-in gives the own address without a port.
  EXPECT_THAT(relay.Got(), ElementsAre(who + Item("5F50", "127.0.0.1") + Item("9F40", "SignIn")));
  client->GetUserList();
  client.reset();
  const QByteArrayList got = relay.Got();
  const QByteArray own = Rig::Live::ReadItems(got.value(0))["5F50"];
  EXPECT_TRUE(Endpoint::Read(own).IsValid());
  // Asking for the list repeats the sign-in, now with an address that has a port, and the sign-out
  // comes from destroying the client.
  EXPECT_THAT(got, ElementsAre(who + Item("5F50", own) + Item("9F40", "SignIn"), QByteArray::fromHex("890231329F4F044C697374"),
                               who + Item("5F50", own) + Item("9F40", "SignOut")));
}

TEST_F(LiveWireTest, OnlyTheRelaysNewestListHolds) {
  ListBoth();
  // Being a member isn't enough: seven's list is ignored just like the stranger's.
  for (const Post* forger : {&stranger, &seven}) client->Take(ListOf("9," + stranger.Text() + ","), forger->Place());
  EXPECT_THAT(Members(), ElementsAre("7", "@8"));

  client->Take(ListOf("7," + seven.Text() + ",,9," + stranger.Text() + ","), relay.Place());
  EXPECT_THAT(Members(), ElementsAre("7", "9"));
  client->SendImageBit("J");
  // The player "@8" is no longer on the list. He gets no picture, and one that comes from his
  // address is dropped.
  client->Take("\1J", eight.Place());
  EXPECT_THAT(eight.Got(), IsEmpty());
  EXPECT_THAT(pictures, IsEmpty());

  // The second "1" is skipped and three others are the limit, so "4" finds no place.
  client->Take(ListOf("1,,,1,,,2,,,3,,,4,,"), relay.Place());
  EXPECT_THAT(Members(), ElementsAre("1", "2", "3"));
}

TEST_F(LiveWireTest, WhoIsNotAdmittedGetsNoPictureByAnyWay) {
  relay.Got();
  client->Take(ListOf("spy," + stranger.Text() + ",,7," + seven.Text() + ","), relay.Place());
  client->SendImageBit("J");
  EXPECT_THAT(Members(), ElementsAre("7"));
  // A probe on the list, then the picture with a further probe, as seven hasn't probed yet.
  EXPECT_EQ(seven.Kinds(), "9b 01 9b");
  EXPECT_THAT(stranger.Got(), IsEmpty());
  // Normally the relay would get a copy for a phone that hasn't probed. It would reach the spy in
  // the room too, so none is sent.
  EXPECT_THAT(relay.Got(), IsEmpty());
}

TEST_F(LiveWireTest, PhonesInOneHomeUseTheirLocalAddresses) {
  const struct {
    const char *ext, *local, *way;
  } cases[] = {{"127.0.0.1:70", "127.0.0.9:71", "127.0.0.9:71"},
               {"127.0.0.1:70", "127.0.2.9:71", "127.0.0.1:70"},
               {"127.0.0.1:70", "127.0.0.9", "127.0.0.1:70"},
               {"127.0.0.3:70", "127.0.0.9:71", "127.0.0.3:70"}};
  for (const auto& [ext, local, way] : cases) {
    client->Take(ListOf(QByteArray("7,") + ext + ',' + local), relay.Place());
    EXPECT_EQ(client->RoomTablet().at(0).way.Text(), way) << local;
  }
}

TEST_F(LiveWireTest, TheRelayGetsOneCopyUntilEverybodyHasProbed) {
  ListBoth();
  const auto probe = [&](const Post& from) { client->Take(Item("9B", "7;1"), from.Place()); };
  client->SendImageBit("J");
  // The literal is split because "\334" would be read as a single octal escape. The datagram is a
  // 3, the sender's name, a 1 and the picture.
  EXPECT_THAT(relay.Got(), ElementsAre("\3"
                                       "34\1J"));
  EXPECT_EQ(seven.Kinds(), "01 9b");

  for (const Post* from : {&seven, &seven, &stranger, &relay}) probe(*from);
  client->SendImageBit("J");
  EXPECT_EQ(seven.Kinds(), "9b 01");  // one answer to two probes
  // Eight wasn't read after the first picture, so both sendings show, each with a probe since it
  // hasn't answered.
  EXPECT_EQ(eight.Kinds(), "01 9b 01 9b");
  EXPECT_EQ(relay.Kinds(), "03");
  EXPECT_EQ(stranger.Kinds(), "");

  // Time moves on far enough for a probe from seven to be answered again. With both probed, the
  // relay no longer gets a copy.
  Clock::Advance(1'100'000);
  probe(seven);
  probe(eight);
  client->SendImageBit("J");
  EXPECT_EQ(seven.Kinds(), "9b 01");
  EXPECT_EQ(relay.Kinds(), "");
}

TEST_F(LiveWireTest, AFailedSendingDoesNotStopTheNext) {
  client->Take(ListOf("6,0:0:0:0:0:0:0:1:9,,7," + seven.Text() + ","), relay.Place());
  client->SendImageBit("J");
  EXPECT_EQ(seven.Kinds(), "9b 01 9b");
}

TEST_F(LiveWireTest, PicturesComeStraightPackedOrRelayed) {
  ListBoth();
  // The name ends at the first 1, so the second one belongs to the picture.
  client->Take(
      "\3"
      "7\1A\1",
      relay.Place());
  // Only the relay may pass on pictures for others; this one comes from eight.
  client->Take(
      "\3"
      "7\1forged",
      eight.Place());
  client->Take(
      "\3"
      "7",
      relay.Place());
  client->Take("\1forged", stranger.Place());
  client->Take("\1", seven.Place());
  client->Take("\1B", seven.Place());
  // Seven has just sent straight, so the relay's copy is taken for a repeat and dropped.
  client->Take(
      "\3"
      "7\1B",
      relay.Place());
  // This is the local address of "@8" from the list, so it counts as his just as the outer one
  // does.
  client->Take('\2' + Lzf::Compress("CCCCCCCCCC"), Endpoint::Read("10.0.0.3:4"));
  // One byte more than the limit once unpacked, so it is dropped.
  client->Take('\2' + Lzf::Compress(QByteArray(longestPicture + 1, 'x')), eight.Place());
  Clock::Advance(1'100'000);
  // Nothing has come straight from seven for a while, so the relay's copy counts again.
  client->Take(
      "\3"
      "7\1D",
      relay.Place());
  EXPECT_THAT(pictures, ElementsAre("7:A\1", "7:B", "@8:CCCCCCCCCC", "7:D"));
}

TEST_F(LiveWireTest, ItPacksWhatThenStillFits) {
  SignIn(true);
  ListBoth();
  // After this probe seven gets no more probes with the pictures, so exactly two datagrams follow.
  client->Take(Item("9B", "7;1"), seven.Place());
  seven.Got();
  std::mt19937 chance(1);
  // Random bytes don't get shorter by packing. At the greatest length allowed the picture must go
  // out plain, with a 1 in front.
  QByteArray noise(longestSentPicture, 0);
  std::ranges::generate(noise, chance);
  client->SendImageBit("CCCCCCCCCC");
  client->SendImageBit(noise);
  const QByteArrayList got = seven.Got();
  ASSERT_EQ(got.size(), 2);
  EXPECT_EQ(got[0][0] + Lzf::Decompress(got[0].mid(1), 10), "\2CCCCCCCCCC");
  EXPECT_TRUE(got[1] == '\1' + noise);
}

TEST_F(LiveWireTest, EchoesEndSomewhere) {
  ListBoth();
  const QByteArray echo = Item("83", "") + Item("83", "") + Item("11", "more"), sevens = Item("9B", "7;1;x");
  // An echo request goes back unchanged only to the relay. A probe that names "7" is returned to
  // the relay and to seven, but not to eight, whose name is another.
  for (const Post* from : {&relay, &seven, &eight, &stranger}) {
    client->Take(echo, from->Place());
    client->Take(sevens, from->Place());
  }
  EXPECT_THAT(relay.Got(), ElementsAre(echo, sevens));
  EXPECT_THAT(seven.Got(), ElementsAre(sevens));
  EXPECT_THAT(eight.Got() + stranger.Got(), IsEmpty());

  // "soon" is no number, so nothing is reported for it. The second one leads to a report to the
  // relay with eight's address.
  client->Take(Item("9B", "34;soon;x"), seven.Place());
  client->Take(Item("9B", "34;0;x"), eight.Place());
  const QByteArrayList got = relay.Got();
  ASSERT_EQ(got.size(), 1);
  const QByteArrayList report = Rig::Live::ReadItems(got[0])["9B"].split(';');
  EXPECT_THAT(report, ElementsAre("34", testing::_, eight.Text()));
  // A day has 864,000,000,000 units of 100 ns, counted from the first day of year 1. Comparing the
  // century is enough to tell this count from one with another unit or start.
  EXPECT_EQ(QDate(1, 1, 1).addDays(report[1].toLongLong() / 864'000'000'000).year() / 100, QDate::currentDate().year() / 100);
  EXPECT_FALSE(client->ServerImage());
}

// A damaged list could name any address to send to, so those go to a client that admits nobody.
TEST_F(LiveWireTest, AMillionDamagedDatagramsChangeNothing) {
  ListBoth();
  Client alone({relay.Place()}, "12", "34", [](const QString&) { return false; });
  const QByteArrayList sound = {ListOf(Both()),       Item("83", "e"), Item("9B", "7;1"),
                                Item("9B", "34;1;x"), "\3@8\1picture", '\2' + Lzf::Compress("abcabcabcabcabcabcabcabcabcabcd")};
  const Endpoint senders[] = {relay.Place(), seven.Place(), stranger.Place()};
  std::mt19937 chance(1);
  for (int count = 0; count < 1'000'000; ++count) {
    QByteArray bytes = sound[chance() % sound.size()];
    // About one in eight is replaced by pure chance. The others stay close to a sound datagram and
    // so get further into the reading.
    if (chance() % 8 == 0) std::ranges::generate(bytes, std::ref(chance));
    for (auto changes = chance() % 4; changes > 0; --changes) bytes[chance() % bytes.size()] = char(chance());
    // Cutting comes after the changes because those need at least one byte to pick from. The
    // result may be empty, and Take() has to bear that as well.
    if (chance() % 2) bytes.truncate(chance() % bytes.size());
    const std::vector<char> exact(bytes.begin(), bytes.end());  // no room behind it in which to read unnoticed
    const Endpoint& from = senders[chance() % 3];
    // What comes from the relay goes to the lone client unless it is a relayed picture. The lists
    // that reach the other client thus come from senders it doesn't believe.
    Client& taker = from == senders[0] && !bytes.startsWith(Relayed) ? alone : *client;
    // fromRawData copies nothing, so exact must outlive the call.
    taker.Take(QByteArray::fromRawData(exact.data(), qsizetype(exact.size())), from);
    pictures.clear();
  }
  EXPECT_THAT(Members(), ElementsAre("7", "@8"));
  EXPECT_EQ(client->RoomTablet()[0].way, seven.Place());
  EXPECT_THAT(stranger.Got(), IsEmpty());
}

}  // namespace
