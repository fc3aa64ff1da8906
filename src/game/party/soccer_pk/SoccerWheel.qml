pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// The fan round the ball, x and y its pivot. `angle` counts from 0 at the right end to 180 at the left; the easy fields are lit.
Item {
  id: wheel
  property real radius
  property real angle: 90
  property color color
  readonly property var edges: [0, 40, 50, 70, 110, 130, 140, 180]

  // Painted once: the arrow swings over a picture.
  Item {
    id: fan
    readonly property real margin: 2 * Theme.wire
    x: -wheel.radius - margin
    y: x
    width: -2 * x
    height: wheel.radius + 2 * margin
    layer.enabled: visible
    layer.samples: 4

    Repeater {
      model: 7
      Shape {
        id: field
        required property int index
        readonly property real from: wheel.edges[index]
        readonly property real to: wheel.edges[index + 1]
        readonly property bool isEasy: index === 2 || index === 4
        x: fan.margin
        y: x
        width: 2 * wheel.radius
        height: wheel.radius

        ShapePath {
          strokeColor: wheel.color
          strokeWidth: 1.5 * Theme.wire
          fillColor: field.isEasy ? Theme.lamp : Theme.dim(wheel.color, 0.55)
          startX: wheel.radius
          startY: wheel.radius
          PathAngleArc {
            moveToStart: false
            centerX: wheel.radius
            centerY: wheel.radius
            radiusX: wheel.radius
            radiusY: wheel.radius
            startAngle: -field.to
            sweepAngle: field.to - field.from
          }
          PathLine {
            x: wheel.radius
            y: wheel.radius
          }
        }
        Figures {
          readonly property real middle: (field.from + field.to) / 2
          visible: field.to - field.from > 10
          x: wheel.radius * (1 + 0.74 * Math.cos(middle / 57.3)) - width / 2
          y: wheel.radius * (1 - 0.74 * Math.sin(middle / 57.3)) - height / 2
          rotation: field.index === 3 ? 0 : middle < 90 ? -middle : 180 - middle
          size: 0.14 * wheel.radius
          room: (field.isEasy ? 0.36 : field.index === 3 ? 0.3 : 0.4) * wheel.radius
          text: field.isEasy ? Texts.easyShot : Texts.hardShot
          color: field.isEasy ? Theme.ink : Theme.lamp
        }
      }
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
