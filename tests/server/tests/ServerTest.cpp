/*
 * Gives the server tests their phones and their server. A RawPhone writes length-prefixed JSON
 * frames to a socket and sorts what comes back into an inbox, from which Await takes messages by
 * name. Waiting goes through Eventually, which keeps Qt's events running, since the sockets make
 * no headway without them.
 */
#include "server/tests/ServerTest.h"
#include <QDataStream>
#include <QDeadlineTimer>
#include <QThread>

bool Eventually(const std::function<bool()>& test) {
  for (const QDeadlineTimer deadline(std::chrono::minutes(1)); !test(); QThread::usleep(100)) {
    if (deadline.hasExpired()) return false;
    QCoreApplication::processEvents();
  }
  return true;
}

QJsonObject Parsed(const QString& json) { return QJsonDocument::fromJson(json.toUtf8()).object(); }

// Returns only when the server's first message is in and taken, so it can't turn up in a later
// TakeNames.
RawPhone::RawPhone(int site) {
  socket.connectToHost(Rig::GameServer::OwnAddress(site), 9091);
  Await("getAppVersion");
}

void RawPhone::Send(const QString& message, const QJsonObject& body) {
  QDataStream out(&socket);
  out << QJsonDocument(QJsonObject{{"methodName", message + "_C2S"}, {"paramObject", body}}).toJson();
  socket.flush();
}

void RawPhone::Read() {
  for (QDataStream in(&socket);;) {
    QByteArray body;
    // A frame that has come only in part is rolled back and stays in the socket for the next call.
    in.startTransaction();
    if (in >> body; !in.commitTransaction()) return;
    inbox.append({Parsed(body)["methodName"].toString(), Parsed(body)["paramObject"].toObject()});
  }
}

QJsonObject RawPhone::Await(const QString& message) {
  const auto find = [&] { return std::ranges::find(inbox, message + "_S2C", [](const auto& entry) { return entry.first; }); };
  if (!Eventually([&] { return Read(), find() != inbox.end(); })) throw std::runtime_error("no " + message.toStdString());
  return inbox.takeAt(find() - inbox.begin()).second;
}

QJsonObject RawPhone::Ask(const QString& message, const QJsonObject& body) {
  Send(message, body);
  return Await(message);
}

// The keepAlive reply marks the end: what the server sent before it has arrived by then. Ask takes
// that reply out, so it isn't among the names, and chopped(4) cuts off "_S2C".
QStringList RawPhone::TakeNames() {
  Ask("keepAlive");
  QStringList names;
  for (const auto& [name, body] : std::exchange(inbox, {})) names << name.chopped(4);
  return names;
}

ServerTest::ServerTest() {
  EXPECT_EQ(server.Open("ali", Rig::GameServer::OwnAddress(0)), "");
  EXPECT_EQ(server.Open("azure", Rig::GameServer::OwnAddress(1)), "");
}

QJsonObject ServerTest::Credentials(const QString& email, const QString& password, const QString& consent) const {
  return {
      {"loginType", 2}, {"email", email}, {"pwd", Rig::Scrambled(password, server.scramblerKey)}, {"PrivacyAndTerms", consent}};
}

// A name used before finds its old record, so a second phone signed in as "bob" gets the same uid.
void ServerTest::SignIn(RawPhone& phone, const QString& name) {
  const QString email = name + "@x.y";
  if (!server.records.FindByEmail(email)) server.records.Add(email, "secret", name);
  phone.uid = phone.Ask("login", Credentials(email))["uid"].toInteger();
  EXPECT_GT(phone.uid, 0);
}

QByteArray ServerTest::Web(const QByteArray& request, quint16 port) {
  QTcpSocket socket;
  socket.connectToHost(Rig::GameServer::OwnAddress(0), port);
  // A bare request line is completed into a full request; one with a line break goes out as it is.
  socket.write(request.contains("\r\n") ? request : request + " HTTP/1.1\r\n\r\n");
  EXPECT_TRUE(Eventually([&] { return socket.state() == QAbstractSocket::UnconnectedState; }));
  return socket.readAll();
}
