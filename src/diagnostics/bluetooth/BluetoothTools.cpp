/*
 * Turns presses into Bluetooth calls for three test pages. The simulator page sends short text
 * commands through BLEController, the signal page asks the driver for strength and id, and
 * TestScript drives its own BluetoothLE object as central or as peripheral. Strength and found
 * characteristics come back by signals, which are logged or gathered in records and listed by
 * Records(). TestScript reads the service and characteristic ids from the page's two fields at
 * each press.
 */
#include "diagnostics/bluetooth/BluetoothTools.h"
#include "engine/bluetooth/BLEController.h"

// ---- The module's simulator.

void Test_BLEModule_Simulator::ListControls() {
  Group("The module answers", 2);
  Command("Response_Pooling_GBX_ON", "Dadu Dod on", "01");
  Command("Response_Pooling_GBX_OFF", "Dadu Dod off", "02");
  Command("Response_Cmd_Index_OK", "Index OK", "03");
  Command("Response_Cmd_Index_Error", "Index error", "04");
  Command("Send_Cmd_Packet", "Command packet", "05");

  Group("The app's polling period", 4);
  // The text after the underscore is the value itself: 500 is sent as 10_500. The groups further
  // down do the same with 20_ and 30_.
  for (const QString period : {"100", "200", "300", "500", "1000", "2000", "5000", "10000"})
    Command("Set_APP_Poolling_" + period, period, "10_" + period);

  Group("The app's mode", 2);
  // isResponseMode is empty until one of the two is pressed, and an empty optional equals neither
  // true nor false, so at first neither switch is on.
  for (const bool responds : {true, false})
    Switch(
        responds ? "Set_APP_ResponseMode" : "Set_APP_NoResponseMode", responds ? "Response" : "No response",
        [this, responds] { return isResponseMode == responds; },
        [this, responds] {
          BLEController::Command(responds ? "11" : "12");
          isResponseMode = responds;
        });

  Group("Interval between command packets", 6);
  for (const QString interval : {"10", "50", "100", "200", "300", "500"})
    Command("Set_APP_SendCmdPacketInterval_" + interval, interval, "20_" + interval);

  Group("Resends before it disconnects", 3);
  for (const QString count : {"05", "10", "50"})
    Command("Set_APP_Re_Send_Count_" + count + "_to_Discennect_", count, "30_" + count);
}

void Test_BLEModule_Simulator::Command(const QString& name, const QString& text, const QString& message) {
  Button(name, text, [message] { BLEController::Command(message); });
}

// ---- Signal and id.

void TestRSSI_UUID::ListControls() {
  IBLEController* driver = &BLEController::Inst()->Controller();
  Group("", 2);
  // The strength comes by the signal connected below, while the id is returned by the call itself.
  Button("GetRSSI", "Signal strength", [driver] { driver->GetRSSI(); });
  Button("GetUUID", "Device id", [driver] { qInfo().noquote() << "GetUUID :" << driver->GetUUID(); });
  connect(driver, &IBLEController::DidReadRSSI, this,
          [](const QString& strength) { qInfo().noquote() << "OnBleDidReadRSSI :" << strength; });
}

// ---- General Bluetooth.

void TestScript::ListControls() {
  constexpr int dataSize = 64;
  data.resize(dataSize);
  std::iota(data.begin(), data.end(), 0);

  Group("", 3);
  Field("serviceUUID", "Service", "1851");
  Field("characteristicUUID", "Characteristic", "2AFA");
  Button("DeInitialize", "DeInitialize", [this] { bluetooth.DeInitialize(); });
  ListCentral();
  ListPeripheral();

  Group("", 1);
  ReadOut("Devices", "Found", [this] { return Records(); });
  connect(&bluetooth, &BluetoothLE::CharacteristicFound, this,
          [this](const QString& address, const QString& service, const QString& id) {
            records.AddCharacteristic(address, service, id);
            Refresh();
          });
}

void TestScript::ListCentral() {
  Group("Central", 2);
  Button("InitializeCentral", "Initialize Central", [this] {
    // Drops what was found earlier, so that the list holds only what is found from here on.
    records.Clear();
    bluetooth.InitializeCentral();
  });
  Button("RetrieveConnected", "Retrieve Connected", [this] { bluetooth.RetrieveConnected({ServiceId()}); });
  // Scans for whatever id the Service field holds, which is 1851 until it is edited.
  Button("ScanFor1851", "Scan for 1851", [this] { bluetooth.ScanForPeripherals({ServiceId()}); });
  Button("ScanForAny", "Scan for Any", [this] { bluetooth.ScanForPeripherals({}); });
  DeviceButton("Connect", "Connect", [this](const QString& address) { bluetooth.Connect(address); });
  DeviceButton("Disconnect", "Disconnect", [this](const QString& address) { bluetooth.Disconnect(address); });
  // The address is not needed here, but DeviceButton still holds the call back until a device was
  // found.
  DeviceButton("ReadCharacteristic", "Read Characteristic",
               [this](auto) { bluetooth.ReadCharacteristic(ServiceId(), CharacteristicId()); });
  DeviceButton("WriteCharacteristic", "Write Characteristic",
               [this](auto) { bluetooth.WriteCharacteristic(ServiceId(), CharacteristicId(), data); });
  DeviceButton("SubscribeCharacteristic", "Subscribe Characteristic",
               [this](auto) { bluetooth.Subscribe(ServiceId(), CharacteristicId(), true); });
  DeviceButton("UnSubscribeCharacteristic", "UnSubscribe Characteristic",
               [this](auto) { bluetooth.Subscribe(ServiceId(), CharacteristicId(), false); });
  // Not a DeviceButton, as a scan may have to stop before it has found a device.
  Button("StopScan", "Stop Scan", [this] { bluetooth.StopScan(); });
}

void TestScript::ListPeripheral() {
  Group("Peripheral", 2);
  Button("InitializePeripheral", "Initialize Peripheral", [this] { bluetooth.InitializePeripheral(); });
  Button("CreateService", "Create Service\nand Characteristic", [this] {
    bluetooth.CreateService("Test Device", ServiceId(), CharacteristicId(),
                            BluetoothLE::Read | BluetoothLE::Write | BluetoothLE::Notify);
  });
  Button("StartAdvertising", "Start Advertising", [this] { bluetooth.StartAdvertising(); });
  Button("StopAdvertising", "Stop Advertising", [this] { bluetooth.StopAdvertising(); });
  Button("UpdateCharacteristicValue", "Update Characteristic Value", [this] {
    // Every byte goes up by one, so each update differs from the last: the first sends 1 to 64.
    // The central's write button sends the same bytes.
    for (char& byte : data) ++byte;
    bluetooth.UpdateCharacteristicValue(CharacteristicId(), data);
  });
}

// It acts on the first device that was found, and does nothing before there is one.
void TestScript::DeviceButton(const QString& name, const QString& text, std::function<void(const QString&)> action) {
  Button(name, text, [this, action] {
    // The list is asked for at the press, so devices found after the page was built count too.
    if (const QStringList found = bluetooth.DiscoveredDeviceList(); !found.isEmpty()) action(found.first());
  });
}

// One line for each id, indented two spaces a level: a device, its services, their
// characteristics. A device without services still gets its line.
QString TestScript::Records() const {
  QStringList lines;
  for (const BluetoothDeviceInfomation& device : records.Devices) {
    lines << device.Id;
    for (const BluetoothServiceInfomation& service : device.Services) {
      lines << "  " + service.Id;
      for (const BluetoothCharacteristicInfomation& characteristic : service.Characteristics) lines << "    " + characteristic.Id;
    }
  }
  return lines.join('\n');
}
