pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// A dart, its tip at the origin, its flight above. It comes from where the viewer stands, and quivers when it has landed.
// A wire keeps it apart from what it sticks in.
Item {
  id: dart
  property real since: 1000  // it landed so many seconds ago
  property real lean         // in degrees
  property real size: 1
  property color color: Theme.lamp
  property color shade: Theme.dim(Theme.glow, 0.8)
  property color wire: Theme.arena
  readonly property real away: Math.max(0, -since / 0.15)
  readonly property real nearness: 1 / (1 - 0.78 * Math.min(1, away))

  component Fill: ShapePath {
    id: fill
    property string path
    strokeColor: "transparent"
    fillColor: dart.color
    fillRule: ShapePath.WindingFill
    PathSvg {
      path: fill.path
    }
  }
  readonly property string point: "M3 -70 L0 0 L-3 -70 Z "
  readonly property string barrel: "M-6 -64 L-15 -84 L-15 -196 L-8 -214 L8 -214 L15 -196 L15 -84 L6 -64 Z "
  readonly property string shaft: "M-6 -210 L-6 -290 L6 -290 L6 -210 Z "
  readonly property string leftVane: "M0 -262 L-62 -320 L-62 -412 L0 -440 Z "
  readonly property string rightVane: "M0 -440 L62 -412 L62 -320 L0 -262 Z "

  visible: away < 1
  transform: [
    Rotation {
      angle: dart.lean * (1 + 1.5 * dart.away) + (dart.since < 0 ? 0 : 5 * Math.exp(-7 * dart.since) * Math.sin(50 * dart.since))
    },
    Scale {
      xScale: dart.size * dart.nearness
      yScale: xScale
    },
    Translate {
      x: 60 * dart.lean / 10 * (dart.nearness - 1)
      y: 150 * (dart.nearness - 1)
    }
  ]

  Shape {
    Fill {
      path: dart.point + dart.barrel + dart.shaft + dart.leftVane + dart.rightVane
      fillColor: dart.wire
      strokeColor: dart.wire
      strokeWidth: 12
      joinStyle: ShapePath.RoundJoin
    }
    Fill {
      path: dart.shaft + dart.rightVane
      fillColor: dart.shade
    }
    Fill {
      path: dart.point + dart.barrel + dart.leftVane
    }
    Fill {
      path: "M-16 -105 H16 M-16 -125 H16 M-16 -145 H16 M-16 -165 H16"
      strokeColor: dart.wire
      strokeWidth: 6
    }
  }
}
