#pragma once
#include <QJsonObject>
#include "board/link/LinkReports.h"
#include "engine/Script.h"
#include "shell/dialogs/MessageBox.h"

// The server's word on the app's version and on where content lies, and the report of how the board was found.
class ServiceController : public Script, private LinkReports {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ServiceController);

public:
  static bool checkVersion(const QString& own, const QString& asked);  // at least that one, over its number of parts

  void DoDartStatus(bool isConnected) override;

protected:
  void Wake() override;

private:
  void OnAppVersion(const QJsonObject& reply);
  void OnRootPath(const QJsonObject& reply);
  void DoSendScanMode(const QString& boardName) override;
  Steps SendScanMode(QJsonObject report);

  MessageBox::IRequest versionBox;
};
