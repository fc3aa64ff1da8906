import QtQuick
import Darts.Ui
import Darts.Board

// What the home screen has of the board link, and a field to type into.
Arena {
  BluetoothInit {}
  Column {
    anchors.fill: parent
    BluetoothSignals {
      width: parent.width
    }
    InputField {
      objectName: "field"
      width: parent.width
    }
  }
}
