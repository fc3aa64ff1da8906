#pragma once
#include <QColor>
#include "board/input/TesterServices.h"
#include "diagnostics/boardtest/SensorRun.h"
#include "diagnostics/tools/LineList.h"
#include "engine/Script.h"

class MessageRequest;

// Runs the board test, which proves that every sensor reports its own segment. While it is open it gets all of the board's keys.
class BluetoothDartTarget : public Script, private ReportListener {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QColor, oddInsideColor);  // "odd" are the numbers at odd places from the top, "twin" the others
  FIELD(QColor, oddOutsideColor);
  FIELD(QColor, twinInsideColor);
  FIELD(QColor, twinOutsideColor);
  FIELD(QColor, hitColor);
  FIELD(QColor, blackTarget);
  FIELD(QColor, pointColor);  // a point of the circuit board that is still to come

  STATE(BluetoothDartTarget, int, testMode);
  STATE(BluetoothDartTarget, QVariantMap, colors);           // by Board's names for the fields, and "MISS", "BACK", "OK"
  STATE(BluetoothDartTarget, QStringList, reportedNumbers);  // also by a wrong report
  STATE(BluetoothDartTarget, int, toGo);
  STATE(BluetoothDartTarget, int, darts);
  STATE(BluetoothDartTarget, int, total);
  STATE(BluetoothDartTarget, bool, isEnded);

  // The last report, for a moment.
  STATE(BluetoothDartTarget, QString, report);  // "T20", "BULL", "MISS", "STUCK"
  STATE(BluetoothDartTarget, QString, ring);    // "TRIPLE"; empty for a key
  STATE(BluetoothDartTarget, QString, number);
  STATE(BluetoothDartTarget, QString, score);  // if it was counted
  STATE(BluetoothDartTarget, bool, isRight);

  STATE(BluetoothDartTarget, QString, signalText);
  Q_PROPERTY(LineList* messageLog READ MessageLog CONSTANT)

public:
  LineList* MessageLog() { return &messageLog; }

  Q_INVOKABLE void SelectMode(int mode);
  Q_INVOKABLE void ClearFraction();
  Q_INVOKABLE void BluetoothConnection();
  Q_INVOKABLE void BluetoothDisconnect();
  Q_INVOKABLE void Leave();

private:
  void Wake() override;
  void Start() override;
  bool IsListening() const override { return true; }
  void OnHit(const KeyMap& map, const QString& stockCode) override;
  void OnHitKey(const KeyMap* stuck, const QString& stockCode) override;

  void ShowReport(const QString& name, const QString& ringName = {}, const QString& value = {});
  void ShowRun();
  QColor ColorOf(const KeyMap& key) const;
  void AddToLog(const KeyMap& map, const QString& name, const QString& outcome, const QString& stockCode);
  void ShowStockWindow(const KeyMap& stuck, const QString& name, const QString& stockCode);
  void Complete();

  void FollowLink();
  void setRSSI();
  void _ReadRSSI(const QString& strength);

  SensorRun run;
  LineList messageLog;
  std::shared_ptr<MessageRequest> msgBox_ble_Dock;
  QPropertyNotifier linkChanges;
  bool BLEstart = false;  // a run was started for this connection
};
