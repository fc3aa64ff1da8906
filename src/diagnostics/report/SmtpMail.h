#pragma once
#include <QSslSocket>
#include "diagnostics/tools/Tool.h"

// Sends the one mail that the settings "smtp…" describe. Account and mail go out only over TLS, to a server with a valid
// certificate.
class SmtpMail : public Tool {
  Q_OBJECT
  QML_ELEMENT

public:
  void EmailAction();
  QString Status() const { return Text("status"); }

private:
  void ListControls() override;
  Steps Send();
  Steps Talk();
  Steps Ask(QByteArray line, char success);  // the first digit of a good reply; an empty line only listens
  Steps SignIn();
  Steps Await(bool (QSslSocket::*isDone)() const);

  QSslSocket* socket = nullptr;
  QByteArray reply;
  bool isLate = false;
};
