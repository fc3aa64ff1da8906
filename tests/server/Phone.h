#pragma once
#include <QTcpSocket>
#include "engine/Clock.h"
#include "server/Wire.h"

namespace Rig {

// An app's connection, as the server sees it. It lives as long as its socket.
class Phone : public QObject {
public:
  // Cut: each frame in four pieces, one to a turn of the event loop. Joined: all are held until another way is set.
  enum class Delivery { Whole, Cut, Joined };

  Phone(QTcpSocket& link, const QString& site)
      : QObject(&link), alias(site), isPeer(link.peerAddress() == peerHost), socket(link) {}

  void Push(const QString& message, const QJsonObject& body = {});  // adds "_S2C", and "rs": 0 where there is none
  void Write(const QByteArray& bytes);                              // as they are, such as a damaged frame
  void SetDelivery(Delivery how);
  void HangUp() { socket.abort(); }
  bool IsSending() const { return delivery != Delivery::Joined && !pieces.isEmpty(); }
  quint16 Port() const { return socket.peerPort(); }  // the local port of the app's socket

  const QString alias;  // of the server that it has reached
  qint64 uid = 0;       // while somebody is signed in
  qint64 movedUid = 0;  // who was, until he signed in elsewhere
  const bool isPeer;    // not the app under test: its requests aren't noted, and get no prepared answer
  qint64 bytesIn = 0, bytesOut = 0;
  double lastHeard = Clock::Now();
  FrameReader reader;

private:
  void SendPiece();

  QTcpSocket& socket;
  Delivery delivery = Delivery::Whole;
  QByteArrayList pieces;
};

}  // namespace Rig
