pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Gold and stake. The rim shows the gate: lit between its posts, which have the thrower's colour.
ThrowerLamp {
  id: lamp
  required property BettingScreenState bets
  readonly property color red: Theme.players[0]
  readonly property color postColor: bets.isOpenRing && side.color === 0 ? Theme.field : color  // red on red would be lost
  property real postShade  // the first post of a drawing fades in
  signs: bets.lostStakeNote
  rim.colors: Array.from(bets.postFields).reduce((colors, field) => Object.assign(colors, {
        [field]: Theme.dim(lamp.postColor, 1 - lamp.postShade)
      }), {})
  rim.litColor: bets.isOpenRing ? red : Theme.lamp

  NumberAnimation on postShade {
    running: lamp.bets.isDrawing && lamp.bets.gate.length === 0
    alwaysRunToEnd: true
    from: 0.7
    to: 0
    duration: 1000
  }

  // It rises from the bull, and stays at the lamp's edge.
  component Ghost: Drawing {
    id: ghost
    required property point goal
    property real risen
    visible: lamp.bets.hasGhosts
    name: "half-it-ghost"
    x: parent.width * (0.5 + risen * goal.x) - width / 2
    y: parent.height * (0.5 + risen * goal.y) - height / 2
    z: 2
    scale: risen
    NumberAnimation on risen {
      running: ghost.visible
      from: 0
      to: 1
      duration: Theme.turn
      easing.type: Easing.OutBack
    }
  }

  Chips {
    objectName: "chips"
    visible: !lamp.bets.lostStakeNote
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.775 * parent.height
    height: 0.075 * parent.height
    count: lamp.bets.stake
  }
  Ghost {
    objectName: "bigGhost"
    goal: Qt.point(-0.43, -0.2)
    width: 0.32 * parent.width
  }
  Ghost {
    objectName: "smallGhost"
    goal: Qt.point(0.43, -0.2)
    width: 0.22 * parent.width
  }
}
