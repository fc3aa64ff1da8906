import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// What is called after a turn, on light: the caller with its score, or a bust.
Rectangle {
  id: card
  required property GameScreenState screen
  readonly property bool isBust: screen.bustStage === 2
  readonly property bool isTall: height > width  // the score stands above the caller
  objectName: isBust ? "bust" : "caller"
  visible: isBust || screen.calledScore > 0
  color: Theme.lamp
  FadeIn on opacity {
    running: card.visible
  }

  Image {
    id: caller
    visible: !card.isBust
    x: card.isTall ? (card.width - width) / 2 : Theme.gap
    anchors.bottom: parent.bottom
    width: card.isTall ? 0.45 * card.height : Math.min(0.9 * card.height, 0.4 * card.width)
    height: width
    source: "qrc:/assets/pictures/caller.svg"
    sourceSize.width: 0.4 * Theme.shortSide
  }
  Figures {
    objectName: "calledScore"
    visible: !card.isBust
    x: ((card.isTall ? 0 : caller.width) + card.width - width) / 2
    y: ((card.isTall ? caller.y : card.height) - height) / 2
    size: Math.min(0.62 * card.height, 260 * Theme.unit)
    room: card.width - (card.isTall ? 0 : caller.width) - 2 * Theme.space
    text: card.screen.calledScore
    color: Theme.ink
  }
  FitWords {
    visible: card.isBust
    anchors.centerIn: parent
    width: card.width - 2 * Theme.space
    horizontalAlignment: Text.AlignHCenter
    text: Texts.bust
    color: Theme.ink
    font.pixelSize: Math.min(0.6 * card.height, 2 * Theme.title)
  }
}
