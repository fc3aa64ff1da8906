import QtQuick
import Darts.Ui

// How the app begins on an upright screen: a light runs round the rim, and the lamp comes on.
Rectangle {
  id: effect
  objectName: "StartAppEffect"
  width: Theme.screen.width
  height: Theme.screen.height
  color: Theme.arena

  SequentialAnimation {
    running: true
    NumberAnimation {
      target: lamp
      property: "share"
      to: 1
      duration: 1400
    }
    PropertyAction {
      target: lamp
      property: "on"
      value: true
    }
    PauseAnimation {
      duration: 2000
    }
    NumberAnimation {
      target: effect
      property: "opacity"
      to: 0
      duration: Theme.turn
    }
  }
  Lamp {
    id: lamp
    anchors.centerIn: parent
    width: Theme.shortSide - 2 * Theme.space
    height: width
    on: false

    LampText {
      word: Texts.appName
      action: false
    }
  }
}
