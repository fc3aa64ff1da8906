pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The game in three lines, beside a gate as an example. A tap or a dart takes it away.
Item {
  id: info
  required property GameScreenState screen
  property alias lampShare: arena.lampShare
  property list<string> lines
  signal tapped
  objectName: "info"
  anchors.fill: parent
  FadeIn on opacity {
    running: info.visible
  }

  Arena {
    id: arena
    anchors.fill: parent
    back: ""
    lamp: Lamp {
      id: example
      anchors.fill: parent
      on: false
      color: Theme.players[info.screen.sides[info.screen.throwingSide].color]
      lit: ["5", "D5", "T5", "20", "D20", "T20", "1", "D1", "T1"]
      rim.colors: Array.of("12", "D12", "T12", "18", "D18", "T18").reduce((colors, field) => Object.assign(colors, {
            [field]: example.color
          }), {})

      FitWords {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.04 * parent.height
        width: 0.3 * parent.width
        horizontalAlignment: Text.AlignHCenter
        text: Texts.gate
        font.pixelSize: 0.08 * parent.height
      }
      Repeater {
        model: [-1, 1]
        FitWords {
          required property int modelData
          x: parent.width * (0.5 + 0.25 * modelData) - width / 2
          y: 0.15 * parent.height
          width: 0.2 * parent.width
          horizontalAlignment: Text.AlignHCenter
          text: Texts.post
          color: example.color
          font.pixelSize: 0.06 * parent.height
        }
      }
      LampText {
        action: false
        word: info.screen.gameName
        ink: example.color
      }
    }

    Column {
      anchors.fill: parent

      Repeater {
        model: info.lines
        Words {
          required property string modelData
          width: parent.width
          height: parent.height / info.lines.length
          verticalAlignment: Text.AlignVCenter
          text: modelData
          wrapMode: Text.Wrap
          fontSizeMode: Text.Fit
          font.pixelSize: 1.2 * Theme.heading
        }
      }
    }
  }
  Pressable {
    onTapped: info.tapped()
  }
}
