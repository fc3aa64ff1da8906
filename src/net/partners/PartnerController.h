#pragma once
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/NetEventBase.h"

// Keeps UserMGR's partners and their history in step with the server. Working with partners counts as being there.
class PartnerController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartnerController);
  STATE(PartnerController, bool, isSearching);
  STATE(PartnerController, bool, hasHistory);  // the server's list has come

public:
  // A message whose request and reply, good or bad, restart the time after which partnerships end.
  static void SendStamped(const NetRow& row, const QJsonObject& body);
  // `ofPush` are the errors where no request from here awaits an answer, if they differ.
  static void ListenStamped(QObject* owner, const NetRow& row, NetEventBase::OnSuccess onSuccess = {},
                            const ReplyErrors* ofPush = nullptr);

  static void DoAddPartner(const QString& emailOrUid);
  static void DoAddPartnerByQRCode(qint64 inviterUid, const QString& inviterEmail);
  static void DoResponse(qint64 inviterUid, bool agrees);
  static void DoRemovePartner(int slot, bool byUser);  // nobody waits for what the app removes by itself
  static void DoSearch(const QString& email);
  static void DoGetPartnerList();
  static void DoGetPartnersHistory();

signals:
  void PartnersChanged();
  void PartnerRemoved();
  void CodeAccepted();
  void Found(const QString& nickName, const QByteArray& photo);

protected:
  void Wake() override;

private:
  static bool RequestStamped(const NetRow& row, const QJsonObject& body);  // for a user who waits for the answer
  void ListenAwaited(const NetRow& row, NetEventBase::OnSuccess onSuccess);
  void OnNoAnswer() override;
  void OnNewPartner(const QJsonObject& reply);
  void OnRemoved(const QJsonObject& reply);
  void OnList(const QJsonObject& reply);
  void OnHistory(const QJsonObject& reply);
  void OnStatus(const QJsonObject& push);
};
