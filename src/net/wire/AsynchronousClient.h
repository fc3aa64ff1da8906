#pragma once
#include <QObject>
#include "net/wire/FrameReader.h"
#include "net/wire/Packet.h"

class QTcpSocket;

// One TCP connection to a literal address. Whatever the socket reports is handed on with the app's next frame.
class AsynchronousClient : public QObject {
  Q_OBJECT

public:
  static bool IsLiteralAddress(const QString& text);

  ~AsynchronousClient() override { Close(); }

  void Start(const QString& address, int toPort);  // drops a pending attempt; a connection that is up stays
  void Stop(const QString& reason);                // an empty reason: in good order
  void Close();                                    // without a signal
  bool isConnected() const { return isRunning; }
  bool IsConnecting() const { return socket && !hasConnected && !endReason; }

  // Without a connection these are dropped.
  void SendRPC(const QString& methodName, const QJsonObject& params);
  void SendPacket(const Packet& packet);

  FrameReader reader;
  PacketType packetType = PacketType::Data;
  QString ip;
  int port = 11000;
  double lastReceiveTime = 0;    // or when the connection came up
  bool wasFrameTooLong = false;  // that has ended the last connection

signals:
  void onConnected();
  void onDisconnected(const QString& reason);

private:
  void Watch();
  void HandOverSoon();
  void HandOver();

  QTcpSocket* socket = nullptr;
  std::optional<QString> endReason;  // counts after the frames that came before it
  bool hasConnected = false;
  bool isRunning = false;
  bool isHandOverDue = false;
  int iC2S_index = 0;
};
