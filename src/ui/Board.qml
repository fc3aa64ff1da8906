pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes

// A dartboard by its real measures. It opens: the rings move outwards and leave room for a lamp.
Item {
  id: board
  property real opening: 0  // 0 the real board, 1 open
  Behavior on opening {
    NumberAnimation {
      duration: Theme.turn
      easing.type: Easing.InOutCubic
    }
  }
  property var lit: []      // "20" "D20" "T20" "25" "BULL"
  property color litColor: Theme.lamp
  readonly property var order: [20, 1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5]
  property var colors: ({})  // of single fields, where a game needs more than lit and unlit: {"7": "red"}
  property string hit       // a dart that has just landed: its number flashes, the ring struck brightest
  property int chase: -1    // the number that a light has reached which runs round the board, counted from the top
  property color bright: Theme.lamp
  property color dark: Theme.field
  property color flash: litColor  // of a hit and of the running light

  readonly property real radius: Math.min(width, height) / 2
  readonly property real doubleOuter: between(170, 202)
  readonly property real doubleInner: between(162, 195)
  readonly property real tripleOuter: between(107, 175)
  readonly property real tripleInner: between(99, 168)
  readonly property real numberRadius: between(191, 185)
  readonly property real hub: tripleInner / 202 * radius

  function between(closed, open) {
    return closed + (open - closed) * opening;
  }
  // Open, the board is lit from inside: the farther out, the darker.
  function shade(isBright, distance) {
    return Theme.dim(isBright ? bright : dark, 1 - distance * opening);
  }
  function colorOf(name, resting) {
    return lit.includes(name) || name === hit ? litColor : colors[name] ?? resting;
  }

  component Field: ShapePath {
    id: field
    property real from
    property real to
    property real angle
    property real sweep: 18
    readonly property real middle: (from + to) / 2 / 202 * board.radius
    readonly property real wire: sweep < 360 ? Theme.wire / middle * 57.3 : 0

    fillColor: from > 0 ? "transparent" : strokeColor
    strokeWidth: (to - from) / 202 * board.radius - Theme.wire
    capStyle: ShapePath.FlatCap
    PathAngleArc {
      centerX: board.width / 2
      centerY: board.height / 2
      radiusX: field.middle
      radiusY: field.middle
      startAngle: field.angle - field.sweep / 2 + field.wire / 2
      sweepAngle: field.sweep - field.wire
    }
  }

  Repeater {
    model: board.order

    Shape {
      id: slice
      required property int index
      required property int modelData
      readonly property real angle: index * 18 - 90
      readonly property bool isBright: index % 2
      readonly property real glow: board.hit.replace(/[DT]/, "") === String(modelData) ? 1 : board.chase < 0 ? 0 : 1 - (board.chase - index + 20) % 20 / 5
      readonly property color single: board.colorOf(String(modelData), shade(isBright, 0.4))
      anchors.fill: parent

      function shade(isBright, distance) {
        return glow > 0 ? Theme.dim(board.flash, glow) : board.shade(isBright, distance);
      }

      Field {
        angle: slice.angle
        from: board.doubleInner
        to: board.doubleOuter
        strokeColor: board.colorOf("D" + slice.modelData, slice.shade(!slice.isBright, 0.65))
      }
      Field {
        angle: slice.angle
        from: board.tripleOuter
        to: board.doubleInner
        strokeColor: slice.single
      }
      Field {
        angle: slice.angle
        from: board.tripleInner
        to: board.tripleOuter
        strokeColor: board.colorOf("T" + slice.modelData, slice.shade(!slice.isBright, 0))
      }
      Field {
        angle: slice.angle
        from: 15.9
        to: board.tripleInner
        strokeColor: board.opening == 1 ? "transparent" : slice.single
      }

      Figures {
        x: board.width / 2 + Math.cos(slice.angle / 57.3) * board.numberRadius / 202 * board.radius - width / 2
        y: board.height / 2 + Math.sin(slice.angle / 57.3) * board.numberRadius / 202 * board.radius - height / 2
        size: board.radius * 0.056
        text: slice.modelData
        color: slice.single.hslLightness > 0.45 && board.opening > 0.5 ? Theme.ink : Theme.lamp
      }
    }
  }

  Shape {
    visible: board.opening < 1
    anchors.fill: parent
    Field {
      sweep: 360
      from: 6.35
      to: 15.9
      strokeColor: board.colorOf("25", board.shade(false, 0))
    }
    Field {
      sweep: 360
      from: 0
      to: 6.35
      strokeColor: board.colorOf("BULL", board.shade(true, 0))
    }
  }
}
