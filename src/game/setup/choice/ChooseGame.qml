pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lamp holds the chosen game and leads on; the column changes game and number of players.
Arena {
  objectName: "chooseGame"
  inHand: true
  onWentBack: choice.DoBack()
  lamp: GameLamp {
    objectName: "next"
    name: choice.gameName
    players: choice.players
    isTeams: choice.isTeams
    lit: choice.aims
    action: Texts.next
    onTapped: choice.DoNext()
  }

  CreateGameParamController {
    id: choice
  }
  ColumnLayout {
    anchors.fill: parent
    anchors.topMargin: -Theme.gap
    spacing: 0

    TabBar {
      objectName: "tabs"
      perLine: 4
      between: 1.5 * Theme.gap
      tabs: choice.tabNames
      names: Array.from(choice.tabs).map(index => "tab" + index)
      current: Array.from(choice.tabs).indexOf(choice.tab)
      onPicked: index => choice.setGameSelected_Title_index(choice.tabs[index])
    }
    Flow {
      id: grid
      objectName: "games"
      readonly property int mostLines: Math.max(1, (height + Theme.wire) / Theme.touch)  // that a finger can hit
      readonly property int columns: Math.max(1, choice.columns, Math.ceil(choice.games.length / mostLines))
      readonly property int lines: Math.ceil(choice.games.length / columns)
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      Layout.preferredHeight: 1
      spacing: Theme.wire

      Repeater {
        model: choice.games

        GameChip {
          required property var modelData
          required property int index
          readonly property int inItsLine: Math.min(grid.columns, choice.games.length - index + index % grid.columns)
          objectName: modelData.objectName
          width: (grid.width + Theme.wire) / Math.max(1, inItsLine) - Theme.wire - 0.01  // never a hair too wide for the line
          height: (grid.height + Theme.wire) / Math.max(1, grid.lines) - Theme.wire
          name: modelData.name
          chosen: modelData.index === choice.game
          onTapped: if (!chosen)
            choice.setGameSelected_index(modelData.index)
        }
      }
    }
    ToggleGroup {
      visible: choice.hasHardMode
      Layout.topMargin: Theme.gap
      title: Texts.difficulty
      choices: [Texts.normalDifficulty, Texts.hardDifficulty]
      names: ["normal", "hard"]
      chosen: choice.isHard ? 1 : 0
      onPicked: index => choice.SetHard(index === 1)
    }
    Words {
      Layout.topMargin: Theme.gap
      Layout.bottomMargin: Theme.gap / 2
      text: Texts.howManyPlayers
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    ToggleGroup {
      choices: ["1", "2", "3", "4", Texts.twoAgainstTwo]
      names: ["players1", "players2", "players3", "players4", "teams"]
      chosen: choice.lineUp
      disabled: choice.refusedLineUps
      onPicked: index => choice.setPlayerCount_index(index)
    }
    ButtonRow {
      Layout.topMargin: Theme.space
      Layout.fillWidth: true
      texts: [Texts.howToPlay, Texts.quickStart]
      names: ["howToPlay", "quickStart"]
      onTapped: index => index ? choice.DoQuickStart() : choice.ShowHowToPlay()

      ToggleChip {
        objectName: "partyEngine"
        visible: choice.offersPartyPath
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
        text: Texts.partyEngine
        chosen: choice.isPartyPath
        onTapped: choice.SetPartyPath(!chosen)
      }
    }
  }
}
