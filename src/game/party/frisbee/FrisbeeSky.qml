pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The sky on the lamp's face. All places are shares of the face.
Item {
  id: sky
  required property LampFace light
  property string name
  property string hits
  property int count
  property real flight: -1  // 0…1 from left to right; -1 between frisbees
  property bool isShotDown
  property string word  // in the burst, or for a miss by itself
  property real fired   // 0…1: flash and recoil
  property real burst   // 0…1: the shards fly
  property real hitAt   // where the frisbee was then
  readonly property real d: width
  readonly property point disc: place(flight < 0 ? 0.5 : flight)
  anchors.fill: parent
  onIsShotDownChanged: hitAt = flight

  function fire() {
    shot.restart();
  }
  function place(share) {
    return Qt.point(0.12 + 0.76 * share, 0.46 - 0.14 * Math.sin(Math.PI * share));
  }

  NumberAnimation on fired {
    id: shot
    running: false
    from: 0
    to: 1
    duration: 1000
  }
  NumberAnimation on burst {
    running: sky.isShotDown
    from: 0
    to: 1
    duration: 500
  }
  Repeater {
    model: [[0.07, 0.27, 0.2], [0.75, 0.37, 0.21]]
    Drawing {
      required property var modelData
      x: modelData[0] * sky.d
      y: modelData[1] * sky.d - height / 2 + 0.04 * sky.d
      width: modelData[2] * sky.d
      aspect: 0.45
      opacity: 0.55 * sky.light.glow
      name: "frisbee-cloud"
    }
  }
  LampName {
    y: 0.075 * sky.d
    text: sky.name
    color: sky.light.ink
  }
  LampFoot {
    from: 0.72
    color: Theme.dim(sky.light.color, 0.72)
  }
  Row {
    x: 0.26 * sky.d
    y: 0.735 * sky.d
    spacing: 0.015 * sky.d
    Figures {
      objectName: "score"
      size: 0.14 * sky.d
      text: sky.hits
      color: sky.light.ink
    }
    Words {
      anchors.baseline: parent.bottom
      text: Texts.hits
      color: sky.light.ink
      font.pixelSize: Math.max(1, 0.05 * sky.d)
    }
  }
  Figures {
    objectName: "count"
    visible: sky.count > 0
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.225 * sky.d
    size: 0.42 * sky.d
    text: sky.count
    color: sky.light.ink
  }
  // The way it has come.
  Repeater {
    model: 14
    Rectangle {
      required property int index
      readonly property point at: sky.place(index / 14 - 0.04)
      visible: index / 14 < sky.flight - 0.16 && !sky.isShotDown
      x: at.x * sky.d - width / 2
      y: at.y * sky.d - height / 2
      width: (0.014 + 0.0015 * index) * sky.d
      height: width
      radius: width / 2
      color: sky.light.ink
    }
  }
  Drawing {
    objectName: "frisbee"
    visible: sky.flight >= 0 && !sky.isShotDown
    x: sky.disc.x * sky.d - width / 2
    y: sky.disc.y * sky.d - height / 2
    width: 0.4 * sky.d
    aspect: 0.5
    scale: Math.min(1, 2.2 * Math.sin(Math.PI * Math.max(0, sky.flight)))
    rotation: -26 + 30 * sky.flight + 4 * Math.sin(40 * sky.flight)
    name: "frisbee"
  }
  Item {
    objectName: "burst"
    visible: sky.isShotDown && sky.word !== ""
    x: Math.max(0.3, Math.min(0.7, sky.place(sky.hitAt).x)) * sky.d
    y: (sky.place(sky.hitAt).y + 0.05) * sky.d
    Drawing {
      anchors.centerIn: parent
      width: 0.47 * sky.d
      scale: Math.min(1, 3 * sky.burst)
      name: "frisbee-burst"
    }
    Drawing {
      anchors.centerIn: parent
      width: 0.62 * sky.d
      scale: 0.4 + 0.9 * sky.burst
      opacity: Math.min(1, 4 * (1 - sky.burst))
      name: "frisbee-shards"
    }
    Figures {
      objectName: "word"
      anchors.centerIn: parent
      rotation: -8
      size: 0.095 * sky.d
      room: 0.4 * sky.d
      text: sky.word
      color: Theme.ink
    }
  }
  Figures {
    visible: !sky.isShotDown
    x: 0.33 * sky.d - width / 2
    y: 0.53 * sky.d
    size: 0.16 * sky.d
    room: 0.55 * sky.d
    text: sky.word
    color: sky.light.ink
  }
  // The gun follows the frisbee, and rests between two.
  Item {
    id: gun
    readonly property real recoil: sky.fired > 0 ? Math.pow(1 - sky.fired, 3) : 0
    x: 0.72 * sky.d
    y: 0.8 * sky.d
    opacity: sky.light.glow
    rotation: (sky.flight < 0 ? 104 : 57.3 * Math.atan2(0.8 - sky.disc.y, 0.72 - sky.disc.x)) + 8 * recoil
    Behavior on rotation {
      SmoothedAnimation {
        velocity: 300
      }
    }
    Drawing {
      visible: sky.fired > 0 && sky.fired < 0.35
      x: -0.28 * sky.d - width / 2
      y: -0.02 * sky.d - height / 2
      width: 0.14 * sky.d
      name: "frisbee-burst"
    }
    Drawing {
      x: (-0.265 + 0.03 * gun.recoil) * sky.d
      y: -height / 2
      width: 0.38 * sky.d
      aspect: 1 / 3
      mirror: true
      name: "frisbee-gun"
    }
  }
}
