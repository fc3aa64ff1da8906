import QtQuick

// The disc of a lamp, and how all that stands on it looks: figures are dark on its light, and have its colour while it is
// off; then pictures can only just be seen.
Rectangle {
  id: face
  property real share: 1  // of its parent's width
  property color tone: Theme.lamp
  property bool on: true
  property int fade: Theme.turn  // from one colour to the next
  property color ink: on ? Theme.ink : tone
  readonly property color type: on ? Theme.lamp : tone  // of figures on a dark field of it
  property real glow: on ? 1 : 0.2                      // of its pictures
  anchors.centerIn: parent
  width: share * parent.width
  height: width
  radius: visible ? width / 2 : 0
  color: on ? tone : Theme.arena
  Behavior on color {
    enabled: face.visible
    ColorAnimation {
      duration: face.fade
    }
  }
  Behavior on ink {
    enabled: face.visible
    ColorAnimation {
      duration: Theme.change
    }
  }
  Behavior on glow {
    enabled: face.visible
    NumberAnimation {
      duration: Theme.change
    }
  }
}
