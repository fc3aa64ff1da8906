pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell

// A flame on either side of a lamp's figure. They flare up, flickering, when they are lit or grow, and then stand still.
Item {
  id: flames
  property int level  // 0 none, 1 small, 2 big
  readonly property real goal: [0, 0.17, 0.33][level]
  property real tall: goal
  objectName: level === 2 ? "bigFire" : "smallFire"
  visible: level > 0
  anchors.fill: parent
  Behavior on tall {
    NumberAnimation {
      duration: 2 * Theme.turn
      easing.type: Easing.OutElastic
    }
  }

  LightFlicker {
    flicker: flames.tall !== flames.goal
  }
  Repeater {
    model: [-1, 1]
    Image {
      required property int modelData
      x: (0.5 + 0.37 * modelData) * flames.width - width / 2
      y: (0.5 + 0.45 * flames.tall) * flames.height - height
      width: 0.55 * height
      height: flames.tall * flames.height
      mirror: modelData > 0
      source: "qrc:/assets/pictures/flame.svg"
      sourceSize.height: 0.3 * Theme.shortSide
      smooth: true
    }
  }
}
