pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui

// Each dart takes the leftmost ball off the rack. The pale ones count double.
Item {
  id: rack
  property var balls: []  // what each is worth; 0 once it is shot
  readonly property real ball: Math.min(0.18 * Theme.columnWidth, 120 * Theme.unit)
  Layout.fillWidth: true
  Layout.preferredHeight: ball + shelf.height

  Repeater {
    model: 5
    Drawing {
      required property int index
      objectName: "ball" + index
      visible: rack.balls[index] > 0
      x: (index + 0.5) * rack.width / 5 - width / 2
      width: rack.ball
      name: rack.balls[index] > 1 ? "basketball-money" : "basketball"
    }
  }
  Rectangle {
    id: shelf
    y: rack.ball
    width: parent.width
    height: 3 * Theme.wire
    color: Theme.quiet
  }
}
