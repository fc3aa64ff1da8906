#pragma once
#include <QJsonObject>
#include <QUrl>
#include "server/Listener.h"

namespace Rig {

struct WebRequest {
  QString Query(const QString& name) const;

  QByteArray method;
  QUrl url;
  QMap<QByteArray, QByteArray> headers;  // the names in lower case
  QByteArray body;
};

struct WebAnswer {
  // Half of the body and a hang-up · half, then silence · not a byte · all, but no length is announced.
  enum class Ending { Whole, Cut, Stall, Never, Unannounced };

  static WebAnswer Json(const QJsonObject& object, int status = 200);
  static WebAnswer Html(const QString& page);
  static WebAnswer Redirect(const QUrl& to);
  static WebAnswer Status(int status);

  int status = 200;
  QByteArray type = "application/octet-stream";
  QByteArray body;
  QUrl location;
  Ending ending = Ending::Whole;
};

// HTTP, one request to a connection.
class WebServer : public Listener {
public:
  using Page = std::function<WebAnswer(const WebRequest&)>;
  explicit WebServer(Page page);
};

}  // namespace Rig
