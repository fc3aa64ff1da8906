pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// The board as a field of four equal rings round a small lamp, whose face holds the children. Covered cells shine a little;
// an open one is dark, and counts the mines around it in the colour of who opened it.
Item {
  id: field
  property string owners  // as GamePartyLandmine has them
  property string counts
  property int explosion: -1
  property color color: Theme.lamp
  property alias on: face.on
  property alias ink: face.ink  // of what is written on the lamp
  default property alias content: face.data
  readonly property real hub: 0.365  // shares of the radius
  readonly property real ring: 0.135
  readonly property var covered: [Theme.dim(Theme.glow, 0.38), Theme.dim(Theme.glow, 0.5)]
  readonly property var opened: Theme.players.map(player => Theme.dim(Qt.lighter(player, 1), 0.16))

  function middleOf(cell: int): point {
    return pointAt(cell % 20, hub + (Math.floor(cell / 20) + 0.5) * ring);
  }
  function pointAt(slice: int, share: real): point {
    return Qt.point((1 + share * Math.sin(slice * Math.PI / 10)) * width / 2, (1 - share * Math.cos(slice * Math.PI / 10)) * width / 2);
  }

  Repeater {
    model: 4
    RingFace {
      id: cells
      required property int index
      readonly property string owners: field.owners.substr(20 * index, 20)
      anchors.fill: parent
      from: field.hub + index * field.ring
      to: field.hub + (index + 1) * field.ring
      wire: Theme.wire
      colors: Array.from(owners, (owner, slice) => owner === "-" ? field.covered[(cells.index + slice) % 2] : field.opened[owner])
    }
  }
  Repeater {
    model: 80
    Figures {
      required property int index
      readonly property point middle: field.middleOf(index)
      objectName: "cell" + index
      visible: text !== ""
      x: middle.x - width / 2
      y: middle.y - height / 2
      size: 0.33 * field.ring * field.width
      text: field.counts.charAt(index).trim()
      color: Theme.players[field.owners.charAt(index)] ?? Theme.quiet
    }
  }
  Repeater {
    model: order.order
    Figures {
      required property int index
      required property int modelData
      readonly property point middle: field.pointAt(index, 0.96)
      x: middle.x - width / 2
      y: middle.y - height / 2
      size: 0.032 * field.width
      text: modelData
    }
  }
  RingFace {
    id: order
  }
  Disc {
    objectName: "bullCell"
    share: field.hub - Theme.wire / field.width
    color: field.owners.endsWith("-") ? Theme.lamp : Theme.field
  }
  LampFace {
    id: face
    share: field.hub - 7 * Theme.wire / field.width
    tone: field.color
    border.width: Theme.wire
    border.color: Theme.arena
  }
  Drawing {
    id: bang
    property real progress
    objectName: "explosion"
    visible: field.explosion >= 0
    x: field.middleOf(field.explosion).x - width / 2
    y: field.middleOf(field.explosion).y - height / 2
    width: 0.34 * field.width
    name: "explosion"
    scale: 1 - Math.pow(1 - progress, 6)
    rotation: 25 * progress
    opacity: Math.min(1, 3 * (1 - progress))
    NumberAnimation on progress {
      running: bang.visible
      from: 0
      to: 1
      duration: 800
    }
  }
}
