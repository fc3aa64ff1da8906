pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Three slots for each half, in one row. That of the half being played shows how the turn's darts have hit the targets.
Row {
  id: row
  required property GameScreenState screen
  width: parent.width
  height: Math.min(width / 6, 84 * Theme.unit)
  spacing: Theme.wire

  Repeater {
    model: 6
    Rectangle {
      id: slot
      required property int index
      readonly property bool isInPlay: Math.floor(index / 3) === row.screen.scoringSide
      objectName: "scramSlot" + index
      width: (row.width - 5 * row.spacing) / 6
      height: row.height
      color: isInPlay ? Theme.fieldPressed : Theme.dim(Theme.field, 0.6)

      Mark {
        anchors.centerIn: parent
        width: 2 * Math.round(0.4 * Math.min(slot.width, slot.height))
        hits: slot.isInPlay ? row.screen.targetRings[slot.index % 3] ?? -1 : -1
        thrown: hits >= 0
        strokes: row.screen.hasStrokeMarks
      }
    }
  }
}
