#pragma once
#include <QSslSocket>
#include "engine/Script.h"

// Sends the one mail that the settings "smtp…" describe. Account and mail go out only over TLS, to a server with a valid
// certificate.
class SmtpMail : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(SmtpMail, QString, status);

public:
  Q_INVOKABLE void EmailAction();

private:
  Steps Send();
  Steps Talk();
  Steps Ask(QByteArray line, char success);  // the first digit of a good reply; an empty line only listens
  Steps SignIn();
  Steps Await(bool (QSslSocket::*isDone)() const);

  QSslSocket* socket = nullptr;
  QByteArray reply;
  bool isLate = false;
};
