#include "engine/bluetooth/BleConnection.h"
#include "engine/Platform.h"

namespace {

constexpr int smallestMtu = 23;
constexpr int writeHeaderSize = 3;

// What any device may have: its name, its battery and the like.
bool IsCommon(const QBluetoothUuid& service) {
  bool isShortForm = false;
  const quint16 id = service.toUInt16(&isShortForm);
  return isShortForm && id >= 0x1800 && id <= 0x180f;
}

bool Matches(const QString& wanted, const QBluetoothUuid& id) { return wanted.isEmpty() || id == BleUuid(wanted); }

QList<QLowEnergyCharacteristic> ThoseThatCan(const QLowEnergyService& service, QLowEnergyCharacteristic::PropertyTypes anyOf,
                                             const QString& wanted) {
  QList<QLowEnergyCharacteristic> found = service.characteristics();
  found.removeIf([&](const auto& candidate) { return !(candidate.properties() & anyOf) || !Matches(wanted, candidate.uuid()); });
  return found;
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
  connect(controller, &QLowEnergyController::discoveryFinished, this, &BleConnection::ReadServices);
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
  if (!outgoing.service) return emit WriteFailed();
  const bool isAnswered = outgoing.characteristic.properties().testFlag(QLowEnergyCharacteristic::Write);
  const auto mode = isAnswered ? QLowEnergyService::WriteWithResponse : QLowEnergyService::WriteWithoutResponse;
  const int size = qMax(controller->mtu(), smallestMtu) - writeHeaderSize;
  for (qsizetype at = 0; at < data.size(); at += size)
    outgoing.service->writeCharacteristic(outgoing.characteristic, data.mid(at, size), mode);
}

// All of them before anything is switched on: Qt never ends the reading of a service while a request waits.
void BleConnection::ReadServices() {
  for (const QBluetoothUuid& id : controller->services())
    if (channel.service.isEmpty() ? !IsCommon(id) : Matches(channel.service, id))
      services << controller->createServiceObject(id, this);
  if (services.isEmpty()) return Subscribe();
  unread = services;
  for (QLowEnergyService* service : std::as_const(services)) {
    connect(service, &QLowEnergyService::errorOccurred, this, [=, this](auto error) { OnServiceError(service, error); });
    connect(service, &QLowEnergyService::characteristicChanged, this, [=, this](const auto& speaker, const QByteArray& data) {
      Hear({service, speaker}, data);
    });
    connect(service, &QLowEnergyService::descriptorWritten, this, [this] {
      Open();
      SwitchOnNext();
    });
    connect(service, &QLowEnergyService::stateChanged, this, [=, this](QLowEnergyService::ServiceState now) {
      const bool isOver = now != QLowEnergyService::RemoteServiceDiscovering;  // one that can't be read keeps nobody waiting
      if (isOver && unread.removeOne(service) && unread.isEmpty()) Subscribe();
    });
    // On iOS this finds no descriptors: who builds for it needs FullDiscovery.
    service->discoverDetails(QLowEnergyService::SkipValueDiscovery);
  }
}

void BleConnection::Subscribe() {
  for (QLowEnergyService* service : std::as_const(services)) {
    if (!outgoing.service) WriteTo(service);
    for (const auto& reporter : ThoseThatCan(*service, QLowEnergyCharacteristic::Notify, channel.notifyCharacteristic))
      others << Port{service, reporter};
  }
  if (others.isEmpty()) return End("The device has no service that notifies");
  std::ranges::stable_partition(others, [this](const Port& reporter) { return WritableOf(*reporter.service).isValid(); });
  likeliest = others.takeFirst();
  WriteTo(likeliest.service);
  SwitchOn(likeliest);
}

void BleConnection::SwitchOn(const Port& reporter) {
  reporter.service->writeDescriptor(reporter.characteristic.clientCharacteristicConfiguration(),
                                    QLowEnergyCharacteristic::CCCDEnableNotification);
}

// One at a time, as what is written meanwhile has to wait.
void BleConnection::SwitchOnNext() {
  if (state == State::Open && !hasLikeliestSpoken && !others.isEmpty()) SwitchOn(others.takeFirst());
}

void BleConnection::Open() {
  if (state != State::Opening) return;
  state = State::Open;
  emit Opened();
}

void BleConnection::Hear(const Port& speaker, const QByteArray& data) {
  const bool isLikeliest = speaker.characteristic == likeliest.characteristic;
  if (isLikeliest) Open();  // a dart may overtake the answer to "notifications on"
  if (state != State::Open || (hasLikeliestSpoken && !isLikeliest)) return;
  hasLikeliestSpoken = isLikeliest;
  WriteTo(speaker.service);
  emit Received(data);
}

QLowEnergyCharacteristic BleConnection::WritableOf(const QLowEnergyService& service) const {
  constexpr auto anyWay = QLowEnergyCharacteristic::Write | QLowEnergyCharacteristic::WriteNoResponse;
  return ThoseThatCan(service, anyWay, channel.writeCharacteristic).value(0);
}

void BleConnection::WriteTo(QLowEnergyService* service) {
  if (const auto writable = WritableOf(*service); writable.isValid()) outgoing = {service, writable};
}

void BleConnection::OnServiceError(const QLowEnergyService* service, QLowEnergyService::ServiceError error) {
  if (state == State::Opening && service == likeliest.service) return End("The device's notifications could not be switched on");
  error == QLowEnergyService::CharacteristicWriteError ? emit WriteFailed() : SwitchOnNext();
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
