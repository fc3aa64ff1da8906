#pragma once
#include <QJsonObject>
#include "engine/Steps.h"

struct WebCall;

// The partner retailer's REST service, for one of its users. What fails leaves the members as they are.
class BrantmoorAPI {
public:
  Steps GetUserAgreementState();
  Steps SetUserAgreement(QString state);  // "accepted" or "rejected"; makes the agreement if there is none
  bool HasAgreed() const { return userAgree_ResourceID != 0 && userAgree_State == "accepted"; }

  // Nothing in the app calls these.
  Steps SendUserMe();
  Steps GetUserRecordPage(WebCall& page) { return Ask(page, "apiGlobalBase", "/me/"); }

  QString requestKey, partnerUserId, country;

private:
  Steps Ask(WebCall& call, const char* baseSetting, QString path, QByteArray verb = "GET", QJsonObject body = {});
  void TakeAgreement(const QJsonValue& agreement);

  int userAgree_ResourceID = 0;
  QString userAgree_State;
};
