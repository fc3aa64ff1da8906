#pragma once
#include "engine/Script.h"

struct BoardPacket;
struct KeyMap;

// The codec of the boards that speak in packets.
class KitePacketController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(KitePacketController);

public:
  static constexpr int shortReportSize = 4;

  bool isEnable = false;  // packet mode: the connected board speaks in packets

  // Answers the key that the notification carried: none for a status, a repeat or a damaged packet.
  const KeyMap* OnRecvPacket(const QByteArray& bytes);
  static const KeyMap* ShortReportKey(const QByteArray& bytes);

  // Frames of 8 bytes; more than fit into one packet go in several.
  void SendAppData_GameBox(const QByteArray& data) { SendFrames(Request::GameBox, data); }
  void SendAppData_Led(const QByteArray& data) { SendFrames(Request::Led, data); }
  void SendLightFrame(const QByteArray& lights);  // at most 148 bytes

  void SendAppData_sensitivity(quint8 value) { Send(Request::Sensitivity, QByteArray(1, char(value))); }
  void SendAppData_reactionTime(quint8 value) { Send(Request::ReactionTime, QByteArray(1, char(value))); }
  void SendAppData_getBatteryLevel() { Send(Request::BatteryLevel); }
  void SendAppData_getDartModel() { Send(Request::DartModel); }
  void SendAppData_getFirwireVerson() { Send(Request::FirmwareVersion); }
  void SendAppData_getGameLog() { Send(Request::GameLog); }

signals:
  void DataToSend(const QByteArray& bytes);
  void OnRecvGameBox();
  void OnRecvDartModel(int model);
  void OnRecvGameLog(const QByteArray& log);
  void OnRecvBattery(int level);
  void OnRecvFirwire(const QString& version);

private:
  enum class Request : quint8 { Led, GameBox, Sensitivity, ReactionTime, BatteryLevel, DartModel, FirmwareVersion, GameLog };

  void Send(Request request, const QByteArray& payload = {}, int uncounted = 0);
  void SendFrames(Request request, const QByteArray& data);
  void ReportStatus(const BoardPacket& packet);

  QByteArray prePacket;
  quint32 app2ble_index = 0;
};
