pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The result of a game: the winner's lamp leads on, and beside it all sides stand by their places. Who has played alone has
// beaten nobody: the lamp holds his result, and beside it are his figures.
// Children take the place of the rows.
Arena {
  id: view
  property string gameName
  property var blocks: []
  property var winners: []
  property string nobody: Texts.drawn  // what the lamp says without winners
  property int winnerColor
  property bool follows  // the moment of winning: the lamp begins as that has left it
  property alias action: lamp.action
  property string shareText  // without one there are no buttons: the lamp is the only way on
  property alias face: face.data  // what the lamp says in place of game and winner
  default property alias table: own.data
  // Partners have one colour, and share a row.
  readonly property var sides: {
    const all = Array.from(blocks);
    return [...new Set(all.map(block => block.color))].map(color => all.filter(block => block.color === color));
  }
  readonly property var alone: blocks.length === 1 && winners.length === 1 && own.children.length === 0 ? blocks[0] : null
  // The board is the winner's, or shared out among those who are level.
  readonly property var firsts: sides.filter(side => side[0].place === "1")
  readonly property bool hasOwnWords: face.children.length > 0 || alone !== null
  signal wentOn
  signal leaveAsked
  signal shareAsked
  objectName: "ranking"
  back: ""
  inHand: true
  lampShare: 0.46

  lamp: WinnerLamp {
    id: lamp
    objectName: "playAgain"
    color: view.winners.length > 0 ? Theme.players[view.winnerColor] : Theme.lamp
    names: view.winners.length > 0 ? view.winners : [view.nobody]
    verb: view.alone ? view.gameName : view.winners.length > 0 ? (view.winners.length > 1 ? Texts.teamWins : Texts.wins) : faces.length === 2 ? faces.map(player => player.name).join(" · ") : ""
    kept: view.hasOwnWords ? 0 : view.winners.length > 0 ? view.winners.length + 1 : 1
    faces: Array.from(view.blocks).filter(block => block.place === "1")
    shades: view.firsts.map(side => Theme.players[side[0].color])
    slides: view.follows && faces.length > 0
    sound: ""
    onTapped: view.wentOn()

    Item {
      id: face
      visible: !lamp.isBare
      anchors.fill: parent
    }
    SoloResult {
      visible: view.alone !== null && !lamp.isBare
      gameName: view.gameName
      block: view.alone
      action: lamp.action !== ""
    }
    FitWords {
      objectName: "gameName"
      visible: !view.hasOwnWords && !lamp.isBare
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
    SoloFigures {
      visible: view.alone !== null
      Layout.fillWidth: true
      Layout.fillHeight: true
      block: view.alone
    }
    RankingRows {
      visible: own.children.length === 0 && !view.alone
      Layout.fillWidth: true
      Layout.fillHeight: true
      sides: view.sides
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
