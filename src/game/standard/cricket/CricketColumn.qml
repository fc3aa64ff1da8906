import QtQuick
import Darts.Ui
import Darts.Game

// The column of Cricket and Scram: the marks of all sides, and the thrower's rounds.
TurnColumn {
  id: column
  property alias corner: board.corner  // above the numbers
  property alias overBoard: over.data
  hasSlots: false

  CricketBoard {
    id: board
    anchors.fill: parent
    anchors.bottomMargin: history.visible ? history.height + Theme.gap / 2 : 0
    screen: column.frame.screen
  }
  Item {
    id: over
    anchors.fill: board
  }
  MarkHistory {
    id: history
    visible: !screen.seriesGame && (!Theme.portrait || Theme.screen.height > 1.6 * Theme.screen.width)  // else the marks need its room
    anchors.bottom: parent.bottom
    width: parent.width
    screen: column.frame.screen
  }
}
