import QtQuick

// The one light of a screen: what counts now, and what one sees first. Its rim is the board, opened; it lights what to
// aim at, or a share of it that grows or counts down. With an action, a wire cuts off the foot of the lamp, which is then the way on.
// Unseen, its discs aren't round: without a GPU each large one costs milliseconds to prepare, seen or not.
Item {
  id: lamp
  property color color: Theme.lamp
  property bool on: true
  property alias fade: face.fade
  readonly property LampFace face: face
  readonly property color ink: face.ink  // of what is written on it
  property string action
  property bool isActionFaint: !enabled
  property bool isActionShown: action !== ""
  property real share  // of the rim, clockwise from 20
  property alias chasing: rim.chasing  // a light runs round the rim: something is looked for, or a game has ended
  property bool tappable: action !== ""
  property alias resting: touch.resting  // it has only just come: a finger does nothing yet
  property alias sound: touch.sound
  property alias rim: rim
  property alias lit: rim.lit
  property alias hit: rim.hit
  default property alias content: face.data
  signal tapped

  function lights(field: string): bool {
    return hit === field || lit.includes(field);
  }

  Board {
    id: rim
    anchors.fill: parent
    opening: 1
    lit: rim.order.slice(0, Math.round(20 * lamp.share)).map(String)
    bright: Theme.dim(lamp.color === Theme.lamp ? Theme.glow : lamp.color, 0.4)
    dark: Theme.dim(lamp.color === Theme.lamp ? Theme.glow : lamp.color, 0.24)
    flash: lamp.color
  }
  Pressable {
    id: touch
    visible: lamp.tappable
    z: rim.z  // a rim that lies over the face would hide the mark of the keyboard
    round: true
    sound: "submit"
    onTapped: lamp.tapped()
    containmentMask: QtObject {
      function contains(point: point): bool {
        return Math.hypot(point.x - lamp.width / 2, point.y - lamp.height / 2) <= rim.radius;
      }
    }
  }
  Rectangle {
    anchors.centerIn: parent
    width: 2 * rim.hub
    height: width
    radius: visible ? width / 2 : 0
    color: lamp.lights("BULL") || lamp.lights("25") ? Theme.lamp : Theme.arena  // the lamp is the bull
  }
  LampFace {
    id: face
    width: Math.max(0, 2 * rim.hub - 4 * Theme.wire)
    tone: lamp.color
    on: lamp.on
  }
  Item {
    id: foot
    visible: lamp.isActionShown
    x: face.x
    y: face.y + face.height * 0.74
    width: face.width
    height: face.height * 0.26
    clip: touch.down

    Rectangle {
      visible: touch.down
      y: face.y - foot.y
      width: face.width
      height: width
      radius: visible ? width / 2 : 0
      color: Theme.fieldPressed
    }
    Rectangle {
      anchors.horizontalCenter: parent.horizontalCenter
      width: parent.width * 0.87
      height: 1.5 * Theme.wire
      color: lamp.on ? Theme.arena : Theme.fieldPressed
    }
    FitWords {
      anchors {
        horizontalCenter: parent.horizontalCenter
        verticalCenter: parent.verticalCenter
        verticalCenterOffset: -parent.height * 0.08
      }
      width: 0.64 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: lamp.action + "  →"
      color: touch.down || !lamp.on ? Theme.lamp : Theme.ink
      opacity: lamp.isActionFaint ? 0.35 : 1
      font.pixelSize: Math.max(1, Math.min(Theme.heading, 0.36 * parent.height))
    }
  }
}
