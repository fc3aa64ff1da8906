pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Lies on a board. A dart shoots a hole that fades within a second; on a hit a sight closes on it.
Item {
  id: shot
  property point spot
  property color color: Theme.lamp
  property bool isHit
  property real time: 1  // from 0
  objectName: "hole"
  x: spot.x - width / 2
  y: spot.y - height / 2
  width: 0.17 * parent.width
  height: width
  opacity: 1 - Math.pow(time, 3)

  function fire(hits: bool) {
    isHit = hits;
    fading.restart();
  }

  NumberAnimation {
    id: fading
    target: shot
    property: "time"
    from: 0
    to: 1
    duration: 1000
  }

  Drawing {
    anchors.centerIn: parent
    name: "target-hole"
    width: 0.44 * parent.width
  }
  Disc {
    id: sight
    objectName: "sight"
    visible: shot.isHit
    color: "transparent"
    border.color: shot.color
    border.width: 0.07 * width
    scale: 1 + 8 * Math.max(0, 0.2 - shot.time)
    rotation: -225 * Math.max(0, 0.2 - shot.time)

    Repeater {
      model: 4
      Item {
        required property int index
        anchors.fill: sight
        rotation: 90 * index
        Rectangle {
          x: (sight.width - width) / 2
          y: -0.16 * sight.height
          width: sight.border.width
          height: 0.38 * sight.height
          color: shot.color
        }
      }
    }
  }
}
