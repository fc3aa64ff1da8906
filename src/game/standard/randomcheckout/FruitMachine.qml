pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The thrower's lamp with three reels, which draw the target and then show what is left of it. A checkout brings cherries
// and coins. A bust puts the lamp out: the reels jam, and after 0.8 s their springs pop out.
Item {
  id: machine
  required property GameScreenState screen
  property int rest
  property bool isBust
  property real spin: 1  // these three run from 0 to 1
  property real payout
  property real burst
  readonly property bool isSpinning: spin < 1
  readonly property bool isWon: rest === 0 && screen.isTurnOver
  readonly property real sprung: isBust ? Math.max(0, Math.min(1, (burst - 0.27) / 0.1)) : 0
  anchors.fill: parent

  function draw() {
    spinning.restart();
  }
  function stop() {
    spinning.complete();
  }

  NumberAnimation {
    id: spinning
    target: machine
    property: "spin"
    from: 0
    to: 1
    duration: 1500
  }
  NumberAnimation on payout {
    running: machine.isWon
    from: 0
    to: 1
    duration: 2000
  }
  NumberAnimation on burst {
    running: machine.isBust
    from: 0
    to: 1
    duration: 3000
  }

  // The lever, on a square of 1000 round the middle.
  Item {
    x: machine.width / 2
    y: x
    scale: machine.width / 1000
    rotation: 47 + 12 * Math.sin(Math.min(1, 3 * machine.spin) * Math.PI)

    Rectangle {
      x: -11
      y: -590
      width: 22
      height: 86
      antialiasing: true
      color: Theme.lamp
    }
    Rectangle {
      x: -42
      y: -526
      width: 84
      height: 22
      antialiasing: true
      color: Theme.dim(lamp.color, 0.5)
    }
    Rectangle {
      x: -38
      y: -634
      width: 76
      height: 76
      radius: 38
      color: lamp.color
    }
  }
  ThrowerLamp {
    id: lamp
    screen: machine.screen
    hasScore: false
    hasFoot: true
    isPutOut: machine.isBust
    chasing: machine.isWon && machine.payout < 1
    lit: machine.isSpinning ? [] : screen.litFields

    Item {
      id: face
      anchors.fill: parent

      LampLine {
        objectName: "thrower"
        at: 0.085
        text: lamp.side.name
        color: lamp.ink
      }
      Rectangle {
        id: window
        readonly property string text: machine.rest
        readonly property real edge: 3 * Theme.wire
        readonly property int reels: Math.max(3, text.length)
        objectName: "rest"
        anchors.horizontalCenter: face.horizontalCenter
        y: 0.235 * face.height
        width: 0.79 * face.width
        height: 0.5 * face.height
        color: Theme.ink

        Repeater {
          model: window.reels
          CheckoutReel {
            required property int index
            x: window.edge + index * (width + window.edge) + machine.sprung * (index - 1) * 0.035 * face.width
            y: window.edge + machine.sprung * (index % 2 ? -0.012 : 0.014) * face.height
            width: (window.width - window.edge) / window.reels - window.edge
            height: window.height - 2 * window.edge
            rotation: machine.isBust ? (0.25 + 0.75 * machine.sprung) * (7.5 * Math.min(index, 2) - 7) : 0
            color: machine.isBust ? lamp.color : Theme.lamp
            sign: machine.isWon ? (index === 1 ? "0" : "") : window.text.padStart(window.reels)[index] ?? ""
            turns: 9 * Math.pow(1 - Math.min(1, machine.spin / Math.min(1, 0.6 + 0.2 * index)), 2)
            cherries: machine.isWon && index !== 1 ? Math.min(1, 8 * machine.payout) : 0
          }
        }
      }
      LampLine {
        objectName: "checkouts"
        visible: !notice.visible
        at: 0.785
        size: 0.07
        room: 0.6
        text: Texts.checkouts + " " + lamp.side.score
        color: lamp.ink
      }
      Figures {
        id: notice
        objectName: "notice"
        visible: machine.isWon || machine.isBust
        anchors.horizontalCenter: face.horizontalCenter
        y: (machine.isBust ? 0.79 : 0.77) * face.height
        size: 0.115 * face.height
        room: 0.48 * face.width
        text: machine.isBust ? Texts.busted : Texts.checkoutWord
        color: machine.isBust ? Theme.lamp : Theme.ink
      }
      Repeater {
        model: machine.sprung > 0 ? 2 : 0
        Drawing {
          required property int index
          name: "checkout-spring"
          aspect: 2
          x: (index ? 0.78 : 0.2) * face.width - width / 2
          y: 0.285 * face.height - height
          z: -1
          width: 0.12 * face.width
          transformOrigin: Item.Bottom
          rotation: (index ? 12 : -28) + 8 * Math.sin(40 * machine.burst) * (1 - machine.burst)
          scale: machine.sprung
        }
      }
      // Coins leap out on both sides and fall.
      Repeater {
        model: lamp.chasing ? 14 : 0
        Drawing {
          required property int index
          readonly property real flight: Math.max(0, 2 * machine.payout - index / 13)
          readonly property real side: index % 2 ? 1 : -1
          name: "checkout-coin"
          visible: flight > 0 && flight < 1
          x: face.width * (0.5 + side * (0.2 + 0.09 * (index % 3) + flight * (0.34 - 0.08 * (index % 3)))) - width / 2
          y: face.height * (0.22 - flight * (1.45 - 0.25 * (index % 3)) + 2 * flight * flight) - height / 2
          width: 0.1 * face.width
          rotation: side * 300 * flight
        }
      }
    }
  }
}
