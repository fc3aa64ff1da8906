#include "engine/bluetooth/BleConnection.h"
#include "engine/Platform.h"

namespace {

constexpr int smallestMtu = 23;
constexpr int writeHeaderSize = 3;

bool Matches(const QString& wanted, const QBluetoothUuid& id) { return wanted.isEmpty() || id == BleUuid(wanted); }

QLowEnergyCharacteristic FirstThatCan(const QLowEnergyService& service, QLowEnergyCharacteristic::PropertyTypes anyOf,
                                      const QString& wanted) {
  for (const QLowEnergyCharacteristic& candidate : service.characteristics())
    if (candidate.properties() & anyOf && Matches(wanted, candidate.uuid())) return candidate;
  return {};
}

}  // namespace

QBluetoothUuid BleUuid(const QString& id) {
  bool isShortForm = false;
  const quint16 shortId = id.toUShort(&isShortForm, 16);
  return isShortForm ? QBluetoothUuid(shortId) : QBluetoothUuid(id);
}

// Some systems keep the address to themselves.
QString BleAddress(const QBluetoothDeviceInfo& device) {
  return device.address().isNull() ? device.deviceUuid().toString(QUuid::WithoutBraces) : device.address().toString();
}

BleConnection::BleConnection(const QBluetoothDeviceInfo& device, BleChannel wanted)
    : channel(std::move(wanted)), controller(QLowEnergyController::createCentral(device, this)) {
  connect(controller, &QLowEnergyController::connected, controller, &QLowEnergyController::discoverServices);
  connect(controller, &QLowEnergyController::discoveryFinished, this, [this] {
    untriedServices = controller->services();
    untriedServices.removeIf([this](const QBluetoothUuid& id) { return !Matches(channel.service, id); });
    TryNextService();
  });
  connect(controller, &QLowEnergyController::disconnected, this, [this] { End("The device hung up"); });
  connect(controller, &QLowEnergyController::errorOccurred, this, [this] { End(controller->errorString()); });
  connect(&adapter, &QBluetoothLocalDevice::hostModeStateChanged, this, [this](QBluetoothLocalDevice::HostMode mode) {
    if (mode == QBluetoothLocalDevice::HostPoweredOff) CutOff("Bluetooth was switched off");
  });
  Platform::OnBluetoothServiceGone(this, [this] { CutOff("The Bluetooth service has gone"); });
  // It can fail at once, and nobody listens yet.
  QMetaObject::invokeMethod(controller, &QLowEnergyController::connectToDevice, Qt::QueuedConnection);
}

BleConnection::~BleConnection() {
  state = State::Ended;
  controller->disconnectFromDevice();
}

void BleConnection::Write(const QByteArray& data) {
  const bool isAnswered = outgoing.properties().testFlag(QLowEnergyCharacteristic::Write);
  const auto mode = isAnswered ? QLowEnergyService::WriteWithResponse : QLowEnergyService::WriteWithoutResponse;
  const int size = qMax(controller->mtu(), smallestMtu) - writeHeaderSize;
  for (qsizetype at = 0; at < data.size(); at += size) service->writeCharacteristic(outgoing, data.mid(at, size), mode);
}

void BleConnection::TryNextService() {
  if (service) service->deleteLater();
  service = untriedServices.isEmpty() ? nullptr : controller->createServiceObject(untriedServices.takeFirst(), this);
  if (!service) return End("The device has no service that both notifies and can be written to");
  connect(service, &QLowEnergyService::errorOccurred, this, &BleConnection::OnServiceError);
  connect(service, &QLowEnergyService::stateChanged, this, [this](QLowEnergyService::ServiceState now) {
    if (now == QLowEnergyService::RemoteServiceDiscovered) Subscribe();
  });
  service->discoverDetails(QLowEnergyService::SkipValueDiscovery);
}

void BleConnection::Subscribe() {
  const auto incoming = FirstThatCan(*service, QLowEnergyCharacteristic::Notify, channel.notifyCharacteristic);
  outgoing = FirstThatCan(*service, QLowEnergyCharacteristic::Write | QLowEnergyCharacteristic::WriteNoResponse,
                          channel.writeCharacteristic);
  if (!incoming.isValid() || !outgoing.isValid()) return TryNextService();

  connect(service, &QLowEnergyService::characteristicChanged, this,
          [this](const QLowEnergyCharacteristic&, const QByteArray& data) { emit Received(data); });
  connect(service, &QLowEnergyService::descriptorWritten, this, [this] {
    if (state != State::Opening) return;
    state = State::Open;
    emit Opened();
  });
  service->writeDescriptor(incoming.clientCharacteristicConfiguration(), QLowEnergyCharacteristic::CCCDEnableNotification);
}

void BleConnection::OnServiceError(QLowEnergyService::ServiceError error) {
  if (state == State::Opening) return End("The device's notifications could not be switched on");
  if (error == QLowEnergyService::CharacteristicWriteError) emit WriteFailed();
}

void BleConnection::End(const QString& reason) {
  if (state == State::Opening) {
    state = State::Failed;
    emit Failed(reason);
  } else if (state == State::Open) {
    state = State::Ended;
    emit Lost();
  }
}

// The word of it may come after the connection has ended by it.
void BleConnection::CutOff(const QString& reason) {
  wasCutOff = true;
  End(reason);
}
