#pragma once
#include <QJsonObject>
#include "engine/Script.h"
#include "net/rooms/PartnerSeats.h"
#include "shell/dialogs/MessageBox.h"

// The room that this phone plays in: makes and closes it, seats whom the server names, and leads through toss and start.
// No answer of the server moves a user who isn't waiting for it.
class RoomController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(RoomController);

public:
  static constexpr double longestWait = 5;  // of a screen, for an answer

  static bool HasServer();  // one that knows the user, and he plays with it

  void DoCreateRoomInfo(bool isOnline);  // for the game's parameters; a local room stands at once
  void DoRemoveRoom();                   // if there is one
  void ForgetRoom();
  bool IsOpen() const { return !openRoom.isEmpty(); }
  bool Holds(qint64 uid) const { return members.contains(uid); }

  void DoInvitedPartner(qint64 uid, int seat);
  void SeatOthers();  // the partners who are in the local room and have lost their seats
  void DoStartGame();
  void RenewStartedRoom();  // the server lets nobody into it any more

signals:
  void RoomCreated();
  void RoomRefused();
  void SeatsChanged();  // of a local room
  void LocalStartAnswered();
  void OnlineGameStarts();
  void InvitationFailed(qint64 invitee);  // 0 for the one that was sent last

protected:
  void Wake() override;

private:
  enum class Kind { None = -1, Local, Online };  // as "gameType" has them

  void RequestRoom();
  void RenewLocalRoom();
  void OnNoRoom();
  void TakeRoom(const QString& roomId, qint64 owner);
  void OnCreated(const QJsonObject& room);
  void OnUpdated(const QJsonObject& room);
  static void DeclineLateRoom(const QJsonObject& room);
  void OnRemoved(const QJsonObject& reply);
  void OnLost(int messageText);
  void BeginOnlineGame(const QJsonObject& room);
  void SeatPartners(const QList<qint64>& uids);
  bool IsStarted() const { return IsOpen() && openRoom == startedRoom; }

  void SendInvitation(qint64 uid, int seat);

  void OnInvitationSent();
  void OnInvitationNotSent(int code);
  void OnInvitationRefused(int code, const QJsonObject& reply);

  bool IsBeforeOnlineGame() const;
  void AwaitStart();
  void OnGameStart(const QJsonObject& reply);
  void OnToss();
  void OnCoin(const QJsonObject& reply);
  void SendTossAfter(double seconds, bool bToss);

  Kind wanted = Kind::None;  // what the user has asked for, and not given up
  QString openRoom;          // as the server knows it; empty until it has made one, and once that or the link is gone
  QString startedRoom;       // the last one whose game has begun: the server lets nobody into it any more
  QList<qint64> members;
  PartnerSeats seats;
  bool isTossed = false;  // the coin has settled who throws first
  MessageBox::IRequest sentNotice;
  MessageBox::IRequest refusedNotice;
  MessageBox::IRequest notStartedBox;
};
