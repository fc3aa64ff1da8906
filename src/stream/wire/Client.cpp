/*
 * Exchanges pictures over one UDP socket, straight between members and also through a relay while
 * a straight way is unproven. The relay's list names the others and their addresses, and a probe
 * goes to each of them at once. A probe arriving from a member ends relay mode for him, and the
 * next list begins it again. Datagrams from anyone but the relay and the listed members are
 * dropped, so no member is heard before the first list.
 */
#include "stream/wire/Client.h"
#include <QDateTime>
#include <QNetworkDatagram>
#include "engine/Clock.h"
#include "engine/Lzf.h"
#include "shell/Deployment.h"

namespace LiveStream {

namespace {

constexpr int usualPort = 21134;
constexpr int BufferSize = 1 << 20;
constexpr size_t mostOthers = 3;
constexpr int mostDatagramsAtOnce = 64;  // a flood must not hold up a dart
constexpr int mostLogLines = 100;
constexpr int homeNetworkBits = 24;
constexpr char nicknameEnd = 1;

// All in seconds.
constexpr double betweenAnswers = 1;
constexpr double straightPicturesHold = 1;

// The local time, in 100 ns since the year 1.
qint64 Ticks() {
  // The offset is added because the count is in local time. In UTC, the start of 1970 gives
  // 621,355,968,000,000,000.
  constexpr qint64 millisecondsBefore1970 = 62'135'596'800'000;
  const QDateTime now = QDateTime::currentDateTime();
  return (millisecondsBefore1970 + now.toMSecsSinceEpoch() + 1000LL * now.offsetFromUtc()) * 10'000;
}

// Connecting a UDP socket sends nothing, but makes the system choose the way.
QHostAddress AddressTowards(const Endpoint& place) {
  QUdpSocket asker;
  asker.connectToHost(place.address, place.port);
  return asker.localAddress();
}

}  // namespace

std::optional<Settings> Settings::Read() {
  const QString host = Deployment::Text("HostPoint");
  // A missing host or a switched-off flag means no live pictures and is not logged; an unreadable
  // address is.
  if (host.isEmpty() || !Deployment::Flag("VideoSwitch", true)) return {};
  const Endpoint relay = Endpoint::Read(host.trimmed() + ':' + QString::number(Deployment::Number("SERVER_PORT", usualPort)));
  if (relay.IsValid()) return Settings{relay, Deployment::Flag("IsItCompressed")};
  qWarning() << "There are no live pictures: HostPoint and SERVER_PORT are no address and port:" << host;
  return {};
}

// Names in a list pass through ReadText, so the own one does too before it is compared with them.
// The plain Nickname is what gets sent.
Client::Client(Settings given, const QString& room, const QString& nickname, Admission isAdmitted)
    : settings(given),
      GameRoom(room),
      Nickname(nickname),
      listedName(ReadText(nickname.toUtf8())),
      admits(std::move(isAdmitted)) {
  connect(&socket, &QUdpSocket::readyRead, this, &Client::Receive);
  Register("SignIn");
}

Client::~Client() { Register("SignOut"); }

// ---- What it sends.

void Client::Register(const QString& status) {
  ownAddress = AddressTowards(settings.relay);
  // The socket is bound only in Send, so at the first registration the local port is still 0.
  // GetUserList registers again, when a bound socket has its port to report.
  const Endpoint own = {ownAddress, socket.localPort()};
  Send(EMVTag::TagValue(EMVTag::Room, GameRoom) + EMVTag::TagValue(EMVTag::Nickname, Nickname) +
           EMVTag::TagValue(EMVTag::Address, own.IsValid() ? own.Text() : Endpoint::AddressText(ownAddress)) +
           EMVTag::TagValue(EMVTag::Status, status),
       settings.relay);
}

void Client::GetUserList() {
  Register("SignIn");
  Send(EMVTag::TagValue(EMVTag::Room, GameRoom) + EMVTag::TagValue(EMVTag::List, "List"), settings.relay);
}

// What can't be sent is lost, as it might be on its way.
void Client::Send(const QByteArray& datagram, const Endpoint& to) {
  // The first datagram binds the socket, and after a failure each later one tries again. The
  // address family must be the relay's, as all traffic shares this socket.
  if (socket.state() != QAbstractSocket::BoundState) {
    const bool isIPv6 = settings.relay.address.protocol() == QAbstractSocket::IPv6Protocol;
    if (!socket.bind(isIPv6 ? QHostAddress::AnyIPv6 : QHostAddress::AnyIPv4)) return;
    socket.setSocketOption(QAbstractSocket::SendBufferSizeSocketOption, BufferSize);
    socket.setSocketOption(QAbstractSocket::ReceiveBufferSizeSocketOption, BufferSize);
  }
  if (to.IsValid()) socket.writeDatagram(datagram, to.address, to.port);
}

void Client::SendP2P(const Member& member) {
  Send(EMVTag::TagValue(EMVTag::Probe, Nickname + ';' + QString::number(Ticks())), member.way);
}

void Client::SendImageBit(const QByteArray& jpeg) {
  if (jpeg.isEmpty()) return;
  const QByteArray packed = settings.IsItCompressed ? Lzf::Compress(jpeg) : QByteArray();
  // The comparison is strict because the type byte adds one more. If packing fails or doesn't fit,
  // the plain picture is sent.
  const bool isPacked = !packed.isEmpty() && packed.size() < longestDatagram;
  const QByteArray straight = isPacked ? char(Compressed) + packed : char(Plain) + jpeg;
  for (const Member& member : members) {
    // The picture goes straight even to a member in relay mode, since the way may open at any
    // moment. The probe beside it asks him for the answer that ends this mode.
    Send(straight, member.way);
    if (member.ServerImage) SendP2P(member);
  }
  // The relay passes it on to everybody on its list.
  if (ServerImage() && !hasStranger) Send(char(Relayed) + Nickname.toUtf8() + nicknameEnd + jpeg, settings.relay);
}

// ---- What it hears.

void Client::Receive() {
  // What is left after 64 datagrams waits in the socket while the event loop gets its turn.
  for (int count = 0; count < mostDatagramsAtOnce && socket.hasPendingDatagrams(); ++count) {
    const QNetworkDatagram datagram = socket.receiveDatagram();
    Take(datagram.data(), {datagram.senderAddress(), quint16(datagram.senderPort())});
  }
}

void Client::Take(const QByteArray& datagram, const Endpoint& from) {
  const bool isFromRelay = from == settings.relay;
  Member* sender = isFromRelay ? nullptr : MemberAt(from);
  // After this line a null sender means the relay, and TakeItems relies on that. A type byte
  // without content is dropped as well.
  if (datagram.size() < 2 || !(isFromRelay || sender)) return;
  if (datagram[0] == Plain || datagram[0] == Compressed) {
    if (sender) TakePicture(datagram, *sender);
  } else if (datagram[0] == Relayed) {
    if (isFromRelay) TakeRelayedPicture(datagram);
  } else {
    TakeItems(datagram, from, sender);
  }
}

void Client::TakePicture(const QByteArray& datagram, Member& sender) {
  const QByteArray jpeg = datagram[0] == Plain ? datagram.sliced(1) : Lzf::Decompress(datagram.sliced(1), longestPicture);
  if (jpeg.isEmpty()) return;
  // While this is recent, TakeRelayedPicture ignores the copies that come by way of the relay.
  sender.lastPicture = Clock::Now();
  emit ImageBitData(sender.nickname, jpeg);
}

// It comes later than the same picture sent straight, and would make that jump back.
void Client::TakeRelayedPicture(const QByteArray& datagram) {
  // The type byte is followed by the nickname, a byte of 1 and the picture. For "42" the end is at
  // 3 and the picture starts at 4. The search is limited to the longest nickname, so that a byte
  // of the picture isn't taken for the end.
  const qsizetype end = datagram.left(1 + longestValue + 1).indexOf(nicknameEnd);
  const Member* sender = end > 0 ? MemberNamed(ReadText(datagram.sliced(1, end - 1))) : nullptr;
  // A relayed picture leaves lastPicture alone; setting it would shut out the relayed ones that
  // follow for a second.
  if (sender && Clock::Now() - sender->lastPicture > straightPicturesHold)
    emit ImageBitData(sender->nickname, datagram.sliced(end + 1));
}

// Without a sender it comes from the relay. Each tag counts once, so that one datagram never brings hundreds of answers.
void Client::TakeItems(const QByteArray& datagram, const Endpoint& from, Member* sender) {
  const std::vector<EMVTag> items = EMVTag::ParseTags(datagram);
  if (items.empty()) return Note(from.Text() + " Exception:[an item is cut off]");
  const auto valueOf = [&](int tag) {
    // If a tag occurs more than once, its first item counts.
    const auto item = std::ranges::find(items, tag, &EMVTag::Tag);
    return item != items.end() ? std::optional(ReadText(item->Value)) : std::nullopt;
  };
  if (const auto probe = valueOf(EMVTag::Probe)) TakeProbe(datagram, probe->split(';'), from, sender);
  // Echoes and lists are taken from the relay alone. Besides, TakeList replaces the members, and
  // sender points to one of them.
  if (sender) return;
  if (valueOf(EMVTag::Echo)) Send(datagram, from);
  if (const auto list = valueOf(EMVTag::List)) TakeList(*list);
}

// A word, then nickname, external and local address of each.
void Client::TakeList(const QString& list) {
  const QStringList fields = list.split(',');
  std::vector<Member> listed;
  QHostAddress ownExternal;
  hasStranger = false;
  // The entries start at 1, 4, 7 and so on. An incomplete one at the end is left out: with six
  // fields only the first is read.
  for (qsizetype at = 1; at + 2 < fields.size(); at += 3) {
    const QString& nickname = fields[at];
    if (nickname == listedName) {
      ownExternal = Endpoint::Read(fields[at + 1]).address;
    } else if (!admits(nickname)) {
      // One refused name keeps the own pictures off the relay, which would pass them to him too.
      // They still go straight to the members.
      hasStranger = true;
    } else if (listed.size() < mostOthers && std::ranges::count(listed, nickname, &Member::nickname) == 0) {
      // A known member is copied to keep the times of his last picture and answer; only his
      // addresses are read anew.
      const Member* known = MemberNamed(nickname);
      Member& member = listed.emplace_back(known ? *known : Member{.nickname = nickname});
      member.ext = Endpoint::Read(fields[at + 1]);
      member.local = Endpoint::Read(fields[at + 2]);
    }
  }
  members = std::move(listed);
  for (Member& member : members) {
    // This waits for the end of the loop above, because the own entry with the external address
    // may stand anywhere in the list.
    member.way = JudgingInternalAndExternalNetworkIP(member, ownExternal);
    // The old way may have closed or the addresses changed, so each member has to prove himself
    // again with a probe.
    member.ServerImage = true;
    SendP2P(member);
  }
  emit RoomTabletData();
}

// A short one is a member's probe. A long one measures the delay: it goes back until it reaches whom it names.
void Client::TakeProbe(const QByteArray& datagram, const QStringList& parts, const Endpoint& from, Member* sender) {
  if (parts.size() < 3) {
    if (!sender) return;
    // His probe came straight from his address, so the relay is no longer needed for him.
    sender->ServerImage = false;
    // The answer is itself a probe. Without this limit two members would answer each other without
    // a pause.
    if (Clock::Now() - sender->lastAnswer < betweenAnswers) return;
    sender->lastAnswer = Clock::Now();
    SendP2P(*sender);
  } else if (parts[0] == listedName) {
    if (sender) sender->ServerImage = false;
    ReportDelay(parts[1], from);
  } else if (!sender || parts[0] == sender->nickname) {
    // The relay gets a long probe back whoever it names, a member only one that names himself.
    Send(datagram, from);
  }
}

void Client::ReportDelay(const QString& sentTicks, const Endpoint& from) {
  bool isNumber = false;
  const qint64 sent = sentTicks.toLongLong(&isNumber);
  // A negative time is refused too: with zero or more, the subtraction below can't overflow.
  if (!isNumber || sent < 0) return Note(from.Text() + " Exception:[a delay has no time]");
  const qint64 delay = Ticks() - sent;
  // A difference of 250,000 ticks is reported as 0.025 s.
  Note(QString("The delay to %1 is %2 s").arg(from.Text()).arg(delay / 1e7));
  Send(EMVTag::TagValue(EMVTag::Probe, Nickname + ';' + QString::number(delay) + ';' + from.Text()), settings.relay);
}

// Others decide how often there is something to note, and must not fill the log.
void Client::Note(const QString& line) {
  // After a hundred lines this client notes nothing more.
  if (linesLogged == mostLogLines) return;
  ++linesLogged;
  qInfo().noquote() << line;
}

// ---- Who is where.

// Two phones in one home talk without their router.
Endpoint Client::JudgingInternalAndExternalNetworkIP(const Member& member, const QHostAddress& ownExternal) const {
  // Both comparisons are needed. Many homes use the same local ranges, so similar local addresses
  // alone prove nothing, and one external address may cover several subnets.
  const bool isAtHome = member.ext.address == ownExternal && ownAddress.protocol() == QAbstractSocket::IPv4Protocol &&
                        member.local.address.isInSubnet(ownAddress, homeNetworkBits);
  return isAtHome ? member.local : member.ext;
}

// What the relay has seen goes before what a member says of himself.
Member* Client::MemberAt(const Endpoint& place) {
  // A member may hold an address that couldn't be read, and an invalid place must not match it.
  if (!place.IsValid()) return nullptr;
  for (const auto address : {&Member::ext, &Member::local})
    if (const auto found = std::ranges::find(members, place, address); found != members.end()) return &*found;
  return nullptr;
}

// The pointer holds only until TakeList replaces the members.
Member* Client::MemberNamed(const QString& nickname) {
  const auto found = std::ranges::find(members, nickname, &Member::nickname);
  return found != members.end() ? &*found : nullptr;
}

}  // namespace LiveStream
