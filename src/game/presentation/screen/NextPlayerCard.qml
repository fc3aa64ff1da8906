import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// Calls the next player to the line. It covers the column, and draws back into his lamp when he may throw. After a dart that
// came before its light is out.
Item {
  id: card
  required property GameScreenState screen
  required property string roundName
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property bool shown: screen.isNextPlayerShown && !screen.isScoreBoard  // by hand there is no waiting
  readonly property bool isOut: screen.isDartRefused
  readonly property color ink: isOut ? Theme.lamp : Theme.ink
  property real reach: shown ? 1 : 0
  objectName: "nextPlayer"
  visible: shown || reach > 0
  width: parent.width * (Theme.portrait || shown ? 1 : reach)
  height: parent.height * (!Theme.portrait || shown ? 1 : reach)
  clip: !shown
  Behavior on reach {
    NumberAnimation {
      duration: Theme.change
      easing.type: Easing.OutCubic
    }
  }

  Panel {
    id: field
    width: card.parent.width
    height: card.parent.height
    enabled: card.shown
    color: card.isOut ? Theme.field : Theme.players[card.side.color]

    Words {
      x: Theme.portrait ? parent.width - width : 0
      objectName: "roundBanner"
      text: card.screen.isFinalRoundCalled ? Texts.finalRound : card.roundName + " " + card.screen.round
      color: card.ink
      font.pixelSize: Theme.heading
    }
    Column {
      anchors.bottom: parent.bottom
      x: card.shown ? (1 - card.reach) * 2 * Theme.space : 0
      width: parent.width
      opacity: card.shown ? card.reach : 1
      spacing: Theme.gap / 2

      Photo {
        width: 0.36 * field.height
        name: card.side.name
        source: card.side.photo
        color: card.ink
        ink: field.color

        LivePicture {
          anchors.fill: parent
          enabled: false
          hasName: false
          seat: card.visible && !card.side.live?.noSignal ? card.side.live : null
        }
      }
      FitWords {
        width: parent.width
        text: card.side.name
        color: card.ink
        font.pixelSize: 1.6 * Theme.title
      }
      FitWords {
        width: parent.width
        readonly property string detail: card.visible ? GameWords.detail(card.screen, card.side) : ""
        objectName: card.isOut ? "dartRefused" : "nextDetail"
        text: card.isOut ? Texts.dartsHeld : detail === card.side.line && detail !== Texts.outOfGold && /^\D+$/.test(detail) ? detail + " " + card.side.score : detail  // a bare "Lives" needs its figure
        color: card.ink
        font.pixelSize: card.isOut ? Theme.title : Theme.body
      }
    }
  }
}
