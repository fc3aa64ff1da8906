pragma ComponentBehavior: Bound
import QtQuick

// Figures of one size in one column, each close to what it is. Without a figure the word is unlit.
Item {
  id: list
  property var rows: []  // [word, figure]
  readonly property real row: Math.min(height / Math.max(1, rows.length), 1.3 * Theme.figure)
  readonly property real size: 0.62 * row
  readonly property real wordSize: Math.max(1, Math.min(Theme.body, 0.6 * row))
  readonly property real firstRowY: (height - rows.length * row) / 2
  readonly property real wordsAt: 3.2 * size + 1.5 * Theme.gap

  Repeater {
    model: list.rows.length

    Item {
      id: line
      required property int index
      readonly property var entry: list.rows[index] ?? []
      objectName: "figure" + index
      y: list.firstRowY + index * list.row
      width: list.width
      height: list.row

      Figures {
        objectName: "value"
        x: 3.2 * list.size - width
        anchors.verticalCenter: parent.verticalCenter
        size: list.size
        room: 3.2 * list.size
        text: line.entry[1] ?? ""
      }
      FitWords {
        objectName: "name"
        x: list.wordsAt
        width: parent.width - x
        height: parent.height
        verticalAlignment: Text.AlignVCenter
        text: line.entry[0] ?? ""
        color: line.entry[1] ? Theme.lamp : Theme.quiet
        font.pixelSize: list.wordSize
      }
    }
  }
}
