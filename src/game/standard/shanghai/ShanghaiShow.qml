pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Fills a lamp when a Shanghai is thrown: rays turn, three lanterns drop and swing, and the word comes up.
Item {
  id: show
  property color color: Theme.lamp
  property string word
  property real time  // seconds since the dart
  readonly property real grown: 1 - Math.pow(1 - Math.max(0, Math.min(1, (time - 0.2) / 0.4)), 3)
  objectName: "shanghaiShow"
  anchors.fill: parent
  z: 1.5
  scale: grown

  NumberAnimation on time {
    running: show.visible
    from: 0
    to: 3
    duration: 3000
  }

  Disc {
    color: show.color
  }
  RingFace {
    readonly property var numbers: order
    anchors.fill: parent
    from: 0.01
    rotation: 25 * show.time
    colors: numbers.map((number, field) => field % 2 ? Qt.tint(show.color, Qt.alpha(Theme.lamp, 0.3)) : undefined)
  }
  Repeater {
    model: [-1, 0, 1]
    Drawing {
      required property int modelData
      readonly property real since: Math.max(0, show.time - 0.6 - 0.18 * modelData)
      name: "shanghai-lantern"
      aspect: 1.5
      x: show.width * (0.5 + 0.24 * modelData) - width / 2
      y: show.height * (modelData ? 0.11 : 0.04)
      width: show.width * (modelData ? 0.2 : 0.25)
      transformOrigin: Item.Top
      scale: Math.min(1, 6 * since)
      rotation: 22 * Math.sin(7 * since) * Math.exp(-1.3 * since)
    }
  }
  Figures {
    x: (show.width - width) / 2
    y: 0.58 * show.height - height / 2
    size: 0.26 * show.height
    room: 0.82 * show.width
    scale: 1 + 0.1 * Math.exp(-40 * Math.pow(show.time - 1.3, 2))
    text: show.word
    color: Theme.ink
  }
}
