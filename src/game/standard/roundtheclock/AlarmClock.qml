pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui
import Darts.Game

// The thrower's lamp as an alarm clock: the target on its dial, the numbers done in his colour. The hand jumps on with
// his score; for the bull it draws in.
Item {
  id: clock
  required property GameScreenState screen
  property string target
  property var doneFields: []
  property bool isReverse
  property real ringing: 1  // from 0
  property real reach: target === "BULL" ? 0 : 1
  readonly property int done: lamp.side.score
  readonly property real shake: Math.sin(ringing * 5 * Math.PI) * (1 - ringing)
  anchors.fill: parent

  function ring() {
    bells.restart();
  }

  // Bells, feet and hand are drawn on a square of 1000 round its middle.
  component Limb: Item {
    x: parent.width / 2
    y: x
    scale: parent.width / 1000
  }
  component Piece: ShapePath {
    id: piece
    property string outline
    strokeColor: "transparent"
    PathSvg {
      path: piece.outline
    }
  }

  Behavior on reach {
    NumberAnimation {
      duration: Theme.turn
    }
  }
  NumberAnimation {
    id: bells
    target: clock
    property: "ringing"
    from: 0
    to: 1
    duration: 700
  }

  Repeater {
    model: [-1, 1]
    Item {
      id: side
      required property int modelData
      width: clock.width

      Limb {
        rotation: side.modelData * 40 + 2.5 * clock.shake
        opacity: lamp.face.glow
        Shape {
          Piece {
            fillColor: lamp.color
            outline: "M-150-488A510 510 0 0 1 150-488C140-570 76-604 0-604S-140-570-150-488ZM-20-603v-7a20 20 0 0 1 40 0v7Z"
          }
          Piece {
            fillColor: "transparent"
            strokeColor: clock.ringing < 1 ? Theme.lamp : "transparent"
            strokeWidth: 11
            capStyle: ShapePath.RoundCap
            outline: "M-172-500Q-166-536-146-562M-199-494Q-196-516-187-536M172-500Q166-536 146-562M199-494Q196-516 187-536"
          }
        }
      }
      Limb {
        rotation: 180 + side.modelData * 36
        opacity: lamp.face.glow
        Shape {
          Piece {
            fillColor: lamp.color
            outline: "M-48-508A510 510 0 0 1 48-508L24-580A25 25 0 0 0-24-580Z"
          }
        }
      }
    }
  }
  ThrowerLamp {
    id: lamp
    screen: clock.screen
    hasScore: false
    hasFoot: true
    rim.colors: Array.from(clock.doneFields).reduce((all, field) => Object.assign(all, {
        [field]: lamp.color
      }), {})

    Repeater {
      model: 20
      Item {
        id: tick
        required property int index
        width: dial.parent.width
        height: width
        rotation: 18 * index
        Rectangle {
          x: (parent.width - width) / 2
          y: 0.025 * parent.height
          width: parent.width * (tick.index % 5 ? 0.012 : 0.026)
          height: parent.height * (tick.index % 5 ? 0.045 : 0.075)
          antialiasing: true
          color: lamp.ink
        }
      }
    }
    Limb {
      rotation: (clock.isReverse ? -18 : 18) * Math.min(clock.done, 20) + 18
      Behavior on rotation {
        NumberAnimation {
          duration: Theme.turn
          easing.type: Easing.OutBack
          easing.overshoot: 3
        }
      }
      Shape {
        transform: Scale {
          yScale: 0.6 + 0.4 * clock.reach
        }
        Piece {
          fillColor: lamp.ink
          outline: "M0-502L-78-378H-28V-300H28V-378H78Z"
        }
      }
    }
    LampFace {
      id: dial
      share: 0.66
      on: lamp.on
      border.color: Theme.arena
      border.width: 2 * Theme.wire

      LampLine {
        objectName: "thrower"
        at: 0.085
        size: 0.11
        room: 0.5
        text: lamp.side.name
        color: lamp.ink
      }
      Figures {
        objectName: "target"
        anchors.centerIn: parent
        anchors.verticalCenterOffset: 0.015 * parent.height
        size: parent.height * (text.length > 2 ? 0.36 : 0.52)
        text: clock.target
        color: lamp.ink
      }
      Figures {
        objectName: "done"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.83 * parent.height
        size: 0.085 * parent.height
        text: clock.done + "/21"
        color: lamp.ink
      }
    }
  }
}
