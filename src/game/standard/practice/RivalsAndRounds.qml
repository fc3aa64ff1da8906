import QtQuick
import Darts.Ui
import Darts.Game

// The middle of a column whose rounds are named by their targets: these stay in sight however many play.
Item {
  id: middle
  required property GameScreenState screen
  anchors.fill: parent

  PracticeRivals {
    width: middle.width
    height: roundList.y - Theme.gap
    screen: middle.screen
  }
  RoundList {
    id: roundList
    anchors.bottom: parent.bottom
    width: middle.width
    screen: middle.screen
    litAbove: 90
    hasOpponent: screen.seriesGame === ""  // the cups need the room
  }
}
