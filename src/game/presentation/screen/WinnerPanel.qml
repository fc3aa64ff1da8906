pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The end of a game: the winner's lamp, and beside it his picture, or those of his team.
Arena {
  id: panel
  required property GameScreenState screen
  readonly property int player: screen.players[screen.winner]?.color ?? 0
  readonly property var winners: screen.isDraw ? [] : Array.from(screen.players).filter(other => other.color === panel.player)
  objectName: "winner"
  anchors.fill: parent
  visible: screen.isWinnerShown
  back: ""
  FadeIn on opacity {
    running: panel.visible
  }

  lamp: WinnerLamp {
    color: panel.screen.isDraw ? Theme.lamp : Theme.players[panel.player]
    names: panel.winners.map(winner => winner.name)
  }

  Row {
    id: photos
    readonly property real side: Math.min(0.8 * parent.height, parent.width / Math.max(1.25, panel.winners.length))
    anchors.centerIn: parent
    spacing: Theme.wire
    NumberAnimation on scale {
      running: panel.visible
      from: 0.8
      to: 1
      duration: Theme.turn
      easing.type: Easing.OutBack
    }

    Repeater {
      model: panel.winners
      Photo {
        required property var modelData
        width: photos.side
        name: modelData.name
        source: modelData.photo
        color: Theme.players[panel.player]
      }
    }
  }
}
