import QtQuick
import Darts.Engine
import Darts.Shell
import Darts.Board

// What of this folder lives as long as the app.
Item {
  BluetoothLog {}
  BLEController {
    serviceId: ""
    notifyCharacteristicId: ""
    writeCharacteristicId: ""
  }
  BluetoothController {
    devices: ["Tern", "Rook-2", "Kite", "VYD-BT"]
  }
  BluetoothCommander {}
  BLEControllerEventHandler {}
  BleScanModeController {}
  KitePacketController {}
  BatteryState {}
  KeyboardController {}
  GMToolController {
    id: router
  }
  Shortcut {
    sequences: ["Escape", "Back"]
    autoRepeat: false
    onActivated: router.OnEscape()
  }
  MessageTemplate {
    kind: Messages.BleDisconnect
    view: Component {
      BoardLostBox {}
    }
  }
}
