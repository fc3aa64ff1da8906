import QtQuick
import Darts.Ui
import Darts.Game

// The lamp's face: the score on the backboard, the basket below it. All places are shares of the face.
Item {
  id: hoop
  required property LampFace light
  property string name
  property string score
  property real shot  // 0…1: the ball drops through the net, or springs off the ring
  property int gain
  property bool money
  readonly property bool scores: gain > 0
  readonly property real d: width
  readonly property real after: Math.max(0, (shot - 0.3) / 0.7)  // since the ball has reached the ring
  anchors.fill: parent

  function shoot(points: int, isMoneyBall: bool) {
    gain = points;
    money = isMoneyBall;
    drop.restart();
  }

  NumberAnimation on shot {
    id: drop
    running: false
    from: 0
    to: 1
    duration: 600
  }
  LampName {
    y: 0.06 * hoop.d
    text: hoop.name
    color: hoop.light.ink
  }
  Rectangle {
    x: 0.17 * hoop.d
    y: 0.185 * hoop.d
    width: 0.66 * hoop.d
    height: 0.43 * hoop.d
    color: Theme.ink
    Figures {
      objectName: "score"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.045 * hoop.d
      size: 0.32 * hoop.d
      room: 0.6 * hoop.d
      text: hoop.score
      color: hoop.light.type
    }
  }
  Drawing {
    visible: hoop.shot > 0 && hoop.shot < 1
    x: hoop.d * (hoop.scores ? 0.5 - 0.6 * Math.max(0, 0.3 - hoop.shot) : 0.44 + 0.6 * Math.min(0.3, hoop.shot) + 0.2 * hoop.after) - width / 2
    y: hoop.d * (hoop.shot < 0.3 ? 0.3 + 0.7 * hoop.shot : hoop.scores ? 0.51 + 0.4 * hoop.after : 0.51 - 0.5 * hoop.after + 0.7 * hoop.after * hoop.after) - height / 2
    width: 0.22 * hoop.d
    scale: Math.min(1, 8 * hoop.shot, 8 * (1 - hoop.shot))
    rotation: 200 * hoop.shot
    name: hoop.money ? "basketball-money" : "basketball"
  }
  Drawing {
    x: (hoop.d - width) / 2
    y: 0.63 * hoop.d
    width: 0.38 * hoop.d
    aspect: 1 / 1.2
    opacity: hoop.light.glow
    name: "basketball-net"
    transform: Scale {
      yScale: 0.84 + (hoop.scores ? 0.16 * Math.sin(Math.PI * hoop.after) : 0)
    }
  }
  Rectangle {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.595 * hoop.d
    width: 0.42 * hoop.d
    height: 0.045 * hoop.d
    radius: height / 2
    color: Theme.lamp
    opacity: hoop.light.glow
  }
  Figures {
    visible: hoop.scores && hoop.after > 0 && hoop.shot < 1
    x: 0.7 * hoop.d
    y: 0.665 * hoop.d
    size: 0.13 * hoop.d
    text: "+" + hoop.gain
    color: hoop.light.ink
  }
}
