/*
 * Speaks as much SMTP as a client needs to hand over a mail. Hear notes each command, gets its
 * reply from Answer and goes by the reply's code into the mail's text or into TLS. This state
 * belongs to the server, not to a connection, so dialogues must not overlap.
 */
#include "server/MailServer.h"
#include <QProcess>
#include <QSslKey>

namespace Rig {

MailServer::MailServer(const QString& certifiedAddress) {
  QProcess openssl;
  openssl.start("openssl",
                QProcess::splitCommand("req -x509 -newkey ec -pkeyopt ec_paramgen_curve:P-256 -nodes -keyout - -days 1 "
                                       "-subj /CN=mail.test -addext subjectAltName=IP:" +
                                       certifiedAddress));
  openssl.waitForFinished(-1);
  // The key and the certificate both come on the standard output, so one text serves for both.
  const QByteArray pem = openssl.readAllStandardOutput();
  tls.setLocalCertificate(QSslCertificate(pem));
  tls.setPrivateKey(QSslKey(pem, QSsl::Ec));
  tls.setPeerVerifyMode(QSslSocket::VerifyNone);
  listen(QHostAddress::LocalHost);
}

void MailServer::incomingConnection(qintptr descriptor) {
  auto* client = new QSslSocket(this);
  client->setSocketDescriptor(descriptor);
  client->setSslConfiguration(tls);
  connect(client, &QSslSocket::readyRead, this, [this, client] {
    while (client->canReadLine()) Hear(*client, client->readLine());
  });
  client->write("220 mail.test\r\n");
}

void MailServer::Hear(QSslSocket& client, const QByteArray& line) {
  // The lone dot falls through to Answer, gets "250 ok" and so ends the text.
  if (isInData && line != ".\r\n") return void(mail += line);
  const QByteArray command = line.trimmed(), answer = Answer(command, client.isEncrypted());
  (client.isEncrypted() ? heardInSecret : heardInClear) << command;
  client.write(answer + "\r\n");
  // The 220 has to leave in clear before the handshake begins.
  client.flush();
  isInData = answer.startsWith("354");
  if (answer.startsWith("220")) client.startServerEncryption();
}

QByteArray MailServer::Answer(const QByteArray& command, bool isSecret) {
  const QByteArray word = command.split(' ').first();
  // Comes first, so a test can replace any reply; a code of 220 or 354 in it steers Hear too.
  if (otherAnswers.contains(word)) return otherAnswers[word];
  if (command == "AUTH LOGIN") loginLinesDue = 3;
  // The command and the user name get "334 " as the count falls to 2 and 1; the password brings it
  // to 0 and gets the 235.
  if (loginLinesDue > 0) return --loginLinesDue ? "334 " : "235 welcome";
  if (word == "EHLO") return "250-mail.test\r\n250 " + (isSecret ? "AUTH " + signIn : QByteArray("STARTTLS"));
  return word == "STARTTLS" ? "220 go on" : word == "AUTH" ? "235 welcome" : word == "DATA" ? "354 go on" : "250 ok";
}

}  // namespace Rig
