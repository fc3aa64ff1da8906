#pragma once
#include <deque>
#include "engine/bluetooth/BLEController.h"

struct KeyMap;

// The driver of the pilot and the tests, with a board behind it. The board's name says how it reports its keys.
class SimulatedBoard : public IBLEController {
public:
  explicit SimulatedBoard(BLEController& controller) : IBLEController(&controller), owner(controller) {}
  static SimulatedBoard& Get();

  void SwitchOn(const QString& boardName, const QString& deviceId = ownId);
  void SwitchOff();
  void DieSilently();               // gone, without the driver saying so
  void SwitchBluetooth(bool isOn);  // on the phone
  bool WasEverOn() const { return wasEverOn; }

  static inline const QString ownId = QStringLiteral("00:11:22:33:44:55");
  static inline const QString neighboursId = QStringLiteral("00:11:22:33:44:01");

  void Press(const KeyMap& key);
  void Notify(const QByteArray& bytes);
  QList<QByteArray> TakeWritten() { return written.mid(std::exchange(taken, written.size())); }  // since the last call
  const QList<QByteArray>& AllWritten() const { return written; }

  // What a test can make go wrong.
  QString adapterState = success;
  QStringList neighbours;  // listed before the board
  bool answersConnect = true;
  QString isLocationOn = "true";
  int packetsToDamage = 0;

  // What the app has asked for.
  int initialisations = 0;
  QStringList connects;
  QStringList commands;
  int reports = 0;

  void InitBLEFramework(const QString& mode) override;
  void ScanForPeripherals() override;
  void KeepTo(const QString& deviceId) override { keptTo = deviceId; }
  QString GetScanMode() const override { return scanMode; }
  QStringList GetListOfDevices() const override { return listed; }
  bool ConnectPeripheralAtIndex(int peripheralIndex) override;
  bool IsDeviceConnected() const override { return isConnected; }
  void SendData(const QByteArray& data) override;
  QString GetUUID() const override { return isConnected ? id : ""; }
  void GetRSSI() override;
  void ReportLog() override;
  QString Log(const QString& tag, const QString& message) override;

private:
  void Answer(std::function<void()> answer);
  void CutLink();
  QStringList InReach() const;
  void FinishScan();
  void SendOldestPacket();

  BLEController& owner;
  QString name;  // empty while it is off
  QString id = ownId;
  QString keptTo;
  QString scanMode;
  QStringList listed;
  QList<QByteArray> written;
  qsizetype taken = 0;
  std::deque<QByteArray> unacknowledged;
  quint32 packetIndex = 0x1000;  // far from the indices of packets written by hand
  bool wasEverOn = false;
  bool isScanning = false;
  bool isConnected = false;
};
