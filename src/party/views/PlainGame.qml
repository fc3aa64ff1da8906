pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Board
import Darts.Party

// Any party game, without shows or sounds: the thrower, his darts, all scores, and at the end the placings.
Arena {
  id: page
  readonly property var thrower: game.players[game.thrower]
  readonly property color light: Theme.players[thrower?.color ?? 0]
  objectName: "partyGame"
  onWentBack: game.Leave()
  lamp: [
    TouchBoard {
      id: board
      objectName: "touchBoard"
      anchors.fill: parent
      visible: game.isByHand && input.canThrow
      player: page.light
      onThrown: field => panel.PressOK(field)
    },
    Lamp {
      objectName: "lamp"
      anchors.fill: parent
      visible: !board.visible
      color: page.light
      action: game.isOver ? Texts.newGame : input.canChange ? Texts.nextPlayer : ""
      onTapped: game.isOver ? game.Leave() : input.ChangePPl()

      LampText {
        above: page.thrower?.name ?? ""
        figure: page.thrower?.score ?? ""
      }
    }
  ]

  PlainGameView {
    id: game
  }
  PartyInput {
    id: input
  }
  QuorScoreboard_Panel {
    id: panel
  }
  Rows {
    anchors.fill: parent

    DartSlots {
      visible: !game.isOver
      Layout.fillWidth: true
      Layout.fillHeight: false
      Layout.preferredHeight: Theme.touch
      color: page.light
      thrown: game.darts
    }
    Repeater {
      model: game.players.length

      ListRow {
        required property int index
        readonly property var player: game.players[index]
        tappable: false
        mark: game.isOver ? index + 1 : ""
        title: player?.name ?? ""
        value: player?.score ?? ""
        color: Theme.players[player?.color ?? 0]
      }
    }
    ButtonRow {
      visible: !game.isOver
      Layout.fillWidth: true
      texts: [Texts.undo, Texts.next]
      names: ["undo", "next"]
      onTapped: index => index ? input.PressNext() : input.BackDarts()
    }
  }
}
