pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The marks of all sides, each under its name or live picture, and its score. Children stand above the numbers.
Item {
  id: board
  required property GameScreenState screen
  property alias tappable: table.tappable
  readonly property var sides: Array.from(screen.sides).slice(0, screen.sideCount)
  readonly property real scoreShare: sides.length > 2 ? 0.6 : 0.64  // of a head's height
  readonly property real pictureHeight: sides.some(side => side.live) ? Math.min(table.sideWidth, 0.25 * height) : 0
  readonly property real scoreHead: (sides.length > 2 ? 0.17 : 0.215) * height  // name and score, without pictures
  readonly property real nameHeight: (0.93 - scoreShare) * scoreHead
  readonly property real nameSize: GroupWords.nameSize(sides.map(side => side.name), table.sideWidth - 2 * Theme.wire, Math.max(1, Math.min(Theme.caption, 0.9 * nameHeight)))
  default property alias corner: corner.data
  signal picked(int slot)
  objectName: "cricketBoard"

  Repeater {
    model: board.sides.length
    Rectangle {
      id: head
      required property int index
      readonly property SideState side: board.screen.sides[index]
      readonly property bool isLit: index === board.screen.throwingSide
      readonly property color ink: isLit ? Theme.ink : table.players[index] ?? Theme.quiet
      objectName: "side" + index
      x: table.sideX(index)
      width: table.sideWidth
      height: corner.height
      color: isLit ? Theme.players[side.color] : Theme.out

      FitWords {
        objectName: "name"
        visible: !head.side.live
        x: Theme.wire
        y: head.height - board.scoreHead
        width: head.width - 2 * x
        height: board.nameHeight
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        font.pixelSize: board.nameSize
        text: head.side.isOut ? Texts.isOut : head.side.name
        color: head.ink
      }
      Repeater {
        model: head.side.live ? 1 : 0
        LivePicture {
          width: head.width
          height: board.pictureHeight
          seat: head.side.live
          player: Theme.players[head.side.color]
        }
      }
      Figures {
        objectName: "score"
        anchors.horizontalCenter: parent.horizontalCenter
        y: head.height - (0.06 + board.scoreShare / 2) * board.scoreHead - height / 2
        size: board.scoreShare * board.scoreHead
        room: head.width - Theme.gap
        text: head.side.score
        color: head.ink
      }
    }
  }
  Item {
    id: corner
    x: table.numberX
    width: table.numberWidth
    height: Math.max(board.scoreHead, board.pictureHeight + (board.scoreShare + 0.12) * board.scoreHead)
  }
  CricketTable {
    id: table
    y: corner.height + Theme.wire
    width: board.width
    height: board.height - y
    targets: Array.from(board.screen.targets, target => target < 0 ? "?" : target === 25 ? "BULL" : String(target))
    sealed: Array.from(board.screen.sealedTargets)
    marks: board.sides.map(side => Array.from(side.marks))
    players: board.sides.map(side => side.isOut ? Theme.quiet : Theme.players[side.color])
    thrower: board.screen.throwingSide
    strokes: board.screen.hasStrokeMarks
    onPicked: slot => board.picked(slot)
  }
}
