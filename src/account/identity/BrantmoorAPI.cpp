/*
 * Reads and changes a user's agreement through JSON requests to the retailer's service. Ask builds
 * each request from the settings and requestKey, so the key must be set first.
 * GetUserAgreementState belongs before SetUserAgreement, because the id it stores decides whether
 * an agreement is made or updated.
 */
#include "account/identity/BrantmoorAPI.h"
#include <QJsonDocument>
#include "account/identity/WebCall.h"
#include "net/messages/NetEventBase.h"
#include "shell/Deployment.h"

namespace {
constexpr int ok = 200, created = 201;
}

Steps BrantmoorAPI::Ask(WebCall& call, const char* baseSetting, QString path, QByteArray verb, QJsonObject body) {
  QNetworkRequest request(QUrl(Deployment::Text(baseSetting) + Deployment::Text("partnerApiPath") + path));
  // The listed characters stay as they are, so "bearer a+b=" goes out unchanged, while a line
  // break would become %0A and can't end the header early.
  request.setRawHeader("Authorization", requestKey.toUtf8().toPercentEncoding(" +/=:"));
  request.setRawHeader("Content-Type", "application/json");
  request.setRawHeader("x-api-key", Deployment::Text("API_KEY").toUtf8());
  co_await call.Send(request, verb, QJsonDocument(body).toJson(QJsonDocument::Compact));
}

void BrantmoorAPI::TakeAgreement(const QJsonValue& agreement) {
  // An id that isn't a number becomes 0, which counts as no agreement.
  userAgree_ResourceID = NetEventBase::Text(agreement["id"]).toInt();
  userAgree_State = agreement["state"].toString();
}

Steps BrantmoorAPI::GetUserAgreementState() {
  WebCall call;
  co_await Ask(call, "apiGlobalBase", "/user_agreements");
  const QJsonValue agreements = call.Json().value("hydra:member");
  // An empty list is an array too: its [0] is undefined, which leaves the state empty.
  if (call.status == ok && agreements.isArray()) TakeAgreement(agreements[0]);
}

Steps BrantmoorAPI::SetUserAgreement(QString state) {
  if (state == userAgree_State) co_return;
  // Id 0 means POST to the list and 201 as success; id 12 means PUT to /user_agreements/12 and
  // 200.
  const bool isNew = userAgree_ResourceID == 0;
  QJsonObject body = {{"state", state}};
  if (isNew) {
    body["user"] = "/v2/users/" + partnerUserId;
    body["serviceKey"] = Deployment::Text("agreementServiceKey");
    body["filename"] = Deployment::Text("agreementDocumentName");
  }
  const QString path = isNew ? "/user_agreements" : "/user_agreements/" + QString::number(userAgree_ResourceID);
  WebCall call;
  co_await Ask(call, "apiGlobalBase", path, isNew ? "POST" : "PUT", body);
  if (call.status == (isNew ? created : ok) && !call.Json().isEmpty()) TakeAgreement(call.Json());
}

Steps BrantmoorAPI::SendUserMe() {
  WebCall call;
  co_await Ask(call, "apiEuBase", "/me");
  const QJsonObject me = call.Json();
  if (call.status != ok || me.isEmpty()) co_return;
  partnerUserId = me.contains("id") ? NetEventBase::Text(me["id"]) : "0";
  country = me["country"].toString("0");
}
