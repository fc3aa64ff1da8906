pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Three darts in the dark: each shows a little more of where it is. Then the lamp: they are in the black, the middle of the bull.
Film {
  id: film
  length: 5
  dark: share(4.5, 0.3)
  readonly property bool unlit: time < 2.4
  readonly property var darts: [[-85, -17, 0], [85, 17, 0.6], [0, 0, 1.2]]
  readonly property real tremble: unlit ? fly(1.8, 0.6) : 0
  readonly property real night: fly(4.15, 0.45)
  readonly property real size: 1 + 0.12 * (blow(0, 0.3) + blow(0.6, 0.3) + blow(1.2, 0.3)) * (unlit ? 1 : 0) + 0.3 * glide(3.6, 0.2) + 0.35 * glide(3.9, 0.2)

  // What a dart wakes: a ring of faint light that runs outwards
  Repeater {
    model: film.darts
    Circle {
      required property var modelData
      visible: film.unlit && film.time > modelData[2]
      reach: 330 + 900 * film.glide(modelData[2], 0.8)
      hole: reach - 120 * film.blow(modelData[2], 0.8)
      color: Theme.dim(Theme.glow, 0.7 * film.blow(modelData[2], 0.8))
    }
  }
  Circle {
    visible: !film.unlit
    reach: 420 + 730 * film.glide(2.4, 0.25)
  }
  // The bull's edge and the wires of the board
  Item {
    visible: !film.unlit
    scale: 0.4 + 0.6 * film.glide(2.4, 0.4)
    rotation: 9 + 6 * (film.time - 2.4)
    Circle {
      reach: 510
      hole: 496
      color: Theme.arena
    }
    Repeater {
      model: 20
      Rectangle {
        id: wire
        required property int index
        x: -7
        y: -1900
        width: 14
        height: 1400
        antialiasing: true
        color: Theme.arena
        transform: Rotation {
          origin.x: 7
          origin.y: 1900
          angle: 18 * wire.index
        }
      }
    }
  }
  Circle {
    id: black
    reach: 345 * film.size + 18 * film.tremble * Math.sin(film.time * 90) + 900 * film.night
    color: Theme.arena
  }
  Circle {
    visible: film.unlit
    reach: black.reach
    hole: reach - 10 - 24 * film.tremble
    color: Theme.dim(Theme.glow, 0.3 * Math.min(3, 1 + Math.floor(film.time / 0.6)))
  }
  Repeater {
    model: film.darts
    Dart {
      required property var modelData
      x: (modelData[0] + 5 * film.tremble * Math.sin(film.time * 110 + modelData[0])) * film.size
      y: 225 * film.size
      lean: modelData[1]
      size: 1.08 * film.size
      since: film.time - modelData[2]
      color: film.unlit ? Theme.dim(Theme.glow, 0.8) : Theme.lamp
      shade: Theme.dim(Theme.glow, film.unlit ? 0.45 : 0.8)
    }
  }
}
