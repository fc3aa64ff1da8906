#pragma once
#include <QJsonObject>
#include "engine/Script.h"
#include "engine/media/Pictures.h"

struct NetRow;

// The list of who is online, from which the owner of a room invites his opponent.
class OnlineLobbyController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(OnlineLobbyController, QVariantList, rows);  // as LobbyRow.qml reads them, with a `uid`
  STATE(OnlineLobbyController, int, selected);       // or -1
  STATE(OnlineLobbyController, int, viewType);
  STATE(OnlineLobbyController, bool, isLoading);
  STATE(OnlineLobbyController, bool, isListed);  // the list that was asked for last has come
  STATE(OnlineLobbyController, QString, ownGame);
  STATE(OnlineLobbyController, QString, ownBull);
  STATE(OnlineLobbyController, QVariantMap, invited);  // whose answer is awaited: his row, or empty
  STATE(OnlineLobbyController, QUrl, invitedPhoto);
  FIELD(QString, searchName);

public:
  static QString RatingText(double rating);  // two decimals, never rounded up

  Q_INVOKABLE void DoView(int type);
  Q_INVOKABLE void DoRefresh() { DoView(viewType); }
  Q_INVOKABLE void DoFind();
  Q_INVOKABLE void DoInvite();
  Q_INVOKABLE void DoTakeBack();
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override { selected = -1; }
  void Start() override;

private:
  void Ask(const NetRow& row, const QJsonObject& body);
  void OnRefused(const NetRow& row, int code);
  void OnGetOnlineLobbyList(const QJsonObject& reply);
  void FollowInvitation();
  static void LeaveWithoutRoom();
  void Invite(const QVariantMap& row);
  void SendInvitation();

  HeldPicture photo;
};
