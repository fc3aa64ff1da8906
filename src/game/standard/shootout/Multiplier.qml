import QtQuick
import Darts.Ui

// A multiplier of Shoot Out on its colour: it climbs through seven, three steps each.
Rectangle {
  id: field
  property int value
  property real size  // of its figures
  property bool hasStar
  readonly property string text: "x" + (value || "00")
  readonly property var bands: ["#b985f2", "#7484f5", "#a5e4f7", "#a9e06c", "#fbee7a", "#ffa04d", "#ff5c7c"]
  color: bands[Math.max(0, Math.floor((value - 1) / 3))]

  Row {
    anchors.centerIn: parent
    spacing: 0.08 * field.size

    Figures {
      y: field.size - height
      size: 0.58 * field.size
      text: "x"
      color: Theme.ink
    }
    Figures {
      size: field.size
      text: field.text.slice(1)
      color: Theme.ink
    }
    Drawing {
      objectName: "star"
      visible: field.hasStar
      y: (field.size - height) / 2
      name: "shoot-out-star"
      width: 0.8 * field.size
    }
  }
}
