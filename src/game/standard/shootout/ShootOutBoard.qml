pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Twenty blocks round a lamp, in which its children stand, and the bull as a ring between them. What is to be aimed at is
// lit. A block that falls tumbles out, and a feather sways down after it.
Item {
  id: board
  property var standing: []  // numbers, and 25 for the bull
  property bool keepsDark    // what isn't lit stays as a dark block, in place of an empty place
  property int falling       // the block just hit; 0: none
  property color color: Theme.lamp
  property real time: 1.5  // seconds since; a bull that comes back does so at their end
  readonly property var order: blocks.order
  readonly property real fall: Math.min(1, time)
  readonly property bool isFalling: falling > 0 && fall < 1
  readonly property point start: falling === 25 ? Qt.point(width / 2, 0.16 * width) : middleOf(falling)
  property alias on: face.on
  property alias ink: face.ink  // of what is written on the lamp
  default property alias content: face.data
  anchors.fill: parent

  function drop() {
    dropping.restart();
  }
  function middleOf(number: int): point {
    return Qt.point(width / 2 * (1 + 0.87 * Math.sin(order.indexOf(number) * Math.PI / 10)), width / 2 * (1 - 0.87 * Math.cos(order.indexOf(number) * Math.PI / 10)));
  }

  component Blocks: RingFace {
    anchors.fill: parent
    from: 0.7
    wire: Theme.wire
  }
  component Label: Figures {
    property int number
    x: board.middleOf(number).x - width / 2
    y: board.middleOf(number).y - height / 2
    size: 0.07 * board.width
    text: number
    color: Theme.ink
  }

  NumberAnimation {
    id: dropping
    target: board
    property: "time"
    from: 0
    to: 1.5
    duration: 1500
  }

  Blocks {
    id: blocks
    colors: board.order.map((number, field) => board.standing.includes(number) ? Theme.lamp : Theme.dim(board.color, (field % 2 ? 0.28 : 0.18) * (board.keepsDark ? 1 : 0.45)))
  }
  Repeater {
    model: board.order
    Label {
      required property int modelData
      readonly property bool stands: board.standing.includes(modelData)
      objectName: "block" + modelData
      visible: stands || board.keepsDark
      number: modelData
      size: board.width * (stands ? 0.07 : 0.04)
      color: stands ? Theme.ink : Theme.quiet
    }
  }
  Disc {
    share: 0.685
    color: Theme.dim(board.color, 0.18)
  }
  Disc {
    objectName: "block25"
    visible: board.standing.includes(25) && (board.falling !== 25 || !dropping.running)
    share: 0.685
    color: Theme.lamp
  }
  LampFace {
    id: face
    share: 0.635
    tone: board.color
    border.color: Theme.arena
    border.width: 2 * Theme.wire
  }
  Item {
    visible: board.isFalling && board.falling !== 25
    y: 0.3 * board.height * board.fall * board.fall
    width: board.width
    height: board.height
    opacity: 1 - Math.pow(board.fall, 4)
    transform: [
      Rotation {
        origin.x: board.start.x
        origin.y: board.start.y
        angle: 70 * board.fall
      },
      Scale {
        origin.x: board.start.x
        origin.y: board.start.y
        xScale: 1 - 0.7 * board.fall
        yScale: xScale
      }
    ]

    Blocks {
      colors: board.order.map(number => number === board.falling ? Theme.lampPressed : undefined)
    }
    Label {
      number: board.falling
    }
  }
  Drawing {
    readonly property real sway: Math.sin(board.fall * 3 * Math.PI)
    objectName: "feather"
    visible: board.isFalling
    name: "shoot-out-feather"
    x: board.start.x - width / 2 + 0.03 * board.width * sway
    y: board.start.y - height / 2 + (board.fall - 0.7) * 0.1 * board.height
    width: 0.19 * board.width
    rotation: -20 * sway
    opacity: Math.min(1, 5 * (1 - board.fall))
  }
}
