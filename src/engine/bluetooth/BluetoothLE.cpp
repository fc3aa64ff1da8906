#include "engine/bluetooth/BluetoothLE.h"
#include <QBluetoothDeviceDiscoveryAgent>
#include <QLowEnergyAdvertisingParameters>
#include <QLowEnergyCharacteristicData>
#include <QLowEnergyController>
#include <QLowEnergyDescriptorData>
#include <QLowEnergyServiceData>
#include "engine/bluetooth/BLEController.h"
#include "engine/bluetooth/BleConnection.h"
#include "engine/bluetooth/QtBLEController.h"

namespace {

constexpr int longestValue = 512;

void Tell(const QString& what) { qInfo().noquote() << "Bluetooth LE:" << what; }
void Refuse(const QString& why) { qWarning().noquote() << "Bluetooth LE refuses:" << why; }

// A program with a driver of its own has no radio.
bool HasAdapter() {
  const QString state = BLEController::makeDriver ? IBLEController::noAdapter : QtBLEController::AdapterState();
  if (state != IBLEController::success) Refuse(state);
  return state == IBLEController::success;
}

template <class Role>
bool Has(const std::unique_ptr<Role>& role) {
  if (!role) Refuse("this role is not initialised");
  return bool(role);
}

bool OffersAny(const QList<QBluetoothUuid>& offered, const QStringList& wanted) {
  return wanted.isEmpty() || std::ranges::any_of(wanted, [&](const QString& id) { return offered.contains(BleUuid(id)); });
}

void Watch(QLowEnergyController* link) {
  QObject::connect(link, &QLowEnergyController::errorOccurred, link, [link] { Refuse(link->errorString()); });
  QObject::connect(link, &QLowEnergyController::connected, link, [] { Tell("connected"); });
  QObject::connect(link, &QLowEnergyController::disconnected, link, [] { Tell("disconnected"); });
}

void Watch(QLowEnergyService* service) {
  for (const auto& [signal, what] : {std::pair{&QLowEnergyService::characteristicRead, "read "},
                                     std::pair{&QLowEnergyService::characteristicWritten, "written "},
                                     std::pair{&QLowEnergyService::characteristicChanged, "received "}})
    QObject::connect(service, signal, service, [verb = what](const QLowEnergyCharacteristic&, const QByteArray& value) {
      Tell(verb + IBLEController::HexText(value));
    });
  QObject::connect(service, &QLowEnergyService::errorOccurred, service,
                   [](QLowEnergyService::ServiceError error) { Refuse(QString("service error %1").arg(error)); });
}

}  // namespace

struct BluetoothLE::Central {
  // Runs the code on the characteristic of the connected device.
  void With(const QString& serviceId, const QString& id, auto code) const {
    for (QLowEnergyService* service : link ? link->findChildren<QLowEnergyService*>() : QList<QLowEnergyService*>())
      if (const auto found = service->characteristic(BleUuid(id));
          found.isValid() && service->serviceUuid() == BleUuid(serviceId))
        return code(*service, found);
    Refuse("no connected device has " + serviceId + " / " + id);
  }

  std::unique_ptr<QBluetoothDeviceDiscoveryAgent> scan;
  QMap<QString, QBluetoothDeviceInfo> devices;
  std::unique_ptr<QLowEnergyController> link;  // its services are its children
  QString linkAddress;
};

struct BluetoothLE::Peripheral {
  std::unique_ptr<QLowEnergyController> link{QLowEnergyController::createPeripheral()};
  QLowEnergyAdvertisingData advertisement;
  QLowEnergyService* service = nullptr;
};

BluetoothLE::BluetoothLE() = default;
BluetoothLE::~BluetoothLE() = default;

void BluetoothLE::DeInitialize() {
  central.reset();
  peripheral.reset();
  Tell("closed");
}

// ---- The central.

void BluetoothLE::InitializeCentral() {
  if (!HasAdapter()) return;
  central = std::make_unique<Central>();
  addresses.clear();
  Tell("central");
}

void BluetoothLE::ScanForPeripherals(const QStringList& services) {
  if (!Has(central)) return;
  central->scan = std::make_unique<QBluetoothDeviceDiscoveryAgent>();
  QBluetoothDeviceDiscoveryAgent* scan = central->scan.get();
  connect(scan, &QBluetoothDeviceDiscoveryAgent::errorOccurred, this, [scan] { Refuse(scan->errorString()); });
  connect(scan, &QBluetoothDeviceDiscoveryAgent::deviceDiscovered, this, [this, services](const QBluetoothDeviceInfo& device) {
    const QString address = BleAddress(device);
    if (addresses.contains(address) || !OffersAny(device.serviceUuids(), services)) return;
    addresses << address;
    central->devices[address] = device;
    Tell("found " + address + ' ' + device.name());
  });
  scan->start(QBluetoothDeviceDiscoveryAgent::LowEnergyMethod);
}

// Qt knows of no connection but its own.
void BluetoothLE::RetrieveConnected(const QStringList& services) {
  if (!Has(central)) return;
  const bool isListed = central->link && OffersAny(central->link->services(), services);
  Tell("connected devices: " + (isListed ? central->linkAddress : "none"));
}

void BluetoothLE::StopScan() {
  if (Has(central)) central->scan.reset();
}

void BluetoothLE::Connect(const QString& address) {
  if (!Has(central) || !central->devices.contains(address)) return;
  central->link.reset(QLowEnergyController::createCentral(central->devices[address]));
  central->linkAddress = address;
  QLowEnergyController* link = central->link.get();
  Watch(link);
  connect(link, &QLowEnergyController::connected, link, &QLowEnergyController::discoverServices);
  connect(link, &QLowEnergyController::discoveryFinished, this, [this, address] { DiscoverServices(address); });
  link->connectToDevice();
}

void BluetoothLE::DiscoverServices(const QString& address) {
  for (const QBluetoothUuid& id : central->link->services()) {
    QLowEnergyService* service = central->link->createServiceObject(id, central->link.get());
    if (!service) continue;
    Watch(service);
    connect(service, &QLowEnergyService::stateChanged, this, [=, this](QLowEnergyService::ServiceState state) {
      if (state != QLowEnergyService::RemoteServiceDiscovered) return;
      for (const QLowEnergyCharacteristic& found : service->characteristics())
        emit CharacteristicFound(address, id.toString(QUuid::WithoutBraces), found.uuid().toString(QUuid::WithoutBraces));
    });
    service->discoverDetails(QLowEnergyService::SkipValueDiscovery);  // on iOS it has to be FullDiscovery: see BleConnection
  }
}

void BluetoothLE::Disconnect(const QString& address) {
  if (Has(central) && central->linkAddress == address) central->link->disconnectFromDevice();
}

void BluetoothLE::ReadCharacteristic(const QString& service, const QString& characteristic) {
  if (Has(central)) central->With(service, characteristic, [](auto& of, const auto& found) { of.readCharacteristic(found); });
}

void BluetoothLE::WriteCharacteristic(const QString& service, const QString& characteristic, const QByteArray& data) {
  if (Has(central))
    central->With(service, characteristic, [&](auto& of, const auto& found) { of.writeCharacteristic(found, data); });
}

void BluetoothLE::Subscribe(const QString& service, const QString& characteristic, bool isOn) {
  if (!Has(central)) return;
  central->With(service, characteristic, [isOn](auto& of, const auto& found) {
    of.writeDescriptor(found.clientCharacteristicConfiguration(),
                       isOn ? QLowEnergyCharacteristic::CCCDEnableNotification : QLowEnergyCharacteristic::CCCDDisable);
  });
}

// ---- The peripheral.

void BluetoothLE::InitializePeripheral() {
  if (!HasAdapter()) return;
  peripheral = std::make_unique<Peripheral>();
  Watch(peripheral->link.get());
  Tell("peripheral");
}

void BluetoothLE::CreateService(const QString& deviceName, const QString& service, const QString& characteristic,
                                int properties) {
  if (!Has(peripheral)) return;
  QLowEnergyCharacteristicData value;
  value.setUuid(BleUuid(characteristic));
  value.setProperties(QLowEnergyCharacteristic::PropertyTypes(properties));
  value.setValueLength(0, longestValue);
  value.addDescriptor({QBluetoothUuid::DescriptorType::ClientCharacteristicConfiguration, QLowEnergyCharacteristic::CCCDDisable});
  QLowEnergyServiceData offered;
  offered.setType(QLowEnergyServiceData::ServiceTypePrimary);
  offered.setUuid(BleUuid(service));
  offered.addCharacteristic(value);

  peripheral->advertisement.setDiscoverability(QLowEnergyAdvertisingData::DiscoverabilityGeneral);
  peripheral->advertisement.setLocalName(deviceName);
  peripheral->advertisement.setServices({offered.uuid()});
  peripheral->service = peripheral->link->addService(offered, peripheral->link.get());
  peripheral->service ? Watch(peripheral->service) : Refuse("the service can't be added");
}

void BluetoothLE::StartAdvertising() {
  if (Has(peripheral)) peripheral->link->startAdvertising({}, peripheral->advertisement, peripheral->advertisement);
}

void BluetoothLE::StopAdvertising() {
  if (Has(peripheral)) peripheral->link->stopAdvertising();
}

void BluetoothLE::UpdateCharacteristicValue(const QString& characteristic, const QByteArray& data) {
  Tell("value " + IBLEController::HexText(data));
  if (!Has(peripheral)) return;
  if (!peripheral->service) return Refuse("there is no service yet");
  peripheral->service->writeCharacteristic(peripheral->service->characteristic(BleUuid(characteristic)), data);
}
