/*
 * Sends one request and polls until the reply is finished, time runs out or too much data has
 * arrived. Status, body and final address are left in the WebCall, which therefore must outlive
 * the steps. Callers see a failure as an empty body, or as an empty object from Json.
 */
#include "account/identity/WebCall.h"
#include <QJsonDocument>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include "engine/Clock.h"
#include "engine/media/Pictures.h"
#include "net/messages/AwaitedAnswers.h"

Steps WebCall::Send(QNetworkRequest request, QByteArray verb, QByteArray content) {
  constexpr double checkInterval = 0.02;
  if (request.hasRawHeader("Authorization"))  // Qt would pass it on to wherever an answer leads
    request.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
  const RealTimeHold hold;
  // Owns the reply and ends with these steps, so the reply has to be read before they return.
  QNetworkAccessManager network;
  QNetworkReply* reply = verb == "GET" ? network.get(request) : network.sendCustomRequest(request, verb, content);
  reply->setReadBufferSize(PictureLimits().bytes + 1);  // or Qt would read on, faster than it tells
  const double end = Clock::Now() + AwaitedAnswers::answerSeconds;
  while (!reply->isFinished() && Clock::Now() < end && reply->bytesAvailable() <= PictureLimits().bytes)
    co_await Seconds{checkInterval};

  // A reply cut off by time or size gets status 0 and so no body; a redirect that isn't followed,
  // such as 302, keeps its status but has no body either.
  status = reply->isFinished() ? reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() : 0;
  body = status / 100 == 2 ? reply->readAll() : QByteArray();
  source = reply->url();
  qInfo("http - rs Code: %d", status);
}

QJsonObject WebCall::Json() const { return QJsonDocument::fromJson(body).object(); }
