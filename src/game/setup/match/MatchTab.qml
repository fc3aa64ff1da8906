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
  spacing: Theme.gap

  RowLayout {
    Layout.fillHeight: false
    spacing: Theme.gap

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
      Layout.preferredWidth: 1.2
      enabled: page.choice.hasSavedMatches
      text: Texts.editMatch
      onTapped: page.choice.DoNext(true)
    }
  }
  Item {
    Layout.fillWidth: true
    Layout.fillHeight: true

    Column {
      id: list
      readonly property int count: page.choice.matchLegs.length
      objectName: "legs"

      Repeater {
        model: list.count

        Item {
          id: leg
          required property int index
          readonly property var game: page.choice.matchLegs[index]
          readonly property string text: game ? game.name + game.variant : ""
          objectName: "leg" + index
          width: page.width
          height: Math.min(list.parent.height / Math.max(1, list.count), Theme.touch)

          Figures {
            anchors.verticalCenter: parent.verticalCenter
            text: leg.index + 1
            size: 0.45 * Theme.figure
            color: Theme.quiet
          }
          LineIcon {
            x: 2 * Theme.gap
            anchors.verticalCenter: parent.verticalCenter
            width: Theme.space
            name: leg.game?.icon ?? ""
          }
          FitWords {
            x: 2.5 * Theme.space
            width: parent.width - x
            height: parent.height
            verticalAlignment: Text.AlignVCenter
            text: leg.text
            font.pixelSize: Theme.caption
          }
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
