import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// A lamp outside a game. On an upright screen its rim is the light ring: the players' colours stand on its doubles, and
// when the screen opens a light runs round once in each of them.
Lamp {
  id: lamp
  readonly property DemoDeviceMGR ring: presentation.ring
  property bool isBusy  // with something else: the rim is plain
  readonly property bool isRing: Theme.portrait && visible && !isBusy
  readonly property int moves: 80
  property int move
  readonly property bool isRunningRound: isRing && !chasing && move < moves
  rim.chase: isRunningRound ? (move + 5) % 20 : -1
  rim.flash: isRunningRound ? Theme.players[Math.floor((move + 5) / 20) % 4] : color
  rim.colors: isRing ? standbyPicture() : ({})

  function standbyPicture(): var {
    const colors = {};
    Array.from(rim.order).forEach((number, slice) => colors["D" + number] = Theme.players[Math.floor(slice / 5)]);
    return colors;
  }

  GamePresentation {
    id: presentation
  }
  Timer {
    running: lamp.isRunningRound
    interval: 200
    repeat: true
    onTriggered: ++lamp.move
  }
  Item {
    objectName: "centerMarks"
    visible: lamp.isRing && lamp.ring.isCenterShown
    anchors.fill: parent
    z: 1

    Repeater {
      model: 2
      Rectangle {
        required property int index
        anchors.centerIn: parent
        width: parent?.width ?? 0
        height: Theme.wire
        rotation: 90 * index
        color: Theme.glow
      }
    }
  }
}
