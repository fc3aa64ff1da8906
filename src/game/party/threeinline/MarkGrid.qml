pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The square of 3 in Line. A finished line is struck through with light.
Item {
  id: grid
  required property GameScreenState screen
  property var freshMarks: []
  property var lineEnds: []
  readonly property int columns: Math.max(1, Math.sqrt(screen.targets.length))
  readonly property bool hasOwner: Array.from([0, 1]).some(side => grid.screen.sides[side].marks.includes(3))
  readonly property int stepsPerLap: 40  // each moves a light by one of its dots
  property int step

  function middleOf(cell: int): point {
    return Qt.point((cell % columns + 0.5) * width / columns, (Math.floor(cell / columns) + 0.5) * height / columns);
  }

  // No animation: that would ask for every frame, all game long.
  Timer {
    running: grid.hasOwner && !(grid.screen.isCovered || grid.screen.isPromptShown || grid.screen.isNextPlayerShown || grid.screen.isWinnerShown)
    interval: 50
    repeat: true
    onTriggered: grid.step = (grid.step + 1) % grid.stepsPerLap
  }

  Repeater {
    model: grid.screen.targets.length
    MarkBox {
      id: box
      required property int index
      objectName: "cell" + index
      x: index % grid.columns * (width + Theme.wire)
      y: Math.floor(index / grid.columns) * (height + Theme.wire)
      width: (grid.width + Theme.wire) / grid.columns - Theme.wire
      height: (grid.height + Theme.wire) / grid.columns - Theme.wire
      number: grid.screen.targets[index] ?? 0
      marks: Array.from([0, 1]).map(side => grid.screen.sides[side].marks[box.index] ?? 0)
      players: Array.from([0, 1]).map(side => Theme.players[grid.screen.sides[side].color])
      freshMarks: grid.freshMarks[index] ?? 0
      strokes: grid.screen.hasStrokeMarks
      lap: owner < 0 ? 0 : grid.step / grid.stepsPerLap
    }
  }
  Repeater {
    model: grid.lineEnds.length / 2
    Rectangle {
      id: line
      required property int index
      readonly property point first: grid.middleOf(grid.lineEnds[2 * index] ?? 0)
      readonly property point last: grid.middleOf(grid.lineEnds[2 * index + 1] ?? 0)
      property real drawn
      objectName: "line" + index
      x: (first.x + last.x - width) / 2
      y: (first.y + last.y - height) / 2
      width: drawn * (Math.hypot(last.x - first.x, last.y - first.y) + 0.6 * Math.min(grid.width, grid.height) / grid.columns)
      height: Theme.gap
      rotation: Math.atan2(last.y - first.y, last.x - first.x) * 180 / Math.PI
      antialiasing: true
      color: Theme.lamp
      NumberAnimation on drawn {
        from: 0
        to: 1
        duration: Theme.turn
        easing.type: Easing.OutCubic
      }
    }
  }
}
