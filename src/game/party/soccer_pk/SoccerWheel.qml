pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// The fan round the ball, x and y its pivot. `angle` counts from 0 at the right end to 180 at the left; the easy fields are lit.
Item {
  id: wheel
  property real radius
  property real angle: 90
  readonly property var edges: [0, 40, 50, 70, 110, 130, 140, 180]

  function isEasy(field: int): bool {
    return field === 2 || field === 4;
  }

  // A picture, so that it isn't painted anew wherever the arrow has been. The hard fields are a shade on the lamp, so that it
  // needn't be loaded anew for another player.
  Drawing {
    objectName: "fan"
    x: -wheel.radius
    y: x
    width: 2 * wheel.radius
    aspect: 0.5
    name: "soccer-wheel"
  }
  Repeater {
    model: [0, 2, 3, 4, 6]
    Figures {
      required property int modelData
      readonly property bool isEasy: wheel.isEasy(modelData)
      readonly property real middle: (wheel.edges[modelData] + wheel.edges[modelData + 1]) / 2
      x: 0.74 * wheel.radius * Math.cos(middle / 57.3) - width / 2
      y: -0.74 * wheel.radius * Math.sin(middle / 57.3) - height / 2
      rotation: modelData === 3 ? 0 : middle < 90 ? -middle : 180 - middle
      size: 0.14 * wheel.radius
      room: (isEasy ? 0.36 : modelData === 3 ? 0.3 : 0.4) * wheel.radius
      text: isEasy ? Texts.easyShot : Texts.hardShot
      color: isEasy ? Theme.ink : Theme.lamp
    }
  }
  Shape {
    id: arrow
    readonly property real u: wheel.radius / 100
    x: -20 * u
    y: -108 * u
    width: 40 * u
    height: 108 * u
    transformOrigin: Item.Bottom
    rotation: 90 - wheel.angle
    ShapePath {
      strokeColor: "transparent"
      fillColor: Theme.ink
      scale: Qt.size(arrow.u, arrow.u)
      PathSvg {
        path: "M20 0L32 22H23L25 108H15L17 22H8Z"
      }
    }
  }
}
