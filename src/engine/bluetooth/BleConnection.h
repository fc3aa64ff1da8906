#pragma once
#include <QBluetoothLocalDevice>
#include <QLowEnergyController>

// Where on a device the data flows. What is left empty is looked for.
struct BleChannel {
  QString service;
  QString notifyCharacteristic;
  QString writeCharacteristic;
};

QBluetoothUuid BleUuid(const QString& id);  // "1851", or a whole one
QString BleAddress(const QBluetoothDeviceInfo& device);

// One connection to a Bluetooth LE device: it connects when it is made, and lets go when it is destroyed.
class BleConnection : public QObject {
  Q_OBJECT
public:
  BleConnection(const QBluetoothDeviceInfo& device, BleChannel wanted);
  ~BleConnection() override;

  bool IsOpening() const { return state == State::Opening; }
  bool IsOpen() const { return state == State::Open; }
  bool HasFailed() const { return state == State::Failed; }
  bool WasCutOff() const { return wasCutOff; }  // Bluetooth itself has gone, which is no fault of the device
  void Write(const QByteArray& data);

signals:
  void Opened();  // notifications are on
  void Failed(const QString& reason);
  void Lost();
  void Received(const QByteArray& data);
  void WriteFailed();

private:
  enum class State { Opening, Open, Failed, Ended };

  void TryNextService();
  void Subscribe();
  void OnServiceError(QLowEnergyService::ServiceError error);
  void End(const QString& reason);
  void CutOff(const QString& reason);

  const BleChannel channel;
  QBluetoothLocalDevice adapter;
  QLowEnergyController* controller;
  QList<QBluetoothUuid> untriedServices;
  QLowEnergyService* service = nullptr;
  QLowEnergyCharacteristic outgoing;
  State state = State::Opening;
  bool wasCutOff = false;
};
