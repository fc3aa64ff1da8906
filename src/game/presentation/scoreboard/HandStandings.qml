import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The scores of a game by hand, which has no lamp to show the thrower's: his card is lit instead.
ColumnLayout {
  id: standings
  required property GameScreenState screen
  property alias litAbove: roundList.litAbove
  readonly property SideState side: screen.sides[screen.throwingSide]
  anchors.fill: parent
  spacing: Theme.gap

  PlayerCard {
    objectName: "thrower"
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.preferredHeight: 130
    kind: "next"
    tappable: false
    player: Theme.players[standings.side.color]
    name: standings.side.name
    detail: GameWords.average(standings.screen, standings.side)
    score: standings.side.score
  }
  WaitingPlayers {
    Layout.preferredHeight: upright ? 170 : 95 * (screen.sideCount - 1)
    upright: screen.sideCount > 2 && Theme.columnWidth > 700 * Theme.unit
    screen: standings.screen
  }
  RoundList {
    id: roundList
    visible: standings.screen.sideCount === 1
    screen: standings.screen
  }
}
