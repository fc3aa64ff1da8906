pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// A glass that holds three cups. The cup that pours into it stands out at the top left by a third of the size.
Item {
  id: mug
  property real level    // cups in it, 0 to 3
  property real pouring  // the cup: 0 away, 1 tipped and running
  property color beer: "#e09a3e"
  property color glass: Theme.dim(Theme.glow, 0.62)
  property color hollow: Theme.field
  property color foam: Theme.lamp
  property bool notched: true
  readonly property real u: width / 100
  readonly property real surface: (90 - 23 * level) * u
  height: width

  Rectangle {
    x: 56 * mug.u
    y: 32 * mug.u
    width: 42 * mug.u
    height: 50 * mug.u
    radius: 16 * mug.u
    color: "transparent"
    border {
      color: mug.glass
      width: 10 * mug.u
    }
  }
  Rectangle {
    x: 4 * mug.u
    y: 16 * mug.u
    width: 68 * mug.u
    height: 84 * mug.u
    radius: 7 * mug.u
    color: mug.glass
  }
  Rectangle {
    id: inside
    x: 10 * mug.u
    y: 16 * mug.u
    width: 56 * mug.u
    height: 74 * mug.u
    color: mug.hollow
  }
  Rectangle {
    visible: mug.pouring > 0.9
    x: 27 * mug.u
    y: -9 * mug.u
    width: 7 * mug.u
    height: mug.surface - y
    radius: width / 2
    color: mug.beer
  }
  Rectangle {
    x: inside.x
    y: mug.surface
    width: inside.width
    height: inside.y + inside.height - y
    color: mug.beer
  }
  // A notch for every cup.
  Repeater {
    model: mug.notched ? [44, 67] : []
    Rectangle {
      required property int modelData
      x: 50 * mug.u
      y: (modelData - 1.5) * mug.u
      width: 18 * mug.u
      height: 3 * mug.u
      color: mug.glass
    }
  }
  // The foam swells over the brim as the glass gets full.
  Repeater {
    model: mug.level > 0 ? [[-21, 7], [-7.5, 9], [7.5, 8], [21, 7]] : []
    Rectangle {
      required property var modelData
      readonly property real swell: Math.max(0, mug.level - 2.5) * 2
      x: (38 + modelData[0] * (1 + 0.25 * swell)) * mug.u - width / 2
      y: mug.surface - height / 2 - (2 + swell * (modelData[1] - 5)) * mug.u
      width: 2 * modelData[1] * (1 + 0.6 * swell) * mug.u
      height: width
      radius: width / 2
      color: mug.foam
    }
  }
  // The cup turns about its lip.
  Shape {
    visible: mug.pouring > 0
    x: 27 * mug.u
    y: -2 * mug.u
    opacity: Math.min(1, 3 * mug.pouring)
    rotation: 100 * mug.pouring
    transformOrigin: Item.TopLeft
    scale: mug.u
    ShapePath {
      strokeWidth: -1
      fillColor: mug.glass
      PathSvg {
        path: "M-30 0H0L-4 36H-26Z"
      }
    }
    ShapePath {
      strokeWidth: -1
      fillColor: mug.beer
      PathSvg {
        path: "M-9 -3H0L-3.9 0L-7.2 31H-14.5Z"
      }
    }
  }
}
