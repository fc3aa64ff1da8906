pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The lamp is a clock that runs down to zero, until the hen shuts her doors on it. The dart throws them open. Below zero the lamp is out.
SubGameLamp {
  id: lamp
  readonly property real time: game.readings[0] ?? 0
  property real shut: game.isDoorShut ? 1 : 0
  on: time >= 0 || game.isDoorShut
  nameColor: shut > 0.8 ? Theme.lamp : on ? Theme.ink : color
  Behavior on shut {
    id: doors
    NumberAnimation {
      duration: doors.targetValue ? 700 : Theme.change
      easing.type: doors.targetValue ? Easing.OutBounce : Easing.Linear
    }
  }

  // Fifty marks for ten seconds; those that have run down are faint.
  Repeater {
    model: 50
    Item {
      id: mark
      required property int index
      anchors.fill: parent
      rotation: 7.2 * index
      opacity: index === 0 || index / 5 <= lamp.time ? 1 - lamp.shut : 0.2 * (1 - lamp.shut)
      Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.014 * parent.height
        width: (mark.index % 5 ? 0.008 : 0.02) * parent.width
        height: (mark.index % 5 ? 0.024 : 0.038) * parent.height
        antialiasing: true
        color: lamp.on ? Theme.ink : lamp.color
      }
    }
  }
  Figures {
    objectName: "clock"
    room: 0.84 * parent.width
    anchors.centerIn: parent
    size: (text.length > 4 ? 0.32 : 0.38) * parent.height
    text: lamp.time.toFixed(2)
    color: lamp.time < 0 ? Theme.players[0] : Theme.ink
    opacity: 1 - lamp.shut
  }
  Drawing {
    x: (lamp.shut - 1) * width
    width: parent.width / 2
    aspect: 2
    name: "drink-door"
  }
  Drawing {
    x: (2 - lamp.shut) * width
    width: parent.width / 2
    aspect: 2
    mirror: true
    name: "drink-door"
  }
  // When the doors are shut she looks out of the hatch.
  Rectangle {
    visible: lamp.shut > 0.95
    x: 0.31 * parent.width
    y: 0.24 * parent.height
    width: 0.38 * parent.width
    height: 0.33 * parent.height
    color: Theme.ink
    clip: true
    DrinkHen {
      anchors.horizontalCenter: parent.horizontalCenter
      width: 1.3 * parent.width
    }
  }
}
