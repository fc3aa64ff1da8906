/*
 * Exchanges live pictures over UDP, both through the relay and straight between phones. SignIn
 * only registers; after that Tick asks for the list and sends pictures at their intervals.
 * TakeList fills others from the relay's answer and probes each of them, and Take stores arriving
 * pictures in seen and notes who has probed back.
 */
#include "server/PeerCamera.h"
#include "server/Wire.h"
extern "C" {
#include <liblzf/lzf.h>
}

namespace Rig {

// It asks for the list more often than a phone does, so that no test waits for it to notice the app.
constexpr double listSeconds = 0.5, pictureSeconds = 1.0 / 16;
constexpr qsizetype longestPicture = 256 << 10;

// Serves both directions, as the two lzf functions share a signature. They return 0 on failure or
// when the result exceeds 262144 bytes, which gives an empty array.
static QByteArray ThroughLzf(decltype(lzf_compress) code, const QByteArray& bytes) {
  QByteArray result(longestPicture, Qt::Uninitialized);
  return result.left(code(bytes.data(), bytes.size(), result.data(), result.size()));
}

PeerCamera::PeerCamera() {
  socket.bind(peerHost);
  unlisted.bind(peerHost);
  QObject::connect(&socket, &QUdpSocket::readyRead, [this] {
    // Qt doesn't signal readyRead again while datagrams are left unread, so the queue is emptied.
    while (socket.hasPendingDatagrams()) {
      const QNetworkDatagram datagram = socket.receiveDatagram();
      if (IsSignedIn() && datagram.data().size() >= 2) Take(datagram.data(), Live::Place::Of(datagram));
    }
  });
}

void PeerCamera::SignIn(const Live::Place& relayPlace, const QString& roomId, const QString& name) {
  relay = relayPlace;
  room = roomId.toUtf8();
  nickname = name.toUtf8();
  nextList = nextPicture = 0;
  Register("SignIn");
}

void PeerCamera::SignOut() {
  // Has to come before room is cleared, since both the test and the message use it.
  if (IsSignedIn()) Register("SignOut");
  room.clear();
  others.clear();
}

void PeerCamera::Register(const QByteArray& wish) {
  const Live::Place own = {socket.localAddress(), socket.localPort()};
  Send(Live::Item("89", room) + Live::Item("5F20", nickname) + Live::Item("5F50", own.Text()) + Live::Item("9F40", wish), relay);
}

void PeerCamera::Send(const QByteArray& bytes, const Live::Place& to) {
  (isHidden && to != relay ? unlisted : socket).writeDatagram(bytes, to.address, to.port);
}

void PeerCamera::Tick(double now) {
  time = now;
  if (!IsSignedIn()) return;
  if (now >= nextList) {
    nextList = now + listSeconds;
    Register("SignIn");
    Send(Live::Item("89", room) + Live::Item("9F4F", "List"), relay);
  }
  if (now >= nextPicture && !picture.isEmpty()) {
    // Counted from now, so a late turn skips pictures instead of sending a burst.
    nextPicture = now + pictureSeconds;
    SendPicture();
  }
}

void PeerCamera::SendPicture() {
  const QByteArray straight =
      isCompressing ? char(Live::Compressed) + ThroughLzf(lzf_compress, picture) : char(Live::Plain) + picture;
  for (const Other& other : std::as_const(others)) Send(straight, other.place);
  // One relayed copy goes out as long as anybody's probe is missing, so those who are reached
  // straight may get the picture twice.
  if (std::ranges::any_of(others, [this](const Other& other) { return isHidden || !other.hasProbed; }))
    Send(char(Live::Relayed) + nickname + '\1' + picture, relay);
}

void PeerCamera::TakeList(const QByteArray& list) {
  const QByteArrayList fields = list.split(',');
  // The list is rebuilt, so whoever is missing from it drops out, while hasProbed is carried over
  // for those who stay.
  const auto before = std::exchange(others, {});
  // Field 0 is skipped, then come groups of three: with 7 fields they start at 1 and 4. An
  // incomplete group at the end is ignored.
  for (qsizetype i = 1; i + 2 < fields.size(); i += 3) {
    if (fields[i] == nickname) continue;
    others[fields[i]] = {Live::Place::Read(fields[i + 1]), before[fields[i]].hasProbed};
    Send(Live::Item("9B", nickname + ';' + QByteArray::number(qint64(time * 1e7))), others[fields[i]].place);
  }
}

void PeerCamera::Take(const QByteArray& bytes, const Live::Place& from) {
  if (from == relay) {
    // After the kind byte come the nickname, a byte 1 and the picture: for @7 nameEnd is 3 and the
    // picture starts at 4.
    const qsizetype nameEnd = bytes.indexOf('\1');
    if (bytes[0] == Live::Relayed && nameEnd > 0)
      seen[bytes.sliced(1, nameEnd - 1)] = {bytes.mid(nameEnd + 1), time, Live::Relayed};
    else if (const Live::Items items = Live::ReadItems(bytes); items.contains("9F4F"))
      TakeList(items["9F4F"]);
    return;
  }
  const auto sender = std::ranges::find(others, from, &Other::place);
  if (isHidden || sender == others.end()) return;
  if (bytes[0] == Live::Plain)
    seen[sender.key()] = {bytes.mid(1), time, Live::Plain};
  else if (bytes[0] == Live::Compressed)
    seen[sender.key()] = {ThroughLzf(lzf_decompress, bytes.mid(1)), time, Live::Compressed};
  else if (Live::ReadItems(bytes).contains("9B"))
    sender->hasProbed = true;
}

}  // namespace Rig
