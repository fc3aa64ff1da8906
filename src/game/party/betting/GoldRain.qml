pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Coins that fall and spin over a lamp, with glitter between them. One clock moves them all.
Item {
  id: rain
  property bool isRaining
  property bool hasGlitter: true
  property real time
  objectName: "goldRain"
  visible: opacity > 0
  opacity: isRaining ? 1 : 0
  Behavior on opacity {
    NumberAnimation {
      duration: Theme.change
    }
  }
  NumberAnimation on time {
    running: rain.visible
    from: 0
    to: 1
    duration: 1100
    loops: Animation.Infinite
  }

  // Irrational steps scatter them evenly.
  component Falling: Item {
    required property int index
    readonly property real fallen: (rain.time + 0.7549 * index) % 1
    x: (0.618 * index % 1) * (rain.width - width)
    y: fallen * (0.4 + 0.6 * fallen) * (rain.height - height)
    height: width
    opacity: Math.min(1, 10 * fallen, 10 * (1 - fallen))
  }

  Repeater {
    model: 18
    Falling {
      id: coin
      width: rain.width * (0.075 + 0.015 * (index % 3))
      Drawing {
        name: "checkout-coin"
        width: coin.width
        rotation: 40 * coin.index
        transform: Scale {
          origin.x: coin.width / 2
          xScale: 0.25 + 0.75 * Math.abs(Math.cos(5 * coin.fallen + coin.index))
        }
      }
    }
  }
  Item {
    objectName: "glitter"
    visible: rain.hasGlitter
    anchors.fill: parent
    rotation: 180  // it rises

    Repeater {
      model: 24
      Falling {
        width: 0.02 * rain.width
        rotation: 45
        Rectangle {
          anchors.fill: parent
          color: Theme.lamp
        }
      }
    }
  }
}
