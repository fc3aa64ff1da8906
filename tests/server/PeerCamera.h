#pragma once
#include <QUdpSocket>
#include <optional>
#include "server/Datagrams.h"

namespace Rig {

// The other phone's side of the live pictures. It does nothing by itself: Tick gives it the time, in seconds.
class PeerCamera {
public:
  struct Sight {
    QByteArray jpeg;
    double time = 0;
    Live::Kind kind = Live::Plain;
  };

  PeerCamera();

  void SignIn(const Live::Place& relay, const QString& room, const QString& nickname);
  void SignOut();
  bool IsSignedIn() const { return !room.isEmpty(); }
  void Tick(double now);

  QByteArray picture;  // a JPEG; empty without a camera
  bool isCompressing = false;
  bool isHidden = false;         // only the relay reaches it, and what it sends straight comes from another port
  QMap<QByteArray, Sight> seen;  // the newest picture of each nickname

private:
  struct Other {
    Live::Place place;
    bool hasProbed = false;
  };

  void Take(const QByteArray& bytes, const Live::Place& from);
  void TakeList(const QByteArray& list);
  void SendPicture();
  void Register(const QByteArray& wish);
  void Send(const QByteArray& bytes, const Live::Place& to);

  QUdpSocket socket, unlisted;
  Live::Place relay;
  QByteArray room, nickname;
  QMap<QByteArray, Other> others;
  double time = 0, nextList = 0, nextPicture = 0;
};

}  // namespace Rig
