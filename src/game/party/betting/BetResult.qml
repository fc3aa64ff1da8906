import QtQuick
import Darts.Ui
import Darts.Game

// What the last dart did: lit for a gain, dark for a loss. While a gate is drawn it asks to wait.
Rectangle {
  id: card
  required property BettingScreenState bets
  readonly property bool isLit: !bets.isDrawing && bets.resultAmount.startsWith("+")
  objectName: "result"
  visible: bets.isDrawing || bets.resultWords !== ""
  color: isLit ? Theme.lamp : Theme.field
  FadeIn on opacity {
    running: card.visible
  }

  FitWords {
    visible: card.bets.isDrawing
    anchors.centerIn: parent
    width: parent.width - 2 * Theme.gap
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    text: Texts.waitForGate
    font.pixelSize: Math.max(1, Math.min(0.7 * card.height, 1.6 * Theme.title))
  }
  Column {
    visible: !card.bets.isDrawing
    anchors.verticalCenter: parent.verticalCenter
    x: Theme.gap
    width: amount.x - 2 * Theme.gap

    FitWords {
      objectName: "resultWords"
      width: parent.width
      text: card.bets.resultWords
      color: amount.color
      font.pixelSize: Math.max(1, Math.min(0.42 * card.height, Theme.heading))
    }
    FitWords {
      objectName: "resultRing"
      visible: text !== ""
      width: parent.width
      text: card.bets.resultRing
      color: amount.color
      font.pixelSize: Math.max(1, Math.min(0.3 * card.height, Theme.body))
    }
  }
  Figures {
    id: amount
    objectName: "resultAmount"
    visible: !card.bets.isDrawing
    anchors.verticalCenter: parent.verticalCenter
    x: parent.width - width - Theme.gap
    size: Math.min(0.75 * card.height, 230 * Theme.unit)
    room: 0.45 * card.width
    text: card.bets.resultAmount
    color: card.isLit ? Theme.ink : Theme.lamp
  }
}
