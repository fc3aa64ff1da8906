import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The games that a leg can have. A tap on the marked one counts too: two legs may have the same game.
ColumnLayout {
  id: page
  required property LegGameChoice choice
  property bool showsMark: true
  Layout.fillWidth: true
  Layout.fillHeight: true
  spacing: 0

  TabBar {
    objectName: "tabs"
    between: 1.5 * Theme.gap
    tabs: page.choice.tabNames
    disabled: page.choice.lockedTabs
    current: page.choice.tab
    onPicked: index => page.choice.ShowTab(index)
  }
  GameGrid {
    games: page.choice.games
    chosen: page.showsMark ? page.choice.marked : -1
    onPicked: index => page.choice.SetGameType(index)
  }
}
