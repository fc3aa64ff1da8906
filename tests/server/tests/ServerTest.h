#pragma once
#include <gtest/gtest.h>
#include "server/GameServer.h"
#include "support/Printers.h"

// Lets Qt's events go by until the test holds; false after a minute.
bool Eventually(const std::function<bool()>& test);
QJsonObject Parsed(const QString& json);

// A bare socket that writes and reads frames by hand.
class RawPhone {
public:
  explicit RawPhone(int site = 0);

  void Send(const QString& message, const QJsonObject& body = {});
  QJsonObject Await(const QString& message);  // the oldest of that name that hasn't been taken; throws when none comes
  QJsonObject Ask(const QString& message, const QJsonObject& body = {});
  int Code(const QString& message, const QJsonObject& body = {}) { return Ask(message, body)["rs"].toInt(); }
  QStringList TakeNames();  // of all that the server has sent so far, and that hasn't been taken

  QTcpSocket socket;
  qint64 uid = 0;

private:
  void Read();

  QList<std::pair<QString, QJsonObject>> inbox;
};

class ServerTest : public testing::Test {
protected:
  ServerTest();
  QJsonObject Credentials(const QString& email, const QString& password = "secret", const QString& consent = "0") const;
  void SignIn(RawPhone& phone, const QString& name);                          // as name@x.y, which is made if need be
  QByteArray Web(const QByteArray& request, quint16 port = Rig::statusPort);  // all that comes until the server hangs up

  Rig::GameServer server;
};
