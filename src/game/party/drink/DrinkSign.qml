pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// How a player stands in a challenge: "safe" is a lit tick, "out" an unlit cross, "open" three dots.
Rectangle {
  id: sign
  property string kind
  property color player: Theme.lamp
  height: width
  color: kind === "safe" ? player : kind === "out" ? Theme.dim(player, 0.24) : Theme.out

  component Stroke: Rectangle {
    property real across: 0.5
    property real down: 0.5
    property real length: 0.72
    x: across * sign.width - width / 2
    y: down * sign.height - height / 2
    width: length * sign.width
    height: 0.15 * sign.width
    antialiasing: true
  }

  Stroke {
    visible: sign.kind === "safe"
    across: 0.31
    down: 0.6
    length: 0.36
    rotation: 45
    color: Theme.ink
  }
  Stroke {
    visible: sign.kind === "safe"
    across: 0.575
    length: 0.7
    rotation: -45
    color: Theme.ink
  }
  Stroke {
    visible: sign.kind === "out"
    rotation: 45
    color: sign.player
  }
  Stroke {
    visible: sign.kind === "out"
    rotation: -45
    color: sign.player
  }
  Repeater {
    model: sign.kind === "open" ? 3 : 0
    Rectangle {
      required property int index
      x: (0.1 + 0.29 * index) * sign.width
      y: (sign.height - height) / 2
      width: 0.22 * sign.width
      height: width
      radius: width / 2
      color: sign.player
    }
  }
}
