pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The lamp of who has won, in the ranking. Without names it is a draw.
Lamp {
  id: lamp
  property var names: []
  property string verb: names.length > 1 ? Texts.teamWins : Texts.wins
  property string nobody: Texts.drawn
  property bool hasWords: true
  anchors.fill: parent
  rim.colors: names.length ? GameWords.litBoard(rim.order, [color]) : {}

  Column {
    id: words
    visible: lamp.hasWords
    anchors.horizontalCenter: parent.horizontalCenter
    y: parent.height * (lamp.action ? 0.42 : 0.5) - height / 2
    width: 0.76 * parent.width

    Repeater {
      model: lamp.names.length ? lamp.names : [lamp.nobody]
      FitWords {
        required property string modelData
        objectName: "winnerName"
        width: words.width
        height: (lamp.names.length > 1 ? 1.2 : 1.4) * font.pixelSize
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignBottom
        fontSizeMode: Text.Fit
        wrapMode: lamp.names.length > 1 ? Text.NoWrap : SeatWords.wrapModeOf(text)
        text: modelData
        color: Theme.ink
        font.pixelSize: lamp.height * (lamp.names.length > 1 ? 0.125 : 0.19)
      }
    }
    FitWords {
      visible: lamp.names.length > 0
      width: parent.width
      horizontalAlignment: Text.AlignHCenter
      text: lamp.verb
      color: Theme.ink
      font.pixelSize: 0.07 * lamp.height
    }
  }
}
