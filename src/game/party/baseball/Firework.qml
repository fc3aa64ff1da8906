pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A star that bursts again and again, round its place.
Item {
  id: star
  property real reach
  property int delay  // in milliseconds
  property real burst
  objectName: "firework"
  opacity: Math.min(1, 20 * burst, 3 * (1 - burst))

  SequentialAnimation on burst {
    PauseAnimation {
      duration: star.delay
    }
    NumberAnimation {
      from: 0
      to: 1
      duration: 1250
      loops: Animation.Infinite
      easing.type: Easing.OutCubic
    }
  }

  Repeater {
    model: 14
    Item {
      id: ray
      required property int index
      rotation: index * 360 / 14

      Rectangle {
        x: -width / 2
        y: (ray.index % 2 ? 0.5 : 0.8) * star.reach * star.burst
        width: 0.07 * star.reach
        height: 0.3 * star.reach
        radius: width / 2
        antialiasing: true
        color: Theme.lamp
      }
    }
  }
}
