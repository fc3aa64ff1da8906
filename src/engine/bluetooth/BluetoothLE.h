#pragma once
#include <QObject>
#include <memory>

// Bluetooth LE in both roles, apart from the board's link. Outcomes and refusals go to the log. An id is "1851" or a whole UUID.
class BluetoothLE : public QObject {
  Q_OBJECT

public:
  enum Property { Read = 2, Write = 8, Notify = 16 };

  BluetoothLE();
  ~BluetoothLE() override;
  void DeInitialize();

  // The central. It holds one connection.
  void InitializeCentral();
  void ScanForPeripherals(const QStringList& services);  // none: any
  void RetrieveConnected(const QStringList& services);
  void StopScan();
  const QStringList& DiscoveredDeviceList() const { return addresses; }
  void Connect(const QString& address);
  void Disconnect(const QString& address);
  void ReadCharacteristic(const QString& service, const QString& characteristic);
  void WriteCharacteristic(const QString& service, const QString& characteristic, const QByteArray& data);  // with response
  void Subscribe(const QString& service, const QString& characteristic, bool isOn);

  // The peripheral. On Linux it needs an administrator's rights.
  void InitializePeripheral();
  void CreateService(const QString& deviceName, const QString& service, const QString& characteristic, int properties);
  void StartAdvertising();
  void StopAdvertising();
  void UpdateCharacteristicValue(const QString& characteristic, const QByteArray& data);

signals:
  void CharacteristicFound(const QString& address, const QString& service, const QString& characteristic);

private:
  struct Central;
  struct Peripheral;

  void DiscoverServices(const QString& address);

  std::unique_ptr<Central> central;
  std::unique_ptr<Peripheral> peripheral;
  QStringList addresses;
};
