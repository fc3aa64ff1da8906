#pragma once
#include <QJsonObject>
#include "engine/media/Pictures.h"
#include "net/messages/AwaitedAnswers.h"
#include "shell/dialogs/MessageBox.h"

// The way into other players' rooms: their invitations and codes, and the lock of a phone whose user plays on another.
class JoinRoomController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(JoinRoomController);
  STATE(JoinRoomController, bool, isInvitationShown);
  STATE(JoinRoomController, QString, inviterName);
  STATE(JoinRoomController, QUrl, inviterPhoto);
  STATE(JoinRoomController, double, inviterRating);
  STATE(JoinRoomController, QString, game);
  STATE(JoinRoomController, QString, bull);
  STATE(JoinRoomController, bool, isLocked);
  STATE(JoinRoomController, bool, mustStay);  // the game runs: the server lets nobody leave

public:
  Q_INVOKABLE void DoResponseJoin(bool joins);
  void DoJoinRoomByQRcode(qint64 inviterUid, const QString& roomId, int seat);

  void LockUIAtJoinGame(bool locks, const QString& roomId = {});
  void OnRoomRemoved(const QString& roomId);
  Q_INVOKABLE void DoExitCurPartnerRoom();

signals:
  void CodeAccepted();

protected:
  void Wake() override;

private:
  enum Flag { Accept, Refuse, NoBoard };
  struct Invitation {
    qint64 inviter;
    QString roomId;
    bool isOnline;
    QString name;  // the inviter's
  };

  void OnInvite(const QJsonObject& push);
  void AskToJoinLocalGame(const Invitation& to, const QJsonObject& push);
  void ShowWhenFree();
  void ShowPhoto();
  void DropInvitation();
  Steps AcceptInvitation(Invitation to);
  bool CheckConnectBLE(const Invitation& to);
  void DoJoinRoom(Flag flag, const Invitation& to);
  void OnNoAnswer() override;
  void OnExitRefused(int code);

  std::optional<Invitation> invitation;           // to an online game; it waits until it can be shown
  QMap<QString, MessageBox::IRequest> questions;  // about local games, by their rooms
  HeldPicture photo;
  QString acceptedLocalRoom;
  QString joinRoomId;
};
