pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Three darts for one bull, double or triple. The hen hides behind the board that shows which, and hops at a miss; at the end a sign drops in and swings out.
SubGameLamp {
  id: lamp
  readonly property string target: game.target.toLowerCase()
  readonly property string outcome: screen.isTurnOver ? game.signs[screen.throwingSide] ?? "" : ""  // "safe" or "out"
  property real drop  // of the sign
  property real hop   // of the hen
  on: outcome !== "out"
  name: outcome ? "" : side.name
  foot: outcome ? "" : game.turnFigure || (isOpen ? Texts.throwNow : "")
  footLit: !game.turnFigure
  chasing: outcome === "safe"

  component Ring: Rectangle {
    property real size
    anchors.centerIn: parent
    width: 2 * Math.round(size * (parent?.width ?? 0) / 2)
    height: width
    radius: width / 2
  }

  NumberAnimation on drop {
    running: lamp.outcome !== ""
    from: 0
    to: 1
    duration: 900
  }

  NumberAnimation on hop {
    id: missed
    running: false
    from: 0
    to: 1
    duration: 900
  }
  Connections {
    target: lamp.game
    function onChallengeMissed() {
      missed.restart();
    }
  }

  DrinkHen {
    readonly property real out: Math.sin(Math.PI * lamp.hop)
    visible: !lamp.outcome
    x: (0.62 + 0.02 * out) * parent.width
    y: (0.2 - 0.07 * out * Math.abs(Math.cos(2 * Math.PI * lamp.hop))) * parent.height
    width: 0.36 * parent.width
    rotation: 58 - 28 * out
    mood: out > 0.3 ? "cheering" : ""
  }
  Item {
    visible: !lamp.outcome
    x: 0.225 * parent.width
    y: 0.195 * parent.height
    width: 0.55 * parent.width
    height: width
    rotation: 5 * Math.sin(6 * Math.PI * lamp.hop) * (1 - lamp.hop)  // from the dart
    Ring {
      size: 1
      color: Theme.ink
    }
    Repeater {
      model: [[0.94, "double"], [0.74, ""], [0.58, "triple"], [0.4, ""]]
      Ring {
        required property var modelData
        size: modelData[0]
        color: modelData[1] === lamp.target ? Theme.lamp : Theme.dim(lamp.color, modelData[1] ? 0.36 : 0.2)
      }
    }
    Repeater {
      model: 10
      Rectangle {
        required property int index
        anchors.centerIn: parent
        width: 0.97 * (parent?.width ?? 0)
        height: Theme.wire
        rotation: 9 + 18 * index
        antialiasing: true
        color: Theme.ink
      }
    }
    Ring {
      size: lamp.target === "bull" ? 0.26 : 0.16
      color: lamp.target === "bull" ? Theme.lamp : Theme.dim(lamp.color, 0.36)
    }
  }

  DrinkHen {
    visible: lamp.outcome !== ""
    x: (lamp.outcome === "safe" ? 0.27 : 0.14) * parent.width
    y: (1.02 - 0.5 * Math.min(1, 2 * lamp.drop)) * parent.height
    width: (lamp.outcome === "safe" ? 0.46 : 0.42) * parent.width
    mood: lamp.outcome === "safe" ? "cheering" : "third"
  }
  DrinkMug {
    visible: lamp.outcome === "out"
    x: 0.56 * parent.width
    y: (1.08 - 0.5 * Math.min(1, 2 * lamp.drop)) * parent.height
    width: 0.28 * parent.width
    level: 3
    beer: lamp.color
  }
  Item {
    id: hanger
    visible: lamp.outcome !== ""
    y: (Math.min(1, 4 * lamp.drop) - 1) * height
    width: parent.width
    height: 0.49 * parent.height
    transformOrigin: Item.Top
    rotation: (lamp.outcome === "safe" ? -4 : 5) + 14 * (1 - lamp.drop) * Math.sin(14 * lamp.drop)
    Repeater {
      model: [0.3, 0.7]
      Rectangle {
        required property real modelData
        x: modelData * hanger.width - width / 2
        width: 0.014 * hanger.width
        height: plate.y + width
        antialiasing: true
        color: lamp.on ? Theme.ink : Theme.quiet
      }
    }
    Rectangle {
      id: plate
      anchors {
        horizontalCenter: parent.horizontalCenter
        bottom: parent.bottom
      }
      width: 0.66 * parent.width
      height: 0.31 * parent.width
      antialiasing: true
      color: lamp.on ? Theme.lamp : lamp.color
      FitWords {
        objectName: "challengeSign"
        anchors {
          fill: parent
          margins: 0.04 * parent.width
        }
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        text: lamp.outcome === "safe" ? Texts.drinkSafe : Texts.drinkOut
        color: Theme.ink
        font.pixelSize: 0.7 * parent.height
      }
    }
  }
}
