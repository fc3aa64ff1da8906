pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Stands in a lamp. Bob holds up the round's target behind a counter that bears the score. A hit leaves a hole in the black
// and startles him, a miss one in the paper. After the third dart he ducks, and the lamp says what the round brought.
Item {
  id: face
  required property SideState side
  property string number
  property string gain
  property var hits: []  // which of the holes
  property var misses: []
  property bool wasHit  // the last dart
  property bool isOut
  property real slide: isOut ? 1 : 0
  readonly property real counter: 0.69 * height
  readonly property var hitPlaces: [[0.78, 0.42], [0.21, 0.55], [0.23, 0.33], [0.78, 0.62], [0.5, 0.14], [0.47, 0.86]]
  readonly property var missPlaces: [[0.1, 0.1], [0.9, 0.11], [0.17, 0.97], [0.88, 0.93], [0.88, 1.07], [0.11, 1.1]]
  anchors.fill: parent

  // Out it goes slowly at first, so that the last hole is seen.
  Behavior on slide {
    id: sliding
    NumberAnimation {
      duration: (sliding.targetValue > 0 ? 2 : 1) * Theme.turn
      easing.type: sliding.targetValue > 0 ? Easing.InBack : Easing.OutBack
    }
  }

  Figures {
    objectName: "gain"
    anchors.horizontalCenter: face.horizontalCenter
    y: 0.12 * face.height
    size: 0.28 * face.height
    room: 0.58 * face.width
    opacity: 2 * face.slide - 1
    text: face.gain
    color: Theme.ink
  }
  Item {
    width: face.width
    height: face.counter
    clip: true

    Drawing {
      name: face.wasHit ? "bob-startled" : "bob"
      aspect: 1.5
      x: 0.045 * face.width + 0.275 * face.width * Math.max(0, face.slide)
      y: face.counter - height + 0.01 * face.height + 0.235 * face.height * Math.max(0, face.slide)
      width: 0.36 * face.width
    }
    Rectangle {
      id: paper
      objectName: "paper"
      visible: face.slide < 1
      x: 0.38 * face.width
      y: face.height * (0.15 + 0.62 * Math.max(-0.04, face.slide))
      width: 0.445 * face.width
      height: 0.57 * face.height
      rotation: 2
      antialiasing: true
      color: Theme.lamp

      Rectangle {
        x: (paper.width - width) / 2
        y: x
        width: 0.9 * paper.width
        height: width
        radius: width / 2
        color: Theme.ink

        Disc {
          share: 0.92
          color: "transparent"
          border.color: Theme.lamp
          border.width: 0.014 * paper.width
        }
        Figures {
          objectName: "target"
          anchors.centerIn: parent
          size: parent.height * (text.length > 2 ? 0.32 : text.length > 1 ? 0.52 : 0.6)
          text: face.number
        }
      }
      Figures {
        anchors.horizontalCenter: paper.horizontalCenter
        y: 0.775 * paper.height
        size: 0.125 * paper.height
        text: "D-" + face.number
        color: Theme.ink
      }
      Repeater {
        model: Array.from(face.hits, hole => [...face.hitPlaces[hole], 0.25]).concat(Array.from(face.misses, hole => [...face.missPlaces[hole], 0.19]))
        Drawing {
          required property int index
          required property var modelData
          objectName: "hole" + index
          name: "target-hole"
          x: modelData[0] * paper.width - width / 2
          y: modelData[1] * paper.width - height / 2
          width: modelData[2] * paper.width
          rotation: 300 * modelData[1]
        }
      }
      Drawing {
        name: "bob-hand"
        x: -0.55 * width
        y: 0.62 * paper.height
        width: 0.19 * paper.width
      }
    }
  }
  Item {
    y: face.counter
    width: face.width
    height: face.height - y + Theme.wire
    clip: true

    Rectangle {
      x: -Theme.wire
      y: x - face.counter
      width: face.width - 2 * x
      height: width
      radius: width / 2
      color: Theme.arena
    }
  }
  Figures {
    objectName: "score"
    anchors.horizontalCenter: face.horizontalCenter
    y: 0.715 * face.height
    size: 0.185 * face.height
    text: face.side.score
    color: Theme.players[face.side.color]
  }
  LampLine {
    objectName: "thrower"
    at: 0.913
    size: 0.06
    room: 0.32
    text: face.side.name
    color: Theme.players[face.side.color]
  }
}
