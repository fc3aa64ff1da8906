import QtQuick
import Darts.Ui

// A field whose value is chosen, not typed: its label, small above the value once there is one, and where a tap leads.
Rectangle {
  id: face
  property string label
  property string text
  property string sign: "↓"
  property bool isDown
  color: !enabled ? Theme.out : isDown ? Theme.fieldPressed : Theme.field

  Column {
    x: Theme.gap
    anchors.verticalCenter: parent.verticalCenter
    width: parent.width - 2 * x - Theme.body
    FitWords {
      visible: text !== ""
      width: parent.width
      text: face.label
      color: Theme.quiet
      font.pixelSize: face.text ? 0.85 * Theme.caption : Theme.caption
    }
    FitWords {
      visible: text !== ""
      width: parent.width
      text: face.text
      color: face.enabled ? Theme.lamp : Theme.quiet
    }
  }
  Words {
    x: parent.width - width - Theme.gap
    anchors.verticalCenter: parent.verticalCenter
    text: face.sign
    color: Theme.quiet
  }
}
