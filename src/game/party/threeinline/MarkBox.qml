pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A cell of 3 in Line: its number, and the marks of the two sides in its lower corners. Three marks light it for their
// owner, and a light runs round its edge.
Rectangle {
  id: box
  property int number
  property var marks: [0, 0]
  property var players: [Theme.lamp, Theme.lamp]  // their colours
  property int freshMarks  // shown in the number's place
  property bool strokes
  property real lap  // how far round the light is, from 0 to 1
  readonly property int owner: marks.indexOf(3)
  readonly property color ink: owner < 0 ? Theme.lamp : Theme.ink
  color: players[owner] ?? Theme.field

  Figures {
    objectName: "label"
    visible: box.freshMarks === 0
    anchors.centerIn: parent
    size: Math.min(0.52 * box.height, 0.42 * box.width)
    text: box.number === 25 ? "B" : box.number
    color: box.ink
  }
  Mark {
    id: fresh
    objectName: "freshMark"
    visible: box.freshMarks > 0
    anchors.centerIn: parent
    width: 2 * Math.round(0.3 * Math.min(box.width, box.height))
    hits: box.freshMarks
    strokes: box.strokes
    player: box.ink
    ink: box.color
    NumberAnimation on scale {
      running: fresh.visible
      from: 0.2
      to: 1
      duration: Theme.change
      easing.type: Easing.OutBack
    }
  }
  Repeater {
    model: 2
    Mark {
      required property int index
      objectName: "marks" + index
      visible: box.owner < 0 || box.marks[1 - box.owner] > 0
      x: index ? box.width - width - Theme.gap / 2 : Theme.gap / 2
      y: box.height - height - Theme.gap / 2
      width: 2 * Math.round(Math.min(0.11 * box.width, 0.16 * box.height))
      hits: box.marks[index] ?? 0
      strokes: box.strokes
      player: box.owner < 0 ? box.players[index] : Theme.ink
      ink: box.color
    }
  }
  Repeater {
    model: box.owner < 0 ? 0 : 4
    Rectangle {
      required property int index
      readonly property real edge: (4 * box.lap + 4 - 0.1 * index) % 4  // 0 to 1 is the upper one
      x: (box.width - width) * Math.max(0, Math.min(1, edge, 3 - edge))
      y: (box.height - height) * Math.max(0, Math.min(1, edge - 1, 4 - edge))
      width: 2.5 * Theme.wire
      height: width
      color: Qt.alpha(Theme.lamp, 1 - 0.22 * index)
    }
  }
}
