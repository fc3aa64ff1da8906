#pragma once
#include <QSslConfiguration>
#include <QSslSocket>
#include <QTcpServer>

namespace Rig {

// SMTP with STARTTLS on 127.0.0.1, under a certificate that it makes for itself. It takes every mail.
class MailServer : public QTcpServer {
public:
  explicit MailServer(const QString& certifiedAddress = "127.0.0.1");

  QSslCertificate Certificate() const { return tls.localCertificate(); }

  QByteArray signIn = "PLAIN LOGIN";           // the ways that it offers
  QMap<QByteArray, QByteArray> otherAnswers;   // by a command's first word
  QByteArrayList heardInClear, heardInSecret;  // commands
  QByteArray mail;

private:
  void incomingConnection(qintptr descriptor) override;
  void Hear(QSslSocket& client, const QByteArray& line);
  QByteArray Answer(const QByteArray& command, bool isSecret);

  QSslConfiguration tls;
  bool isInData = false;
  int loginLinesDue = 0;
};

}  // namespace Rig
