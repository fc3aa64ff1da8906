#pragma once
#include "board/link/BoardKind.h"
#include "engine/Script.h"

class MessageRequest;

// Hears everything that the driver reports: keeps the link's log and states, warns the players, and hands keys to the router.
class BLEControllerEventHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BLEControllerEventHandler);

public:
  void OnBleDidDisconnect(const QString& message);
  void OnBleDidReceiveData(const QString& message);
  void OnBleGameBoxState(const QString& message);
  void SendData(const QByteArray& bytes);
  void KeepToBoardOfGame();        // in the next scan
  QString WhyNoBluetooth() const;  // for the player; empty while there is

  QString BluetoothDevicesName;
  int BluetoothDevicesType = -1;  // the model number that a packet board reports
  QString initialisationError;    // empty once the driver is on

signals:
  void OnBleDidInitializeEvent();
  void OnBleDidInitializeErrorEvent(const QString& message);
  void OnBleDidConnectEvent();
  void OnBleDidConnectErrorEvent(const QString& message);
  void OnBleDidDisconnectEvent();
  void OnBleDidCompletePeripheralScanEvent(const QStringList& names);
  void OnBleDidCompletePeripheralScanErrorEvent(const QString& message);
  void OnBleDidReadRSSIEvent(const QString& strength);
  void OnBleDidReadUUIDEvent(const QString& deviceId);
  void OnBleDidReadSTATEEvent(const QString& state);

private:
  void Wake() override;
  void OnBleDidInitialize(const QString& message);
  void OnBleDidCompletePeripheralScan(const QString& message);
  void OnBleDidConnect(const QString& message);
  void OnAPP_WritePacket_to_Ble_Fail(const QString& message);
  void RecordNotification(const QString& keyCode, const QString& message);
  void RouteKey(const QByteArray& bytes);
  void WarnOfLostBoard();
  QString HowToGetItBack() const;
  void OnDidReportLog(const QString& log);
  void AskToLeave();
  void WarnOfLostGameBox();

  std::shared_ptr<MessageRequest> disconnectBox;
  std::shared_ptr<MessageRequest> gameBoxWarning;
  QPropertyNotifier gameWatch;
  BoardKind kind = BoardKind::Unknown;
  QString boardOfGame;  // where its darts have come from; empty before the first
  int recvIndex = 0;
};
