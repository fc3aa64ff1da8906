pragma ComponentBehavior: Bound
import QtQuick

// A sign for a round, as high as wide: "o" a ring, "x" a cross, "v" a tick, "^" an arrow up.
Item {
  id: sign
  property string text
  property color color
  // Each stroke: its middle across and down, its length, its angle.
  readonly property var strokes: ({
      "x": [[0.5, 0.5, 1.1, 45], [0.5, 0.5, 1.1, -45]],
      "v": [[0.22, 0.68, 0.56, -45], [0.62, 0.5, 1.05, 38]],
      "^": [[0.5, 0.58, 0.84, 0], [0.31, 0.3, 0.72, 45], [0.69, 0.3, 0.72, -45]]
    })
  width: height

  Rectangle {
    visible: sign.text === "o"
    anchors.fill: parent
    radius: width / 2
    color: "transparent"
    border.color: sign.color
    border.width: 0.24 * width
  }
  Repeater {
    model: sign.strokes[sign.text] ?? []
    Rectangle {
      required property var modelData
      x: modelData[0] * sign.width - width / 2
      y: modelData[1] * sign.height - height / 2
      width: 0.22 * sign.height
      height: modelData[2] * sign.height
      rotation: modelData[3]
      antialiasing: true
      color: sign.color
    }
  }
}
