#pragma once
#include <QObject>

// The driver of the board's Bluetooth link. What takes time is answered by a signal: "Success", or what went wrong.
class IBLEController : public QObject {
  Q_OBJECT
public:
  static inline const QString success = QStringLiteral("Success");
  static inline const QString noAdapter = QStringLiteral("No Bluetooth adapter");
  static inline const QString switchedOff = QStringLiteral("Bluetooth is off");
  static inline const QString commandTag = QStringLiteral("TestCommand");
  static inline const QString traceTag = QStringLiteral("DebugBLE");

  using QObject::QObject;

  // Both give up the connection, also one that is still being made.
  virtual void InitBLEFramework(const QString& scanMode) = 0;
  virtual void ScanForPeripherals() = 0;

  // From the next scan on, only this device is found; empty: any.
  virtual void KeepTo(const QString& /*deviceId*/) {}

  virtual QString GetScanMode() const = 0;           // the one that worked
  virtual QStringList GetListOfDevices() const = 0;  // the names that the last scan found
  virtual bool ConnectPeripheralAtIndex(int peripheralIndex) = 0;
  virtual bool IsDeviceConnected() const = 0;
  virtual void SendData(const QByteArray& data) = 0;
  virtual QString GetUUID() const = 0;
  virtual void GetRSSI() = 0;
  virtual void ReportLog() = 0;  // answered by DidReportLog

  // Under commandTag the message is a command: "ExitAPP", "VersionCode", "isOpenGPS", "OpenGPSSetting", a scan mode.
  virtual QString Log(const QString& tag, const QString& message) = 0;

  static QString HexText(const QByteArray& bytes) { return QString::fromLatin1(bytes.toHex(' ').toUpper()); }  // "54 FF 00"

signals:
  void DidInitialize(const QString& result);
  void DidCompletePeripheralScan(const QString& result);
  void DidConnect(const QString& result);
  void DidDisconnect(const QString& result);
  void DidReceiveData(const QString& hexBytes);
  void DidReadRSSI(const QString& strength);
  void DidReadUUID(const QString& deviceId);
  void DidReadSTATE(const QString& state);
  void GameBoxStateChanged(const QString& state);  // "Connected", or another
  void WriteFailed(const QString& reason);
  void DidReportLog(const QString& log);  // the driver's own, for support
};
