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

  struct Port {
    QLowEnergyService* service = nullptr;
    QLowEnergyCharacteristic characteristic;
  };

  void ReadServices();
  void Subscribe();
  void SwitchOn(const Port& reporter);
  void SwitchOnNext();
  void Open();
  void Hear(const Port& speaker, const QByteArray& data);
  QLowEnergyCharacteristic WritableOf(const QLowEnergyService& service) const;
  void WriteTo(QLowEnergyService* service);  // if it can be
  void OnServiceError(const QLowEnergyService* service, QLowEnergyService::ServiceError error);
  void End(const QString& reason);
  void CutOff(const QString& reason);

  const BleChannel channel;
  QBluetoothLocalDevice adapter;
  QLowEnergyController* controller;
  QList<QLowEnergyService*> services;
  QList<QLowEnergyService*> unread;
  // No id tells who reports the darts. The connection opens or fails with the likeliest alone, the first whose service can also
  // be written to. The others are switched on after it, and heard until it speaks.
  Port likeliest;
  QList<Port> others;  // that aren't switched on yet
  bool hasLikeliestSpoken = false;
  Port outgoing;
  State state = State::Opening;
  bool wasCutOff = false;
};
