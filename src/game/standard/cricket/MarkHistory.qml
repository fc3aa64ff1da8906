pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The thrower's marks dart by dart, a page of rounds at a time. The round being played has the lamp's colour.
// It is no Row: a layout would give that the width of its cells, which take theirs from it, without end.
Item {
  id: history
  required property GameScreenState screen
  readonly property int longestPage: 6
  readonly property int page: Math.max(1, Math.min(longestPage, screen.roundLimit || longestPage, Math.floor(Theme.columnWidth / (180 * Theme.unit))))
  readonly property int first: Math.floor((screen.round - 1) / page) * page
  readonly property color player: Theme.players[screen.sides[screen.throwingSide].color]
  readonly property color past: Theme.dim(player, 0.7)
  objectName: "markHistory"
  implicitHeight: 44 * Theme.unit

  Repeater {
    model: history.longestPage  // turning the phone only hides some: the marks of a removed cell would outlive it
    Item {
      id: cell
      required property int index
      readonly property int round: history.first + index
      readonly property bool isLit: round === history.screen.round - 1
      visible: index < history.page && (history.screen.roundLimit === 0 || round < history.screen.roundLimit)
      x: index * history.width / history.page
      height: history.height

      Figures {
        id: number
        objectName: "historyRound" + cell.index
        anchors.verticalCenter: parent.verticalCenter
        size: 0.62 * cell.height
        text: "R" + (cell.round + 1)
        color: cell.isLit ? Theme.lamp : Theme.quiet
      }
      Repeater {
        model: 3
        Mark {
          required property int index
          x: number.width + 0.18 * cell.height + index * (width + 0.18 * cell.height)
          anchors.verticalCenter: parent?.verticalCenter
          width: 2 * Math.round(0.36 * cell.height)
          hits: history.screen.roundMarks[3 * cell.round + index] ?? -1
          thrown: hits >= 0
          strokes: history.screen.hasStrokeMarks
          player: cell.isLit ? Theme.lamp : history.past
        }
      }
    }
  }
}
