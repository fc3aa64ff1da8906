import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Profile

// The best players. A tap on a head ranks them by that family; the chosen player's row is lit.
ColumnLayout {
  id: tab
  required property ProfileState shown
  spacing: Theme.gap

  ToggleGroup {
    visible: tab.shown.rankingMonth !== 0
    choices: [Texts.allTime, Texts.thisMonth]
    names: ["allTime", "thisMonth"]
    chosen: tab.shown.rankingMonth === 1 ? 0 : 1
    onPicked: tab.shown.OnChangRankingMonth()
  }
  FigureTable {
    objectName: "ranks"
    heads: ["", "", Texts.familyZeroOne, Texts.cricket, Texts.countUp, Texts.bull]
    names: ["", "", "family1", "family2", "family3", "family4"]
    shares: [7, 30, 16, 17, 26, 24]
    named: 2
    sorted: tab.shown.rankingType + 1
    own: tab.shown.ownRank
    mostRow: Theme.figure
    rows: tab.shown.ranks
    onHeadTapped: column => column >= named && tab.shown.ChooseFamily(column - 1)
  }
}
