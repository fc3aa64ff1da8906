pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A block for every 25 points of a total, up to seven, stacked a little askew. They drop into place one by one.
Item {
  id: tower
  property int total
  property real blocks: Math.min(7, Math.ceil(total / 25))
  property real toppled  // 0 to 1: the blocks jump apart, fall and are gone
  property color color: Theme.lamp
  property color other: color  // of every second block
  readonly property real step: height / 7
  readonly property real stretch: (1 + 1.2 * toppled) * (1 - toppled * toppled)
  readonly property real standing: blocks * step * stretch  // how high it is just now
  readonly property var shifts: [0, 0.05, -0.04, 0.04, -0.05, 0.03, -0.01]

  Behavior on blocks {
    SmoothedAnimation {
      velocity: 5
    }
  }

  Repeater {
    model: 7
    Item {
      id: block
      required property int index
      readonly property real landed: Math.max(0, Math.min(1, tower.blocks - index))
      readonly property int pieces: index % 2 ? 3 : 1  // every second layer lies crosswise
      x: tower.width * (tower.shifts[index] + tower.toppled * (index % 2 ? -0.2 : 0.1) * Math.min(index, 2))
      y: tower.height - tower.step * (index * tower.stretch + 1 + 2 * (1 - landed * landed))
      width: tower.width
      height: tower.step - Theme.wire
      opacity: landed * (1 - Math.pow(tower.toppled, 6))
      rotation: tower.toppled * (index ? (index % 2 ? -20 : 18) : 0)

      Repeater {
        model: block.pieces
        Rectangle {
          required property int index
          x: index * (width + Theme.wire + 0.05 * tower.toppled * tower.width)
          width: (block.width + Theme.wire) / block.pieces - Theme.wire
          height: block.height
          rotation: (index - 1) * (block.pieces - 1) * 12 * tower.toppled
          antialiasing: tower.toppled > 0
          color: block.index % 2 ? tower.other : tower.color
        }
      }
    }
  }
}
