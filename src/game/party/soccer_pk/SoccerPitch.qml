pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// A penalty on the lamp's face. The goal is the range: its ends stand at the posts. All places are shares of the face.
//   near     0 the wheel, the goal far away; 1 the goal close, range and sum shown
//   shot     0…0.4 run-up, 0.4…0.8 flight and dive, 0.8…1 the ball settles
//   verdict  0…1 the foot rises with GOAL or FAIL
Item {
  id: pitch
  required property LampFace light
  property string name
  property color rival
  property real angle: 90
  property real near: 1
  property var range: []
  property string sum
  property int path  // -1 left, 0 middle, 1 right
  property bool scores
  property real shot
  property real verdict
  property string kickOff  // what the foot says before the wheel swings

  readonly property real d: width
  readonly property real run: part(0, 0.4)
  readonly property real flight: part(0.4, 0.8)
  readonly property real dive: part(0.5, 0.8)
  readonly property int diveSide: !scores ? path : path === 0 ? 1 : -path
  anchors.fill: parent

  function part(from, to) {
    return Math.max(0, Math.min(1, (shot - from) / (to - from)));
  }
  function mix(from, to, share) {
    return from + (to - from) * share;
  }
  function pose(from, to, share) {
    return from.map((angle, joint) => mix(angle, to[joint], share));
  }

  Rectangle {
    id: goal
    readonly property real post: 0.02 * pitch.d
    x: 0.12 * pitch.d
    y: pitch.d * pitch.mix(0.085, 0.225, pitch.near)
    width: 0.76 * pitch.d
    height: 0.35 * pitch.d
    transformOrigin: Item.Top
    scale: pitch.mix(0.6, 1, pitch.near)
    color: Theme.lamp

    Rectangle {
      id: net
      readonly property color mesh: Theme.dim(Theme.glow, 0.3)
      x: goal.post
      y: goal.post
      width: goal.width - 2 * x
      height: goal.height - y
      color: Theme.ink
      Repeater {
        model: 12
        Rectangle {
          required property int index
          x: (index + 1) * net.width / 13
          width: Theme.wire
          height: net.height
          color: net.mesh
        }
      }
      Repeater {
        model: 5
        Rectangle {
          required property int index
          y: (index + 1) * net.height / 6
          width: net.width
          height: Theme.wire
          color: net.mesh
        }
      }
      Repeater {
        model: 2
        Figures {
          required property int index
          objectName: index ? "most" : "least"
          x: net.width * (index ? 0.825 : 0.175) - width / 2
          anchors.verticalCenter: parent.verticalCenter
          opacity: pitch.near * (1 - pitch.run)
          size: 0.19 * pitch.d
          text: pitch.range[index] ?? ""
        }
      }
    }
    Athlete {
      readonly property real leap: pitch.diveSide ? pitch.dive : 0
      readonly property real hug: pitch.diveSide ? 0 : pitch.dive
      x: goal.width / 2 + pitch.diveSide * leap * (pitch.scores ? 0.09 : 0.05) * pitch.d
      y: goal.height - pitch.d * (pitch.mix(0.105, 0.11, leap) + 0.035 * Math.sin(Math.PI * leap))
      rotation: 68 * pitch.diveSide * leap
      size: 0.3 * pitch.d
      keeper: true
      lean: 0
      head: pitch.dive < 1 ? "soccer-keeper" : pitch.scores ? "soccer-keeper-beaten" : "soccer-keeper-glad"
      shirt: pitch.rival
      shorts: Theme.dim(pitch.rival, 0.6)
      socks: pitch.rival
      arms: pitch.pose(pitch.pose([-42, 32, 42, -32], pitch.scores ? [-140, -26, 132, 42] : [-148, -48, 148, 48], leap), [-38, 112, 38, -112], hug)
      reach: pitch.mix(13, pitch.scores ? 26 : 28, leap)
      legs: pitch.pose([-32, 32, 32, -32], [-16, 6, 24, -30], leap)
    }
  }
  SoccerWheel {
    objectName: "wheel"
    visible: pitch.near < 1 && pitch.kickOff === ""
    opacity: 1 - pitch.near
    x: 0.5 * pitch.d
    y: 0.755 * pitch.d
    radius: 0.415 * pitch.d
    angle: pitch.angle
  }
  Figures {
    objectName: "sum"
    x: 0.675 * pitch.d - width / 2
    y: 0.625 * pitch.d
    opacity: pitch.near * (1 - pitch.run)
    size: (text.length > 2 ? 0.17 : 0.23) * pitch.d
    text: pitch.sum
    color: Theme.ink
  }
  Athlete {
    id: kicker
    readonly property real kick: pitch.part(0.32, 0.44)
    readonly property real step: Math.sin(4 * Math.PI * pitch.run) * (1 - kick)
    visible: pitch.near === 1 && pitch.verdict < 1
    x: pitch.d * pitch.mix(0.28, 0.35, pitch.run)
    y: pitch.d * pitch.mix(0.785, 0.81, pitch.run)
    size: 0.3 * pitch.d
    head: "soccer-kicker"
    lean: pitch.mix(8, -14, kick)
    legs: pitch.pose([-14 + 45 * step, -14, 22 - 45 * step, -22], [-4, -10, 84, 4], kick)
    arms: pitch.pose([-48 - 40 * step, 60, 28 + 40 * step, 70], [-88, -20, 84, 36], kick)
  }
  Drawing {
    // Where the flight ends: in the net, or in the keeper's gloves.
    readonly property point end: pitch.path ? Qt.point(0.5 + 0.29 * pitch.path, 0.35) : pitch.scores ? Qt.point(0.42, 0.33) : Qt.point(0.5, 0.48)
    readonly property real drop: pitch.scores ? 0.12 * Math.pow(pitch.part(0.8, 1), 2) : 0
    x: pitch.d * pitch.mix(pitch.mix(0.5, 0.45, pitch.near), end.x, pitch.flight) - width / 2
    y: pitch.d * (pitch.mix(pitch.mix(0.755, 0.84, pitch.near), end.y, Math.sin(pitch.flight * Math.PI / 2)) + drop) - height / 2
    width: 0.19 * pitch.d
    scale: pitch.mix(1, 0.62, pitch.near)
    rotation: 360 * pitch.flight
    name: "soccer-ball"
  }
  Disc {
    visible: opacity > 0
    color: Theme.arena
    opacity: 1 - pitch.light.glow
  }
  LampName {
    y: pitch.d * (pitch.near < 0.5 ? 0.855 : 0.075)
    visible: pitch.kickOff === ""
    opacity: Math.abs(2 * pitch.near - 1)
    text: pitch.name
    color: pitch.light.ink
  }
  LampFoot {
    objectName: "verdict"
    from: 1 - 0.38 * pitch.verdict
    color: pitch.scores ? Theme.lamp : Theme.field
    word: pitch.scores ? Texts.goal : Texts.noGoal
  }
  Figures {
    objectName: "kickOff"
    visible: pitch.kickOff !== ""
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.49 * pitch.d - height / 2
    size: 0.2 * pitch.d
    room: 0.86 * pitch.d
    text: pitch.kickOff
    color: pitch.light.ink
    NumberAnimation on scale {
      running: pitch.kickOff !== ""
      from: 0.4
      to: 1
      duration: Theme.turn
      easing.type: Easing.OutBack
    }
  }
}
