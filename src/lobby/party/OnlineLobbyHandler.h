#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"
#include "lobby/party/OnlineLobbyItemList.h"
#include "party/protocol/Records.h"
#include "remoting/Owner.h"

class MessageRequest;
struct GameUser;
namespace Data {
class ILobby;
}

// The lobby of the party's game service: who else is there, and one invitation at a time, sent or received.
class OnlineLobbyHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(OnlineLobbyHandler);

public:
  enum Invitation { None, Sent, Received, Accepted };
  Q_ENUM(Invitation)

  Q_PROPERTY(OnlineLobbyItemList* list READ List CONSTANT)
  STATE(OnlineLobbyHandler, bool, isList);  // the setting `partyLobbyList`: other words, hearts, and news each second
  STATE(OnlineLobbyHandler, QString, ownGame);
  STATE(OnlineLobbyHandler, QString, ownBull);
  STATE(OnlineLobbyHandler, bool, isLoading);
  STATE(OnlineLobbyHandler, bool, isCutOff);    // the client connects again by itself
  STATE(OnlineLobbyHandler, QVariant, chosen);  // his row, or none
  STATE(OnlineLobbyHandler, Invitation, invitation);
  STATE(OnlineLobbyHandler, QVariantMap, other);  // the row of its other player
  STATE(OnlineLobbyHandler, QUrl, otherPhoto);

public:
  ~OnlineLobbyHandler() override;
  OnlineLobbyItemList* List() { return &list; }

  Q_INVOKABLE void Select(const QString& id);
  Q_INVOKABLE void SendInviteToPlayer();
  Q_INVOKABLE void SendAgree();
  Q_INVOKABLE void SendDeny();  // also takes back one's own invitation
  Q_INVOKABLE void ExitOnlineLobby();

protected:
  void Wake() override;
  void Start() override;

private:
  void Follow(const GameUser& user);
  void onLobbyEnterEvent(const std::shared_ptr<Data::ILobby>& supplied);
  void onPlayerLeaveLobbyEvent(const QUuid& id);
  void ShowChosen();
  void updatePingInfo();

  Steps onInviteReceivedEvent(QUuid id);
  void onInviteFailedEventNeo(const QString& reason);
  void Display(Invitation kind, const OnlineLobbyItemList::Player& player);
  void Close();
  void Fail(const QString& message);

  OnlineLobbyItemList list;
  std::shared_ptr<Data::ILobby> lobby;  // while it is supplied
  QUuid selected;
  QUuid inviter;  // of the last invitation that was received
  OnlineLobbyItemList::Player otherPlayer;
  Data::GameSetting otherSetting;  // as the invitation shows it
  HeldPicture photo;
  std::shared_ptr<MessageRequest> failureBox;
  Remoting::Lifetime thisInvitation;
};
