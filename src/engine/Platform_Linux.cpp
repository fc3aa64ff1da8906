#include <malloc.h>
#include <unistd.h>
#include <QDBusConnection>
#include <QDBusConnectionInterface>
#include <QDBusPendingReply>
#include <QDBusServiceWatcher>
#include <QDir>
#include <QNetworkInterface>
#include <QQuickWindow>
#include <QThread>
#include "engine/Platform.h"

static const QString bluetoothService = QStringLiteral("org.bluez");

static QString ReadText(const QString& path) {
  QFile file(path);
  return file.open(QFile::ReadOnly) ? QString::fromUtf8(file.readAll()).trimmed() : QString();
}

static QString Processor() {
  const QString line = ReadText("/proc/cpuinfo").split('\n').filter("model name").value(0);
  return line.isEmpty() ? QSysInfo::currentCpuArchitecture() : line.section(':', 1).trimmed();
}

static QString Graphics() {
  switch (QQuickWindow::graphicsApi()) {
    case QSGRendererInterface::OpenGL: return "OpenGL";
    case QSGRendererInterface::Vulkan: return "Vulkan";
    default: return "Software";
  }
}

static void ReadBattery(DeviceFacts& facts) {
  static const QHash<QString, BatteryStatus> statuses = {{"Charging", BatteryStatus::Charging},
                                                         {"Discharging", BatteryStatus::Discharging},
                                                         {"Not charging", BatteryStatus::NotCharging},
                                                         {"Full", BatteryStatus::Full}};
  const QString battery = QDir("/sys/class/power_supply", "BAT*").entryInfoList().value(0).filePath();
  facts.batteryLevel = battery.isEmpty() ? -1 : ReadText(battery + "/capacity").toInt() / 100.0;
  facts.batteryStatus = statuses.value(ReadText(battery + "/status"), BatteryStatus::Unknown);
}

DeviceFacts Platform::Facts() {
  const QString model = ReadText("/sys/class/dmi/id/product_name");
  DeviceFacts facts = {.language = Language(),
                       .model = model.isEmpty() ? "PC" : model,
                       .name = QSysInfo::machineHostName(),
                       .system = QSysInfo::prettyProductName(),
                       .processor = Processor(),
                       .processorCount = QThread::idealThreadCount(),
                       .memoryMegabytes = int(qint64(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE) >> 20),
                       .graphics = Graphics(),
                       .reachability = Network(),
                       .isLocationOn = IsLocationOn()};
  ReadBattery(facts);
  return facts;
}

bool Platform::HasBluetoothService() {
  const QDBusConnectionInterface* bus = QDBusConnection::systemBus().interface();
  return bus && bus->isServiceRegistered(bluetoothService);
}

void Platform::OnBluetoothServiceGone(QObject* listener, std::function<void()> then) {
  const auto* watcher =
      new QDBusServiceWatcher(bluetoothService, QDBusConnection::systemBus(), QDBusServiceWatcher::WatchForOwnerChange, listener);
  QObject::connect(watcher, &QDBusServiceWatcher::serviceOwnerChanged, listener,
                   [then = std::move(then)](const QString&, const QString& oldOwner) {
                     if (!oldOwner.isEmpty()) then();
                   });
}

// A plain "zh" names no script, and a QLocale would guess one.
QLocale Platform::Language() {
  const QString tag = QLocale::system().uiLanguages().value(0, "en");
  return tag == "zh" ? QLocale::c() : QLocale(tag);
}

Reachability Platform::Network() {
  auto best = Reachability::NotReachable;
  for (const QNetworkInterface& link : QNetworkInterface::allInterfaces()) {
    const auto addresses = link.addressEntries();
    if (!link.flags().testFlag(QNetworkInterface::IsRunning) ||
        std::ranges::none_of(addresses, [](auto& entry) { return entry.ip().isGlobal(); }))
      continue;
    best = std::max(best, link.name().startsWith("ww") ? Reachability::ViaCarrierData : Reachability::ViaLocalNetwork);
  }
  return best;
}

// Only phones tie the search for Bluetooth devices to the location service.
bool Platform::IsLocationOn() { return true; }

void Platform::Vibrate() {}  // a desktop has no motor

void Platform::ShowHomeScreen() {}  // only Android lets an app ask for it

void Platform::ReturnFreedMemory() { malloc_trim(0); }

// The desktop keeps the screen on for as long as the connection that has asked for it lasts.
void Platform::KeepAwake(bool awake) {
  const QString connection = "awake", service = "org.freedesktop.ScreenSaver";
  if (!awake) return QDBusConnection::disconnectFromBus(connection);
  if (qEnvironmentVariableIsEmpty("DBUS_SESSION_BUS_ADDRESS")) return;
  auto inhibit = QDBusMessage::createMethodCall(service, "/org/freedesktop/ScreenSaver", service, "Inhibit");
  QDBusConnection::connectToBus(QDBusConnection::SessionBus, connection)
      .asyncCall(inhibit << "darts"
                         << "A game is on");
}
