pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The result of a game: the winner's lamp leads on, and beside it all players stand by their places.
// Children take the place of their rows.
Arena {
  id: view
  property string gameName
  property var blocks: []
  property alias winners: lamp.names
  property alias nobody: lamp.nobody  // what the lamp says without winners
  property int winnerColor
  property alias action: lamp.action
  property string shareText  // without one there are no buttons: the lamp is the only way on
  property alias face: face.data  // what the lamp says in place of game and winner
  default property alias table: own.data
  signal wentOn
  signal leaveAsked
  signal shareAsked
  objectName: "ranking"
  back: ""
  inHand: blocks.length > 2 || Math.max(Theme.screen.width, Theme.screen.height) < 1.6 * Theme.shortSide

  lamp: WinnerLamp {
    id: lamp
    objectName: "playAgain"
    color: names.length ? Theme.players[view.winnerColor] : Theme.lamp
    hasWords: face.children.length === 0
    sound: ""
    onTapped: view.wentOn()

    Item {
      id: face
      anchors.fill: parent
    }
    FitWords {
      objectName: "gameName"
      visible: lamp.hasWords
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.12 * parent.height - height / 2
      width: 0.5 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: view.gameName
      color: Theme.ink
      font.pixelSize: 0.06 * parent.height
    }
  }

  content: ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    Item {
      id: own
      visible: children.length > 0
      Layout.fillWidth: true
      Layout.fillHeight: true
    }
    // The rows get smaller, step by step, before the last one has to be scrolled to.
    Rows {
      id: rows
      property real shrink: 1
      visible: own.children.length === 0
      Layout.fillWidth: true
      Layout.fillHeight: true
      onHeightChanged: shrink = 1
      onWidthChanged: shrink = 1

      Timer {
        running: rows.contentHeight > rows.height + 1 && rows.shrink > 0.7
        interval: 1
        repeat: true
        onTriggered: rows.shrink -= 0.08
      }

      Repeater {
        model: own.children.length > 0 ? 0 : view.blocks.length
        RankingRow {
          required property int index
          objectName: "rank" + index
          Layout.fillHeight: false
          roomy: !view.inHand
          shrink: rows.shrink
          block: view.blocks[index]
        }
      }
    }
    ButtonRow {
      Layout.fillWidth: true
      visible: view.shareText !== ""
      texts: [Texts.newGame, view.shareText]
      names: ["leave", "share"]
      sound: ""
      onTapped: index => index === 0 ? view.leaveAsked() : view.shareAsked()
    }
  }
}
