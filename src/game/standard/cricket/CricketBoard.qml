pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Who has closed what, and below it the points that stand in no lamp, in the same order. Children stand between them.
Item {
  id: board
  required property GameScreenState screen
  readonly property var sides: Array.from(screen.sides).slice(0, screen.sideCount)
  readonly property real pointsY: table.height + (between.height > 0 ? between.height + Theme.gap : 0) + Theme.gap
  readonly property bool isAlone: screen.sideCount === 1 && !screen.isScoreBoard
  readonly property bool isLive: sides.some(side => side.live)
  property int thrower
  default property alias between: between.data
  objectName: "cricketBoard"

  // All changes places in the moment in which the lamp takes the next one's colour.
  Binding on thrower {
    when: board.screen.isScoreBoard || GameWords.isLampOn(board.screen)
    value: board.screen.throwingSide
    restoreMode: Binding.RestoreNone
    delayed: true  // the next player may be shown before he is called
  }
  CricketTable {
    id: table
    width: board.width
    room: board.height
    targets: Array.from(board.screen.targets, target => target < 0 ? "?" : target === 25 ? "BULL" : String(target))
    endsInBull: board.screen.hidesTargets || board.screen.targets[6] === 25
    // Who is out neither closes a number nor is scored on.
    sealed: Array.from(board.screen.sealedTargets, (isSealed, slot) => isSealed || board.sides.every(side => side.isOut || side.marks[slot] > 2))
    marks: board.sides.map(side => Array.from(side.marks))
    players: board.sides.map(side => side.isOut ? Theme.quiet : Theme.players[side.color])
    thrower: board.thrower
    closedScores: !board.screen.isClosingAll
    strokes: board.screen.hasStrokeMarks
  }
  Item {
    id: between
    y: table.height + Theme.gap
    width: board.width
    height: childrenRect.height
  }
  Item {
    id: rest
    y: board.pointsY
    width: board.width
    height: board.height - y

    Repeater {
      model: board.isAlone || board.isLive ? 0 : 1
      CricketPoints {
        anchors.fill: rest
        screen: board.screen
        thrower: board.thrower
      }
    }
    Repeater {
      model: board.isLive ? 1 : 0
      CricketPictures {
        anchors.fill: rest
        screen: board.screen
        thrower: board.thrower
      }
    }
    Repeater {
      model: board.isAlone ? 1 : 0
      Standings {
        anchors.fill: rest
        hasRounds: false
        screen: board.screen
      }
    }
  }
}
