import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The column of a practice game: its children between the darts and the page of rounds.
TurnColumn {
  id: column
  required property PracticeGame game
  property alias lines: page.lines
  default property alias rows: rows.data
  slotHeight: 170 * Theme.unit

  middle: [
    ColumnLayout {
      id: rows
      width: parent.width
      height: page.visible ? page.y - Theme.gap : parent.height
      spacing: Theme.gap
    },
    PracticeRounds {
      id: page
      visible: !screen.seriesGame  // the glasses have its room
      anchors.bottom: parent.bottom
      width: parent.width
      screen: column.frame.screen
      rounds: column.game.rounds
    }
  ]
}
