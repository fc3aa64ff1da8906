pragma ComponentBehavior: Bound
import QtQuick

// The lights of nine cells of 3 in Line, in nothing but Qt Quick: the benchmark's yardstick.
Rectangle {
  id: bare
  property real lap
  color: "#ff6852"
  NumberAnimation on lap {
    from: 0
    to: 1
    duration: 2000
    loops: Animation.Infinite
  }

  Repeater {
    model: 36
    Rectangle {
      required property int index
      x: 180 * (index % 9 + bare.lap) + 18 * Math.floor(index / 9)
      y: 100 * (index % 9)
      width: 10
      height: 10
      color: "#c0fff1dc"
    }
  }
}
