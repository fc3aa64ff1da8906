#pragma once
#include <QJsonObject>
#include <QNetworkRequest>
#include "engine/Steps.h"

// One request to a web service, of 10 s at most. Addresses and answers hold secrets: only the status is logged.
struct WebCall {
  Steps Send(QNetworkRequest request, QByteArray verb = "GET", QByteArray content = {});
  Steps Get(const QString& address) { return Send(QNetworkRequest(QUrl(address))); }
  QJsonObject Json() const;

  int status = 0;  // 0 without a whole answer
  QByteArray body;
  QUrl source;  // after redirects
};
