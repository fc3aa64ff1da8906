#pragma once
#include <QUdpSocket>
#include <functional>
#include <limits>
#include "stream/wire/Datagrams.h"

namespace LiveStream {

struct Settings {
  static std::optional<Settings> Read();  // none without a relay, or with the pictures switched off

  Endpoint relay;
  bool IsItCompressed = false;
};

// Somebody else in the room.
struct Member {
  static constexpr double never = -std::numeric_limits<double>::infinity();

  QString nickname;
  Endpoint ext, local;      // as the relay sees him · as he sees himself
  Endpoint way;             // the one of the two that this phone sends to
  bool ServerImage = true;  // relay mode: nothing shows yet that he is reached straight
  double lastAnswer = never, lastPicture = never;
};

// This phone in one room of the relay, for as long as it lives. One socket serves the relay and the other phones.
class Client : public QObject {
  Q_OBJECT

public:
  using Admission = std::function<bool(const QString& nickname)>;

  Client(Settings given, const QString& room, const QString& nickname, Admission isAdmitted);  // signs in
  ~Client() override;                                                                          // and out

  void GetUserList();  // after a new sign-in, which keeps the way through the router open
  const std::vector<Member>& RoomTablet() const { return members; }
  bool ServerImage() const { return std::ranges::any_of(members, &Member::ServerImage); }

  void SendImageBit(const QByteArray& jpeg);  // to all
  void Take(const QByteArray& datagram, const Endpoint& from);

signals:
  void RoomTabletData();
  void ImageBitData(const QString& nickname, const QByteArray& jpeg);

private:
  void Register(const QString& status);
  void Send(const QByteArray& datagram, const Endpoint& to);
  void SendP2P(const Member& member);
  void Receive();

  void TakePicture(const QByteArray& datagram, Member& sender);
  void TakeRelayedPicture(const QByteArray& datagram);
  void TakeItems(const QByteArray& datagram, const Endpoint& from, Member* sender);
  void TakeList(const QString& list);
  void TakeProbe(const QByteArray& datagram, const QStringList& parts, const Endpoint& from, Member* sender);
  void ReportDelay(const QString& sentTicks, const Endpoint& from);

  void Note(const QString& line);

  Endpoint JudgingInternalAndExternalNetworkIP(const Member& member, const QHostAddress& ownExternal) const;
  Member* MemberAt(const Endpoint& place);
  Member* MemberNamed(const QString& nickname);

  const Settings settings;
  const QString GameRoom, Nickname;
  const QString listedName;  // Nickname as it is read from a datagram
  const Admission admits;
  QUdpSocket socket;
  QHostAddress ownAddress;
  std::vector<Member> members;
  bool hasStranger = false;  // the relay lists somebody who isn't admitted
  int linesLogged = 0;
};

}  // namespace LiveStream
