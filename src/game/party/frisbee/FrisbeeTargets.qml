pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui

// The numbers that hit the frisbee, and the bull. While none flies the row is dark.
Rectangle {
  id: row
  property var targets: []
  readonly property real cell: (width + Theme.wire) / (targets.length + 0.6)
  Layout.fillWidth: true
  Layout.preferredHeight: 150 * Theme.unit
  color: targets.length > 0 ? Theme.out : Theme.field

  Repeater {
    model: row.targets.length
    Rectangle {
      id: aim
      required property int index
      readonly property bool isBull: row.targets[index] === 25
      objectName: "target" + index
      x: index * row.cell
      width: (isBull ? 1.6 : 1) * row.cell - Theme.wire
      height: row.height
      color: Theme.lamp

      Figures {
        anchors.centerIn: parent
        size: Math.min(0.7 * row.height, 0.7 * row.cell)
        room: aim.width - Theme.gap / 2
        text: aim.isBull ? "BULL" : row.targets[aim.index] ?? ""
        color: Theme.ink
      }
    }
  }
}
