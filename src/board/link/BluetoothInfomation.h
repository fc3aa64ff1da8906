#pragma once
#include <QList>
#include <QString>

// What is known of Bluetooth devices: each has services, and each of those characteristics.

struct BluetoothCharacteristicInfomation {
  QString Id;
};

struct BluetoothServiceInfomation {
  QString Id;
  QList<BluetoothCharacteristicInfomation> Characteristics;
};

struct BluetoothDeviceInfomation {
  QString Id;  // its address
  QList<BluetoothServiceInfomation> Services;
};

struct BluetoothInfomation {
  void Clear() { Devices.clear(); }
  void AddCharacteristic(const QString& address, const QString& service, const QString& characteristic);

  QList<BluetoothDeviceInfomation> Devices;
};
