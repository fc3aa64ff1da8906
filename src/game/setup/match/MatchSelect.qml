pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lit leg takes the next game chosen. The last one stays open: it is chosen when it comes to it.
Arena {
  id: screen
  readonly property int count: match.legs.length
  objectName: "matchSelect"
  inHand: true
  onWentBack: match.ToGameSelect()
  lamp: Lamp {
    objectName: "next"
    anchors.fill: parent
    enabled: match.isComplete
    action: Texts.startMatch
    onTapped: match.ToNext()

    LampText {
      above: Texts.bestOf
      figure: screen.count
      below: !match.isComplete ? Texts.fillEveryLeg : screen.count > 1 ? Texts.ofLegs : Texts.ofOneLeg
    }
  }

  MatchGameController {
    id: match
    onCurrentChanged: showCurrent.restart()
  }
  AppButton {
    objectName: "help"
    parent: screen
    x: Theme.portrait ? Theme.safe.right - width : Theme.safe.x
    y: Theme.portrait ? Theme.safe.y : Theme.safe.bottom - height
    width: Theme.touch
    kind: "plain"
    large: true
    text: "?"
    onTapped: match.OnHelpClick()
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap / 2

    Stepper {
      objectName: "legCount"
      title: Texts.legs
      value: screen.count
      canLess: screen.count > 1
      canMore: screen.count < 21
      onStepped: by => match.SetLegs(screen.count + 2 * by)
    }
    ListView {
      id: strip
      objectName: "legs"
      readonly property real fitting: (width + spacing) / Math.max(Theme.touch, 1.75 * Theme.figure)
      // Where they don't all fit, half a slot shows that there are more.
      readonly property real cell: (width + spacing) / (count > fitting ? Math.max(1, Math.floor(fitting - 0.5)) + 0.5 : Math.max(1, count))
      readonly property var names: Array.from(match.legs).map(leg => SeatWords.breakable(leg.name))
      readonly property real letters: GroupWords.sizeInLines(names, Qt.size(cell - spacing - Theme.gap / 2, 0.6 * height), Theme.caption, 0.85)
      Layout.fillWidth: true
      Layout.preferredHeight: Theme.touch
      orientation: ListView.Horizontal
      interactive: count > fitting
      clip: interactive
      spacing: Theme.wire
      model: screen.count
      onCellChanged: showCurrent.restart()
      delegate: LegChip {
        id: slot
        required property int index
        objectName: "leg" + index
        width: strip.cell - strip.spacing
        height: strip.height
        number: index + 1
        leg: match.legs[index]
        chosen: index === match.current
        size: strip.letters

        Pressable {
          enabled: !slot.leg?.isOpen
          onTapped: match.SelectSlot(slot.index)
        }
      }

      Timer {
        id: showCurrent
        interval: 1  // once the slots have their size
        onTriggered: if (match.current < strip.count)
          strip.positionViewAtIndex(match.current, ListView.Center)
      }
      ScrollMark {
        view: strip
        sideways: true
      }
    }
    LegGames {
      choice: match
      showsMark: Array.from(match.legs).some(leg => leg.name && !leg.isOpen)  // else it would pass for chosen
    }
    ButtonRow {
      Layout.fillWidth: true
      Layout.topMargin: Theme.gap
      texts: [Texts.quickSelect, Texts.favourite, match.isSaved ? Texts.matchSaved : Texts.save, Texts.quickStart]
      names: ["quickSelect", "favourite", "save", "quickStart"]
      disabled: match.isByHand ? [0, 1, 2, 3] : match.isComplete ? [] : [2]
      onTapped: index => [match.ToQuickSelect, match.ToFavorite, match.ToSaveGame, match.ToMatchQuickStart][index]()
    }
  }
}
