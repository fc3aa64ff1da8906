pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// A row of three slots for each half. That of the half being played shows how the turn's darts have hit the targets.
Grid {
  id: grid
  required property GameScreenState screen
  anchors.fill: parent
  columns: 3
  spacing: Theme.wire

  Repeater {
    model: 6
    Rectangle {
      id: slot
      required property int index
      readonly property bool isInPlay: Math.floor(index / 3) === grid.screen.scoringSide
      objectName: "scramSlot" + index
      width: (grid.width - 2 * grid.spacing) / 3
      height: (grid.height - grid.spacing) / 2
      color: isInPlay ? Theme.fieldPressed : Theme.dim(Theme.field, 0.6)

      Mark {
        anchors.centerIn: parent
        width: 2 * Math.round(0.4 * Math.min(slot.width, slot.height))
        hits: slot.isInPlay ? grid.screen.targetRings[slot.index % 3] ?? -1 : -1
        thrown: hits >= 0
        strokes: grid.screen.hasStrokeMarks
      }
    }
  }
}
