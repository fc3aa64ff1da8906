/*
 * Pings the last address given to DoPing, once a minute, and lets a named timer race the answer.
 * Whichever comes first settles the state.
 */
#include "net/PingMGR.h"
#include "engine/Pinger.h"
#include "engine/Service.h"

namespace {
constexpr double pingInterval = 60;
constexpr double pingTimeout = 2.2;
}  // namespace

void PingMGR::Wake() {
  CallEvery("Ping", pingInterval, [this] { DoPing(resServerIP); });
}

void PingMGR::DoPing(const QString& address) {
  resServerIP = address;
  m_PingResServerState = PingState::PingIng;
  CancelCall("GiveUp");
  CallLater("GiveUp", pingTimeout, [this] {
    m_PingResServerState = PingState::CanNotConnectServer;
    qDebug().noquote() << "Ping" << resServerIP << "has no answer";
  });

  // Each answer carries its ping's number: when ping 2 has started, a late answer to ping 1 finds
  // 1 != 2 and is dropped. One that comes after the timeout fails on the state.
  const auto answered = [this, ping = ++pings](int milliseconds) {
    if (ping != pings || m_PingResServerState != PingState::PingIng) return;
    CancelCall("GiveUp");
    pingTime = milliseconds;
    m_PingResServerState = PingState::PingOK;
    qDebug().noquote() << "Ping" << resServerIP << "OK";
  };
  Service<Pinger>::Get().Ping(address, Bound(answered));
}
