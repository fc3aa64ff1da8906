pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// Games to choose from, which fill the room that they are given.
Flow {
  id: grid
  property var games: []  // of each: index, name, objectName
  property int chosen     // such an index
  property int leastColumns
  signal picked(int index)  // also for the chosen one
  readonly property int mostLines: Math.max(1, (height + Theme.wire) / Theme.touch)  // that a finger can hit
  readonly property int lines: Math.max(1, Math.min(mostLines, Math.ceil(games.length / Math.max(1, leastColumns))))
  readonly property int columns: games.length / lines
  readonly property int inLongLines: games.length % lines * (columns + 1)  // the first lines take those left over
  objectName: "games"
  Layout.fillWidth: true
  Layout.fillHeight: true
  Layout.preferredWidth: 1
  Layout.preferredHeight: 1
  spacing: Theme.wire

  Repeater {
    model: grid.games

    GameChip {
      required property var modelData
      required property int index
      readonly property int inItsLine: grid.columns + (index < grid.inLongLines)
      objectName: modelData.objectName
      width: (grid.width + Theme.wire) / Math.max(1, inItsLine) - Theme.wire - 0.01  // never a hair too wide for the line
      height: (grid.height + Theme.wire) / grid.lines - Theme.wire
      name: modelData.name
      chosen: modelData.index === grid.chosen
      onTapped: grid.picked(modelData.index)
    }
  }
}
