#pragma once
#include "server/GameServer.h"

namespace Rig {

// The web services behind the other identities, as pages on the status port. Reach it by GameServer::Kept.
struct Outside {
  struct Customer {
    int id = 0;
    QString agreement;  // "accepted", "rejected", or empty while there is none
  };

  static QJsonObject Settings(const QHostAddress& server);  // the app's settings that lead here

  // What WeChat's plug-in reports for this user. Without a name the token is refused.
  QString WeChatTokenUrl(const QHostAddress& server, const QString& unionId, const QString& name);
  Customer& AddCustomer(const QString& email);  // of the retailer, or the one that is there

  // Who signs in on the retailer's next page without typing: an address, or "error". Empty: the page waits with a form.
  QString visitor;
  QString scheme = "darts";  // a page ends by going to darts:BrantmoorLogin?rs=0&…
  QMap<QString, Customer> customers;
  QHash<QString, QString> weChatNames;
};

}  // namespace Rig
