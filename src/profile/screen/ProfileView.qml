pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Account
import Darts.Profile

// One player's figures, in tabs. The lamp holds what counts on the open one; the others to choose from stand below it, and
// on a wide screen the column gets what the lamp spares for them.
Arena {
  id: view
  required property ProfileState shown
  readonly property bool hasOthers: Array.from(shown.players).filter(player => "name" in player).length > 1
  readonly property real stripRoom: hasOthers ? strip.height + Theme.gap : 0
  signal editAsked
  signal signOutAsked
  signal sourceSwitched
  inHand: true
  lampShare: hasOthers ? 0.32 : 0.38
  onWentBack: shown.DoBack()

  lamp: Item {
    id: place
    anchors.fill: parent

    ProfileLamp {
      id: card
      x: Theme.portrait ? (parent.width - width) / 2 : 0
      y: (parent.height - height - (Theme.portrait ? 0 : view.stripRoom)) / 2
      width: Math.min(parent.width, Theme.safe.height - 2 * Theme.space - view.stripRoom)
      height: width
      shown: view.shown
      day: history.day
      valueName: history.valueName
      onEditAsked: view.editAsked()
      onGameAsked: pastGame.open(view.shown.RankDataOf(history.day), view.shown.detailType)
    }
  }

  ColumnLayout {
    id: column
    anchors.fill: parent
    anchors.leftMargin: Theme.portrait ? 0 : card.width - place.width
    anchors.topMargin: Theme.portrait ? view.stripRoom - Theme.gap : -Theme.gap
    spacing: Theme.gap / 2

    TabBar {
      between: 1.25 * Theme.gap
      tabs: Array.of(Texts.profileTab, Texts.historyTab, Texts.rankingsTab, Texts.awardsTab, Texts.boardsTab).slice(0, view.shown.hasBoards ? 5 : 4)
      names: ["profileTab", "detailTab", "rankingTab", "awardTab", "registerTab"]
      current: view.shown.tab
      onPicked: index => view.shown.ShowTab(index)
    }
    Item {
      Layout.fillWidth: true
      Layout.fillHeight: true

      FiguresTab {
        visible: view.shown.tab === ProfileState.ProfileTab
        anchors.fill: parent
        shown: view.shown
        onSignOutAsked: view.signOutAsked()
        onSourceSwitched: view.sourceSwitched()
      }
      HistoryTab {
        id: history
        visible: view.shown.tab === ProfileState.DetailTab
        anchors.fill: parent
        shown: view.shown
        onGameAsked: pastGame.open(view.shown.RankDataOf(day), view.shown.detailType)
      }
      RankingsTab {
        visible: view.shown.tab === ProfileState.RankingTab
        anchors.fill: parent
        shown: view.shown
      }
      AwardsTab {
        visible: view.shown.tab === ProfileState.AwardTab
        anchors.fill: parent
        awards: view.shown.awards
      }
      Repeater {
        model: view.shown.tab === ProfileState.RegisterTab ? 1 : 0

        BoardList {
          width: column.width
          height: parent?.height ?? 0
        }
      }
    }
    // It has its room even when it says nothing: the tab doesn't jump when an answer comes.
    FitWords {
      objectName: "notice"
      Layout.fillWidth: true
      Layout.preferredHeight: Theme.caption
      Layout.bottomMargin: -Theme.gap
      verticalAlignment: Text.AlignVCenter
      text: view.shown.notice ? Texts.get(view.shown.notice) : ""
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
  }
  PlayerStrip {
    id: strip
    parent: view
    visible: view.hasOthers
    x: Theme.safe.x + Theme.space
    y: Theme.portrait ? Theme.safe.y + place.height + Theme.space + Theme.gap : Theme.safe.bottom - Theme.space - height
    width: Theme.portrait ? column.width : card.width
    players: view.shown.players
    chosen: view.shown.SelectedUserIndex
    onPicked: index => view.shown.Select(index)
  }
  AppButton {
    objectName: "help"
    parent: view
    x: (Theme.portrait ? Theme.safe.right : strip.x + strip.width + Theme.gap) - width
    y: Theme.safe.y
    width: Theme.touch
    kind: "plain"
    large: true
    text: "?"
    onTapped: view.shown.ShowInfo()
  }
  PastGame {
    id: pastGame
    parent: view
    anchors.fill: parent
    z: 1
  }
}
