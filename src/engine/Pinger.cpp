#include "engine/Pinger.h"
#include <arpa/inet.h>
#include <netinet/ip_icmp.h>
#include <unistd.h>
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QSocketNotifier>

namespace {

// A phone lets every app have the first kind; a desktop may give only root the second.
int OpenSocket() {
  for (const int kind : {SOCK_DGRAM, SOCK_RAW})
    if (const int opened = socket(AF_INET, kind | SOCK_NONBLOCK | SOCK_CLOEXEC, IPPROTO_ICMP); opened >= 0) return opened;
  return -1;
}

icmphdr EchoRequest(quint16 sequence) {
  const quint32 sum = (ICMP_ECHO << 8) + sequence;
  return {.type = ICMP_ECHO, .checksum = htons(~(sum + (sum >> 16))), .un = {.echo = {.sequence = htons(sequence)}}};
}

// The reply has no data, so it is the packet's end, whether or not the socket leaves the IP header before it.
bool ReadsReply(int socket, quint16 sequence) {
  char packet[128];
  icmphdr reply;
  const ssize_t size = recv(socket, packet, sizeof packet, 0);
  if (size < ssize_t(sizeof reply)) return false;
  memcpy(&reply, packet + size - sizeof reply, sizeof reply);
  return reply.type == ICMP_ECHOREPLY && reply.un.echo.sequence == htons(sequence);
}

}  // namespace

bool Pinger::Ping(const QString& address, std::function<void(int milliseconds)> answered) {
  delete listener;
  sockaddr_in host = {.sin_family = AF_INET};
  const int opened = inet_pton(AF_INET, qPrintable(address), &host.sin_addr) == 1 ? OpenSocket() : -1;
  if (opened < 0) return false;

  auto* notifier = new QSocketNotifier(opened, QSocketNotifier::Read, qApp);
  listener = notifier;
  QElapsedTimer sinceSent;
  sinceSent.start();
  QObject::connect(notifier, &QObject::destroyed, [opened] { close(opened); });
  QObject::connect(notifier, &QSocketNotifier::activated, [=, asked = ++sequence] {
    if (!ReadsReply(opened, asked)) return;
    notifier->setEnabled(false);
    notifier->deleteLater();
    answered(int(sinceSent.elapsed()));
  });
  const icmphdr request = EchoRequest(sequence);
  return connect(opened, reinterpret_cast<sockaddr*>(&host), sizeof host) == 0 && send(opened, &request, sizeof request, 0) > 0;
}
