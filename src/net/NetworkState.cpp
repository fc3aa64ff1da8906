/*
 * Writes the network's state into GlobalData on waking and, on a real device, again whenever Qt
 * reports a change of reachability. Both go through ReportReachability, which asks ServerStatus
 * anew and ignores what the signal carries.
 */
#include "net/NetworkState.h"
#include <QNetworkInformation>
#include "engine/Device.h"
#include "net/servers/ServerStatus.h"
#include "shell/GlobalData.h"

static void ReportReachability() { NetworkState::onNetState(ServerStatus::isNetworking() ? NetworkState::onLine : "Off Line"); }

void NetworkState::Wake() {
  ReportReachability();
  // Without a loaded backend Qt has no instance to connect to, so the order of this condition
  // matters.
  if (!Device::Get().simulated && QNetworkInformation::loadDefaultBackend())
    connect(QNetworkInformation::instance(), &QNetworkInformation::reachabilityChanged, this, ReportReachability);
}

void NetworkState::onNetState(const QString& state) {
  using enum GlobalData::WiFi_OR_Network_Status;
  const bool isOnline = state == onLine;
  GlobalData::Get().WiFiOrNetworkStatus = isOnline ? Online : Offline;
  qInfo(isOnline ? "The network is there" : "There is no network");
}
