pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The end of a shoot-out: the cup, and the last five penalties of each side, the newest first.
Arena {
  id: result
  property var sides: []   // each {names, color, score, goals, wins}
  property var blocks: []  // those of a ranking, for their coins
  property alias action: cup.action
  property string shareText  // without one there are no buttons
  readonly property int winner: sides[1]?.wins ? 1 : 0
  signal wentOn
  signal leaveAsked
  signal shareAsked
  back: ""
  lampShare: 0.5

  function nameOf(side: int): string {
    return sides[side]?.names.length > 1 ? Texts.team + " " + (side + 1) : sides[side]?.names[0] ?? "";
  }

  lamp: Lamp {
    id: cup
    objectName: "playAgain"
    anchors.fill: parent
    color: Theme.players[result.sides[result.winner]?.color ?? 0]
    chasing: true
    sound: ""
    resting: rest.running
    onTapped: result.wentOn()

    // Who taps the cup to hurry it has not seen the ranking yet.
    Timer {
      id: rest
      running: true
    }
    Drawing {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.075 * parent.height
      width: 0.33 * parent.width
      name: "soccer-cup"
    }
    LampName {
      objectName: "winnerName"
      y: 0.405 * parent.height
      width: 0.84 * parent.width
      height: 0.21 * parent.height
      fontSizeMode: Text.Fit
      text: result.nameOf(result.winner)
      font.pixelSize: Math.max(1, 0.17 * parent.height)
    }
    LampName {
      objectName: "wins"
      y: 0.62 * parent.height
      width: 0.7 * parent.width
      text: Texts.wins
      font.pixelSize: Math.max(1, 0.07 * parent.height)
    }
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.space

    Repeater {
      model: result.sides
      SoccerSide {
        required property int index
        required property var modelData
        objectName: "result" + index
        name: result.nameOf(index)
        detail: modelData.names.length > 1 ? GameWords.line(Array.from(modelData.names)) : ""
        mark: wins ? Texts.sideWins : Texts.sideLoses
        wins: modelData.wins
        player: Theme.players[modelData.color]
        score: modelData.score
        goals: modelData.goals
        coins: Array.from(result.blocks).reduce((sum, block) => sum + (block.color === modelData.color ? block.coins : 0), 0)
      }
    }
    // Its place is kept, so that nothing jumps when the ranking follows the panel.
    Item {
      Layout.fillWidth: true
      Layout.preferredHeight: Theme.touch

      ButtonRow {
        visible: result.shareText !== ""
        anchors.fill: parent
        texts: [Texts.newGame, result.shareText]
        names: ["leave", "share"]
        sound: ""
        onTapped: index => index === 0 ? result.leaveAsked() : result.shareAsked()
      }
    }
  }
}
