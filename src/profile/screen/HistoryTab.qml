import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Profile

// A point for each game of a family.
ColumnLayout {
  id: tab
  required property ProfileState shown
  readonly property alias day: graph.currentIndex
  readonly property var valueNames: ["PPD", "MPR", Texts.gameScore, Texts.hits, Texts.legs]
  readonly property string valueName: valueNames[shown.scoreType]
  readonly property var offered: Array.from(shown.scoreTypes)
  signal gameAsked
  spacing: Theme.wire

  ToggleGroup {
    choices: [Texts.familyZeroOne, Texts.cricket, Texts.countUp, Texts.bull]
    names: ["family1", "family2", "family3", "family4"]
    chosen: tab.shown.detailType - 1
    onPicked: index => tab.shown.ChooseFamily(index + 1)
  }
  Bars {
    id: graph
    objectName: "graph"
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.topMargin: Theme.gap
    Layout.bottomMargin: Theme.gap / 2
    days: tab.shown.days
    step: tab.shown.intervalNum
    onPicked: index => {
      currentIndex = index;
      tab.gameAsked();
    }
  }
  ToggleGroup {
    choices: tab.offered.map(type => tab.valueNames[type])
    names: tab.offered.map(type => ["valuePPD", "valueMPR", "valueScore", "valueHits", "valueLegs"][type])
    chosen: tab.offered.indexOf(tab.shown.scoreType)
    onPicked: index => tab.shown.ChooseScoreType(tab.offered[index])
  }
}
