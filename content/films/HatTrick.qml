pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// The conjurer's: three bulls under one hat, a drum roll, and they are one.
Film {
  id: film
  length: 4
  moments: 16
  readonly property real gather: move(1.05, 0.35)
  readonly property real up: Math.pow(share(2.14, 0.22), 2)
  readonly property real shown: glide(2.2, 0.3)
  readonly property real tremble: time > 2 ? 0 : fly(1.2, 0.8)

  component Bull: Circle {
    id: bull
    Circle {
      reach: 0.44 * bull.reach
      hole: 0.38 * bull.reach
      color: Theme.arena
    }
  }

  // The board from near: its fields are rays
  Board {
    visible: film.time >= 1.3
    x: -3400
    y: -3290
    width: 6800
    height: 6800
    scale: 1 - 0.3 * film.blow(2.2, 0.4)
    rotation: 9 + 14 * (film.time - 2.2)
    bright: Theme.dim(Theme.glow, film.time < 2 ? 0.2 * film.fly(1.2, 0.8) : film.time < 2.2 ? 0.35 : 0.55)
    dark: Theme.dim(Theme.glow, film.time < 2.2 ? 0 : 0.12)
  }
  Repeater {
    model: 3
    Item {
      required property int index
      readonly property real since: film.time - 0.4 * index
      visible: since >= 0 && film.gather < 1
      x: (index - 1) * 340 * (1 - film.gather)
      y: 100
      scale: (1 + 0.3 * film.blow(0.4 * index, 0.25)) * (1 - 0.5 * film.gather)
      Bull {
        reach: 160
      }
      Dart {
        lean: 10
        size: 0.95
        since: parent.since
      }
    }
  }
  Item {
    visible: film.time >= 2.2
    y: 110
    scale: film.shown + 0.12 * film.shake(2.3, 0.5, 2) + 0.05 * film.share(2.3, 1.5)
    Bull {
      reach: 360
    }
    Repeater {
      model: [[-70, -19], [70, 19], [0, 0]]
      Dart {
        required property var modelData
        x: modelData[0]
        y: 40 - Math.abs(modelData[0]) / 3
        lean: modelData[1]
        size: 1.25
        since: film.time - 2.2
        color: Theme.ink
        shade: Theme.dim(Theme.glow, 0.55)
        wire: Theme.lamp
      }
    }
  }
  Item {
    id: hat
    visible: film.time > 1.05 && film.up < 1
    y: 250 - 1100 * (1 - film.fly(1.05, 0.25)) - 130 * Math.sin(Math.PI * film.share(1.97, 0.2)) - 1500 * film.up
    rotation: 6 * film.tremble * Math.sin(80 * film.time) - 40 * film.up
    transform: Scale {
      yScale: 1 - 0.2 * film.shake(1.3, 0.35, 1.5)
    }
    Shape {
      ShapePath {
        strokeColor: "transparent"
        fillColor: Theme.glow
        PathSvg {
          path: "M-250 0 C-225 -150 -225 -300 -265 -470 C-150 -500 150 -500 265 -470 C225 -300 225 -150 250 0 Z"
        }
      }
      ShapePath {
        strokeColor: "transparent"
        fillColor: Theme.lamp
        PathSvg {
          path: "M-247 -20 C-238 -60 -234 -90 -232 -120 C-100 -100 100 -100 232 -120 C234 -90 238 -60 247 -20 Z"
        }
      }
      ShapePath {
        strokeColor: "transparent"
        fillColor: Theme.glow
        PathSvg {
          path: "M-430 -50 C-380 -10 -250 -20 0 -20 C250 -20 380 -10 430 -50 C420 30 280 60 0 60 C-280 60 -420 30 -430 -50 Z"
        }
      }
    }
  }
  // The iris closes, as at the end of every show
  Circle {
    y: 110
    reach: 1300
    hole: 1250 * (1 - film.move(3.3, 0.55))
    color: Theme.arena
  }
}
