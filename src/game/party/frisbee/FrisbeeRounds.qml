pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The thrower's rounds, seven at a time: a frisbee for a hit, a cross for a miss.
Item {
  id: board
  required property GameScreenState screen
  property color player
  readonly property int first: 7 * Math.floor(Math.max(0, screen.round - 1) / 7)
  Layout.fillWidth: true
  Layout.preferredHeight: 104 * Theme.unit

  Repeater {
    model: Math.min(7, board.screen.roundLimit)
    Rectangle {
      id: cell
      required property int index
      readonly property int round: board.first + index
      readonly property bool isLit: round + 1 === board.screen.round
      objectName: "round" + (round + 1)
      x: index * (width + Theme.wire)
      width: (board.width + Theme.wire) / 7 - Theme.wire
      height: board.height
      color: isLit ? Theme.lamp : Theme.field

      Figures {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.14 * parent.height
        size: 0.3 * parent.height
        room: 0.8 * parent.width
        text: "R" + (cell.round + 1)
        color: cell.isLit ? Theme.ink : Theme.quiet
      }
      Repeater {
        model: 3
        Item {
          id: dart
          required property int index
          readonly property int mark: board.screen.roundMarks[3 * cell.round + index] ?? -1
          x: cell.width / 2 + (1.1 * (index - 1) - 0.5) * width
          y: 0.72 * cell.height - height / 2
          width: Math.min(0.28 * cell.width, 0.32 * cell.height)
          height: width

          Rectangle {
            objectName: "hit" + dart.index
            visible: dart.mark > 0
            anchors.fill: parent
            radius: width / 2
            color: "transparent"
            border.width: 0.32 * width
            border.color: cell.isLit ? Theme.ink : board.player
          }
          Mark {
            objectName: "miss" + dart.index
            visible: dart.mark === 0
            anchors.centerIn: parent
            width: 1.15 * parent.width
            hits: 2
            player: cell.isLit ? Theme.ink : Theme.quiet
          }
        }
      }
    }
  }
}
