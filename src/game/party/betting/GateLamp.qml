pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Gold and stake. The rim shows the gate: lit between its posts, which have the thrower's colour.
ThrowerLamp {
  id: lamp
  required property BettingScreenState bets
  readonly property color rimLight: bets.isOpenRing ? Theme.players[0] : color
  property real postLight: 1
  signs: bets.lostStakeNote
  rim.colors: bets.postFields.reduce((colors, field) => Object.assign(colors, {
        [field]: Theme.dim(lamp.color, lamp.postLight)
      }), {})
  rim.bright: Theme.dim(rimLight, bets.isOpenRing ? 1 : 0.4)
  rim.dark: Theme.dim(rimLight, bets.isOpenRing ? 0.8 : 0.24)

  NumberAnimation on postLight {
    running: lamp.bets.isDrawing && lamp.bets.gate.length === 0
    alwaysRunToEnd: true
    from: 0.3
    to: 1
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
