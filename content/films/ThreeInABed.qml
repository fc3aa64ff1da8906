pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// The board rocks like a cradle, with three darts in one of its fields. Its light is pulled up over them, and it is night.
Film {
  id: film
  length: 4
  dark: share(3.4, 0.45)
  readonly property real swing: 6 * Math.cos(Math.PI * time / 0.57) * (1 - move(1.71, 1.2))
  readonly property real tucked: move(1.71, 0.57) + 0.12 * shake(2.28, 0.5, 1) + 0.05 * Math.sin(4 * (time - 2.28)) * share(2.4, 0.3)
  readonly property real night: move(2.9, 0.7)  // the board is out before the bed

  Item {
    y: -1730
    rotation: film.swing
    Board {
      id: board
      x: -2300
      y: -2300
      width: 4600
      height: 4600
      opacity: 1 - film.night
      bright: Theme.dim(Theme.glow, 0.4 * film.glide(0, 0.6))
      dark: Theme.dim(Theme.glow, 0.16 * film.glide(0, 0.6))
      lit: ["D3"]
    }
    Repeater {
      model: [[-180, -5, 0], [180, 5, 0.57], [0, 0, 1.14]]
      Dart {
        required property var modelData
        x: modelData[0]
        y: 1890 - Math.abs(modelData[0]) / 20
        lean: modelData[1] * (1 - 2.4 * film.move(2.28, 0.7))
        size: 1.2
        since: film.time - modelData[2]
      }
    }
    Shape {
      visible: film.time > 1.71
      Sheet {
        from: 1848 - 230 * film.tucked
        to: 1932
        strokeColor: Theme.lamp
      }
      Sheet {
        from: 1848 - 230 * film.tucked
        to: from + 60 * Math.min(1, film.tucked)
        strokeColor: Theme.glow
      }
    }
  }
  component Sheet: ShapePath {
    id: sheet
    property real from
    property real to
    strokeWidth: to - from
    capStyle: ShapePath.FlatCap
    fillColor: "transparent"
    PathAngleArc {
      radiusX: (sheet.from + sheet.to) / 2
      radiusY: radiusX
      startAngle: 81.1
      sweepAngle: 17.8
    }
  }
}
