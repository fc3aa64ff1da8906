pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A board with rings so wide that a finger finds them and the throwing line sees them; the chosen areas are lit. Open, it
// takes no taps, and its bulls are two rings round a small lamp, in which its children stand.
Item {
  id: board
  property var chosen: []
  property color tone: Theme.glow  // of what is not chosen, and of the lamp
  property bool isOpen
  property real opening: isOpen ? 1 : 0
  readonly property var order: numbers.order
  readonly property var rings: ["I", "T", "O", "D"]
  // Where the double bull, the single bull and the four rings end, as shares of the radius: closed, and open.
  readonly property var edges: Array.from([[0.11, 0.475], [0.23, 0.51], [0.46, 0.62], [0.58, 0.695], [0.77, 0.815], [0.89, 0.89]], edge => edge[0] + (edge[1] - edge[0]) * opening)
  property alias on: face.on
  property alias ink: face.ink  // of what is written on the lamp
  default property alias content: face.data
  signal tapped(string area)

  // x and y are shares of the radius, from the middle.
  function areaAt(x: real, y: real): string {
    return ["DB", "SB", ...rings.map(ring => ring + order[Math.round(Math.atan2(x, -y) * 10 / Math.PI + 20) % 20])][edges.findIndex(edge => Math.hypot(x, y) < edge)] ?? "";
  }
  function pointAt(field: int, distance: real): point {
    return Qt.point(width / 2 * (1 + Math.sin(field * Math.PI / 10) * distance), width / 2 * (1 - Math.cos(field * Math.PI / 10) * distance));
  }
  function middleOfRing(ring: int): real {
    return (edges[ring] + edges[ring + 1]) / 2;
  }
  function middleOf(area: string): point {
    return area === "DB" || area === "" ? pointAt(0, opening * edges[0]) : area === "SB" ? pointAt(0, middleOfRing(0)) : pointAt(order.indexOf(Number(area.slice(1))), middleOfRing(rings.indexOf(area[0]) + 1));
  }

  Behavior on opening {
    NumberAnimation {
      duration: Theme.turn
      easing.type: Easing.InOutCubic
    }
  }

  RingFace {
    id: numbers
  }
  Repeater {
    model: 4
    RingFace {
      required property int index
      anchors.fill: board
      from: board.edges[index + 1]
      to: board.edges[index + 2]
      wire: Theme.wire
      colors: board.order.map((number, field) => board.chosen.includes(board.rings[index] + number) ? Theme.lamp : Theme.dim(board.tone, [0.13, 0.2, 0.4, 0.3][2 * (index % 2) + field % 2]))
    }
  }
  Repeater {
    model: board.order
    Figures {
      required property int index
      required property int modelData
      readonly property bool isChosen: board.rings.some(ring => board.chosen.includes(ring + modelData))
      x: board.pointAt(index, 0.96).x - width / 2
      y: board.pointAt(index, 0.96).y - height / 2
      size: board.width * (isChosen ? 0.042 : 0.028)
      text: modelData
      color: isChosen ? Theme.lamp : Theme.quiet
    }
  }
  Repeater {
    model: ["SB", "DB"]
    Rectangle {
      required property int index
      required property string modelData
      anchors.centerIn: board
      width: board.edges[1 - index] * board.width + Theme.wire
      height: width
      radius: width / 2
      color: board.chosen.includes(modelData) ? Theme.lamp : Theme.dim(board.tone, index ? 0.4 : 0.3)
      border.color: Theme.arena
      border.width: Theme.wire
    }
  }
  LampFace {
    id: face
    visible: board.opening > 0
    share: 0.445
    scale: board.opening
    tone: board.tone
    border.color: Theme.arena
    border.width: Theme.wire
  }
  PressArea {
    id: touch
    visible: !board.isOpen
    anchors.fill: parent
    onClicked: at => board.tapped(board.areaAt(2 * at.x / width - 1, 2 * at.y / width - 1))

    // The middle of each area, by its name.
    Repeater {
      model: touch.visible ? board.rings.map(ring => board.order.map(number => ring + number)).reduce((all, ring) => all.concat(ring), ["DB", "SB"]) : []
      Item {
        required property string modelData
        objectName: modelData
        x: board.middleOf(modelData).x
        y: board.middleOf(modelData).y
        width: 1
        height: 1
      }
    }
  }
}
