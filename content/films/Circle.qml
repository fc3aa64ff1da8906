pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// A disc round the origin, or a ring when it has a hole. The arena seen through a hole is how the light of a film ends.
Shape {
  id: disc
  property real reach
  property real hole
  property color color: Theme.lamp

  component Circle: PathAngleArc {
    radiusY: radiusX
    startAngle: 0
    sweepAngle: 360
  }
  ShapePath {
    strokeColor: "transparent"
    fillColor: disc.color
    Circle {
      radiusX: Math.max(0, disc.reach)
    }
    PathMove {
      x: disc.hole
      y: 0
    }
    Circle {
      radiusX: Math.max(0, disc.hole)
    }
  }
}
