#pragma once
#include <QDateTime>
#include <QList>

// Messages and invitations that wait for the user. Nothing in the app calls these.
namespace Messager {
struct Message {
  QString title;
  QString message;
  QDateTime recvTime;
  QDateTime vaildTime;
  int passSec = 0;
  QByteArray pic;
  QByteArray audio;
  QByteArray vedio;
  QByteArray others;
};

struct Invite : Message {
  qint64 fromUID = 0;
  QString fromName;
  qint64 toUID = 0;
  QString toName;
};

struct InviteAddParty : Invite {};
struct InvitePlayParty : Invite {};
struct InvateAddFriend : Invite {};
struct InviteTeam : Invite {};

struct SystemMessage : Message {
  QString systemAction_json_data;
};

struct MessagerMGR {
  static MessagerMGR& Inst() {
    static MessagerMGR instance;
    return instance;
  }

  QList<Message> messages;
  QList<SystemMessage> systemMessages;
};
}  // namespace Messager
