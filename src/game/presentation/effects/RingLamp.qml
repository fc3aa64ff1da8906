pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The lamp of a game screen. On an upright screen its rim is the light ring: it flashes the field that was hit, answers
// each dart, calls the next player, reminds one who doesn't throw, and runs round in the players' colours at the end.
Lamp {
  id: lamp
  readonly property DemoDeviceMGR ring: presentation.ring
  readonly property color thrower: Theme.players[ring.slot]
  readonly property bool isRunningRound: Theme.portrait && ring.isChasing && visible
  property int move
  hit: ring.hit
  rim.chase: isRunningRound ? move % 20 : -1
  rim.flash: isRunningRound ? Theme.players[Math.floor(move / 20) % 4] : color

  onIsRunningRoundChanged: move = 5
  Timer {
    running: lamp.isRunningRound
    interval: 200
    repeat: true
    onTriggered: lamp.move = (lamp.move + 1) % 80
  }

  // A whole ring of the rim that lights up; it beats so many times, and then stands still.
  component Light: Rectangle {
    id: light
    property bool lit
    property int beats: 1
    property real outer: 1  // shares of the rim's radius; these are the doubles
    property real inner: 0.965
    visible: lit && Theme.portrait
    anchors.centerIn: parent
    width: 2 * outer * lamp.rim.radius
    height: width
    radius: visible ? width / 2 : 0
    color: "transparent"
    border.width: (outer - inner) * lamp.rim.radius
    border.color: Theme.lamp

    SequentialAnimation on opacity {
      running: light.visible
      loops: light.beats
      NumberAnimation {
        from: 1
        to: 0.2
        duration: Theme.change
      }
      NumberAnimation {
        to: 1
        duration: Theme.change
      }
    }
  }

  GamePresentation {
    id: presentation
  }
  Light {
    objectName: "outerLight"
    lit: lamp.ring.effect === DemoDeviceMGR.Extra || lamp.ring.effect === DemoDeviceMGR.InBull
    beats: 2
  }
  Light {
    objectName: "innerLight"
    lit: lamp.ring.effect !== DemoDeviceMGR.NoEffect
    beats: lamp.ring.effect === DemoDeviceMGR.Single ? 1 : 2
    outer: 0.866
    inner: 0.832
  }
  Light {
    objectName: "nextPlayerLight"
    lit: lamp.ring.isNextPlayer
    border.color: lamp.thrower
  }
  Light {
    objectName: "timeOutLight"
    lit: lamp.ring.isTimeOut
    beats: 10
    outer: 1.04
    border.color: lamp.thrower
  }
}
