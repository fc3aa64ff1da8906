#pragma once
#include "engine/Script.h"

// Writes a mail to support with what the app knows of phone, network and board, and hands it to the phone's mail app.
class EmailController : public Script {
  Q_OBJECT
  QML_NAMED_ELEMENT(EmailControllerScript)
  STATE(EmailController, QString, bleUuid);
  STATE(EmailController, QString, bleRssi);  // with the distance that it stands for

public:
  Q_INVOKABLE void OnSendBluetoothLowEnergyEmail();
  Q_INVOKABLE void OnSendGeneralEmail();
  Q_INVOKABLE void OnOffProblemSelectionPage();

protected:
  void Start() override;

private:
  void _ReadRSSI(const QString& strength);
  QString SystemInformationVyd(const QString& heading) const;  // up to the board's log
  void OpenMail_(const QString& topic, const QString& heading);
};
