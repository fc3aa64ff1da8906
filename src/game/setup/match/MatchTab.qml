pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The Match page of the choice of games: one of the saved matches with its legs, or one that is put together next.
ColumnLayout {
  id: page
  required property CreateGameParamController choice
  Layout.fillWidth: true
  Layout.fillHeight: true
  spacing: Theme.gap / 2

  RowLayout {
    Layout.fillHeight: false
    spacing: Theme.gap / 2

    ToggleGroup {
      Layout.preferredWidth: 4
      choices: ["3", "5", "7", Texts.ownMatch]
      names: ["legs3", "legs5", "legs7", "ownLegs"]
      chosen: page.choice.game
      disabled: page.choice.hasSavedMatches ? [] : [0, 1, 2]
      onPicked: index => page.choice.setGameSelected_index(index)
    }
    AppButton {
      objectName: "editMatch"
      Layout.fillWidth: true
      Layout.preferredWidth: 1
      enabled: page.choice.hasSavedMatches
      text: Texts.editMatch
      onTapped: page.choice.DoNext(true)
    }
  }
  Item {
    Layout.fillWidth: true
    Layout.fillHeight: true

    Grid {
      id: list
      objectName: "legs"
      readonly property int count: page.choice.matchLegs.length
      readonly property int lines: count * 2 * Theme.figure > parent.width ? 2 : 1
      columns: Math.max(1, Math.ceil(count / lines))
      spacing: Theme.wire

      Repeater {
        model: list.count

        LegChip {
          required property int index
          objectName: "leg" + index
          width: (page.width + Theme.wire) / list.columns - Theme.wire
          height: Math.min(Theme.touch, (list.parent.height + Theme.wire) / list.lines - Theme.wire)
          color: "transparent"  // nothing to press
          number: index + 1
          leg: page.choice.matchLegs[index]
        }
      }
    }
    FitWords {
      visible: list.count === 0
      anchors.fill: parent
      verticalAlignment: Text.AlignVCenter
      fontSizeMode: Text.Fit
      wrapMode: Text.Wrap
      text: Texts.ownMatchHint
    }
  }
}
