import QtQuick
import Darts.Ui
import Darts.Game

// What the lamp says in a game of Over. A cat rides on the tower of the turn's total: it looks at the number to beat,
// cheers once the total is over it, and falls as a ball bursts when the turn costs a life.
Item {
  id: face
  property string name
  property int target
  property int total
  property int lives    // without the one that this turn has cost
  property int room: 7  // for lives
  property bool isLost
  property color ink: Theme.ink  // the lamp's
  property string sum  // of the whole game, where it has one
  property real fall   // 0 to 1, from the lost turn's last dart
  readonly property real toppled: isLost ? fall : 0
  readonly property bool isOver: total > target
  anchors.fill: parent

  NumberAnimation on fall {
    running: face.isLost
    from: -0.4
    to: 1
    duration: 1250
  }

  LampLine {
    objectName: "thrower"
    at: 0.085
    middle: 0.57
    room: 0.42
    text: face.name
    color: face.ink
  }
  LampLine {
    objectName: "verdict"
    y: goal.y - height - 0.015 * face.height
    middle: 0.67
    room: 0.42
    size: face.isOver ? 0.085 : 0.06
    text: face.isOver ? Texts.overTarget : Texts.toBeat
    color: face.ink
  }
  Figures {
    id: goal
    objectName: "target"
    x: 0.67 * face.width - width / 2
    y: 0.755 * face.height - height
    size: face.height * (text.length > 2 ? 0.32 : 0.42)
    text: face.target
    color: face.ink
  }
  Rectangle {
    id: plinth
    x: 0.135 * face.width
    y: 0.755 * face.height - height
    width: 0.27 * face.width
    height: 0.155 * face.height
    color: face.isOver ? Theme.lamp : face.ink

    Figures {
      objectName: "total"
      anchors.centerIn: parent
      size: 0.72 * parent.height
      text: face.total
      color: Qt.colorEqual(plinth.color, Theme.ink) ? Theme.lamp : Theme.ink
    }
  }
  OverTower {
    id: tower
    anchors.horizontalCenter: plinth.horizontalCenter
    y: plinth.y - height
    width: 0.21 * face.width
    height: 0.29 * face.height
    total: face.total
    toppled: Math.max(0, face.toppled)
    color: face.ink
    other: Theme.lamp
  }
  OverCat {
    anchors.horizontalCenter: plinth.horizontalCenter
    y: plinth.y - tower.standing - height - Theme.wire
    width: 0.2 * face.width
    isOver: face.isOver
    toppled: tower.toppled
  }
  OverLives {
    anchors.horizontalCenter: face.horizontalCenter
    y: 0.79 * face.height
    height: 0.074 * face.height
    lives: face.lives + (face.isLost ? 1 - tower.toppled : 0)
    room: face.room
    color: face.ink
  }
  LampLine {
    objectName: "sum"
    visible: face.sum !== ""
    at: 0.88
    size: 0.06
    room: 0.42
    text: Texts.total + " " + face.sum
    color: face.ink
  }
}
