pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Setup

// The lamp as a coin with a player on each side. At rest it shows who throws first. Tossed, it flies off, turns ever more
// slowly through all players, and comes down on the one that it was given.
Item {
  id: coin
  property var players: []  // as Seats::Shown gives them
  property bool isTeams
  property bool isTossing
  property bool isOpen  // who throws first: only a toss will tell
  property string action
  signal tapped

  property int winner
  property real turnsLeft  // half turns until it lies still
  property real altitude   // 0 on the table, 1 at the top of its flight
  readonly property int sidesLeft: Math.round(turnsLeft)
  readonly property var shown: isTossing ? players[(winner + sidesLeft * (isTeams ? 2 : 1)) % players.length] : Array.from(players).find(player => player.place === 0)
  readonly property real angle: (turnsLeft - sidesLeft) * Math.PI
  readonly property real facing: Math.max(0.01, Math.cos(angle))
  readonly property real thickness: 0.06 * width * Math.sin(angle)

  // Head and tail differ by half a turn.
  function toss(first: int, isTail: bool, milliseconds: int) {
    isOpen = false;
    winner = first;
    spin.from = isTail ? 7 : 6;
    flight.time = milliseconds;
    flight.restart();
  }

  anchors.fill: parent
  scale: 1 - 0.3 * altitude

  ParallelAnimation {
    id: flight
    property int time

    NumberAnimation {
      id: spin
      target: coin
      property: "turnsLeft"
      to: 0
      duration: flight.time
      easing.type: Easing.OutSine
    }
    SequentialAnimation {
      NumberAnimation {
        target: coin
        property: "altitude"
        to: 1
        duration: 0.4 * flight.time
        easing.type: Easing.OutQuad
      }
      NumberAnimation {
        target: coin
        property: "altitude"
        to: 0
        duration: 0.6 * flight.time
        easing.type: Easing.InQuad
      }
      NumberAnimation {
        target: coin
        property: "altitude"
        to: 0.12
        duration: Theme.press
        easing.type: Easing.OutQuad
      }
      NumberAnimation {
        target: coin
        property: "altitude"
        to: 0
        duration: Theme.change
        easing.type: Easing.OutBounce
      }
    }
  }
  // Its edge, in slices from the back; the last one is the dark behind the wires of its rim.
  Repeater {
    model: coin.isTossing ? 7 : 0

    Rectangle {
      id: slice
      required property int index
      width: coin.width
      height: width
      x: coin.thickness * (6 - index) / 6
      radius: width / 2
      color: index < 6 ? Theme.dim(lamp.color, 0.6) : Theme.arena
      transform: Scale {
        origin.x: slice.width / 2
        xScale: Math.max(0.012, coin.facing)
      }
    }
  }
  StandbyLamp {
    id: lamp
    isBusy: coin.isTossing
    objectName: "start"
    width: coin.width
    height: coin.height
    color: Theme.players[coin.shown?.color] ?? SeatWords.colorOf(coin.isTossing && coin.sidesLeft > 0 ? coin.shown?.place ?? 0 : 0, coin.isTeams)
    fade: coin.isTossing ? 0 : Theme.turn
    action: coin.isTossing ? "" : coin.action
    onTapped: coin.tapped()
    transform: Scale {
      origin.x: lamp.width / 2
      xScale: coin.facing
    }

    PlayerFace {
      seat: coin.shown
      transform: Translate {
        y: 0.1 * Math.min(1, coin.turnsLeft) * lamp.height  // in the air there is no foot to leave room for
      }
      below: coin.isTossing || coin.isOpen ? "" : Texts.throwsFirst
    }
  }
}
