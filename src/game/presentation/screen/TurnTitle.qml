import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The top line of a game: the thrower's picture, the round, and what is played. Until the first dart it asks for one.
RowLayout {
  id: row
  required property GameScreenState screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  spacing: Theme.gap
  Layout.fillHeight: false

  Photo {
    objectName: "throwerPhoto"
    visible: row.screen.sideCount > 1
    Layout.preferredWidth: round.implicitHeight
    Layout.preferredHeight: round.implicitHeight
    name: row.side.name
    source: row.side.photo
    color: Theme.players[row.side.color]
  }
  Words {
    id: round
    objectName: "round"
    text: GameWords.round(row.screen)
    font.pixelSize: Theme.columnWidth < 700 * Theme.unit ? Theme.body : Theme.heading
  }
  FitWords {
    objectName: row.screen.isTurnNoticeShown ? "turnNotice" : "gameName"
    Layout.fillWidth: true
    Layout.preferredHeight: round.implicitHeight
    horizontalAlignment: Text.AlignRight
    verticalAlignment: Text.AlignVCenter
    text: row.screen.isTurnNoticeShown ? Texts.yourThrow : row.screen.gameName
    fontSizeMode: Text.Fit
    wrapMode: Text.WordWrap
    color: row.screen.isTurnNoticeShown ? Theme.players[row.side.color] : Theme.quiet
    font.pixelSize: round.font.pixelSize
  }
}
