#pragma once
#include <QTimer>
#include "server/GameServer.h"
#include "server/PeerCamera.h"

namespace Rig {

// The other phone: a small client beside the server, which knows the messages and no rules. It waits in the lobby with a room
// of its own, agrees to partners and invitations, and does a room owner's part of the toss.
class Peer : public QObject {
public:
  Peer(GameServer& server, const QString& name, std::function<double()> clock);  // as name@peer.test; the clock gives seconds
  ~Peer() override { socket.disconnect(this); }

  void Send(const QString& message, const QJsonObject& body = {});
  void Say(const QString& text);                  // to its room
  void OpenRoom(const QJsonObject& wished = {});  // a 501 for two, but for these members of the request
  void Invite(qint64 other);
  void Throw(const QString& keyCode, bool isBack);
  void HandOver();
  void Exit();  // leaves the game, or closes the room before it
  void LoseLink();
  void RegainLink();

  bool IsSignedIn() const { return isSignedIn; }
  bool IsPlaying() const { return !order.isEmpty(); }
  bool IsItsTurn() const;
  bool HasInFlight() const;
  QList<Message> TakeReceived() { return std::exchange(received, {}); }

  const qint64 uid;
  int invitationFlag = 0;  // accepts; 1 refuses, 2 has no board, -1 says nothing
  PeerCamera camera;
  QString marks;  // in front of its nickname at the relay: "@", "$"

private:
  void Connect();
  void Tick();
  void After(double seconds, std::function<void()> step);
  void Take(const QString& message, const QJsonObject& body);
  void TakeText(qint64 sender, const QString& text);
  void StartGame(const QJsonArray& uids);
  void EndGame();
  void PassTurn(qint64 from);
  bool IsOwner() const { return Number(room["owner"]) == uid; }

  GameServer& server;
  const QString email;
  std::function<double()> now;
  QTcpSocket socket;
  FrameReader reader;
  QTimer ticks;
  double nextAttempt = 0;
  std::pair<double, std::function<void()>> due;
  bool isSignedIn = false, isLost = false;
  QList<Message> received;

  QJsonObject room, wishes;
  QList<qint64> order, entered;
  qint64 thrower = 0;
  int round = 0, hitIndex = 0;
  double startTime = 0;
};

}  // namespace Rig
