import QtQuick
import Darts.Ui
import Darts.Game

// Tells a side, until its first dart of a half, whether it scores or closes.
Rectangle {
  id: card
  required property GameScreenState screen
  readonly property bool scores: screen.throwingSide === screen.scoringSide
  objectName: "scramRole"
  visible: screen.isRoleShown
  anchors.fill: parent
  color: Theme.lamp
  FadeIn on opacity {
    running: card.visible
  }

  Column {
    anchors.centerIn: parent
    width: card.width - 2 * Theme.gap

    FitWords {
      objectName: "role"
      width: parent.width
      horizontalAlignment: Text.AlignHCenter
      text: card.scores ? Texts.scramScore : Texts.scramClose
      color: Theme.ink
      font.pixelSize: Theme.title
    }
    Words {
      width: parent.width
      wrapMode: Text.WordWrap
      font.pixelSize: Theme.caption
      horizontalAlignment: Text.AlignHCenter
      text: card.scores ? Texts.scramScoreHint : Texts.scramCloseHint
      color: Theme.ink
    }
  }
}
