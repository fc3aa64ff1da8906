pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The face of Baseball's lamp: bases and runners round the thrower's runs. Calls and the score come up on the mound.
Item {
  id: field
  required property GamePartyBaseball game
  property color ink: Theme.ink  // the lamp's
  readonly property GameScreenState screen: game.screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  anchors.fill: parent

  component Line: FitWords {
    anchors.horizontalCenter: parent.horizontalCenter
    horizontalAlignment: Text.AlignHCenter
  }

  Repeater {
    model: [[0.87, 0.5], [0.5, 0.12], [0.13, 0.5], [0.5, 0.87]]
    Rectangle {
      required property var modelData
      x: modelData[0] * field.width - width / 2
      y: modelData[1] * field.height - height / 2
      width: 0.1 * field.width
      height: width
      rotation: 45
      antialiasing: true
      color: Qt.alpha(field.ink, 0.2)
    }
  }
  Line {
    objectName: "name"
    visible: !mound.visible
    y: 0.26 * field.height - height / 2
    width: 0.5 * field.width
    text: field.side.name
    color: field.ink
    font.pixelSize: 0.08 * field.height
  }
  Figures {
    objectName: "score"
    visible: !mound.visible
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.335 * field.height
    size: 0.4 * field.height
    room: 0.52 * field.width
    text: field.side.score
    color: field.ink
  }
  Disc {
    id: mound
    visible: field.game.call !== "" || field.game.isScoreShown
    share: 0.56
    color: Theme.ink
    NumberAnimation on scale {
      running: mound.visible
      from: 0.4
      to: 1
      duration: Theme.change
      easing.type: Easing.OutBack
    }

    Line {
      objectName: "walkOff"
      visible: field.game.isWalkOff
      y: 0.2 * mound.height - height / 2
      width: 0.64 * mound.width
      text: Texts.walkOff
      font.pixelSize: 0.13 * mound.height
    }
    Line {
      objectName: "call"
      y: (standing.visible ? 0.79 : 0.5) * mound.height - height / 2
      width: (standing.visible ? 0.62 : 0.88) * mound.width
      text: field.game.call
      font.pixelSize: (standing.visible ? 0.12 : 0.26) * mound.height
    }
    Row {
      id: standing
      objectName: "standing"
      visible: field.game.isScoreShown
      anchors.centerIn: parent
      spacing: 0.04 * mound.width

      Repeater {
        model: [0, -1, 1]
        Figures {
          required property int modelData
          readonly property SideState side: field.screen.sides[modelData] ?? null
          size: 0.36 * mound.height
          text: side?.score ?? "-"
          color: side ? Theme.players[side.color] : Theme.lamp
        }
      }
    }
  }
  Repeater {
    model: 3
    BaseballRunner {
      required property int index
      objectName: "runner" + index
      place: field.game.runners[index] ?? 0
      Behavior on place {
        NumberAnimation {
          duration: 1000 * field.game.baseSeconds
        }
      }
    }
  }
  Drawing {
    id: ball
    property real flown
    objectName: "ball"
    visible: field.game.isBallFlying
    x: (field.width - width) / 2
    y: (0.87 - 0.9 * flown + 0.53 * flown * flown) * field.height - height / 2
    width: 0.5 * field.width
    name: "baseball"
    scale: 0.15 + 0.85 * flown
    rotation: 300 * flown
    NumberAnimation on flown {
      running: ball.visible
      from: 0
      to: 1
      duration: 500
    }
  }
  Item {
    id: fireworks
    readonly property bool isWalkOff: field.game.isWalkOff
    visible: false
    anchors.fill: parent
    onIsWalkOffChanged: isWalkOff ? show.Play() : show.Stop()

    InfoEffectController {
      id: show
      length: 4
      clip: "BaseballFirework"
    }
    Repeater {
      model: fireworks.visible ? [[0.16, 0.2], [0.86, 0.26], [0.22, 0.82], [0.8, 0.8], [0.52, 0.06]] : []
      Firework {
        required property int index
        required property var modelData
        x: modelData[0] * field.width
        y: modelData[1] * field.height
        reach: 0.24 * field.width
        delay: 250 * index
      }
    }
  }
}
