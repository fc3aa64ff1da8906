#pragma once
#include <QUdpSocket>
#include "server/Datagrams.h"
#include "server/Wire.h"

namespace Rig {

// Knows who has signed in to which room, lists them, and passes pictures on. It believes every sign-in.
class Relay {
public:
  struct Member {
    QByteArray room, nickname, local;
    Live::Place place;
  };

  Relay();

  QString Open(const QHostAddress& address, quint16 port = relayPort);  // gives what went wrong; 0 takes a free port
  void Close() { socket.close(); }
  Live::Place Place() const { return {socket.localAddress(), socket.localPort()}; }

  void DropNextListRequest() { ++listsToDrop; }  // of an app; a peer's doesn't count
  void SendToApps(const std::function<QByteArray(const Member&)>& datagram);
  QList<QByteArray> TakeAnswers() {
    return std::exchange(answers, {});
  }  // the "83" and "9B" datagrams that came, the last hundred

  QList<Member> members;
  int picturesPassedOn = 0;

private:
  void Take(const QByteArray& bytes, const Live::Place& from);
  void PassOn(const QByteArray& picture, const Live::Place& from);
  void SendList(const QByteArray& room, const Live::Place& to);

  QUdpSocket socket;
  int listsToDrop = 0;
  QList<QByteArray> answers;
};

}  // namespace Rig
