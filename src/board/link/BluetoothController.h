#pragma once
#include "engine/Script.h"
#include "remoting/StageMachine.h"

// Finds the board, connects to it, and starts over whenever the link is lost.
class BluetoothController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BluetoothController);

public:
  enum class Status { CONNECTING, OFFLINE, ONLINE };
  Q_ENUM(Status)

  FIELD(QStringList, devices);  // how the names of our boards begin
  STATE(BluetoothController, QString, gps);

public:
  ~BluetoothController() override;

  void Init() { ToInitial(0); }
  bool HasStarted() const { return next || machine.Current(); }
  bool Check_VYD_BLE_Devices(const QString& deviceName) const;

  // Shows where the phone is and then scans: some phones find nothing before their location service has run.
  Q_INVOKABLE void updateGps();
  Q_INVOKABLE void StopGPS();

  QProperty<Status> ConnectStatus{Status::OFFLINE};

private:
  void Wake() override;
  void SwitchTo(std::shared_ptr<IStage> stage);
  void ToInitial(double pauseSeconds);
  void ToScanPeripherals();
  void ToConnect(const QString& name);
  void ToReceive();
  Steps StartGPS();

  StageMachine machine;
  std::shared_ptr<IStage> next;
};
