pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The lamp is a glass that fills as the counter runs up, and is empty again after 100. A dart holds it still.
SubGameLamp {
  id: lamp
  readonly property real number: game.readings[0] ?? 0  // it moves the bubbles too
  on: false
  nameColor: number > 90 ? Theme.ink : color

  component Count: Figures {
    x: (parent.width - width) / 2
    y: 0.25 * parent.width
    size: 0.47 * parent.width
    text: Math.floor(lamp.number)
  }

  Rectangle {
    anchors.fill: parent
    color: Theme.dim(lamp.color, 0.14)
  }
  Count {
    objectName: "counter"
    color: lamp.color
  }
  Rectangle {
    id: beer
    readonly property bool isScenery: true
    y: 0.78 * (1 - lamp.number / 100) * parent.height
    width: parent.width
    height: parent.height - y
    color: lamp.color
    clip: true

    Repeater {
      model: [[0.08, 0.55, 4], [0.15, 0.2, 6], [0.2, 0.7, 3], [0.12, 0.9, 2.5], [0.81, 0.35, 3], [0.86, 0.75, 5.5], [0.92, 0.1, 3.5], [0.78, 0.95, 2.5]]
      Rectangle {
        required property var modelData
        x: modelData[0] * beer.width - width / 2
        y: (0.76 - (modelData[1] + lamp.number / 70) % 1 * 0.6) * beer.width - beer.y
        width: modelData[2] / 100 * beer.width
        height: width
        radius: width / 2
        color: Theme.lamp
      }
    }
    Repeater {
      model: 10
      Rectangle {
        required property int index
        x: (index + 0.5) / 10 * beer.width - width / 2
        y: 0.025 * beer.width - height / 2
        width: [0.13, 0.16, 0.12][index % 3] * beer.width
        height: width
        radius: width / 2
        color: Theme.lamp
      }
    }
    Item {
      y: -beer.y
      width: parent.width
      Count {
        color: Theme.ink
      }
    }
  }
}
