/*
 * Receives datagrams on one UDP socket and sorts them by their first byte. Sign-ins and sign-outs
 * change the member list, which list requests and pictures then rely on: a picture goes on only if
 * its sender's address and port belong to a member. Some other datagrams are kept until
 * TakeAnswers fetches them.
 */
#include "server/Relay.h"

namespace Rig {

constexpr qsizetype longestValue = 255, mostAnswers = 100, mostMembers = 1000;

Relay::Relay() {
  QObject::connect(&socket, &QUdpSocket::readyRead, [this] {
    // One signal can stand for several datagrams, so all that wait are read.
    while (socket.hasPendingDatagrams()) {
      const QNetworkDatagram datagram = socket.receiveDatagram();
      if (datagram.data().size() >= 2) Take(datagram.data(), Live::Place::Of(datagram));
    }
  });
}

QString Relay::Open(const QHostAddress& address, quint16 port) {
  // A socket that is already bound keeps its address and port, and the call counts as a success.
  if (socket.state() != QAbstractSocket::BoundState && !socket.bind(address, port)) return socket.errorString();
  socket.setSocketOption(QAbstractSocket::ReceiveBufferSizeSocketOption, 1 << 20);
  return {};
}

void Relay::SendToApps(const std::function<QByteArray(const Member&)>& datagram) {
  for (const Member& member : members)
    if (member.place.address != peerHost) socket.writeDatagram(datagram(member), member.place.address, member.place.port);
}

void Relay::Take(const QByteArray& bytes, const Live::Place& from) {
  if (bytes[0] == Live::Relayed) return PassOn(bytes, from);
  if (bytes[0] == Live::Plain || bytes[0] == Live::Compressed) return;
  const Live::Items items = Live::ReadItems(bytes);
  const QByteArray room = items["89"], nickname = items["5F20"], wish = items["9F40"];
  if (!room.isEmpty() && !nickname.isEmpty() && (wish == "SignIn" || wish == "SignOut")) {
    // Old entries go first, for a sign-in as for a sign-out. So a place is listed once, and so is
    // a nickname within its room; signing in to another room leaves the former one.
    members.removeIf(
        [&](const Member& known) { return known.place == from || (known.room == room && known.nickname == nickname); });
    if (wish == "SignIn") members << Member{room, nickname, items["5F50"], from};
    // Since a repeated sign-in is appended anew, the first entry is the one that signed in longest
    // ago.
    if (members.size() > mostMembers) members.removeFirst();
  }
  // Comes after the sign-in, so one datagram can do both and its sender finds himself in the list.
  if (items["9F4F"] == "List") SendList(room, from);
  if (items.contains("83") || items.contains("9B")) answers << bytes;
  if (answers.size() > mostAnswers) answers.removeFirst();
}

void Relay::PassOn(const QByteArray& picture, const Live::Place& from) {
  const auto sender = std::ranges::find(members, from, &Member::place);
  // The nickname must end with the byte 1, so a member "Al" can't send as "Alan".
  if (sender == members.end() || !picture.mid(1).startsWith(sender->nickname + '\1')) return;
  ++picturesPassedOn;
  for (const Member& member : std::as_const(members))
    if (member.room == sender->room && member.place != from)
      socket.writeDatagram(picture, member.place.address, member.place.port);
}

void Relay::SendList(const QByteArray& room, const Live::Place& to) {
  if (listsToDrop > 0 && to.address != peerHost) return void(--listsToDrop);
  QByteArray list = "List";
  for (const Member& member : std::as_const(members)) {
    // Entries go in whole or not at all. "List" takes 4 of the 255 bytes, which leaves 251; when a
    // long entry doesn't fit, a shorter one after it still may.
    const QByteArray entry = ',' + member.nickname + ',' + member.place.Text() + ',' + member.local;
    if (member.room == room && list.size() + entry.size() <= longestValue) list += entry;
  }
  socket.writeDatagram(Live::Item("9F4F", list), to.address, to.port);
}

}  // namespace Rig
