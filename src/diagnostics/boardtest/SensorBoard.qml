pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Diagnostics

// All 82 fields, and the board's three keys in the corners. The rings are wide, so that one dark field is seen from afar.
Item {
  id: sensors
  required property BluetoothDartTarget source

  component Key: Rectangle {
    id: key
    property string text
    width: 2 * Math.round(0.07 * sensors.width)
    height: width
    radius: width / 2
    color: sensors.source.colors[text.toUpperCase()] ?? Theme.field

    Words {
      anchors.centerIn: parent
      text: key.text
      color: key.color.hslLightness > 0.45 ? Theme.ink : Theme.lamp
      font.pixelSize: Math.max(1, 0.29 * key.width)
    }
  }

  Board {
    id: board
    anchors.fill: parent
    roomy: true
    colors: sensors.source.colors
    Component.onCompleted: face.numberColor = "transparent"  // each number has a colour of its own
  }
  Repeater {
    model: board.order

    Figures {
      required property int index
      required property int modelData
      x: sensors.width / 2 + Math.sin(index * Math.PI / 10) * 0.95 * board.radius - width / 2
      y: sensors.height / 2 - Math.cos(index * Math.PI / 10) * 0.95 * board.radius - height / 2
      size: 0.075 * board.radius
      text: modelData
      color: Array.from(sensors.source.reportedNumbers).includes(text) ? Theme.lamp : Theme.quiet
    }
  }
  Key {
    objectName: "Image_button_Back"
    anchors.right: parent.right
    text: "Back"
  }
  Key {
    objectName: "Image_button_Miss"
    anchors.bottom: parent.bottom
    text: "Miss"
  }
  Key {
    objectName: "Image_button_OK"
    anchors.right: parent.right
    anchors.bottom: parent.bottom
    text: "Ok"
  }
  Disc {
    objectName: "SuccessfullyEnded"
    visible: sensors.source.isEnded
    share: 0.545
    scale: visible ? 1 : 0
    color: Theme.arena

    Behavior on scale {
      NumberAnimation {
        duration: Theme.turn
        easing.type: Easing.OutCubic
      }
    }
    LampText {
      action: false
      ink: Theme.lamp
      word: "Passed"
      below: sensors.source.darts + " of " + sensors.source.darts
    }
  }
}
