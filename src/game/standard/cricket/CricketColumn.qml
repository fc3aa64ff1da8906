import QtQuick
import Darts.Ui
import Darts.Game

// The column of Cricket and Scram: who has closed what, the others' points, and the thrower's rounds.
TurnColumn {
  id: column
  property alias between: board.between
  property alias overMarks: over.data
  hasSlots: false
  title.isNameOneLine: true

  CricketBoard {
    id: board
    anchors.fill: parent
    anchors.bottomMargin: history.visible ? history.height + Theme.gap : 0
    screen: column.frame.screen
  }
  Item {
    id: over
    width: parent.width + 1  // the band's last field may end there, in whole pixels
    height: board.pointsY - Theme.gap
  }
  MarkHistory {
    id: history
    visible: !screen.seriesGame && (!Theme.portrait || Theme.screen.height > 1.6 * Theme.screen.width)  // else the points need its room
    anchors.bottom: parent.bottom
    width: parent.width
    screen: column.frame.screen
  }
}
